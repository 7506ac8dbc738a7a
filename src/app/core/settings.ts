/**
 * What an installation of the app may set. The build takes each from the environment, by its name
 * in capital letters: SHOP_SERVER for `shopServer`. Without any, the app belongs to the
 * demonstration shop.
 */
const demonstration = {
  /** The server that the app asks until a shop's own is known, and always for its newest version. */
  defaultServer: 'http://localhost:4300/api',
  /** The shop's own server; the app stores it at every start. */
  shopServer: '',
  /** The key that goes with every request, so that the server knows the app. */
  applicationKey: 'demonstration-shop-key:Qm7v_Xe2!pLr9@Wd4#Tz6$Hn8%Kc3&Yb5*Gf1+Js0=Ua-Vo~',
  androidStoreId: 'com.example.lustrelink',
  iosStoreId: 'id0000000000',
  contactPage: 'http://localhost:4300/contact',
};

export type Settings = typeof demonstration;

/** The settings that the build puts in. */
declare const SETTINGS: Partial<Settings> | undefined;

export const settings: Settings = {
  ...demonstration,
  ...(typeof SETTINGS === 'undefined' ? {} : SETTINGS),
};

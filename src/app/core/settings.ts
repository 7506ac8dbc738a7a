/** What an installation of the app may set. */
export interface Settings {
  /** The server that the app asks until a shop's own is known, and always for its newest version. */
  defaultServer: string;
  /** The shop's own server; the app stores it at its first start. */
  shopServer: string;
  /** Goes with every request, so that the server knows the app. */
  applicationKey: string;
  androidStoreId: string;
  iosStoreId: string;
  contactPage: string;
}

/** Put in by the build from the environment. */
declare const SETTINGS: Partial<Settings> | undefined;

/** Without a setting the app talks to the demonstration shop. */
export const settings: Settings = {
  defaultServer: 'http://localhost:4300/api',
  shopServer: '',
  applicationKey: 'demonstration-shop-key:Qm7v_Xe2!pLr9@Wd4#Tz6$Hn8%Kc3&Yb5*Gf1+Js0=Ua-Vo~',
  androidStoreId: 'com.example.lustrelink',
  iosStoreId: 'id0000000000',
  contactPage: 'http://localhost:4300/contact',
  ...(typeof SETTINGS === 'undefined' ? {} : SETTINGS),
};

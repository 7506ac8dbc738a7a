import { settings, type Settings } from '../src/app/core/settings';

/** Path of the shop's google-services.json, if it has one. */
export const googleServices = process.env['GOOGLE_SERVICES'];

/** The settings of the app, with what the environment changes: SHOP_SERVER for `shopServer`. */
export const chosenSettings = Object.fromEntries(
  Object.entries(settings).map(([name, value]) => [
    name,
    process.env[name.replace(/[A-Z]/g, '_$&').toUpperCase()] ?? value,
  ]),
) as Settings;

const { defaultServer, shopServer } = chosenSettings;

/** Whom a phone asks without encryption. A shop's phones have nothing to ask the demonstration. */
export const clearTextHosts = new Set(
  [shopServer, shopServer && defaultServer === settings.defaultServer ? '' : defaultServer]
    .filter(address => address.startsWith('http:'))
    .map(address => new URL(address).hostname),
);

import { settings, type Settings } from '../src/app/core/settings';

/** Path of the shop's google-services.json, if it has one. */
export const googleServices = process.env['GOOGLE_SERVICES'];

/** An address to join paths to. Whatever is no web address ends the command. */
function serverAddress(name: string, value: string): string {
  if (value && !/^https?:\/\/[^/\s]+\S*$/.test(value)) {
    console.error(`${name} must be an address such as https://shop.example/api, not "${value}".`);
    process.exit(1);
  }
  return value.replace(/\/+$/, '');
}

function fromEnvironment([name, standard]: [string, string]): [string, string] {
  const variable = name.replace(/[A-Z]/g, '_$&').toUpperCase();
  const value = process.env[variable] ?? standard;
  return [name, variable.endsWith('_SERVER') ? serverAddress(variable, value) : value];
}

/** The settings of the app, with what the environment changes: SHOP_SERVER for `shopServer`. */
export const chosenSettings = Object.fromEntries(
  Object.entries(settings).map(fromEnvironment),
) as Settings;

const { defaultServer, shopServer } = chosenSettings;

/** Servers that a phone asks without encryption. A shop's phones don't ask the demonstration. */
export const clearTextHosts = new Set(
  [shopServer, shopServer && defaultServer === settings.defaultServer ? '' : defaultServer]
    .filter(address => address.startsWith('http:'))
    .map(address => new URL(address).hostname),
);

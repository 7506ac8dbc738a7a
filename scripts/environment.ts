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

/** A command of Angular's that takes the settings in, for `spawn` without a shell. */
export const ng = (command: 'build' | 'serve'): string[] => [
  'node_modules/@angular/cli/bin/ng.js',
  command,
  '--define',
  `SETTINGS=${JSON.stringify(chosenSettings)}`,
];

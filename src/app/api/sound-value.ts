import { settings } from '../core/settings';

/** Fields with the address of a picture or another file. */
const ADDRESS = /^(small|\w+_(url|thumb|path))$/;
/** More decimals than any price, weight or rate that was ever typed. */
const LONG_FIGURE = /^-?\d+\.\d{7,}(e-\d+)?$/i;

/** A field as the server should have sent it. */
export function soundValue(value: unknown, key: string): unknown {
  if (typeof value === 'number') {
    return exact(value);
  }
  if (typeof value !== 'string') {
    return value === false ? null : value; // Some servers write it for no text. A flag stays off.
  }
  if (ADDRESS.test(key)) {
    return encrypted(value);
  }
  return LONG_FIGURE.test(value) && exact(Number(value)) !== Number(value)
    ? String(exact(Number(value)))
    : value;
}

/**
 * Rounds what adding up in floating point leaves: 89.60000000000004 of 89.6, 1.4551915228367e-11 of
 * nothing. A figure that has so many decimals of its own, as a rate may, stays as it is.
 */
function exact(figure: number): number {
  const near = Number(figure.toFixed(6)) + 0; // + 0: there is no -0
  return Math.abs(figure - near) < 1e-9 * Math.max(1, Math.abs(figure)) ? near : figure;
}

/**
 * Puts "https:" back. Behind a proxy that does the encryption the shop's server takes itself for
 * "http:", where phones fetch nothing; the address that the app has of it knows better.
 */
function encrypted(address: string): string {
  const own = /^https:(\/\/[^/]+\/)/i.exec(`${settings.shopServer}/`)?.[1];
  return own && address.startsWith(`http:${own}`) ? address.replace('http:', 'https:') : address;
}

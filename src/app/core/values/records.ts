/** Records and lists as the server sends them. */

import { sameKey } from './same-key';

export interface KeyValue<V = string> {
  key: string;
  value: V;
}

/** The server's maps as option lists; whole numbers come first, as in every record. */
export function convertObjectToArray<V>(record: Record<string, V>): KeyValue<V>[] {
  return Object.entries(record).map(([key, value]) => ({ key, value }));
}

/** A value for a text control: what is missing is the empty text. */
export function convertNullToStrin(value: string | number | boolean | null | undefined): string {
  return String(value ?? '');
}

/** Joins the names that there are: "J1001 · Rings", or "J1001" alone. */
export function joined(...names: (string | null | undefined)[]): string {
  return names.filter(Boolean).join(' · ');
}

/** Reserved. Looks for exactly this value: 5 and "5" differ. `sameKey` compares ids by value. */
export function isInArray(value: unknown, list: readonly unknown[]): boolean {
  return list.includes(value);
}

/** Whether the server says yes, however it writes that: true, 1 or "1". */
export const isOn = (flag: unknown): boolean => flag === true || sameKey(flag, 1);

/** Whether a record has no keys. An empty list or text is no record. */
export function isEmpty(value: unknown): boolean {
  return (
    typeof value === 'object' &&
    value !== null &&
    !Array.isArray(value) &&
    Object.keys(value).length === 0
  );
}

/** Whether nothing is typed in any of the record's texts; other values do not count. */
export function isAllKeyHaveBlank(record: object): boolean {
  return Object.values(record).every(value => typeof value !== 'string' || !value.trim());
}

/** Whether nothing but blanks is typed. An untouched field may hold a number, or nothing. */
export function isBlank(value: string | number | null | undefined): boolean {
  return !convertNullToStrin(value).trim();
}

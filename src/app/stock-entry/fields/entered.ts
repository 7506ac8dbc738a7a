import type { Sent } from '../../api/records';
import { convertNullToStrin } from '../../core/values/records';

/** Makes a record of these fields, in this order, each as a text; what is missing is blank. */
export function textsOf<K extends string>(
  names: readonly K[],
  values?: Partial<Record<NoInfer<K>, Sent>>,
): Record<K, string> {
  const texts = names.map(name => [name, convertNullToStrin(values?.[name])]);
  return Object.fromEntries(texts) as Record<K, string>;
}

/** The number that a value begins with. A blank has none, and compares with nothing. */
export function numberIn(value: Sent): number {
  return parseFloat(convertNullToStrin(value));
}

/** The messages of the checks that fail, in their order. */
export function failing<T extends string>(...checks: (T | false)[]): T[] {
  return checks.filter(check => check !== false);
}

/** Ids and numbers come as numbers or as texts: 1001 is the same key as "1001". */
export function sameKey(a: unknown, b: unknown): boolean {
  if (a === b) {
    return true;
  }
  const mixed =
    (typeof a === 'number' && typeof b === 'string') ||
    (typeof a === 'string' && typeof b === 'number');
  return mixed && a !== '' && b !== '' && Number(a) === Number(b);
}

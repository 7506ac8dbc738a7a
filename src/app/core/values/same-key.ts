/** Ids and numbers come as numbers or as texts: 1001 is the same key as "1001". */
export function sameKey(a: unknown, b: unknown): boolean {
  if (typeof a === typeof b) {
    return a === b;
  }
  const [number, text] = typeof a === 'number' ? [a, b] : [b, a];
  return typeof text === 'string' && text.trim() !== '' && number === Number(text);
}

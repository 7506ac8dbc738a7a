/** Weights are gross and net grams; of gems, `wt` is carats and `nwt` stays 0. */
export interface Quantity {
  pcs: number;
  wt: number;
  nwt: number;
}

export const NOTHING: Quantity = { pcs: 0, wt: 0, nwt: 0 };
/** A piece of jewellery is always moved whole. */
export const ONE_PIECE: Quantity = { pcs: 1, wt: 0, nwt: 0 };

/** Rounds a weight to three decimals. Doing so after every step keeps sums exact. */
const rounded = (weight: number) => Math.round(weight * 1000) / 1000;

/** Some pieces of silver, by the weights of one. */
export const pieces = (pcs: number, gross: number, net: number): Quantity => ({
  pcs,
  wt: rounded(gross * pcs),
  nwt: rounded(net * pcs),
});

function combined(a: Quantity, b: Quantity, how: (a: number, b: number) => number): Quantity {
  return { pcs: how(a.pcs, b.pcs), wt: rounded(how(a.wt, b.wt)), nwt: rounded(how(a.nwt, b.nwt)) };
}

export const plus = (a: Quantity, b: Quantity) => combined(a, b, (x, y) => x + y);
export const minus = (a: Quantity, b: Quantity) => combined(a, b, (x, y) => x - y);
export const total = (parts: readonly { quantity: Quantity }[]) =>
  parts.reduce((sum, { quantity }) => plus(sum, quantity), NOTHING);
/** The part of `wanted` that is there. */
export const least = (wanted: Quantity, there: Quantity) => combined(wanted, there, Math.min);
export const isNegative = ({ pcs, wt, nwt }: Quantity) => pcs < 0 || wt < 0 || nwt < 0;
export const isSame = (a: Quantity, b: Quantity) =>
  a.pcs === b.pcs && a.wt === b.wt && a.nwt === b.nwt;

import type { Figure, Sent } from '../../api/records';
import { amountOf, rounded, twoDecimals } from '../../core/values/numbers';

/** Pieces, grams or carats of a line. */
export interface LentQuantity {
  issued: Figure;
  /** The quantity that is still out, and how the card shows it. */
  out: number;
  pending: string;
  /** The quantity that is to come back, as typed; at first all that is out. */
  back: Figure;
}

/** A line of an approval of which something is still out. `Unit` names its quantities. */
export interface LentLine<Unit extends string> {
  id: number;
  invoice_no?: string;
  date?: string;
  due_date?: string;
  customer_name?: string;
  /** The number of the design or the packet. */
  number?: string;
  stone?: string;
  quantities: Record<Unit | 'pcs', LentQuantity>;
}

const stillOut = (issued: Sent, returned: Sent, sold: Sent) =>
  amountOf(issued) - (amountOf(returned) + amountOf(sold));

export function lentPieces(issued: Sent, returned: Sent, sold: Sent, least = -Infinity) {
  const out = rounded(Math.max(stillOut(issued, returned, sold), least), 0);
  const pending = String(out);
  return { issued: issued ?? '', out, pending, back: pending } satisfies LentQuantity;
}

/** A third decimal stays where it counts, or more than is out would come back, or a rest stay for good. */
const weightText = (weight: number): string => weight.toFixed(3).replace(/(\.\d\d)0$/, '$1');

export function lentWeight(issued: Sent, returned: Sent, sold: Sent) {
  const out = rounded(stillOut(issued, returned, sold), 3);
  const texts = { pending: twoDecimals(out), back: weightText(out) };
  return { issued: issued ?? '', out, ...texts } satisfies LentQuantity;
}

/** Lets the pieces that come back weigh their share of what is out, if those are counted. */
export function weighPieces<Unit extends string>({ quantities }: LentLine<Unit>): void {
  const { pcs, ...weights } = quantities;
  if (pcs.out > 0) {
    const share = Math.min(amountOf(pcs.back) / pcs.out, 1);
    for (const weight of Object.values<LentQuantity>(weights)) {
      weight.back = weightText(weight.out * share);
    }
  }
}

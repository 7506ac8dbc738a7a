import type { Figure, Sent } from '../../api/records';
import { amountOf, rounded, twoDecimals } from '../../core/values/numbers';

/** Pieces, grams or carats of a line. */
export interface LentQuantity {
  issued: Figure;
  /** What is still out, as the card shows it. */
  pending: string;
  /** What is to come back, as typed; at first all that is out. */
  back: Figure;
}

/** A line of an approval of which something is still out. `Unit` names its quantities. */
export interface LentLine<Unit extends string> {
  id: number;
  invoice_no?: string;
  date?: string;
  due_date?: string;
  customer_name?: string;
  /** Of the design or the packet. */
  number?: string;
  stone?: string;
  quantities: Record<Unit, LentQuantity>;
}

const stillOut = (issued: Sent, returned: Sent, sold: Sent) =>
  amountOf(issued) - (amountOf(returned) + amountOf(sold));

export function lentPieces(issued: Sent, returned: Sent, sold: Sent, least = -Infinity) {
  const pending = String(rounded(Math.max(stillOut(issued, returned, sold), least), 0));
  return { issued: issued ?? '', pending, back: pending } satisfies LentQuantity;
}

/** The field keeps a third decimal, or more than is out would come back, or a rest stay for good. */
export function lentWeight(issued: Sent, returned: Sent, sold: Sent) {
  const out = rounded(stillOut(issued, returned, sold), 3);
  const back = out.toFixed(3).replace(/0$/, '');
  return { issued: issued ?? '', pending: twoDecimals(out), back } satisfies LentQuantity;
}

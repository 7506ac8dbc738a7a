import type { Figure, Sent } from '../../api/records';
import { amountOf, rounded, twoDecimals, wholePieces } from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';
import { following, type Marking } from '../../goods/quantity/parts';
import { decimalText } from '../../goods/quantity/texts';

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
  quantities: Record<Unit, LentQuantity>;
  /** The quantities that the user has typed. */
  typed?: readonly Unit[];
}

const stillOut = (issued: Sent, returned: Sent, sold: Sent) =>
  amountOf(issued) - (amountOf(returned) + amountOf(sold));

export function lentPieces(issued: Sent, returned: Sent, sold: Sent, least = -Infinity) {
  const out = rounded(Math.max(stillOut(issued, returned, sold), least), 0);
  const pending = String(out);
  return { issued: issued ?? '', out, pending, back: pending } satisfies LentQuantity;
}

/** The field keeps a third decimal, or more than is out would come back, or a rest stay for good. */
export function lentWeight(issued: Sent, returned: Sent, sold: Sent) {
  const out = rounded(stillOut(issued, returned, sold), 3);
  const texts = { pending: twoDecimals(out), back: decimalText(out, 3) };
  return { issued: issued ?? '', out, ...texts } satisfies LentQuantity;
}

/**
 * Takes a typed `back` in: what nobody has typed goes by it, if its unit is one of those that others
 * go by. An emptied figure counts as typed: it is for the checks to refuse.
 */
export function backTyped<Unit extends string>(
  line: LentLine<Unit>,
  unit: Unit,
  back: Figure,
  { leaders, marking }: { leaders: readonly Unit[]; marking: Marking<Unit> },
): void {
  const { quantities } = line;
  const typed = marking.mark(line.typed, unit, back, quantities[unit].back);
  line.typed = isBlank(back) ? [...typed, unit] : typed;
  quantities[unit].back = back;
  const units = Object.keys(quantities) as Unit[];
  const out = Object.fromEntries(units.map(other => [other, quantities[other].out]));
  // Stones that nobody has counted say nothing of the weight.
  const isLeading = leaders.includes(unit) && quantities[unit].out > 0;
  const followers: Partial<Record<Unit, number>> = isLeading
    ? following(
        [out as Record<Unit, number>],
        unit,
        unit === 'pcs' ? wholePieces(back) : back,
        line.typed,
      )
    : {};
  for (const other of units) {
    const figure = followers[other];
    if (figure !== undefined) {
      quantities[other].back = other === 'pcs' ? String(figure) : decimalText(figure, 3);
    }
  }
}

import type { Figure, Sent } from '../../api/records';
import { amountOf, rounded, twoDecimals, wholePieces } from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';
import { following, marked, weightsWith } from '../../goods/quantity/parts';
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

/** What a card's fields show, and which of them the user has typed. */
export interface Entry<Unit extends string> {
  backs: readonly [Unit, Figure][];
  typed?: readonly Unit[];
}

const unitsOf = <Unit extends string>({ quantities }: LentLine<Unit>) =>
  Object.keys(quantities) as Unit[];

export const entryOf = <Unit extends string>(line: LentLine<Unit>): Entry<Unit> => ({
  backs: unitsOf(line).map(unit => [unit, line.quantities[unit].back]),
  typed: line.typed,
});

/**
 * Takes a typed `back` in: what nobody has typed goes by it, if its unit is one of those that others
 * go by. Each key counts in place of the one before, so who takes a wrong one back finds everything
 * as it was when they came to the field. An emptied figure counts as typed: it is for the checks to
 * refuse.
 */
export function backTyped<Unit extends string>(
  line: LentLine<Unit>,
  unit: Unit,
  back: Figure,
  { leaders, before }: { leaders: readonly Unit[]; before: Entry<Unit> },
): void {
  const { quantities } = line;
  for (const [other, figure] of before.backs) {
    quantities[other].back = figure;
  }
  line.typed = before.typed;
  if (String(back) === String(quantities[unit].back)) {
    return;
  }
  quantities[unit].back = back;
  const typed = marked(before.typed, unit, back);
  line.typed = isBlank(back) ? [...typed, unit] : typed;
  // Stones that nobody has counted say nothing of the weight.
  if (leaders.includes(unit) && quantities[unit].out > 0) {
    const out = unitsOf(line).map(other => [other, quantities[other].out]);
    const there = Object.fromEntries(out) as Record<Unit, number>;
    const shown = Object.fromEntries(before.backs) as Record<Unit, Figure>;
    const followers: Partial<typeof there> =
      unit === 'pcs'
        ? weightsWith([there], wholePieces(back), shown, line.typed)
        : following([there], unit, back, line.typed);
    for (const other of unitsOf(line)) {
      const figure = followers[other];
      if (figure !== undefined) {
        quantities[other].back = other === 'pcs' ? String(figure) : decimalText(figure, 3);
      }
    }
  }
}

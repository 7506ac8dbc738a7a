/*
 * Turns rows of silver on approval into lent lines and such lines into entries for the server. In
 * between, capPieces() rewrites the typed pieces of a line in place, and silverFault() looks
 * through the lines for one that fails a check.
 */
import type { SilverOnApproval } from '../../../api/silver/documents';
import type { SilverReturnEntry } from '../../../api/silver/forms';
import type { MessageKey } from '../../../core/texts';
import { amountOf } from '../../../core/values/numbers';
import { lentPieces, lentWeight, type LentLine } from '../lent-line';

export type SilverUnit = 'pcs' | 'gwt' | 'nwt';
type LentSilver = LentLine<SilverUnit>;

export function lentSilver(row: SilverOnApproval): LentSilver {
  const { SilverMemoIssuedItem: item, Customer, Design } = row;
  // A row without its memo still gives a line, with number and dates undefined.
  const { invoice_no, date, due_date } = row.SilverMemoIssue ?? {};
  return {
    id: item.id,
    invoice_no,
    date,
    due_date,
    customer_name: Customer?.customer_name,
    number: Design?.design_no,
    quantities: {
      pcs: lentPieces(item.pcs, item.return_pcs, item.sold_pcs),
      gwt: lentWeight(item.gwt, item.return_gwt, item.sold_gwt),
      nwt: lentWeight(item.nwt, item.return_nwt, item.sold_nwt),
    },
  };
}

/** Makes typed pieces whole, and no more than are out. */
export function capPieces({ quantities: { pcs } }: LentSilver): void {
  // With 5 pending, '9' becomes '5' and '2.7' becomes '2'. There is no lower limit: '-2' stays,
  // and the first of the CHECKS refuses it.
  pcs.back = String(Math.trunc(Math.min(amountOf(pcs.back), amountOf(pcs.pending))));
}

/**
 * A typed '0' passes, while '', ' ' and '.' don't. Comparing amounts couldn't tell an empty field
 * from a 0.
 */
const lacksDigits = (typed: unknown) => !/\d/.test(String(typed));

const CHECKS: [MessageKey, (line: LentSilver) => boolean][] = [
  ['PR valid Message1', ({ quantities }) => amountOf(quantities.pcs.back) < 1],
  ['PR valid Message2', ({ quantities }) => lacksDigits(quantities.gwt.back)],
  ['PR valid Message3', ({ quantities }) => lacksDigits(quantities.nwt.back)],
];

/** The first check that any line fails, with the one of those lines that was ticked last. */
export function silverFault(lines: LentSilver[]) {
  // The order of CHECKS outranks that of the lines, and findLast() relies on lines being in the
  // order of ticking. If no check fails, the array is empty and [0] gives undefined.
  return CHECKS.flatMap(([message, fails]) => {
    const line = lines.findLast(fails);
    return line ? [{ message, line }] : [];
  })[0];
}

export const silverEntry = ({ id, quantities }: LentSilver): SilverReturnEntry => ({
  silver_memo_issued_item_id: id,
  return_pcs: quantities.pcs.back,
  return_gwt: quantities.gwt.back,
  return_nwt: quantities.nwt.back,
});

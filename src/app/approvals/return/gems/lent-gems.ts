import type { GemsOnApproval } from '../../../api/gems/documents';
import type { GemsReturnEntry } from '../../../api/gems/forms';
import { lentPieces, lentWeight, type LentLine } from '../lent-line';

export type GemsUnit = 'pcs' | 'wt';

export function lentGems(row: GemsOnApproval): LentLine<GemsUnit> {
  const { GemsMemoIssuedItem: item, Customer, GemsStock, Stone } = row;
  const { invoice_no, date, due_date } = row.GemsMemoIssue ?? {};
  return {
    id: item.id,
    invoice_no,
    date,
    due_date,
    customer_name: Customer?.customer_name,
    number: GemsStock?.sku_no ?? '',
    stone: Stone?.stone,
    quantities: {
      // Gems go by weight: more pieces than were lent may have been counted back.
      pcs: lentPieces(item.pcs, item.return_pcs, item.sale_pcs, 0),
      wt: lentWeight(item.wt, item.return_wt, item.sale_wt),
    },
  };
}

/** The quantities go as typed: the server judges them. */
export const gemsEntry = ({ id, quantities }: LentLine<GemsUnit>): GemsReturnEntry => ({
  gems_memo_issued_item_id: id,
  return_pcs: quantities.pcs.back,
  return_wt: quantities.wt.back,
});

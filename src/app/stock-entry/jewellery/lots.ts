/** Stones that are taken from the shop's gems stock. */

import type { LotStone } from '../../api/jewellery/forms';
import type { JewelleryStoneRow } from '../../api/jewellery/records';
import type { Figure, SuggestionEntry } from '../../api/records';
import { shortText } from '../../core/values/numbers';
import { numberIn } from '../fields/entered';
import { stoneRow } from '../rows/rows';

export interface GemsLotRow extends LotStone {
  /** The chosen lot with its SKU number, its stone and what there is of it. */
  lot?: SuggestionEntry;
  /** What came with that lot, and stays whatever is left of it. */
  storedWt?: Figure;
}

/** A stored row with whatever came of it; without one, a blank row. */
export function lotRow(stored: Partial<JewelleryStoneRow> = {}): GemsLotRow {
  const { JewelleryStone, Stone, GemsStock } = stored;
  const { stone, ...taken } = stoneRow(JewelleryStone, Stone);
  const row: GemsLotRow = { ...taken, lot_id: '' };
  const id = JewelleryStone?.gems_stock_id ?? undefined;
  if (id !== undefined) {
    takeLot(row, { ...GemsStock, id, stone, data_element: GemsStock?.sku_no ?? '' });
    row.storedWt = row.wt;
  }
  return row;
}

/** A weight that was typed for another lot stays, until its field is left again. */
export function takeLot(row: GemsLotRow, lot: SuggestionEntry): void {
  row.lot = lot;
  row.lot_id = lot.id;
  row.storedWt = undefined;
}

/** No more carats than the lot has. */
export function validationGemsStoneWt(row: GemsLotRow): void {
  const stock = numberIn(row.lot?.stock_wt);
  if (row.wt !== row.storedWt && numberIn(row.wt) > stock) {
    row.wt = shortText(stock);
  }
}

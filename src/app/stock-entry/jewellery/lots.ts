/** Stones that are taken from the shop's gems stock. */

import type { LotStone } from '../../api/jewellery/forms';
import type { JewelleryStoneRow } from '../../api/jewellery/records';
import type { SuggestionEntry } from '../../api/records';
import { shortText } from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';
import { numberIn } from '../fields/entered';
import { asStored, isKept, stoneRow } from '../rows/rows';

export interface GemsLotRow extends LotStone {
  /** The chosen lot with its SKU number, its stone and what there is of it. */
  lot?: SuggestionEntry;
  stored?: object;
}

/** A stored row with whatever came of it; without one, a blank row. */
export function lotRow(stored: Partial<JewelleryStoneRow> = {}): GemsLotRow {
  const { JewelleryStone, Stone, GemsStock } = stored;
  const { stone, ...taken } = stoneRow(JewelleryStone, Stone);
  const row: GemsLotRow = { ...taken, lot_id: '' };
  const id = JewelleryStone?.gems_stock_id ?? undefined;
  if (id === undefined) {
    return row;
  }
  takeLot(row, { ...GemsStock, id, stone, data_element: GemsStock?.sku_no ?? '' });
  return asStored(row);
}

/** A weight that was typed for another lot stays, until its field is left again. */
export function takeLot(row: GemsLotRow, lot: SuggestionEntry): void {
  row.lot = lot;
  row.lot_id = lot.id;
}

export function isHalfTaken(row: GemsLotRow): boolean {
  return isBlank(row.lot_id) !== isBlank(row.wt) && !isKept(row, 'lot_id', 'wt');
}

/** No more carats than the lot has. Those that are stored stay, whatever is left of it. */
export function validationGemsStoneWt(row: GemsLotRow): void {
  const stock = numberIn(row.lot?.stock_wt);
  if (numberIn(row.wt) > stock && !isKept(row, 'lot_id', 'wt')) {
    row.wt = shortText(stock);
  }
}

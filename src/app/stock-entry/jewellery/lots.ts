/** Stones that are taken from the shop's gems stock. */

import type { LotStone } from '../../api/jewellery/forms';
import type { JewelleryStoneRow } from '../../api/jewellery/records';
import type { SuggestionEntry } from '../../api/records';
import { amountOf, rounded } from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';
import { sameKey } from '../../core/values/same-key';
import { numberIn } from '../fields/entered';
import { asStored, isKept, stoneRow } from '../rows/rows';

export interface GemsLotRow extends LotStone {
  /** The chosen lot with its SKU number, its stone and what there is of it. */
  lot?: SuggestionEntry;
  stored?: LotStone;
}

/** A row for a stored stone with whatever came of it; without one, a blank row. */
export function lotRow(stored: Partial<JewelleryStoneRow> = {}): GemsLotRow {
  const { JewelleryStone, Stone, GemsStock } = stored;
  const { stone, ...taken } = stoneRow(JewelleryStone, Stone);
  const row: GemsLotRow = { ...taken, lot_id: '' };
  const id = JewelleryStone?.gems_stock_id ?? undefined;
  if (id === undefined) {
    return row;
  }
  row.lot = { ...GemsStock, id, stone, data_element: GemsStock?.sku_no ?? '' };
  row.lot_id = id;
  return asStored(row);
}

/** Takes another lot. A weight typed for the one before stays, until its field is left again. */
export function takeLot(row: GemsLotRow, lot: SuggestionEntry): void {
  row.lot = lot;
  row.lot_id = lot.id;
}

export function isHalfTaken(row: GemsLotRow): boolean {
  return isBlank(row.lot_id) !== isBlank(row.wt) && !isKept(row, 'lot_id', 'wt');
}

/** Allows no more carats than the lot has, and no less than the stored piece has of it already. */
export function validationGemsStoneWt(row: GemsLotRow): void {
  const { lot, lot_id, stored } = row;
  const own = stored && sameKey(stored.lot_id, lot_id) ? amountOf(stored.wt) : 0;
  const most = Math.max(numberIn(lot?.stock_wt), own);
  if (numberIn(row.wt) > most) {
    row.wt = String(rounded(most, 3));
  }
}

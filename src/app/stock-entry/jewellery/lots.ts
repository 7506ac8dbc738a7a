/** Stones that are taken from the shop's gems stock. */

import type { LotStone } from '../../api/jewellery/forms';
import type { JewelleryStoneRow } from '../../api/jewellery/records';
import type { SuggestionEntry } from '../../api/records';
import { amountOf } from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';
import { sameKey } from '../../core/values/same-key';
import { following, marked, withOwn, type Quantity } from '../../goods/quantity/parts';
import { numberIn } from '../fields/entered';
import { asStored, isKept, stoneRow } from '../rows/rows';

export interface GemsLotRow extends LotStone {
  /** The chosen lot with its SKU number, its stone and what there is of it. */
  lot?: SuggestionEntry;
  stored?: LotStone;
  /** Names the pieces while the user has counted them; missing as long as nothing was typed. */
  typed?: 'pcs'[];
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
  piecesFollow(row);
}

export function isHalfTaken(row: GemsLotRow): boolean {
  return isBlank(row.lot_id) !== isBlank(row.wt) && !isKept(row, 'lot_id', 'wt');
}

/** What the stored piece holds of the lot. */
const ownIn = ({ lot_id, stored }: GemsLotRow): LotStone | undefined =>
  stored && sameKey(stored.lot_id, lot_id) ? stored : undefined;

/** What the lot has, with what the piece holds of it already. */
function thereFor(row: GemsLotRow): Quantity<'pcs' | 'wt'> {
  const { lot } = row;
  const own = ownIn(row);
  const inStock = numberIn(lot?.stock_wt);
  const wt = withOwn(inStock, amountOf(own?.wt));
  return { pcs: amountOf(lot?.stock_pcs) + (wt > inStock ? amountOf(own?.psc) : 0), wt };
}

const piecesIn = (row: GemsLotRow): number => following([thereFor(row)], 'wt', row.wt).pcs ?? 0;

/** Allows no more carats than there are. */
export function validationGemsStoneWt(row: GemsLotRow): void {
  const there = thereFor(row).wt;
  if (numberIn(row.wt) > there) {
    row.wt = String(there);
  }
}

/** A stored number that doesn't go with its carats was counted, and is that of this lot alone. */
function untypedPieces(row: GemsLotRow): string {
  const own = row.typed ? undefined : ownIn(row);
  const counted = amountOf(own?.psc);
  const isCounted = counted > 0 && counted !== piecesIn({ ...row, wt: own?.wt ?? '' });
  return String((isCounted ? counted : piecesIn(row)) || '');
}

/** Stones that nobody has counted go with their carats, or they would stay in the lot. */
export function piecesFollow(row: GemsLotRow): void {
  if (!row.typed?.length) {
    row.psc = untypedPieces(row);
  }
}

export function piecesTyped(row: GemsLotRow): void {
  if (row.typed?.length || String(row.psc) !== untypedPieces(row)) {
    row.typed = marked(row.typed, 'pcs', row.psc);
  }
  piecesFollow(row);
}

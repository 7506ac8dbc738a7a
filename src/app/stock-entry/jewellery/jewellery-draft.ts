/*
 * Keeps one piece of jewellery as editable texts and rows, between the record the server sends and
 * the one it gets back. takeIn divides the stored stones into named stones and stones from a lot,
 * and posted() gives the texts with the closing fields. The row lists and the list of removed ids
 * are filled in place, so whoever holds them sees the changes. The checks return messages and
 * change nothing.
 */
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import type { JewelleryStoneRow } from '../../api/jewellery/records';
import type { Id } from '../../api/records';
import type { Values } from '../../api/request-fields';
import type { TextKey } from '../../core/texts';
import { convertNullToStrin, isBlank } from '../../core/values/records';
import { closingFields, type Draft } from '../entry-kind';
import { failing, numberIn, textsOf } from '../fields/entered';
import { asStored, isHalfFilled, removeUnknown, replaceRows, stoneRow } from '../rows/rows';
import { isHalfTaken, lotRow } from './lots';

/**
 * This list gives the type of the values, the blank texts of a new draft and the choice of what is
 * copied from a stored record.
 */
const CONTROLS = [
  'design_no',
  'barcode',
  'supplier_name',
  'metal_name',
  'metal_color',
  'metal_purity',
  'category_name',
  'sub_category_name',
  'gross_wt',
  'net_wt',
  'size',
  'no_of_pcs',
  'remarks',
  'cost_price',
  'cost_code',
  'selling_price',
  'selling_code',
  'labor',
  'certificate_type',
  'certificate_no',
  'certificate_des',
] as const;

export type JewelleryValues = Record<(typeof CONTROLS)[number], string>;
export type StoredPiece = JewelleryAnswers['getStockDataByIdForUpdate'];

/** Some servers write 0 for none: no lot has that id. */
function isFromLot({ JewelleryStone }: Partial<JewelleryStoneRow>): boolean {
  // Compared as text, so that null, undefined, 0 and '0' all mean no lot, while an id of 9 means
  // one.
  return !['', '0'].includes(convertNullToStrin(JewelleryStone?.gems_stock_id));
}

/** A piece of jewellery while it is entered, with its stones and the gems lots set in it. */
export class JewelleryDraft implements Draft<JewelleryValues, StoredPiece> {
  readonly addStockForm = textsOf(CONTROLS);
  readonly item_stonesArray = [stoneRow()];
  readonly item_gemsstonesArray = [lotRow()];
  /** Removed stones, from both kinds of rows: to the server they are all stones of the piece. */
  readonly removed_stons_ids: Id[] = [];
  /**
   * Blank for a new piece; takeIn sets it, and posted() sends it along.
   */
  stock_id: Id = '';

  /**
   * Step 1 checks names and weights; any other number gets the check of the selling price.
   */
  faults(step: number): TextKey[] {
    const { category_name, gross_wt, metal_name, net_wt, selling_price } = this.addStockForm;
    return step === 1
      ? failing<TextKey>(
          isBlank(category_name) && 'Category name require.',
          isBlank(gross_wt) && 'Gross weight require.',
          isBlank(metal_name) && 'Metal name require.',
          numberIn(net_wt) > numberIn(gross_wt) && 'Net weight must be less or equal to gross wt.',
        )
      : failing<TextKey>(isBlank(selling_price) && 'Selling price require.');
  }

  /**
   * Gives a single message, with stones before lots, or undefined if the rows can be saved.
   */
  rowFault(): TextKey | undefined {
    return failing<TextKey>(
      this.item_stonesArray.some(isHalfFilled) &&
        'Please check! Any one Stone Name or Wt is blank.',
      this.item_gemsstonesArray.some(isHalfTaken) &&
        'Please check! Any one GemsStone Lot no. or Wt is blank.',
    )[0];
  }

  takeIn({ stock_data, jewellery_stones: rows = [] }: StoredPiece): void {
    // Without an id there is no stored piece, and the draft keeps its texts and its blank rows.
    if (!stock_data?.JewelleryStock.id) {
      return;
    }
    const { JewelleryStock, SubCategory } = stock_data;
    this.stock_id = JewelleryStock.id;
    // The name of the sub category lies in a record of its own, under another key, and is copied
    // to the key used in CONTROLS.
    const stored = { ...JewelleryStock, sub_category_name: SubCategory?.category_name };
    Object.assign(this.addStockForm, textsOf(CONTROLS, stored));
    // The same test, once negated, divides the rows, so a stone lands in exactly one of the two
    // lists.
    const named = rows.filter(row => !isFromLot(row));
    const stones = named.map(row => asStored(stoneRow(row.JewelleryStone, row.Stone)));
    replaceRows(this.item_stonesArray, stones);
    replaceRows(this.item_gemsstonesArray, rows.filter(isFromLot).map(lotRow));
  }

  /**
   * The call inside reaches the imported function, not this method. Both kinds of rows go in
   * together, because the record keeps them in one list.
   */
  removeUnknown({ jewellery_stones = [] }: StoredPiece): void {
    const stored = jewellery_stones.map(({ JewelleryStone }) => JewelleryStone);
    const rows = [...this.item_stonesArray, ...this.item_gemsstonesArray];
    removeUnknown(stored, rows, this.removed_stons_ids);
  }

  posted(): Values {
    return { ...this.addStockForm, ...closingFields(this.stock_id, this.removed_stons_ids) };
  }
}

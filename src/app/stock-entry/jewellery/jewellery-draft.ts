import type { JewelleryAnswers } from '../../api/jewellery/answers';
import type { JewelleryRecord, JewelleryStoneRow } from '../../api/jewellery/records';
import type { Id } from '../../api/records';
import type { Values } from '../../api/request-fields';
import { hasStatus, STOCK_STATUS } from '../../api/status';
import type { TextKey } from '../../core/texts';
import { convertNullToStrin, isBlank, joined } from '../../core/values/records';
import { closingFields, type Draft, type PriceText } from '../entry-kind';
import { failing, numberIn, textsOf } from '../fields/entered';
import type { Say } from '../fields/entry-field';
import {
  asStored,
  isHalfFilled,
  isSameLot,
  isSameStone,
  replaceRows,
  stoneRow,
} from '../rows/rows';
import { SentRows } from '../rows/sent-rows';
import { isHalfTaken, lotRow } from './lots';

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
  return !['', '0'].includes(convertNullToStrin(JewelleryStone?.gems_stock_id));
}

function valuesOf({ stock_data }: StoredPiece): JewelleryValues {
  const { JewelleryStock, SubCategory }: Partial<JewelleryRecord> = stock_data ?? {};
  return textsOf(CONTROLS, { ...JewelleryStock, sub_category_name: SubCategory?.category_name });
}

function rowsOf({ jewellery_stones: rows = [] }: StoredPiece) {
  const named = rows.filter(row => !isFromLot(row));
  return {
    stones: named.map(row => asStored(stoneRow(row.JewelleryStone, row.Stone))),
    lots: rows.filter(isFromLot).map(lotRow),
  };
}

/** A piece of jewellery while it is entered, with its stones and the gems lots set in it. */
export class JewelleryDraft implements Draft<JewelleryValues, StoredPiece> {
  readonly addStockForm = textsOf(CONTROLS);
  readonly item_stonesArray = [stoneRow()];
  readonly item_gemsstonesArray = [lotRow()];
  /** Removed stones, from both kinds of rows: to the server they are all stones of the piece. */
  readonly removed_stons_ids: Id[] = [];
  stock_id: Id = '';
  private readonly sentStones = new SentRows(
    this.item_stonesArray,
    this.removed_stons_ids,
    isSameStone,
  );
  private readonly sentLots = new SentRows(
    this.item_gemsstonesArray,
    this.removed_stons_ids,
    isSameLot,
  );

  summaries(_: Say, price: PriceText): string[] {
    const { category_name, metal_name, selling_price } = this.addStockForm;
    return [joined(category_name, metal_name), price(selling_price)];
  }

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

  rowFault(): TextKey | undefined {
    return failing<TextKey>(
      this.item_stonesArray.some(isHalfFilled) &&
        'Please check! Any one Stone Name or Wt is blank.',
      this.item_gemsstonesArray.some(isHalfTaken) &&
        'Please check! Any one GemsStone Lot no. or Wt is blank.',
    )[0];
  }

  /** The stones of a piece that was sold or lent aren't here to be put back into their packets. */
  isGone({ stock_data }: StoredPiece): boolean {
    const { onApproval, sold } = STOCK_STATUS;
    return hasStatus(stock_data?.JewelleryStock.status, onApproval, sold);
  }

  takeIn(answer: StoredPiece): void {
    const { JewelleryStock }: Partial<JewelleryRecord> = answer.stock_data ?? {};
    if (!JewelleryStock?.id) {
      return;
    }
    this.stock_id = JewelleryStock.id;
    Object.assign(this.addStockForm, valuesOf(answer));
    const { stones, lots } = rowsOf(answer);
    replaceRows(this.item_stonesArray, stones);
    replaceRows(this.item_gemsstonesArray, lots);
  }

  /** Leaves out what is left of a lot: other pieces change that. */
  written(answer: StoredPiece): unknown {
    const { stock_data, jewellery_stones = [] } = answer;
    return (
      stock_data && [
        stock_data.JewelleryStock.status, // What was sold meanwhile has its stones no longer here.
        valuesOf(answer),
        jewellery_stones.map(({ JewelleryStone, Stone }) => [JewelleryStone, Stone?.stone]),
      ]
    );
  }

  recognise(answer: StoredPiece): void {
    const { stones, lots } = rowsOf(answer);
    this.sentStones.recognise(stones);
    this.sentLots.recognise(lots);
  }

  posted(): Values {
    this.sentStones.keep();
    this.sentLots.keep();
    return { ...this.addStockForm, ...closingFields(this.stock_id, this.removed_stons_ids) };
  }
}

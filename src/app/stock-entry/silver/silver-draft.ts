import type { Id } from '../../api/records';
import type { Values } from '../../api/request-fields';
import type { SilverAnswers } from '../../api/silver/answers';
import type { SilverFormStock } from '../../api/silver/records';
import type { TextKey } from '../../core/texts';
import { isBlank } from '../../core/values/records';
import { closingFields, type Draft } from '../entry-kind';
import { failing, textsOf } from '../fields/entered';
import { asStored, isHalfFilled, removeUnknown, replaceRows, stoneRow } from '../rows/rows';
import { onBlurInput_TotalPcs, type SilverQuantities } from './silver-quantities';

/** The form has no fields for `barcode` and `gross_wt`, and posts them all the same. */
const CONTROLS = [
  'design_no',
  'barcode',
  'supplier_name',
  'metal_name',
  'metal_color',
  'metal_purity',
  'category_name',
  'sub_category_name',
  'size',
  'remarks',
  'pcs',
  'cost_code',
  'selling_code',
  'gross_wt',
  'gw_per_pcs',
  'total_gw',
  'nw_per_pcs',
  'total_nw',
  'price_unit',
  'cost_per_unit',
  'cost_total',
  'selling_per_unit',
  'selling_total',
  'labor',
  'labor_remark',
] as const;
type Control = (typeof CONTROLS)[number];

export type SilverValues = SilverQuantities &
  Record<Exclude<Control, keyof SilverQuantities>, string>;
export type StoredSilver = SilverAnswers['getStockDataByIdForUpdate'];

/** The names that a design shares with the items made after it. */
function namesOf({
  Design,
  Metal,
  MetalColor,
  MetalPurity,
  Category,
  SubCategory,
}: SilverFormStock) {
  return {
    design_no: Design?.design_no,
    metal_name: Metal?.metal_name,
    metal_color: MetalColor?.metal_color,
    metal_purity: MetalPurity?.metal_purity,
    category_name: Category?.category_name,
    sub_category_name: SubCategory?.category_name,
  };
}

/** Some pieces of silver while they are entered. */
export class SilverDraft implements Draft<SilverValues, StoredSilver> {
  readonly addStockForm: SilverValues = textsOf(CONTROLS, { price_unit: 'pcs' });
  readonly item_stonesArray = [stoneRow()];
  readonly removed_stons_ids: Id[] = [];
  stock_id: Id = '';
  /** The number of the design that was last loaded or filled in. */
  private design = '';
  /** The values as they were when the design's number was typed or tapped. */
  private withNumber = this.addStockForm;

  faults(step: number): TextKey[] {
    const { design_no, metal_name, category_name, pcs } = this.addStockForm;
    return step === 1
      ? failing<TextKey>(
          isBlank(design_no) && 'Design number require.',
          isBlank(metal_name) && 'Metal name require.',
          isBlank(category_name) && 'Category name require.',
        )
      : failing<TextKey>(isBlank(pcs) && 'Total pieces required.');
  }

  rowFault(): TextKey | undefined {
    return this.item_stonesArray.some(isHalfFilled)
      ? 'Please check! Stone detail not fill properly.'
      : undefined;
  }

  takeIn({ stock_data, silver_stock_stones = [] }: StoredSilver): void {
    if (!stock_data?.SilverStock.id) {
      return;
    }
    const { SilverStock, Supplier } = stock_data;
    this.stock_id = SilverStock.id;
    this.write(CONTROLS, {
      ...SilverStock,
      ...namesOf(stock_data),
      supplier_name: Supplier?.supplier_name,
      labor_remark: SilverStock.labor_remarks,
      gross_wt: '',
    });
    const stones = silver_stock_stones.map(row =>
      asStored(stoneRow(row.SilverStockStone, row.Stone)),
    );
    replaceRows(this.item_stonesArray, stones);
  }

  removeUnknown({ silver_stock_stones = [] }: StoredSilver): void {
    const stored = silver_stock_stones.map(({ SilverStockStone }) => SilverStockStone);
    removeUnknown(stored, this.item_stonesArray, this.removed_stons_ids);
  }

  numberWritten(): void {
    this.withNumber = { ...this.addStockForm };
  }

  isFilledFrom(design_no: string): boolean {
    return design_no.toLowerCase() === this.design.toLowerCase();
  }

  /** The form has the weights and prices of another design than the one that it names. */
  get isFilledFromOther(): boolean {
    const { design_no } = this.addStockForm;
    return !isBlank(this.design) && !isBlank(design_no) && !this.isFilledFrom(design_no);
  }

  /**
   * Fills the form from a design, but for what was typed after its number. Supplier, pieces, codes and
   * labour stay, and the totals follow. False for an answer without the design.
   */
  fillFrom({ design_data, design_gems = [] }: SilverAnswers['getStockDataByDesing_no']): boolean {
    if (!design_data?.Design?.design_no) {
      return false;
    }
    const { Design } = design_data;
    const filled = {
      ...namesOf(design_data),
      size: Design.size,
      remarks: Design.remarks,
      gw_per_pcs: Design.gwt,
      nw_per_pcs: Design.nwt,
      price_unit: isBlank(Design.price_unit) ? 'pcs' : Design.price_unit,
      cost_per_unit: Design.cost_per_unit,
      selling_per_unit: Design.selling_per_unit,
    };
    const names = Object.keys(filled) as (keyof typeof filled)[];
    this.write(
      names.filter(name => this.addStockForm[name] === this.withNumber[name]),
      filled,
    );
    if (!isBlank(this.addStockForm.pcs)) {
      onBlurInput_TotalPcs(this.addStockForm);
    }
    // Without the ids, which are those of the design's stones: for the item they are new.
    const stones = design_gems.map(row => ({ ...stoneRow(row.DesignStone, row.Stone), id: '' }));
    replaceRows(this.item_stonesArray, stones, this.removed_stons_ids);
    return true;
  }

  posted(): Values {
    return {
      ...Object.fromEntries(CONTROLS.map(name => [name, this.addStockForm[name] ?? 0])),
      ...closingFields(this.stock_id, this.removed_stons_ids),
    };
  }

  private write(names: readonly Control[], values: Parameters<typeof textsOf<Control>>[1]): void {
    Object.assign(this.addStockForm, textsOf(names, values));
    this.design = this.addStockForm.design_no;
  }
}

import type { Id } from '../../api/records';
import type { Values } from '../../api/request-fields';
import type { SilverAnswers } from '../../api/silver/answers';
import type { SilverFormStock } from '../../api/silver/records';
import type { TextKey } from '../../core/texts';
import { isBlank, joined } from '../../core/values/records';
import { closingFields, type Draft, type PriceText } from '../entry-kind';
import { failing, textsOf } from '../fields/entered';
import type { Say } from '../fields/entry-field';
import { asStored, isHalfFilled, isSameStone, replaceRows, stoneRow } from '../rows/rows';
import { SentRows } from '../rows/sent-rows';
import { designFilled, quantitiesStored, type SilverQuantities } from './silver-quantities';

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
}: Partial<SilverFormStock>) {
  return {
    design_no: Design?.design_no,
    metal_name: Metal?.metal_name,
    metal_color: MetalColor?.metal_color,
    metal_purity: MetalPurity?.metal_purity,
    category_name: Category?.category_name,
    sub_category_name: SubCategory?.category_name,
  };
}

function valuesOf({ stock_data }: StoredSilver): Partial<Record<Control, string>> {
  const item: Partial<NonNullable<typeof stock_data>> = stock_data ?? {};
  const { SilverStock, Supplier } = item;
  return textsOf(CONTROLS, {
    ...SilverStock,
    ...namesOf(item),
    supplier_name: Supplier?.supplier_name,
    labor_remark: SilverStock?.labor_remarks,
    gross_wt: '',
  });
}

const stonesOf = ({ silver_stock_stones = [] }: StoredSilver) =>
  silver_stock_stones.map(row => asStored(stoneRow(row.SilverStockStone, row.Stone)));

/** Some pieces of silver while they are entered. */
export class SilverDraft implements Draft<SilverValues, StoredSilver> {
  readonly addStockForm: SilverValues = {
    ...textsOf(CONTROLS, { price_unit: 'pcs' }),
    typedTotals: new Set(),
  };
  readonly item_stonesArray = [stoneRow()];
  readonly removed_stons_ids: Id[] = [];
  stock_id: Id = '';
  private readonly sent = new SentRows(this.item_stonesArray, this.removed_stons_ids, isSameStone);
  /** The number of the design that was last loaded or filled in. */
  private design = '';
  /** The stones that the last filled-in design brought, as a text to compare. */
  private designStones = '';

  summaries(say: Say, price: PriceText): string[] {
    const { design_no, category_name, pcs, selling_per_unit } = this.addStockForm;
    return [
      joined(design_no, category_name),
      joined(pcs && `${pcs} ${say('Pcs ')}`, price(selling_per_unit)),
    ];
  }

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

  takeIn(answer: StoredSilver): void {
    const { id = '' } = answer.stock_data?.SilverStock ?? {};
    if (id) {
      this.stock_id = id;
      this.write(CONTROLS, valuesOf(answer));
      quantitiesStored(this.addStockForm);
      replaceRows(this.item_stonesArray, stonesOf(answer));
    }
  }

  written(answer: StoredSilver): unknown {
    return answer.stock_data && [valuesOf(answer), stonesOf(answer)];
  }

  recognise(answer: StoredSilver): void {
    this.sent.recognise(stonesOf(answer));
  }

  /** Whether the form has this design. Neither capitals nor a keyboard's blank make another one. */
  isFilledFrom(design_no: string): boolean {
    const plain = (number: string) => number.trim().toLowerCase();
    return plain(design_no) === plain(this.design);
  }

  /** A copy of what is entered, to tell later what was changed since. */
  get state() {
    return structuredClone({ values: this.addStockForm, stones: this.item_stonesArray });
  }

  /**
   * Fills the form from a design. Supplier, pieces, codes and labour stay, and what was typed since
   * the design was asked for; the totals follow. Stones that only a former design has brought go.
   * False for an answer without the design.
   */
  fillFrom(
    { design_data, design_gems }: SilverAnswers['getStockDataByDesing_no'],
    before: SilverDraft['state'] = this.state,
  ): boolean {
    const record: Partial<SilverFormStock> = design_data ?? {};
    const { Design } = record;
    if (!Design?.design_no) {
      return false;
    }
    const filled = {
      ...namesOf(record),
      size: Design.size,
      remarks: Design.remarks,
      gw_per_pcs: Design.gwt,
      nw_per_pcs: Design.nwt,
      price_unit: isBlank(Design.price_unit) ? 'pcs' : Design.price_unit,
      cost_per_unit: Design.cost_per_unit,
      selling_per_unit: Design.selling_per_unit,
    };
    const now = this.state;
    const names = Object.keys(filled) as Control[];
    this.write(
      names.filter(name => now.values[name] === before.values[name]),
      filled,
    );
    designFilled(this.addStockForm, before.values);
    if (JSON.stringify(now.stones) === JSON.stringify(before.stones)) {
      // Without the ids, which are those of the design's stones: for the item they are new.
      const stones = (design_gems ?? []).map(row => ({
        ...stoneRow(row.DesignStone, row.Stone),
        id: '',
      }));
      const areFormers = JSON.stringify(now.stones) === this.designStones;
      const rows = stones.length === 0 && areFormers ? [stoneRow()] : stones;
      replaceRows(this.item_stonesArray, rows, this.removed_stons_ids);
      this.designStones = JSON.stringify(stones);
    }
    return true;
  }

  posted(): Values {
    this.sent.keep();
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

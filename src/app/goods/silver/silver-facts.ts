import type { Figure } from '../../api/records';
import type { SilverRecord, SilverStockLog, UsedStone } from '../../api/silver/records';
import { convertDateFormate } from '../../core/values/dates';
import { amountOf } from '../../core/values/numbers';
import {
  unlessEmpty,
  unlessMissingOrEmpty,
  type Fact,
  type PlaceFact,
  type StoneFact,
} from '../sheet/stock-facts';

/** What an opener hands over may lack all but the item itself. */
type Item = Pick<SilverRecord, 'SilverStock'> & Partial<SilverRecord>;

/** What an item costs the shop is not shown to a customer, who looks on while it is picked. */
export function silverFacts(item: Item, isPicking: boolean): Fact[] {
  // Only the stock itself is sure to be there; design and categories may be missing, so they are
  // read with `?.` and their facts go through the helpers that drop what has no value.
  const { SilverStock: stock, Design, Category, SubCategory } = item;
  // The unit belongs to the weights per piece as well as to the prices. The average approval price
  // prefers the item's own `price_unit` and falls back to this one.
  const per = stock.price_unit;
  return [
    { label: 'StockNo.', value: stock.stock_no },
    ...unlessEmpty({ label: 'Design No.', value: Design?.design_no }),
    ...unlessMissingOrEmpty(
      { label: 'Status', value: stock.status_text },
      { label: 'Category', value: Category?.category_name },
      { label: 'SubCategory', value: SubCategory?.category_name },
    ),
    ...unlessEmpty(
      { label: 'Size', value: stock.size },
      { label: 'Metal Alias', value: stock.metal_alias },
    ),
    { label: 'Pcs Pair', value: stock.pcs },
    { label: 'Nwt.', value: stock.nw_per_pcs, unit: 'Gms', per },
    { label: 'Total Nwt.', value: stock.total_nw, unit: 'GMS' },
    { label: 'Gwt.', value: stock.gw_per_pcs, unit: 'GMS', per },
    { label: 'Total Gwt.', value: stock.total_gw, unit: 'GMS' },
    ...unlessMissingOrEmpty(
      { label: 'On Approval Pcs', value: item.memo_pcs },
      { label: 'On Approval Gwt.', value: item.memo_gwt, unit: 'GMS' },
      { label: 'On Approval Nwt.', value: item.memo_nwt, unit: 'GMS' },
      {
        label: 'Average price Approval',
        value: item.memo_price_per_unit,
        isPrice: true,
        per: item.price_unit ?? per,
      },
    ),
    ...(isPicking ? [] : cost(item)),
    { label: 'Selling Price', value: stock.selling_per_unit, isPrice: true, per },
    { label: 'Selling Code', value: stock.selling_code === '' ? '---' : stock.selling_code },
    ...(isPicking ? [] : labor(item)),
    ...unlessMissingOrEmpty({ label: 'Remarks', value: stock.remarks }),
  ];
}

/**
 * Spread into the list only while nobody is picking. An empty code becomes '---', but a null or
 * undefined one is passed on as it is. Being a const below its user, it must not be needed before
 * the module has loaded.
 */
const cost = ({ SilverStock: stock }: Item): Fact[] => [
  { label: 'Cost Price', value: stock.cost_per_unit, isPrice: true, per: stock.price_unit },
  { label: 'Cost Code', value: stock.cost_code === '' ? '---' : stock.cost_code },
];

/**
 * Held back together with the cost, though it stands further down the sheet. Neither fact goes
 * through a helper, so an empty remark still gets its row.
 */
const labor = ({ SilverStock: stock }: Item): Fact[] => [
  { label: 'Labor', value: stock.labor, isPrice: true },
  { label: 'Labor Remarks', value: stock.labor_remarks },
];

/** Names stones that came without their names, by their ids. */
export function namedStones(
  stones: readonly UsedStone[] = [],
  names: Record<string, string> = {},
): StoneFact[] {
  // With names { 7: 'Ruby' }, stones 7 and 9 are called 'Ruby' and ''. A list or a record left
  // undefined counts as empty; null does not, as defaults only replace undefined.
  return stones.map(({ stone_id, wt, pcs }) => ({ name: names[stone_id] ?? '', wt, pcs }));
}

/** The places of an item. What is in stock comes last, and once. */
export function silverPlaces(logs: readonly SilverStockLog[], zone: string): PlaceFact[] {
  // The later 'Stock' entry wins: Stock A, Memo, Stock B, Sold gives On Memo, Sold, Stock B.
  // Without such an entry the slice is empty and nothing is appended.
  const inStock = logs.filter(({ type }) => type === 'Stock').slice(-1);
  return [...logs.filter(({ type }) => type !== 'Stock'), ...inStock].map(log => ({
    type: log.type === 'Memo' ? 'On Memo' : log.type,
    pcs: log.pcs,
    nwt: toTheMilligram(log.nwt),
    gwt: toTheMilligram(log.gwt),
    created: convertDateFormate(log.modified, zone),
  }));
}

/** A weight with three decimals, unless it is whole. */
const toTheMilligram = (wt: Figure) => (amountOf(wt) % 1 ? amountOf(wt).toFixed(3) : wt);

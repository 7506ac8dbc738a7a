import type { SilverSaleFormLine } from '../../api/silver/documents';
import type { SilverRecord } from '../../api/silver/records';
import { amountOf } from '../../core/values/numbers';
import type { InCurrency } from '../../documents/form/document-currency';
import {
  asStored,
  issued,
  issuedLine,
  takePieces,
  type IssuedLine,
} from '../../documents/silver/issued-lines';
import { measureOf, priceUnitOf } from '../../goods/quantity/price-unit';
import { amounts, NOTHING, sumOf, type SilverAmounts } from '../../goods/quantity/silver';
import { lockOf } from '../form/jewels-sales';

/** Silver that is sold: out of the stock, or out of what the customer has on approval. */
export interface SilverSaleLine extends IssuedLine {
  SilverStock: IssuedLine['SilverStock'] & {
    /** The customer has some of this silver on approval. */
    is_on_memo: boolean;
    memo_issued_item_ids?: string;
    /** The customer buys what is on approval, too. */
    salse_it: boolean;
  };
  /** What a stored line has sold out of approvals, and what the customer has beside that. */
  bought: SilverAmounts;
  lent: SilverAmounts;
  SilverJewellerySoldItem?: SilverSaleFormLine['SilverJewellerySoldItem'];
  /** What was taken until "Sale It" was last ticked or unticked. */
  taken_before?: Pick<IssuedLine['SilverStock'], keyof ReturnType<typeof issued> | 'typed'>;
}

/** A line for an item that is picked, scanned or in the cart. */
export function takenIn(record: SilverRecord): SilverSaleLine {
  const { memo_issued_item_ids } = record;
  const taken = issuedLine(record);
  const is_on_memo = !!memo_issued_item_ids;
  const stock = { ...taken.SilverStock, is_on_memo, memo_issued_item_ids, salse_it: false };
  const lent = amounts(record.memo_pcs, record.memo_gwt, record.memo_nwt);
  const line = { ...taken, SilverStock: stock, bought: NOTHING, lent };
  const { issued_pcs, issued_gw_per_pcs, price_unit } = stock;
  const isUsedUp = [issued_pcs, measureOf(price_unit, issued_pcs, issued_gw_per_pcs)].some(
    quantity => amountOf(quantity) <= 0,
  );
  if (is_on_memo && isUsedUp) {
    Object.assign(stock, issued(lent), { salse_it: true });
    priceAsLent(line, record);
  }
  return line;
}

/** Silver on approval is sold as it was lent: at that price, which has a unit of its own. */
function priceAsLent(line: SilverSaleLine, { memo_price_per_unit, price_unit }: SilverRecord) {
  if (amountOf(memo_price_per_unit) > 0) {
    line.agreed = { base: amountOf(memo_price_per_unit) };
    line.SilverStock.price_unit = priceUnitOf(price_unit);
  }
}

export function storedLine(row: SilverSaleFormLine, money: InCurrency): SilverSaleLine {
  const { SilverJewellerySoldItem: item } = row;
  const sold = item.memo_sold_items ?? [];
  const bought = sumOf(sold.map(({ pcs, gwt, nwt }) => amounts(pcs, gwt, nwt)));
  const line = { ...asStored(takenIn(row), item, money, bought), bought, lock: lockOf(item) };
  const { SilverStock: stock } = line;
  stock.salse_it = item.memo_sale_checkbox === 'yes';
  stock.is_on_memo ||= sold.length > 0;
  nameApprovals(line);
  return line;
}

/** Where the line takes its silver from, in this order: what is lent comes before the stock. */
function placesOf({ SilverStock: { salse_it }, bought, lent, kept, free }: SilverSaleLine) {
  if (!salse_it) {
    return [kept, free];
  }
  // A stored line keeps what it has before it takes more.
  return bought.pcs > 0 ? [bought, kept, lent, free] : [lent, kept, free];
}

/** A stored line stays with the approvals that it was sold from, as long as it takes no more. */
function nameApprovals(line: SilverSaleLine): void {
  const { SilverStock: stock, SilverJewellerySoldItem: stored, memo_issued_item_ids = '' } = line;
  const sold = (stored?.memo_sold_items ?? []).map(lent => String(lent.silver_memo_issued_item_id));
  const isEnough = sold.length > 0 && amountOf(stock.issued_pcs) <= amountOf(stored?.pcs);
  const others = isEnough ? [] : memo_issued_item_ids.split(',').filter(Boolean);
  stock.memo_issued_item_ids = [...new Set([...sold, ...others])].join();
}

/** Brings the weights into line with the typed pieces. */
export function validatePcs(line: SilverSaleLine): void {
  takePieces(line, placesOf(line));
  nameApprovals(line);
}

/** What the customer has on approval, as if this invoice weren't there. */
export const onApproval = ({ bought, lent }: SilverSaleLine): SilverAmounts =>
  sumOf([bought, lent]);

/** "Sale It" was ticked or unticked. At the second time all is as before. */
export function onChangeCheckbox_SaleIt(line: SilverSaleLine): void {
  const { SilverStock: stock, taken_before } = line;
  const { issued_pcs, issued_gw_per_pcs, issued_nw_per_pcs, typed } = stock;
  if (taken_before) {
    Object.assign(stock, taken_before);
  } else {
    takeElsewhere(line);
  }
  line.taken_before = { issued_pcs, issued_gw_per_pcs, issued_nw_per_pcs, typed };
  nameApprovals(line);
}

/**
 * Sells what is on approval, or what is in stock. A stored line comes back to what it was; one sold out
 * of the stock keeps its pieces when the box is ticked.
 */
function takeElsewhere(line: SilverSaleLine): void {
  const { SilverStock: stock, SilverJewellerySoldItem: stored, kept, free } = line;
  const isAsStored = (stored?.memo_sale_checkbox === 'yes') === stock.salse_it;
  if (!stored || isAsStored || !stock.salse_it) {
    const other = stock.salse_it ? onApproval(line) : sumOf([kept, free]);
    Object.assign(stock, issued(stored && isAsStored ? stored : other), { typed: [] });
  } else {
    takePieces(line, placesOf(line)); // So many pieces of what is lent may weigh something else.
  }
}

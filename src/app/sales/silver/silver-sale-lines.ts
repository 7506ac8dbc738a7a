import type { SilverSaleFormLine } from '../../api/silver/documents';
import type { SilverRecord } from '../../api/silver/records';
import { amountOf } from '../../core/values/numbers';
import type { InCurrency } from '../../documents/form/document-currency';
import {
  asStored,
  issued,
  issuedLine,
  quantity,
  type IssuedLine,
  type SilverAmounts,
} from '../../documents/silver/issued-lines';
import { measureOf, weightOf } from '../../documents/silver/priced-silver';
import { lockOf } from '../form/jewels-sales';

/** Silver that is sold: out of the stock, or out of what the customer has on approval. */
export interface SilverSaleLine extends IssuedLine {
  SilverStock: IssuedLine['SilverStock'] & {
    /** The customer has some of it on approval ... */
    is_on_memo: boolean;
    memo_issued_item_ids?: string;
    /** ... and buys that too. */
    salse_it: boolean;
  };
  SilverJewellerySoldItem?: SilverSaleFormLine['SilverJewellerySoldItem'];
}

type Lent = Pick<SilverRecord, 'memo_pcs' | 'memo_gwt' | 'memo_nwt'>;

const onApproval = ({ memo_pcs, memo_gwt, memo_nwt }: Lent): SilverAmounts =>
  quantity(memo_pcs, memo_gwt, memo_nwt);

/** An item that is picked, scanned or in the cart. */
export function takenIn(record: SilverRecord): SilverSaleLine {
  const { memo_issued_item_ids, price_unit = record.SilverStock.price_unit } = record;
  const taken = issuedLine(record);
  const is_on_memo = !!memo_issued_item_ids;
  const stock = { ...taken.SilverStock, is_on_memo, memo_issued_item_ids, salse_it: false };
  const line = { ...taken, SilverStock: stock };
  // Since it was put into the cart, some of it may have gone.
  const { pcs } = line.SilverStockLog;
  if (pcs > 0 && amountOf(stock.issued_pcs) > pcs) {
    validatePcs(line);
  }
  if (is_on_memo && measureOf(stock, stock.issued_gw_per_pcs) <= 0) {
    Object.assign(stock, issued(onApproval(record)), { price_unit, salse_it: true });
  }
  return line;
}

export function storedLine(row: SilverSaleFormLine, money: InCurrency): SilverSaleLine {
  const { SilverJewellerySoldItem: item } = row;
  const line = asStored(takenIn(row), item, money);
  const { SilverStock: stock } = line;
  const lent = item.memo_sold_items?.[0];
  stock.salse_it = item.memo_sale_checkbox === 'yes';
  if (lent) {
    stock.is_on_memo = true;
    stock.memo_issued_item_ids = String(lent.silver_memo_issued_item_id);
  }
  return { ...line, lock: lockOf(item) };
}

/** Lowers typed pieces to what can be sold; the weights follow them. */
export function validatePcs(line: SilverSaleLine): void {
  const { SilverStock: stock, SilverStockLog: inStock } = line;
  const lent = onApproval(line);
  const limit = inStock.pcs + (stock.salse_it ? lent.pcs : 0);
  const pcs = Math.trunc(Math.min(amountOf(stock.issued_pcs), limit));
  stock.issued_pcs = pcs;
  // With nothing in stock, a piece weighs what those on approval do.
  const all = inStock.pcs > 0 ? inStock : lent;
  if (all.pcs > 0) {
    stock.issued_gw_per_pcs = weightOf(pcs, all.gwt / all.pcs);
    stock.issued_nw_per_pcs = weightOf(pcs, all.nwt / all.pcs);
  }
}

/** "Sale It" was ticked or not: sells what is on approval, or what is in stock. */
export function onChangeCheckbox_SaleIt(line: SilverSaleLine): void {
  const { SilverStock: stock, SilverStockLog: inStock, SilverJewellerySoldItem: stored } = line;
  if (!stock.salse_it) {
    Object.assign(stock, issued(inStock));
  } else if (!stored) {
    Object.assign(stock, issued(onApproval(line)));
  } else if (stored.memo_sold_items?.[0]) {
    Object.assign(stock, issued(stored.memo_sold_items[0]));
  }
}

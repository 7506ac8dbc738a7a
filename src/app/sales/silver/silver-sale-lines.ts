import type { SilverSaleFormLine } from '../../api/silver/documents';
import type { SilverRecord } from '../../api/silver/records';
import { amountOf } from '../../core/values/numbers';
import type { InCurrency } from '../../documents/form/document-currency';
import {
  asStored,
  issued,
  issuedLine,
  measureIn,
  takePieces,
  type IssuedLine,
} from '../../documents/silver/issued-lines';
import { priceUnitOf } from '../../goods/quantity/price-unit';
import { amounts, sumOf, type SilverAmounts } from '../../goods/quantity/silver';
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
  /** What the customer has on approval. */
  lent: SilverAmounts;
  SilverJewellerySoldItem?: SilverSaleFormLine['SilverJewellerySoldItem'];
}

/** A line for an item that is picked, scanned or in the cart. */
export function takenIn(record: SilverRecord): SilverSaleLine {
  const { memo_issued_item_ids } = record;
  const taken = issuedLine(record);
  const is_on_memo = !!memo_issued_item_ids;
  const stock = { ...taken.SilverStock, is_on_memo, memo_issued_item_ids, salse_it: false };
  const lent = amounts(record.memo_pcs, record.memo_gwt, record.memo_nwt);
  const line = { ...taken, SilverStock: stock, lent };
  if (is_on_memo && Math.min(amountOf(stock.issued_pcs), measureIn(line)) <= 0) {
    Object.assign(stock, issued(lent), { salse_it: true });
    // It is sold as it was lent: at that price, which has a unit of its own.
    if (amountOf(record.memo_price_per_unit) > 0) {
      line.base = amountOf(record.memo_price_per_unit);
      stock.price_unit = priceUnitOf(record.price_unit);
    }
  }
  return line;
}

export function storedLine(row: SilverSaleFormLine, money: InCurrency): SilverSaleLine {
  const { SilverJewellerySoldItem: item } = row;
  const line = { ...asStored(takenIn(row), item, money), lock: lockOf(item) };
  const { SilverStock: stock } = line;
  const bought = item.memo_sold_items ?? [];
  stock.salse_it = item.memo_sale_checkbox === 'yes';
  if (bought.length > 0) {
    stock.is_on_memo = true;
    stock.memo_issued_item_ids = bought.map(part => part.silver_memo_issued_item_id).join();
  }
  return line;
}

/** Brings the weights into line with the typed pieces. What is lent goes before the stock. */
export function validatePcs(line: SilverSaleLine): void {
  const { SilverStock: stock, lent, there } = line;
  takePieces(line, ...(stock.salse_it ? [lent, there] : [there]));
}

/** "Sale It" was ticked or unticked: sells what is on approval, or what is in stock. */
export function onChangeCheckbox_SaleIt(line: SilverSaleLine): void {
  const { SilverStock: stock, SilverJewellerySoldItem: stored, lent, there } = line;
  const bought = stored?.memo_sold_items ?? [];
  if (!stock.salse_it) {
    Object.assign(stock, issued(there));
  } else if (bought.length > 0) {
    const parts = bought.map(({ pcs, gwt, nwt }) => amounts(pcs, gwt, nwt));
    Object.assign(stock, issued(sumOf(...parts)));
  } else if (!stored) {
    Object.assign(stock, issued(lent));
  }
}

import type { Figure } from '../../api/records';
import type { SilverSaleFormLine } from '../../api/silver/documents';
import type { SilverQuantity, SilverRecord, SilverStock } from '../../api/silver/records';
import {
  amountOf,
  convertStringToNumber,
  rounded,
  twoDecimals,
  wholeOrTwoDecimals,
} from '../../core/numbers';
import { thumbnailOf } from '../../goods/thumbnail';
import type { InvoiceMoney, SaleLine, SaleRules } from '../form/sale-lines';

/** What is sold of an item. The weights are those of all pieces. */
interface Issued {
  issued_pcs: Figure;
  issued_gw_per_pcs: Figure;
  issued_nw_per_pcs: Figure;
}

/** Silver that is sold: a number of pieces, priced per piece or per gram. */
export interface SilverSaleLine extends SaleLine, Omit<SilverRecord, 'SilverStock'> {
  /**
   * `selling_per_unit` is in the invoice's currency, and takes what is typed on the card;
   * `save_selling_price` is the stock's price in the base currency.
   */
  SilverStock: Omit<SilverStock, 'selling_per_unit' | 'selling_total'> &
    Issued & {
      selling_per_unit: Figure;
      selling_total: Figure;
      save_selling_price: number;
      /** The customer has some of it on approval ... */
      is_on_memo: boolean;
      memo_issued_item_ids?: string;
      /** ... and buys that too. */
      salse_it: boolean;
    };
  /** In stock, with what this invoice has sold already. */
  SilverStockLog: SilverQuantity;
  SilverJewellerySoldItem?: SilverSaleFormLine['SilverJewellerySoldItem'];
}

const issued = ({ pcs, gwt, nwt }: SilverQuantity): Issued => ({
  issued_pcs: pcs,
  issued_gw_per_pcs: gwt,
  issued_nw_per_pcs: nwt,
});

/** Figures may be texts or missing. */
const quantity = (pcs?: Figure, gwt?: Figure, nwt?: Figure): SilverQuantity => ({
  pcs: amountOf(pcs),
  gwt: amountOf(gwt),
  nwt: amountOf(nwt),
});

type Lent = Pick<SilverRecord, 'memo_pcs' | 'memo_gwt' | 'memo_nwt'>;

const onApproval = ({ memo_pcs, memo_gwt, memo_nwt }: Lent): SilverQuantity =>
  quantity(memo_pcs, memo_gwt, memo_nwt);

/** The quantity by which a line is priced. */
const measure = ({ SilverStock: stock }: SilverSaleLine): number =>
  amountOf(stock.price_unit === 'pcs' ? stock.issued_pcs : stock.issued_gw_per_pcs);

function total(line: SilverSaleLine): void {
  const { SilverStock: stock } = line;
  const amount = amountOf(stock.selling_per_unit) * measure(line);
  stock.selling_total = wholeOrTwoDecimals(rounded(amount));
}

export const SILVER_SALE_RULES: SaleRules<SilverSaleLine> = {
  stockId: line => line.SilverStock.id,
  price: (line, { rate }) => {
    const { SilverStock: stock } = line;
    stock.selling_per_unit = twoDecimals(stock.save_selling_price * rate);
    total(line);
  },
  typed: total,
  amount: line => amountOf(line.SilverStock.selling_total),
};

/** What is sold at first: all that is in stock, per piece; from the cart what was chosen there. */
function proposal(stock: SilverStock, { pcs, gwt, nwt }: SilverQuantity) {
  return stock.cart_gwt === undefined
    ? {
        ...issued({ pcs, gwt: Math.max(0, gwt), nwt: Math.max(0, nwt) }),
        price_unit: 'pcs' as const,
        save_selling_price: stock.selling_per_unit,
      }
    : {
        ...issued(quantity(stock.cart_pcs, stock.cart_gwt, stock.cart_nwt)),
        price_unit: stock.price_unit,
        save_selling_price: amountOf(stock.cart_price_pr_unit),
      };
}

/** An item that is picked, scanned or in the cart. */
export function takenIn(record: SilverRecord): SilverSaleLine {
  const { SilverStock: stock, memo_issued_item_ids, price_unit = stock.price_unit } = record;
  const inStock = record.SilverStockLog ?? quantity(stock.pcs, stock.total_gw, stock.total_nw);
  const line: SilverSaleLine = {
    ...record,
    thumbnail: thumbnailOf(record.gallery ?? record.gallery_data),
    SilverStockLog: inStock,
    SilverStock: {
      ...stock,
      ...proposal(stock, inStock),
      is_on_memo: !!memo_issued_item_ids,
      memo_issued_item_ids,
      salse_it: false,
    },
  };
  // Since it was put into the cart, some of it may have gone.
  if (inStock.pcs > 0 && amountOf(line.SilverStock.issued_pcs) > inStock.pcs) {
    validatePcs(line);
  }
  if (line.SilverStock.is_on_memo && measure(line) <= 0) {
    Object.assign(line.SilverStock, issued(onApproval(record)), { price_unit, salse_it: true });
  }
  return line;
}

/** A line of a stored invoice; its price goes back to the base currency. */
export function storedLine(row: SilverSaleFormLine, { rate }: InvoiceMoney): SilverSaleLine {
  const { SilverJewellerySoldItem: item } = row;
  const { SilverStockLog: inStock, ...line } = takenIn(row);
  const lent = item.memo_sold_items[0];
  return {
    ...line,
    id: item.id,
    SilverStockLog: {
      pcs: inStock.pcs + amountOf(item.pcs),
      gwt: rounded(inStock.gwt + amountOf(item.gwt), 3),
      nwt: rounded(inStock.nwt + amountOf(item.nwt), 3),
    },
    SilverStock: {
      ...line.SilverStock,
      ...issued(item),
      price_unit: item.price_unit,
      ...(rate > 0 && { save_selling_price: amountOf(item.price_per_unit) / rate }),
      salse_it: item.memo_sale_checkbox === 'yes',
      ...(lent && {
        is_on_memo: true,
        memo_issued_item_ids: String(lent.silver_memo_issued_item_id),
      }),
    },
  };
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

const weightOf = (pcs: number, each: number): Figure =>
  convertStringToNumber(String(rounded(pcs * each, 3)));

/** "Sale It" was ticked or not: sells what is on approval, or what is in stock. */
export function onChangeCheckbox_SaleIt(line: SilverSaleLine): void {
  const { SilverStock: stock, SilverStockLog: inStock, SilverJewellerySoldItem: stored } = line;
  if (!stock.salse_it) {
    Object.assign(stock, issued(inStock));
  } else if (!stored) {
    Object.assign(stock, issued(onApproval(line)));
  } else if (stored.memo_sold_items[0]) {
    Object.assign(stock, issued(stored.memo_sold_items[0]));
  }
}

import type { Figure, Sent } from '../../api/records';
import type { SilverLine } from '../../api/silver/documents';
import type { SilverQuantity, SilverRecord, SilverStock } from '../../api/silver/records';
import { amountOf, rounded, twoDecimals, wholeOrTwoDecimals } from '../../core/values/numbers';
import { thumbnailOf } from '../../goods/thumbnail';
import { inBase, storedPrice, type InCurrency } from '../form/document-currency';
import type { DocumentLine, LineFault, LineRules } from '../form/document-lines';
import { pirceCalculatePerUnit, type PricedSilver } from './priced-silver';
import { firstFault, PRICE_CHECK, QUANTITY_CHECKS } from './silver-faults';

/** A quantity to reckon with. */
export type SilverAmounts = Record<keyof SilverQuantity, number>;

/** What is taken of an item. The weights are those of all pieces. */
interface Issued {
  issued_pcs: Figure;
  issued_gw_per_pcs: Figure;
  issued_nw_per_pcs: Figure;
}

/** Silver that leaves the stock, sold or lent. */
export interface IssuedLine extends DocumentLine, Omit<SilverRecord, 'SilverStock'> {
  /** `save_selling_price` is the price in the base currency; a typed one doesn't change it. */
  SilverStock: Omit<SilverStock, keyof PricedSilver> &
    PricedSilver &
    Issued & { save_selling_price: number };
  /** In stock, with what this document has taken already. */
  SilverStockLog: SilverAmounts;
}

export const issued = ({ pcs, gwt, nwt }: SilverQuantity): Issued => ({
  issued_pcs: pcs,
  issued_gw_per_pcs: gwt,
  issued_nw_per_pcs: nwt,
});

/** Figures may be texts or missing. */
export const quantity = (pcs?: Figure, gwt?: Figure, nwt?: Figure): SilverAmounts => ({
  pcs: amountOf(pcs),
  gwt: amountOf(gwt),
  nwt: amountOf(nwt),
});

function total({ SilverStock: stock }: IssuedLine): void {
  pirceCalculatePerUnit(stock, stock.issued_gw_per_pcs);
}

function price(line: IssuedLine, { rate }: InCurrency): void {
  const { SilverStock: stock } = line;
  stock.selling_per_unit = twoDecimals(stock.save_selling_price * rate);
  total(line);
}

export function faultOf<L extends IssuedLine>(lines: readonly L[]): LineFault<L> | undefined {
  return firstFault(lines, [...QUANTITY_CHECKS, PRICE_CHECK], ({ SilverStock: stock }) => ({
    priced: stock,
    gross: stock.issued_gw_per_pcs,
    number: stock.stock_no,
  }));
}

export const ISSUED_RULES = {
  stockId: line => line.SilverStock.id,
  price,
  priceFirst: (line, money) => {
    if (!line.id) {
      price(line, money);
    }
  },
  typed: total,
  amount: line => amountOf(line.SilverStock.selling_total),
  faultOf,
} satisfies LineRules<IssuedLine>;

/** At first: all that is in stock, per piece; from the cart what was chosen there. */
function proposal(stock: SilverStock, { pcs, gwt, nwt }: SilverAmounts) {
  return stock.cart_gwt === undefined
    ? {
        ...issued({ pcs, gwt: Math.max(0, gwt), nwt: Math.max(0, nwt) }),
        price_unit: 'pcs' as const,
        save_selling_price: amountOf(stock.selling_per_unit),
      }
    : {
        ...issued(quantity(stock.cart_pcs, stock.cart_gwt, stock.cart_nwt)),
        price_unit: stock.price_unit,
        save_selling_price: amountOf(stock.cart_price_pr_unit),
      };
}

/** An item that is picked, scanned or in the cart. */
export function issuedLine(record: SilverRecord): IssuedLine {
  const { SilverStock: stock, SilverStockLog: log } = record;
  const inStock = log
    ? quantity(log.pcs, log.gwt, log.nwt)
    : quantity(stock.pcs, stock.total_gw, stock.total_nw);
  return {
    ...record,
    thumbnail: thumbnailOf(record.gallery ?? record.gallery_data ?? record.image_thumbs),
    SilverStockLog: inStock,
    SilverStock: { ...stock, ...proposal(stock, inStock) },
  };
}

/**
 * The line as a stored document has it: price and amount stay until the currency, the rate or the
 * line changes. `value` is the amount.
 */
export function asStored<L extends IssuedLine>(
  line: L,
  item: SilverLine & { value?: Sent },
  money: InCurrency,
): L {
  const { SilverStock: stock, SilverStockLog: inStock } = line;
  const stored = {
    ...line,
    id: item.id,
    SilverStockLog: {
      pcs: inStock.pcs + amountOf(item.pcs),
      gwt: rounded(inStock.gwt + amountOf(item.gwt), 3),
      nwt: rounded(inStock.nwt + amountOf(item.nwt), 3),
    },
    SilverStock: {
      ...stock,
      ...issued(item),
      price_unit: item.price_unit,
      selling_per_unit: storedPrice(item.price_per_unit),
      save_selling_price: inBase(item.price_per_unit, money),
    },
  };
  total(stored);
  const { selling_total } = stored.SilverStock;
  stored.SilverStock.selling_total = wholeOrTwoDecimals(amountOf(item.value ?? selling_total));
  return stored;
}

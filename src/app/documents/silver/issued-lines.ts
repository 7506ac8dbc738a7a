import type { Figure, Sent } from '../../api/records';
import type { SilverLine } from '../../api/silver/documents';
import type { SilverQuantity, SilverRecord, SilverStock } from '../../api/silver/records';
import { amountOf, wholeOrTwoDecimals } from '../../core/values/numbers';
import { measureOf, priceUnitOf } from '../../goods/quantity/price-unit';
import { amounts, leftOf, sumOf, weightOf, type SilverAmounts } from '../../goods/quantity/silver';
import { thumbnailOf } from '../../goods/thumbnail';
import { priceIn, takeTypedPrice, type AgreedLine } from '../form/agreed-price';
import { inBase, storedPrice, type InCurrency } from '../form/document-currency';
import type { DocumentLine, LineFault, LineRules } from '../form/document-lines';
import { pirceCalculatePerUnit, type PricedSilver } from './priced-silver';
import { firstFault, PRICE_CHECK, QUANTITY_CHECKS } from './silver-faults';

/** What is taken of an item. The weights are those of all pieces. */
interface Issued {
  issued_pcs: Figure;
  issued_gw_per_pcs: Figure;
  issued_nw_per_pcs: Figure;
}

/** Silver that leaves the stock, sold or lent. */
export interface IssuedLine extends DocumentLine, AgreedLine, Omit<SilverRecord, 'SilverStock'> {
  SilverStock: Omit<SilverStock, keyof PricedSilver> & PricedSilver & Issued;
  /** What is in stock, with what the stored line has taken. */
  there: SilverAmounts;
}

export const issued = ({ pcs, gwt, nwt }: SilverQuantity): Issued => ({
  issued_pcs: pcs,
  issued_gw_per_pcs: gwt,
  issued_nw_per_pcs: nwt,
});

/** What the price is multiplied by. */
export const measureIn = ({ SilverStock: stock }: IssuedLine): number =>
  measureOf(stock.price_unit, stock.issued_pcs, stock.issued_gw_per_pcs);

function total({ SilverStock: stock }: IssuedLine): void {
  pirceCalculatePerUnit(stock, stock.issued_gw_per_pcs);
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
  price: (line, money) => {
    line.SilverStock.selling_per_unit = priceIn(line, money);
    total(line);
  },
  typed: (line, money) => {
    takeTypedPrice(line, line.SilverStock.selling_per_unit, money);
    total(line);
  },
  amount: line => amountOf(line.SilverStock.selling_total),
  faultOf,
} satisfies LineRules<IssuedLine>;

/** Typed pieces are made whole, and no more than there are. They weigh their share of what is there. */
export function takePieces({ SilverStock: stock }: IssuedLine, ...places: SilverAmounts[]): void {
  const pcs = Math.trunc(Math.min(amountOf(stock.issued_pcs), sumOf(...places).pcs));
  Object.assign(stock, issued({ pcs, ...weightOf(pcs, ...places) }));
}

/** An item that is picked or scanned, with all that is in stock; from the cart, as chosen there. */
export function issuedLine(record: SilverRecord): IssuedLine {
  const { SilverStock: stock } = record;
  const there = leftOf(record);
  const isChosen = stock.cart_gwt !== undefined;
  const taken = isChosen ? amounts(stock.cart_pcs, stock.cart_gwt, stock.cart_nwt) : there;
  const line: IssuedLine = {
    ...record,
    thumbnail: thumbnailOf(record.gallery ?? record.gallery_data ?? record.image_thumbs),
    there,
    base: amountOf(isChosen ? stock.cart_price_pr_unit : stock.selling_per_unit),
    SilverStock: { ...stock, ...issued(taken), price_unit: priceUnitOf(stock.price_unit) },
  };
  if (taken.pcs > there.pcs) {
    takePieces(line, there); // More pieces can be typed in the cart than there are.
  }
  return line;
}

/** The line as a stored document has it, with its price and its amount, which is `value`. */
export function asStored<L extends IssuedLine>(
  line: L,
  item: SilverLine & { value?: Sent },
  money: InCurrency,
): L {
  const stored = {
    ...line,
    id: item.id,
    there: sumOf(line.there, amounts(item.pcs, item.gwt, item.nwt)),
    base: inBase(item.price_per_unit, money),
    SilverStock: {
      ...line.SilverStock,
      ...issued(item),
      price_unit: priceUnitOf(item.price_unit),
      selling_per_unit: storedPrice(item.price_per_unit),
    },
  };
  total(stored);
  const { selling_total } = stored.SilverStock;
  stored.SilverStock.selling_total = wholeOrTwoDecimals(amountOf(item.value ?? selling_total));
  return stored;
}

import type { Figure, Sent } from '../../api/records';
import type { SilverLine } from '../../api/silver/documents';
import type { SilverQuantity, SilverRecord, SilverStock } from '../../api/silver/records';
import { hasStatus, LINE_STATUS } from '../../api/status';
import { amountOf, wholeOrTwoDecimals } from '../../core/values/numbers';
import { following } from '../../goods/quantity/parts';
import { measureOf, priceUnitOf } from '../../goods/quantity/price-unit';
import {
  amounts,
  leftOf,
  NOTHING,
  sumOf,
  weightsOf,
  without,
  type SilverAmounts,
} from '../../goods/quantity/silver';
import { thumbnailOf } from '../../goods/thumbnail';
import {
  priceAs,
  showPrice,
  takeTypedPrice,
  type AgreedLine,
  type AgreedPrice,
} from '../form/agreed-price';
import type { InCurrency } from '../form/document-currency';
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
  /** What the stored line has taken out of the stock, and what is there beside that. */
  kept: SilverAmounts;
  free: SilverAmounts;
  /** What the line comes to at this price, for this quantity, in this currency. */
  value?: Value;
}

interface Value {
  agreed: AgreedPrice;
  measure: number;
  rate: number;
  amount: number;
}

/** What can be taken. A locked line takes no more, and what came back from it is in stock again. */
export const inStock = ({ lock, kept, free }: IssuedLine): SilverAmounts =>
  lock ? free : sumOf([kept, free]);

export const issued = ({ pcs, gwt, nwt }: SilverQuantity): Issued => ({
  issued_pcs: pcs,
  issued_gw_per_pcs: gwt,
  issued_nw_per_pcs: nwt,
});

/** What the price is multiplied by. */
export const measureIn = ({ SilverStock: stock }: IssuedLine): number =>
  measureOf(stock.price_unit, stock.issued_pcs, stock.issued_gw_per_pcs);

function total(line: IssuedLine, { rate }: InCurrency): void {
  const { SilverStock: stock, agreed, value } = line;
  const isAsValued =
    value?.agreed === agreed && value.measure === measureIn(line) && value.rate === rate;
  if (isAsValued) {
    stock.selling_total = wholeOrTwoDecimals(value.amount);
  } else {
    pirceCalculatePerUnit(stock, stock.issued_gw_per_pcs);
  }
}

/** The line comes to this amount, and does again when what was typed or chosen is taken back. */
export function takeValue(line: IssuedLine, { rate }: InCurrency, amount: number): void {
  line.value = { agreed: line.agreed, measure: measureIn(line), rate, amount };
  line.SilverStock.selling_total = wholeOrTwoDecimals(amount);
}

function price(line: IssuedLine, money: InCurrency): void {
  line.SilverStock.selling_per_unit = showPrice(line, money);
  total(line, money);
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
  typed: (line, money) => {
    takeTypedPrice(line, line.SilverStock.selling_per_unit, money);
    total(line, money);
  },
  amount: line => amountOf(line.SilverStock.selling_total),
  faultOf,
} satisfies LineRules<IssuedLine>;

/** Typed pieces are made whole, and no more than there are. The weights follow them. */
export function takePieces(
  { SilverStock: stock }: IssuedLine,
  places: readonly SilverAmounts[],
): void {
  const pcs = Math.trunc(Math.min(amountOf(stock.issued_pcs), sumOf(places).pcs));
  const shown = { gwt: stock.issued_gw_per_pcs, nwt: stock.issued_nw_per_pcs };
  Object.assign(stock, issued({ pcs, ...weightsOf(pcs, places, shown, stock.typed) }));
}

/** An item that is picked or scanned, with all that is in stock; from the cart, as chosen there. */
export function issuedLine(record: SilverRecord): IssuedLine {
  const { SilverStock: stock } = record;
  const free = leftOf(record);
  const isChosen = stock.cart_gwt !== undefined;
  const taken = isChosen ? amounts(stock.cart_pcs, stock.cart_gwt, stock.cart_nwt) : free;
  const line: IssuedLine = {
    ...record,
    thumbnail: thumbnailOf(record.gallery ?? record.gallery_data ?? record.image_thumbs),
    kept: NOTHING,
    free,
    agreed: { base: amountOf(isChosen ? stock.cart_price_pr_unit : stock.selling_per_unit) },
    SilverStock: {
      ...stock,
      ...issued(taken),
      price_unit: priceUnitOf(stock.price_unit),
      typed: stock.cart_typed,
    },
  };
  // Some pieces may have gone since the item was put into the cart, and their weight with them.
  if (free.pcs > 0 && taken.pcs > free.pcs) {
    line.SilverStock.typed = [];
    takePieces(line, [free]);
  }
  return line;
}

/**
 * The line as a stored document has it: price and amount stay, or come back, as long as currency, rate
 * and line are the stored ones. `value` is the amount, `elsewhere` what it has not taken out of the stock.
 */
export function asStored<L extends IssuedLine>(
  line: L,
  item: SilverLine & { value?: Sent },
  money: InCurrency,
  elsewhere = NOTHING,
): L {
  const { SilverStock: stock } = line;
  const own = amounts(item.pcs, item.gwt, item.nwt);
  const isBack = hasStatus(item.status, LINE_STATUS.returned);
  const stored = {
    ...line,
    id: item.id,
    kept: without(own, elsewhere),
    free: isBack ? line.free : upTo(line.free, amountOf(stock.pcs) - own.pcs),
    agreed: priceAs(item.price_per_unit, money),
    SilverStock: {
      ...stock,
      ...issued(item),
      price_unit: priceUnitOf(item.price_unit),
    },
  };
  price(stored, money);
  takeValue(stored, money, amountOf(item.value ?? stored.SilverStock.selling_total));
  return stored;
}

/** What is free once a line's pieces are back in stock: never more than the whole lot. */
function upTo(free: SilverAmounts, pcs: number): SilverAmounts {
  return pcs >= 0 && pcs < free.pcs ? { ...free, pcs, ...following([free], 'pcs', pcs) } : free;
}

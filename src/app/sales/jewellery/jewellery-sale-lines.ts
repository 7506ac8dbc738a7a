import type { JewellerySaleFormLine } from '../../api/jewellery/documents';
import type { JewelleryRecord, JewelleryStock } from '../../api/jewellery/records';
import type { Figure } from '../../api/records';
import { amountOf, twoDecimals } from '../../core/numbers';
import { thumbnailOf } from '../../goods/thumbnail';
import type { InvoiceMoney, SaleLine, SaleRules } from '../form/sale-lines';
import { divided } from '../money/discount';

/** A piece that is sold, at one price. */
export interface JewellerySaleLine extends SaleLine, Omit<JewelleryRecord, 'JewelleryStock'> {
  /**
   * `selling_price` is in the invoice's currency, and takes what is typed on the card;
   * `save_selling_price` is the same in the base currency, so that it can be priced again. Where
   * prices are divided, `currency_change_selling_price` is the price before, and `discount_amt`
   * what the division took off a stored line: it counts for the first pricing.
   */
  JewelleryStock: Omit<JewelleryStock, 'selling_price'> & { selling_price: Figure };
  /** The rate of the last pricing. */
  price_currency_rate?: number;
  JewellerySaleItem?: JewellerySaleFormLine['JewellerySaleItem'];
}

function price(line: JewellerySaleLine, { rate, divisor }: InvoiceMoney): void {
  const stock = line.JewelleryStock;
  stock.save_selling_price ??= stock.selling_price;
  const amount = amountOf(stock.save_selling_price) * rate;
  line.price_currency_rate = rate;
  if (divisor === undefined) {
    stock.selling_price = twoDecimals(amount);
    return;
  }
  const { discount_amt } = stock;
  const shown =
    discount_amt === undefined ? divided(amount, divisor) : amount - amountOf(discount_amt);
  delete stock.discount_amt;
  stock.currency_change_selling_price = amount;
  stock.selling_price = twoDecimals(shown);
}

/** A typed price lasts: it becomes the base price, but where prices are divided. */
function typed(line: JewellerySaleLine, { divisor }: InvoiceMoney): void {
  const { JewelleryStock: stock, price_currency_rate: rate = 0 } = line;
  if (divisor === undefined && rate > 0) {
    stock.save_selling_price = amountOf(stock.selling_price) / rate;
  }
}

export const JEWELLERY_SALE_RULES: SaleRules<JewellerySaleLine> = {
  stockId: line => line.JewelleryStock.id,
  price,
  typed,
  amount: line => amountOf(line.JewelleryStock.selling_price),
  undivided: line => amountOf(line.JewelleryStock.currency_change_selling_price),
};

/** A line of a stored invoice; its price goes back to the base currency. */
export function storedLine(
  row: JewellerySaleFormLine,
  { rate, divisor }: InvoiceMoney,
): JewellerySaleLine {
  const { JewellerySaleItem: item } = row;
  const base = rate > 0 ? amountOf(item.price) / rate : row.JewelleryStock.selling_price;
  return takenIn({
    ...row,
    id: item.id,
    JewelleryStock: {
      ...row.JewelleryStock,
      selling_price: base,
      ...(divisor === undefined ? {} : { discount_amt: item.discount_amt }),
    },
  });
}

/** A picked record with its picture: its photographs are a list, or the one that was kept. */
export function takenIn(record: JewelleryRecord | JewellerySaleLine): JewellerySaleLine {
  return Object.assign(record, { thumbnail: thumbnailOf(record.gallery ?? record.image_thumbs) });
}

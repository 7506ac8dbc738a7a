import type { JewellerySaleFormLine } from '../../api/jewellery/documents';
import { amountOf, twoDecimals } from '../../core/numbers';
import { PIECE_RULES, storedPiece, type PieceLine } from '../../documents/jewellery/piece-lines';
import { lockOf } from '../form/jewels-sales';
import type { InvoiceMoney, SaleRules } from '../form/sale-draft';
import { divided } from '../money/discount';

/**
 * Where prices are divided, `currency_change_selling_price` is the price before, and `discount_amt`
 * what the division took off a stored line: it counts for the first pricing.
 */
function price(line: PieceLine, money: InvoiceMoney): void {
  PIECE_RULES.price(line, money);
  if (money.divisor !== undefined) {
    const { JewelleryStock: stock } = line;
    const { discount_amt: taken } = stock;
    const amount = amountOf(stock.save_selling_price) * money.rate;
    const shown = taken === undefined ? divided(amount, money.divisor) : amount - amountOf(taken);
    delete stock.discount_amt;
    stock.currency_change_selling_price = amount;
    stock.selling_price = twoDecimals(shown);
  }
}

export const JEWELLERY_SALE_RULES: SaleRules<PieceLine> = {
  ...PIECE_RULES,
  price,
  priceFirst: (line, money: InvoiceMoney) => {
    (money.divisor === undefined ? PIECE_RULES.priceFirst : price)(line, money);
  },
  // A price that is divided doesn't last when it is typed.
  typed: (line, money: InvoiceMoney) => {
    if (money.divisor === undefined) {
      PIECE_RULES.typed(line, money);
    }
  },
  undivided: line => amountOf(line.JewelleryStock.currency_change_selling_price),
};

export function storedLine(row: JewellerySaleFormLine, money: InvoiceMoney): PieceLine {
  const { JewellerySaleItem: item } = row;
  const line = storedPiece(row, item, money);
  if (money.divisor !== undefined) {
    line.JewelleryStock.discount_amt = item.discount_amt;
  }
  const lock = lockOf(item);
  return { ...line, lock: lock && { ...lock, isPriceOpen: true } };
}

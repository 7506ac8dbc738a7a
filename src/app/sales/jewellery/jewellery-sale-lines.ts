/*
 * Prices jewellery for a sale on top of `PIECE_RULES`. The `divisor` of the money decides the way:
 * undefined leaves prices to those rules, otherwise the full price is divided. `undivided` reads
 * that full price back from the line, and `storedLine` sets it for pieces already sold.
 */
import type { JewellerySaleFormLine } from '../../api/jewellery/documents';
import { amountOf, rateOf, rounded, twoDecimals, unrounded } from '../../core/values/numbers';
import { storedPrice } from '../../documents/form/document-currency';
import { PIECE_RULES, storedPiece, type PieceLine } from '../../documents/jewellery/piece-lines';
import { lockOf } from '../form/jewels-sales';
import type { InvoiceMoney, SaleRules } from '../form/sale-draft';

/** Prices a piece. Where prices are divided, `currency_change_selling_price` is the one before. */
function price(line: PieceLine, money: InvoiceMoney): void {
  PIECE_RULES.price(line, money);
  if (money.divisor !== undefined) {
    const { JewelleryStock: stock } = line;
    const amount = unrounded(line.base * money.rate);
    stock.currency_change_selling_price = amount;
    stock.selling_price = twoDecimals(amount / rateOf(money.divisor));
  }
}

export const JEWELLERY_SALE_RULES: SaleRules<PieceLine> = {
  ...PIECE_RULES,
  price,
  // A typed price lasts, unless prices are divided.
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
    const full = amountOf(item.price);
    line.JewelleryStock.currency_change_selling_price = full;
    // Takes the stored discount off instead of dividing, so the piece shows what it was sold for:
    // 1000 - 520 = 480, even if the divisor 2 would give 500.
    line.JewelleryStock.selling_price = storedPrice(rounded(full - amountOf(item.discount_amt), 3));
  }
  const lock = lockOf(item);
  return { ...line, lock: lock && { ...lock, isPriceOpen: true } };
}

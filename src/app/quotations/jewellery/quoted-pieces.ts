/*
 * Opens saved pieces at their quoted price, while pieces just added are priced by the usual rules.
 */
import type { JewelleryQuotationFormLine } from '../../api/jewellery/documents';
import { storedPrice, type InCurrency } from '../../documents/form/document-currency';
import type { LineRules } from '../../documents/form/document-lines';
import { PIECE_RULES, storedPiece, type PieceLine } from '../../documents/jewellery/piece-lines';

export const QUOTED_PIECE_RULES: LineRules<PieceLine> = {
  ...PIECE_RULES,
  // A stored price is in the quotation's currency already.
  priceFirst: (line, money) => {
    // A saved line has an id; pricing it here would replace the price it was quoted at.
    if (!line.id) {
      PIECE_RULES.price(line, money);
    }
  },
};

export function storedLine(row: JewelleryQuotationFormLine, money: InCurrency): PieceLine {
  const { JewelleryQuotationItem: item } = row;
  const line = storedPiece(row, item, money);
  // Keeps the stock's price before the quoted one takes its place, unless one is kept already.
  line.JewelleryStock.save_selling_price ??= row.JewelleryStock.selling_price;
  line.JewelleryStock.selling_price = storedPrice(item.price);
  return line;
}

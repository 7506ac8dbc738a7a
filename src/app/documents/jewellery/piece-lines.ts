import type { JewelleryLine } from '../../api/jewellery/documents';
import type { JewelleryRecord, JewelleryStock } from '../../api/jewellery/records';
import type { Figure } from '../../api/records';
import { amountOf, twoDecimals } from '../../core/values/numbers';
import { thumbnailOf } from '../../goods/thumbnail';
import { inBase, storedPrice, type InCurrency } from '../form/document-currency';
import type { DocumentLine, LineRules } from '../form/document-lines';

/** A piece on a form, at one price. */
export interface PieceLine extends DocumentLine, Omit<JewelleryRecord, 'JewelleryStock'> {
  /**
   * `selling_price` is in the document's currency, and takes what is typed on the card;
   * `save_selling_price` is the same in the base currency, so that it can be priced again.
   */
  JewelleryStock: Omit<JewelleryStock, 'selling_price'> & { selling_price: Figure };
}

function price({ JewelleryStock: stock }: PieceLine, { rate }: InCurrency): void {
  stock.save_selling_price ??= stock.selling_price;
  stock.selling_price = twoDecimals(amountOf(stock.save_selling_price) * rate);
}

/** A typed price lasts: it becomes the base price. */
export const PIECE_RULES = {
  stockId: line => line.JewelleryStock.id,
  price,
  // A stored price is in the document's currency already.
  priceFirst: (line, money) => {
    if (!line.id) {
      price(line, money);
    }
  },
  typed: ({ JewelleryStock: stock }, money) => {
    stock.save_selling_price = inBase(stock.selling_price, money);
  },
  amount: line => amountOf(line.JewelleryStock.selling_price),
} satisfies LineRules<PieceLine>;

/** A picked record with its picture: its photographs are a list, or the one that was kept. */
export function takenIn(record: JewelleryRecord): PieceLine {
  return {
    ...record,
    thumbnail: thumbnailOf(record.gallery ?? record.image_thumbs),
    JewelleryStock: { ...record.JewelleryStock },
  };
}

/** A line of a stored document; it opens with its price as it was saved. */
export function storedPiece(
  row: JewelleryRecord,
  item: JewelleryLine,
  money: InCurrency,
): PieceLine {
  const line = { ...takenIn(row), id: item.id };
  const { JewelleryStock: stock } = line;
  stock.save_selling_price = inBase(item.price, money);
  stock.selling_price = storedPrice(item.price);
  return line;
}

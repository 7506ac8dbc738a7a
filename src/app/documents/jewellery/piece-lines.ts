import type { JewelleryLine } from '../../api/jewellery/documents';
import type { JewelleryRecord, JewelleryStock } from '../../api/jewellery/records';
import type { Figure } from '../../api/records';
import { amountOf } from '../../core/values/numbers';
import { thumbnailOf } from '../../goods/thumbnail';
import { priceIn, takeTypedPrice, type AgreedLine } from '../form/agreed-price';
import { inBase, storedPrice, type InCurrency } from '../form/document-currency';
import type { DocumentLine, LineRules } from '../form/document-lines';

/** A piece on a form, at one price. */
export interface PieceLine
  extends DocumentLine, AgreedLine, Omit<JewelleryRecord, 'JewelleryStock'> {
  /** `selling_price` is in the document's currency, and takes what is typed on the card. */
  JewelleryStock: Omit<JewelleryStock, 'selling_price'> & { selling_price: Figure };
}

export const PIECE_RULES = {
  stockId: line => line.JewelleryStock.id,
  price: (line, money) => {
    line.JewelleryStock.selling_price = priceIn(line, money);
  },
  typed: (line, money) => {
    takeTypedPrice(line, line.JewelleryStock.selling_price, money);
  },
  amount: line => amountOf(line.JewelleryStock.selling_price),
} satisfies LineRules<PieceLine>;

/** A picked record with its picture: its photographs are a list, or the one that was kept. */
export function takenIn(record: JewelleryRecord): PieceLine {
  return {
    ...record,
    thumbnail: thumbnailOf(record.gallery ?? record.image_thumbs),
    JewelleryStock: { ...record.JewelleryStock },
    base: amountOf(record.JewelleryStock.selling_price),
  };
}

/** A line of a stored document; it opens with its price as it was saved. */
export function storedPiece(
  row: JewelleryRecord,
  { id, price }: JewelleryLine,
  money: InCurrency,
): PieceLine {
  const line = { ...takenIn(row), id, base: inBase(price, money) };
  line.JewelleryStock.selling_price = storedPrice(price);
  return line;
}

import type { Currency, Customer, GalleryImage } from '../../api/records';
import type { TextKey } from '../../core/texts';
import { thumbnailOf } from '../../goods/thumbnail';
import { asSent, priced, type Loose } from '../figures';

/** What was gained or lost on a sold item. A loss may be so small that its size is 0. */
export interface Profit {
  size: number;
  isLoss: boolean;
}

/** A sold item as its card shows it, whatever its line calls the parts. */
export interface SoldItem {
  number: string;
  invoiceNo: string;
  group: string;
  groupPicture?: string;
  figures: { label: TextKey; value: string }[];
  customer: string;
  thumbnail: string;
  /** What was gained or lost; none where it can't be told. */
  result?: { text: string; isLoss: boolean };
}

/** What the sold items of all businesses have in common. */
interface Sale {
  Currency: Currency;
  Customer: Customer;
  image_thumbs: GalleryImage[];
}

export function buyerAndPicture(item: Loose<Sale>): Pick<SoldItem, 'customer' | 'thumbnail'> {
  return {
    customer: asSent(item.Customer?.customer_name),
    thumbnail: thumbnailOf(item.image_thumbs ?? undefined),
  };
}

/** Writes a result as "₹250", or "-₹100". */
export function shownResult(
  { size, isLoss }: Profit,
  unicode: string | null | undefined,
  hasMinus = isLoss,
): SoldItem['result'] {
  return { text: (hasMinus ? '-' : '') + priced(unicode, size), isLoss };
}

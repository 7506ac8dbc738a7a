import type { GalleryImage, Id } from '../api/records';
import type { PageRef } from '../core/pages/navigation';
import type { ItemCart, MyCartProvider } from '../goods/cart/carts';

/** The part of a stock record that every business has, under a name of its own. */
interface StockPart {
  id: number;
}

/** What the list, the detail and the cart need to know of a business. */
export interface StockKind<R> {
  /** The record's own part: `JewelleryStock`, `SilverStock` or `GemsStock`. */
  stockOf: (record: R) => StockPart;
  /** The number that the user is told: the stock number, or the SKU number. */
  numberOf: (record: R) => string;
  /** The photograph on the item's card. */
  photoOf: (record: R) => GalleryImage | undefined;
  /** A lost item can't be put into the cart. */
  isLost: (record: R) => boolean;
  /** A copy with the one photograph that the cart keeps. */
  forCart: (record: R, photo: GalleryImage | undefined) => R;
  /** The record itself, which the form may know, with the one photograph that a form keeps. */
  forForm: (record: R, photo: GalleryImage | undefined) => R;
  cart: (carts: MyCartProvider) => ItemCart<R>;
  detailPage: PageRef<StockDetail>;
  cartPage: PageRef;
  formPage: PageRef<StockFormParams>;
}

/** How a stock detail is opened. */
export interface StockDetailParams {
  /** The key of the item to load. */
  itemIdParam?: Id;
  /** The record to show as it is, in place of one to load. */
  itemDetail?: { stock_data: object };
  parent?: 'Active' | 'Pending' | 'PendingReturn';
  /** The kind of list from which the detail was opened. */
  stockType?: string;
  /** A document form picks the item. */
  isForAddEdit?: boolean;
  /** In a modal, the detail shows the record: "Add Item" answers true. */
  receiptItemDetail?: boolean;
  /** In a modal, the item is only to look at. */
  viewdetailModel?: boolean;
}

/** A detail that picks closes with true once the item waits in `currentAddedIvoiceItems`. */
interface StockDetail extends StockDetailParams {
  close(isPicked?: boolean): unknown;
}

/** How a stock form is opened to change an item; `stock_no` holds the business's key. */
export interface StockFormParams {
  isEdit?: boolean;
  stock_no?: Id;
}

import { Injectable } from '@angular/core';
import type { GemsRecord } from '../../api/gems/records';
import type { JewelleryRecord } from '../../api/jewellery/records';
import type { Id } from '../../api/records';
import type { SilverRecord } from '../../api/silver/records';
import { soundAnswer } from '../../api/sound-answer';
import { GEMS_CART, JEWELLERY_CART, StoredList } from '../../core/session/stored-list';
import { sameKey } from '../../core/values/same-key';

/** Reads stored records as answers are read: the server sent them so, maybe to an older app. */
function readItems<R>(stored: unknown[]): R[] {
  return soundAnswer({ stock_data: stored })['stock_data'] as R[];
}

/** The records that a salesperson has collected, newest first. */
export class ItemCart<R> extends StoredList<R> {
  /** `keyOf` names an item in every list and detail of the stock; entries are removed by `idOf`. */
  constructor(
    storageKey: string,
    private readonly idOf: (record: R) => Id,
    readonly keyOf = idOf,
  ) {
    super(storageKey, readItems);
  }

  keys(): Id[] {
    return this.items.map(this.keyOf);
  }

  holds(key: Id): boolean {
    return this.keys().some(held => sameKey(held, key));
  }

  remove(id: Id): void {
    const items = this.items;
    const index = items.findIndex(item => sameKey(this.idOf(item), id));
    if (index >= 0) {
      this.items = items.toSpliced(index, 1);
    }
  }

  /** Stores what was changed of a record. */
  replace(record: R): void {
    const id = this.idOf(record);
    this.items = this.items.map(item => (sameKey(this.idOf(item), id) ? record : item));
  }
}

/** What is collected for an invoice, an approval or a quotation. A shop has one of the first two. */
@Injectable({ providedIn: 'root' })
export class MyCartProvider {
  readonly jewellery = new ItemCart<JewelleryRecord>(
    JEWELLERY_CART,
    ({ JewelleryStock }) => JewelleryStock.id,
    ({ JewelleryStock }) => JewelleryStock.stock_no,
  );
  readonly silver = new ItemCart<SilverRecord>(
    JEWELLERY_CART,
    ({ SilverStock }) => SilverStock.id,
    ({ SilverStock }) => SilverStock.stock_no,
  );
  readonly gems = new ItemCart<GemsRecord>(GEMS_CART, ({ GemsStock }) => GemsStock.id);
}

/** Reserved. The pieces for a stock check, by their ids. */
@Injectable({ providedIn: 'root' })
export class StockCheckCart {
  private readonly ids = new StoredList<Id>('stockCheckItems');

  addItemToCart(id: Id): void {
    this.ids.items = [...this.ids.items, id];
  }

  /** Removes the last entry with this id. */
  removeItemFromCart(id: Id): void {
    const ids = this.ids.items;
    const index = ids.findLastIndex(stored => sameKey(stored, id));
    if (index >= 0) {
      this.ids.items = ids.toSpliced(index, 1);
    }
  }

  emptyCart(): void {
    this.ids.items = [];
  }

  getStockIds(): Id[] {
    return this.ids.items;
  }

  isInCart(id: Id): boolean {
    return this.ids.items.some(stored => sameKey(stored, id));
  }

  getTotalItem(): number {
    return this.ids.items.length;
  }
}

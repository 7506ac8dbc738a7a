import { Injectable } from '@angular/core';
import type { GemsRecord } from '../../api/gems/records';
import type { JewelleryRecord } from '../../api/jewellery/records';
import type { Id } from '../../api/records';
import type { SilverRecord } from '../../api/silver/records';
import { soundAnswer } from '../../api/sound-answer';
import { GEMS_CART, JEWELLERY_CART, StoredList } from '../../core/session/stored-list';
import { sameKey } from '../../core/values/same-key';

/** A jewellery shop's cart holds jewellery, a silver shop's silver. */
export type CartItem = JewelleryRecord | SilverRecord;

/** Reads stored records as answers are read: the server sent them so, maybe to an older app. */
function readItems<R>(stored: unknown[]): R[] {
  return soundAnswer({ stock_data: stored })['stock_data'] as R[];
}

/** The part of a record that counts. `type` is the session's jewellery type. */
function stockOf(item: CartItem, type: string | undefined): { id: Id; stock_no: Id } {
  return type === 'silver'
    ? (item as SilverRecord).SilverStock
    : (item as JewelleryRecord).JewelleryStock;
}

/** What a salesperson collects while browsing, for an invoice, an approval or a quotation. */
@Injectable({ providedIn: 'root' })
export class MyCartProvider {
  private readonly jewellery = new StoredList<CartItem>(JEWELLERY_CART, readItems);
  private readonly gems = new StoredList<GemsRecord>(GEMS_CART, readItems);

  getCartItems_JS(): CartItem[] {
    return this.jewellery.items;
  }

  getTotalCartItems_JS(): number {
    return this.jewellery.items.length;
  }

  addToCart_JS(item: CartItem): void {
    this.jewellery.add(item);
  }

  getStockNo_JS(type: string | undefined): Id[] {
    return this.jewellery.items.map(item => stockOf(item, type).stock_no);
  }

  isItemExist_JS(stockNo: Id, type: string | undefined): boolean {
    return this.getStockNo_JS(type).some(key => sameKey(key, stockNo));
  }

  removeFromJSCartById(id: Id, type: string | undefined): void {
    this.jewellery.remove(item => sameKey(stockOf(item, type).id, id));
  }

  removeAllJSCartItems(): void {
    this.jewellery.items = [];
  }

  updateJS_Item(index: number, item: CartItem): void {
    this.jewellery.update(index, item);
  }

  setCartItems_JS(items: CartItem[]): void {
    this.jewellery.items = items;
  }

  getCartItems_Gems(): GemsRecord[] {
    return this.gems.items;
  }

  getTotalCartItems_Gems(): number {
    return this.gems.items.length;
  }

  addToCart_Gems(item: GemsRecord): void {
    this.gems.add(item);
  }

  /** The ids of the packets, which are known by these and not by stock numbers. */
  getStockNo_Gems(): Id[] {
    return this.gems.items.map(({ GemsStock }) => GemsStock.id);
  }

  isItemExist_Gems(id: Id): boolean {
    return this.getStockNo_Gems().some(key => sameKey(key, id));
  }

  removeFromGemsCartById(id: Id): void {
    this.gems.remove(({ GemsStock }) => sameKey(GemsStock.id, id));
  }

  removeAllGemsCartItems(): void {
    this.gems.items = [];
  }

  updateGems_Item(index: number, item: GemsRecord): void {
    this.gems.update(index, item);
  }

  setCartItems_Gems(items: GemsRecord[]): void {
    this.gems.items = items;
  }
}

/** The pieces for a stock check, by their ids. */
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

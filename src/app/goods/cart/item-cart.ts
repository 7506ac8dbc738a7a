import { inject, Injectable } from '@angular/core';
import type { GemsRecord } from '../../api/gems/records';
import type { Id } from '../../api/records';
import { LoginUserSessionProvider } from '../../core/session/session';
import { MyCartProvider, type CartItem } from './carts';

/** One face for both carts. A record is known by the key of its business. */
export interface ItemCart<R> {
  /** All records, newest first. */
  entries(): R[];
  count(): number;
  keys(): Id[];
  holds(key: Id): boolean;
  add(record: R): void;
  remove(id: Id): void;
  /** Puts the record at this place; an index outside the cart changes nothing. */
  replace(index: number, record: R): void;
  /** Stores these records in place of all others, at once. */
  refill(records: R[]): void;
  clear(): void;
}

/** The cart of jewellery or silver, whichever the shop sells. Its key is the stock number. */
@Injectable({ providedIn: 'root' })
export class JewelleryCart<R extends CartItem> implements ItemCart<R> {
  private readonly carts = inject(MyCartProvider);
  private readonly session = inject(LoginUserSessionProvider);

  entries(): R[] {
    return this.carts.getCartItems_JS() as R[];
  }

  count(): number {
    return this.carts.getTotalCartItems_JS();
  }

  keys(): Id[] {
    return this.carts.getStockNo_JS(this.session.getJewelleryType());
  }

  holds(stockNo: Id): boolean {
    return this.carts.isItemExist_JS(stockNo, this.session.getJewelleryType());
  }

  add(record: R): void {
    this.carts.addToCart_JS(record);
  }

  remove(id: Id): void {
    this.carts.removeFromJSCartById(id, this.session.getJewelleryType());
  }

  replace(index: number, record: R): void {
    this.carts.updateJS_Item(index, record);
  }

  refill(records: R[]): void {
    this.carts.setCartItems_JS(records);
  }

  clear(): void {
    this.carts.removeAllJSCartItems();
  }
}

/** The cart of packets. Its key is the id. */
@Injectable({ providedIn: 'root' })
export class GemsCart implements ItemCart<GemsRecord> {
  private readonly carts = inject(MyCartProvider);

  entries(): GemsRecord[] {
    return this.carts.getCartItems_Gems();
  }

  count(): number {
    return this.carts.getTotalCartItems_Gems();
  }

  keys(): Id[] {
    return this.carts.getStockNo_Gems();
  }

  holds(id: Id): boolean {
    return this.carts.isItemExist_Gems(id);
  }

  add(record: GemsRecord): void {
    this.carts.addToCart_Gems(record);
  }

  remove(id: Id): void {
    this.carts.removeFromGemsCartById(id);
  }

  replace(index: number, record: GemsRecord): void {
    this.carts.updateGems_Item(index, record);
  }

  refill(records: GemsRecord[]): void {
    this.carts.setCartItems_Gems(records);
  }

  clear(): void {
    this.carts.removeAllGemsCartItems();
  }
}

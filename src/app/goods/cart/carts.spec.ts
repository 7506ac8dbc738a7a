import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, it } from 'vitest';
import type { GemsRecord } from '../../api/gems/records';
import type { JewelleryRecord } from '../../api/jewellery/records';
import type { SilverRecord } from '../../api/silver/records';
import { MyCartProvider, StockCheckCart } from './carts';

const ring = { JewelleryStock: { id: 1, stock_no: 'J1001' } } as JewelleryRecord;
const chain = { JewelleryStock: { id: 2, stock_no: '1002' } } as JewelleryRecord;
const spoon = { SilverStock: { id: 3, stock_no: 'S7' } } as SilverRecord;
const ruby = { GemsStock: { id: 57, sku_no: 'G-12', stock_wt: 2 } } as GemsRecord;
const opal = { GemsStock: { id: 58, sku_no: 'G-13', stock_wt: 3 } } as GemsRecord;
let carts: MyCartProvider;

beforeEach(() => {
  localStorage.clear();
  carts = TestBed.inject(MyCartProvider);
});

afterEach(() => {
  localStorage.clear();
});

it('keeps jewellery, newest first, and changes the entry that is meant', () => {
  carts.addToCart_JS(ring);
  carts.addToCart_JS(chain);
  expect(carts.getCartItems_JS()).toEqual([chain, ring]);
  expect(carts.getStockNo_JS('')).toEqual(['1002', 'J1001']);
  expect(carts.isItemExist_JS(1002, '')).toBe(true);

  const dearer = { ...chain, check: true };
  carts.updateJS_Item(0, dearer);
  carts.updateJS_Item(2, ring);
  carts.removeFromJSCartById(9, '');
  expect(carts.getCartItems_JS()).toEqual([dearer, ring]);
  carts.removeFromJSCartById('2', '');
  expect(carts.getCartItems_JS()).toEqual([ring]);

  carts.removeAllJSCartItems();
  expect(carts.getTotalCartItems_JS()).toBe(0);
  expect(localStorage.getItem('cartItems_JS')).toBe('[]');
});

it('knows the silver of a silver shop by its own numbers', () => {
  carts.addToCart_JS(spoon);
  expect(carts.getStockNo_JS('silver')).toEqual(['S7']);
  carts.removeFromJSCartById(3, 'silver');
  expect(carts.getTotalCartItems_JS()).toBe(0);
});

it('knows gems by their ids and keeps what the cart page sets', () => {
  carts.addToCart_Gems(ruby);
  carts.addToCart_Gems(opal);
  expect(carts.getStockNo_Gems()).toEqual([58, 57]);
  expect(carts.isItemExist_Gems('57')).toBe(true);

  const set = { ...ruby, GemsStock: { ...ruby.GemsStock, cart_wt: 1.5, cart_pcs: '4' } };
  carts.updateGems_Item(1, set);
  carts.updateGems_Item(5, ruby);
  expect(carts.getCartItems_Gems()).toEqual([opal, set]);

  carts.removeFromGemsCartById(58);
  expect(carts.getTotalCartItems_Gems()).toBe(1);
  expect(carts.getTotalCartItems_JS()).toBe(0);
});

it('reads what is stored as it reads an answer', () => {
  const stored = [{ ...chain, SubCategory: null, Category: [] }, { Category: { id: 1 } }, ring];
  localStorage.setItem('cartItems_JS', JSON.stringify(stored));
  expect(carts.getCartItems_JS()).toStrictEqual([chain, ring]);
  expect(carts.isItemExist_JS('J1001', '')).toBe(true);
});

it('takes the newest of equal ids off the stock check', () => {
  const cart = TestBed.inject(StockCheckCart);
  [7, 8, '7', 9].forEach(id => {
    cart.addItemToCart(id);
  });
  cart.removeItemFromCart(7);
  cart.removeItemFromCart(10);
  expect(cart.getStockIds()).toEqual([7, 8, 9]);
  expect(cart.isInCart('8')).toBe(true);
  cart.emptyCart();
  expect(cart.getTotalItem()).toBe(0);
});

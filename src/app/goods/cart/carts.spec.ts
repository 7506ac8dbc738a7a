/*
 * Checks the carts for jewellery, silver and gems, and the list of ids for the stock check.
 * Entries are put in, looked up, replaced and removed through the carts, and some tests also write
 * or read `localStorage` directly. Storage is therefore cleared before the carts are injected and
 * again after each test.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, it } from 'vitest';
import type { GemsRecord } from '../../api/gems/records';
import type { JewelleryRecord } from '../../api/jewellery/records';
import type { SilverRecord } from '../../api/silver/records';
import { MyCartProvider, StockCheckCart } from './carts';

const ring = { JewelleryStock: { id: 1, stock_no: 'J1001' } } as JewelleryRecord;
/**
 * A stock number of digits only, so that looking it up as the number 1002 shows that type doesn't
 * matter.
 */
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
  const { jewellery } = carts;
  jewellery.add(ring);
  jewellery.add(chain);
  expect(jewellery.items).toEqual([chain, ring]);
  expect(jewellery.keys()).toEqual(['1002', 'J1001']);
  expect(jewellery.holds(1002)).toBe(true);

  const dearer = { ...chain, check: true };
  jewellery.replace(dearer);
  // No entry has the id 9, so the list is the same after this and the removal that follows.
  jewellery.replace({ JewelleryStock: { id: 9 } } as JewelleryRecord);
  jewellery.remove(9);
  expect(jewellery.items).toEqual([dearer, ring]);
  // `keys` and `holds` go by stock number, but removal goes by id: `'2'` takes out the chain,
  // whose number is 1002.
  jewellery.remove('2');
  expect(jewellery.items).toEqual([ring]);

  jewellery.items = [];
  expect(jewellery.items).toEqual([]);
  // An emptied cart is stored as an empty list.
  expect(localStorage.getItem('cartItems_JS')).toBe('[]');
});

it('knows the silver of a silver shop by its own numbers', () => {
  carts.silver.add(spoon);
  expect(carts.silver.keys()).toEqual(['S7']);
  carts.silver.remove(3);
  expect(carts.silver.items).toEqual([]);
});

it('knows gems by their ids and keeps what the cart page sets', () => {
  const { gems } = carts;
  gems.add(ruby);
  gems.add(opal);
  expect(gems.keys()).toEqual([58, 57]);
  expect(gems.holds('57')).toBe(true);

  const set = { ...ruby, GemsStock: { ...ruby.GemsStock, cart_wt: 1.5, cart_pcs: '4' } };
  gems.replace(set);
  // The changed ruby keeps its second place instead of moving to the front as a newly added one
  // would.
  expect(gems.items).toEqual([opal, set]);

  gems.remove(58);
  expect(gems.items).toEqual([set]);
  expect(carts.jewellery.items).toEqual([]);
});

it('reads what is stored as it reads an answer', () => {
  // Null and empty-list relations are left out on reading, and the entry without `JewelleryStock`
  // is dropped. `toStrictEqual` would also notice a key left behind as undefined.
  const stored = [{ ...chain, SubCategory: null, Category: [] }, { Category: { id: 1 } }, ring];
  localStorage.setItem('cartItems_JS', JSON.stringify(stored));
  expect(carts.jewellery.items).toStrictEqual([chain, ring]);
  expect(carts.jewellery.holds('J1001')).toBe(true);
});

it('takes the newest of equal ids off the stock check', () => {
  const cart = TestBed.inject(StockCheckCart);
  [7, 8, '7', 9].forEach(id => {
    cart.addItemToCart(id);
  });
  cart.removeItemFromCart(7);
  cart.removeItemFromCart(10);
  // The string `'7'`, added later, is the one removed. Taking the older 7 would have left 8,
  // `'7'`, 9.
  expect(cart.getStockIds()).toEqual([7, 8, 9]);
  expect(cart.isInCart('8')).toBe(true);
  cart.emptyCart();
  expect(cart.getTotalItem()).toBe(0);
});

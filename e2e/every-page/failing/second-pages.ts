// Lists that fit on one page in the demonstration shop get a second one.
import type { Item } from '../../../shop/model/items';
import type { Shop } from '../../../shop/model/shop';
import { lend } from '../../../shop/testing';
import { present } from '../../taps';

const MANY = 25;

const inStock = (shop: Shop, items: readonly Item[], by: 'pcs' | 'wt'): Item[] =>
  items.filter(item => shop.goods.at(item, 'stock')[by] > 0);

const lendAll = (shop: Shop, item: Item) => lend(shop, item, shop.goods.at(item, 'stock'));

/** Gives a long history to the packet that stands first in the stock. */
export function longHistory(shop: Shop): void {
  const packet = present(inStock(shop, shop.gems.all, 'wt')[0]);
  for (let times = 0; times < MANY / 2; times++) {
    shop.trade.cancel(shop.users.all[0], lendAll(shop, packet));
  }
}

/** Makes so many reminders that the list doesn't read on to its end by itself. */
export function manyReminders(shop: Shop): void {
  for (const piece of inStock(shop, shop.jewellery.all, 'pcs').slice(0, MANY)) {
    lendAll(shop, piece).due_date = shop.clock.today;
  }
}

/** Gives a long account to the customer whom the way to the page looks for. */
export function longLedger(shop: Shop): void {
  const customer = present(shop.customers.all.find(of => of.customer_name.includes('Kamala')));
  for (let amount = 1; amount <= MANY; amount++) {
    shop.payments.add({
      customer,
      payment_type: 'cr',
      payment_method: '',
      description: '',
      currency_code: 'INR',
      exchange_rate: 1,
      amount_in_currency: amount,
      amount_in_base: amount,
    });
  }
}

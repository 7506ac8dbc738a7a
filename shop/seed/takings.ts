import { daysAfter } from '../model/clock';
import type { Customer } from '../model/customers';
import type { DocumentLine } from '../model/documents';
import type { GemsItem, Item, JewelleryItem, SilverItem } from '../model/items';
import { BASE_CURRENCY, money } from '../model/money';
import { ONE_PIECE, pieces, type Quantity } from '../model/quantity';
import type { Shop } from '../model/shop';
import { Deals } from './deals';
import { Dice } from './dice';

/**
 * What reports and accounts have to show on whatever day the shop opens: today's sales with their odd
 * cases, and a customer who saves up. Only goods that have waited longest are sold.
 */
export function addTakings(shop: Shop, isLarge: boolean): void {
  const till = new Till(shop);
  const newCustomer = (customer_name: string, phone_no: string, location: string, email = '') => {
    const terms = [{ id: shop.newId(), term_days: 0, amt_percent: 100 }];
    const unknown = { tax_id: '', contacts: [] };
    return shop.customers.add({
      customer_name,
      phone_no,
      email,
      address: location,
      location,
      terms,
      ...unknown,
    });
  };
  const saver = newCustomer('Kamala Devi', '+91 9829055117', 'Jaipur');
  const visitor = newCustomer(
    '山田 花子',
    '+81 9055501342',
    'Yokohama',
    'hanako.yamada@mail.example',
  );
  const [regular, dealer] = [
    shop.customers.named('Tara Wadia'),
    shop.customers.named('Neel Jewels'),
  ];

  const [ring, heirloom, bargain, gift] = waiting<JewelleryItem>(shop, 'jewellery', () => true);
  if (ring && heirloom && bargain && gift) {
    Object.assign(heirloom.stock, { cost_price: null, cost_code: null });
    till.sell(visitor, [piece(gift)]);
    till.sell(regular, [piece(ring), piece(heirloom), piece(bargain, 0.7)]);
  }

  // A dealer's order fills more than a page of a report; in the large shop there are a hundred.
  const silver = waiting<SilverItem>(shop, 'silver', ({ pcs }) => pcs > 1);
  const order = silver.slice(0, isLarge ? 2000 : 22).map((item, n) => oneOf(item, n === 1));
  for (let start = 0; start < order.length; start += 50) {
    till.sell(dealer, order.slice(start, start + 50));
  }

  const [whole, most, cheap] = waiting<GemsItem>(
    shop,
    'gems',
    ({ pcs }, { stock }) => pcs >= 10 && pcs === stock.pcs,
  );
  if (whole && most && cheap) {
    till.sell(visitor, [partOf(whole, 1)]);
    till.sell(dealer, [partOf(most, 0.85), partOf(cheap, 0.2, 0.6)]);
  }

  const { today } = shop.clock;
  for (let week = 1; week <= 24; week++) {
    shop.clock.travel(daysAfter(today, (week - 25) * 7));
    till.takeOnAccount(saver, 2500, `Gold savings plan, week ${week}`);
  }
  shop.clock.travel();
  till.takeOnAccount(saver, 10_000, 'Advance for her daughter’s bangles <22K> & earrings');
}

class Till {
  private readonly deals: Deals;

  constructor(private readonly shop: Shop) {
    this.deals = new Deals(shop, new Dice(23));
  }

  /** What is due at once is paid at once. */
  sell(customer: Customer, lines: DocumentLine[]): void {
    const { payments, trade, users } = this.shop;
    const line = lines[0]?.item?.line ?? 'jewellery';
    const seller = users.all.find(({ jewelleryType }) => jewelleryType === line) ?? users.all[0];
    const invoice = trade.save(seller, this.deals.draft(line, 'sale', lines, customer));
    for (const { id, term_days, amount, payment_method } of invoice.sale?.terms ?? []) {
      if (term_days === 0) {
        const { currency_code } = invoice;
        payments.add({
          ...credit(customer, amount),
          invoice: invoice.id,
          term: id,
          payment_method,
          currency_code,
        });
      }
    }
  }

  takeOnAccount(customer: Customer, amount: number, description: string): void {
    this.shop.payments.add({ ...credit(customer, amount), description });
  }
}

const credit = (customer: Customer, amount: number) => ({
  customer,
  payment_type: 'cr' as const,
  payment_method: '',
  description: '',
  currency_code: BASE_CURRENCY,
  exchange_rate: 1,
  amount_in_currency: amount,
  amount_in_base: amount,
});

/** Goods of which enough is in stock, oldest first. */
function waiting<I extends Item>(
  shop: Shop,
  line: I['line'],
  isEnough: (there: Quantity, item: I) => boolean,
): I[] {
  return (shop[line].all as I[]).reverse().filter(item => {
    const there = shop.goods.at(item, 'stock');
    return there.pcs > 0 && isEnough(there, item);
  });
}

/** For so much of the price on its tag. */
function piece(item: JewelleryItem, ofPrice = 1): DocumentLine {
  return {
    id: 0,
    item,
    quantity: ONE_PIECE,
    price: Math.round(item.stock.selling_price * ofPrice),
  };
}

/** One piece, by the unit on its tag or by the other one. */
function oneOf(item: SilverItem, isByOtherUnit: boolean): DocumentLine {
  const { gw_per_pcs, nw_per_pcs, price_unit: tagged, selling_per_unit } = item.stock;
  const units = { pcs: 1, gwt: gw_per_pcs };
  const other = tagged === 'pcs' ? 'gwt' : 'pcs';
  const price_unit = isByOtherUnit ? other : tagged;
  const price_per_unit = Math.round((selling_per_unit * units[tagged]) / units[price_unit]);
  const quantity = pieces(1, gw_per_pcs, nw_per_pcs);
  return {
    id: 0,
    item,
    quantity,
    price: price_per_unit * units[price_unit],
    price_per_unit,
    price_unit,
  };
}

/** A part of a full packet, for so much of the price on its tag. */
function partOf(item: GemsItem, part: number, ofPrice = 1): DocumentLine {
  const { stock } = item;
  const pcs = Math.ceil(stock.pcs * part);
  const quantity = { pcs, wt: money((stock.wt * pcs) / stock.pcs), nwt: 0 };
  const price_per_unit = Math.round(stock.selling_price_per_cts * ofPrice);
  const description = stock.description ?? '';
  return {
    id: 0,
    item,
    quantity,
    price: price_per_unit * quantity.wt,
    price_per_unit,
    description,
  };
}

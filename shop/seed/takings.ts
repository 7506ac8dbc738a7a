import { daysAfter } from '../model/clock';
import type { Customer } from '../model/customers';
import type { DocumentLine } from '../model/documents';
import type { GemsItem, Item, JewelleryItem, SilverItem } from '../model/items';
import { BASE_CURRENCY } from '../model/money';
import type { Shop } from '../model/shop';
import { inParts, type Lately } from './lately';

const [VISITOR, REGULAR, DEALER] = ['山田 花子', 'Tara Wadia', 'Neel Jewels'];

/**
 * What reports and accounts have to show on whatever day the shop opens: today's sales with their odd
 * cases, and a customer who saves up.
 */
export function addTakings(lately: Lately, isLarge: boolean): void {
  const { shop, deals } = lately;
  addCustomer(shop, VISITOR, '+81 9055501342', 'Yokohama', 'hanako.yamada@mail.example');

  const [ring, heirloom, bargain, gift] = waiting<JewelleryItem>(shop, 'jewellery', 1);
  if (ring && heirloom && bargain && gift) {
    Object.assign(heirloom.stock, { cost_price: null, cost_code: null });
    const lines = [...lately.lines([ring, heirloom], 1), cheaper(deals.part(bargain, 1))];
    lately.write('jewellery', 'sale', { customer: VISITOR, lines: lately.lines([gift], 1) });
    lately.write('jewellery', 'sale', { customer: REGULAR, lines });
  }

  // A dealer's order fills more than a page of a report; in the large shop a hundred.
  const silver = waiting<SilverItem>(shop, 'silver', 2).slice(0, isLarge ? 2000 : 22);
  const order = lately.lines(silver, 1).map((line, n) => (n === 1 ? byOtherUnit(line) : line));
  for (const lines of inParts(order, 50)) {
    lately.write('silver', 'sale', { customer: DEALER, lines });
  }

  // A packet is sold out, and another has earned its cost before it is.
  const [whole, most, flawed] = waiting<GemsItem>(shop, 'gems', 10).filter(
    item => shop.goods.at(item, 'stock').pcs === item.stock.pcs,
  );
  if (whole && most && flawed) {
    const lines = [
      deals.part(most, Math.ceil(most.stock.pcs * 0.85)),
      cheaper(deals.part(flawed, 3)),
    ];
    lately.write('gems', 'sale', { customer: VISITOR, lines: [deals.part(whole, Infinity)] });
    lately.write('gems', 'sale', { customer: DEALER, lines });
  }

  addSavings(shop, addCustomer(shop, 'Kamala Devi', '+91 9829055117', 'Jaipur'));
}

/** Adds half a year of weekly payments, and one today. */
function addSavings({ clock, payments }: Shop, customer: Customer): void {
  const { today } = clock;
  const takeIn = (amount: number, description: string) => {
    payments.add({
      customer,
      payment_type: 'cr',
      payment_method: '',
      description,
      currency_code: BASE_CURRENCY,
      exchange_rate: 1,
      amount_in_currency: amount,
      amount_in_base: amount,
    });
  };
  for (let week = 1; week <= 24; week++) {
    clock.travel(daysAfter(today, (week - 25) * 7));
    takeIn(2500, `Gold savings plan, week ${week}`);
  }
  clock.travel();
  takeIn(10_000, 'Advance for her daughter’s bangles <22K> & earrings');
}

function addCustomer(shop: Shop, name: string, phone_no: string, location: string, email = '') {
  return shop.customers.add({
    customer_name: name,
    phone_no,
    email,
    address: location,
    location,
    tax_id: '',
    contacts: [],
    terms: [{ id: shop.newId(), term_days: 0, amt_percent: 100 }],
  });
}

/** Goods with so many pieces in stock, oldest first. The old stock below 1001 has its own parts to play. */
function waiting<I extends Item>(shop: Shop, business: I['business'], pcs: number): I[] {
  return (shop[business].all as I[])
    .filter(item => Number(item.number.slice(1)) > 1000 && shop.goods.at(item, 'stock').pcs >= pcs)
    .reverse();
}

/** A line at less than the goods have cost. */
function cheaper(line: DocumentLine): DocumentLine {
  const { price, price_per_unit } = line;
  return { ...line, price: price * 0.7, price_per_unit: price_per_unit && price_per_unit * 0.7 };
}

/** A line of silver by the gram that is tagged by the piece, or the other way round. */
function byOtherUnit(line: DocumentLine): DocumentLine {
  const { price, price_unit, quantity } = line;
  return price_unit === 'pcs'
    ? { ...line, price_unit: 'gwt', price_per_unit: Math.round(price / quantity.wt) }
    : { ...line, price_unit: 'pcs', price_per_unit: Math.round(price / quantity.pcs) };
}

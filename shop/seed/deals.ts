/*
 * Makes up drafts of documents and the lines in them. Lines come from choose, designs, ofDesign or
 * part in the prices of the shop; draft then converts them into the customer's currency and, for a
 * sale, has amounts reckon discount, shipping, taxes and instalments. All chance comes from one
 * shared Dice, so each extra throw, or one left out, changes what is drawn after it.
 */
import type { Customer } from '../model/customers';
import {
  linesTotal,
  type DocumentLine,
  type Draft,
  type Kind,
  type SaleAmounts,
} from '../model/documents';
import type { Business, Item, SilverDesign } from '../model/items';
import {
  BASE_CURRENCY,
  CURRENCIES,
  currencyOf,
  money,
  PAYMENT_METHODS,
  TAXES,
} from '../model/money';
import { ONE_PIECE, pieces } from '../model/quantity';
import type { Shop } from '../model/shop';
import type { Dice } from './dice';
import { converted, silverLine } from './prices';

const BY_COUNTRY: Record<string, string> = {
  '+1': 'USD',
  '+33': 'EUR',
  '+39': 'EUR',
  '+41': 'EUR',
  '+44': 'GBP',
  '+81': 'JPY',
  '+91': 'INR',
  '+971': 'AED',
};

export const METHODS = Object.keys(PAYMENT_METHODS) as [string, ...string[]];

/** Wishes that are otherwise left to the customer's country and to chance. */
export interface Wishes {
  currency?: string;
  /** The discount, in per cent. */
  discount?: number;
}

/** Makes up what customers want, as the app's forms would send it. */
export class Deals {
  constructor(
    private readonly shop: Shop,
    private readonly dice: Dice,
  ) {}

  /**
   * The default customer costs a throw of the dice; a customer passed in costs none.
   */
  draft(
    business: Business,
    kind: Kind,
    lines: DocumentLine[],
    customer = this.anybody(),
    { currency, discount }: Wishes = {},
  ): Draft {
    const [country = ''] = customer.phone_no.split(' ');
    const code = currency ?? BY_COUNTRY[country] ?? 'USD';
    // The code is taken from the currency found, not from the one asked for, so that code and rate
    // belong together even after the fallback.
    const { currency_code, rate } = currencyOf(code) ?? CURRENCIES[0];
    // What a return refunds is reckoned already, to the cent.
    const priced = kind === 'return' ? lines : lines.map(item => converted(item, rate));
    const isAtHome = currency_code === BASE_CURRENCY;
    return {
      id: 0,
      business,
      kind,
      date: this.shop.clock.today,
      customer,
      phone_no: customer.phone_no,
      currency_code,
      rate,
      remarks: '',
      lines: priced,
      ...(kind === 'sale' && { sale: this.amounts(priced, customer, isAtHome, discount) }),
    };
  }

  /** Some of the goods that have been in stock for longest. */
  choose(business: Business): DocumentLine[] {
    const { clock, goods } = this.shop;
    // The oldest goods stand at the end of the list, hence the negative slices. Times are compared
    // as text, and goods without a history pass the first filter; the second then asks whether
    // they are in stock.
    const waiting = this.shop[business].all
      .slice(-150)
      .filter(item => (goods.history(item)[0]?.time ?? '') < clock.now)
      .filter(item => goods.has(item, 'stock'))
      .slice(-12);
    const wanted = this.dice.between(1, 3);
    // The dice are thrown for all the waiting goods, even once enough are found, as the cut comes
    // afterwards. The result can be empty.
    return waiting
      .filter(() => this.dice.throw() < 0.3)
      .slice(0, wanted)
      .map(item => this.some(item));
  }

  designs(): DocumentLine[] {
    return this.shop.designs.all
      .filter(() => this.dice.throw() < 0.12)
      .map(design => this.ofDesign(design, this.dice.between(2, 20)));
  }

  ofDesign(design: SilverDesign, pcs: number): DocumentLine {
    const { gwt, nwt } = design.design;
    return { ...silverLine(pieces(pcs, gwt, nwt), design.design), design };
  }

  /** A piece of jewellery, or up to so many pieces of what is in stock of silver or gems. */
  part(item: Item, wanted: number): DocumentLine {
    const there = this.shop.goods.at(item, 'stock');
    const pcs = Math.min(wanted, there.pcs);
    switch (item.business) {
      case 'jewellery':
        return { id: 0, item, quantity: ONE_PIECE, price: item.stock.selling_price };
      case 'silver': {
        const { gw_per_pcs, nw_per_pcs } = item.stock;
        return { ...silverLine(pieces(pcs, gw_per_pcs, nw_per_pcs), item.stock), item };
      }
      case 'gems': {
        // The weight is the packet's, shared out by pieces: 24 of 240 pieces weighing 2.4 ct come
        // to 0.24 ct. The packet needs at least one piece in stock, as its count is the divisor.
        const quantity = { pcs, wt: money((there.wt * pcs) / there.pcs), nwt: 0 };
        const price_per_unit = item.stock.selling_price_per_cts;
        const description = item.stock.description ?? '';
        const price = price_per_unit * quantity.wt;
        return { id: 0, item, quantity, price, price_per_unit, description };
      }
    }
  }

  /** Some of an item: a piece of jewellery, a few of the silver, a part of a packet. */
  private some(item: Item): DocumentLine {
    const { pcs } = this.shop.goods.at(item, 'stock');
    if (item.business === 'silver') {
      return this.part(item, this.dice.between(1, Math.min(pcs, 3)));
    }
    // Up to four pieces go as a whole; of more, 10 to 40 per cent, rounded up: 0.3 of 26 is 7.8,
    // so 8.
    const share = pcs > 4 ? this.dice.between(1, 4) / 10 : 1;
    return this.part(item, Math.ceil(pcs * share));
  }

  private amounts(
    lines: DocumentLine[],
    customer: Customer,
    isAtHome: boolean,
    discount?: number,
  ): SaleAmounts {
    const total = linesTotal(lines);
    // A discount of 0 that was asked for stands. Otherwise half the choices are 0.
    const discount_per = discount ?? this.dice.pick([0, 0, 2, 5]);
    const discount_amt = money((total * discount_per) / 100);
    const shipping_amt = isAtHome ? 0 : 40;
    // Each tax is reckoned on the discounted total, without shipping or the other tax: 1000 less 5
    // per cent is taxed on 950.
    const taxes = (isAtHome ? TAXES.slice(0, 2) : []).map(({ id: tax_id, tax_per }) => ({
      id: this.shop.newId(),
      tax_id,
      tax_per,
      tax_amt: money(((total - discount_amt) * tax_per) / 100),
    }));
    const grand_total = taxes.reduce(
      (sum, { tax_amt }) => money(sum + tax_amt),
      total - discount_amt + shipping_amt,
    );
    // The last instalment takes what rounding leaves, so that the parts add up to the whole:
    // 100.01 in shares of 40, 30 and 30 per cent gives 40, 30 and 30.01.
    let left = money(grand_total);
    const terms = customer.terms.map(({ id, term_days, amt_percent }, n, { length }) => {
      const amount = n === length - 1 ? left : money((grand_total * amt_percent) / 100);
      left = money(left - amount);
      return {
        id: this.shop.newId(),
        term_days,
        terms_per: amt_percent,
        amount,
        payment_method: term_days === 0 ? this.dice.pick(METHODS) : '',
        customer_terms_id: id,
      };
    });
    return {
      discount_per,
      discount_amt,
      shipping_amt,
      grand_total: money(grand_total),
      payable_amount: money(grand_total),
      taxes,
      terms,
    };
  }

  private anybody(): Customer {
    const { all } = this.shop.customers;
    return all[this.dice.between(0, all.length - 1)] ?? this.shop.customers.named('Priya Nair');
  }
}

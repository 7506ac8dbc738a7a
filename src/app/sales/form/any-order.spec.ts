/*
 * Runs random sequences of entries on the draft of a jewellery sale and compares the amounts to be
 * posted with a calculation of its own. `Form` drives the draft through its three steps.
 * `NewInvoice` notes what was last entered and derives `expected` from it; `StoredInvoice` starts
 * from a saved sale and keeps in `posts` what that came to. An entry is a name in `doings` with a
 * number `n`, from which its value is made. Currency and prices belong to steps 1 and 2, and
 * coming from there to step 3 works out the totals anew.
 */
import fc from 'fast-check';
import { expect, it } from 'vitest';
import type { JewellerySaleFormLine } from '../../api/jewellery/documents';
import type { JewelleryRecord } from '../../api/jewellery/records';
import type { Figure } from '../../api/records';
import { amountOf } from '../../core/values/numbers';
import { DocumentCurrency, type InCurrency } from '../../documents/form/document-currency';
import { DocumentLines } from '../../documents/form/document-lines';
import { takenIn, type PieceLine } from '../../documents/jewellery/piece-lines';
import { JEWELLERY_SALE_RULES, storedLine } from '../jewellery/jewellery-sale-lines';
import { GEMS_MONEY, JEWELS_MONEY, type MoneyHabits } from '../money/habits';
import type { TermRow } from '../money/terms';
import { SaleDraft } from './sale-draft';
import type { StoredSale } from './sales-form-kind';

/**
 * An amount in INR times the rate is the amount in the currency: 1000 INR are 12.5 USD.
 */
const RATES = { INR: 1, USD: 0.0125, EUR: 0.011, JPY: 1.8 };
const CODES = Object.keys(RATES) as (keyof typeof RATES)[];
const LIST = CODES.map(code => ({
  Currency: { currency_code: code, rate: RATES[code], unicode: code },
}));
/**
 * The ids are the places in the list, 0 to 2, which is how `taxOf` finds a percentage.
 */
const OPTIONS = {
  response: 'success',
  tax_headings: [1.5, 3, 5].map((tax_per, id) => ({ Tax: { id, tax: '', tax_per } })),
} as const;

/**
 * `toFixed` makes "-0.00" of -0.001, and `toEqual` tells -0 from 0.
 */
const cents = (amount: number): number => Number(amount.toFixed(2)) + 0; // + 0: there is no -0
const sum = (amounts: readonly number[]): number => amounts.reduce((all, one) => all + one, 0);
/**
 * Wraps around, so a whole `n` from 0 up finds an item as long as the list isn't empty.
 */
const pick = <T>(from: readonly T[], n: number): T => from[n % from.length] as T;
const piece = (id: number, selling_price: number) =>
  ({ JewelleryStock: { id, selling_price } }) as JewelleryRecord;

/** The form of a sale, with a salesperson who goes to and fro on it. `n` is in hundredths. */
class Form {
  protected readonly currency = new DocumentCurrency();
  protected readonly lines: DocumentLines<PieceLine>;
  protected readonly sale: SaleDraft<PieceLine>;
  private step = 1;
  /** The payable amount that was typed, and the grand total that it took the place of. */
  private typed?: { amount: number; total: number; code: string };

  constructor(habits: MoneyHabits) {
    // The lines get a function and not the money itself, since `this.sale` is only made on the
    // next line.
    this.lines = new DocumentLines(JEWELLERY_SALE_RULES, () => this.sale.invoiceMoney);
    this.sale = new SaleDraft(this.currency, this.lines, habits);
  }

  protected get money() {
    return this.sale.money;
  }

  /**
   * Totals are worked out on the way from step 1 or 2 to step 3, not while staying there. An entry
   * must therefore name its step before it changes anything.
   */
  protected to(step: number): void {
    if (this.step < 3 && step === 3) {
      this.sale.cal_TotalPrice();
      this.follow();
    }
    this.step = step;
  }

  /** A typed payable amount ends with the total that it took the place of. */
  private follow(): void {
    const { typed, money, currency } = this;
    // Totals in two currencies can't be compared. After a change of currency the typed amount is
    // kept, and it counts again if its currency comes back with the same total.
    if (typed?.code === currency.now.code && typed.total !== money.grandTotal) {
      this.typed = undefined;
    }
  }

  protected get asked(): number | undefined {
    const { typed, currency } = this;
    return typed?.code === currency.now.code ? typed.amount : undefined;
  }

  /**
   * Going back to step 1 makes sure that the next entry on step 3 works out the totals in the new
   * currency.
   */
  choose(code: string): void {
    this.to(1);
    this.currency.choose(code);
    this.lines.cal_Price_iteration();
    this.money.currencyChanged();
  }

  protected type(field: 'disPer' | 'disAmt' | 'ship', text: Figure): void {
    this.to(3);
    this.money.disShipObj[field] = text;
    if (field === 'ship') {
      this.money.updateFromShipping();
    } else {
      this.money.updateSubTotal(field === 'disPer' ? 'percent' : 'amount');
    }
    this.follow();
  }

  protected typePrice(line: PieceLine, text: Figure): void {
    this.to(2);
    line.JewelleryStock.selling_price = text;
    this.lines.typed(line);
  }

  /**
   * Without `isChecked` the tick is turned over; with it the tick is set to a known state, as
   * `takeBack` needs.
   */
  protected tick(place: number, isChecked?: boolean): void {
    this.to(3);
    const { Tax } = pick(this.money.tax_headings, place);
    Tax.isChecked = isChecked ?? !Tax.isChecked;
    this.money.updateSubTotal();
    this.follow();
  }

  protected typePayable(amount: number): void {
    this.to(3);
    // Types key by key, starting with the empty field: 12.5 passes through "", "1", "12" and
    // "12.". What the form makes of these halfway amounts must not show in the end.
    for (let keys = 0; keys <= String(amount).length; keys++) {
      this.money.payableAmt = String(amount).slice(0, keys);
      this.money.onPayableAmtBlur();
    }
    this.typed = { amount, total: this.money.grandTotal, code: this.currency.now.code };
  }

  protected typeShare(term: TermRow, percnt: Figure): void {
    this.to(3);
    term.percnt = percnt;
    this.money.updateAmount(term);
  }

  protected readonly common = {
    currency: (n: number) => {
      this.choose(pick(CODES, n));
    },
    /** Corrects the rate, which the shop's own currency doesn't have. */
    rate: (n: number) => {
      this.to(1);
      // The field is emptied before the new rate is typed. `n % 30` gives rates from 0.001 to
      // 0.029, and where it is 0 the rate is 2, so a rate of 0 is not tried.
      for (const rate of this.currency.selectedCurrencyCode === 'INR' ? [] : ['', n % 30 || 2000]) {
        this.currency.currencyRate = typeof rate === 'number' ? String(rate / 1000) : rate;
        this.lines.cal_Price_iteration();
        this.money.currencyChanged();
      }
    },
    price: (n: number) => {
      this.typePrice(pick(this.lines.receptItemsList, n), String(n / 100));
    },
    percent: (n: number) => {
      // Goes up to 129, to try discounts of more than everything; `NewInvoice` expects those to
      // count as 100.
      this.type('disPer', String(n % 130));
    },
    amount: (n: number) => {
      this.type('disAmt', String(n / 100));
    },
    tax: (n: number) => {
      this.tick(n);
    },
    shipping: (n: number) => {
      this.type('ship', String(n / 100));
    },
    payable: (n: number) => {
      this.typePayable(n / 100);
    },
    share: (n: number) => {
      this.to(3);
      this.typeShare(pick(this.money.paymntTerms, n), String(n % 101));
    },
  };

  /** All amounts that are posted from the last step. */
  get posted() {
    // Reading the amounts moves the form to step 3, so that changes made on an earlier step are in
    // the totals.
    this.to(3);
    const { disShipObj, tax_headings, paymntTerms, ...money } = this.money;
    const { grandTotal, payableAmt, paidAmt, dueAmt } = money;
    return {
      prices: this.lines.receptItemsList.map(line => amountOf(line.JewelleryStock.selling_price)),
      off: amountOf(disShipObj.disAmt),
      taxes: tax_headings
        .filter(({ Tax }) => Tax.isChecked)
        .map(({ Tax }) => [Tax.id, Tax.tax_per, Tax.tax_amt].map(amountOf)),
      totals: [disShipObj.ship, grandTotal, payableAmt, paidAmt, dueAmt].map(amountOf),
      terms: paymntTerms.map(({ percnt, amt, paidAmt }) => [percnt, amt, paidAmt].map(amountOf)),
    };
  }
}

/** An amount in the currency and at the rate in which it was typed. */
type Typed = InCurrency & { amount: number };
/**
 * Goes by way of the base currency: 10 USD at 0.0125 are 800 INR, and at 1.8 those are 1440 JPY.
 */
const valueOf = ({ amount, rate }: Typed, to: InCurrency): number => (amount / rate) * to.rate;
const taxOf = (id: number): number => pick(OPTIONS.tax_headings, id).Tax.tax_per;

/** A new invoice, and beside it what its fields were last told. */
class NewInvoice extends Form {
  /**
   * In the base currency. The key is the line object itself, so a line that was replaced by a copy
   * would be expected to cost 0.
   */
  private readonly prices = new Map<PieceLine, number>();
  private readonly paid = new Map<TermRow, Typed>();
  /**
   * The discount in percent, from 0 to 100, even if it was typed as an amount.
   */
  private share = 0;
  private shipping: Typed = { amount: 0, code: 'INR', rate: 1 };

  /**
   * Starts with a line of 100,000 and two terms, since `pick` needs something to choose from.
   */
  constructor(habits: MoneyHabits) {
    super(habits);
    this.currency.start(LIST, { currency_code: 'INR', unicode: '' });
    this.sale.start(OPTIONS);
    this.add(100_000);
    this.sale.asksTermsOf(1);
    this.sale.takeTerms([
      { id: 1, term_days: 0, amt_percent: 30 },
      { id: 2, term_days: 30, amt_percent: 70 },
    ]);
  }

  private add(price: number): void {
    const line = takenIn(piece(1, price));
    this.lines.showReceiptItemsList([line]);
    this.prices.set(line, price);
  }

  /** Money that was paid in a currency doesn't change with its rate. */
  private correctRate(): void {
    const { code, rate } = this.currency.now;
    // 10 USD that were paid stay 10 USD at a new rate, so their note takes over that rate.
    // Payments in other currencies keep the rate they were made at.
    for (const paid of this.paid.values()) {
      paid.rate = paid.code === code ? rate : paid.rate;
    }
  }

  /**
   * The entries below replace the common ones of the same name: they make the same entry on the
   * form and then note what it should lead to.
   */
  readonly doings = {
    ...this.common,
    currency: (n: number) => {
      this.common.currency(n);
      this.correctRate();
    },
    rate: (n: number) => {
      this.common.rate(n);
      this.correctRate();
    },
    item: (n: number) => {
      this.to(2);
      this.add(n / 100);
    },
    price: (n: number) => {
      this.common.price(n);
      const line = pick(this.lines.receptItemsList, n);
      // 25 USD at 0.0125 are noted as 2000.
      this.prices.set(line, n / 100 / this.currency.now.rate);
    },
    percent: (n: number) => {
      this.common.percent(n);
      this.share = Math.min(100, n % 130);
    },
    amount: (n: number) => {
      this.common.amount(n);
      // An amount is noted as its share of the total: 250 of 1000 is 25 percent, and more than the
      // total is 100. An amount of 0 leaves the former share.
      this.share = n > 0 ? Math.min(100, (100 * (n / 100)) / this.money.totalPrice) : this.share;
    },
    shipping: (n: number) => {
      this.common.shipping(n);
      this.shipping = { amount: n / 100, ...this.currency.now };
    },
    paid: (n: number) => {
      this.to(3);
      const term = pick(this.money.paymntTerms, n);
      // The form is given the full amount, but no more than the limit of the term is noted as
      // paid.
      const taken = Math.min(n / 100, pick(this.limits, n));
      term.paidAmt = String(n / 100);
      this.money.amtPaidBlur(term);
      this.paid.set(term, { amount: taken, ...this.currency.now });
    },
  };

  /** The most that can be paid in each term that has a share, as the user is told when they type more. */
  private get limits(): number[] {
    const { terms, totals } = this.expected;
    // The third of the totals is the payable amount. Where that is 0, or the term has no share,
    // there is no limit.
    const [, , asked = 0] = totals;
    return terms.map(([share, amount = 0]) => (asked > 0 && share ? amount : Infinity));
  }

  /** All that is posted, from what was last entered. */
  get expected() {
    this.to(3);
    const { now } = this.currency;
    // Each price is converted and rounded by itself before the sum; rounding only the sum could
    // differ by some hundredths.
    const prices = this.lines.receptItemsList.map(line =>
      cents((this.prices.get(line) ?? 0) * now.rate),
    );
    const total = cents(sum(prices));
    const off = cents((total * this.share) / 100);
    const left = cents(total - off);
    // Ticks, like the shares further down, are read from the form as input; the amounts are
    // calculated here. With 1000 and a discount of 10 percent, a tax of 3 percent is 27.
    const taxes = this.money.tax_headings
      .filter(({ Tax }) => Tax.isChecked)
      .map(({ Tax: { id } }) => [id, taxOf(id), cents((taxOf(id) * left) / 100)]);
    const ship = cents(valueOf(this.shipping, now));
    const grand = cents(left + sum(taxes.map(([, , amount = 0]) => amount)) + ship);
    const { asked = grand } = this;

    const shares = this.money.paymntTerms.map(({ percnt }) => amountOf(percnt));
    let [percent, rest] = [0, asked];
    const terms = this.money.paymntTerms.map((term, n) => {
      const share = shares[n] ?? 0;
      percent += share;
      // The term that brings the shares to exactly 100 takes what is left, so that rounding loses
      // nothing: 0.05 in two halves is 0.03 and 0.02. Shares that miss 100 are each rounded by
      // themselves.
      const amount = cents(share > 0 && percent === 100 ? rest : (asked * share) / 100);
      rest -= amount;
      const paid = this.paid.get(term);
      // A term without a share has an amount of 0, so its payment counts for nothing until it gets
      // a share again; the note in `paid` remains. If nothing is payable, a term with a share
      // keeps its payment whole.
      const limit = asked > 0 || share === 0 ? amount : Infinity;
      return [share, amount, paid ? Math.min(limit, cents(valueOf(paid, now))) : 0];
    });
    const paid = cents(sum(terms.map(([, , amount = 0]) => amount)));
    return { prices, off, taxes, totals: [ship, grand, asked, paid, cents(asked - paid)], terms };
  }
}

/** An invoice in dollars at a rate of long ago; since then, the account has changed its taxes. */
class StoredInvoice extends Form {
  readonly posts;
  /** The last rate of the dollar. */
  private dollar = 0.0123;
  /** A payable amount was typed: what was agreed is over. */
  private isAsked = false;

  constructor(private readonly stored: Stored) {
    super(JEWELS_MONEY);
    const { prices, percent, ship, agreed, paid, shares } = stored;
    const total = cents(sum(prices));
    const off = cents((total * percent) / 100);
    // Tax 1 is 3 percent in `OPTIONS` but 6 on this invoice, and tax 7 isn't in `OPTIONS` at all.
    // Both have to be posted as they were stored.
    const taxes = [
      [1, 6],
      [7, 1],
    ].map(([id = 0, per = 0]) => [id, per, cents(((total - off) * per) / 100)] as const);
    const grand = cents(total - off + sum(taxes.map(([, , amount]) => amount)) + ship);
    // The first term holds the payment, up to what was agreed. The header has the full sum, so the
    // amount due is negative if more was paid.
    const terms = shares.map((share, n) => [
      share,
      cents((agreed * share) / 100),
      n ? 0 : Math.min(paid, agreed),
    ]);
    this.posts = {
      prices,
      off,
      taxes,
      totals: [ship, grand, agreed, paid, cents(agreed - paid)],
      terms,
    };

    const header = {
      currency_code: 'USD',
      rate: this.dollar,
      discount_per: percent,
      discount_amt: off,
      shipping_amt: ship,
      grand_total: grand,
      payable_amount: agreed,
      total_amount_paid: paid,
    };
    this.currency.load(LIST, header);
    this.sale.load({
      header,
      customer: { id: 1 },
      taxes: taxes.map(([tax_id, tax_per, tax_amt], id) => ({
        id: id + 1,
        tax_id,
        tax_per,
        tax_amt,
      })),
      dues: terms.map(([terms_per, amount, paid_amount], id) => ({
        id: id + 1,
        term_days: 30,
        terms_per,
        amount,
        paid_amount,
      })),
      options: OPTIONS,
      lines: (money: InCurrency) =>
        prices.map((price, id) => {
          // The stock has a price of 7, so a line that took that one instead of its own would be
          // noticed.
          const item = { id: id + 1, price, status: 1 };
          return storedLine(
            { ...piece(id, 7), JewellerySaleItem: item } as JewellerySaleFormLine,
            money,
          );
        }),
    } as unknown as StoredSale<PieceLine>);
  }

  readonly doings = {
    ...this.common,
    currency: (n: number) => {
      this.common.currency(n);
      // Choosing the dollar brings back the rate of the invoice, even after that was corrected.
      this.dollar = pick(CODES, n) === 'USD' ? 0.0123 : this.dollar;
    },
    rate: (n: number) => {
      this.common.rate(n);
      const { code, rate } = this.currency.now;
      this.dollar = code === 'USD' ? rate : this.dollar;
    },
    payable: (n: number) => {
      this.common.payable(n);
      this.isAsked = true;
    },
    customer: (n: number) => {
      this.to(1);
      const customer = 1 + (n % 2);
      // Terms are handed over only if the draft asks for them. A multiple of 3 stands for a
      // customer for whom no terms come.
      if (this.sale.asksTermsOf(customer)) {
        const terms = [{ id: 5, term_days: 7, amt_percent: n % 101 }];
        this.sale.takeTerms(n % 3 ? terms : undefined);
      }
    },
  };

  /** What was paid stays, and so does what was agreed until another amount is typed. */
  check(): void {
    const { totals, terms } = this.posted;
    const [, grand, payable = 0, paid = 0, due] = totals;
    const { code, rate } = this.currency.now;
    // What was paid is in dollars and stays the same there at any rate. In another currency it is
    // converted with the last rate of the dollar: in EUR the factor is 0.011 / 0.0123 unless that
    // was corrected.
    const factor = code === 'USD' ? 1 : rate / this.dollar;
    const { agreed, paid: received } = this.stored;
    // One decimal allows a difference of less than 0.05, as conversions round; the amount due is
    // exact, being a plain difference.
    expect(paid).toBeCloseTo(received * factor, 1);
    expect(due).toBe(cents(payable - paid));
    expect(sum(terms.map(([, , amount = 0]) => amount))).toBeCloseTo(
      Math.min(received, agreed) * factor,
      1,
    );
    if (this.isAsked) {
      expect(payable).toBe(this.asked ?? grand);
    }
  }

  /** Types everything once more as it was stored. */
  takeBack(): void {
    const { prices, percent, ship, agreed, shares } = this.stored;
    // 0 means customer 1, to whom the invoice belongs, and no new terms.
    this.doings.customer(0);
    // An amount that is typed as it is shown already would keep what is behind it.
    for (const [texts, shipping] of [
      [prices.map(() => 99_999), 99_999],
      [prices, ship],
    ] as const) {
      // The way over EUR makes the dollar a newly chosen currency even if it was the current one.
      this.choose('EUR');
      this.choose('USD');
      this.type('ship', String(shipping));
      this.lines.receptItemsList.forEach((line, n) => {
        this.typePrice(line, String(texts[n]));
      });
    }
    this.type('disPer', String(percent));
    this.money.tax_headings.forEach(({ Tax }, n) => {
      this.tick(n, !!Tax.saved_id);
    });
    // Has to follow prices, discount, taxes and shipping, since a change of the total would end
    // the typed amount.
    this.typePayable(agreed);
    // All shares become 0 first, so that none is typed as it is shown already.
    for (const texts of [shares.map(() => '0'), shares]) {
      this.money.paymntTerms.forEach((term, n) => {
        this.typeShare(term, String(texts[n]));
      });
    }
  }
}
/**
 * Amounts are in dollars. `agreed` is the payable amount, which need not match the total of the
 * prices, and `paid` may be more than it.
 */
interface Stored {
  prices: number[];
  percent: number;
  ship: number;
  agreed: number;
  paid: number;
  shares: readonly number[];
}

/** Round amounts meet more often: they are what limits and shares come to. */
const hundredths = fc.oneof(
  fc.nat({ max: 20_000_000 }),
  fc.nat({ max: 20 }).map(n => n * 1_000_000),
);
const amount = hundredths.map(n => n / 100);

/**
 * Gives up to 12 pairs of a name and a number. Just the names are taken from `doings`, so the
 * invoice that is passed in isn't changed.
 */
function steps<K extends string>(doings: Record<K, (n: number) => void>) {
  const names = Object.keys(doings) as K[];
  return fc.array(fc.tuple(fc.constantFrom(...names), hundredths), { maxLength: 12 });
}

it.each([
  ['jewellery', JEWELS_MONEY],
  ['gems', GEMS_MONEY],
])('a new invoice of %s comes to what was last entered, in any order', (_, habits) => {
  fc.assert(
    fc.property(steps(new NewInvoice(habits).doings), doings => {
      // Each run needs its own invoice, because the entries change it.
      const invoice = new NewInvoice(habits);
      for (const [name, n] of doings) {
        invoice.doings[name](n);
      }
      expect(invoice.posted).toEqual(invoice.expected);
    }),
    { numRuns: 1000 },
  );
});

it('a stored invoice keeps what was paid, and what is taken back leaves no trace', () => {
  const storeds = fc.record({
    prices: fc.array(
      fc.oneof(
        fc.constant(0),
        fc.nat({ max: 9_000_000 }).map(n => n / 1000),
      ),
      { minLength: 1, maxLength: 3 },
    ),
    percent: fc.nat({ max: 100 }),
    ship: amount,
    agreed: amount,
    paid: amount,
    shares: fc.constantFrom([100], [50, 50], [30, 50], [33.33, 33.33, 33.34]),
  });
  // Serves only to name the entries; the invoices that are tested are made in each run.
  const none = { prices: [], percent: 0, ship: 0, agreed: 0, paid: 0, shares: [] };
  fc.assert(
    fc.property(storeds, steps(new StoredInvoice(none).doings), (stored, doings) => {
      const [invoice, untouched] = [new StoredInvoice(stored), new StoredInvoice(stored)];
      // Loading alone must not change an amount.
      expect(invoice.posted).toEqual(invoice.posts);
      for (const [name, n] of doings) {
        invoice.doings[name](n);
      }
      invoice.check();
      invoice.takeBack();
      expect(invoice.posted).toEqual(invoice.posts);
      for (const one of [invoice, untouched]) {
        one.choose('JPY');
      }
      // In dollars both can look alike while a trace is still hidden behind the shown amounts.
      // Converting both to yen would bring it out.
      expect(invoice.posted).toEqual(untouched.posted);
    }),
    { numRuns: 1000 },
  );
});

import type { SaleDue, SaleHeader } from '../../api/document-records';
import type { CustomerTerm, Figure, Sent } from '../../api/records';
import { amountOf, rounded, wholeOrTwoDecimals } from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';
import type { InCurrency } from '../../documents/form/document-currency';
import { enteredDiscount, storedDiscount, type Discount, type WorkedDiscount } from './discount';
import { correctRate, entered, paidIn, type Entered } from './entered';
import type { MoneyHabits } from './habits';
import {
  capPercent,
  handOver,
  newTerm,
  paidOf,
  receive,
  spread,
  takePaid,
  termOfInvoice,
  termsOfCustomer,
  type Payable,
  type TermRow,
} from './terms';
import { grandTotal, shippingIn, withTaxes, type InvoiceTax } from './totals';

/** What a stored invoice says of its money. */
export interface StoredMoney {
  items_total: Figure;
  discount_per: Figure;
  discount_amt: Figure;
  shipping_amt: Figure;
  grand_total: Sent;
  payable_amount: Sent;
  total_amount_paid: Sent;
}

/** What is paid of a stored invoice, in its currency. */
type Payment = Pick<SaleHeader, 'total_amount_paid' | 'currency_code' | 'rate'>;

/** The figures of a stored invoice, which hold as long as those before them come to the same. */
interface Agreed {
  /** The currency of these figures. */
  code: string;
  /** The amount after discount, on which the stored taxes were taken. */
  taxed: number;
  /** What taxes and shipping made of the amount after discount. */
  total: number;
  grandTotal: number;
  /** What the invoice asks for in place of its grand total. */
  payable?: Figure;
}

/**
 * A payable amount that was typed in place of this grand total. It comes back when the customer has
 * only asked for the price in another currency.
 */
interface AskedFor {
  code: string;
  total: number;
  payable: Figure;
}

/** A figure of the server, or what is worked out where the server leaves it out. */
const sent = (figure: Sent, worked: Figure): Figure => (isBlank(figure) ? null : figure) ?? worked;

/**
 * The money of an invoice, in the invoice's currency. Each amount follows from the one before. A
 * field that was left begins with its own method, which goes on to the end:
 *
 * | lines, discount, taxes | `updateSubTotal`     |
 * | shipping               | `updateFromShipping` |
 * | payable                | `onPayableAmtBlur`   |
 * | terms                  | `updateAmount`       |
 * | paid and due           | `amtPaidBlur`        |
 *
 * It knows no screen: where an entry had to be lowered, the method answers true.
 */
export class SaleMoney {
  totalPrice = 0;
  readonly disShipObj: { disPer: Figure; disAmt: Figure; ship: Figure } = {
    disPer: 0,
    disAmt: 0,
    ship: 0,
  };
  tax_headings: InvoiceTax[] = [];
  amtAfterDiscount = 0;
  amtAfterTaxation = 0;
  grandTotal = 0;
  payableAmt: Figure = 0;
  paymntTerms: TermRow[] = [];
  paidAmt = 0;
  dueAmt = 0;
  /** The total before prices were divided, in a shop whose discount divides them. */
  undividedTotal?: () => number;
  /** The user has added a term, or typed in one: the customer's terms come too late. */
  hasOwnTerms = false;
  /** The discount as last worked out. What a field still shows of it hasn't been typed. */
  private worked?: WorkedDiscount;
  private shipping?: Entered;
  private shippingCurrency?: InCurrency;
  private agreed?: Agreed;
  private askedFor?: AskedFor;
  /** What was paid on a stored invoice, whatever becomes of its terms, which share its currency. */
  private received?: Entered & { in: InCurrency };

  constructor(
    private readonly habits: MoneyHabits,
    /** The invoice's currency as it is now. */
    private readonly currency: () => InCurrency,
  ) {}

  /** Begins a new invoice, in the currency of this moment. */
  start(): void {
    this.shippingCurrency = { ...this.currency() };
  }

  /** Opens a stored invoice, whose figures stay until one changes from which they follow. */
  load(stored: StoredMoney, dues: readonly SaleDue[]): void {
    const { discount_per: disPer, discount_amt: disAmt, shipping_amt: ship } = stored;
    const now = { ...this.currency() };
    const total = amountOf(stored.items_total);
    const discount = storedDiscount(total, disPer, disAmt);
    this.totalPrice = total;
    this.worked = { ...discount, total };
    Object.assign(this.disShipObj, { disPer, disAmt, ship });
    this.shippingCurrency = { ...now };

    const taxed = this.undividedTotal ? total : discount.amtAfterDiscount;
    const worked = grandTotal(withTaxes(taxed, this.tax_headings, true), ship);
    const grand = amountOf(sent(stored.grand_total, worked));
    const payable = sent(stored.payable_amount, grand);
    this.agreed = { code: now.code, taxed, total: worked, grandTotal: grand, payable };

    const own = { payable: amountOf(payable), in: now };
    this.paymntTerms = dues.map(due => termOfInvoice(due, own));
    const paid = sent(stored.total_amount_paid, paidOf(this.paymntTerms));
    this.received = { amount: paid, in: now, shown: paid };
  }

  /** Counts what others have been paid since the invoice was opened. */
  receive(payment: Payment, dues: readonly SaleDue[]): void {
    const { total_amount_paid: amount, currency_code: code, rate } = payment;
    if (this.received) {
      const from = { code, rate: amountOf(rate) };
      Object.assign(this.received, { amount, in: from });
      receive(this.paymntTerms, dues, from);
      this.updateAmount();
    }
  }

  /** Ends what was agreed with a customer, before it goes to the next one. The result brings it back. */
  dropGranted(): () => void {
    const { worked, agreed, askedFor, shipping, shippingCurrency } = this;
    const fields = { ...this.disShipObj };
    Object.assign(this.disShipObj, { disPer: 0, disAmt: 0, ship: 0 });
    this.worked = this.agreed = this.askedFor = undefined;
    return () => {
      Object.assign(this, { worked, agreed, askedFor, shipping, shippingCurrency });
      Object.assign(this.disShipObj, fields);
      this.updateShippingValue(this.currency());
    };
  }

  /** Follows another currency, or another rate typed for this one. */
  currencyChanged(): void {
    const now = this.currency();
    for (const { paid } of [...this.paymntTerms, { paid: this.received }]) {
      correctRate(paid, now);
    }
    this.updateShippingValue(now);
  }

  /** Converts the shipping amount, which waits in its old currency while there is no rate. */
  private updateShippingValue(to: InCurrency): void {
    if (this.shippingCurrency && to.rate > 0) {
      const shipping = entered(this.disShipObj.ship, this.shipping, this.shippingCurrency);
      this.disShipObj.ship = shippingIn(shipping, to);
      this.shipping = { ...shipping, shown: this.disShipObj.ship };
      this.shippingCurrency = { ...to };
    }
  }

  /** `leads` says which discount field was typed in. */
  updateSubTotal(leads: 'percent' | 'amount' = 'percent'): boolean {
    const { isCapped = false, ...discount } = this.undividedTotal
      ? this.divided(this.undividedTotal())
      : enteredDiscount(this.totalPrice, this.disShipObj, leads, this.worked);
    const { disPer, disAmt, amtAfterDiscount } = discount;
    this.worked = { ...discount, total: this.totalPrice };
    Object.assign(this.disShipObj, { disPer, disAmt });
    this.amtAfterDiscount = amtAfterDiscount;
    const isStored = this.agreedHere?.taxed === amtAfterDiscount;
    this.amtAfterTaxation = withTaxes(amtAfterDiscount, this.tax_headings, isStored);
    this.updateFromShipping();
    return isCapped;
  }

  /** A wrong key in the shipping that is taken back, `isAmid` the typing, ends nothing. */
  updateFromShipping(isAmid = false): void {
    const { total, askedFor } = this;
    const agreed = this.agreedHere?.total === total ? this.agreed : undefined;
    const isInThis = askedFor?.code === this.currency().code;
    const isAsked = isInThis && askedFor.total === total;
    if (isInThis && !isAsked && !isAmid) {
      this.askedFor = undefined;
    }
    this.grandTotal = agreed?.grandTotal ?? total;
    this.payableAmt = (isAsked ? askedFor.payable : agreed?.payable) ?? this.grandTotal;
    this.updateAmount();
  }

  /** A typed amount holds until the grand total changes, and ends what was agreed. */
  onPayableAmtBlur(): void {
    const { total, payableAmt: payable } = this;
    delete this.agreed?.payable;
    this.askedFor = isBlank(payable) ? undefined : { code: this.currency().code, total, payable };
    this.updateAmount();
  }

  updateAmount(edited?: TermRow): boolean {
    const isCapped = !!edited && capPercent(this.paymntTerms, edited);
    spread(this.paymntTerms, this.asked);
    this.amtPaidBlur();
    return isCapped;
  }

  amtPaidBlur(edited?: TermRow): boolean {
    const isCapped = !!edited && takePaid(edited, this.asked);
    const { amount, now } = this.asked;
    if (this.received) {
      this.received.shown = paidIn(this.received, now);
    }
    // Some currencies have three decimals, and what was stored in them stays as it is.
    const decimals = this.received ? 3 : 2;
    this.paidAmt = rounded(amountOf(this.received?.shown ?? paidOf(this.paymntTerms)), decimals);
    this.dueAmt = rounded(amount - this.paidAmt, decimals);
    return isCapped;
  }

  addPayTerm(): void {
    this.hasOwnTerms = true;
    this.paymntTerms.push(newTerm(this.habits.newTermPaid));
  }

  /** Removes a term, but for the last one: then the answer is false. */
  deletePayTerm(term: TermRow): boolean {
    if (this.paymntTerms.length < 2) {
      return false;
    }
    this.hasOwnTerms = true;
    this.replaceTerms(
      this.paymntTerms.filter(row => row !== term),
      [term],
    );
    this.amtPaidBlur();
    return true;
  }

  /** Takes a customer's terms; one new term, as long as they are not there. */
  takeTermsOf(terms?: readonly CustomerTerm[]): void {
    const none = this.paymntTerms.length > 0 ? [newTerm(this.habits.newTermPaid)] : [];
    this.replaceTerms(terms ? termsOfCustomer(terms) : none, this.paymntTerms);
    this.updateAmount();
  }

  private replaceTerms(rows: TermRow[], gone: readonly TermRow[]): void {
    const [heir] = rows;
    if (this.received && heir) {
      handOver(gone, heir, [this.received.in, this.currency()]);
    }
    this.paymntTerms = rows;
  }

  private get total(): number {
    return grandTotal(this.amtAfterTaxation, this.disShipObj.ship);
  }

  private get agreedHere(): Agreed | undefined {
    return this.agreed?.code === this.currency().code ? this.agreed : undefined;
  }

  private get asked(): Payable {
    const { payableAmt, received } = this;
    return { amount: amountOf(payableAmt), now: this.currency(), isReceived: !!received };
  }

  /** The discount in a shop that divides prices: what the dividing took off. */
  private divided(undivided: number): Discount {
    const { totalPrice: amtAfterDiscount } = this;
    const { disPer } = this.disShipObj;
    const share = amountOf(disPer);
    const disAmt = share > 0 ? wholeOrTwoDecimals(rounded(undivided - amtAfterDiscount)) : 0;
    return { disPer, disAmt, share, amtAfterDiscount };
  }
}

import type { CustomerTerm, Figure, Sent } from '../../api/records';
import { amountOf, rounded, wholeOrTwoDecimals } from '../../core/values/numbers';
import type { InCurrency } from '../../documents/form/document-currency';
import { discountByAmount, discountByPercent, storedDiscount, type Discount } from './discount';
import { entered, type Entered } from './entered';
import {
  capPaid,
  capPercent,
  keepAmounts,
  keepPaid,
  newTerm,
  paidAndDue,
  spread,
  termOfCustomer,
  type PaidFollows,
  type TermRow,
} from './terms';
import { grandTotal, keepTaxes, shippingIn, withTaxes, type InvoiceTax } from './totals';

/** What businesses do differently with the money of a sale. */
export interface MoneyHabits {
  paidFollows: PaidFollows;
  /** What a new term says is paid. */
  newTermPaid: Figure;
  /** With nothing payable, terms, paid and due stay as they were. */
  spreadsOnlyAboveZero: boolean;
}

/** What a stored invoice says of its money. */
export interface StoredMoney {
  items_total: Figure;
  discount_per: Figure;
  discount_amt: Figure;
  shipping_amt: Figure;
  payable_amount: Sent;
}

/**
 * The money of an invoice, in the invoice's currency: from the total of its lines through
 * discount, taxes and shipping to what is payable, and how that is paid. Knows no screen: where
 * an entry had to be lowered, the operation answers true.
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
  /** Set where the discount divides every price: the total that was divided. */
  undividedTotal?: () => number;
  /** As last worked out. What a field still shows of it hasn't been typed. */
  private worked?: Discount & { total: number };
  private shipping?: Entered;
  private shippingCurrency?: InCurrency;
  /** What a stored invoice asks for in place of this grand total. */
  private agreed?: { grandTotal: number; payable: Figure };

  constructor(
    private readonly habits: MoneyHabits,
    /** The invoice's currency as it is now. */
    private readonly currency: () => InCurrency,
  ) {}

  /** Each figure stays as it was stored until one changes from which it follows. */
  load(stored: StoredMoney, terms: TermRow[]): void {
    const { discount_per: disPer, discount_amt: disAmt, shipping_amt: ship } = stored;
    const total = amountOf(stored.items_total);
    const discount = storedDiscount(total, disPer, disAmt);
    this.totalPrice = total;
    this.worked = { ...discount, total };
    Object.assign(this.disShipObj, { disPer, disAmt, ship });
    keepTaxes(discount.amtAfterDiscount, this.tax_headings);
    this.rememberShippingCurrency();
    this.updateSubTotal();
    this.payableAmt = stored.payable_amount ?? this.grandTotal;
    this.agreed = { grandTotal: this.grandTotal, payable: this.payableAmt };
    this.paymntTerms = terms;
    keepAmounts(terms, amountOf(this.payableAmt));
  }

  /** From here on, the shipping amount follows the invoice's currency. */
  rememberShippingCurrency(): void {
    this.shippingCurrency = { ...this.currency() };
  }

  /** While there is no rate, the amount stays in the currency that it is in. */
  updateShippingValue(): void {
    const to = this.currency();
    if (this.shippingCurrency && to.rate > 0) {
      const shipping = entered(this.disShipObj.ship, this.shipping, this.shippingCurrency);
      this.disShipObj.ship = shippingIn(shipping, to);
      this.shipping = { ...shipping, shown: this.disShipObj.ship };
      this.rememberShippingCurrency();
    }
  }

  /** The whole way from the lines' total. `leads` says which discount field was typed in. */
  updateSubTotal(leads: 'percent' | 'amount' = 'percent'): boolean {
    const { isCapped = false, ...discount } = this.undividedTotal
      ? this.divided(this.undividedTotal())
      : this.discount(leads);
    const { disPer, disAmt, amtAfterDiscount } = discount;
    this.worked = { ...discount, total: this.totalPrice };
    Object.assign(this.disShipObj, { disPer, disAmt });
    this.amtAfterDiscount = amtAfterDiscount;
    this.amtAfterTaxation = withTaxes(amtAfterDiscount, this.tax_headings);
    this.updateFromShipping();
    return isCapped;
  }

  updateFromShipping(): void {
    const { agreed } = this;
    this.grandTotal = grandTotal(this.amtAfterTaxation, this.disShipObj.ship);
    this.payableAmt = agreed?.grandTotal === this.grandTotal ? agreed.payable : this.grandTotal;
    this.updateAmount();
  }

  /** A payable amount that is typed holds until discount, taxes or shipping change. */
  updateAmount(edited?: TermRow): boolean {
    const isCapped = !!edited && capPercent(this.paymntTerms, edited);
    if (this.isSpread) {
      const payable = amountOf(this.payableAmt);
      spread(this.paymntTerms, payable, this.currency(), this.habits.paidFollows);
    } else {
      this.dueAmt = amountOf(this.payableAmt);
    }
    this.amtPaidBlur();
    return isCapped;
  }

  amtPaidBlur(edited?: TermRow): boolean {
    const isCapped = !!edited && capPaid(edited);
    if (edited) {
      keepPaid(edited, this.currency(), this.habits.paidFollows);
    }
    if (this.isSpread) {
      Object.assign(this, paidAndDue(this.paymntTerms, amountOf(this.payableAmt)));
    }
    return isCapped;
  }

  addPayTerm(): void {
    this.paymntTerms.push(newTerm(this.habits.newTermPaid));
  }

  /** False for the last one, which stays. */
  deletePayTerm(term: TermRow): boolean {
    if (this.paymntTerms.length < 2) {
      return false;
    }
    this.paymntTerms = this.paymntTerms.filter(row => row !== term);
    this.amtPaidBlur();
    return true;
  }

  takeTermsOf(customer: readonly CustomerTerm[]): void {
    this.paymntTerms = customer.map(termOfCustomer);
    this.updateAmount();
  }

  private get isSpread(): boolean {
    return !this.habits.spreadsOnlyAboveZero || amountOf(this.payableAmt) > 0;
  }

  private discount(leads: 'percent' | 'amount'): Discount {
    const { totalPrice, worked } = this;
    const { disPer, disAmt } = this.disShipObj;
    if (leads === 'amount' && amountOf(disAmt) > 0) {
      return discountByAmount(totalPrice, amountOf(disAmt));
    }
    if (worked?.disPer !== disPer) {
      return discountByPercent(totalPrice, disPer, amountOf(disPer));
    }
    const isSame = worked.total === totalPrice && worked.disAmt === disAmt;
    return isSame ? worked : discountByPercent(totalPrice, disPer, worked.share);
  }

  /** The prices are divided already; what that took off is the discount. */
  private divided(undivided: number): Discount {
    const { totalPrice: amtAfterDiscount } = this;
    const { disPer } = this.disShipObj;
    const share = amountOf(disPer);
    const disAmt = share > 0 ? wholeOrTwoDecimals(rounded(undivided - amtAfterDiscount)) : 0;
    return { disPer, disAmt, share, amtAfterDiscount };
  }
}

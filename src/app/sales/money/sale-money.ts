import type { TaxHeading } from '../../api/document-records';
import type { CustomerTerm, Figure } from '../../api/records';
import { amountOf, rounded, wholeOrTwoDecimals } from '../../core/numbers';
import type { InCurrency } from '../../documents/form/document-currency';
import { discountByAmount, discountByPercent, shareOf, type Discount } from './discount';
import {
  capPaid,
  capPercent,
  newTerm,
  paidAndDue,
  spread,
  termOfCustomer,
  type PaidFollows,
  type TermRow,
} from './terms';
import { grandTotal, shippingIn, withTaxes } from './totals';

/** What lines do differently with the money of a sale. */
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
  payable_amount: Figure;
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
  tax_headings: TaxHeading[] = [];
  amtAfterDiscount = 0;
  amtAfterTaxation = 0;
  grandTotal = 0;
  payableAmt: Figure = 0;
  paymntTerms: TermRow[] = [];
  paidAmt = 0;
  dueAmt = 0;
  /** Set where the discount divides every price: the total that was divided. */
  undividedTotal?: () => number;
  /** The exact percentage behind a shown one. */
  private exact?: { disPer: Figure; share: number };
  private shippingCurrency?: InCurrency;

  constructor(
    private readonly habits: MoneyHabits,
    /** The invoice's currency as it is now. */
    private readonly currency: () => InCurrency,
  ) {}

  load(stored: StoredMoney, terms: TermRow[]): void {
    const { discount_per: disPer, discount_amt: disAmt, shipping_amt: ship } = stored;
    Object.assign(this.disShipObj, { disPer, disAmt, ship });
    this.exact = { disPer, share: shareOf(amountOf(stored.items_total), disPer, disAmt) };
    this.payableAmt = stored.payable_amount;
    this.paymntTerms = terms;
    this.rememberShippingCurrency();
  }

  /** From here on, the shipping amount follows the invoice's currency. */
  rememberShippingCurrency(): void {
    this.shippingCurrency = { ...this.currency() };
  }

  /** While there is no rate, the amount stays in the currency that it is in. */
  updateShippingValue(): void {
    if (this.shippingCurrency && this.currency().rate > 0) {
      const { disShipObj } = this;
      disShipObj.ship = shippingIn(disShipObj.ship, this.shippingCurrency, this.currency());
      this.rememberShippingCurrency();
    }
  }

  /** The whole way from the lines' total. `leads` says which discount field was typed in. */
  updateSubTotal(leads: 'percent' | 'amount' = 'percent'): boolean {
    const isCapped = this.undividedTotal
      ? this.divide(this.undividedTotal())
      : this.discount(leads);
    this.amtAfterTaxation = withTaxes(this.amtAfterDiscount, this.tax_headings);
    this.updateFromShipping();
    return isCapped;
  }

  updateFromShipping(): void {
    this.grandTotal = grandTotal(this.amtAfterTaxation, this.disShipObj.ship);
    this.payableAmt = this.grandTotal;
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

  private discount(leads: 'percent' | 'amount'): boolean {
    const { disPer, disAmt } = this.disShipObj;
    const amount = amountOf(disAmt);
    const share = this.exact?.disPer === disPer ? this.exact.share : amountOf(disPer);
    const discount: Discount =
      leads === 'amount' && amount > 0
        ? discountByAmount(this.totalPrice, amount)
        : discountByPercent(this.totalPrice, disPer, share);
    Object.assign(this.disShipObj, { disPer: discount.disPer, disAmt: discount.disAmt });
    this.exact = discount;
    this.amtAfterDiscount = discount.amtAfterDiscount;
    return discount.isCapped ?? false;
  }

  /** The prices are divided already; what that took off is the discount. */
  private divide(undivided: number): boolean {
    const isDivided = amountOf(this.disShipObj.disPer) > 0;
    this.amtAfterDiscount = this.totalPrice;
    this.disShipObj.disAmt = isDivided
      ? wholeOrTwoDecimals(rounded(undivided - this.totalPrice))
      : 0;
    return false;
  }
}

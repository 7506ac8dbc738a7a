import type { PaymentTermRow } from '../../api/document-forms';
import type { SaleDue, TaxHeading } from '../../api/document-records';
import type { CustomerTerm, Figure, Sent } from '../../api/records';
import { amountOf, rounded, wholeOrTwoDecimals } from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';
import { converted, type InCurrency } from '../../documents/form/document-currency';
import { capPercent, newTerm, spread, termOfCustomer, termOfInvoice } from './terms';

/** What a stored invoice says of its money. */
export type StoredMoney = Record<'discount_per' | 'discount_amt' | 'shipping_amt', Figure> &
  Record<'payable_amount' | 'total_amount_paid', Sent>;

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
  tax_headings: TaxHeading[] = [];
  amtAfterDiscount = 0;
  amtAfterTaxation = 0;
  grandTotal = 0;
  payableAmt: Figure = 0;
  paymntTerms: PaymentTermRow[] = [];
  paidAmt = 0;
  dueAmt = 0;
  /** The total before prices were divided, in a shop whose discount divides them. */
  undividedTotal?: () => number;
  /** The discount's exact percentage: an amount that was typed mustn't change with the next tax. */
  private share = 0;
  /** What was paid of a stored invoice, whatever becomes of its terms. */
  private received?: Figure;
  /** The currency of the shipping and of what is paid. */
  private in: InCurrency;

  constructor(
    /** The amount that a new term shows as paid. */
    private readonly newTermPaid: Figure,
    /** The invoice's currency as it is now. */
    private readonly currency: () => InCurrency,
  ) {
    this.in = currency();
  }

  /** Opens a stored invoice, whose lines and taxes are there. */
  load(stored: StoredMoney, dues: readonly SaleDue[]): void {
    const { discount_per: disPer, discount_amt: disAmt, shipping_amt: ship } = stored;
    Object.assign(this.disShipObj, { disPer, disAmt, ship });
    this.share = shareOf(this.totalPrice, amountOf(disPer), amountOf(disAmt));
    this.in = this.currency();
    this.updateSubTotal();
    this.payableAmt = stored.payable_amount ?? '';
    this.paymntTerms = dues.map(termOfInvoice);
    this.received = stored.total_amount_paid ?? paidOf(this.paymntTerms);
    this.onPayableAmtBlur();
  }

  /** `typed` names the discount field that was left, if it was one. */
  updateSubTotal(typed?: 'percent' | 'amount'): boolean {
    this.takeAlong();
    const isCapped = this.undividedTotal
      ? this.divide(this.undividedTotal())
      : this.discount(typed);
    let amount = this.amtAfterDiscount;
    for (const { Tax } of this.tax_headings) {
      const tax = (amountOf(Tax.tax_per) * this.amtAfterDiscount) / 100;
      Tax.tax_amt = Tax.isChecked ? rounded(tax) : '0';
      amount += amountOf(Tax.tax_amt);
    }
    this.amtAfterTaxation = rounded(amount);
    this.updateFromShipping();
    return isCapped;
  }

  /** An agreed payable amount holds until the grand total changes. */
  updateFromShipping(): void {
    const total = rounded(this.amtAfterTaxation + Math.max(0, amountOf(this.disShipObj.ship)));
    this.payableAmt = total === this.grandTotal ? this.payableAmt : total;
    this.grandTotal = total;
    this.updateAmount();
  }

  /** An amount that was only deleted gives nothing away. */
  onPayableAmtBlur(): void {
    this.payableAmt = isBlank(this.payableAmt) ? this.grandTotal : this.payableAmt;
    this.updateAmount();
  }

  updateAmount(edited?: PaymentTermRow): boolean {
    const isCapped = !!edited && capPercent(this.paymntTerms, edited);
    spread(this.paymntTerms, amountOf(this.payableAmt), this.received !== undefined);
    this.amtPaidBlur();
    return isCapped;
  }

  amtPaidBlur(edited?: PaymentTermRow): boolean {
    const isCapped = !!edited && amountOf(edited.paidAmt) > amountOf(edited.amt);
    if (isCapped) {
      edited.paidAmt = edited.amt;
    }
    this.paidAmt = rounded(amountOf(this.received ?? paidOf(this.paymntTerms)));
    this.dueAmt = rounded(amountOf(this.payableAmt) - this.paidAmt);
    return isCapped;
  }

  addPayTerm(): void {
    this.paymntTerms.push(newTerm(this.newTermPaid));
  }

  /** Removes a term, but for the last one: then the answer is false. */
  deletePayTerm(term: PaymentTermRow): boolean {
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

  /** Converts shipping and payments when the invoice is in another currency, once that has a rate. */
  private takeAlong(): void {
    const [from, now] = [this.in, this.currency()];
    const taken = (amount: Figure): Figure =>
      amountOf(amount)
        ? wholeOrTwoDecimals(rounded(converted(amountOf(amount), from, now)))
        : amount;
    if (from.code !== now.code && now.rate > 0) {
      this.disShipObj.ship = taken(this.disShipObj.ship);
      for (const row of this.paymntTerms) {
        row.paidAmt = taken(row.paidAmt);
      }
      this.received = this.received && taken(this.received);
    }
    this.in = now.rate > 0 ? now : from;
  }

  private discount(typed?: 'percent' | 'amount'): boolean {
    const { disShipObj: fields, totalPrice: total } = this;
    const amount = amountOf(fields.disAmt);
    if (typed === 'percent') {
      this.share = amountOf(fields.disPer);
    } else if (typed && amount > 0) {
      this.share = total > 0 ? (100 * amount) / total : Infinity;
    }
    const isCapped = this.share > 100;
    this.share = Math.min(100, Math.max(0, this.share));
    if (typed === 'amount' || isCapped || !this.share) {
      fields.disPer = wholeOrTwoDecimals(rounded(this.share));
    }
    const off = rounded((total * this.share) / 100);
    fields.disAmt = wholeOrTwoDecimals(off);
    this.amtAfterDiscount = rounded(total - off);
    return isCapped;
  }

  /** The prices are divided already: what that took off is the discount, without a limit. */
  private divide(undivided: number): boolean {
    const { disShipObj: fields, totalPrice: total } = this;
    const isDivided = amountOf(fields.disPer) > 0;
    fields.disAmt = isDivided ? wholeOrTwoDecimals(rounded(undivided - total)) : 0;
    this.amtAfterDiscount = total;
    return false;
  }
}

const paidOf = (rows: readonly PaymentTermRow[]): number =>
  rounded(rows.reduce((sum, { paidAmt }) => sum + amountOf(paidAmt), 0));

/** The percentage of a stored discount: the amount's own, where the stored one is that, rounded. */
function shareOf(total: number, percent: number, amount: number): number {
  const exact = total > 0 ? (100 * amount) / total : percent;
  const isRounded = percent === 0 || rounded(exact) === rounded(percent);
  return isRounded && rounded((total * percent) / 100) !== amount ? exact : percent;
}

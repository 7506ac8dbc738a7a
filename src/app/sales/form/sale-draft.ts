import type { NewSaleAnswer, SaleTax } from '../../api/document-records';
import type { CustomerTerm, Id } from '../../api/records';
import { amountOf } from '../../core/values/numbers';
import { convertObjectToArray, type KeyValue } from '../../core/values/records';
import { sameKey } from '../../core/values/same-key';
import type { DocumentCurrency, InCurrency } from '../../documents/form/document-currency';
import type { DocumentLine, DocumentLines, LineRules } from '../../documents/form/document-lines';
import type { MoneyHabits } from '../money/habits';
import { SaleMoney } from '../money/sale-money';
import type { TermRow } from '../money/terms';
import { invoiceTaxes } from '../money/totals';
import type { StoredSale } from './sales-form-kind';

/** The invoice's currency, and the number by which prices are divided where the shop does that. */
export interface InvoiceMoney extends InCurrency {
  divisor?: number;
}

export interface SaleRules<L> extends LineRules<L> {
  /** The amount before prices were divided, in a shop that divides them. */
  undivided?: (line: L) => number;
}

/** The money that follows from an invoice's lines. */
export class SaleDraft<L extends DocumentLine> {
  readonly money: SaleMoney;
  payment_methods: KeyValue[] = [];
  /** The customer of a stored invoice. */
  private storedFor?: Id;
  /** The terms of the stored invoice, while another customer is chosen. */
  private storedTerms?: TermRow[];
  /** Brings back what the customer of the stored invoice was granted beside its terms. */
  private grantAgain?: () => void;
  /** The customer whose terms stand on the form, once they are there. */
  private termsFor?: Id;
  /** The terms of that customer are on their way, or could not be fetched. */
  private areMissing = false;

  /** With `undivided`, the discount is a number by which every price is divided. */
  constructor(
    readonly currency: DocumentCurrency,
    private readonly lines: DocumentLines<L>,
    habits: MoneyHabits,
    undivided?: (line: L) => number,
  ) {
    this.money = new SaleMoney(habits, () => currency.now);
    this.money.undividedTotal = undivided && (() => lines.totalOf(undivided));
  }

  /** The customer may have terms that aren't here, and the user has entered none in their place. */
  get lacksTerms(): boolean {
    return this.areMissing && !this.money.hasOwnTerms;
  }

  get invoiceMoney(): InvoiceMoney {
    const { undividedTotal, disShipObj } = this.money;
    return { ...this.currency.now, divisor: undividedTotal && amountOf(disShipObj.disPer) };
  }

  /** Begins a new invoice, with what the account offers. */
  start(answer: NewSaleAnswer): void {
    this.takeOptions(answer);
    this.money.start();
  }

  /** The stored discount is a share of what the lines come to, whatever the header says of that. */
  load({ header, customer, dues = [], taxes, options, lines }: StoredSale<L>): void {
    const { money } = this;
    this.storedFor = this.termsFor = customer?.id;
    this.takeOptions(options, taxes);
    money.disShipObj.disPer = header.discount_per; // The number may divide the prices of the lines.
    this.lines.showReceiptItemsList(lines(this.invoiceMoney));
    const isWhole = money.undividedTotal?.() === this.lines.totalPrice;
    if (isWhole && amountOf(header.discount_amt) !== 0) {
      // The invoice is older than the dividing of prices: its discount is a percentage still.
      money.undividedTotal = undefined;
      this.lines.receptItemsList = [];
      this.lines.showReceiptItemsList(lines(this.invoiceMoney));
    }
    money.load({ ...header, items_total: this.lines.totalPrice }, dues);
  }

  private takeOptions(answer: NewSaleAnswer, taxes: readonly SaleTax[] = []): void {
    this.payment_methods = convertObjectToArray(answer.payment_methods ?? {});
    this.money.tax_headings = invoiceTaxes(answer.tax_headings ?? [], taxes);
  }

  /**
   * Discount, shipping, terms, and what was entered as paid stay as long as the customer does; those of a
   * stored invoice come back with its customer. True when the terms of this one have to be fetched: those
   * of the former customer go at once, since the answer may take longer than the sale.
   */
  asksTermsOf(customer: Id): boolean {
    const { money, storedFor } = this;
    if (storedFor !== undefined && sameKey(customer, storedFor)) {
      money.paymntTerms = this.storedTerms ?? money.paymntTerms;
      this.storedTerms = undefined;
      this.grantAgain?.();
      this.grantAgain = undefined;
      this.termsFor = customer;
      this.areMissing = false;
      return false;
    }
    const isSame = sameKey(customer, this.termsFor);
    if (isSame && !this.areMissing) {
      return false;
    }
    this.storedTerms ??= storedFor === undefined ? undefined : money.paymntTerms;
    money.hasOwnTerms = false;
    if (!isSame) {
      const grantAgain = money.dropGranted();
      this.grantAgain ??= storedFor === undefined ? undefined : grantAgain;
      money.takeTermsOf();
    }
    this.termsFor = customer;
    this.areMissing = true;
    return true;
  }

  /** Takes the terms that were asked for, unless the user has entered others in the meantime. */
  takeTerms(terms?: readonly CustomerTerm[]): void {
    this.areMissing = !terms;
    if (terms && !this.money.hasOwnTerms) {
      this.money.takeTermsOf(terms);
    }
  }

  /** Brings discount, taxes and terms into line with the invoice's lines. */
  cal_TotalPrice(): void {
    this.money.totalPrice = this.lines.totalPrice;
    this.money.updateSubTotal();
  }

  /** Prices the lines anew, after a change of the divisor. */
  cal_Price_iteration(): void {
    this.lines.cal_Price_iteration();
    this.cal_TotalPrice();
  }
}

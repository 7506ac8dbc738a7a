import type { NewSaleAnswer, SaleTax } from '../../api/document-records';
import type { Id } from '../../api/records';
import { amountOf } from '../../core/values/numbers';
import { convertObjectToArray, type KeyValue } from '../../core/values/records';
import { sameKey } from '../../core/values/same-key';
import type { DocumentCurrency, InCurrency } from '../../documents/form/document-currency';
import type { DocumentLine, DocumentLines, LineRules } from '../../documents/form/document-lines';
import { SaleMoney, type MoneyHabits } from '../money/sale-money';
import { termOfInvoice } from '../money/terms';
import { taxHeading } from './sale-record';
import type { StoredSale } from './sales-form-kind';

/** The invoice's currency, and the number by which prices are divided where the shop does that. */
export interface InvoiceMoney extends InCurrency {
  divisor?: number;
}

export interface SaleRules<L> extends LineRules<L> {
  /** Where prices are divided: the amount before. */
  undivided?: (line: L) => number;
}

/** The money that follows from an invoice's lines. */
export class SaleDraft<L extends DocumentLine> {
  readonly money: SaleMoney;
  payment_methods: KeyValue[] = [];
  private storedFor?: Id;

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

  get invoiceMoney(): InvoiceMoney {
    const { undividedTotal, disShipObj } = this.money;
    return { ...this.currency.now, divisor: undividedTotal && amountOf(disShipObj.disPer) };
  }

  /** What the account offers; the taxes of a stored invoice are ticked. */
  takeOptions(answer: NewSaleAnswer, taxes: readonly SaleTax[] = []): void {
    this.payment_methods = convertObjectToArray(answer.payment_methods ?? {});
    this.money.tax_headings = (answer.tax_headings ?? []).map(row => taxHeading(row, taxes));
  }

  /** The stored discount is a share of what the lines come to, whatever the header says of that. */
  load({ header, customer, dues = [], taxes, options, lines }: StoredSale<L>): void {
    this.storedFor = customer?.id;
    this.takeOptions(options, taxes);
    this.money.disShipObj.disPer = header.discount_per; // It may divide their prices.
    this.lines.showReceiptItemsList(lines(this.invoiceMoney));
    const terms = dues.map(due => termOfInvoice(due, this.currency.now));
    this.money.load({ ...header, items_total: this.lines.totalPrice }, terms);
  }

  /** The stored terms hold payments of this customer, which his usual terms would wipe out. */
  isPaidBy(customer: Id): boolean {
    const isPaid = this.money.paymntTerms.some(({ id, paidAmt }) => id && amountOf(paidAmt) > 0);
    return isPaid && sameKey(customer, this.storedFor);
  }

  /** Discount, taxes and terms follow the lines as they are now. */
  cal_TotalPrice(): void {
    this.money.totalPrice = this.lines.totalPrice;
    this.money.updateSubTotal();
  }

  /** The divisor has changed. */
  cal_Price_iteration(): void {
    this.lines.cal_Price_iteration();
    this.cal_TotalPrice();
  }
}

import type { NewSaleAnswer, SaleTax } from '../../api/document-records';
import type { Figure } from '../../api/records';
import { amountOf } from '../../core/values/numbers';
import { convertObjectToArray, type KeyValue } from '../../core/values/records';
import type { DocumentCurrency, InCurrency } from '../../documents/form/document-currency';
import type { DocumentLine, DocumentLines, LineRules } from '../../documents/form/document-lines';
import { SaleMoney } from '../money/sale-money';
import { invoiceTaxes } from '../money/taxes';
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

  /** With `undivided`, the discount is a number by which every price is divided. */
  constructor(
    readonly currency: DocumentCurrency,
    private readonly lines: DocumentLines<L>,
    newTermPaid: Figure,
    undivided?: (line: L) => number,
  ) {
    this.money = new SaleMoney(newTermPaid, () => currency.now);
    this.money.undividedTotal = undivided && (() => lines.totalOf(undivided));
  }

  get invoiceMoney(): InvoiceMoney {
    const { undividedTotal, disShipObj } = this.money;
    return { ...this.currency.now, divisor: undividedTotal && amountOf(disShipObj.disPer) };
  }

  /** Takes in what the account offers. */
  takeOptions(answer: NewSaleAnswer, taxes: readonly SaleTax[] = []): void {
    this.payment_methods = convertObjectToArray(answer.payment_methods ?? {});
    this.money.tax_headings = invoiceTaxes(answer.tax_headings ?? [], taxes);
  }

  /** The stored discount is a share of what the lines come to, whatever the header says of that. */
  load({ header, dues = [], taxes, options, lines }: StoredSale<L>): void {
    const { money } = this;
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
    money.totalPrice = this.lines.totalPrice;
    money.load(header, dues);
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

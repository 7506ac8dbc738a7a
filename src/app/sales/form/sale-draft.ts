import type { NewSaleAnswer, SaleTax } from '../../api/document-records';
import { amountOf } from '../../core/numbers';
import { convertObjectToArray, type KeyValue } from '../../core/records';
import type { DocumentCurrency } from '../../documents/form/document-currency';
import { SaleMoney, type MoneyHabits } from '../money/sale-money';
import { termOfInvoice } from '../money/terms';
import { SaleLines, type InvoiceMoney, type SaleLine, type SaleRules } from './sale-lines';
import { taxHeading } from './sale-record';
import type { StoredSale } from './sales-kind';

/** The invoice that is being made: its lines, and the money that follows from them. */
export class SaleDraft<L extends SaleLine> {
  readonly lines: SaleLines<L>;
  readonly money: SaleMoney;
  payment_methods: KeyValue[] = [];

  /** With `isDivided`, the discount is a number by which every price is divided. */
  constructor(
    private readonly currency: DocumentCurrency,
    habits: MoneyHabits,
    rules: SaleRules<L>,
    private readonly isDivided = false,
  ) {
    this.lines = new SaleLines(rules, () => this.invoiceMoney);
    this.money = new SaleMoney(habits, () => currency.now);
    if (isDivided) {
      this.money.undividedTotal = () => this.lines.undividedTotal();
    }
  }

  private get invoiceMoney(): InvoiceMoney {
    const divisor = this.isDivided ? amountOf(this.money.disShipObj.disPer) : undefined;
    return { ...this.currency.now, divisor };
  }

  /** What the account offers; the taxes of a stored invoice are ticked. */
  takeOptions(answer: NewSaleAnswer, taxes: readonly SaleTax[] = []): void {
    this.currency.currencyList = answer.currency_list ?? [];
    this.payment_methods = convertObjectToArray(answer.payment_methods ?? {});
    this.money.tax_headings = (answer.tax_headings ?? []).map(row => taxHeading(row, taxes));
  }

  load({ header, currency, dues, lines }: StoredSale<L>): void {
    this.currency.load(header, currency);
    this.money.load(
      header,
      dues.map(due => termOfInvoice(due, this.currency.now)),
    );
    this.takeIn(lines(this.invoiceMoney));
  }

  takeIn(lines: readonly L[]): void {
    this.lines.showReceiptItemsList(lines);
    this.cal_TotalPrice();
  }

  remove(line: L): void {
    this.lines.remove(line);
    this.cal_TotalPrice();
  }

  removeAll(): void {
    this.lines.receptItemsList = [];
    this.cal_TotalPrice();
  }

  /** A figure was typed on a line's card. */
  typed(line: L): void {
    this.lines.typed(line);
    this.cal_TotalPrice();
  }

  /** The currency, its rate or the divisor has changed. */
  cal_Price_iteration(): void {
    this.lines.cal_Price_iteration();
    this.cal_TotalPrice();
  }

  /** Discount, taxes and terms follow when the last step opens. */
  onCurrencyChange(): void {
    this.cal_Price_iteration();
    this.money.updateShippingValue();
  }

  /** In the base currency the shipping amount is what it was, whatever rate is typed. */
  onChange_CurrencyRate(isBase: boolean): void {
    this.cal_Price_iteration();
    if (!isBase) {
      this.money.updateShippingValue();
    }
  }

  private cal_TotalPrice(): void {
    this.money.totalPrice = this.lines.cal_TotalPrice();
  }
}

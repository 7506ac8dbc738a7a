import { Component, inject, Input } from '@angular/core';
import { LoginUserSessionProvider } from '../../core/session/session';
import { TextPipe, Texts, type TextKey } from '../../core/texts';
import { currencySymbol } from '../../core/values/currency';
import { amountOf } from '../../core/values/numbers';
import { MoneyPipe } from '../../ui/pipes';
import type { SaleDetail, SaleFigures } from './sale-figures';

/** How a business names the figures of an invoice. Those that end in "(In" go on with the currency. */
export interface SaleCaptions {
  payable: TextKey;
  itemsTotal: TextKey;
  discountPercent: TextKey;
  /** The caption of the discount in a shop whose sales form divides prices. */
  divisor?: TextKey;
  discount: TextKey;
  afterDiscount: TextKey;
  tax: TextKey;
  shipping: TextKey;
  days: TextKey;
  amount: TextKey;
  paid: TextKey;
}

export const JEWELS_CAPTIONS: SaleCaptions = {
  payable: 'Payable Amount',
  itemsTotal: 'Items Total Amount',
  discountPercent: 'Discount (In %)',
  divisor: 'Divide by',
  discount: 'Discount (In',
  afterDiscount: 'Balance After Discount',
  tax: 'Tax Amount (In',
  shipping: 'Shipping Amount (In',
  days: 'Term (days)',
  amount: 'Amount (In',
  paid: 'Paid (In',
};

/** The money of an invoice, from what the items cost to what is still due. */
@Component({
  selector: 'sales-info',
  templateUrl: './sales-info.html',
  imports: [MoneyPipe, TextPipe],
})
export class SalesInfo {
  private readonly texts = inject(Texts);
  private readonly isDivided = inject(LoginUserSessionProvider).permission_dsc_ele_theme() === 1;

  @Input({ required: true }) sale!: SaleDetail<unknown> & { figures: SaleFigures };
  @Input({ required: true }) captions!: SaleCaptions;
  protected readonly amountOf = amountOf;

  protected get discountPer(): TextKey {
    const { divisor, discountPercent } = this.captions;
    return this.isDivided && divisor ? divisor : discountPercent;
  }

  protected inCurrency(caption: TextKey): string {
    const symbol = currencySymbol(this.sale.currency.unicode);
    return `${this.texts._translateLang(caption)} ${symbol})`;
  }
}

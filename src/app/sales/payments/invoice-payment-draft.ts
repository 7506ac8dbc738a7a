import type { Currency, Figure } from '../../api/records';
import { amountOf, twoDecimals, wholeOrTwoDecimals } from '../../core/numbers';
import { isBlank } from '../../core/records';
import type { TextKey } from '../../core/texts';

/**
 * A payment while it is entered. The same amount stands in it twice, in the payment's currency and
 * in the base currency. Either follows the other once that is typed; at a rate that is no rate it
 * stays as it was.
 */
export class PaymentDraft {
  selectedCurrencyCode = '';
  exchange_rate: Figure = '1';
  selectedPaymentMethod = '';
  paymentType: 'cr' | 'dr' = 'cr';
  amount_pay = '';
  amount_in_base: Figure = '';
  description = '';

  /** The amount in the base currency stays. */
  onCurrencyChange({ currency_code, rate }: Currency): void {
    this.selectedCurrencyCode = currency_code;
    this.exchange_rate = rate;
    this.onBaseCurrencyChange();
  }

  onRateChange(): void {
    this.amount_in_base = this.inBase(wholeOrTwoDecimals);
  }

  onAmountChange(): void {
    this.amount_in_base = this.inBase(twoDecimals);
  }

  onBaseCurrencyChange(): void {
    const rate = amountOf(this.exchange_rate);
    if (isBlank(this.amount_in_base)) {
      this.amount_pay = '';
    } else if (rate > 0) {
      this.amount_pay = twoDecimals(amountOf(this.amount_in_base) * rate);
    }
  }

  /** Why it can't be saved. */
  get refusal(): TextKey | undefined {
    if (!(amountOf(this.exchange_rate) > 0)) {
      return 'Please enter exchange rate!';
    }
    if (!this.selectedPaymentMethod) {
      return 'Please select payment method!';
    }
    return amountOf(this.amount_pay) ? undefined : 'Please enter right payment!';
  }

  private inBase(written: (amount: number) => Figure): Figure {
    const rate = amountOf(this.exchange_rate);
    if (isBlank(this.amount_pay)) {
      return '';
    }
    return rate > 0 ? written(amountOf(this.amount_pay) / rate) : this.amount_in_base;
  }
}

import type { Currency, Figure } from '../../api/records';
import type { TextKey } from '../../core/texts';
import {
  amountOf,
  rateOf,
  twoDecimals,
  unrounded,
  wholeOrTwoDecimals,
} from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';

/** The shop's currencies, each with its units for one of the currency that the invoice is in. */
export function paymentCurrencies(code: string, list: readonly Currency[]): Currency[] {
  const own = list.find(({ currency_code }) => currency_code === code);
  return list.map(one => ({
    ...one,
    rate: one === own ? 1 : unrounded(amountOf(one.rate) / rateOf(own?.rate)),
  }));
}

/**
 * A payment while it is entered. The same amount stands in it twice: in the payment's currency, and in
 * the invoice's, which is its base. One follows from the other; without a rate it is left empty.
 */
export class PaymentDraft {
  selectedCurrencyCode = '';
  exchange_rate: Figure = '1';
  selectedPaymentMethod = '';
  paymentType: 'cr' | 'dr' = 'cr';
  amount_pay: Figure = '';
  amount_in_base: Figure = '';
  description = '';

  /** Another currency keeps the amount in the base currency. */
  onCurrencyChange({ currency_code, rate }: Currency): void {
    this.selectedCurrencyCode = currency_code;
    this.exchange_rate = rate;
    this.onBaseCurrencyChange();
  }

  /** Another rate keeps the payment's amount, if there is one. */
  onRateChange(): void {
    if (isBlank(this.amount_pay)) {
      this.onBaseCurrencyChange();
    } else {
      this.onAmountChange(wholeOrTwoDecimals);
    }
  }

  onAmountChange(written: (amount: number) => Figure = twoDecimals): void {
    const { amount_pay: amount, rate } = this;
    this.amount_in_base = isBlank(amount) || !rate ? '' : written(amountOf(amount) / rate);
  }

  onBaseCurrencyChange(): void {
    const { amount_in_base: amount, rate } = this;
    this.amount_pay = isBlank(amount) || !rate ? '' : twoDecimals(amountOf(amount) * rate);
  }

  /** Why the payment can't be saved. */
  get refusal(): TextKey | undefined {
    if (!this.rate) {
      return 'Please enter exchange rate!';
    }
    if (!this.selectedPaymentMethod) {
      return 'Please select payment method!';
    }
    return amountOf(this.amount_pay) ? undefined : 'Please enter right payment!';
  }

  /** The rate, or 0 where it is none. */
  private get rate(): number {
    return Math.max(0, amountOf(this.exchange_rate));
  }
}

import type { Currency, Figure } from '../../api/records';
import type { TextKey } from '../../core/texts';
import { amountOf, twoDecimals, unrounded, wholeOrTwoDecimals } from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';

/**
 * The currencies in which an invoice can be paid, each with its units for one of the invoice's: the
 * list has them for one of the shop's `base` currency. Without a usable rate it is left to the user.
 */
export function paymentCurrencies(
  invoice: Pick<Currency, 'currency_code' | 'unicode'>,
  base: string,
  list: readonly Currency[],
): Currency[] {
  const { currency_code: code } = invoice;
  const listed = list.find(({ currency_code }) => currency_code === code);
  const own = code === base ? 1 : amountOf(listed?.rate);
  const rateOf = ({ currency_code, rate }: Currency): Figure => {
    if (currency_code === code) {
      return 1;
    }
    if (own === 1) {
      return rate;
    }
    return own > 0 ? unrounded(amountOf(rate) / own) || '' : '';
  };
  return [...list, ...(listed || !code ? [] : [{ ...invoice, rate: 1 }])].map(currency => ({
    ...currency,
    rate: rateOf(currency),
  }));
}

/** The amounts behind the two texts, of which one was worked out at this rate. */
interface Worked {
  texts: Record<'amount_pay' | 'amount_in_base', Figure>;
  pay: number;
  base: number;
  rate: Figure;
}

/**
 * A payment while it is entered. The same amount stands in it twice, in the payment's currency and
 * in the invoice's, which is its base. Either follows the other once that is typed; at a rate that is no rate it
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
  /** The two amounts before they are rounded; one that can't follow yet is unknown. */
  private pay?: number;
  private base?: number;
  /** What a field was last given. Who types there and takes it back has changed nothing. */
  private readonly given: Partial<Record<'amount_pay' | 'amount_in_base', Worked>> = {};

  /** Another currency keeps the amount in the base currency; the other one waits for its rate. */
  onCurrencyChange({ currency_code, rate }: Currency): void {
    this.selectedCurrencyCode = currency_code;
    this.exchange_rate = rate;
    if (this.base !== undefined) {
      this.pay = undefined;
      this.amount_pay = '';
    }
    this.follow('base');
  }

  /** Another rate keeps the amount in the payment's currency. */
  onRateChange(): void {
    this.follow('pay', wholeOrTwoDecimals);
  }

  onAmountChange(): void {
    if (!this.isTakenBack('amount_pay')) {
      this.pay = typed(this.amount_pay);
      this.base = undefined;
      this.follow('pay');
    }
  }

  onBaseCurrencyChange(): void {
    if (!this.isTakenBack('amount_in_base')) {
      this.base = typed(this.amount_in_base);
      this.pay = undefined;
      this.follow('base');
    }
  }

  /** Whether the field says what it was given, and the amounts are as exact as they were. */
  private isTakenBack(field: 'amount_pay' | 'amount_in_base'): boolean {
    const given = this.given[field];
    if (given?.rate !== this.exchange_rate || given.texts[field] !== this[field]) {
      return false;
    }
    Object.assign(this, given.texts);
    this.pay = given.pay;
    this.base = given.base;
    return true;
  }

  /** There is no money to give back, or no more: what was entered as a refund isn't a payment. */
  takeNothingBack(): void {
    if (this.paymentType === 'dr') {
      this.paymentType = 'cr';
      this.pay = this.base = undefined;
      this.follow('pay');
    }
  }

  /** Why the payment can't be saved. */
  get refusal(): TextKey | undefined {
    if (!(amountOf(this.exchange_rate) > 0)) {
      return 'Please enter exchange rate!';
    }
    if (!this.selectedPaymentMethod) {
      return 'Please select payment method!';
    }
    return amountOf(this.amount_pay) ? undefined : 'Please enter right payment!';
  }

  /** `leads` names the amount that stays where both are known. */
  private follow(leads: 'pay' | 'base', written: (amount: number) => Figure = twoDecimals): void {
    const { pay, base } = this;
    const rate = amountOf(this.exchange_rate);
    if (pay === undefined && base === undefined) {
      this.amount_pay = this.amount_in_base = '';
    } else if (rate > 0 && pay !== undefined && (leads === 'pay' || base === undefined)) {
      this.base = pay / rate;
      this.amount_in_base = written(this.base);
      this.give('amount_in_base', pay, this.base);
    } else if (rate > 0 && base !== undefined) {
      this.pay = base * rate;
      this.amount_pay = twoDecimals(this.pay);
      this.give('amount_pay', this.pay, base);
    }
  }

  private give(field: 'amount_pay' | 'amount_in_base', pay: number, base: number): void {
    const { amount_pay, amount_in_base, exchange_rate: rate } = this;
    this.given[field] = { texts: { amount_pay, amount_in_base }, pay, base, rate };
  }
}

const typed = (amount: Figure): number | undefined =>
  isBlank(amount) ? undefined : amountOf(amount);

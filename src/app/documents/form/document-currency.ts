import type { Currency, CurrencyRow, Figure } from '../../api/records';
import { amountOf, rateOf, rounded, twoDecimals } from '../../core/values/numbers';

/** A currency with its rate: its units for one of the base currency. */
export interface InCurrency {
  code: string;
  rate: number;
}

/** The same amount in another currency; without a usable rate it stays as it is. */
export function converted(amount: number, from: InCurrency, to: InCurrency): number {
  return from.rate > 0 && to.rate > 0 ? (amount / from.rate) * to.rate : amount;
}

/** A document's price in the base currency; without a usable rate it is its own base. */
export function inBase(price: Figure, { rate }: InCurrency): number {
  return amountOf(price) / rateOf(rate);
}

/** A stored price for its field: with two decimals, unless it was saved with more. */
export function storedPrice(stored: Figure): string {
  const price = amountOf(stored);
  return price === rounded(price) ? twoDecimals(price) : String(price);
}

/** The currency of a document that is being made. */
export class DocumentCurrency {
  currencyList: CurrencyRow[] = [];
  selectedCurrencyCode = '';
  /** The list's rate, or what the user typed. */
  currencyRate: Figure = '';
  currencyUniCode = '';

  get now(): InCurrency {
    return { code: this.selectedCurrencyCode, rate: amountOf(this.currencyRate) };
  }

  /** As a stored document has it, with its own rate. Where it has no symbol, the list has. */
  load(
    { currency_code, rate }: { currency_code: string; rate: Figure },
    currency?: Partial<Currency>,
  ): void {
    this.choose(currency_code);
    this.selectedCurrencyCode = currency_code;
    this.currencyRate = rate;
    this.currencyUniCode = currency?.unicode ?? this.currencyUniCode;
  }

  /** With the rate that the list has for it. A code that is not in the list changes nothing. */
  choose(code: string): void {
    const chosen = this.currencyList.findLast(({ Currency }) => Currency.currency_code === code);
    if (chosen) {
      this.selectedCurrencyCode = code;
      this.currencyRate = chosen.Currency.rate;
      this.currencyUniCode = chosen.Currency.unicode;
    }
  }
}

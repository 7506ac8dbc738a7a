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

/** A document's price in the base currency; without a usable rate the price stays as it is. */
export function inBase(price: Figure, { rate }: InCurrency): number {
  return amountOf(price) / rateOf(rate);
}

/** A stored price for its field: with two decimals, unless it was saved with more. */
export function storedPrice(stored: Figure): string {
  const price = amountOf(stored);
  return price === rounded(price) ? twoDecimals(price) : String(price);
}

/** A list in which the document's own currency can be chosen, with the document's rate. */
function offering(own: Currency, list: readonly CurrencyRow[]): CurrencyRow[] {
  const isOwn = ({ Currency }: CurrencyRow) => Currency.currency_code === own.currency_code;
  return list.some(isOwn) || !own.currency_code
    ? list.map(row => (isOwn(row) ? { Currency: own } : row))
    : [...list, { Currency: own }];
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

  /** A new document is in the shop's own currency, if the list has that. */
  start(list: CurrencyRow[], base: Pick<Currency, 'currency_code'>): void {
    this.currencyList = list;
    this.choose(base.currency_code);
  }

  /**
   * A stored document keeps its own rate, also when its currency is chosen again. A symbol that the
   * document lacks comes from the list.
   */
  load(
    list: CurrencyRow[],
    { currency_code, rate }: { currency_code: string; rate: Figure },
    currency?: Partial<Currency>,
  ): void {
    const listed = list.find(({ Currency }) => Currency.currency_code === currency_code);
    const unicode = currency?.unicode ?? listed?.Currency.unicode ?? '';
    this.currencyList = offering({ currency_code, rate, unicode }, list);
    this.selectedCurrencyCode = currency_code;
    this.currencyRate = rate;
    this.currencyUniCode = unicode;
  }

  /** Takes a currency with the list's rate. A code that is not in the list changes nothing. */
  choose(code: string): void {
    const chosen = this.currencyList.findLast(({ Currency }) => Currency.currency_code === code);
    if (chosen) {
      this.selectedCurrencyCode = code;
      this.currencyRate = chosen.Currency.rate;
      this.currencyUniCode = chosen.Currency.unicode;
    }
  }
}

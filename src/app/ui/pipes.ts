import { inject, Pipe, type PipeTransform } from '@angular/core';
import { LoginUserSessionProvider } from '../core/session/session';
import { currencySymbol } from '../core/values/currency';
import { shownDate } from '../core/values/dates';
import { thousands_separators } from '../core/values/numbers';
import { joined } from '../core/values/records';

type Amount = number | string | null | undefined;

/** Writes 1234567.5 as "12,34,567.5". */
@Pipe({ name: 'grouped' })
export class GroupedPipe implements PipeTransform {
  transform(amount: Amount): string {
    return thousands_separators(amount);
  }
}

/** A currency's `unicode` as its symbol. */
@Pipe({ name: 'symbol' })
export class SymbolPipe implements PipeTransform {
  transform(unicode: string | null | undefined): string {
    return currencySymbol(unicode);
  }
}

/**
 * The amount as it is, after the symbol of the base currency, or of the one whose `unicode` is
 * given: {{ price | money }}, {{ due | grouped | money: currency.unicode }}.
 */
@Pipe({ name: 'money' })
export class MoneyPipe implements PipeTransform {
  private readonly base = inject(LoginUserSessionProvider).baseCurrency.unicode;

  transform(amount: Amount, unicode = this.base): string {
    return `${currencySymbol(unicode)}\u00a0${amount ?? ''}`;
  }
}

/** {{ [stock_no, category_name] | joined }}: names of which any may be missing. */
@Pipe({ name: 'joined' })
export class JoinedPipe implements PipeTransform {
  transform(names: readonly (string | null | undefined)[]): string {
    return joined(...names);
  }
}

/** Writes "2024-3-05" as "05/Mar/2024". */
@Pipe({ name: 'day' })
export class DayPipe implements PipeTransform {
  transform(date: string | null | undefined): string {
    return shownDate(date);
  }
}

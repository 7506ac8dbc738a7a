import type { TextKey } from '../../core/texts';
import { isLater, shownDate } from '../../core/values/dates';

/** Days as the server takes them. An empty text is no bound. */
export interface DateBounds {
  from: string;
  to: string;
}

/** Why a day can't be a bound: a text, and the day that ends it. */
export interface DateRefusal {
  text: TextKey;
  day: string;
}

/** `last` is the last day that can be chosen at all. */
export function dateRefusal(
  { from, to }: DateBounds,
  bound: keyof DateBounds,
  day: string,
  last?: string,
): DateRefusal | undefined {
  if (last && isLater(day, last)) {
    return { text: 'Date must be less or equal to Today.', day: '' };
  }
  if (bound === 'from' && to && isLater(day, to)) {
    return { text: "'From Date' must be less or equal to ", day: shownDate(to) };
  }
  if (bound === 'to' && from && isLater(from, day)) {
    return { text: "'To Date' must be greater or equal to ", day: shownDate(from) };
  }
  return undefined;
}

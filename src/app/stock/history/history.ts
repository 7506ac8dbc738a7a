import type { Figure } from '../../api/records';
import { clockIn, getMonthInMMM, getWeakName } from '../../core/values/dates';
import { amountOf, rounded } from '../../core/values/numbers';

/** A time as "Monday Mar 04 2019,23:35", in the user's time zone; the server writes in UTC. */
export function historyTime(utc: string | null, zone: string): string {
  const clock = clockIn(zone, utc);
  if (!clock) {
    return '';
  }
  const weekday = getWeakName(clock.getUTCDay()) ?? '';
  const month = getMonthInMMM(clock.getUTCMonth() + 1) ?? '';
  const [date = '', time = ''] = clock.toISOString().split('T');
  return `${weekday} ${month} ${date.slice(8)} ${date.slice(0, 4)},${time.slice(0, 5)}`;
}

/** The quantities that an entry moved: pieces, then weights. */
export interface Movement {
  moved: (Figure | null)[];
  /** Whether the quantity is added to the balance, taken off it, or leaves it as it is. */
  effect: 1 | -1 | 0;
  /** The colour of the entry: what went out is "bad". */
  tone: 'good' | 'bad' | '';
}

/**
 * The balance after `movement`. Weights have three decimals. They are rounded each time, or the
 * noise in their last digits would add up.
 */
export function balanceAfter({ moved, effect }: Movement, balance: readonly number[]): number[] {
  return moved.map((quantity, index) =>
    rounded((balance[index] ?? 0) + effect * amountOf(quantity), 3),
  );
}

/** The quantity, with a "-" before what went out. */
export function signed(quantity: Figure | null, { tone }: Movement): string {
  return `${tone === 'bad' && amountOf(quantity) > 0 ? '-' : ''}${quantity ?? ''}`;
}

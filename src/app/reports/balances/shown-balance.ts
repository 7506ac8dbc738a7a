import type { Figure } from '../../api/records';
import { amountOf } from '../../core/values/numbers';

export interface ShownBalance {
  /** The balance as it was sent, less its sign. */
  amount: string;
  /** Unset when the balance is not known. */
  cr_dr?: 'Cr' | 'Dr';
}

/** Above zero a customer has a credit; a settled account counts as a debit. */
export function shownBalance(balance: Figure | null | undefined): ShownBalance {
  return balance === null || balance === undefined
    ? { amount: '0' }
    : { amount: String(balance).replace('-', ''), cr_dr: amountOf(balance) > 0 ? 'Cr' : 'Dr' };
}

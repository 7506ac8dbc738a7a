import type { Figure } from '../../api/records';

/** What businesses do differently with the money of a sale. */
export interface MoneyHabits {
  /** The amount that a new term shows as paid. */
  newTermPaid: Figure;
  /** The shipping amount follows a change of currency on a new invoice, too. */
  shippingFollows: boolean;
}

export const JEWELS_MONEY: MoneyHabits = { newTermPaid: '0', shippingFollows: false };
export const GEMS_MONEY: MoneyHabits = { newTermPaid: '', shippingFollows: true };

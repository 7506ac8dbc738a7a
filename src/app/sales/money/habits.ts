import type { Figure } from '../../api/records';

/** What businesses do differently with the money of a sale. */
export interface MoneyHabits {
  /** The amount that a new term shows as paid. */
  newTermPaid: Figure;
}

export const JEWELS_MONEY: MoneyHabits = { newTermPaid: '0' };
export const GEMS_MONEY: MoneyHabits = { newTermPaid: '' };

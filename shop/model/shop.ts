import { Users } from './users';

export interface ShopOptions {
  /** The day on which the shop opens, as 2024-03-05, in place of the real one. */
  today?: string;
  /** A version of the app that is offered to its users. */
  newVersion?: string;
}

/** One business with all that is in it. Every answer is worked out from here. */
export class Shop {
  readonly users = new Users();

  constructor(readonly options: ShopOptions = {}) {}
}

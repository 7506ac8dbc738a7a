import type { Shop } from '../model/shop';
import type { User } from '../model/users';
import type { Sent } from './sent';

/** What an endpoint works with. */
export interface Ask {
  shop: Shop;
  query: Sent;
  form: Sent;
  /** The shop's address, as "http://localhost:4300/api", for those of pictures and files. */
  address: string;
  user: User;
  /** The token of this login. */
  token: string;
}

/** Answers by method and path. An answer is a success; whoever can't give one throws a `Refusal`. */
export type Endpoints<A = Ask> = Record<string, (ask: A) => object>;

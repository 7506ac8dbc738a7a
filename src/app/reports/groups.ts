import type { Category, Id, Stone } from '../api/records';
import { asSent, type Loose } from './figures';

/** A category or a stone: what the reports add up by. */
export interface Group {
  /** The group's id; empty where the server gave none. */
  id: Id;
  name: string;
}

export function categoryOf({ Category }: Loose<{ Category: Category }>): Group {
  return { id: Category?.id ?? '', name: asSent(Category?.category_name) };
}

export function stoneOf({ Stone }: Loose<{ Stone: Stone }>): Group {
  return { id: Stone?.id ?? '', name: asSent(Stone?.stone) };
}

import type { Clock } from './clock';
import type { Item } from './items';
import { isNegative, isSame, minus, NOTHING, plus, total, type Quantity } from './quantity';
import { Refusal } from './refusal';
import type { User } from './users';

export type Place =
  'outside' | 'stock' | 'customer' | 'sold' | 'set' | 'lost' | 'broken' | 'repair';

/**
 * Where goods are. With a customer, and sold, they are `on` the line of an approval or a sale; a gem
 * is set in a piece of jewellery.
 */
export interface Spot {
  place: Place;
  on?: number;
}

export interface Holding extends Spot {
  quantity: Quantity;
}

export interface Move {
  item: Item;
  quantity: Quantity;
  from: Spot;
  to: Spot;
  /** The document line or the piece that causes the move. */
  cause?: number;
  remarks?: string;
}

export interface Movement extends Move {
  id: number;
  time: string;
  user: User;
}

/** What became of the goods that went out on a document line. */
export interface Fate {
  /** The part that is still with the customer. */
  open: Quantity;
  returned: Quantity;
  /** The part that was sold out of an approval. */
  sold: Quantity;
}

/** What must be there. Weights of silver follow from its pieces, and stones are rarely counted. */
const COUNTED = { jewellery: 'pcs', silver: 'pcs', gems: 'wt' } as const;
const GONE: Partial<Record<Place, string>> = {
  stock: 'is not in stock.',
  customer: 'is no longer on approval.',
  sold: 'is already returned.',
};

/** Whether a quantity is worth a move. */
export function isAny(item: Item, quantity: Quantity): boolean {
  return quantity[COUNTED[item.business]] > 0;
}

/** Where all goods are, and how they came there. */
export class Goods {
  private readonly held = new Map<number, Holding[]>();
  private readonly past = new Map<number, Movement[]>();
  /** The moves of a change that is under way. */
  private open?: Movement[];

  constructor(
    private readonly clock: Clock,
    private readonly newId: () => number,
  ) {}

  /** What is at a place. `on` names one line of a customer or a sale; without it, all count. */
  at(item: Item, place: Place, on?: number): Quantity {
    return total(
      this.holdings(item, place).filter(holding => on === undefined || holding.on === on),
    );
  }

  /** Whether any of the item is at a place; `on` names one line of a customer or a sale. */
  has(item: Item, place: Place, on?: number): boolean {
    return isAny(item, this.at(item, place, on));
  }

  /** The places where something of the item is, line by line, oldest first. */
  holdings(item: Item, place: Place): Holding[] {
    return (this.held.get(item.id) ?? []).filter(
      holding => holding.place === place && isAny(item, holding.quantity),
    );
  }

  /** The item's movements, oldest first. */
  history(item: Item): readonly Movement[] {
    return this.past.get(item.id) ?? [];
  }

  fate(item: Item, line: number): Fate {
    // What a line does itself is neither a return nor a sale: it is changed or cancelled.
    const others = this.history(item).filter(({ cause }) => cause !== line);
    const moved = (place: Place) => {
      const away = others.filter(({ from, to }) => from.on === line && to.place === place);
      const back = others.filter(({ from, to }) => to.on === line && from.place === place);
      return minus(total(away), total(back));
    };
    return {
      open: plus(this.at(item, 'customer', line), this.at(item, 'sold', line)),
      returned: moved('stock'),
      sold: moved('sold'),
    };
  }

  /** Where the goods on a document line came from. */
  origins(item: Item, line: number): Holding[] {
    const origins: Holding[] = [];
    for (const { from, to, quantity } of this.history(item).filter(({ cause }) => cause === line)) {
      if (to.on === line) {
        book(origins, from, plus, quantity);
      } else {
        book(origins, to, minus, quantity);
      }
    }
    return origins.filter(({ quantity }) => isAny(item, quantity));
  }

  /** The one way in which goods change their place. What isn't there is refused. */
  move(user: User, move: Move): void {
    const { item, from } = move;
    let { quantity } = move;
    if (isNegative(quantity)) {
      throw new Refusal(`${item.number}: no quantity can be below 0.`);
    }
    if (from.place !== 'outside') {
      const there = this.at(item, from.place, from.on);
      const unit = COUNTED[item.business];
      if (there[unit] < quantity[unit]) {
        const rest = there[unit] > 0 ? 'is not there in that quantity.' : undefined;
        throw new Refusal(`${item.number} ${rest ?? GONE[from.place] ?? 'is not there.'}`);
      }
      if (item.business === 'gems') {
        quantity = { ...quantity, pcs: Math.min(quantity.pcs, there.pcs) };
      }
    }
    const movement = { ...move, quantity, id: this.newId(), time: this.clock.now, user };
    this.shift(movement, 1);
    this.past.set(item.id, [...this.history(item), movement]);
    this.open?.push(movement);
  }

  /** Makes all moves of a change or, when one of them is refused, none. */
  together<T>(change: () => T): T {
    if (this.open) {
      return change();
    }
    this.open = [];
    try {
      return change();
    } catch (refusal) {
      for (const movement of this.open.reverse()) {
        this.shift(movement, -1);
        this.past.set(movement.item.id, this.history(movement.item).slice(0, -1));
      }
      throw refusal;
    } finally {
      this.open = undefined;
    }
  }

  private shift({ item, quantity, from, to }: Movement, direction: 1 | -1): void {
    const holdings = this.held.get(item.id) ?? [];
    book(holdings, from, direction === 1 ? minus : plus, quantity);
    book(holdings, to, direction === 1 ? plus : minus, quantity);
    this.held.set(
      item.id,
      holdings.filter(({ quantity: left }) => !isSame(left, NOTHING)),
    );
  }
}

function book(holdings: Holding[], { place, on }: Spot, by: typeof plus, quantity: Quantity): void {
  const holding = holdings.find(other => other.place === place && other.on === on);
  if (holding) {
    holding.quantity = by(holding.quantity, quantity);
  } else {
    holdings.push({ place, on, quantity: by(NOTHING, quantity) });
  }
}

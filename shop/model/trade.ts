import type { Customer } from './customers';
import {
  droppedLines,
  unlike,
  type DocumentLine,
  type Documents,
  type Draft,
  type Kind,
  type ShopDocument,
} from './documents';
import { isAny, type Goods, type Holding, type Spot } from './goods';
import type { Item } from './items';
import { least, minus, plus, type Quantity } from './quantity';
import { Refusal, refuse } from './refusal';
import type { StockChecks } from './stock-checks';
import type { User } from './users';

/** A line that moves goods. */
type GoodsLine = DocumentLine & { item: Item };

const STOCK: Spot = { place: 'stock' };
/** Where the goods of a line are while the document holds. A quotation moves none. */
const HELD_AT: Partial<Record<Kind, (line: DocumentLine) => Spot>> = {
  sale: ({ id }) => ({ place: 'sold', on: id }),
  approval: ({ id }) => ({ place: 'customer', on: id }),
  return: () => STOCK,
};

/** What documents do to the goods. */
export class Trade {
  constructor(
    private readonly goods: Goods,
    private readonly documents: Documents,
    private readonly stockChecks: StockChecks,
    private readonly newId: () => number,
  ) {}

  /**
   * Saves a new document or the new state of one. Lines that have changed give their goods back
   * first; what was returned or sold on in the meantime stays on the document.
   */
  save(user: User, draft: Draft): ShopDocument {
    const stored = draft.id ? this.documents.withId(draft.id) : undefined;
    if (stored?.isCancelled) {
      throw new Refusal(`${stored.number} is cancelled.`);
    }
    const before = goodsLines(stored);
    const isStored = (id: number) => stored?.lines.some(line => line.id === id);
    const document: ShopDocument = {
      ...draft,
      id: stored?.id ?? this.newId(),
      number: stored?.number ?? this.documents.nextNumber(draft.business, draft.kind),
      isCancelled: false,
      lines: draft.lines.map(line => ({ ...line, id: isStored(line.id) ? line.id : this.newId() })),
    };
    this.goods.together(() => {
      const changed = unlike(before, document.lines);
      for (const line of changed) {
        this.undo(user, document.kind, line);
      }
      const dropped = droppedLines(before, document.lines);
      const movedOn = dropped.map(line => ({ ...line, quantity: this.movedOn(line) }));
      document.lines.push(...movedOn.filter(({ item, quantity }) => isAny(item, quantity)));
      const refusals = unlike(goodsLines(document), before).flatMap(line =>
        this.deliver(user, document, line),
      );
      refuse(...refusals);
      for (const { item } of changed) {
        this.clearCancelled(user, item);
      }
    });
    this.documents.put(document);
    return document;
  }

  /** Everything comes back that is still with the customer. */
  cancel(user: User, document: ShopDocument): void {
    if (document.isCancelled) {
      throw new Refusal(`${document.number} is already cancelled.`);
    }
    for (const line of goodsLines(document)) {
      const { item, id: cause } = line;
      if (document.kind === 'sale') {
        this.unsell(user, line);
      }
      const from = HELD_AT[document.kind]?.(line) ?? STOCK;
      const quantity = this.goods.fate(item, cause).open;
      if (isAny(item, quantity)) {
        this.goods.move(user, { item, quantity, from, to: STOCK, cause });
      }
    }
    document.isCancelled = true;
  }

  /** What was sold out of approvals comes back by way of them, or it would stay sold there. */
  private unsell(user: User, line: GoodsLine): void {
    const { item, id: cause } = line;
    const lent = this.goods
      .origins(item, cause)
      .filter(({ place }) => place === 'customer')
      .map(({ place, on }) => ({ place, on, before: this.goods.at(item, place, on) }));
    if (lent.length === 0) {
      return;
    }
    this.undo(user, 'sale', line);
    for (const { place, on, before } of lent) {
      const quantity = minus(this.goods.at(item, place, on), before);
      if (isAny(item, quantity)) {
        this.goods.move(user, { item, quantity, from: { place, on }, to: STOCK, cause });
      }
    }
  }

  /** Takes back what a customer had on approval. */
  takeBack(user: User, { id, item }: Pick<GoodsLine, 'id' | 'item'>, quantity: Quantity): void {
    this.goods.move(user, { item, quantity, from: { place: 'customer', on: id }, to: STOCK });
  }

  /** What a customer has of an item on approval, or anybody when none is named, line by line. */
  onApproval(item: Item, customer?: Pick<Customer, 'id'>): Holding[] {
    return this.goods
      .holdings(item, 'customer')
      .filter(({ on }) => !customer || this.documents.ofLine(on)?.customer.id === customer.id);
  }

  /** Whether some of an item is in stock, or on approval with the customer who is to buy it. */
  isForSale(item: Item, customer?: Pick<Customer, 'id'>): boolean {
    return this.goods.has(item, 'stock') || this.onApproval(item, customer).length > 0;
  }

  /** Moves on into the stock what an invoice gives back to an approval that is cancelled since. */
  private clearCancelled(user: User, item: Item): void {
    for (const { place, on, quantity } of this.goods.holdings(item, 'customer')) {
      if (this.documents.ofLine(on)?.isCancelled) {
        this.goods.move(user, { item, quantity, from: { place, on }, to: STOCK, cause: on });
      }
    }
  }

  private movedOn({ id, item }: GoodsLine): Quantity {
    const { returned, sold } = this.goods.fate(item, id);
    return plus(returned, sold);
  }

  /** Brings the goods of a line to where the document says, or tells why not. */
  private deliver(user: User, document: ShopDocument, line: GoodsLine): string[] {
    const { id, item } = line;
    const to = HELD_AT[document.kind]?.(line);
    const lock = to && to !== STOCK ? this.stockChecks.locking(item) : undefined;
    if (lock) {
      return [`${item.number} is locked by the stock check "${lock.name}".`];
    }
    const movedOn = this.movedOn(line);
    if (isAny(item, minus(movedOn, line.quantity))) {
      return [`${item.number}: more than that is already returned or sold.`];
    }
    if (document.kind === 'sale' && this.isNoLongerOut(line)) {
      return [`${item.number} is no longer on approval.`];
    }
    let wanted = minus(line.quantity, movedOn);
    try {
      this.sources(document, line).forEach((from, place, { length }) => {
        const there = this.goods.at(item, from.place, from.on);
        // The last one gives what is still missing, or refuses. Silver may weigh more than was lent.
        const isLast =
          place === length - 1 || (item.business === 'silver' && there.pcs === wanted.pcs);
        const quantity = isLast ? wanted : least(wanted, there);
        if (to && (isAny(item, quantity) || quantity.pcs > 0)) {
          this.goods.move(user, { item, quantity, from, to, cause: id });
          wanted = minus(wanted, quantity);
        }
      });
      return [];
    } catch (refusal) {
      if (refusal instanceof Refusal) {
        return refusal.errors;
      }
      throw refusal;
    }
  }

  /** Goods that were to be sold from approvals have been returned or sold meanwhile. */
  private isNoLongerOut({ item, takes = [] }: GoodsLine): boolean {
    const isOut = (on: number) => isAny(item, this.goods.at(item, 'customer', on));
    return takes.length > 0 && !takes.some(isOut);
  }

  private sources({ kind, customer }: ShopDocument, { item, takes = [] }: GoodsLine): Spot[] {
    switch (kind) {
      case 'sale': {
        // A piece is in one place; for other goods the form says which approvals it sells from.
        const lent = this.onApproval(item, customer).map(({ on = 0 }) => on);
        const lines = item.business === 'jewellery' ? lent : takes.filter(on => lent.includes(on));
        return [...lines.map((on): Spot => ({ place: 'customer', on })), STOCK];
      }
      case 'approval':
        return [STOCK];
      case 'return':
        return [{ place: 'sold', on: takes[0] ?? 0 }];
      case 'quotation':
        return [];
    }
  }

  /** Moves goods back to where the line took them from, newest first. */
  private undo(user: User, kind: Kind, line: GoodsLine): void {
    const { id, item } = line;
    const spot = HELD_AT[kind]?.(line);
    let left = kind === 'return' ? line.quantity : this.goods.fate(item, id).open;
    const taken = this.goods
      .history(item)
      .filter(({ cause, to }) => cause === id && to.place === spot?.place && to.on === spot.on);
    for (const { quantity: moved, from, to } of [...taken].reverse()) {
      const quantity = least(moved, left);
      if (isAny(item, quantity)) {
        this.goods.move(user, { item, quantity, from: to, to: from, cause: id });
        left = minus(left, quantity);
      }
    }
  }
}

function goodsLines(document: ShopDocument | undefined): GoodsLine[] {
  return (document?.lines ?? []).filter((line): line is GoodsLine => line.item !== undefined);
}

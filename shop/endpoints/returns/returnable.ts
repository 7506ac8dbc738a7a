/** What a customer can bring back: the sold lines behind returns. */

import type { Ask } from '../../http/ask';
import { isSale, type DocumentLine, type Sale } from '../../model/documents';
import { isAny } from '../../model/goods';
import type { Item } from '../../model/items';
import { plus, total, type Quantity } from '../../model/quantity';
import type { Shop } from '../../model/shop';
import type { ItemLine, LineKind } from '../documents/kind';

interface InvoiceLine<L extends DocumentLine> {
  sale: Sale;
  line: L;
}

export interface Returnable<L extends DocumentLine> extends InvoiceLine<L> {
  /** The part of the line that is left to return. */
  quantity: Quantity;
}

/** An item with all its sales: of a lot of silver a customer may have bought several parts. */
export interface Returnables<L extends DocumentLine> {
  first: Returnable<L>;
  all: Returnable<L>[];
}

/** The line of an invoice that a line of a return takes back. */
export function reversedBy(
  { documents }: Shop,
  { item, takes: [id] = [] }: DocumentLine,
): InvoiceLine<DocumentLine> | undefined {
  const sale = documents.ofLine(id);
  const line = sale?.lines.find(sold => sold.id === id && sold.item === item);
  return sale && line && isSale(sale) ? { sale, line } : undefined;
}

/**
 * The goods that a customer has bought and still has, newest sale first. Those on the return that
 * the user has open count too: they can only be taken off that return by unticking them here.
 */
export function returnable<L extends ItemLine<Item>>(
  { shop, query, token }: Ask,
  own: LineKind<L>,
): Returnables<L>[] {
  const { documents, goods, openReturns } = shop;
  const id = openReturns.get(token);
  const open = id ? documents.withId(id).lines : [];
  const onOpen = (line: L) => open.filter(({ takes }) => takes?.includes(line.id));
  const customer = query.number('customer_id');
  const sold = documents
    .list(own.business, 'sale')
    .filter(isSale)
    .filter(sale => sale.customer.id === customer)
    .flatMap(sale =>
      sale.lines.filter(own.isOwn).map(line => {
        const quantity = plus(goods.at(line.item, 'sold', line.id), total(onOpen(line)));
        return { sale, line, quantity };
      }),
    )
    .filter(({ line, quantity }) => isAny(line.item, quantity));
  const byItem = new Map<Item, [Returnable<L>, ...Returnable<L>[]]>();
  for (const entry of sold) {
    const others = byItem.get(entry.line.item);
    const isFirst = !others || onOpen(entry.line).length > 0;
    byItem.set(entry.line.item, isFirst ? [entry, ...(others ?? [])] : [...others, entry]);
  }
  return [...byItem.values()].map(all => ({ first: all[0], all }));
}

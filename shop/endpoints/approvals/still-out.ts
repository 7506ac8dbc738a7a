/** Silver and gems come back from approval in any part: what is out, and taking it back. */

import type { Ask } from '../../http/ask';
import { isAmong, isWithin } from '../../http/lists';
import type { Fields } from '../../http/sent';
import type { ShopDocument } from '../../model/documents';
import { isAny } from '../../model/goods';
import type { Item } from '../../model/items';
import { isNegative, minus, NOTHING, type Quantity } from '../../model/quantity';
import { Refusal, refuse } from '../../model/refusal';
import type { Shop } from '../../model/shop';
import type { ItemLine, LineKind } from '../documents/kind';
import { dueDate } from './approvals';

/** The lines of which customers still have something, newest approval first. */
export function stillOut<L extends ItemLine<Item>>(
  { documents, goods }: Shop,
  { business, isOwn }: LineKind<L>,
  wanted: { customers: number[]; dueFrom: string; dueTo: string },
): { approval: ShopDocument; lent: L }[] {
  return documents
    .list(business, 'approval')
    .filter(({ customer }) => isAmong(wanted.customers, customer.id))
    .filter(approval => isWithin(dueDate(approval), wanted.dueFrom, wanted.dueTo))
    .flatMap(approval =>
      approval.lines
        .filter(isOwn)
        .filter(({ id, item }) => goods.has(item, 'customer', id))
        .map(lent => ({ approval, lent })),
    );
}

/** The app's names for what comes back: of an entry, of its line's id, and of each quantity. */
interface ReturnNames {
  model: string;
  id: string;
  units: Partial<Record<keyof Quantity, string>>;
}

/** Takes back all that is sent or, when anything is wrong with it, nothing. */
export function takeBack<L extends ItemLine<Item>>(
  { shop, user, form }: Ask,
  { isOwn }: LineKind<L>,
  names: ReturnNames,
): { message: string } {
  const entries = form.lines(names.model);
  refuse(entries.length === 0 && 'Please choose an item.');
  shop.goods.together(() => {
    const faults = entries.flatMap(sent => {
      const id = sent.number(names.id);
      const approval = shop.documents.ofLine(id);
      const lent = approval?.lines.filter(isOwn).find(line => line.id === id);
      if (!lent || approval?.kind !== 'approval') {
        throw new Refusal('This item is on no approval.');
      }
      const back = postedQuantity(sent, names);
      const fault = faultOf(lent.item, back, shop.goods.at(lent.item, 'customer', id));
      if (back && !fault) {
        shop.trade.takeBack(user, lent, back);
      }
      return fault ? [`${calledBy(lent.item)} of ${approval.number}: ${fault}`] : [];
    });
    refuse(...faults);
  });
  return { message: `${entries.length} ${entries.length === 1 ? 'item is' : 'items are'} back.` };
}

/** The quantity of an entry; none when a field is blank or holds no number. */
function postedQuantity(sent: Fields, { units }: ReturnNames): Quantity | undefined {
  const figures = Object.entries(units).map(([unit, name]): [string, number] => [
    unit,
    Number(sent.text(name) || NaN),
  ]);
  return figures.every(([, figure]) => Number.isFinite(figure))
    ? { ...NOTHING, ...Object.fromEntries(figures) }
    : undefined;
}

function faultOf(item: Item, back: Quantity | undefined, out: Quantity): string | undefined {
  if (!isAny(item, out)) {
    return 'it is no longer on approval.';
  }
  if (back && isNegative(back)) {
    return 'no quantity can be below 0.';
  }
  if (!back || !isAny(item, back)) {
    return 'please enter what comes back.';
  }
  if (!Number.isInteger(back.pcs)) {
    return 'please enter whole pieces.';
  }
  const rest = minus(out, back);
  const isTooMuch = isNegative(item.business === 'gems' ? { ...rest, pcs: 0 } : rest);
  return isTooMuch ? 'that is more than is out.' : undefined;
}

/** The number of an item, as the list of what is out has it. */
const calledBy = (item: Item) =>
  (item.business === 'silver' ? item.design?.number : undefined) ?? item.number;

/** How goods move when an item is entered or changed: only by the difference that it makes. */

import type { Move, Spot } from './goods';
import type { GemsItem, Item, JewelleryItem, SetStone } from './items';
import {
  isNegative,
  isSame,
  least,
  minus,
  NOTHING,
  ONE_PIECE,
  plus,
  total,
  type Quantity,
} from './quantity';
import { refuse } from './refusal';
import type { Shop } from './shop';
import type { User } from './users';

interface Exchange extends Pick<Move, 'item' | 'cause' | 'remarks'> {
  other: Spot;
  /** What the stock gains by the change; it may gain in pieces and lose in weight. */
  gain: Quantity;
  /** Said when the stock can't give so much. */
  tooLittle: string;
}

/** All that has come in of an item, as the item tells it. */
export function bought({ business, stock }: Item): Quantity {
  switch (business) {
    case 'jewellery':
      return ONE_PIECE;
    case 'silver':
      return { pcs: stock.pcs, wt: stock.total_gw, nwt: stock.total_nw };
    case 'gems':
      return { pcs: stock.pcs, wt: stock.wt, nwt: 0 };
  }
}

/** Books what has come of an item from outside, where `before` was booked until now. */
export function receive(
  shop: Shop,
  user: User,
  item: Item,
  now: Quantity,
  before?: Quantity,
): void {
  exchange(shop, user, {
    item,
    other: { place: 'outside' },
    gain: minus(now, before ?? NOTHING),
    remarks: before && 'The quantity was corrected.',
    tooLittle: `${item.number}: more than that has gone out already.`,
  });
}

/** Takes from the packets what the piece's new stones need, and gives back what they don't. */
export function setStones(shop: Shop, user: User, piece: JewelleryItem, stones: SetStone[]): void {
  const other = setIn(piece);
  for (const id of new Set([...piece.stones, ...stones].flatMap(({ packet }) => packet ?? []))) {
    const item = shop.gems.withId(id);
    const wanted = stones
      .filter(({ packet }) => packet === id)
      .map(({ pcs, wt }) => ({ quantity: { pcs, wt, nwt: 0 } }));
    exchange(shop, user, {
      item,
      other,
      gain: minus(shop.goods.at(item, other.place, other.on), total(wanted)),
      cause: piece.id,
      tooLittle: `Sku No ${item.number} has not that many carats or pieces.`,
    });
  }
}

/** What a piece can have of a packet: what is in stock, and what it holds already. */
export function settable({ goods }: Shop, packet: GemsItem, piece?: JewelleryItem): Quantity {
  return plus(goods.at(packet, 'stock'), piece ? goods.at(packet, 'set', piece.id) : NOTHING);
}

const setIn = ({ id }: JewelleryItem): Spot => ({ place: 'set', on: id });

function exchange(
  { goods }: Shop,
  user: User,
  { other, gain, tooLittle, ...move }: Exchange,
): void {
  const stock: Spot = { place: 'stock' };
  const goes = minus(NOTHING, least(gain, NOTHING));
  const comes = plus(gain, goes);
  if (!isSame(comes, NOTHING)) {
    goods.move(user, { ...move, quantity: comes, from: other, to: stock });
  }
  if (!isSame(goes, NOTHING)) {
    refuse(isNegative(minus(goods.at(move.item, 'stock'), goes)) && tooLittle);
    goods.move(user, { ...move, quantity: goes, from: stock, to: other });
  }
}

/** How much of a packet a document takes. What nobody has typed goes with what was. */

import type { GemsRecord, GemsStock } from '../../api/gems/records';
import type { Figure, Sent } from '../../api/records';
import { amountOf, rounded } from '../../core/values/numbers';
import { following, weightsWith, withOwn, type Quantity } from '../../goods/quantity/parts';

export type Carats = Quantity<'pcs' | 'wt'>;

/** What is taken, as the fields show it. `typed` names what the user has typed. */
export interface Taken {
  pcs: Figure;
  wt: Figure;
  typed?: (keyof Carats)[];
  /** What a stored line has taken: that goes first, whatever the packet has by now. */
  stored?: Carats;
}

export const carats = (pcs: Sent, wt: Sent): Carats => ({ pcs: amountOf(pcs), wt: amountOf(wt) });

export const caratsIn = (there: readonly Carats[]): number =>
  rounded(
    there.reduce((sum, { wt }) => sum + Math.max(0, wt), 0),
    3,
  );

/**
 * What can be quoted of a packet: what is in stock and, since it can be bought again, as many whole
 * packets more as so many carats or pieces ask for.
 */
export function quotable(
  stock: Pick<GemsStock, 'stock_pcs' | 'stock_wt' | 'pcs' | 'wt'>,
  wanted: Pick<Taken, keyof Carats>,
): Carats[] {
  const whole = carats(stock.pcs, stock.wt);
  const packetsFor = (unit: keyof Carats) =>
    whole[unit] > 0 ? Math.ceil(amountOf(wanted[unit]) / whole[unit]) : 0;
  const packets = Math.max(packetsFor('pcs'), packetsFor('wt'));
  const more = carats(whole.pcs * packets, rounded(whole.wt * packets, 3));
  return [carats(stock.stock_pcs, stock.stock_wt), more];
}

/**
 * Brings the other figure into line: with the carats after each change, with typed pieces once their
 * field is left. Pieces that were emptied there follow the carats.
 */
export function follow(taken: Taken, unit: keyof Carats, there: readonly Carats[]): void {
  // Stones that nobody has counted say nothing of the weight.
  const areCounted = there.every(({ pcs, wt }) => pcs > 0 || wt <= 0);
  const isLeading = unit === 'pcs' && taken.typed?.includes('pcs') && amountOf(taken.pcs) > 0;
  if (isLeading && areCounted) {
    const places = ownFirst(there, taken.stored);
    taken.wt = weightsWith(places, taken.pcs, taken, taken.typed).wt ?? taken.wt;
  } else {
    piecesFollow(taken, there);
  }
}

function piecesFollow(taken: Taken, there: readonly Carats[]): void {
  const { stored, typed, wt } = taken;
  const { pcs } = following(there, 'wt', wt, typed);
  if (pcs !== undefined) {
    taken.pcs = (stored && withOwnPieces(stored, amountOf(wt), there)) ?? pcs;
  }
}

/** What there is, with the stored line's own stones in front. They are the first ones, if any. */
function ownFirst(there: readonly Carats[], own?: Carats): readonly Carats[] {
  if (!own) {
    return there;
  }
  const left = { ...own };
  const others = there.map(held => {
    const taken = carats(Math.min(left.pcs, held.pcs), Math.min(left.wt, held.wt));
    left.pcs -= taken.pcs;
    left.wt = rounded(left.wt - taken.wt, 3);
    return carats(held.pcs - taken.pcs, rounded(held.wt - taken.wt, 3));
  });
  return [own, ...others];
}

/**
 * A stored line that was counted takes its own stones first, and then others in proportion. Undefined
 * where all or nothing is taken.
 */
function withOwnPieces(own: Carats, wt: number, there: readonly Carats[]): number | undefined {
  const places = ownFirst(there, own);
  if (wt === own.wt || wt <= 0 || wt >= caratsIn(places)) {
    return wt === own.wt ? own.pcs : undefined;
  }
  let [missing, pieces, all] = [wt, 0, 0];
  for (const held of places) {
    const taken = Math.min(missing, held.wt);
    missing -= taken;
    pieces += taken > 0 ? (held.pcs * taken) / held.wt : 0;
    all += held.pcs;
  }
  return Math.max(1, Math.min(Math.round(pieces), Math.max(own.pcs, all - 1)));
}

/** What a stored line takes: pieces and carats that belong together, unless nobody had counted them. */
export function asStored({ pcs, wt }: Taken): Taken {
  const own = carats(pcs, wt);
  return own.pcs > 0 ? { pcs, wt, stored: own } : { pcs, wt, typed: ['wt'] };
}

/** Adds what a stored line has taken to its packet, where the server doesn't count that. */
export function withTaken<R extends GemsRecord>(record: R, taken: Pick<Taken, keyof Carats>): R {
  const { GemsStock: stock, memo_pcs, memo_wt } = record;
  const [inStock, onMemo] = [carats(stock.stock_pcs, stock.stock_wt), carats(memo_pcs, memo_wt)];
  const there = caratsIn([inStock, onMemo]);
  if (withOwn(there, amountOf(taken.wt)) === there) {
    return record;
  }
  const source = onMemo.wt > 0 ? onMemo : inStock;
  const pcs = source.pcs + amountOf(taken.pcs);
  const wt = caratsIn([source, carats(taken.pcs, taken.wt)]);
  return source === onMemo
    ? { ...record, memo_pcs: pcs, memo_wt: wt }
    : { ...record, GemsStock: { ...stock, stock_pcs: pcs, stock_wt: wt } };
}

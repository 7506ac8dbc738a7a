/*
 * Checks how pieces and carats of one packet follow each other as a user types, ticks "Sale It" or
 * reopens a stored line. The helpers repeat those actions on a packet: they write the figure, mark
 * it as typed and let the other one follow. Tables fix single outcomes, and a property test at the
 * end tries random packets with random sequences of actions.
 */
import fc from 'fast-check';
import { expect, it } from 'vitest';
import type { GemsRecord } from '../../api/gems/records';
import type { Figure } from '../../api/records';
import { marked } from '../../goods/quantity/parts';
import { packetRules, storedPacket } from './packet-lines';
import { caratsIn, follow } from './packet-parts';
import {
  caratsTyped,
  event_IsMemoSales,
  listed,
  lookedUp,
  thereIn,
  validateWt,
  type PickedPacket,
} from './picked-packet';

/** A packet with so many stones and carats in stock, and so many on memo with the customer. */
const packet = (pcs: Figure, wt: Figure, memo_pcs?: Figure, memo_wt?: Figure) =>
  ({
    GemsStock: { id: 1, stock_pcs: pcs, stock_wt: wt, selling_price_per_cts: 950 },
    memo_pcs,
    memo_wt,
    description: 'Oval',
  }) as GemsRecord;

function saleIt(packet: PickedPacket, isMemoSale: boolean) {
  packet.GemsStock.isMemoSale = isMemoSale;
  event_IsMemoSales(packet);
}

/**
 * The pieces follow twice if `validateWt` cuts the carats, since the first time they were worked
 * out for a weight that isn't there.
 */
function typeCarats(packet: PickedPacket, wt: Figure) {
  const { TempValueObject: taken } = packet;
  taken.wt = wt;
  taken.typed = marked(taken.typed, 'wt', wt);
  caratsTyped(packet);
  if (validateWt(packet)) {
    caratsTyped(packet);
  }
}

function typePieces(packet: PickedPacket, pcs: Figure) {
  const { TempValueObject: taken } = packet;
  taken.pcs = pcs;
  // Has to come before `follow`, where pieces lead only if they are marked as typed and above
  // zero; emptied ones follow the carats instead.
  taken.typed = marked(taken.typed, 'pcs', pcs);
  follow(taken, 'pcs', thereIn(packet));
}

/**
 * Fields may hold texts or numbers, so '8.40' and 8.4 have to compare as equal.
 */
const shown = ({ TempValueObject: { pcs, wt } }: PickedPacket) => [Number(pcs), Number(wt)];

it('sells out of the stock, and only where that is empty out of the approval', () => {
  const both = lookedUp(packet(8, 33.6, 6, 25.2));
  expect(both).toMatchObject({ default_description: 'Oval', GemsStock: { isMemoSale: false } });
  expect(shown(both)).toEqual([8, 33.6]);
  const lent = lookedUp(packet(0, 0, 6, 25.2));
  expect([lent.GemsStock.isMemoSale, ...shown(lent)]).toEqual([true, 6, 25.2]);
});

it.each<[string, GemsRecord, boolean, Figure, [pcs: number, wt: number]]>([
  ['in stock', packet(14, 58.8), false, '8.4', [2, 8.4]],
  ['told in texts', packet('14', '58.800'), false, '8.40', [2, 8.4]],
  ['in stock, where less is there', packet(8, 33.6, 6, 25.2), false, '34', [8, 33.6]],
  ['on approval', packet(8, 33.6, 6, 25.2), true, '8.4', [2, 8.4]],
  ['on approval and then in stock', packet(8, 33.6, 6, 25.2), true, '33.6', [8, 33.6]],
  ['where less is there at both', packet(8, 33.6, 6, 25.2), true, '60', [14, 58.8]],
  ['to the third decimal', packet(3, 1.236), false, '1.24', [3, 1.236]],
  ['weighed anew', packet(2, 2.004), false, '1.99', [2, 1.99]],
  ['but for a small one', packet(2, 2), false, '1.75', [1, 1.75]],
])('pieces go with the carats: %s', (_, record, isMemoSale, typed, expected) => {
  const taken = listed(record);
  saleIt(taken, isMemoSale);
  typeCarats(taken, typed);
  expect(shown(taken)).toEqual(expected);
});

// 27.5 carats over 25 stones are 1.1 each, so 10 weigh 11. Typed pieces aren't cut to the 25 there
// are, only the weight is. A weight typed earlier stays, and without a count there is no average
// to work with.
it.each<[string, GemsRecord, Figure, Figure, [pcs: number, wt: number]]>([
  ['of a packet', packet(25, 27.5), '', '10', [10, 11]],
  ['of more than there are', packet(25, 27.5), '', '30', [30, 27.5]],
  ['that were weighed', packet(25, 27.5), '10.8', '10', [10, 10.8]],
  ['that nobody had counted', packet(0, 27.5), '', '10', [10, 27.5]],
])('carats go with the pieces %s', (_, record, weighed, typed, expected) => {
  const taken = listed(record);
  if (weighed) {
    typeCarats(taken, weighed);
  }
  typePieces(taken, typed);
  expect(shown(taken)).toEqual(expected);
});

// Own stones go first at their own average of 1.2, the other 5 at 1 carat each: 12 pieces are 12
// carats for the line's 10 and 2 for the rest.
it.each<[stored: [pcs: number, wt: number], typed: string, wt: number]>([
  [[10, 12], '9', 10.8],
  [[10, 12], '12', 14],
  [[10, 12], '10', 12],
  [[0, 12], '9', 12],
])('of a stored line with %j, %s pieces weigh %s', ([pcs, wt], typed, expected) => {
  const item = { id: 7, pcs, wt, price_per_cts: 950, price: 950 * wt, description: '' };
  const line = storedPacket(packet(15, 17), item, { code: 'INR', rate: 1 });
  typePieces(line, typed);
  expect(shown(line)).toEqual([Number(typed), expected]);
});

// The line's 6 stones weigh 0.6 and the other 4 lent ones 0.4, so 10 come to 1 carat. Out of the
// stock, at 0.032 each, those 4 would make it only 0.728.
it('a stored line that was sold out of an approval takes the other lent stones before those in stock', () => {
  const item = { id: 7, pcs: 6, wt: 0.6, price_per_cts: 950, price: 570, description: '' };
  const line = storedPacket(packet(75, 2.4, 10, 1), item, { code: 'INR', rate: 1 });
  typePieces(line, '10');
  expect(shown(line)).toEqual([10, 1]);
  // Emptied, so that the pieces are free to follow the carats again.
  typePieces(line, '');
  typeCarats(line, '0.8');
  expect(shown(line)).toEqual([8, 0.8]);
});

// Where the packet no longer counts the line, both are added: 1 stone of 4.2 and 4 of 16.8 make 5
// of 21, and 22 is cut to that.
it.each<[string, GemsRecord, [pcs: number, wt: number], string, [pcs: number, wt: number]]>([
  ['what is there counts it', packet(14, 58.8), [4, 16.8], '12.6', [3, 12.6]],
  ['it is not counted', packet(1, 4.2), [4, 16.8], '16.5', [4, 16.5]],
  ['more is wanted than there is', packet(1, 4.2), [4, 16.8], '22', [5, 21]],
  ['it was sold out of an approval', packet(0, 0, 1, 4.2), [4, 16.8], '16.5', [4, 16.5]],
  ['its pieces were typed', packet(14, 58.8), [2, 16.8], '16.5', [2, 16.5]],
])('a stored line is there too, where %s', (_, record, [pcs, wt], typed, expected) => {
  const item = { id: 7, pcs, wt, price_per_cts: 950, price: 950 * wt, description: '' };
  const line = storedPacket(record, item, { code: 'INR', rate: 1 });
  typeCarats(line, typed);
  expect(shown(line)).toEqual(expected);
});

// For 30 carats the line's 4 stones cover 9, and 21 of the other 51.6 bring 6.5 of 16 stones, so
// 11 in all; the packet's plain average would say 10. In the last row 7.9 would round to all 8,
// but one stone has to stay with the remaining 0.1. Each row types into the same line, so what it
// had stored must survive even a 0.
it.each<[string, GemsRecord, [pcs: number, wt: number], [typed: string, pcs: number][]]>([
  [
    'as proposed',
    packet(6, 8.1),
    [1, 0.7],
    [
      ['7', 5],
      ['0.7', 1],
    ],
  ],
  [
    'one more than proposed',
    packet(20, 60.6),
    [4, 9],
    [
      ['9.1', 4],
      ['9', 4],
      ['4.5', 2],
      ['30', 11],
      ['60.6', 20],
      ['0', 0],
      ['9', 4],
    ],
  ],
  ['most of them', packet(8, 6.72), [5, 3.56], [['6.62', 7]]],
])('a stored line takes its own stones first: %s', (_, record, [pcs, wt], typing) => {
  const item = { id: 7, pcs, wt, price_per_cts: 950, price: 950 * wt, description: '' };
  const line = storedPacket(record, item, { code: 'INR', rate: 1 });
  for (const [typed, expected] of typing) {
    typeCarats(line, typed);
    expect(shown(line)).toEqual([expected, Number(typed)]);
  }
});

it('"Sale It" unticked and ticked again leaves a line as it was', () => {
  const item = { id: 7, pcs: 2, wt: 8.4, price_per_cts: 11.4, price: 95.77, description: '' };
  const money = { code: 'USD', rate: 0.012 };
  const line = storedPacket(packet(8, 33.6, 6, 25.2), item, money);
  packetRules('Next save Message').price(line, money);
  // Unticked, the line is offered the whole stock; ticking it again must bring back its own 2
  // stones of 8.4.
  saleIt(line, false);
  expect(shown(line)).toEqual([8, 33.6]);
  saleIt(line, true);
  expect(line.TempValueObject).toMatchObject({ pcs: 2, wt: 8.4, value: '95.77' });
});

/**
 * The extra thousandth keeps the average of several stones from coming out even: 3 of 400
 * thousandths weigh 1.201.
 */
const lot = fc
  .record({ pcs: fc.integer({ min: 1, max: 300 }), each: fc.integer({ min: 4, max: 9000 }) })
  .map(({ pcs, each }) => ({ pcs, wt: (pcs * each + 1) / 1000 }));
const carats = fc.integer({ min: 0, max: 200_000 }).map(thousandths => String(thousandths / 1000));
const key = fc.oneof(
  fc.record({ field: fc.constant('wt' as const), typed: carats }),
  fc.record({
    field: fc.constant('pcs' as const),
    typed: fc.oneof(fc.integer({ min: 1, max: 300 }).map(String), fc.constant('')),
  }),
  fc.record({ field: fc.constant('Sale It' as const), typed: fc.constant('') }),
);

it('in whatever order, no more is taken than there is, and no stones but with their carats', () => {
  fc.assert(
    fc.property(lot, lot, fc.array(key), (stock, memo, typing) => {
      const taken = listed(packet(stock.pcs, stock.wt, memo.pcs, memo.wt));
      // Typed pieces are remembered separately for "Sale It" on and off, and typing carats doesn't
      // clear them.
      const typedPieces = { false: '', true: '' };
      for (const { field, typed } of typing) {
        const isMemoSale = Boolean(taken.GemsStock.isMemoSale);
        if (field === 'wt') {
          typeCarats(taken, typed);
        } else if (field === 'pcs') {
          typedPieces[`${isMemoSale}`] = typed;
          typePieces(taken, typed);
        } else {
          saleIt(taken, !isMemoSale);
        }
      }
      // NaN would fail the checks below, so a missing figure can't pass unnoticed.
      const [pcs = NaN, wt = NaN] = shown(taken);
      const there = thereIn(taken);
      const all = there.reduce((sum, held) => sum + held.pcs, 0);
      const typed = typedPieces[`${Boolean(taken.GemsStock.isMemoSale)}`];
      expect(wt).toBeLessThanOrEqual(caratsIn(there));
      if (typed) {
        expect(pcs).toBe(Number(typed));
      } else {
        expect(pcs > 0).toBe(wt > 0);
        // One of several stones is left as long as there are carats for it.
        const isRestLight = there.some(held => (caratsIn(there) - wt) * held.pcs < held.wt / 10);
        // For 2 stones of 2.004 carats, a rest of 0.014 is light, as 0.028 is below 0.2004; a rest
        // of 0.25 isn't, and then a stone must be left. A place with a single stone is exempt.
        expect(pcs < all || isRestLight || there.some(held => held.pcs === 1)).toBe(true);
      }
    }),
  );
});

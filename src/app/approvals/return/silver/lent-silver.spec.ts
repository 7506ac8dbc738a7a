/*
 * Checks what is done to typed silver quantities: capPieces() makes the pieces whole and limits
 * them, and silverFault() names the first check that fails together with a line.
 */
import { expect, it } from 'vitest';
import type { LentLine } from '../lent-line';
import { capPieces, silverFault, type SilverUnit } from './lent-silver';

/** A line of which five pieces are out; the rest is what was typed. */
function line(id: number, pcs: string, gwt = '10', nwt = '9'): LentLine<SilverUnit> {
  const typed = (back: string) => ({ issued: 5, out: 5, pending: '5', back });
  const texts = { invoice_no: '', date: '', due_date: '', customer_name: '', number: '' };
  return { id, ...texts, quantities: { pcs: typed(pcs), gwt: typed(gwt), nwt: typed(nwt) } };
}

// '-0.5' is cut to -0, which String() writes as '0'. The weight of 999 is more than is out and
// still stays, as only pieces are capped.
it.each([
  ['9', '5'],
  ['2.7', '2'],
  ['', '0'],
  ['-', '0'],
  ['-0.5', '0'],
])('makes of %j typed pieces %s', (typed, capped) => {
  const lent = line(1, typed, '999');
  capPieces(lent);
  expect([lent.quantities.pcs.back, lent.quantities.gwt.back]).toEqual([capped, '999']);
});

it.each([
  [[line(1, '1', '0', '999')], undefined, undefined],
  [[line(1, '-2')], 'PR valid Message1', 1],
  [[line(1, '0'), line(2, '0.5'), line(3, '1', '')], 'PR valid Message1', 2],
  [[line(1, '1', ' '), line(2, '1', '10', '')], 'PR valid Message2', 1],
  [[line(1, '1', '10', '.'), line(2, '1')], 'PR valid Message3', 1],
])('names the first check that fails, with the line ticked last (%#)', (lines, message, id) => {
  const fault = silverFault(lines);
  expect([fault?.message, fault?.line.id]).toEqual([message, id]);
});

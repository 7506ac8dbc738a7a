import { expect, it } from 'vitest';
import { balanceAfter, historyTime, signed, type Movement } from './history';

it.each([
  ['2019-03-04 18:05:00', 'Asia/Kolkata', 'Monday Mar 04 2019,23:35'],
  ['2018-12-31 20:00:00', 'Asia/Kolkata', 'Tuesday Jan 01 2019,01:30'],
  ['2019-03-03 09:07:00', '', 'Sanday Mar 03 2019,09:07'],
])('%s is shown in the zone "%s" as %s', (utc, zone, shown) => {
  expect(historyTime(utc, zone)).toBe(shown);
});

it('balances are rounded after every movement', () => {
  const added = (moved: number[]): Movement => ({ moved, effect: 1, tone: 'good' });
  expect(balanceAfter(added([2, 10.125, 9.5]), [1, 5, 4])).toEqual([3, 15.125, 13.5]);
  const first = balanceAfter(added([1, 0.2]), []);
  expect(balanceAfter(added([0, 0.1]), first)).toEqual([1, 0.3]);
  const parts = [-3.333, -3.333, -3.334].map(wt => added([-1, wt]));
  expect(parts.reduce((left, part) => balanceAfter(part, left), [3, 10])).toEqual([0, 0]);
  expect(balanceAfter({ moved: [1, 0.5], effect: -1, tone: 'bad' }, [5, 2.5])).toEqual([4, 2]);
  expect(balanceAfter({ moved: [1, 0.5], effect: 0, tone: '' }, [5, 2.5])).toEqual([5, 2.5]);
});

it('what went out has a "-", but never two', () => {
  const out: Movement = { moved: [], effect: 1, tone: 'bad' };
  expect([2, 0, -2].map(pcs => signed(pcs, out))).toEqual(['-2', '0', '-2']);
  expect(signed(2, { ...out, tone: 'good' })).toBe('2');
});

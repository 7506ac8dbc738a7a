import { expect, it } from 'vitest';
import { figureFor, plainText } from './typed';

it.each([
  // columns: typed or pasted, where 1.5 is written "1.5", and where it is written "1,5"
  ['7', '7', '7'],
  ['.', '.', '.'],
  [',', undefined, '.'],
  ['。', '.', '.'],
  ['-', '-', '-'],
  ['e', undefined, undefined],
  ['１２５０', '1250', '1250'],
  ['125000 ', '125000', '125000'],
  ['1250.50', '1250.50', '1250.50'],
  ['5,25', undefined, '5.25'],
  ['1,60,000', '160000', '160000'],
  ['₹ 1,25,000.00', '125000.00', '125000.00'],
  ['₹\u00a01,25,000.00\n', '125000.00', '125000.00'],
  ['AED 950', '950', '950'],
  ['US$ 950', '950', '950'],
  ['Rs. 1,60,000/-', '160000', '160000'],
  ['１２５０円', '1250', '1250'],
  ['1.234,56 €', '1234.56', '1234.56'],
  ['1\u202f250,50', '1250.50', '1250.50'],
  ['１，２５０', '1250', undefined],
  ['1.250', '1.250', undefined],
  ['0.125', '0.125', '0.125'],
  ['1234.567', '1234.567', '1234.567'],
  ['1..5', undefined, undefined],
  ['12 50', undefined, undefined],
  ['1,2,3', undefined, undefined],
  ['about 500', undefined, undefined],
  ['₹', undefined, undefined],
  ['   ', undefined, undefined],
])('%j is %j, or %j with a decimal comma', (typed, withPoint, withComma) => {
  expect([figureFor(typed, ['', ''], false), figureFor(typed, ['', ''], true)]).toEqual([
    withPoint,
    withComma,
  ]);
});

it.each([
  ['.', '1', '5', '.'],
  ['.', '1.', '5', undefined],
  ['.', '1', '5.2', undefined],
  ['-', '5', '', undefined],
  ['-', '', '5', '-'],
  ['1,250.5', '3', '', '1250.5'],
  ['1,250.5', '3.', '', undefined],
])('%j between %j and %j is %j', (typed, before, after, expected) => {
  expect(figureFor(typed, [before, after], false)).toBe(expected);
});

it('writes a code as a plain keyboard does, and leaves words alone', () => {
  expect(plainText('ＳＤ－１０１　ー２、。')).toBe('SD-101 -2,.');
  expect(plainText('リングー１')).toBe('リングー1');
});

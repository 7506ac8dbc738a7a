/*
 * Runs figureIn on each text under both settings of hasComma, passed explicitly so that the
 * device's own number format has no say, and plainText on codes and kana.
 */
import { expect, it } from 'vitest';
import { figureIn, plainText } from './typed';

// "1.250.000" reads alike in both columns, since a point, three digits and a further mark show
// that its points group; "1.250" alone keeps its point.
it.each([
  // columns: typed or pasted, where 1.5 is written "1.5", and where it is written "1,5"
  ['12.', '12.', '12.'],
  ['-12.50', '-12.50', '-12.50'],
  ['5,25', '525', '5.25'],
  ['12.5,', '12.5', '12.5'],
  ['12.5.', '12.5', '12.5'],
  ['12.5-', '12.5', '12.5'],
  ['１２。５', '12.5', '12.5'],
  ['１２５０円', '1250', '1250'],
  ['1,60,000', '160000', '160000'],
  ['₹ 1,25,000.00\n', '125000.00', '125000.00'],
  ['Rs. 1,60,000/-', '160000', '160000'],
  ['US$ 950', '950', '950'],
  ['950 AED', '950', '950'],
  ['1.234,56 €', '1234.56', '1234.56'],
  ['1.250.000', '1250000', '1250000'],
  ['1.250', '1.250', '1.250'],
  ['1.250,', '1.250', '1250.'],
  ['about', '', ''],
])('%j is %j, or %j with a decimal comma', (typed, withPoint, withComma) => {
  expect([figureIn(typed, false), figureIn(typed, true)]).toEqual([withPoint, withComma]);
});

it('writes a code as a plain keyboard does, and leaves words alone', () => {
  expect(plainText('ＳＤ－１０１　ー２、。')).toBe('SD-101 -2,.');
  expect(plainText('リングー１')).toBe('リングー1');
});

import { describe, expect, it } from 'vitest';
import {
  convertStringToFloat,
  convertStringToNumber,
  isFloat,
  remove_thousands_separators,
  shortText,
  thousands_separators,
  twoDecimals,
  wholeOrTwoDecimals,
} from './numbers';

it.each([
  ['  ', 0],
  ['12.5', 12.5],
  [' 7', 7],
  ['12.5kg', 12.5],
  ['1,234', 1],
  ['abc', NaN],
  [7, 7],
  [null, null],
])('convertStringToFloat of %j is %j', (value, expected) => {
  expect(convertStringToFloat(value)).toBe(expected);
});

it.each([
  ['12.5', '12.50'],
  ['-3.5', '-3.50'],
  ['12.345', '12.35'],
  ['2.675', '2.67'],
  ['12.00', 12],
  ['12.001', 12],
  ['12.999', 13],
  ['1.005', 1],
  ['7', 7],
  ['abc', NaN],
  [4.5, 4.5],
])('convertStringToNumber of %j is %j', (value, expected) => {
  expect(convertStringToNumber(value)).toBe(expected);
});

it.each([
  [1234567.891, '12,34,567.891'],
  [12345678, '1,23,45,678'],
  [100000, '1,00,000'],
  [999, '999'],
  ['1234.50', '1,234.5'],
  [1.23456, '1.235'],
  [0.0005, '0.001'],
  [1.0005, '1'],
  [-1234, '-1,234'],
  [-0.0001, '0'],
  ['1,234', '1'],
  [null, '0'],
  ['abc', 'NaN'],
])('thousands_separators of %j is %j', (value, expected) => {
  expect(thousands_separators(value)).toBe(expected);
});

describe('forms of an amount', () => {
  it.each([
    [150, '150.00', 150, '150'],
    [150.5, '150.50', '150.50', '150.5'],
    [2.675, '2.67', '2.67', '2.67'],
    [-0.001, '0.00', '0.00', '0'],
  ])('%j', (value, two, wholeOrTwo, short) => {
    expect(twoDecimals(value)).toBe(two);
    expect(wholeOrTwoDecimals(value)).toBe(wholeOrTwo);
    expect(shortText(value)).toBe(short);
  });
});

it('takes grouping out again, and tells a fraction from a text', () => {
  expect(remove_thousands_separators('12,34,567.5')).toBe('1234567.5');
  expect([1.5, 2, '1.5', NaN].map(isFloat)).toEqual([true, false, false, false]);
});

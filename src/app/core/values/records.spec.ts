import { expect, it } from 'vitest';
import { mobileNoPattern, numericPattern } from './patterns';
import {
  convertNullToStrin,
  convertObjectToArray,
  isAllKeyHaveBlank,
  isEmpty,
  isInArray,
  isOn,
} from './records';

it('turns a map into a list, whole numbers first', () => {
  const record = { b: 'B', 2: 'two', a: 'A', 1: 'one' };
  expect(convertObjectToArray(record).map(({ key }) => key)).toEqual(['1', '2', 'b', 'a']);
});

it('tells what is missing, empty or blank', () => {
  expect([null, undefined, 'x', 12.5, true].map(convertNullToStrin)).toEqual([
    '',
    '',
    'x',
    '12.5',
    'true',
  ]);
  expect([{}, [], '', null, { a: null }].map(isEmpty)).toEqual([true, false, false, false, false]);
  expect([{ a: ' ', b: 5 }, {}, { a: 'x' }].map(isAllKeyHaveBlank)).toEqual([true, true, false]);
  expect([5, '5'].map(value => isInArray(value, [5]))).toEqual([true, false]);
});

it('yes is true, 1 or "1"', () => {
  expect([true, 1, '1'].every(isOn)).toBe(true);
  expect([false, 0, '0', '', null, undefined, 'no'].some(isOn)).toBe(false);
});

it.each([
  ['12', true],
  ['.5', true],
  ['12.', false],
  ['1.2.3', false],
  ['-1', false],
  ['1,200', false],
])('numericPattern takes %s: %s', (text, expected) => {
  expect(new RegExp(`^(?:${numericPattern})$`).test(text)).toBe(expected);
});

it.each([
  ['9820012345', true],
  ['+91 9820012345', true],
  ['+91-9820012345', true],
  ['982001234', false],
  ['98200 12345', false],
])('mobileNoPattern takes %s: %s', (text, expected) => {
  expect(mobileNoPattern.test(text)).toBe(expected);
});

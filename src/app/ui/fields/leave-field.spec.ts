/*
 * Checks that leaveSearch takes the focus from a search on key code 13 and leaves it there on 229.
 */
import { expect, it } from 'vitest';
import { leaveSearch } from './leave-field';

it.each([
  [13, 'left'],
  [229, 'kept'],
])('a search in which Enter has the code %i is %s', (keyCode, expected) => {
  const input = document.createElement('input');
  document.body.append(input);
  input.addEventListener('keydown', leaveSearch);
  input.focus();
  // A KeyboardEvent has only a getter for keyCode, so a plain Event carries it.
  input.dispatchEvent(Object.assign(new Event('keydown'), { keyCode }));
  expect(document.activeElement === input ? 'kept' : 'left').toBe(expected);
});

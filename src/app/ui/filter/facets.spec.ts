/*
 * Checks the facet functions on one small facet, without any component. It is built anew before
 * each test, because the functions change the facet and its options in place.
 */
import { beforeEach, expect, it } from 'vitest';
import {
  clearFacet,
  countOf,
  joinedIds,
  newFacet,
  searchOptions,
  takeOptions,
  toggle,
  toggleAll,
  type Facet,
} from './facets';

/**
 * The index becomes the id: Gold 0, Silver 1, White gold 2, Platinum 3.
 */
const METALS = ['Gold', 'Silver', 'White gold', 'Platinum (950)'];
let facet: Facet;
const listed = (): string[] =>
  facet.options.map(({ isChecked, data_element }) => (isChecked ? '+' : '') + data_element);
const metal = (id: number) => facet.all[id] ?? expect.fail();

beforeEach(() => {
  facet = newFacet('3,1');
  takeOptions(
    facet,
    METALS.map((data_element, id) => ({ id, data_element })),
  );
});

it('lists the stored choice first, and adds each tick to its end', () => {
  // The stored "3,1" comes out as 1, 3: stored ticks take the server's order, later ones the order
  // of ticking.
  expect(listed()).toEqual(['+Silver', '+Platinum (950)', 'Gold', 'White gold']);
  toggle(facet, metal(0));
  expect(joinedIds(facet)).toBe('1,3,0');
  toggle(facet, metal(1));
  expect(joinedIds(facet)).toBe('3,0');
  expect(countOf(facet, true)).toBe(2);
});

it('"Select All" follows the ticks, and the ticks follow it', () => {
  toggle(facet, metal(0));
  expect(facet.allSelected).toBe(false);
  toggle(facet, metal(2));
  expect(facet.allSelected).toBe(true);
  toggleAll(facet);
  // Unticking keeps the listed order, so ticking all again gives 1,3,0,2.
  expect(listed()).toEqual(['Silver', 'Platinum (950)', 'Gold', 'White gold']);
  toggleAll(facet);
  expect(joinedIds(facet)).toBe('1,3,0,2');
  clearFacet(facet);
  expect([joinedIds(facet), facet.allSelected, metal(0).isChecked]).toEqual(['', false, false]);
});

it('searches for the text as it stands, and never hides what is ticked', () => {
  searchOptions(facet, 'GOLD');
  expect(listed()).toEqual(['+Silver', '+Platinum (950)', 'Gold', 'White gold']);
  clearFacet(facet);
  searchOptions(facet, '(9');
  expect(listed()).toEqual(['Platinum (950)']);
  // Ticks just the one listed option, which then stays listed though "silver" does not match it.
  toggleAll(facet);
  searchOptions(facet, 'silver ');
  expect(listed()).toEqual(['+Platinum (950)', 'Silver']);
});

it('counts the stored ids until the options have come, except where the filter opens', () => {
  expect(countOf(newFacet('3,1'), false)).toBe(2);
  expect(countOf(newFacet('3,1'), true)).toBe(0);
  // Splitting an empty text would give one part, so it has to be ruled out before counting.
  expect(countOf(newFacet(''), false)).toBe(0);
});

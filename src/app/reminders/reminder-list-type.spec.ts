/*
 * Runs through the nine pairs of business and kind of document, and checks which types of
 * reminders a jewellery house and a silver house ask for.
 */
import { expect, it } from 'vitest';
import { reminderListType } from './reminder-list-type';

it.each([
  ['jewels', 'approval', 'jewellery_memo', 'silver_jewellery_memo'],
  ['jewels', 'sales', 'jewellery_sales', 'silver_jewellery_sales'],
  [
    'jewels',
    'all',
    'jewellery_memo,jewellery_sales',
    'silver_jewellery_memo,silver_jewellery_sales',
  ],
  ['gems', 'approval', 'gems_memo', 'gems_memo'],
  ['gems', 'sales', 'gems_sales', 'gems_sales'],
  ['gems', 'all', 'gems_memo,gems_sales', 'gems_memo,gems_sales'],
  ['all', 'approval', 'gems_memo,jewellery_memo', 'gems_memo,jewellery_memo'],
  ['all', 'sales', 'jewellery_sales,gems_sales', 'jewellery_sales,gems_sales'],
  ['all', 'all', 'all', 'all'],
] as const)('%s, %s', (module_type, category_type, ofJewellery, ofSilver) => {
  const chosen = { module_type, category_type };
  expect(reminderListType(chosen, 'jewellery')).toBe(ofJewellery);
  // A house of unknown type is treated like a jewellery house. Only 'silver' changes the result,
  // and only in the rows for 'jewels'.
  expect(reminderListType(chosen, undefined)).toBe(ofJewellery);
  expect(reminderListType(chosen, 'silver')).toBe(ofSilver);
});

/*
 * Checks how a message's data becomes an activity, and how the activity's type becomes the filter
 * of the reminder list.
 */
import { expect, it } from 'vitest';
import { additionalData, reminderParams } from './push-data';

const sales = { title: 'Invoice S-118 is due', type: 'jewellery_sales' };

// The text `{` fails to parse and `null` parses to null; both end as an empty activity.
it.each([
  ['a record, from an iPhone', { activity: sales }, sales],
  ['its text, from Android', { activity: JSON.stringify(sales) }, sales],
  ['a text that is none', { activity: '{' }, {}],
  ['nothing', { activity: 'null' }, {}],
  ['no activity', {}, {}],
])('reads an activity that is %s', (_name, data, activity) => {
  expect(additionalData(data, true)).toEqual({ foreground: true, activity });
});

// A plain object would find `constructor` as an inherited member. The `Map` doesn't, so it falls
// back to "all" as a missing type does.
it.each([
  ['jewellery_sales', 'jewels', 'sales'],
  ['jewellery_memo', 'jewels', 'approval'],
  ['gems_sales', 'gems', 'sales'],
  ['gems_memo', 'gems', 'approval'],
  ['constructor', 'all', 'all'],
  [undefined, 'all', 'all'],
])('a message of type %s opens %s %s', (type, module_type, category_type) => {
  const params = reminderParams({ foreground: false, activity: { type } });
  expect(params).toEqual({ module_type, category_type });
});

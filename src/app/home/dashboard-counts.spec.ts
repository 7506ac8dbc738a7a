/*
 * Runs `readCounts` on one source and one earlier state with different answers, and compares the
 * whole result, so that what is kept is checked along with what changes.
 */
import { expect, it } from 'vitest';
import type { CountsAnswer } from '../api/company/global-api-service';
import { readCounts, type CountSource } from './dashboard-counts';

/**
 * Names two of the possible lists only, so the gems count in an answer has to be ignored.
 */
const source: CountSource = {
  reminders: { salescount: 16, memocount: 15 },
  lists: { sales_count: 'jewellery_sales_count', pending_count: 'jewellery_pending_count' },
};
const before = { salescount: 3, memocount: 4, lists: { sales_count: 1, pending_count: 2 } };
const reminder = (id: unknown, cnt: unknown) =>
  ({ ParticularTemplate: { id }, Notification: { cnt } }) as NonNullable<
    CountsAnswer['old_notification_count']
  >[number];

// `toEqual` takes an undefined property for a missing one: `lists: {}` also matches a result whose
// two counts are both undefined.
it.each<[string, CountsAnswer, object]>([
  ['without reminders changes nothing', { jewellery_sales_count: 9 }, before],
  [
    'unsets the documents that it does not count, and keeps the reminders',
    { jewellery_sales_count: 9, gems_pending_count: 8, old_notification_count: [] },
    { ...before, lists: { sales_count: 9, pending_count: undefined } },
  ],
  [
    'may name the kinds as text, more than once, and count none',
    { old_notification_count: [reminder('16', 7), reminder(16, 0), reminder('15', null)] },
    { salescount: 0, memocount: null, lists: {} },
  ],
  [
    'brings the reminders of another business too',
    { old_notification_count: [reminder(36, 7), reminder(41, 8), reminder(undefined, 9)] },
    { ...before, lists: {} },
  ],
])('an answer %s', (_name, answer, after) => {
  // In the third case kind 16 comes twice, 7 and then 0, and the later 0 stands.
  expect(readCounts(answer, source, before)).toEqual(after);
});

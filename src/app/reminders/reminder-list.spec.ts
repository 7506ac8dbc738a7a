/*
 * Runs ReminderList against a small server in memory, whose later reminders move up when one is
 * taken out. The tests deal with reminders between and during page loads, and check that none is
 * skipped or shown twice. They also check when the list counts as empty, and that a reminder which
 * the server keeps does not come back.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import type { ReminderEntry } from '../api/company/records';
import { ReminderList } from './reminder-list';

/** A server with reminders 1 to `count`, three to a page, and the app's list of them. */
function open(count: number) {
  const server = Array.from({ length: count }, (_, n) => n + 1);
  const asked: number[] = [];
  const ask: ConstructorParameters<typeof ReminderList>[0] = page => {
    asked.push(page);
    const notifications = server
      .slice(3 * page - 3, 3 * page)
      .map(id => ({ Notification: { id } }) as ReminderEntry);
    const paging_option = { nextPage: server.length > 3 * page };
    return Promise.resolve({ answer: { notifications, paging_option }, dealtWith: false });
  };
  const reminders = TestBed.runInInjectionContext(() => new ReminderList(ask));
  const { list } = reminders;
  const shown = () => list.items.map(({ Notification }) => Notification.id);
  const dealWith = (id: number, { keep = false } = {}) => {
    const reminder = list.items[shown().indexOf(id)];
    if (reminder) {
      // With `keep` nothing is cut out: the app drops the reminder while the server still lists
      // it.
      server.splice(server.indexOf(id), keep ? 0 : 1);
      reminders.leave(reminder);
      reminders.remove(reminder);
    }
  };
  return { reminders, list, asked, shown, dealWith };
}

it('shows every reminder once, however many are dealt with on the way', async () => {
  const { list, asked, shown, dealWith } = open(12);
  await list.reload();
  await list.loadMore();
  expect(asked).toEqual([1, 2]);
  [1, 2, 4, 6].forEach(id => {
    dealWith(id);
  });
  // Of six that were read, four are gone, so two still count and page 1 is asked for again. It
  // brings 3, 5 and 7, of which only 7 is new.
  await list.loadMore();
  expect(shown()).toEqual([3, 5, 7]);
  const underWay = list.loadMore(); // The server has answered, but the app has not heard it yet.
  // This lowers the count from 3 to 2 before the answer adds its three. The resulting 5 matches
  // what the server then has of those read: 5, 7, 8, 9 and 10.
  dealWith(3);
  await underWay;
  while (list.hasMore) {
    await list.loadMore();
  }
  expect(shown()).toEqual([5, 7, 8, 9, 10, 11, 12]);
});

it('is empty only when the server has no more', async () => {
  const { reminders, list, shown, dealWith } = open(4);
  await list.reload();
  [1, 2, 3].forEach(id => {
    dealWith(id);
  });
  // Nothing is on show, but reminder 4 is still to be fetched.
  expect(reminders.isEmpty).toBe(false);
  await list.loadMore();
  expect(shown()).toEqual([4]);
  dealWith(4);
  expect(reminders.isEmpty).toBe(true);
});

it('does not bring back what the server still lists', async () => {
  const { list, shown, dealWith } = open(5);
  await list.reload();
  dealWith(2, { keep: true });
  // The count fell to 2 although the server kept all three, so page 1 comes once more and adds
  // nothing, as its ids are known. Page 2 then brings 4 and 5.
  while (list.hasMore) {
    await list.loadMore();
  }
  expect(shown()).toEqual([1, 3, 4, 5]);
});

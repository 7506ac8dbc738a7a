/*
 * Tests the reminders through the app's own requests: that the list agrees with the counts on the
 * home, and that deleting and putting off a reminder change both. `all` walks through the pages of
 * a type and `counts` reads the home, so that each test can compare the two. The second test also
 * moves the clock of the running shop.
 */
import type { CountsAnswer } from '../../src/app/api/company/global-api-service';
import type { ReminderEntry } from '../../src/app/api/company/records';
import type { PagedAnswer } from '../../src/app/api/records';
import { App, expect, test } from '../testing';

type Answer = PagedAnswer & { notifications: ReminderEntry[] };

const ask = (app: App, type: string, page = 1) =>
  app.get<Answer>('/notification/getNotifications.json', { page, type });

/** All reminders of a type, with the business and kind of each. */
async function all(app: App, type: string): Promise<{ ids: number[]; models: string[] }> {
  const found: ReminderEntry[] = [];
  let answer: Answer;
  let page = 1;
  // The page goes up after it is sent, so the first request is for page 1. With ten to a page, 23
  // reminders take three requests.
  do {
    answer = await ask(app, type, page++);
    found.push(...answer.notifications);
  } while (answer.paging_option?.nextPage);
  // Each model is named once and in alphabetical order, so the lists expected below must be sorted
  // too.
  return {
    ids: found.map(({ Notification }) => Notification.id),
    models: [...new Set(found.map(({ Notification }) => Notification.model_name))].sort(),
  };
}

/** The counts on the home, by template. */
async function counts(app: App): Promise<Record<number, number>> {
  const { old_notification_count = [] } = await app.get<CountsAnswer>('/dashboard/getCount.json');
  return Object.fromEntries(
    old_notification_count.map(({ Notification, ParticularTemplate }) => [
      ParticularTemplate?.id ?? 0,
      Number(Notification.cnt),
    ]),
  );
}

test('each type brings its own reminders, as many as the home counts', async ({ app, running }) => {
  const silver = await new App(running.address).logIn('silver');
  // The numbers are the templates under which the home counts the type. Sales and approvals of
  // jewellery and of silver share 16 and 15, so only the models tell the two houses apart.
  for (const [user, type, templates, models] of [
    [app, 'jewellery_sales', [16], ['JewellerySaleDue']],
    [app, 'jewellery_memo', [15], ['JewelleryMemoIssue']],
    [app, 'gems_memo,gems_sales', [36, 41], ['GemsMemoIssue', 'GemsSaleDue']],
    [silver, 'silver_jewellery_memo', [15], ['SilverMemoIssue']],
    [silver, 'jewellery_sales,gems_sales', [16, 36], ['GemsSaleDue', 'SilverJewellerySaleDue']],
  ] as const) {
    const found = await all(user, type);
    const cnt = await counts(user);
    const expected = templates.reduce((sum, template) => sum + (cnt[template] ?? 0), 0);
    expect([type, found.ids.length, found.models]).toEqual([type, expected, models]);
  }
  // Four models are two of the house's own and two of gems; the other house's do not appear.
  expect((await all(app, 'all')).models).toHaveLength(4);
  expect((await ask(app, 'all')).notifications).toHaveLength(10);
});

test('a deleted reminder is gone for good, a rescheduled one until tomorrow', async ({
  app,
  running: { shop },
}) => {
  const before = await counts(app);
  const { ids } = await all(app, 'gems_sales');
  // This needs at least two reminders of gems sales. The rest keep their order, which the
  // comparison below checks as well.
  const [deleted, later, ...left] = ids;
  await app.get('/notification/notificationRead.json', { notification_id: deleted });
  await app.get('/notification/remindMeLater.json', { notification_id: later });
  expect((await all(app, 'gems_sales')).ids).toEqual(left);
  expect(await counts(app)).toEqual({ ...before, 36: left.length });

  shop.clock.travel('2024-03-06');
  const tomorrow = (await all(app, 'gems_sales')).ids;
  // The list is not compared as a whole, since the new day may bring reminders of its own.
  expect(tomorrow).toContain(later);
  expect(tomorrow).not.toContain(deleted);
});

/*
 * Checks how the days, the due date and the creation date follow each other, and where they
 * refuse. Each test begins on 30 October 2024 with a new form info and a Due made from it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { BasicInfo } from '../../documents/form/basic-info';
import { Due } from './due';

const EARLY = 'Due date must be greater than approval date.';
const LATE = 'Creation date must be less than equal to today.';

let info: BasicInfo;
let due: Due;
const shown = () => [info.currentDate, due.dueDays, due.dueDate];

// In New York the clocks go back on the 3rd of November.
beforeEach(() => {
  // The ten days to 9 November include one of 25 hours. Counting them in local milliseconds would
  // give a little more than 10.
  vi.stubEnv('TZ', 'America/New_York');
  // Months count from 0, so 9 is October. The clock must be set before BasicInfo is made, which
  // starts with today's date.
  vi.setSystemTime(new Date(2024, 9, 30, 9));
  info = new BasicInfo();
  due = new Due(info);
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

it('begins with ten days of the calendar', () => {
  // Makes sure that the change of the clocks really lies between the two days; otherwise the test
  // would prove nothing about it.
  expect(new Date(2024, 10, 9).getTimezoneOffset()).not.toBe(new Date().getTimezoneOffset());
  expect(shown()).toEqual(['2024-10-30', 10, '2024-11-09']);
});

// From 30 October 62 days reach 31 December, so 64 reach 2 January. 2.9 is cut to 2. Blank,
// negative or unreadable days keep the first date, as do 3000000, which end after the year 9999,
// and the last figure, which gives no valid date at all.
it.each([
  ['0', '2024-10-30'],
  ['64', '2025-1-02'],
  ['2.9', '2024-11-01'],
  ['', '2024-11-09'],
  ['-1', '2024-11-09'],
  ['.', '2024-11-09'],
  ['3000000', '2024-11-09'],
  ['99999999999999', '2024-11-09'],
])('"%s" days are due on %s', (days, date) => {
  due.dueDays = days;
  due.onChange_DuDays();
  expect(due.dueDate).toBe(date);
});

// A refusal must leave all three values alone. Going back from 30 October to 30 September turns 10
// days into 40. The last day is both after today and after the due date, and the due date is
// checked first.
it.each([
  ['takeDueDate', '2024-11-05', undefined, ['2024-10-30', 6, '2024-11-05']],
  ['takeDueDate', '2024-10-30', undefined, ['2024-10-30', 0, '2024-10-30']],
  ['takeDueDate', '2024-10-29', EARLY, ['2024-10-30', 10, '2024-11-09']],
  ['takeCreationDate', '2024-9-30', undefined, ['2024-9-30', 40, '2024-11-09']],
  ['takeCreationDate', '2024-10-31', LATE, ['2024-10-30', 10, '2024-11-09']],
  ['takeCreationDate', '2024-11-10', EARLY, ['2024-10-30', 10, '2024-11-09']],
] as const)('%s %s', (pick, day, refusal, after) => {
  expect(due[pick](day)).toBe(refusal);
  expect(shown()).toEqual(after);
});

it('is checked after the rate, and before customer and phone', () => {
  const kind = { phone: { missing: 'Please enter customer phone no.' } } as const;
  // Each step cures the refusal found just before it, so the next one in order comes up. A rate of
  // 0 and -3 days are enough to pass here.
  const mends = [
    () => (info.currency.currencyRate = 0),
    () => (due.dueDays = '-3'),
    () => (info.selectedCustomerObj = { id: 1, data_element: 'Priya Nair' }),
    () => (info.phone_no = '12'),
  ];
  due.dueDays = ' ';
  const refusals = mends.map(mend => {
    const refusal = info.basicInfovalidation(kind, due.missing);
    mend();
    return refusal;
  });
  expect(refusals).toEqual([
    'Please enter currency rate.',
    'Please enter due days.',
    'Please select customer name.',
    'Please enter customer phone no.',
  ]);
  expect(info.basicInfovalidation(kind, due.missing)).toBeUndefined();
});

/*
 * Checks what each kind of period accepts, refuses and sends, with the clock held shortly after
 * midnight on 5 October 2024. Periods take today's date when they are made, so the clock must be
 * set before each constructor runs.
 */
import { EMPTY } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Day, DayRange, Month } from './period';

const request = vi.fn(() => EMPTY);

beforeEach(() => {
  // Local time: in zones ahead of UTC it is still 4 October there, so a date taken from UTC would
  // fail.
  vi.setSystemTime(new Date(2024, 9, 5, 0, 30));
});
afterEach(() => vi.useRealTimers());

it('a day is today or before, whichever way their texts sort', () => {
  const day = new Day(request);
  expect(day.pick('2024-10-06')).toBe('Filter date must be less than equal to today.');
  day.ask('view', 1);
  expect(request).toHaveBeenLastCalledWith({ date: '2024-10-05', type: 'view' }, 1);
  // As text "2024-9-30" sorts after "2024-10-05", yet it is the earlier day and must pass.
  expect([day.pick('2024-10-05'), day.pick('2024-9-30')]).toEqual([undefined, undefined]);
  expect(day.date).toBe('2024-9-30');
});

it('a month has two digits', () => {
  vi.setSystemTime(new Date(2024, 2, 5));
  new Month(request).ask('pdf:download', '');
  expect(request).toHaveBeenLastCalledWith({ month: '2024-03', type: 'pdf:download' }, '');
});

it('a range starts by its end, and ends by today', () => {
  const range = new DayRange(request, 'CATEGORY');
  const lateStart = 'Start date must be less than equal to End date.';
  expect(range.pickStart('2024-10-06')).toBe(lateStart);
  expect(range.pickEnd('2024-10-06')).toBe('End date must be less than equal to today.');
  expect(range).toMatchObject({ start: '', end: '2024-10-05' });

  range.pickStart('2024-10-05');
  // The end is compared with today, not with the start, so this reversed range is accepted and
  // sent as it is.
  range.pickEnd('2024-9-01');
  range.ask('view', 2);
  const filter = { start_date: '2024-10-05', end_date: '2024-9-01', type: 'view' };
  expect(request).toHaveBeenLastCalledWith(filter, '', 2);

  // Without an end any start is refused, but an empty start skips the check.
  range.pickEnd('');
  expect(range.pickStart('2020-1-01')).toBe(lateStart);
  range.pickStart('');
  expect(range).toMatchObject({ start: '', end: '' });
});

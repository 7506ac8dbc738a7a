import { expect, it, vi } from 'vitest';
import {
  clockIn,
  convertDateFormate,
  customDateFormate,
  getMonthInMMM,
  getWeakName,
  isoDate,
  postedDate,
  shownDate,
} from './dates';

vi.spyOn(console, 'debug').mockReturnValue();

const KOLKATA = 'Asia/Kolkata'; // 5 h 30 min ahead

it('names months and weekdays', () => {
  expect([3, '03', 0, 13].map(getMonthInMMM)).toEqual(['Mar', 'Mar', undefined, undefined]);
  expect([0, 1, 6, 7].map(getWeakName)).toEqual(['Sanday', 'Monday', 'Saturday', undefined]);
});

it('writes a day as the server, the user and a comparison need it', () => {
  expect(postedDate(new Date(2024, 2, 5))).toBe('2024-3-05');
  expect(['2024-3-05', '2024-03-05', '', null].map(shownDate)).toEqual([
    '05/Mar/2024',
    '05/Mar/2024',
    '',
    '',
  ]);
  expect(['2024-3-05 10:30:00', '2024-03', '0000-00-00'].map(isoDate)).toEqual([
    '2024-03-05',
    '2024-03-01',
    '',
  ]);
  expect(isoDate('2024-9-30') < isoDate('2024-10-01')).toBe(true);
  expect(new Date(customDateFormate('2024-3-05'))).toEqual(new Date(2024, 2, 5));
});

it.each([
  ['2019-03-10 03:35:00', 'Today, 09:05'],
  ['2019-03-09 18:30:00', 'Today, 00:00'], // the day begins in the user's zone
  ['2019-03-09 18:29:59', 'Yesterday, 23:59'],
  ['2019-03-03 18:30:00', 'Monday Mar 04, 00:00'],
  ['2019-03-03 18:29:59', 'Mar 3rd 2019, 23:59'],
  ['2019-02-11 01:45:00', 'Feb 11th 2019, 07:15'],
  ['2019-01-22 01:45:00', 'Jan 22nd 2019, 07:15'],
  ['2019-03-12 01:45:00', 'Mar 12th 2019, 07:15'], // the phone's clock lags
])('convertDateFormate of %s is %s', (time, expected) => {
  expect(convertDateFormate(time, KOLKATA, new Date('2019-03-10T12:00:00Z'))).toBe(expected);
});

it('a session without a time zone that is known reads times in UTC', () => {
  for (const zone of ['', 'Asia/Calcuta', '(GMT+05:30)']) {
    expect(clockIn(zone, '2019-03-04 18:05:00')?.getUTCHours()).toBe(18);
  }
  expect(clockIn(KOLKATA, '2019-03-04 18:05:00')?.toISOString()).toContain('04T23:35');
});

it.each([null, '', '0000-00-00', '0000-00-00 00:00:00', '2024-13-01', 'soon'])(
  'shows nothing for %o',
  day => {
    expect([shownDate(day), convertDateFormate(day, KOLKATA)]).toEqual(['', '']);
  },
);

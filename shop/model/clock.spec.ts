/*
 * Checks that the shop's day follows the computer's time zone, by setting `TZ` before each reading
 * and comparing days on both sides of midnight.
 */
import { expect, test } from '../testing';
import { Clock, dayOf, timeZone } from './clock';

const { TZ } = process.env;
test.afterEach(() => {
  // Assigning undefined would store the text "undefined" as the zone, so a variable that was unset
  // is deleted.
  if (TZ === undefined) {
    delete process.env['TZ'];
  } else {
    process.env['TZ'] = TZ;
  }
});

// 10:30 UTC on July 1 is 00:30 on July 2 in Kiritimati (UTC+14), but 23:30 on June 30 in Pago Pago
// (UTC-11).
for (const [zone, named, days] of [
  ['Pacific/Kiritimati', 'Pacific/Kiritimati', ['2024-03-10', '2024-07-02']],
  ['Pacific/Pago_Pago', 'Pacific/Pago_Pago', ['2024-03-09', '2024-06-30']],
  ['America/New_York', 'America/New_York', ['2024-03-09', '2024-07-01']], // summer time begins on March 10
  ['', 'UTC', ['2024-03-10', '2024-07-01']],
] as const) {
  test(`the shop keeps the day of a computer in "${zone}"`, () => {
    process.env['TZ'] = zone;
    expect(timeZone()).toBe(named);
    expect(['2024-03-10 04:30:00', '2024-07-01 10:30:00'].map(dayOf)).toEqual(days);
    const clock = new Clock('2024-03-10');
    expect([clock.today, dayOf(clock.now)]).toEqual(['2024-03-10', '2024-03-10']);
    clock.travel('2024-03-11', '00:01');
    expect([clock.today, dayOf(clock.now)]).toEqual(['2024-03-11', '2024-03-11']);
  });
}

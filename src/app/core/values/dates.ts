/**
 * Dates travel as year, month and day: "2024-03-05" from the server, "2024-3-05" to it. The user
 * sees "05/Mar/2024". Times travel in UTC.
 */

const monthInMMM = 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ');
const dayOfWeek = 'Sanday Monday Tuesday Wednesday Thursday Friday Saturday'.split(' ');
const DAY = 86_400_000;

const twoDigits = (value: string | number): string => String(value).padStart(2, '0');

/** Reserved. A date in the form that `new Date` reads as a local day, not as a moment in UTC. */
export function customDateFormate(date: string): string {
  return date.replaceAll('-', '/');
}

/** The month's short name: 3 and "03" are "Mar". A number that is no month gives nothing. */
export function getMonthInMMM(month: string | number): string | undefined {
  return monthInMMM[Number(month) - 1];
}

/** The name of a weekday; 0 is Sunday. */
export function getWeakName(day: string | number): string | undefined {
  return dayOfWeek[Number(day)];
}

/** A day as the server takes it: "2024-3-05". */
export function postedDate(date: Date): string {
  return `${date.getFullYear()}-${date.getMonth() + 1}-${twoDigits(date.getDate())}`;
}

export function today(): string {
  return postedDate(new Date());
}

/**
 * A day as "2024-03-05", from either form, with or without a time: so the later day is the greater
 * text. A month gives its first day, and what is no day, such as "0000-00-00", the empty text.
 */
export function isoDate(date: string | null | undefined): string {
  const [, year, month = '', day = '01'] = /^(\d{4})-(\d\d?)(?:-(\d\d?))?/.exec(date ?? '') ?? [];
  const isDay = Number(year) > 0 && getMonthInMMM(month) && Number(day) > 0;
  return isDay ? `${year ?? ''}-${twoDigits(month)}-${twoDigits(day)}` : '';
}

/** A day as "05/Mar/2024", from either form; for what is no day the empty text. */
export function shownDate(date: string | null | undefined): string {
  const [year = '', month = '', day] = isoDate(date).split('-');
  return day ? `${day}/${getMonthInMMM(month) ?? ''}/${year}` : '';
}

/** A month as "Mar 2024", from "2024-03" or any day of it. */
export function shownMonth(date: string): string {
  const [year = '', month = ''] = date.split('-');
  const name = getMonthInMMM(month);
  return name ? `${name} ${year}` : '';
}

export function isLater(day: string, other: string): boolean {
  return isoDate(day) > isoDate(other);
}

/**
 * The server's "2024-03-04 18:05:00" as the clock in `zone` shows it: read the result with the
 * getters for UTC. Without a zone that the browser knows it stays in UTC. A time that is none gives
 * nothing.
 */
export function clockIn(zone: string, time: Date): Date;
export function clockIn(zone: string, time: string | null): Date | undefined;
export function clockIn(zone: string, time: string | Date | null): Date | undefined {
  const moment = time instanceof Date ? time : new Date(`${String(time).replace(' ', 'T')}Z`);
  if (Number.isNaN(moment.getTime())) {
    return undefined;
  }
  // Swedish writes a time as the server does.
  const clock = moment.toLocaleString('sv-SE', { timeZone: knownZone(zone) });
  return new Date(`${clock.replace(' ', 'T')}Z`);
}

function knownZone(zone: string): string {
  try {
    return new Intl.DateTimeFormat('en', { timeZone: zone }).resolvedOptions().timeZone;
  } catch {
    return 'UTC';
  }
}

/** A day of the month with its ending: 1st, 2nd, 3rd, 4th, 11th, 21st. */
function ordinal(day: number): string {
  const isTeen = day > 10 && day < 14;
  return `${day}${(isTeen ? undefined : ['th', 'st', 'nd', 'rd'][day % 10]) ?? 'th'}`;
}

/** A time: "Today, 09:05", "Yesterday, 18:40", "Monday Mar 04, 14:30" or "Mar 4th 2019, 07:15". */
export function convertDateFormate(time: string | null, zone: string, now = new Date()): string {
  console.debug('timeZone.......', zone);
  const then = clockIn(zone, time);
  if (!then) {
    return '';
  }
  const ago = Math.floor(clockIn(zone, now).getTime() / DAY) - Math.floor(then.getTime() / DAY);
  const month = monthInMMM[then.getUTCMonth()] ?? '';
  const date = then.getUTCDate();
  let day = `${month} ${ordinal(date)} ${then.getUTCFullYear()}`;
  if (ago === 0) {
    day = 'Today';
  } else if (ago === 1) {
    day = 'Yesterday';
  } else if (ago > 1 && ago < 7) {
    const weekday = then.toLocaleString('en', { weekday: 'long', timeZone: 'UTC' });
    day = `${weekday} ${month} ${twoDigits(date)}`;
  }
  return `${day}, ${twoDigits(then.getUTCHours())}:${twoDigits(then.getUTCMinutes())}`;
}

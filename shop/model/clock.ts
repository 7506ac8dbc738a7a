import { isoDate, postedDate } from '../../src/app/core/values/dates';

const DAY = 86_400_000;

/**
 * The shop stands where its computer does: the app takes its day from the phone or browser, and the
 * two must agree. A zone without a name counts as UTC.
 */
export function timeZone(): string {
  const { timeZone } = new Intl.DateTimeFormat().resolvedOptions();
  return timeZone && timeZone !== 'Etc/Unknown' ? timeZone : 'UTC';
}

/** A day as 2024-03-05, some days later or earlier. */
export function daysAfter(day: string, days: number): string {
  return new Date(Date.parse(day) + days * DAY).toISOString().slice(0, 10);
}

export const daysBetween = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / DAY;

const dayAt = (time: string | number) => isoDate(postedDate(new Date(time)));

/** The shop's day at a time such as 2024-03-05 08:35:00 in UTC. */
export const dayOf = (time: string) => dayAt(`${time.replace(' ', 'T')}Z`);

/** What time it is in the shop. It can open on any day, and its past is told by travelling there. */
export class Clock {
  /** How many milliseconds this clock is ahead of the computer's. */
  readonly ahead: number;
  private there?: number;

  /** `opening`: the day at whose noon the shop opens, in place of now. */
  constructor(opening?: string) {
    this.ahead = opening ? Date.parse(`${opening}T12:00`) - Date.now() : 0;
  }

  /** The shop's day, as 2024-03-05. */
  get today(): string {
    return dayAt(this.time);
  }

  /** The time in UTC, as 2024-03-05 08:35:00. */
  get now(): string {
    return new Date(this.time).toISOString().slice(0, 19).replace('T', ' ');
  }

  /** Goes to a day, at a time of the shop such as "16:20"; without a day back to the present. */
  travel(day?: string, time = '12:00'): void {
    this.there = day ? Date.parse(`${day}T${time}`) : undefined;
  }

  private get time(): number {
    return this.there ?? Date.now() + this.ahead;
  }
}

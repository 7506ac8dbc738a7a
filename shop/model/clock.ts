/** The shop's time zone: its day begins while it is still evening in UTC. */
export const TIME_ZONE = 'Asia/Kolkata';
const AHEAD_OF_UTC = 5.5 * 3_600_000;
const DAY = 86_400_000;

/** A day as 2024-03-05, some days later or earlier. */
export function daysAfter(day: string, days: number): string {
  return new Date(Date.parse(day) + days * DAY).toISOString().slice(0, 10);
}

export const daysBetween = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / DAY;

/** The shop's day at a time such as 2024-03-05 08:35:00 in UTC. */
export function dayOf(time: string): string {
  const there = Date.parse(`${time.replace(' ', 'T')}Z`) + AHEAD_OF_UTC;
  return new Date(there).toISOString().slice(0, 10);
}

/** What time it is in the shop. It can open on any day, and its past is told by travelling there. */
export class Clock {
  private readonly ahead: number;
  private there?: number;

  constructor(opening?: string) {
    const today = Math.floor((Date.now() + AHEAD_OF_UTC) / DAY) * DAY;
    this.ahead = opening ? Date.parse(opening) - today : 0;
  }

  /** As 2024-03-05. */
  get today(): string {
    return new Date(this.time + AHEAD_OF_UTC).toISOString().slice(0, 10);
  }

  /** In UTC, as 2024-03-05 08:35:00. */
  get now(): string {
    return new Date(this.time).toISOString().slice(0, 19).replace('T', ' ');
  }

  /** Goes to a day, at a time of the shop such as "16:20"; without a day back to the present. */
  travel(day?: string, time = '12:00'): void {
    this.there = day ? Date.parse(`${day}T${time}Z`) - AHEAD_OF_UTC : undefined;
  }

  private get time(): number {
    return this.there ?? Date.now() + this.ahead;
  }
}

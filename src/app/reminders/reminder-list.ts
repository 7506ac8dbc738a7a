import type { ReminderEntry } from '../api/company/records';
import type { Outcome } from '../api/outcome';
import { Panel } from '../api/panel';
import type { PagedAnswer } from '../api/records';
import { hasNextPage, PagedList, type Page } from '../ui/list/paged-list';

export interface Reminder extends ReminderEntry {
  /** The place among the reminders that came together, which appear one after another. */
  place: number;
  /** The reminder is on its way out of the list. */
  isRemove?: boolean;
  isMarked?: boolean;
}

export type RemindersAnswer = PagedAnswer & { notifications?: ReminderEntry[] };

/**
 * Reminders, page by page. One that is dealt with leaves the server's list too, where all later
 * ones move up, some of them onto pages that were read before: those are read again. A colleague
 * deals with reminders as well, so the page before the next one is always read again.
 */
export class ReminderList {
  readonly panel = new Panel('alert');
  readonly list = new PagedList<Reminder>(page => this.fetchPage(page), this.panel);
  private read = new ReadPart();

  constructor(private readonly ask: (page: number) => Promise<Outcome<RemindersAnswer>>) {}

  get isEmpty(): boolean {
    const { items, loading, hasMore, stopped } = this.list;
    return items.length === 0 && !loading && !hasMore && !stopped;
  }

  /** Marks a reminder that the server has taken out. It stays here until it has slid away. */
  leave(reminder: Reminder): void {
    if (this.list.items.includes(reminder)) {
      reminder.isRemove = true;
      this.read.length--;
    }
  }

  remove(reminder: Reminder): void {
    const place = this.list.items.indexOf(reminder);
    this.list.items.splice(place, place < 0 ? 0 : 1);
  }

  private async fetchPage(page: number): Promise<Outcome<Page<Reminder>>> {
    if (page === 1) {
      this.read = new ReadPart();
    }
    const { read } = this;
    const { length } = read;
    const next = read.nextPage;
    const [before, { answer }] = await Promise.all([
      next > 1 ? this.ask(next - 1) : undefined,
      this.ask(next),
    ]);
    if (!answer) {
      return { dealtWith: true };
    }
    const { notifications = [], paging_option } = answer;
    const items = [
      ...read.added(before?.answer?.notifications),
      ...read.takeIn(notifications, length),
    ].map((entry, place) => ({ ...entry, place }));
    const hasMore = hasNextPage(notifications, paging_option);
    return { answer: { items, hasMore }, dealtWith: false };
  }
}

/** The part of the server's list that needs no reading any more. */
class ReadPart {
  length = 0;
  private pageSize = 1;
  private readonly ids = new Set<number>();

  get nextPage(): number {
    return Math.floor(this.length / this.pageSize) + 1;
  }

  /** Notes what was read, and returns the new entries. `before` was the length on asking. */
  takeIn(entries: ReminderEntry[], before: number): ReminderEntry[] {
    if (before === 0) {
      this.pageSize = entries.length || 1;
    }
    this.length += this.pageSize - (before % this.pageSize);
    return this.added(entries);
  }

  added(entries: ReminderEntry[] = []): ReminderEntry[] {
    const added = entries.filter(({ Notification }) => !this.ids.has(Notification.id));
    for (const { Notification } of added) {
      this.ids.add(Notification.id);
    }
    return added;
  }
}

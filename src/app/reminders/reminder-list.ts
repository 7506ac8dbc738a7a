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
 * Reminders, page by page. One that is dealt with leaves the server's list too, where all later ones
 * move up: the next page is counted from those that are still there, and begins again with some that
 * were read before.
 */
export class ReminderList {
  readonly panel = new Panel('alert');
  readonly list = new PagedList<Reminder>(page => this.fetchPage(page), this.panel);
  /** How many of the reminders that were read are still on the server's list. */
  private read = 0;
  private pageSize = 1;
  private readonly ids = new Set<number>();

  constructor(private readonly ask: (page: number) => Promise<Outcome<RemindersAnswer>>) {}

  get isEmpty(): boolean {
    const { items, loading, hasMore, stopped } = this.list;
    return items.length === 0 && !loading && !hasMore && !stopped;
  }

  /** Marks a reminder that the server has taken out. It stays here until it has slid away. */
  leave(reminder: Reminder): void {
    reminder.isRemove = true;
    this.read--;
  }

  remove(reminder: Reminder): void {
    const place = this.list.items.indexOf(reminder);
    this.list.items.splice(place, place < 0 ? 0 : 1);
  }

  private async fetchPage(page: number): Promise<Outcome<Page<Reminder>>> {
    if (page === 1) {
      this.read = 0;
      this.ids.clear();
    }
    const before = this.read;
    const { answer } = await this.ask(Math.floor(before / this.pageSize) + 1);
    if (!answer) {
      return { dealtWith: true };
    }
    const { notifications = [], paging_option } = answer;
    if (page === 1) {
      this.pageSize = notifications.length || 1;
    }
    this.read += this.pageSize - (before % this.pageSize);
    const items = notifications
      .filter(({ Notification }) => !this.ids.has(Notification.id))
      .map((entry, place) => ({ ...entry, place }));
    for (const { Notification } of items) {
      this.ids.add(Notification.id);
    }
    const hasMore = hasNextPage(notifications, paging_option);
    return { answer: { items, hasMore }, dealtWith: false };
  }
}

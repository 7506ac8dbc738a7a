import { DestroyRef, inject } from '@angular/core';
import type { Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { PagingOption } from '../../api/records';
import { isOn } from '../../core/values/records';

/** A part of a long list. */
export interface Page<T, S = unknown> {
  items: T[];
  hasMore: boolean;
  /** What the answer says of the whole list. Only the first page's counts. */
  summary?: S;
}

/**
 * Whether more rows follow: without a word of paging they may. An empty page is the last one,
 * whatever the server says of it.
 */
export function hasNextPage(rows: readonly unknown[], paging?: PagingOption): boolean {
  return rows.length > 0 && (!paging || isOn(paging.nextPage));
}

export function pageOf<T>(items: T[], paging?: PagingOption): Page<T, never> {
  return { items, hasMore: hasNextPage(items, paging) };
}

/** How a request has ended, with its answer read as a page. */
export function readPage<A, P extends Page<unknown>>(
  { answer, ...outcome }: Outcome<A>,
  read: (answer: A) => P,
): Outcome<P> {
  return answer ? { ...outcome, answer: read(answer) } : outcome;
}

/**
 * A list that arrives page by page. Made as a field of the page, which doesn't extend it. Only the
 * answer to the newest question counts, and a page that failed is asked for again.
 */
export class PagedList<T, S = unknown> {
  items: T[] = [];
  summary?: S;
  hasMore = false;
  loading = false;
  /** The last page asked for did not come; the user may ask again. */
  stopped = false;
  /** The server has answered, and there is nothing to show. */
  nothingFound = false;
  /** The page to ask for: the one after the last that was taken in. */
  next = 1;
  private question = 0;

  /**
   * `fetchPage` counts from 1 and asks with `panel`, which shows why a page did not come. It puts
   * the rows in the form in which they are shown; where that leaves none and there are more, the
   * next page follows at once.
   */
  constructor(
    private readonly fetchPage: (page: number) => Promise<Outcome<Page<T, S>>>,
    readonly panel = new Panel(),
  ) {
    // A user who has left the page hears no more of the list.
    inject(DestroyRef).onDestroy(() => {
      panel.outdated.next();
    });
  }

  /** The first rows are on their way: time for a skeleton or a spinner. */
  get waiting(): boolean {
    return this.loading && this.items.length === 0;
  }

  /** Begins again at page 1. With `keepItems` the old rows stay until the new ones are there. */
  reload({ keepItems = false } = {}): Promise<void> {
    this.next = 1;
    this.hasMore = false;
    this.nothingFound = false;
    this.panel.outdated.next();
    this.panel.clear();
    if (!keepItems) {
      this.items = [];
      this.summary = undefined;
    }
    return this.load();
  }

  async loadMore(): Promise<void> {
    if (this.hasMore && !this.loading) {
      await this.load();
    }
  }

  private async load(): Promise<void> {
    const question = ++this.question;
    this.loading = true;
    this.stopped = false;
    try {
      let goesOn = true;
      while (goesOn) {
        const outcome = await this.fetchPage(this.next);
        if (question !== this.question) {
          return;
        }
        const { answer, dealtWith, failed = false } = outcome;
        this.stopped = dealtWith || failed || (!answer && this.next > 1);
        if (!this.stopped) {
          this.takeIn(answer);
        }
        goesOn = this.hasMore && answer?.items.length === 0 && !this.stopped;
      }
    } finally {
      this.loading &&= question !== this.question;
    }
  }

  private takeIn(page: Page<T, S> | undefined): void {
    if (this.next === 1) {
      this.items = [];
      this.summary = page?.summary;
    }
    if (page) {
      this.items.push(...page.items);
      this.hasMore = page.hasMore;
      this.next++;
    }
    this.nothingFound = this.items.length === 0 && !this.hasMore;
  }
}

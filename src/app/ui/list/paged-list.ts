import { Panel, type Outcome } from '../../api/answers';
import type { PagingOption } from '../../api/records';

/** A part of a long list. */
export interface Page<T> {
  items: T[];
  hasMore: boolean;
}

/** An empty page is the last one, whatever the server says of it. */
export function hasNextPage(rows: readonly unknown[], paging?: PagingOption): boolean {
  return rows.length > 0 && (paging?.nextPage ?? true);
}

/**
 * A list that arrives page by page. A page of the app owns one; it does not extend it. Only the
 * answer to the newest question counts, and a page that failed is asked for again.
 */
export class PagedList<T> {
  items: T[] = [];
  hasMore = false;
  loading = false;
  /** The last page asked for did not come; the user may ask again. */
  stopped = false;
  /** The first page brought nothing to show. */
  nothingFound = false;
  /** The page to ask for: the one after the last that was taken in. */
  next = 1;
  private question = 0;

  /**
   * `fetchPage` counts from 1 and asks with `panel`, which shows why a page did not come. It puts
   * the rows in the form in which they are shown.
   */
  constructor(
    private readonly fetchPage: (page: number) => Promise<Outcome<Page<T>>>,
    readonly panel = new Panel(),
  ) {}

  /** The first rows are on their way: time for a skeleton or a spinner. */
  get waiting(): boolean {
    return this.loading && this.items.length === 0;
  }

  /** Begins again at page 1. With `keepItems` the old rows stay until the new ones are there. */
  reload({ keepItems = false } = {}): Promise<void> {
    this.next = 1;
    this.hasMore = false;
    this.nothingFound = false;
    this.panel.clear();
    if (!keepItems) {
      this.items = [];
    }
    return this.load();
  }

  async loadMore(): Promise<void> {
    if (!this.loading) {
      await this.load();
    }
  }

  private async load(): Promise<void> {
    const question = ++this.question;
    this.loading = true;
    this.stopped = false;
    try {
      const { answer, dealtWith } = await this.fetchPage(this.next);
      if (question === this.question) {
        this.stopped = dealtWith || (!answer && this.next > 1);
        if (!dealtWith) {
          this.takeIn(answer);
        }
      }
    } finally {
      this.loading &&= question !== this.question;
    }
  }

  private takeIn(page: Page<T> | undefined): void {
    if (this.next === 1) {
      this.items = [];
    }
    if (page) {
      this.items.push(...page.items);
      this.hasMore = page.hasMore;
      this.next++;
    }
    this.nothingFound = this.items.length === 0;
  }
}

import { inject } from '@angular/core';
import { needed } from '../../api/needed';
import type { Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { PagedAnswer } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { Presence } from '../../core/pages/presence';
import type { TextKey } from '../../core/texts';
import { FilteredList } from '../../ui/list/filtered-list';
import { hasNextPage, PagedList, pageOf, readPage, type Page } from '../../ui/list/paged-list';
import type { LentLine } from './lent-line';
import { missingFrom } from './missing-from';
import type { StillOutFilter, StillOutKind } from './still-out-kind';
import { TickedLines } from './ticked-lines';

export const CHANGED: TextKey =
  'Some of the selected items have been returned or sold meanwhile. They are no longer selected.';
const NO_FILTER = { customer_id: '', stone_id: '', due_date_start: '', due_date_end: '' };

/**
 * The lines that are out: searched, narrowed and ticked. A return or "Cancel" unticks them, and so
 * does a change by others, of which the user is told.
 */
export class StillOutList<Unit extends string, A extends PagedAnswer> extends FilteredList<
  LentLine<Unit>,
  typeof NO_FILTER
> {
  private readonly dialogs = inject(Dialogs);
  private readonly presence = new Presence();

  readonly list = new PagedList(page => this.fetchPage(page), new Panel('list'));
  readonly selection = new TickedLines<Unit>();
  readonly refusal = new Panel();
  /** Whether only the ticked lines are listed. */
  showAllSelected = false;

  constructor(readonly kind: StillOutKind<Unit, A>) {
    super(NO_FILTER);
  }

  async advanceSearch(): Promise<void> {
    const { isFilterSelected, filterObj: filterObject } = this;
    const selected = await this.kind.openFilter({ isFilterSelected, filterObject });
    if (selected) {
      const { customer_id, stone_id = '', date_from, date_to } = selected.filter;
      this.chosen = { customer_id, stone_id, due_date_start: date_from, due_date_end: date_to };
      this.generalSearch();
    }
  }

  toggle(line: LentLine<Unit>): void {
    this.selection.toggle(line);
    this.followSelection();
  }

  untickAll(): void {
    this.selection.clear();
    this.followSelection();
  }

  toggleView(): void {
    this.showAllSelected = !this.showAllSelected;
    this.generalSearch();
  }

  /** Brings what has changed without moving the list, or what is typed there. */
  renew(): void {
    void (this.showAllSelected ? this.list.reload({ keepItems: true }) : this.list.renew());
  }

  /**
   * What to do once these lines are back: everything is as when the page was opened, but for what
   * the user has ticked, typed or chosen since they were sent.
   */
  whenReturned(lines: readonly LentLine<Unit>[]): () => void {
    const { searchQuery, chosen } = this;
    return () => {
      this.selection.drop(lines);
      this.showAllSelected &&= this.selection.count > 0;
      if (this.selection.count === 0 && searchQuery === this.searchQuery) {
        this.searchQuery = '';
      }
      if (this.selection.count === 0 && chosen === this.chosen) {
        this.chosen = NO_FILTER;
      }
      if (this.selection.count > 0) {
        this.renew();
      } else {
        this.generalSearch();
      }
    };
  }

  /**
   * Learns what has become of the ticked lines, wherever they stand. False where others have changed
   * one: then all are listed anew, and the user is told. Undefined where it can't be learned.
   */
  async recheck(): Promise<boolean | undefined> {
    const { kind, selection } = this;
    const { lines: ticked } = selection;
    const ids = ticked.map(({ id }) => id);
    const changed: LentLine<Unit>[] = [];
    const gone = await missingFrom(ids, async page => {
      const request = needed(kind.request(page, { ...NO_FILTER, general_search: '' }));
      const { answer } = await this.answers.load(request, 'nowhere');
      const lines = answer ? kind.linesIn(answer) : [];
      changed.push(...lines.filter(line => !selection.compare(line)));
      const found = lines.map(({ id }) => id);
      return answer && pageOf(found, answer.paging_option);
    });
    const back = ticked.filter(line => gone?.has(line.id) && selection.has(line));
    selection.drop(back);
    this.showAllSelected &&= selection.count > 0;
    if (changed.length + back.length > 0) {
      this.tellOfChange();
    }
    // The list may have been loaded meanwhile, and have unticked some before: then that was told.
    const isSame = ticked.every(line => selection.has(line));
    if (!isSame) {
      this.renew();
    }
    return gone || !isSame ? isSame : undefined;
  }

  private tellOfChange(): void {
    if (this.presence.isHere) {
      void this.dialogs.failure(CHANGED);
    }
  }

  private get filterObj(): StillOutFilter {
    return { ...this.chosen, general_search: this.searchQuery };
  }

  private followSelection(): void {
    if (this.showAllSelected) {
      this.showAllSelected = this.selection.count > 0;
      this.generalSearch();
    }
  }

  private async fetchPage(page: number): Promise<Outcome<Page<LentLine<Unit>>>> {
    const { kind, list, selection } = this;
    const request = kind.request(page, this.filterObj);
    return readPage(await this.answers.ask(request, list.panel), answer => {
      const found = kind.linesIn(answer);
      if (!found.map(line => selection.compare(line)).every(Boolean)) {
        this.tellOfChange();
      }
      const lines = found.map(line => selection.listed(line));
      const items = lines.filter(line => !this.showAllSelected || selection.has(line));
      // Once all ticked lines are listed there is nothing more to look for.
      const listed = page === 1 ? 0 : list.items.length;
      const hasAll = this.showAllSelected && listed + items.length >= selection.count;
      return { items, hasMore: !hasAll && hasNextPage(lines, answer.paging_option) };
    });
  }
}

import { Directive, inject, type OnInit } from '@angular/core';
import type { Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import { bringing, type Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { Figure, PagedAnswer } from '../../api/records';
import { closesWith } from '../../core/pages/navigation';
import { LoginUserSessionProvider } from '../../core/session/session';
import type { TextKey } from '../../core/texts';
import { CloseButton } from '../../ui/close-button';
import { Formatted } from '../../ui/formatted';
import { ListFrame } from '../../ui/list/list-frame';
import { PagedList, pageOf, readPage, type Page } from '../../ui/list/paged-list';
import { SkeletonRows } from '../../ui/list/skeleton-rows';
import { parts } from '../../ui/parts';
import { balanceAfter, historyTime, signed, type Movement } from './history';

/** What the template is made of. */
export const historyParts = [CloseButton, Formatted, ListFrame, parts, SkeletonRows];

/** Pieces or a weight, with the units of what moved and of what there is. */
export interface Quantity {
  name: TextKey;
  moved?: TextKey;
  balance?: TextKey;
}

/** What happened to an item; `particular` is markup. */
interface HistoryRow {
  title_of_particular: string;
  particular: string;
  created: string;
  first_name?: string;
  movement?: Movement;
}

interface HistoryEntry extends HistoryRow {
  time: string;
  balance: number[];
}

/** All that happened to an item, oldest first. */
@Directive()
export abstract class ItemHistoryPage<
  A extends PagedAnswer & { history?: unknown },
> implements OnInit {
  private readonly answers = inject(Answers);
  private readonly zone = inject(LoginUserSessionProvider).getTimeZone();

  protected readonly colsePage = closesWith();
  protected readonly list = new PagedList(page => this.fetchPage(page), new Panel('alert'));
  protected readonly signed = signed;
  /** The number by which the user knows the item. */
  protected abstract readonly itemNumber: string;
  /** The quantities of each entry; without any, the entries tell only in words what moved. */
  protected readonly quantities: Quantity[] = [];
  /** Whether the first and the last entry are marked as such. */
  protected readonly marksEnds: boolean = false;
  /** The places where the item is now, and how much of it. */
  protected places: { name: TextKey; balance: Figure[] }[] = [];

  protected abstract getJewelItemHistoryApi(page: number): Observable<A>;
  protected abstract rowsOf(answer: A): HistoryRow[];

  ngOnInit(): void {
    void this.list.reload();
  }

  /** Takes what the first answer tells of the item beside its history. */
  protected begin?(answer: A): void;

  private async fetchPage(page: number): Promise<Outcome<Page<HistoryEntry>>> {
    const request = this.getJewelItemHistoryApi(page);
    // Every item has a history: an empty page would be wrong.
    const asked = page === 1 ? bringing('history', request) : request;
    return readPage(await this.answers.ask(asked, this.list.panel), answer => {
      if (page === 1) {
        this.begin?.(answer);
      }
      let balance = this.list.items.at(-1)?.balance ?? [];
      const items = this.rowsOf(answer).map(row => {
        balance = row.movement ? balanceAfter(row.movement, balance) : balance;
        return { ...row, time: historyTime(row.created, this.zone), balance };
      });
      return pageOf(items, answer.paging_option);
    });
  }
}

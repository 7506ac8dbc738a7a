/*
 * Runs a sales report page whose behaviour varies by the `kind` it is given: how to ask for a
 * page, how to read the answer and what a load needs. `load` and `filterItems` both reload the
 * paged list, which calls back `fetchPage`; that awaits the answer and lets the kind's `read` turn
 * it into rows. `needs` is the state they share, and it decides whether an empty summary or an
 * empty list counts as nothing found.
 */
import { inject } from '@angular/core';
import type { Observable } from 'rxjs';
import type { Outcome } from '../../api/outcome';
import type { ReportType } from '../../api/queries';
import type { FileAnswer } from '../../api/records';
import { Texts } from '../../core/texts';
import { PagedList, readPage, type Page } from '../../ui/list/paged-list';
import { ReportFramePage } from '../frame/report-frame';
import { periodReportParts } from '../frame/report-parts';
import type { SummaryRow } from '../frame/summary-table';
import type { Group } from '../groups';
import type { PeriodReport } from './period-reports';
import type { Setting } from './sales-report-kind';
import type { SoldItem } from './sold-item';
import { SoldItemCard } from './sold-item-card';

/** What the template is made of. */
export const salesReportParts = [periodReportParts, SoldItemCard];

/** What was sold in a period: its totals, and each item with what was gained or lost on it. */
export abstract class SalesReportPage<A extends FileAnswer = FileAnswer> extends ReportFramePage {
  private readonly texts = inject(Texts);

  protected readonly list = new PagedList(page => this.fetchPage(page), this.panel);
  private needs: PeriodReport<A>['needs'] = 'items';

  constructor(protected readonly kind: PeriodReport<A>) {
    super({ panelStep: 2, goesBackAtOnce: kind.goesBackAtOnce });
  }

  /**
   * Where the load needs the summary, a summary of no rows counts as nothing found, whatever the
   * list says. Until a summary is there, and after a filter, the list's own answer decides.
   */
  protected get isRecordNotFound(): boolean {
    const { summary, nothingFound } = this.list;
    return this.needs === 'summary' && summary ? summary.length === 0 : nothingFound;
  }

  protected get summary(): SummaryRow[] | undefined {
    return this.isRecordNotFound && !this.kind.showsEmptySummary ? undefined : this.list.summary;
  }

  protected readonly load = (): Promise<void> => {
    // A filter leaves 'items' behind, so the kind's own need has to be put back before the list
    // reloads.
    this.needs = this.kind.needs;
    return this.busy(this.list.reload());
  };

  protected filterItems(): void {
    this.needs = 'items';
    const loading = this.list.reload();
    if (this.kind.isBusyFiltering) {
      void this.busy(loading);
    }
  }

  protected openGroup(group: Group): void {
    if (this.kind.period.name === 'range') {
      this.kind.period.group = group;
      this.steps.show(2);
      this.filterItems();
    }
  }

  protected askFile(type: ReportType): Observable<FileAnswer> {
    return this.kind.period.ask(type, '');
  }

  private async fetchPage(page: number): Promise<Outcome<Page<SoldItem, SummaryRow[]>>> {
    const { period, read } = this.kind;
    const outcome = await this.getReport(period.ask('view', page), page);
    const say: Setting['say'] = key => this.texts._translateLang(key);
    return readPage(outcome, answer => {
      const rows = read(answer, { period: period.name, base: this.base, say });
      // The groups are set from page 1 alone, so a later page can't replace them. Summary rows
      // without a group are dropped, and without a summary the groups become [].
      if (page === 1 && period.name === 'range') {
        period.groups = rows.summary?.flatMap(row => row.group ?? []) ?? [];
      }
      return rows;
    });
  }
}

/*
 * Shows one customer's account as a summary row and a ledger that grows page by page. The paged
 * list asks `fetchPage` for a page, the period adds its filter to the request, and the frame's
 * `getReport` sends it and reports a failure. The answer then becomes entries with a running
 * balance, plus the summary. Each page carries on from the last balance already listed, so pages
 * must be added in order.
 */
import { Component, inject, Input } from '@angular/core';
import type { Observable } from 'rxjs';
import { GlobalApiService, type BalanceSheetAnswer } from '../../api/company/global-api-service';
import type { Outcome } from '../../api/outcome';
import type { ReportType } from '../../api/queries';
import type { FileAnswer, Id } from '../../api/records';
import { Texts } from '../../core/texts';
import { currencySymbol } from '../../core/values/currency';
import { Formatted } from '../../ui/formatted';
import { PagedList, pageOf, readPage, type Page } from '../../ui/list/paged-list';
import { asSent, type Loose } from '../figures';
import { ReportFramePage } from '../frame/report-frame';
import { periodReportParts } from '../frame/report-parts';
import { cell, type SummaryRow } from '../frame/summary-table';
import { Day } from '../period/period';
import { runningBalance, type LedgerEntry } from './ledger';
import { shownBalance } from './shown-balance';

/**
 * `Loose` lets the customer, the totals and their fields be absent or null, hence the `?.` in
 * `summaryRow`.
 */
type Account = Loose<NonNullable<BalanceSheetAnswer['summary_report']>>;

/** The account of one customer: its balance, and its entries from a day on. */
@Component({
  selector: 'report-list',
  templateUrl: './customer-balance-detail.html',
  imports: [Formatted, periodReportParts],
})
export class CustomerBalanceDetailPage extends ReportFramePage {
  private readonly api = inject(GlobalApiService);
  private readonly texts = inject(Texts);

  @Input() id: Id = '';
  /** The name that the list had. The page shows the one that the server answers. */
  @Input() custName = '';

  /**
   * `this.id` is read on each request, not when the field is made, since inputs are set only after
   * construction. It follows the spread, so it wins over a filter key of the same name.
   */
  protected readonly period = new Day((filter, page) =>
    this.api.getCustomerBalanceReport({ ...filter, customer_id: this.id }, page),
  );
  protected readonly list = new PagedList(page => this.fetchPage(page), this.panel);

  constructor() {
    // A failed load is explained in the panel of step 2; while another step is open, `getReport`
    // tells the user by a message instead.
    super({ panelStep: 2 });
  }

  protected get isRecordNotFound(): boolean {
    return this.list.nothingFound;
  }

  protected readonly load = (): Promise<void> => this.busy(this.list.reload());

  protected askFile(type: ReportType): Observable<FileAnswer> {
    return this.period.ask(type, '');
  }

  private async fetchPage(page: number): Promise<Outcome<Page<LedgerEntry, SummaryRow[]>>> {
    // `getReport` needs the page number too: an unknown response word may mean an empty report on
    // page 1 only.
    return readPage(await this.getReport(this.period.ask('view', page), page), answer => {
      // An empty list gives undefined, and `runningBalance` then starts from 0. If the last listed
      // balance is 300, a debit of 500.5 at the top of the next page shows 200.50 Dr.
      const opening = this.list.items.at(-1)?.balance;
      const items = runningBalance(answer.balance_sheet_data ?? [], this.base.unicode, opening);
      const summary = answer.summary_report ? [this.summaryRow(answer.summary_report)] : [];
      return { ...pageOf(items, answer.paging_option), summary };
    });
  }

  private summaryRow({ Customer, 0: totals }: Account): SummaryRow {
    const { amount, cr_dr } = shownBalance(totals?.balance_amount);
    // An unknown balance has no side, and is shown without empty brackets.
    const side = cr_dr ? [`(${this.texts._translateLang(cr_dr)})`] : [];
    // No-break spaces keep symbol, amount and side on one line: -1200.5 in rupees gives "₹ 1200.5
    // (Dr)", and null gives "₹ 0".
    const balance = [currencySymbol(this.base.unicode), amount, ...side].join('\u00a0');
    return {
      cells: [Customer?.customer_name, Customer?.phone_no, balance].map(text => cell(asSent(text))),
    };
  }
}

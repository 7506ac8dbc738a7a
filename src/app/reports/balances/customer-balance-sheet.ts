/*
 * Lists customers with their balances, page by page, optionally narrowed by a search text. That
 * text sits in one field which is read on each request, so a change takes effect only when the
 * list asks again. From a row the user goes to the payment form or to the account's entries, both
 * opened with the customer's name and id. A payment form that closes with anything but "cancel"
 * starts the list over with everybody.
 */
import { Component, inject, type OnInit } from '@angular/core';
import { Answers } from '../../api/answers';
import type { CustomerBalance } from '../../api/company/records';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import { Navigation } from '../../core/pages/navigation';
import { LoginUserSessionProvider } from '../../core/session/session';
import { pages } from '../../pages';
import { ListFrame } from '../../ui/list/list-frame';
import { hasNextPage, PagedList, readPage, type Page } from '../../ui/list/paged-list';
import { Row } from '../../ui/list/row';
import { SearchBar } from '../../ui/list/search-bar';
import { parts } from '../../ui/parts';
import { SymbolPipe } from '../../ui/pipes';
import { shownBalance, type ShownBalance } from './shown-balance';

type Account = CustomerBalance['Customer'] & ShownBalance;

/** A row that names no customer leads nowhere, and is left out. */
const accountsOf = (rows: Partial<CustomerBalance>[]): Account[] =>
  rows.flatMap(row =>
    row.Customer?.id ? { ...row.Customer, ...shownBalance(row.Customer.total_bal) } : [],
  );

/** The customers with the balances of their accounts. They are the same in every business. */
@Component({
  selector: 'customer-balance-sheet',
  templateUrl: './customer-balance-sheet.html',
  imports: [ListFrame, parts, Row, SearchBar, SymbolPipe],
})
export class CustomerBalanceSheetPage implements OnInit {
  private readonly answers = inject(Answers);
  private readonly api = inject(ApiServiceProvider);
  private readonly navigation = inject(Navigation);

  protected readonly baseUnicode = inject(LoginUserSessionProvider).baseCurrency.unicode;
  protected searchQuery = '';
  /**
   * `getList` passes this same panel to `answers.ask`, so the list and its requests share one
   * place for failures.
   */
  protected readonly list = new PagedList<Account>(page => this.getList(page), new Panel('alert'));

  ngOnInit(): void {
    this.start();
  }

  /** Begins with all customers, whatever was searched for. */
  protected readonly start = (): void => {
    // Cleared before the reload, because `getList` takes the text from this field when it asks.
    this.searchQuery = '';
    void this.list.reload();
  };

  protected async addPayment({ customer_name: custName, id }: Account): Promise<void> {
    // A saved payment closes with undefined, and so does a cancelled form whose save got no
    // answer; both must refresh the balances.
    if ((await this.navigation.modal(pages.AddPaymentPage, { custName, id })) !== 'cancel') {
      this.start();
    }
  }

  protected viewDetail({ customer_name: custName, id }: Account): void {
    // The keys must match the inputs of the detail page, `custName` and `id`.
    void this.navigation.push(pages.CustomerBalanceDetailPage, { custName, id });
  }

  private async getList(page: number): Promise<Outcome<Page<Account>>> {
    const request = this.api.getBalanceSheet(this.searchQuery, page);
    return readPage(await this.answers.ask(request, this.list.panel), answer => {
      // `hasNextPage` gets the rows as they were sent, before `accountsOf` drops any. Otherwise a
      // page of rows without customers would look like an empty one.
      const rows = answer.quotation_invoices ?? [];
      return { items: accountsOf(rows), hasMore: hasNextPage(rows, answer.paging_option) };
    });
  }
}

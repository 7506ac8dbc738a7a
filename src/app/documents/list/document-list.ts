import { Directive, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { Answers, Panel, type Outcome } from '../../api/answers';
import type { DocumentListFilter, FileRequest } from '../../api/queries';
import type { AnswerEnvelope, Figure, FileAnswer, Id, PagedAnswer } from '../../api/records';
import { Dialogs } from '../../core/dialogs';
import { Navigation, type PageRef } from '../../core/navigation';
import { singly } from '../../core/singly';
import { Texts, type TextKey } from '../../core/texts';
import { ListFrame } from '../../ui/list/list-frame';
import { hasNextPage, PagedList, type Page } from '../../ui/list/paged-list';
import { Row } from '../../ui/list/row';
import { SearchBar } from '../../ui/list/search-bar';
import { SkeletonRows } from '../../ui/list/skeleton-rows';
import { parts } from '../../ui/parts';
import { DayPipe, GroupedPipe, MoneyPipe } from '../../ui/pipes';
import type { CustomerDateFilterPage } from './customer-date-filter';
import { DocumentSharing } from './document-sharing';

/** What the template is made of. */
export const documentListParts = [
  DayPipe,
  GroupedPipe,
  ListFrame,
  MoneyPipe,
  parts,
  Row,
  SearchBar,
  SkeletonRows,
];

/** A document as its card shows it, whatever its line calls the parts. */
export interface ListedDocument {
  id: Id;
  invoice_no: string;
  date: string;
  customer_name: string;
  total_items: Figure;
  /** In the document's own currency, whose symbol `unicode` is. */
  amount: Figure;
  unicode: string;
  isCanceled: boolean;
}

interface DetailPage {
  invoiceNo: string;
  close: (answer?: 'edit') => unknown;
}

/** What is true of the list of one kind of documents in one line of business. */
export interface DocumentListKind<A extends PagedAnswer> {
  heading: TextKey;
  searchHint: TextKey;
  /** "Do you want to cancel ...(": the number and ")?" end it. */
  cancelQuestion: TextKey;
  /** One item, and several. */
  itemWords: readonly [TextKey, TextKey];
  form: PageRef<{ isEdit: boolean; invoiceId: Id; inoviceNo: string }>;
  detail: PageRef<DetailPage>;
  filter: PageRef<CustomerDateFilterPage>;
  /** Another choice of customers and days begins without the search text. */
  filterEndsSearch: boolean;
  /** The busy indicator stays while a file is fetched, not only while the server makes it. */
  isBusyFetching: boolean;

  /** Ends what is still asked for: only the newest question is to be answered. */
  abort: () => void;
  ask: (page: number, filter: DocumentListFilter) => Observable<A>;
  listed: (answer: A) => ListedDocument[];
  cancel: (invoiceNo: string) => Observable<AnswerEnvelope>;
  file: (file: FileRequest) => Observable<FileAnswer>;
}

/** The invoices, approvals, quotations or returns of a line, newest first. */
@Directive()
export abstract class DocumentListPage<A extends PagedAnswer = PagedAnswer> {
  private readonly answers = inject(Answers);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly sharing = inject(DocumentSharing);
  private readonly texts = inject(Texts);

  protected abstract readonly kind: DocumentListKind<A>;
  protected readonly list = new PagedList(page => this.listApi(page), new Panel('alert'));
  protected searchQuery = '';
  protected isFilterSelected = false;
  private readonly filterObj: DocumentListFilter = {
    general_search: '',
    customer_id: '',
    start_date: '',
    end_date: '',
  };

  /** Whenever the page comes to the front. */
  ionViewWillEnter(): void {
    this.onPageEnter();
  }

  /** The whole list as it is now, but for the customers and days that are chosen. */
  protected readonly onPageEnter = (): void => {
    this.searchQuery = '';
    this.generalSearch();
  };

  /** On every change of the text. */
  protected generalSearch(): void {
    this.filterObj.general_search = this.searchQuery;
    void this.list.reload();
  }

  protected async filter(): Promise<void> {
    const { isFilterSelected, filterObj } = this;
    const now = { isFilterSelected, filterObject: filterObj };
    const selected = await this.navigation.modal(this.kind.filter, now);
    if (selected) {
      const { customer_id, date_from, date_to } = selected.filter;
      this.isFilterSelected = [customer_id, date_from, date_to].some(Boolean);
      Object.assign(filterObj, { customer_id, start_date: date_from, end_date: date_to });
      if (this.kind.filterEndsSearch) {
        this.searchQuery = '';
      }
      this.generalSearch();
    }
  }

  protected addnewInvoice(): void {
    void this.navigation.push(this.kind.form);
  }

  protected async invoiceDetail(row: ListedDocument): Promise<void> {
    const params = { invoiceNo: row.invoice_no };
    const wish = await this.navigation.modal(this.kind.detail, params, {
      cssClass: 'invoice-detail',
    });
    if (wish === 'edit' && row.isCanceled) {
      const look = { duration: 1000, cssClass: 'custome_toast_theme_4' };
      void this.dialogs.toast('Invoice canceled. Editing not allowed.', look);
    } else if (wish === 'edit') {
      this.editInvoice(row);
    }
  }

  protected editInvoice({ id, invoice_no }: ListedDocument): void {
    const params = { isEdit: true, invoiceId: id, inoviceNo: invoice_no };
    void this.navigation.push(this.kind.form, params);
  }

  protected readonly cancelInvoce = singly(async (row: ListedDocument) => {
    const question = this.texts._translateLang(this.kind.cancelQuestion);
    const words = `${question}${row.invoice_no}${this.texts._translateLang(')?')}`;
    if (await this.dialogs.ask({ title: 'ALERT!', message: { words } })) {
      const { answer } = await this.answers.load(this.kind.cancel(row.invoice_no), 'alert');
      if (answer) {
        row.isCanceled = true;
        const look = { position: 'middle', cssClass: 'custome_toast_theme_1' } as const;
        void this.dialogs.toast({ words: answer.message ?? '' }, look);
      }
    }
  });

  protected readonly invoicShare = singly(async ({ invoice_no }: ListedDocument) => {
    const file = this.kind.file({ invoice_no, type: 'download' });
    await this.sharing.share(file, this.kind.isBusyFetching);
  });

  private async listApi(page: number): Promise<Outcome<Page<ListedDocument>>> {
    this.kind.abort();
    const request = this.kind.ask(page, this.filterObj);
    const { answer, dealtWith } = await this.answers.ask(request, this.list.panel);
    if (!answer) {
      return { dealtWith };
    }
    const items = this.kind.listed(answer);
    const hasMore = hasNextPage(items, answer.paging_option);
    return { dealtWith, answer: { items, hasMore } };
  }
}

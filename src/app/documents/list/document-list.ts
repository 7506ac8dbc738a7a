import { Directive, inject } from '@angular/core';
import { Answers, Panel, type Outcome } from '../../api/answers';
import type { DocumentListFilter } from '../../api/queries';
import type { PagedAnswer } from '../../api/records';
import { Dialogs } from '../../core/dialogs';
import { Navigation } from '../../core/navigation';
import { ProSpecificLib } from '../../core/pro-specific-lib';
import { singly } from '../../core/singly';
import { Texts } from '../../core/texts';
import { ListFrame } from '../../ui/list/list-frame';
import { LoadPanel } from '../../ui/list/load-panel';
import { hasNextPage, PagedList, type Page } from '../../ui/list/paged-list';
import { Row } from '../../ui/list/row';
import { SearchBar } from '../../ui/list/search-bar';
import { SkeletonRows } from '../../ui/list/skeleton-rows';
import { parts } from '../../ui/parts';
import { DayPipe, GroupedPipe, MoneyPipe } from '../../ui/pipes';
import { DocumentSharing } from './document-sharing';
import type { Cancelling, DocumentListKind, ListedDocument } from './list-kind';

/** What the template is made of. */
export const documentListParts = [
  DayPipe,
  GroupedPipe,
  ListFrame,
  LoadPanel,
  MoneyPipe,
  parts,
  Row,
  SearchBar,
  SkeletonRows,
];

const UNFILTERED = { customer_id: '', start_date: '', end_date: '' };

/** The invoices, approvals, quotations or returns of a line, newest first. */
@Directive()
export abstract class DocumentListPage<A extends PagedAnswer = PagedAnswer> {
  private readonly answers = inject(Answers);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly pro = inject(ProSpecificLib);
  private readonly sharing = inject(DocumentSharing);
  private readonly texts = inject(Texts);

  protected abstract readonly kind: DocumentListKind<A>;
  protected readonly list = new PagedList(page => this.listApi(page), new Panel('alert'));
  /** Why a document could not be cancelled. */
  protected readonly refusal = new Panel('alert');
  protected searchQuery = '';
  private readonly filterObj: DocumentListFilter = { general_search: '', ...UNFILTERED };

  protected get isFilterSelected(): boolean {
    const { customer_id, start_date, end_date } = this.filterObj;
    return [customer_id, start_date, end_date].some(Boolean);
  }

  /** Whenever the page comes to the front. */
  ionViewWillEnter(): void {
    this.onPageEnter();
  }

  /** The list as it is now. */
  protected readonly onPageEnter = (): void => {
    const { entryClears } = this.kind;
    if (entryClears.includes('search')) {
      this.searchQuery = '';
    }
    if (entryClears.includes('filter')) {
      Object.assign(this.filterObj, UNFILTERED);
    }
    this.generalSearch();
  };

  /** On every change of the text. */
  protected generalSearch(): void {
    this.filterObj.general_search = this.searchQuery;
    this.refusal.clear();
    void this.list.reload();
  }

  protected async filter(): Promise<void> {
    const { isFilterSelected, filterObj, kind } = this;
    const filterObject = kind.filterObject?.(filterObj) ?? filterObj;
    const selected = await this.navigation.modal(kind.filter, { isFilterSelected, filterObject });
    if (selected) {
      const { customer_id, date_from, date_to } = selected.filter;
      Object.assign(filterObj, { customer_id, start_date: date_from, end_date: date_to });
      if (kind.filterEndsSearch) {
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
    const { cancelling } = this.kind;
    if (wish === 'edit' && row.isCanceled && cancelling) {
      const look = { duration: 1000, cssClass: 'custome_toast_theme_4' };
      void this.dialogs.toast(cancelling.toastOnEdit, look);
    } else if (wish === 'edit') {
      this.editInvoice(row);
    }
  }

  protected editInvoice({ id, invoice_no, isCanceled }: ListedDocument): void {
    const refusal = isCanceled && this.kind.cancelling?.alertOnEdit;
    if (refusal) {
      this.pro.showAlert('ALERT!', this.texts._translateLang(refusal));
    } else {
      const params = { isEdit: true, invoiceId: id, inoviceNo: invoice_no };
      void this.navigation.push(this.kind.form, params);
    }
  }

  protected readonly cancelInvoce = singly(async (row: ListedDocument, cancelling: Cancelling) => {
    const words = cancelling.question(row.invoice_no, this.texts);
    if (await this.dialogs.ask({ title: 'ALERT!', message: { words } })) {
      const { refusal } = this;
      const refused = cancelling.showsRefusal ? refusal : 'alert';
      refusal.clear();
      const request = cancelling.request(row.invoice_no);
      const { answer } = await this.answers.load(request, {
        blank: refusal,
        refused,
        others: 'alert',
      });
      if (answer) {
        row.isCanceled = true;
        const look = { position: 'middle', cssClass: 'custome_toast_theme_1' } as const;
        void this.dialogs.toast({ words: answer.message ?? '' }, look);
      }
    }
  });

  protected readonly invoicShare = singly(async ({ invoice_no }: ListedDocument) => {
    const { pdf, excel, isBusyFetching } = this.kind;
    const file = excel ? await this.sharing.pdfOrExcel(invoice_no, pdf, excel) : pdf;
    if (file) {
      await this.sharing.share(file({ invoice_no, type: 'download' }), isBusyFetching);
    }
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

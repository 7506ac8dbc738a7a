import { Directive, inject } from '@angular/core';
import { Answers } from '../../api/answers';
import type { PagedAnswer } from '../../api/records';
import { Dialogs, TOAST } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import { singly } from '../../core/pages/singly';
import { Texts } from '../../core/texts';
import { ListBar } from '../../ui/list/list-bar';
import { ListFrame } from '../../ui/list/list-frame';
import { LoadPanel } from '../../ui/list/load-panel';
import { Row } from '../../ui/list/row';
import { parts } from '../../ui/parts';
import { DayPipe, GroupedPipe, MoneyPipe } from '../../ui/pipes';
import { DocumentSharing } from './document-sharing';
import type { DocumentListKind, ListedDocument } from './list-kind';
import { ListedDocuments } from './listed-documents';

/** What the template is made of. */
export const documentListParts = [
  DayPipe,
  GroupedPipe,
  ListBar,
  ListFrame,
  LoadPanel,
  MoneyPipe,
  parts,
  Row,
];

/** The invoices, approvals, quotations or returns of a business, newest first. */
@Directive()
export abstract class DocumentListPage<A extends PagedAnswer = PagedAnswer> {
  private readonly answers = inject(Answers);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly pro = inject(ProSpecificLib);
  private readonly sharing = inject(DocumentSharing);
  private readonly texts = inject(Texts);

  protected abstract readonly kind: DocumentListKind<A>;
  protected readonly documents = new ListedDocuments(() => this.kind);

  /** Loads the rows anew whenever the page comes to the front. */
  ionViewWillEnter(): void {
    this.documents.open();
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
      const look = { duration: 1000, cssClass: TOAST.notice };
      void this.dialogs.toast(cancelling.toastOnEdit, look);
    } else if (wish === 'edit') {
      this.editInvoice(row);
    }
  }

  protected editInvoice({ id, invoice_no, isCanceled }: ListedDocument): void {
    const refusal = isCanceled && this.kind.cancelling?.alertOnEdit;
    if (refusal) {
      this.pro.tell(refusal);
    } else {
      const params = { isEdit: true, invoiceId: id, inoviceNo: invoice_no };
      void this.navigation.push(this.kind.form, params);
    }
  }

  protected readonly cancelInvoce = singly(async (row: ListedDocument) => {
    const { cancelling } = this.kind;
    if (!cancelling) {
      return;
    }
    const words = cancelling.question(row.invoice_no, this.texts);
    if (await this.dialogs.ask({ title: 'ALERT!', message: { words } })) {
      const { refusal } = this.documents;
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
        const look = { position: 'middle', cssClass: TOAST.done } as const;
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
}

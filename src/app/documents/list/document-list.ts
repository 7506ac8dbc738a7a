/*
 * Gives every paged document list its shared behaviour, while a subclass supplies `kind` with the
 * pages, requests and words in which the lists differ. Rows, search text and filter live in
 * `documents`, which is reloaded on entering the page. Opening, editing, cancelling and sharing
 * each start from one row and read `kind` when they run. Cancelling asks the user, checks the row
 * for changes, sends the request and then updates or renews the list. Sharing settles the file
 * type first and leaves the rest to `DocumentSharing`.
 */
import { Directive, inject } from '@angular/core';
import { EMPTY, switchMap, tap } from 'rxjs';
import { Answers } from '../../api/answers';
import type { PagedAnswer } from '../../api/records';
import { AppEvents } from '../../core/events';
import { Dialogs, TOAST } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import { Presence, showLateSaves } from '../../core/pages/presence';
import { singlyEach } from '../../core/pages/singly';
import { Texts, type TextKey } from '../../core/texts';
import { ListBar } from '../../ui/list/list-bar';
import { ListFrame } from '../../ui/list/list-frame';
import { LoadPanel } from '../../ui/list/load-panel';
import { Row } from '../../ui/list/row';
import { parts } from '../../ui/parts';
import { DayPipe, GroupedPipe, MoneyPipe } from '../../ui/pipes';
import { DocumentSharing } from './document-sharing';
import type { DocumentListKind, ListedDocument } from './list-kind';
import { ListedDocuments } from './listed-documents';

const CHANGED: TextKey =
  'Somebody else has changed this since it was listed. It was not cancelled. Please look at it first.';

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
  private readonly events = inject(AppEvents);
  private readonly navigation = inject(Navigation);
  private readonly presence = new Presence();
  private readonly pro = inject(ProSpecificLib);
  private readonly sharing = inject(DocumentSharing);
  private readonly texts = inject(Texts);

  protected abstract readonly kind: DocumentListKind<A>;
  /**
   * Takes a function because a subclass sets its fields after this class has set its own:
   * `this.kind` passed directly here would still be undefined.
   */
  protected readonly documents = new ListedDocuments(() => this.kind);
  /** What the user wanted to share; only the last one still is. */
  private readonly wanted = new Set<ListedDocument>();
  /** The user chooses between PDF and Excel, or leaves it. */
  private choosing?: Promise<unknown>;

  constructor() {
    showLateSaves(() => this.documents.list.renew());
  }

  /** Loads the rows anew whenever the page comes to the front. */
  ionViewWillEnter(): void {
    // Forgets the search text or filter as `entryClears` says, ends requests under way and asks
    // again.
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
    // Closing the detail without "edit" does nothing. A cancelled document gets only the toast if
    // its kind has `cancelling`; otherwise `editInvoice` decides.
    if (wish === 'edit' && row.isCanceled && cancelling) {
      const look = { duration: 1000, cssClass: TOAST.notice };
      void this.dialogs.toast(cancelling.toastOnEdit, look);
    } else if (wish === 'edit') {
      this.editInvoice(row);
    }
  }

  protected editInvoice({ id, invoice_no, isCanceled }: ListedDocument): void {
    // Falsy unless the document is cancelled and its kind has an `alertOnEdit` text, so without
    // that text even a cancelled document goes on to the form.
    const refusal = isCanceled && this.kind.cancelling?.alertOnEdit;
    if (refusal) {
      this.pro.tell(refusal);
    } else {
      // `inoviceNo` is spelled as in the parameters of `DocumentListKind.form`; a change of the
      // key must be made in both places.
      const params = { isEdit: true, invoiceId: id, inoviceNo: invoice_no };
      void this.navigation.push(this.kind.form, params);
    }
  }

  /** Another document need not wait until the first one is cancelled. */
  protected readonly cancelInvoce = singlyEach(async (row: ListedDocument) => {
    const { cancelling } = this.kind;
    if (!cancelling) {
      return;
    }
    const words = cancelling.question(row.invoice_no, this.texts);
    if (await this.dialogs.ask({ title: 'ALERT!', message: { words } })) {
      const { refusal } = this.documents;
      const refused = cancelling.showsRefusal ? refusal : 'alert';
      // An earlier refusal must not stay in the panel while another cancellation is tried.
      refusal.clear();
      // Notes the result of the check outside the stream, because `EMPTY` ends without a value and
      // so can't tell why there is no answer.
      const state = { isOther: false };
      // The order matters: the cancel request is made only after the check has given false. With
      // true, `EMPTY` takes its place and nothing is sent to cancel the document.
      const request = this.documents.hasChanged(row).pipe(
        tap(hasChanged => (state.isOther = hasChanged)),
        switchMap(hasChanged => (hasChanged ? EMPTY : cancelling.request(row.invoice_no))),
      );
      const { answer } = await this.answers.load(request, {
        blank: refusal,
        refused,
        others: 'alert',
      });
      if (answer) {
        this.documents.cancel(row.invoice_no);
        if (!this.presence.isHere) {
          this.events.publish('savedLate', undefined);
        }
        const look = { position: 'middle', cssClass: TOAST.done } as const;
        void this.dialogs.toast({ words: answer.message ?? '' }, look);
      } else {
        // A colleague may have cancelled the document, or the shop did so and its answer was lost.
        void this.documents.list.renew();
      }
      if (state.isOther) {
        await this.dialogs.failure(CHANGED);
      }
    }
  });

  /** Another document need not wait for the first one's file, which then is no longer wanted. */
  protected invoicShare(row: ListedDocument): void {
    // A `Set` keeps the place of a value that is added again, so the row is taken out first to
    // become the last. Sharing A, B and A again leaves B, A; without this line it would stay A, B.
    this.wanted.delete(row);
    this.wanted.add(row);
    void this.share(row);
  }

  private readonly share = singlyEach(async (row: ListedDocument) => {
    const { pdf, excel, isBusyFetching } = this.kind;
    const { invoice_no } = row;
    // The choice is between functions, so no file is requested before `file` is called below.
    // Without `excel` there is no question and the PDF is taken.
    const choice = excel ? this.sharing.pdfOrExcel(invoice_no, pdf, excel) : Promise.resolve(pdf);
    this.choosing = choice;
    const file = await choice;
    if (file) {
      const request = file({ invoice_no, type: 'download' });
      const isWanted = async () => {
        await this.choosing;
        return this.presence.isFree && [...this.wanted].at(-1) === row;
      };
      await this.sharing.share(request, isBusyFetching, isWanted);
    } else {
      // Leaving the question makes the row before it the last again: of A, B only A remains.
      this.wanted.delete(row);
    }
  });
}

/*
 * Loads one document by its number, keeps the state that a detail template reads, and looks up the
 * customer on request. A subclass supplies kind, detailApi and documentOf; ngOnInit then starts
 * initPage, which can be run again at any time to start over. Loading and customer lookup share
 * one panel for their messages, but only loading replaces the document.
 */
import { DestroyRef, Directive, inject, Input, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import { GlobalApiService } from '../../api/company/global-api-service';
import { NewestAnswer } from '../../api/newest-answer';
import { bringing } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { AnswerEnvelope, Id } from '../../api/records';
import { closesWith, Navigation } from '../../core/pages/navigation';
import { Texts, type TextKey } from '../../core/texts';
import { pages } from '../../pages';
import { LoadPanel } from '../../ui/list/load-panel';
import { SkeletonRows } from '../../ui/list/skeleton-rows';
import { parts } from '../../ui/parts';
import { DayPipe, GroupedPipe, MoneyPipe } from '../../ui/pipes';
import { CategorySummary } from './category-summary';
import { DetailBar } from './detail-bar';
import { DocumentSummary } from './document-summary';
import type { DocumentDetailKind, ShownDocument } from './shown-document';

/** The shared parts for the template of any document's detail. */
export const detailFrameParts = [
  DetailBar,
  DocumentSummary,
  GroupedPipe,
  LoadPanel,
  MoneyPipe,
  parts,
  SkeletonRows,
];

/** All that document-detail.html uses, but for the page's own `detail-line`. */
export const documentDetailParts = [CategorySummary, DayPipe, detailFrameParts];

/** One invoice, approval, quotation or return, to read. The page answers "edit" to its opener. */
@Directive()
export abstract class DocumentDetailPage<
  A extends AnswerEnvelope,
  D extends ShownDocument,
> implements OnInit {
  protected readonly answers = inject(Answers);
  private readonly customers = inject(GlobalApiService);
  protected readonly newest = new NewestAnswer();
  private readonly life = inject(DestroyRef);
  private readonly texts = inject(Texts);
  protected readonly navigation = inject(Navigation);
  readonly close = closesWith<'edit'>();

  @Input() invoiceNo = '';
  /** Where false, the opener has no form to go on to. */
  @Input() isEdit = true;
  /**
   * Stands in for the customer's id where the document's header has none.
   */
  @Input() customerId: Id = '';

  protected readonly panel = new Panel('alert');
  protected document?: D;
  /**
   * True from the start, so that the placeholder is there before the first answer.
   */
  protected isPlaceholderShowing = true;

  protected abstract readonly kind: DocumentDetailKind;
  protected abstract detailApi(invoiceNo: string): Observable<A>;
  /** The document in the answer, if it holds one. */
  protected abstract documentOf(answer: A): D | undefined;

  ngOnInit(): void {
    void this.initPage();
  }

  /**
   * An opener that sets isEdit to false settles it, and kind is not asked. Otherwise kind decides,
   * and must cope with an undefined document while loading.
   */
  protected get isEditable(): boolean {
    return this.isEdit && this.kind.isEditable(this.document);
  }

  /**
   * Three lines give "(Items 3)", or "(3Items)" with countsFirst; one or none gives "(Item 1)" or
   * "(Item 0)". The no-break space keeps word and number on one line.
   */
  protected itemCount(count: number): string {
    // Trimmed because the key 'Items ' ends in a blank, which a text may carry over.
    const word = (key: TextKey) => this.texts._translateLang(key).trim();
    return this.kind.countsFirst
      ? `(${count}${word('Items ')})`
      : `(${word(count > 1 ? 'Items' : 'Item')}\u00a0${count})`;
  }

  /** Loads the document anew, also after a change. */
  protected async initPage(): Promise<void> {
    this.document = undefined;
    this.isPlaceholderShowing = true;
    this.panel.clear();
    // Sent before the new request is made, so that it concerns only what is already under way.
    this.panel.outdated.next();
    // A success that holds no document is treated as a failed request, so the reader gets a
    // message instead of an empty page.
    const request = bringing(answer => this.documentOf(answer), this.detailApi(this.invoiceNo));
    // The page's DestroyRef is passed in because a retry runs outside the injection context, where
    // takeUntilDestroyed could not find one by itself.
    const wanted = request.pipe(takeUntilDestroyed(this.life));
    const { answer, dealtWith } = await this.answers.ask(wanted, this.panel);
    // Leaves the placeholder and the empty document alone: the newer run of initPage sets both,
    // and clearing them here would show an empty page in between.
    if (dealtWith && !this.panel.reason) {
      return; // The document is asked for anew.
    }
    this.isPlaceholderShowing = false;
    // Stays undefined when no answer came. documentOf reads the same answer again after the check
    // above, so it must give the same result each time and change nothing.
    this.document = answer && this.documentOf(answer);
  }

  /** Shows how to reach the customer. */
  protected async getCustomerInfo(): Promise<void> {
    // Only a null or undefined id falls back to customerId; an id of 0 or an empty text in the
    // header is kept.
    const id = this.document?.header.customer_id ?? this.customerId;
    const request = bringing('customer_detail', this.customers.getCustomerInfo(id));
    const shows = { blank: this.panel, others: 'alert' } as const;
    const { answer } = await this.newest.load(request, shows);
    // Without the details no popover opens, and the document stays on show.
    if (answer?.customer_detail) {
      const params = { customerContactInfo: answer.customer_detail };
      // A tap beside the popover does not close it; it has to be closed from within.
      const look = { cssClass: 'customer-info-popover', backdropDismiss: false };
      await this.navigation.popover(pages.CustomerContactInfoPage, params, look);
    }
  }
}

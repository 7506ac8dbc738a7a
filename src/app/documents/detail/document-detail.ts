import { Directive, inject, Input, type OnInit } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { Observable } from 'rxjs';
import { Answers, Panel } from '../../api/answers';
import { GlobalApiService } from '../../api/company/global-api-service';
import type { AnswerEnvelope, Customer, Figure, Id } from '../../api/records';
import { closesWith, Navigation } from '../../core/navigation';
import { singly } from '../../core/singly';
import { pages } from '../../pages';
import { LoadPanel } from '../../ui/list/load-panel';
import { SkeletonRows } from '../../ui/list/skeleton-rows';
import { parts } from '../../ui/parts';
import { DocumentSummary } from './document-summary';

/** What the template of any document's detail is made of. */
export const documentDetailParts = [DocumentSummary, IonIcon, LoadPanel, parts, SkeletonRows];

/** A saved document, whatever its line calls the parts. */
export interface ShownDocument {
  header: { invoice_no: string; date: string; customer_id?: Id; status?: Figure };
  customer: Pick<Customer, 'customer_name'>;
  currency: { unicode: string };
}

/** One saved invoice, approval, quotation or return, to read. It answers "edit" to its opener. */
@Directive()
export abstract class DocumentDetailPage<
  A extends AnswerEnvelope,
  D extends ShownDocument,
> implements OnInit {
  private readonly answers = inject(Answers);
  private readonly customers = inject(GlobalApiService);
  protected readonly navigation = inject(Navigation);
  readonly close = closesWith<'edit'>();

  @Input() invoiceNo = '';
  /** Where false, the opener has no form to go on to. */
  @Input() isEdit = true;
  @Input() customerId: Id = '';

  protected readonly panel = new Panel('alert');
  protected document?: D;
  protected isPlaceholderShowing = true;

  protected abstract detailApi(invoiceNo: string): Observable<A>;
  /** Undefined when the answer holds no document. */
  protected abstract documentOf(answer: A): D | undefined;

  ngOnInit(): void {
    void this.initPage();
  }

  protected get isEditable(): boolean {
    return this.isEdit && Number(this.document?.header.status) === 1;
  }

  /** Begins anew, also after a change. */
  protected async initPage(): Promise<void> {
    this.document = undefined;
    this.isPlaceholderShowing = true;
    this.panel.clear();
    const { answer } = await this.answers.ask(this.detailApi(this.invoiceNo), this.panel);
    this.isPlaceholderShowing = false;
    this.document = answer && this.documentOf(answer);
  }

  /** How to reach the customer. */
  protected readonly getCustomerInfo = singly(async () => {
    const id = this.document?.header.customer_id ?? this.customerId;
    const { answer } = await this.answers.load(this.customers.getCustomerInfo(id), 'alert');
    if (answer?.customer_detail) {
      const params = { customerContactInfo: answer.customer_detail };
      const look = { cssClass: 'customer-info-popover', backdropDismiss: false };
      await this.navigation.popover(pages.CustomerContactInfoPage, params, look);
    }
  });
}

import { Directive, ElementRef, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import type { NewSaleAnswer } from '../../api/document-records';
import type { AnswerEnvelope, SuggestionEntry } from '../../api/records';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import { sameKey } from '../../core/values/same-key';
import { DocumentForm } from '../../documents/form/document-form';
import type { DocumentLine } from '../../documents/form/document-lines';
import type { FormGoods } from '../../documents/picking/form-goods';
import { inset } from '../../ui/inset';
import { firstPaidWithoutMethod } from '../money/terms';
import { PaymentDetail } from './payment-detail';
import { SaleDraft, type InvoiceMoney, type SaleRules } from './sale-draft';
import { saleRecord } from './sale-record';
import type { SalesFormKind, SalesRequests, StoredSale } from './sales-form-kind';

/** The sales invoice of every business: a document, and how it is paid. */
@Directive()
export abstract class SalesForm<L extends DocumentLine, R extends object> extends DocumentForm<
  L,
  R,
  NewSaleAnswer,
  StoredSale<L>
> {
  private readonly navigation = inject(Navigation);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly pro = inject(ProSpecificLib);

  protected abstract override readonly requests: SalesRequests<L>;
  private readonly sale: SaleDraft<L>;
  /** The customer was chosen here: the invoice is to have that customer's terms. */
  private isCustomerChosen = false;

  constructor(
    protected override readonly kind: SalesFormKind,
    goods: FormGoods<L, R>,
    rules: SaleRules<L>,
  ) {
    super(kind, goods, rules);
    const undivided = this.session.permission_dsc_ele_theme() === 1 ? rules.undivided : undefined;
    this.sale = new SaleDraft(this.info.currency, this.lines, kind.newTermPaid, undivided);
  }

  override ngOnInit(): void {
    const { sale, isEdit, kind } = this;
    const payment = inset(PaymentDetail, { sale, isEdit, payableCaption: kind.payableCaption });
    this.lastStep = { ...payment, title: 'PAYMENT DETAIL', button: 'Payment Info' };
    this.isCustomerFixed = isEdit && kind.fixesCustomer;
    super.ngOnInit();
  }

  protected override get money(): InvoiceMoney {
    return this.sale.invoiceMoney;
  }

  protected override started(answer: NewSaleAnswer): void {
    this.sale.takeOptions(answer);
  }

  /** A form without currencies and taxes is of no use. */
  protected override async notStarted(): Promise<void> {
    if (this.session.isUserLogedIn()) {
      await this.navigation.remove(this.page);
    }
  }

  protected override open(stored: StoredSale<L>): void {
    this.sale.load(stored);
  }

  protected override customerChosen(customer?: SuggestionEntry): void {
    const isSame = sameKey(customer?.id, this.customerId);
    super.customerChosen(customer);
    if (!isSame) {
      this.isCustomerChosen = true;
      this.sale.money.paymntTerms = [];
    }
    void this.addPayTermCustomerWise();
  }

  private hasTerms(): boolean {
    return this.sale.money.paymntTerms.length > 0;
  }

  /** Fetches the customer's terms, unless the invoice has some. */
  private async addPayTermCustomerWise(): Promise<void> {
    const { selectedCustomerObj: customer } = this.info;
    if (!customer || this.hasTerms()) {
      return;
    }
    const request = this.requests.terms(customer.id);
    const { answer } = await this.answers.ask(request, { blank: 'alert', others: 'nowhere' });
    if (answer?.terms && customer === this.info.selectedCustomerObj && !this.hasTerms()) {
      this.sale.money.takeTermsOf(answer.terms.map(({ CustomerTerm }) => CustomerTerm));
    }
  }

  protected override nextAndSave(): void {
    super.nextAndSave();
    if (this.steps.open === 3) {
      if (this.isCustomerChosen) {
        void this.addPayTermCustomerWise(); // The first answer may have got lost.
      }
      this.sale.cal_TotalPrice();
    }
  }

  protected override passes(): boolean {
    if (this.steps.open < 3) {
      return super.passes();
    }
    const term = this.isEdit ? undefined : firstPaidWithoutMethod(this.sale.money.paymntTerms);
    if (term) {
      const start = this.texts._translateLang('Please select payment method in term number ');
      this.pro.showAlert('REQUIRED!', `${start}${term} !`);
    }
    return !term;
  }

  protected post(): Observable<AnswerEnvelope> {
    const { info, sale } = this;
    const basics = {
      date: info.currentDate,
      customer_id: this.customerId,
      remarks: info.remark,
      id: this.isEdit ? this.invoiceId : '',
    };
    return this.requests.save(saleRecord(basics, info.currency, sale.money), {
      lines: this.lines.receptItemsList,
      terms: sale.money.paymntTerms,
      taxes: sale.money.tax_headings,
    });
  }
}

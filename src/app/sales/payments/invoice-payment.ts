import { Component, DestroyRef, inject, Injector, Input, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonInput } from '@ionic/angular/ion-input';
import { IonRadio } from '@ionic/angular/ion-radio';
import { IonRadioGroup } from '@ionic/angular/ion-radio-group';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import type { Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import type { SalesPayment } from '../../api/document-forms';
import type { PaymentRecord } from '../../api/document-records';
import { bringing } from '../../api/outcome';
import type { Currency, Figure, Id } from '../../api/records';
import { DOCUMENT_STATUS, hasStatus } from '../../api/status';
import { AppEvents } from '../../core/events';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { takeBackButton } from '../../core/pages/back-button';
import { closesWith } from '../../core/pages/navigation';
import { LoginUserSessionProvider } from '../../core/session/session';
import { amountOf } from '../../core/values/numbers';
import { convertObjectToArray, isBlank, type KeyValue } from '../../core/values/records';
import { leaveField } from '../../ui/fields/leave-field';
import { NumberField } from '../../ui/fields/number-field';
import { Original } from '../../ui/original';
import { parts } from '../../ui/parts';
import { GroupedPipe, MoneyPipe } from '../../ui/pipes';
import { TOLD } from '../../ui/save-doubts';
import { Saving } from '../../ui/saving';
import { paymentCurrencies, PaymentDraft } from './invoice-payment-draft';
import { PaymentHistory } from './invoice-payment-history';
import { paymentRequests, type PaidInvoice, type PaidLine } from './invoice-payment-lines';

/** Takes a payment on an invoice of any business, and shows earlier ones. True: one is saved. */
@Component({
  selector: 'page-invoice-payment',
  templateUrl: './invoice-payment.html',
  imports: [
    FormsModule,
    GroupedPipe,
    IonFooter,
    IonInput,
    IonRadio,
    IonRadioGroup,
    IonSegment,
    IonSegmentButton,
    IonSelect,
    IonSelectOption,
    IonTextarea,
    MoneyPipe,
    NumberField,
    parts,
    PaymentHistory,
  ],
})
export class InvoicePaymentPage implements OnInit {
  private readonly answers = inject(Answers);
  private readonly dialogs = inject(Dialogs);
  private readonly events = inject(AppEvents);
  private readonly injector = inject(Injector);
  private readonly isGone = takeUntilDestroyed<PaidInvoice>(inject(DestroyRef));
  private readonly pro = inject(ProSpecificLib);
  private readonly session = inject(LoginUserSessionProvider);
  readonly close = closesWith<true | 'cancel'>();

  @Input() invoiceNo = '';
  /** The due amount that the page below shows. */
  @Input() shownDue: Figure = '';
  @Input() activeThemeName: PaidLine = 'jewellery';

  protected readonly abs = Math.abs;
  /** The field with the focus goes with its tab. */
  protected readonly leaveField = leaveField;
  protected tabIndex = 0;
  protected readonly payment = new PaymentDraft();
  private readonly saving = new Saving();
  /** No bill is paid twice, by two of the staff or after a lost answer. */
  private readonly invoice = new Original<PaidInvoice>({
    read: () => this.read(),
    part: ({ sale, invoice_data }) =>
      sale && [sale.payable_amount, sale.total_amount_due, invoice_data?.Currency?.currency_code],
    renew: answer => {
      this.show(answer);
    },
  });
  private invoice_id: Id = '';
  private isCanceled = false;
  protected invoice_Total = 0;
  /** Below zero when more is paid than was due: only then can money go back. */
  protected due = 0;
  protected currency = { currency_code: '', unicode: '' };
  protected currency_list: Currency[] = [];
  protected payment_methods: KeyValue[] = [];
  protected payment_History_List: PaymentRecord[] = [];

  constructor() {
    takeBackButton(() => this.leave());
  }

  ngOnInit(): void {
    void this.load();
  }

  /** Nobody takes an amount that isn't there yet for one that is paid. */
  protected get isLoaded(): boolean {
    return this.invoice_id !== '';
  }

  /** A payment in the invoice's own currency has nothing to convert. */
  protected get isOwnCurrency(): boolean {
    return this.payment.selectedCurrencyCode === this.currency.currency_code;
  }

  private get requests() {
    return paymentRequests[this.activeThemeName](this.injector);
  }

  private async load(isAgain = false): Promise<void> {
    const request = this.read().pipe(this.isGone);
    const { answer } = await this.answers[isAgain ? 'load' : 'ask'](request, 'alert');
    if (!answer?.sale || !answer.invoice_data) {
      // What was entered meanwhile stays, and "Save" asks again.
      if (!this.payment.amount_pay && !this.payment.description) {
        await this.close();
      }
      return;
    }
    this.invoice.see(answer);
    this.show(answer);
    this.invoice_id = answer.sale.id;
    if (this.due < 0 && !this.payment.amount_pay) {
      this.payment.paymentType = 'dr'; // The customer gets something back.
    }
    if (
      this.payment.amount_pay &&
      !isBlank(this.shownDue) &&
      this.due !== amountOf(this.shownDue)
    ) {
      this.pro.tell(TOLD.nothing); // What was typed was meant for another amount.
    }
    this.payment_methods = convertObjectToArray(answer.payment_methods ?? {});
  }

  private read(): Observable<PaidInvoice> {
    return bringing('invoice_data', this.requests.load(this.invoiceNo));
  }

  /** Shows what is due, and what was paid. */
  private show({ sale, invoice_data, currency_data }: PaidInvoice): void {
    const { payment } = this;
    const { currency_code: before } = this.currency;
    this.invoice_Total = amountOf(sale?.payable_amount);
    this.due = amountOf(sale?.total_amount_due);
    if (this.due >= 0) {
      payment.takeNothingBack();
    }
    this.isCanceled = hasStatus(sale?.status, DOCUMENT_STATUS.canceled);
    this.currency = invoice_data?.Currency ?? this.currency;
    this.payment_History_List = (invoice_data?.SalesPayment ?? []).toReversed();
    this.currency_list = paymentCurrencies(
      this.currency,
      this.session.baseCurrency.currency_code,
      (currency_data ?? []).map(row => row.Currency),
    );
    payment.selectedCurrencyCode ||= this.currency.currency_code;
    if (before && this.currency.currency_code !== before) {
      // What was typed in its own currency stays, and counts anew in the invoice's.
      const code = payment.selectedCurrencyCode;
      const paidIn = this.currency_list.find(({ currency_code }) => currency_code === code);
      payment.exchange_rate = paidIn?.rate ?? '';
      payment.onRateChange();
    }
  }

  protected onCurrencyChange(code: string): void {
    const currency = this.currency_list.find(({ currency_code }) => currency_code === code);
    if (currency) {
      this.payment.onCurrencyChange(currency);
    }
  }

  /** Closes the page. The one below then shows what others, or a save without answer, have booked. */
  protected leave(): Promise<unknown> {
    const isOther = this.isLoaded && this.due !== amountOf(this.shownDue);
    return this.close(this.saving.isInDoubt || isOther || 'cancel');
  }

  protected savePaymentInfo(): Promise<void> {
    if (!this.isLoaded) {
      return this.load(true);
    }
    return this.saving.run({
      passes: () => this.passes(),
      original: this.invoice,
      isAddition: true,
      concerns: [this.invoiceNo],
      post: () => this.requests.save(this.invoiceNo, this.record),
      saved: () => {
        this.events.publish('invoicePaid', undefined);
      },
      ends: async ({ message = '' }) => {
        await this.dialogs.success({ words: message }, 'Payment');
        await this.close(true);
      },
    });
  }

  /** On a cancelled invoice money can only go back. */
  private passes(): boolean {
    const refusal =
      this.isCanceled && this.payment.paymentType === 'cr'
        ? 'Invoice canceled. Editing not allowed.'
        : this.payment.refusal;
    if (refusal) {
      this.pro.tell(refusal, 'VALIDATION!');
    }
    return !refusal;
  }

  private get record(): SalesPayment {
    const { payment } = this;
    return {
      currency_code: payment.selectedCurrencyCode,
      exchange_rate: payment.exchange_rate,
      payment_method: payment.selectedPaymentMethod,
      payment_type: payment.paymentType,
      amount_in_currency: payment.amount_pay,
      amount_in_base: payment.amount_in_base,
      description: payment.description,
      [this.requests.id]: this.invoice_id,
    };
  }
}

/*
 * Loads an invoice with its earlier payments, lets a new payment be drafted, and saves it. The
 * draft holds what is typed and says why it can't be sent; the entry for the business knows the
 * requests; `saving` knows whether the outcome of a save is in doubt. That doubt steers the rest:
 * the history is then loaded again, and leaving the page reports a possible change. The invoice
 * has to be loaded before a payment is sent, since its id goes into the record.
 */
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
import { bringing, type Outcome } from '../../api/outcome';
import type { Currency, Id } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { takeBackButton } from '../../core/pages/back-button';
import { closesWith } from '../../core/pages/navigation';
import { amountOf } from '../../core/values/numbers';
import { convertObjectToArray, type KeyValue } from '../../core/values/records';
import { leaveField } from '../../ui/fields/leave-field';
import { NumberField } from '../../ui/fields/number-field';
import { parts } from '../../ui/parts';
import { GroupedPipe, MoneyPipe } from '../../ui/pipes';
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
  private readonly injector = inject(Injector);
  /**
   * Made once, while the class is being built, because `inject` works only then. It ends a request
   * that is still running when the page is destroyed.
   */
  private readonly isGone = takeUntilDestroyed<PaidInvoice>(inject(DestroyRef));
  private readonly pro = inject(ProSpecificLib);
  readonly close = closesWith<true | 'cancel'>();

  @Input() invoiceNo = '';
  @Input() activeThemeName: PaidLine = 'jewellery';

  /**
   * A template can't reach globals such as `Math`.
   */
  protected readonly abs = Math.abs;
  protected tabIndex = 0;
  protected readonly payment = new PaymentDraft();
  private readonly saving = new Saving();
  private invoice_id: Id = '';
  protected invoice_Total = 0;
  /** Below zero when more is paid than was due: only then can money go back. */
  protected due = 0;
  protected currency = { currency_code: '', unicode: '' };
  protected currency_list: Currency[] = [];
  protected payment_methods: KeyValue[] = [];
  /** Undefined while nobody knows whether one more was saved. */
  protected payment_History_List?: PaymentRecord[] = [];

  constructor() {
    takeBackButton(() => this.leave());
  }

  ngOnInit(): void {
    // The inputs are set by now; in the constructor the invoice number would still be empty.
    void this.load();
  }

  /** A payment in the invoice's own currency has nothing to convert. */
  protected get isOwnCurrency(): boolean {
    return this.payment.selectedCurrencyCode === this.currency.currency_code;
  }

  /**
   * Looked up at each use, because the line is an input and isn't set yet while the fields are
   * initialised.
   */
  private get requests() {
    return paymentRequests[this.activeThemeName](this.injector);
  }

  /**
   * Each read builds a new request, so a later load asks the server again rather than repeating an
   * old answer.
   */
  private get invoice(): Observable<PaidInvoice> {
    return bringing('invoice_data', this.requests.load(this.invoiceNo)).pipe(this.isGone);
  }

  private async load(): Promise<void> {
    const { answer } = await this.answers.ask(this.invoice, 'alert');
    // Without a header there is neither an id nor an amount to pay against, so the page closes
    // itself.
    if (!answer?.sale || !answer.invoice_data) {
      await this.close();
      return;
    }
    this.invoice_id = answer.sale.id;
    this.invoice_Total = amountOf(answer.sale.payable_amount);
    this.currency = answer.invoice_data.Currency ?? this.currency;
    // The draft begins in the invoice's own currency, so at first there is nothing to convert.
    // This has to follow the line above, which sets that currency.
    this.payment.selectedCurrencyCode = this.currency.currency_code;
    this.showPaid(answer);
    this.currency_list = paymentCurrencies(
      this.currency.currency_code,
      (answer.currency_data ?? []).map(row => row.Currency),
    );
    this.payment_methods = convertObjectToArray(answer.payment_methods ?? {});
  }

  /**
   * Shows the payments in the reverse of the server's order. `toReversed` makes a new array and
   * leaves the answer as it is. An invoice without payments gets an empty list, which differs from
   * undefined: it is known that there are none.
   */
  private showPaid({ sale, invoice_data }: PaidInvoice): void {
    this.due = amountOf(sale?.total_amount_due);
    this.payment_History_List = invoice_data?.SalesPayment?.toReversed() ?? [];
  }

  /** Whoever doesn't know whether a payment was saved looks among those that were made. */
  protected tabChosen(): void {
    leaveField(); // The field with the focus goes with its tab.
    if (this.saving.isInDoubt) {
      void this.showPaidAnew(this.answers.load(this.invoice, 'alert'));
    }
  }

  /**
   * Clears the history before it waits, so that an old list isn't taken for the present one. If no
   * answer comes, the history stays undefined and the amount due keeps its last value.
   */
  private async showPaidAnew(asked: Promise<Outcome<PaidInvoice>>): Promise<void> {
    this.payment_History_List = undefined;
    const { answer } = await asked;
    if (answer) {
      this.showPaid(answer);
    }
  }

  protected onCurrencyChange(code: string): void {
    // A code that isn't in the list leaves the draft as it is.
    const currency = this.currency_list.find(({ currency_code }) => currency_code === code);
    if (currency) {
      this.payment.onCurrencyChange(currency);
    }
  }

  /** Closes the page. After a save that got no answer the one below loads anew. */
  protected leave(): Promise<unknown> {
    // In doubt this closes with true, as after a save, because the payment may have been stored;
    // otherwise it closes with 'cancel'.
    return this.close(this.saving.isInDoubt || 'cancel');
  }

  /**
   * The check, the request and the ending are handed to `saving`, which runs them. Whether the
   * save is in doubt can be read once the run is over; the history is then asked for without being
   * awaited.
   */
  protected async savePaymentInfo(): Promise<void> {
    await this.saving.run({
      passes: () => this.passes(),
      post: () => this.requests.save(this.invoiceNo, this.record),
      ends: async ({ message = '' }) => {
        // The page stays open until the message has been dealt with, and then closes with true.
        await this.dialogs.success({ words: message }, 'Payment');
        await this.close(true);
      },
    });
    if (this.saving.isInDoubt) {
      void this.showPaidAnew(this.answers.ask(this.invoice, 'nowhere'));
    }
  }

  private passes(): boolean {
    const { refusal } = this.payment;
    if (refusal) {
      this.pro.tell(refusal, 'VALIDATION!');
    }
    return !refusal;
  }

  /**
   * Read when the payment is posted, so it holds the draft as it is then. The last key depends on
   * the business: for gems the invoice's id goes under `gems_sale_id`.
   */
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

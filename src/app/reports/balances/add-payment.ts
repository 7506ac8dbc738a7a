/*
 * Collects an amount, a currency with its rate, a side and a remark, and sends them as one record
 * for the customer that the opener names. On opening, the base currency is selected first and the
 * list of currencies is fetched after it. Saving hands its check, its request and its ending to
 * one `Saving`, and cancelling reads the same object to decide what the opener is told. The
 * balance list that opens this page loads again unless it gets "cancel".
 */
import { Component, DestroyRef, inject, Input, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonInput } from '@ionic/angular/ion-input';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { Answers } from '../../api/answers';
import type { CustomerPayment } from '../../api/company/records';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { bringing } from '../../api/outcome';
import type { Id } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { closesWith } from '../../core/pages/navigation';
import { LoginUserSessionProvider } from '../../core/session/session';
import { isBlank } from '../../core/values/records';
import { DocumentCurrency } from '../../documents/form/document-currency';
import { CloseButton } from '../../ui/close-button';
import { NumberField } from '../../ui/fields/number-field';
import { parts } from '../../ui/parts';
import { SymbolPipe } from '../../ui/pipes';
import { SaveActions } from '../../ui/save-actions';
import { Saving } from '../../ui/saving';

/** Posts a credit or a debit to a customer's account. "cancel" says that nothing has changed. */
@Component({
  selector: 'add-payment',
  templateUrl: './add-payment.html',
  imports: [
    CloseButton,
    FormsModule,
    IonFooter,
    IonInput,
    IonSelect,
    IonSelectOption,
    IonTextarea,
    NumberField,
    parts,
    SaveActions,
    SymbolPipe,
  ],
})
export class AddPaymentPage implements OnInit {
  private readonly answers = inject(Answers);
  private readonly api = inject(ApiServiceProvider);
  private readonly destroyed = inject(DestroyRef);
  private readonly dialogs = inject(Dialogs);
  private readonly pro = inject(ProSpecificLib);
  readonly close = closesWith<'cancel'>();
  private readonly saving = new Saving();

  @Input() custName = '';
  @Input() id: Id = '';

  protected readonly base = inject(LoginUserSessionProvider).baseCurrency;
  protected readonly currency = new DocumentCurrency();
  /**
   * The ledger counts 'CR' up and 'DR' down, so a positive amount posted with this default raises
   * the customer's balance.
   */
  protected paymentType: CustomerPayment['type'] = 'CR';
  protected amt = '';
  protected remark = '';

  ngOnInit(): void {
    // Must come before the request: `getList` passes on whatever code is selected when its answer
    // arrives.
    this.currency.selectedCurrencyCode = this.base.currency_code;
    void this.getList();
  }

  private async getList(): Promise<void> {
    // The `DestroyRef` is passed explicitly because `ngOnInit` runs outside an injection context,
    // where `takeUntilDestroyed()` could not find one itself.
    const request = bringing('results', this.api.getCurrencyList()).pipe(
      takeUntilDestroyed(this.destroyed),
    );
    const { answer } = await this.answers.ask(request, 'alert');
    // Without an answer the list stays as it was and the base currency remains selected.
    if (answer) {
      // Each currency is wrapped as `{ Currency }`, the shape that `DocumentCurrency` holds;
      // missing results give an empty list.
      this.currency.currencyList = (answer.results ?? []).map(Currency => ({ Currency }));
      this.currency.choose(this.currency.selectedCurrencyCode);
    }
  }

  /** After a save that got no answer the list below loads anew. */
  protected cancel(): Promise<unknown> {
    // The opener asks again on any result but 'cancel', so undefined is the cautious one: the
    // payment may have been booked although no answer came.
    return this.close(this.saving.isInDoubt ? undefined : 'cancel');
  }

  protected savePayment(): Promise<void> {
    return this.saving.run({
      passes: () => this.passes(),
      // The getter is read when the request is made, so the record holds what the form has at that
      // moment.
      post: () => this.api.crDrCustomerAcount(this.payment),
      ends: async ({ message = '' }) => {
        // Not awaited, so that the page closes without waiting for the toast.
        void this.dialogs.toast({ words: message }, { duration: 2500 });
        // Closes without a word, which makes the balance list load again.
        await this.close();
      },
    });
  }

  private get payment(): CustomerPayment {
    return {
      customer_id: this.id,
      currency_code: this.currency.selectedCurrencyCode,
      rate: this.currency.currencyRate,
      type: this.paymentType,
      amount_in_currency: this.amt,
      remarks: this.remark,
    };
  }

  /** Refuses only blanks: what is a number, the server decides. */
  private passes(): boolean {
    // The rate is tested first, so with both fields blank only the rate is named. With both filled
    // in, `refusal` is false and the save goes on.
    const refusal = isBlank(this.currency.currencyRate)
      ? 'Currency rate required.'
      : isBlank(this.amt) && 'Payment amount required.';
    if (refusal) {
      this.pro.tell(refusal);
    }
    return !refusal;
  }
}

import { Component, DestroyRef, inject, Input, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonInput } from '@ionic/angular/ion-input';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { Answers } from '../../api/answers';
import type { CustomerBalance, CustomerPayment } from '../../api/company/records';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { bringing } from '../../api/outcome';
import type { AnswerEnvelope, Figure, Id } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { takeBackButton } from '../../core/pages/back-button';
import { closesWith } from '../../core/pages/navigation';
import { LoginUserSessionProvider } from '../../core/session/session';
import { amountOf } from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';
import { sameKey } from '../../core/values/same-key';
import { DocumentCurrency } from '../../documents/form/document-currency';
import { CloseButton } from '../../ui/close-button';
import { NumberField } from '../../ui/fields/number-field';
import { Original } from '../../ui/original';
import { parts } from '../../ui/parts';
import { SymbolPipe } from '../../ui/pipes';
import { SaveActions } from '../../ui/save-actions';
import { Saving } from '../../ui/saving';

type AccountHolder = CustomerBalance['Customer'];
type BalancesAnswer = AnswerEnvelope & { quotation_invoices?: Partial<CustomerBalance>[] };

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
  /**
   * Tells of a payment whose answer was lost, and of one that somebody else has booked. A credit raises
   * the balance, and a new invoice takes nothing from it. For a debit it is the other way round.
   */
  private readonly account = new Original<BalancesAnswer>({
    read: () => this.api.getBalanceSheet(this.custName, 1),
    part: answer => {
      const holder = this.holderIn(answer);
      const further = this.paymentType === 'CR' ? Math.max : Math.min;
      return holder && further(amountOf(holder.total_bal), amountOf(this.total_bal));
    },
    renew: answer => {
      this.total_bal = this.holderIn(answer)?.total_bal ?? this.total_bal;
    },
  });

  @Input() custName = '';
  @Input() id: Id = '';
  /** The balance that the page below shows, or that the user was told to have changed. */
  @Input() total_bal: Figure | null = null;

  protected readonly base = inject(LoginUserSessionProvider).baseCurrency;
  protected readonly currency = new DocumentCurrency();
  protected paymentType: CustomerPayment['type'] = 'CR';
  protected amt = '';
  protected remark = '';

  constructor() {
    takeBackButton(() => this.cancel());
  }

  ngOnInit(): void {
    this.currency.selectedCurrencyCode = this.base.currency_code;
    void this.getList('ask');
    const { id, total_bal } = this;
    this.account.see({ quotation_invoices: [{ Customer: { id, total_bal } as AccountHolder }] });
  }

  private async getList(way: 'ask' | 'load'): Promise<void> {
    const request = bringing('results', this.api.getCurrencyList()).pipe(
      takeUntilDestroyed(this.destroyed),
    );
    const { answer } = await this.answers[way](request, 'alert');
    if (answer) {
      const list = (answer.results ?? []).map(Currency => ({ Currency }));
      this.currency.start(list, this.base);
    }
  }

  /** What may have been booked shows in the list below. */
  protected cancel(): Promise<unknown> {
    return this.close(this.saving.isInDoubt ? undefined : 'cancel');
  }

  /** The rate comes with the currencies. While these are late or lost, they are asked for again. */
  protected async savePayment(): Promise<void> {
    const { currency } = this;
    const lacksList = () => currency.currencyList.length === 0 && isBlank(currency.currencyRate);
    if (lacksList()) {
      await this.getList('load');
    }
    return lacksList() ? undefined : this.save();
  }

  private save(): Promise<void> {
    return this.saving.run({
      passes: () => this.passes(),
      original: this.account,
      isAddition: true,
      concerns: [`account ${this.id}`],
      post: () => this.api.crDrCustomerAcount(this.payment),
      ends: async ({ message = '' }) => {
        void this.dialogs.toast({ words: message }, { duration: 2500 });
        await this.close();
      },
    });
  }

  private holderIn({ quotation_invoices: rows = [] }: BalancesAnswer): AccountHolder | undefined {
    return rows.find(({ Customer }) => sameKey(Customer?.id, this.id))?.Customer;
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
    const refusal = isBlank(this.currency.currencyRate)
      ? 'Currency rate required.'
      : isBlank(this.amt) && 'Payment amount required.';
    if (refusal) {
      this.pro.tell(refusal);
    }
    return !refusal;
  }
}

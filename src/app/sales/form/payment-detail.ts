import { Component, inject, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { IonInput } from '@ionic/angular/ion-input';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { TextPipe, type TextKey } from '../../core/texts';
import { amountOf } from '../../core/values/numbers';
import { leaveField } from '../../ui/fields/leave-field';
import { NumberField } from '../../ui/fields/number-field';
import { MoneyPipe, SymbolPipe } from '../../ui/pipes';
import { PaymentTerms } from './payment-terms';
import type { SaleDraft } from './sale-draft';

/** The draft of a sale, whatever its lines are. */
type Sale = Pick<
  SaleDraft<never>,
  'cal_Price_iteration' | 'currency' | 'money' | 'payment_methods'
>;

/** The last step of a sale: from the lines' total to what is payable, and how it is paid. */
@Component({
  selector: 'payment-detail',
  templateUrl: './payment-detail.html',
  imports: [
    FormsModule,
    IonCheckbox,
    IonInput,
    MoneyPipe,
    NumberField,
    PaymentTerms,
    SymbolPipe,
    TextPipe,
  ],
})
export class PaymentDetail {
  private readonly pro = inject(ProSpecificLib);

  @Input({ required: true }) sale!: Sale;
  @Input({ required: true }) payableCaption!: TextKey;
  /** A stored invoice is paid on a page of its own. */
  @Input() isEdit = false;

  protected readonly amountOf = amountOf;

  protected taxTicked(): void {
    leaveField(); // The field may hold a typed discount.
    this.updateSubTotal();
  }

  protected updateSubTotal(typed?: 'percent' | 'amount'): void {
    if (this.sale.money.updateSubTotal(typed)) {
      this.pro.tell('Discount allow upto 100%');
    }
  }
}

import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { IonInput } from '@ionic/angular/ion-input';
import { currencySymbol } from '../../core/currency';
import { amountOf } from '../../core/numbers';
import { ProSpecificLib } from '../../core/pro-specific-lib';
import type { KeyValue } from '../../core/records';
import { TextPipe, Texts, type TextKey } from '../../core/texts';
import { NumberField } from '../../ui/fields/number-field';
import { MoneyPipe } from '../../ui/pipes';
import type { SaleMoney } from '../money/sale-money';
import { PaymentTerms } from './payment-terms';

/** From the lines' total to what is payable, and how it is paid. */
@Component({
  selector: 'payment-detail',
  templateUrl: './payment-detail.html',
  imports: [FormsModule, IonCheckbox, IonInput, MoneyPipe, NumberField, PaymentTerms, TextPipe],
})
export class PaymentDetail {
  private readonly pro = inject(ProSpecificLib);
  private readonly texts = inject(Texts);

  @Input({ required: true }) money!: SaleMoney;
  /** The currency's character reference. */
  @Input({ required: true }) unicode!: string;
  @Input({ required: true }) methods!: readonly KeyValue[];
  @Input({ required: true }) payableCaption!: TextKey;
  /** A stored invoice is paid on a page of its own. */
  @Input() isEdit = false;
  /** Another number to divide every price by, before the rest is worked out. */
  @Output() readonly divisorTyped = new EventEmitter<void>();

  protected readonly amountOf = amountOf;

  protected inCurrency(caption: TextKey): string {
    return `${this.texts._translateLang(caption)} ${currencySymbol(this.unicode)})`;
  }

  protected updateSubTotal(leads?: 'percent' | 'amount'): void {
    if (this.money.updateSubTotal(leads)) {
      this.pro.showAlert('ALERT!', this.texts._translateLang('Discount allow upto 100%'));
    }
  }

  protected divide(): void {
    this.divisorTyped.emit();
    this.money.updateSubTotal();
  }
}

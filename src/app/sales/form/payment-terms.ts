/*
 * Passes edits of payment terms on to the SaleMoney object it is given, and turns the outcome into
 * a toast. It works out no amounts itself: each handler hands over the edited row, and the
 * returned value decides whether the user is told something. The toasts are not waited for, so the
 * form stays usable meanwhile.
 */
import { Component, inject, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import type { PaymentTermRow } from '../../api/document-forms';
import { Dialogs } from '../../core/messages/dialogs';
import { Texts } from '../../core/texts';
import { amountOf } from '../../core/values/numbers';
import type { KeyValue } from '../../core/values/records';
import { NumberField } from '../../ui/fields/number-field';
import { parts } from '../../ui/parts';
import { MoneyPipe, SymbolPipe } from '../../ui/pipes';
import type { SaleMoney } from '../money/sale-money';

/** The terms: when the payable amount is due, in shares, and what of it is paid at once. */
@Component({
  selector: 'payment-terms',
  templateUrl: './payment-terms.html',
  imports: [
    FormsModule,
    IonInput,
    IonSelect,
    IonSelectOption,
    MoneyPipe,
    NumberField,
    parts,
    SymbolPipe,
  ],
})
export class PaymentTerms {
  private readonly dialogs = inject(Dialogs);
  private readonly texts = inject(Texts);

  /**
   * Angular sets the inputs after construction, so they can't be read in a constructor or field
   * initializer.
   */
  @Input({ required: true }) money!: SaleMoney;
  @Input({ required: true }) unicode!: string;
  @Input({ required: true }) methods!: readonly KeyValue[];
  @Input() isEdit = false;

  /**
   * Templates reach only members of the class, so the imported function is exposed as one.
   */
  protected readonly amountOf = amountOf;

  protected updateAmount(term: PaymentTermRow): void {
    if (this.money.updateAmount(term)) {
      void this.dialogs.toast('Terms percentage total should be 100.', { position: 'middle' });
    }
  }

  protected amtPaidBlur(term: PaymentTermRow): void {
    // A truthy result means that the entry was over the limit.
    if (this.money.amtPaidBlur(term)) {
      const start = this.texts._translateLang('Paid amount must be less than equal to ');
      // The amount is read after the call above. The sentence is already translated and holds a
      // figure, so it goes in as `words` and not as a text key; with an amt of 300 it ends in
      // "equal to 300".
      void this.dialogs.toast({ words: `${start}${term.amt}` }, { position: 'middle' });
    }
  }

  protected deletePayTerm(term: PaymentTermRow): void {
    // Here the sense is reversed: a falsy result means that the row was not deleted.
    if (!this.money.deletePayTerm(term)) {
      void this.dialogs.toast('Alteast one term required', { duration: 1000 });
    }
  }
}

/*
 * Hands the user's choice of currency to the DocumentCurrency that the parent passes in. Both hold
 * the same object, so the event carries no value and the parent reads the new state from there.
 */
import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { LoginUserSessionProvider } from '../../core/session/session';
import { TextPipe } from '../../core/texts';
import { currencySymbol } from '../../core/values/currency';
import { NumberField } from '../../ui/fields/number-field';
import { SymbolPipe } from '../../ui/pipes';
import type { DocumentCurrency } from './document-currency';

/** The currency of a document and its rate. */
@Component({
  selector: 'currency-fields',
  templateUrl: './currency-fields.html',
  imports: [FormsModule, IonInput, IonSelect, IonSelectOption, NumberField, SymbolPipe, TextPipe],
})
export class CurrencyFields {
  /**
   * Read once, while the component is built; a later change of the session's base currency doesn't
   * show here.
   */
  protected readonly baseSymbol = currencySymbol(
    inject(LoginUserSessionProvider).baseCurrency.unicode,
  );

  @Input({ required: true }) currency!: DocumentCurrency;
  /** The user chose another currency, or has typed another rate. */
  @Output() readonly changed = new EventEmitter<void>();

  protected choose(code: string): void {
    this.currency.choose(code);
    // Comes after the choice, so a listener finds the new code and rate. It fires for an unlisted
    // code too.
    this.changed.emit();
  }
}

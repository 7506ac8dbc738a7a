/*
 * Turns field descriptions into what the template shows, and carries values between the inputs and
 * one record that the caller owns. Reading and writing both go by the field's name, and no copy is
 * held here. Captions and stars may depend on the record, so they are worked out from its present
 * values at each call. A scanned code takes the same way into the record as any other text.
 */
import { Component, inject, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import type { Figure } from '../../api/records';
import { BarcodeService } from '../../core/scanner/barcode-service';
import { LoginUserSessionProvider } from '../../core/session/session';
import { TextPipe, Texts } from '../../core/texts';
import { convertNullToStrin } from '../../core/values/records';
import { NumberField } from '../../ui/fields/number-field';
import { PlainText } from '../../ui/fields/plain-text';
import { SuggestField } from '../../ui/fields/suggest-field';
import { Icon } from '../../ui/icon';
import type { EntryField, FieldRows, Words } from './entry-field';

/** Draws rows of fields. What is typed goes straight into the record, which outlives them. */
@Component({
  selector: 'entry-fields',
  templateUrl: './entry-fields.html',
  host: { class: 'fields' },
  imports: [
    FormsModule,
    Icon,
    IonInput,
    IonSelect,
    IonSelectOption,
    IonTextarea,
    NumberField,
    PlainText,
    SuggestField,
    TextPipe,
  ],
})
export class EntryFields<R extends object> {
  private readonly scanner = inject(BarcodeService);
  private readonly texts = inject(Texts);

  @Input({ required: true }) rows!: FieldRows<R>;
  @Input({ required: true }) record!: R;

  protected readonly base_currency_name =
    inject(LoginUserSessionProvider).baseCurrency.currency_name;

  protected textOf({ name }: EntryField<R>): string {
    // The cast serves the compiler alone, as R leaves the types of its values open; nothing checks
    // them at run time.
    return convertNullToStrin(this.record[name] as Figure | null);
  }

  protected write({ name }: EntryField<R>, text: string): void {
    // Changes the record in place, so that a draft holding the same object has the text at once. A
    // copy would leave the draft, and what it posts, with the old value.
    Object.assign(this.record, { [name]: text });
  }

  protected words(words: Words<R>): string {
    // Bound because a caption function calls it bare, as say(key), which would lose the service it
    // belongs to.
    const say = this.texts._translateLang.bind(this.texts);
    return typeof words === 'string' ? say(words) : words(this.record, say);
  }

  protected hasStar({ star }: EntryField<R>): boolean {
    return star === true || Boolean(star?.(this.record));
  }

  protected async openQrScanner(field: EntryField<R>): Promise<void> {
    const code = await this.scanner.openBarcodeScanner();
    if (code) {
      this.write(field, code.text);
    }
  }
}

import {
  Component,
  ElementRef,
  inject,
  Input,
  type AfterViewChecked,
  type DoCheck,
} from '@angular/core';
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
export class EntryFields<R extends object> implements AfterViewChecked, DoCheck {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly scanner = inject(BarcodeService);
  private readonly texts = inject(Texts);

  @Input({ required: true }) rows!: FieldRows<R>;
  @Input({ required: true }) record!: R;

  protected readonly base_currency_name =
    inject(LoginUserSessionProvider).baseCurrency.currency_name;

  /** The field in use, while all of its text is selected. */
  private offered?: { input: HTMLInputElement; text: string };

  ngDoCheck(): void {
    const input = this.element.querySelector<HTMLInputElement>(':is(input, textarea):focus');
    const isOffered = input?.selectionStart === 0 && input.selectionEnd === input.value.length;
    this.offered = isOffered ? { input, text: input.value } : undefined;
  }

  /**
   * Selects what the page writes into a field that was entered and not yet typed in, so that the
   * next key takes its place. A number field sees to that itself.
   */
  ngAfterViewChecked(): void {
    if (this.offered && this.offered.input.value !== this.offered.text) {
      this.offered.input.select();
    }
  }

  protected textOf({ name }: EntryField<R>): string {
    return convertNullToStrin(this.record[name] as Figure | null);
  }

  protected write({ name }: EntryField<R>, text: string): void {
    Object.assign(this.record, { [name]: text });
  }

  protected words(words: Words<R>): string {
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

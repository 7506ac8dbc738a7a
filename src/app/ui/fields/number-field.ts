import {
  Directive,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  Output,
  type OnChanges,
} from '@angular/core';
import {
  NG_VALIDATORS,
  Validators,
  type AbstractControl,
  type ValidationErrors,
  type Validator,
} from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { Texts, type TextKey } from '../../core/texts';
import { isDecimalComma } from '../../core/values/numbers';
import { integerPattern, numericPattern } from '../../core/values/patterns';

/**
 * `<ion-input caption="Pcs" number="whole" ...>` or "decimal": a labelled field with the keyboard
 * for numbers, no other characters, and a mark when the text is no number. The value stays a text,
 * so "12.50" keeps its zero. Where numbers are written with a comma, it is typed as one and becomes
 * the point.
 */
@Directive({
  selector: 'ion-input[number]',
  providers: [{ provide: NG_VALIDATORS, useExisting: NumberField, multi: true }],
  host: {
    '(beforeinput)': 'keepOut($event)',
    '(click)': 'offerZero()',
    '(ionInput)': 'isTyped = true',
    '(ionBlur)': 'leave()',
  },
})
export class NumberField implements OnChanges, Validator {
  private readonly field = inject(IonInput);
  private readonly texts = inject(Texts);

  @Input({ required: true }) number!: 'decimal' | 'whole';
  /** A label that is put together in another way goes into the input's own `label`. */
  @Input() caption?: TextKey;
  /** Ends a caption that opens a bracket: "Amount (In" and "USD" read "Amount (In USD)". */
  @Input() unit?: string | null;
  /** Shown while the field is empty; the caption, unless another is given. */
  @Input() hint?: TextKey;
  /**
   * The user leaves the field and has typed in it. `ionChange` also comes when the page wrote to
   * the field as he came to it.
   */
  @Output() readonly entered = new EventEmitter<void>();
  protected isTyped = false;

  constructor() {
    // Captured, so that the field and the page hear of the text only when it is put right.
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.addEventListener(
      'input',
      ({ target }) => {
        this.putRight(target as HTMLInputElement);
      },
      { capture: true },
    );
  }

  ngOnChanges(): void {
    const { field, texts, caption, unit, hint = caption } = this;
    field.inputmode = this.number === 'whole' ? 'numeric' : 'decimal';
    field.labelPlacement = 'stacked';
    if (caption) {
      field.label = texts._translateLang(caption) + (unit === undefined ? '' : ` ${unit ?? ''})`);
    }
    if (hint) {
      field.placeholder = texts._translateLang(hint);
    }
  }

  validate(control: AbstractControl): ValidationErrors | null {
    return Validators.pattern(this.number === 'whole' ? integerPattern : numericPattern)(control);
  }

  /** "1,500" would be read as 1, and "1.234,56" as 1.234: such a text never gets in. */
  protected keepOut(event: InputEvent): void {
    const text = event.data ?? '';
    const isMisread = text.includes(',') && (!isDecimalComma() || /[.,].*[.,]/.test(text));
    if (isMisread || /[^\d.,-]/.test(text)) {
      event.preventDefault();
    }
  }

  protected leave(): void {
    if (this.isTyped) {
      this.isTyped = false;
      this.entered.emit();
    }
  }

  /** The comma that was let in; or one that got in because the keyboard did not say what it types. */
  private putRight(input: HTMLInputElement): void {
    const { value, selectionStart } = input;
    if (value.includes(',')) {
      const written = (text: string): string => text.replaceAll(',', isDecimalComma() ? '.' : '');
      const caret = written(value.slice(0, selectionStart ?? undefined)).length;
      input.value = written(value);
      input.setSelectionRange(caret, caret);
    }
  }

  /** What is typed takes the place of a 0. */
  protected async offerZero(): Promise<void> {
    const input = await this.field.getInputElement();
    if (Number(input.value) === 0) {
      input.select();
    }
  }
}

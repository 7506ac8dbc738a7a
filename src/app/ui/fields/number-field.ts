import {
  Directive,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  NgZone,
  Output,
  type OnChanges,
  type OnDestroy,
} from '@angular/core';
import {
  NG_VALIDATORS,
  Validators,
  type AbstractControl,
  type ValidationErrors,
  type Validator,
} from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { firstValueFrom } from 'rxjs';
import { Texts, type TextKey } from '../../core/texts';
import { integerPattern, numericPattern } from '../../core/values/patterns';
import { figureIn } from '../../core/values/typed';
import { writeAs } from './plain-text';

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
    '(mousedown)': 'isTapped = true',
    '(focusin)': 'arrive($event)',
    '(ionInput)': 'isTyped = true',
    '(ionBlur)': 'leave()',
  },
})
export class NumberField implements OnChanges, OnDestroy, Validator {
  private readonly field = inject(IonInput);
  private readonly texts = inject(Texts);
  private readonly zone = inject(NgZone);

  @Input({ required: true }) number!: 'decimal' | 'whole';
  /** A label that is put together in another way goes into the input's own `label`. */
  @Input() caption?: TextKey;
  /** The end of a caption that opens a bracket: "Amount (In" and "USD" read "Amount (In USD)". */
  @Input() unit?: string | null;
  /** Shown while the field is empty; the caption, unless another is given. */
  @Input() hint?: TextKey;
  /**
   * The user has typed and leaves another figure than stood there before. `ionChange` also comes when
   * the page wrote to the field as the user came to it.
   */
  @Output() readonly entered = new EventEmitter<void>();

  protected isTapped = false;
  protected isTyped = false;
  /** What stood in the field when the user came. */
  private before?: string;

  constructor() {
    writeAs(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement, text => figureIn(text));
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

  /** A field that goes while the user is in it, as a row that is scrolled away, is left, too. */
  ngOnDestroy(): void {
    this.leave();
  }

  validate(control: AbstractControl): ValidationErrors | null {
    return Validators.pattern(this.number === 'whole' ? integerPattern : numericPattern)(control);
  }

  /**
   * What is typed after the keyboard's next key takes the place of what stands here, also of what the
   * page has just reckoned from the field before. A tap puts the cursor where it is, but selects a 0.
   * Who comes back from an alert or another app goes on typing.
   */
  protected async arrive({ relatedTarget: from }: FocusEvent): Promise<void> {
    const isNext = !this.isTapped && from instanceof Element && from.matches('input, textarea');
    this.before = this.text;
    await firstValueFrom(this.zone.onStable); // By then the page has written what it reckons.
    const input = await this.field.getInputElement();
    if (!this.isTyped) {
      this.before = this.text;
      if (isNext || Number(this.text) === 0) {
        input.setSelectionRange(0, -1); // `select` would also take the focus.
      }
    }
  }

  protected leave(): void {
    const isChanged = this.isTyped && this.text !== this.before;
    this.isTapped = this.isTyped = false;
    if (isChanged) {
      this.entered.emit();
    }
  }

  private get text(): string {
    return String(this.field.value ?? '');
  }
}

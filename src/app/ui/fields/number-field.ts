import {
  Directive,
  ElementRef,
  EventEmitter,
  inject,
  Injector,
  Input,
  Output,
  type OnChanges,
  type OnInit,
} from '@angular/core';
import {
  NG_VALIDATORS,
  NgControl,
  NgModel,
  Validators,
  type AbstractControl,
  type ValidationErrors,
  type Validator,
} from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { Dialogs } from '../../core/messages/dialogs';
import { painted } from '../../core/pages/pauses';
import { Texts, type TextKey } from '../../core/texts';
import { integerPattern, numericPattern } from '../../core/values/patterns';
import { FigureText } from './figure-text';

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
    '(focusin)': 'arrive($event)',
    '(mousedown)': 'press()',
    '(click)': 'tap()',
    '(keydown)': 'use()',
    '(beforeinput)': 'use()',
    '(ionInput)': 'isTyped = true',
    '(ionBlur)': 'leave()',
  },
})
export class NumberField implements OnChanges, OnInit, Validator {
  private readonly dialogs = inject(Dialogs);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly field = inject(IonInput);
  private readonly injector = inject(Injector);
  private readonly texts = inject(Texts);

  @Input({ required: true }) number!: 'decimal' | 'whole';
  /** A label that is put together in another way goes into the input's own `label`. */
  @Input() caption?: TextKey;
  /** The end of a caption that opens a bracket: "Amount (In" and "USD" read "Amount (In USD)". */
  @Input() unit?: string | null;
  /** Shown while the field is empty; the caption, unless another is given. */
  @Input() hint?: TextKey;
  /**
   * The user leaves the field and has typed in it. `ionChange` also comes when the page wrote to
   * the field as the user came to it.
   */
  @Output() readonly entered = new EventEmitter<void>();
  protected isTyped = false;

  /** All of the text is selected, and the user has seen to nothing else since. */
  private isOffered = false;
  private isTapped = false;
  /** What is typed after the tap takes the place of what stands there. */
  private isReplaced = false;
  /** What stood there when the user left. */
  private leftText?: string;
  /** The user has left the field without a figure that was there. */
  private isEmptied = false;

  constructor() {
    new FigureText(this.element, () => {
      void this.dialogs.toast('Please type a plain number, such as 1250.50.');
    });
  }

  ngOnInit(): void {
    // A figure that the page writes meanwhile is offered, too.
    this.injector.get(NgControl, null)?.valueChanges?.subscribe(() => {
      if (this.isOffered) {
        this.offer();
      }
    });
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

  /** Takes the user to the field, where what they type takes the place of what stands there. */
  async setFocus(): Promise<void> {
    await this.field.setFocus();
    this.offer();
  }

  protected leave(): void {
    this.leftText = this.input?.value;
    this.isEmptied = this.isTyped && this.leftText === '';
    this.isOffered = false;
    this.isTapped = false; // No click has come from who marked text and let go beside the field.
    if (this.isTyped) {
      this.isTyped = false;
      this.entered.emit();
      void this.showWritten();
    }
  }

  /**
   * A figure that was deleted and is computed anew within one frame, as on a slow phone, looks to the
   * framework like one that never changed, and the field would stay empty.
   */
  private async showWritten(): Promise<void> {
    await painted();
    const bound = this.injector.get(NgModel, null);
    const written: unknown = bound?.model;
    if (bound && !this.isTyped && bound.viewModel !== written) {
      bound.viewModel = written;
      bound.control.setValue(written, { emitViewToModelChange: false });
    }
  }

  /**
   * Selects all after the keyboard's next key, as any other form does: what is typed then takes the
   * place of what stands there. Not every phone sees to it. An alert that closes gives the focus
   * back: then only what the page has written meanwhile is offered.
   */
  protected arrive({ relatedTarget }: FocusEvent): void {
    const isNext = (relatedTarget as Element | null)?.matches('input, textarea');
    const isWritten = this.leftText !== undefined && this.input?.value !== this.leftText;
    if (!this.isTapped && (isNext || isWritten)) {
      this.offer();
    }
  }

  protected press(): void {
    this.isTapped = true;
    this.isOffered = false;
    const value = this.input?.value ?? '';
    // A typed "0.0" may become 0.05.
    const isZero = Number(value) === 0 && !(this.isTyped && value.includes('.'));
    this.isReplaced = isZero || (this.isEmptied && !this.input?.matches(':focus'));
  }

  /**
   * Selects a 0, so that typing replaces it, also where the page has just put the figure there. The
   * same goes for who emptied the field before they left it: they come back to type another figure.
   */
  protected tap(): void {
    if (this.isTapped && this.isReplaced) {
      this.offer();
    }
    this.isTapped = false;
  }

  /** Text also comes without a key: pasted from a phone's menu, spoken, or written by hand. */
  protected use(): void {
    this.isOffered = false;
  }

  private offer(): void {
    this.isOffered = true;
    this.input?.setSelectionRange(0, -1); // `select` would also take the focus.
  }

  private get input(): HTMLInputElement | null {
    return this.element.querySelector('input');
  }
}

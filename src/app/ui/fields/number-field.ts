import { Directive, inject, Input, type OnInit } from '@angular/core';
import {
  NG_VALIDATORS,
  Validators,
  type AbstractControl,
  type ValidationErrors,
  type Validator,
} from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { integerPattern, numericPattern } from '../../core/patterns';

/**
 * `<ion-input number="decimal" ...>` or "whole": the keyboard for numbers, no other characters, and
 * a mark when the text is no number. The value stays a text, so "12.50" keeps its zero.
 */
@Directive({
  selector: 'ion-input[number]',
  providers: [{ provide: NG_VALIDATORS, useExisting: NumberField, multi: true }],
  host: { '(beforeinput)': 'keepOut($event)', '(click)': 'offerZero()' },
})
export class NumberField implements OnInit, Validator {
  private readonly field = inject(IonInput);

  @Input({ required: true }) number!: 'decimal' | 'whole';

  ngOnInit(): void {
    this.field.inputmode = this.number === 'whole' ? 'numeric' : 'decimal';
  }

  validate(control: AbstractControl): ValidationErrors | null {
    return Validators.pattern(this.number === 'whole' ? integerPattern : numericPattern)(control);
  }

  /** "1,500" would be read as 1: the comma never gets in. */
  protected keepOut(event: InputEvent): void {
    if (/[^\d.-]/.test(event.data ?? '')) {
      event.preventDefault();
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

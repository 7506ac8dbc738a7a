import { booleanAttribute, Directive, ElementRef, inject, Input } from '@angular/core';
import { plainText } from '../../core/values/typed';

/**
 * Writes what an input method composes as a plain keyboard would, before anybody hears of it: "０９８"
 * is "098". For phone numbers, and with `plain` for any other code.
 */
@Directive({
  selector: 'ion-input[type=tel], ion-input[plain]',
  host: { '(compositionend)': 'tellAgain($event)' },
})
export class PlainText {
  @Input({ transform: booleanAttribute }) plain = true;

  constructor() {
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.addEventListener(
      'input',
      event => {
        const input = event.target as HTMLInputElement;
        const text = plainText(input.value);
        // A text that is still composed can't be written to.
        if (this.plain && text !== input.value && !(event as InputEvent).isComposing) {
          input.value = text;
        }
      },
      { capture: true },
    );
  }

  protected tellAgain({ target }: Event): void {
    const { value } = target as HTMLInputElement;
    if (plainText(value) !== value) {
      target?.dispatchEvent(new InputEvent('input', { bubbles: true }));
    }
  }
}

import { booleanAttribute, Directive, ElementRef, inject, Input } from '@angular/core';
import { plainText } from '../../core/values/typed';

/**
 * Puts `write(text)` in the place of what is typed or pasted into a field, before anybody hears of it.
 * A text that is still being composed can't be written to, and is kept back until then.
 */
export function writeAs(field: HTMLElement, write: (text: string) => string): void {
  const putRight = (event: Event): void => {
    const input = event.target as HTMLInputElement;
    const { value, selectionStart } = input;
    const text = write(value);
    if (text !== value && (event as InputEvent).isComposing) {
      event.stopImmediatePropagation();
    } else if (text !== value) {
      const caret = write(value.slice(0, selectionStart ?? undefined)).length;
      input.value = text;
      input.setSelectionRange(caret, caret);
    }
  };
  field.addEventListener('input', putRight, { capture: true });
  field.addEventListener('compositionend', ({ target }) => {
    const { value } = target as HTMLInputElement;
    if (write(value) !== value) {
      target?.dispatchEvent(new InputEvent('input', { bubbles: true }));
    }
  });
}

/**
 * Writes what an input method composes as a plain keyboard would: "０９８" is "098". For phone numbers,
 * and with `plain` for any other code.
 */
@Directive({ selector: 'ion-input[type=tel], ion-input[plain]' })
export class PlainText {
  @Input({ transform: booleanAttribute }) plain = true;

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    writeAs(nativeElement, text => (this.plain ? plainText(text) : text));
  }
}

import { Directive, Input } from '@angular/core';

/** Attributes that only format. Others would dress the text as the app, load something, or link. */
const FORMATTING = new Set(['align', 'color', 'colspan', 'dir', 'lang', 'rowspan', 'size']);

/** Text from the server with simple markup, some of it typed by users. It can't leave its place. */
@Directive({
  selector: '[formatted]',
  host: { class: 'formatted', '[innerHTML]': 'markup' },
})
export class Formatted {
  /** Set as `innerHTML`, from which the framework takes out what could run. */
  protected markup = '';

  @Input({ required: true }) set formatted(text: string | null | undefined) {
    // A document of its own, in which nothing is shown, loaded or run.
    const { body } = new DOMParser().parseFromString(text ?? '', 'text/html');
    for (const element of body.querySelectorAll('*')) {
      for (const name of element.getAttributeNames()) {
        if (!FORMATTING.has(name)) {
          element.removeAttribute(name);
        }
      }
    }
    this.markup = body.innerHTML;
  }
}

import { Directive, Input } from '@angular/core';

/** A picture of one colour that takes the colour of the text around it. */
@Directive({
  selector: 'img.icon',
  // A mask is always fetched as cross-origin. Asked for alike, picture and mask are one request.
  host: { class: 'tinted', crossorigin: '', '[src]': 'src', '[style.--stencil]': 'stencil' },
})
export class Icon {
  @Input({ required: true }) src!: string;

  protected get stencil(): string {
    return `url("${this.src}")`;
  }
}

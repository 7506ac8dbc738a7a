import { Directive, ElementRef, inject, Input } from '@angular/core';
import { iconsAtHand } from './icons-at-hand';

/** One of the app's own pictures, of one colour, that takes the colour of the text around it. */
@Directive({
  selector: 'img.icon',
  // A mask is always fetched as cross-origin. Asked for alike, picture and mask are one request.
  host: { class: 'tinted', crossorigin: '' },
})
export class Icon {
  private readonly image = inject<ElementRef<HTMLImageElement>>(ElementRef).nativeElement;

  /** Set without host bindings: a long list would check hundreds of them after every event. */
  @Input({ required: true }) set src(path: string) {
    const address = iconsAtHand[path] ?? path;
    this.image.src = address;
    this.image.style.setProperty('--stencil', `url("${address}")`);
  }
}

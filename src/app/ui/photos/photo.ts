import { Directive, ElementRef, inject, Input } from '@angular/core';

/** Stands in for a photograph that there isn't. */
export const NO_PHOTO = 'assets/imgs/no-image.png';

/**
 * A photograph by its address. One that is lost on its way is asked for once more; where none
 * comes, a stand-in shows.
 */
@Directive({
  selector: 'img[photo]',
  host: { decoding: 'async', loading: 'lazy', '[src]': 'src', '(error)': 'askAgain()' },
})
export class Photo {
  private readonly image = inject<ElementRef<HTMLImageElement>>(ElementRef).nativeElement;
  /** The address that was lost once, and the one that was lost again. */
  private lost?: string;
  private missing?: string;

  @Input() photo?: string;

  protected get src(): string {
    return this.photo && this.photo !== this.missing ? this.photo : NO_PHOTO;
  }

  protected askAgain(): void {
    if (this.photo && this.photo !== this.lost) {
      this.lost = this.photo;
      this.image.src = this.photo;
    } else {
      this.missing = this.photo;
    }
  }
}

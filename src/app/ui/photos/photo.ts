import { Directive, Input } from '@angular/core';

/** Stands in for a photograph that there isn't. */
export const NO_PHOTO = 'assets/imgs/no-image.png';

/** A photograph by its address. Where none comes, a stand-in shows. */
@Directive({
  selector: 'img[photo]',
  host: { decoding: 'async', loading: 'lazy', '[src]': 'src', '(error)': 'missing = photo' },
})
export class Photo {
  @Input() photo?: string;
  /** The address from which no photograph came. */
  protected missing?: string;

  protected get src(): string {
    return this.photo && this.photo !== this.missing ? this.photo : NO_PHOTO;
  }
}

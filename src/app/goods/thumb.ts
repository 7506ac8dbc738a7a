import { Directive, Input } from '@angular/core';
import type { GalleryImage } from '../api/records';
import { thumbnailOf } from './thumbnail';

/** An item's first photograph, small, or a stand-in while there is none. */
@Directive({
  selector: 'img[thumbOf]',
  host: { class: 'thumb', loading: 'lazy', '[src]': 'src', '(error)': 'hasFailed = true' },
})
export class Thumb {
  private address = '';
  protected hasFailed = false;

  /** The photographs, or the address that was taken from them. */
  @Input({ required: true })
  set thumbOf(photographs: GalleryImage[] | GalleryImage | string | undefined) {
    this.address = typeof photographs === 'string' ? photographs : thumbnailOf(photographs);
    this.hasFailed = false;
  }

  protected get src(): string {
    return this.address && !this.hasFailed ? this.address : thumbnailOf();
  }
}

import { Directive, Input } from '@angular/core';
import type { GalleryImage } from '../api/records';
import { Photo } from '../ui/photos/photo';
import { thumbnailOf } from './thumbnail';

/** An item's first photograph, small, or a stand-in while there is none. */
@Directive({ selector: 'img[thumbOf]', host: { class: 'thumb' } })
export class Thumb extends Photo {
  /** The photographs, or the address that was taken from them. */
  @Input({ required: true })
  set thumbOf(photographs: GalleryImage[] | GalleryImage | string | undefined) {
    this.photo = typeof photographs === 'string' ? photographs : thumbnailOf(photographs);
  }
}

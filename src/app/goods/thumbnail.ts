import type { GalleryImage } from '../api/records';
import { NO_PHOTO } from '../ui/photos/photo';

/** An item's photographs come as a list; carts and forms keep the first one alone. */
export function firstPhoto(
  photographs?: readonly GalleryImage[] | GalleryImage,
): GalleryImage | undefined {
  return photographs instanceof Array ? photographs[0] : photographs;
}

export function thumbnailOf(photographs?: GalleryImage[] | GalleryImage): string {
  return firstPhoto(photographs)?.small_url ?? NO_PHOTO;
}

import type { GalleryImage } from '../api/records';

/** An item's photographs come as a list; carts and forms keep the first one alone. */
export function firstPhoto(
  photographs?: readonly GalleryImage[] | GalleryImage,
): GalleryImage | undefined {
  return photographs instanceof Array ? photographs[0] : photographs;
}

/** Stands in for a photograph that there isn't. */
export const NO_PHOTO = 'assets/imgs/no-image.png';

export function thumbnailOf(photographs?: GalleryImage[] | GalleryImage): string {
  return firstPhoto(photographs)?.small_url ?? NO_PHOTO;
}

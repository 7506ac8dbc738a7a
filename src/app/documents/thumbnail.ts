import type { GalleryImage } from '../api/records';

/** An item's photographs are a list, or the one that a picker or the cart has kept. */
export function thumbnailOf(photographs?: GalleryImage[] | GalleryImage): string {
  const first = Array.isArray(photographs) ? photographs[0] : photographs;
  return first?.small_url ?? 'assets/imgs/no-image.png';
}

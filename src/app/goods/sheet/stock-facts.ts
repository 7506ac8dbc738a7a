import type { Figure, GalleryImage } from '../../api/records';
import type { PriceUnit } from '../../api/silver/records';
import type { TextKey } from '../../core/texts';

/** A label, and what a record says of it. */
export interface Fact {
  label: TextKey;
  value: Figure | null | undefined;
  /** Whether the value is an amount of the base currency. */
  isPrice?: boolean;
  unit?: TextKey;
  /** The unit that a price or a weight is for. */
  per?: PriceUnit | 'Cts';
}

export interface StoneFact {
  name: string;
  wt: Figure;
  pcs: Figure;
  isCertified?: boolean;
}

/** How much of an item is where. */
export interface PlaceFact {
  type: 'On Memo' | 'Stock';
  pcs: Figure;
  nwt: Figure;
  gwt: Figure;
  /** The time, as it is shown. */
  created: string;
}

/** All that there is to see of an item. */
export interface StockFacts {
  photos: GalleryImage[];
  facts: Fact[];
  stones?: StoneFact[];
  places?: PlaceFact[];
  certificates?: Fact[][];
}

/** Leaves out empty texts. A value that is missing shows as a label with nothing after it. */
export function unlessEmpty(...facts: Fact[]): Fact[] {
  return facts.filter(({ value }) => value !== '');
}

/** Leaves out what the record doesn't have. An empty text shows as a label with nothing after it. */
export function unlessMissing(...facts: Fact[]): Fact[] {
  return facts.filter(({ value }) => value !== null && value !== undefined);
}

/** Leaves out both, so that no label stands alone. */
export function unlessMissingOrEmpty(...facts: Fact[]): Fact[] {
  return unlessEmpty(...unlessMissing(...facts));
}

/** An item that was picked or put into the cart before keeps one photograph of its list. */
export function photosOf(gallery: GalleryImage[] | GalleryImage | undefined): GalleryImage[] {
  return gallery ? [gallery].flat() : [];
}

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

/** Facts that show even when they are missing, unless they were left blank. */
export function notBlank(...facts: Fact[]): Fact[] {
  return facts.filter(({ value }) => value !== '');
}

/** Facts of which only some records tell anything, be it that they are blank. */
export function given(...facts: Fact[]): Fact[] {
  return facts.filter(({ value }) => value !== null && value !== undefined);
}

/** Facts that only some records have. */
export function known(...facts: Fact[]): Fact[] {
  return notBlank(...given(...facts));
}

/** An item that was picked or put into the cart before keeps one photograph of its list. */
export function photosOf(gallery: GalleryImage[] | GalleryImage | undefined): GalleryImage[] {
  return gallery ? [gallery].flat() : [];
}

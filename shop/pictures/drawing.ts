/** What a drawn photograph shows, in the words of the shop. */
export type Drawing = (DrawnPiece | DrawnStones) & {
  /** The photograph was taken from near. */
  isClose?: boolean;
};

export interface DrawnPiece {
  /** Ring, Earrings, Bangle ... */
  category: string;
  /** Halo, Jhumka, Kada ... */
  kind: string;
  /** Yellow, Rose, White, Polished, Rhodium or Oxidised. */
  metal: string;
  /** Names, the leading stone first. */
  stones: string[];
}

/** Loose stones. */
export interface DrawnStones {
  stone: string;
  color: string;
  shape: string;
  cut: string;
  pcs: number;
}

import type { DrawnPiece } from './drawing';
import { Metal } from './metal';
import type { Sheet } from './sheet';
import { small, stone } from './stones';
import { around, placed, upTo, type Point } from './svg';

/** What a goldsmith works with: one metal, a leading stone and others beside it. */
export class Setting {
  readonly metal: Metal;
  readonly lead: string | undefined;
  /** The stone for rows and wreaths of small ones. */
  readonly side: string | undefined;

  constructor(
    readonly sheet: Sheet,
    readonly piece: DrawnPiece,
  ) {
    this.metal = new Metal(sheet, piece.metal);
    this.lead = piece.stones[0];
    this.side = piece.stones[1] ?? piece.stones[0];
  }

  /** The leading stone in its claws; without any stone a polished dome. */
  stone(at: Point, radius: number, shape?: string): string {
    const { lead, metal, sheet } = this;
    if (!lead) {
      return metal.ball(at, radius * 0.8);
    }
    const parts = [placed(metal.claws(radius * 0.9), at), stone(sheet, lead, at, radius, shape)];
    // Round stones are held from above, others by a collar below them.
    return (shape === 'Round' ? parts.reverse() : parts).join('');
  }

  /** Small stones, or beads of metal where there are none. */
  small(at: Point, radius: number, name = this.side): string {
    const collar = this.metal.ball(at, radius * 1.25);
    return name ? collar + small(this.sheet, name, at, radius) : collar;
  }

  wreath(at: Point, radius: number, count: number, size: number, squash = 1): string {
    return upTo(count)
      .map(n => this.small(around(n / count, radius, at, squash), size))
      .join('');
  }
}

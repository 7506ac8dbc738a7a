/*
 * Lays out loose stones with their shadows. The stone is drawn once as a part of the sheet, then
 * placed for each entry of the layout with its own size and turn, so all stones of a picture look
 * alike.
 */
import type { DrawnStones } from './drawing';
import { stoneColor } from './palette';
import type { Sheet } from './sheet';
import { cutStone } from './stones';
import { placed, type Point } from './svg';

/** A large stone, a pair or a handful: position, size and turn. */
const LAYOUTS: Record<number, [x: number, y: number, size: number, turn: number][]> = {
  1: [[200, 196, 1.12, 0]],
  2: [
    [128, 190, 0.72, -0.03],
    [272, 204, 0.72, 0.04],
  ],
  3: [
    [200, 128, 0.58, 0.02],
    [126, 240, 0.58, -0.05],
    [274, 244, 0.58, 0.07],
  ],
  7: [
    [200, 108, 0.42, 0.03],
    [116, 142, 0.4, -0.08],
    [286, 150, 0.41, 0.11],
    [200, 204, 0.46, -0.04],
    [106, 236, 0.42, 0.16],
    [294, 246, 0.42, -0.12],
    [200, 296, 0.43, 0.06],
  ],
};

export function looseStones(sheet: Sheet, { stone, color, shape, cut, pcs }: DrawnStones): string {
  const tone = stoneColor(stone, color);
  const isDome = cut === 'Polished' || cut === 'Cabochon';
  const drawn = sheet.part('stone', () =>
    cutStone(sheet, stone, color, shape, isDome ? 'Cabochon' : cut),
  );
  // Four pieces or more are shown as seven. A count without a layout, such as 0, draws nothing.
  const layout = LAYOUTS[pcs > 3 ? 7 : pcs] ?? [];
  // Light falls through a stone and colours its shadow.
  const [hue, saturation, lightness] = tone;
  const shadow = sheet.shadow([hue, saturation * 0.7, lightness * 0.6], 0.55);
  const lying = ([x, y, size, turn]: [number, number, number, number]) => {
    const at: Point = [x, y];
    const ellipse = `<ellipse cx="${x + 14 * size}" cy="${y + 88 * size}" rx="${104 * size}" ry="${34 * size}" fill="${shadow}"/>`;
    return ellipse + placed(drawn, at, size, turn);
  };
  // Each shadow is painted just before its stone, and the layouts run from top to bottom, so a
  // lower stone covers what lies behind it.
  return layout.map(lying).join('');
}

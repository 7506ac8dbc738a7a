/*
 * Draws one earring around the point 0, 0 and sets it down twice, side by side, as a pair. The
 * kind of the piece picks the drawing, and a kind missing from the table gets the drop. SVG paints
 * in the order of the joined strings, so a wire or plate has to come before the stones that lie on
 * it.
 */
import type { Setting } from './setting';
import { around, placed, upTo } from './svg';

/** A pair of earrings. */
export function earrings(setting: Setting): string {
  const one = setting.sheet.part('earring', () => earring(setting));
  return placed(one, [122, 200]) + placed(one, [278, 200]);
}

const KINDS: Record<string, (setting: Setting) => string> = {
  Chandbali: chandbali,
  Hoops: hoop,
  Jhumka: jhumka,
  // A second stone on the piece, whichever it is, shrinks the middle one from 60 to 46 to make
  // room for the wreath.
  Studs: setting =>
    setting.piece.stones.length > 1
      ? setting.wreath([0, 0], 58, 20, 8) + setting.stone([0, 0], 46)
      : setting.stone([0, 0], 60),
};

/** An earring around the middle, some 240 high. */
function earring(setting: Setting): string {
  return (KINDS[setting.piece.kind] ?? drop)(setting);
}

const hook = ({ metal }: Setting) => metal.wire('M0-84C-4-130 34-130 30-96', 4);

function drop(setting: Setting): string {
  return [
    hook(setting),
    setting.small([0, -68], 15),
    setting.metal.wire('M0-50 .5-34', 4),
    setting.wreath([0, 30], 52, 20, 6.5, 1.18),
    setting.stone([0, 28], 48, 'Pear'),
  ].join('');
}

function hoop(setting: Setting): string {
  // Turns run clockwise from the top: the first stone sits at 0.24 on the right, the last at 0.24
  // + 12 * 0.0435 = 0.762 on the left. 82 / 56 stretches the circle to the ellipse of the wire.
  const stones = upTo(13).map(n =>
    setting.small(around(0.24 + n * 0.0435, 56, [0, 0], 82 / 56), 6.5),
  );
  const wire = setting.metal.wire('M-12-80A56 82 0 1 0 14-79', 16);
  return wire + (setting.lead ? stones.join('') : '');
}

/** A bell with a fringe of pearls. */
function jhumka(setting: Setting): string {
  const { lead, metal } = setting;
  const pearls = upTo(9).map(n => setting.small([-56 + n * 14, 74 - Math.abs(n - 4) * 1.8], 7.5));
  const row = upTo(7).map(n => setting.small([-39 + n * 13, 39], 5.5, lead));
  return [
    hook(setting),
    setting.wreath([0, -66], 19, 9, 5.5),
    setting.small([0, -66], 10, lead),
    metal.plate('M-5-44H5L9-30H-9Z'),
    metal.plate('M-63 62C-61 6-37-30 0-30S61 6 63 62Q0 73-63 62Z', 2),
    metal.wire('M-55 27Q0 36 55 27', 3),
    metal.wire('M-61 52Q0 61 61 52', 3),
    ...row,
    ...pearls,
  ].join('');
}

/** A crescent with a row of stones and drops below it. */
function chandbali(setting: Setting): string {
  const { lead, metal } = setting;
  // Centred on the lowest point: of nine stones the fifth is at 0.3 + 0.4 * 4 / 8 = 0.5. It needs
  // a count of at least 2, since it divides by count - 1.
  const along = (count: number, radius: number, size: number, name?: string) =>
    upTo(count)
      .map(n => setting.small(around(0.3 + (0.4 * n) / (count - 1), radius, [0, 8]), size, name))
      .join('');
  return [
    hook(setting),
    setting.small([0, -64], 14, lead),
    metal.wire('M0-48 .5-24', 3),
    along(9, 68, 6),
    metal.plate('M-46-34A58 58 0 1 0 46-34A46 42 0 1 1-46-34Z', 2),
    along(7, 45, 7, lead),
    setting.small([0, -4], 17, lead),
  ].join('');
}

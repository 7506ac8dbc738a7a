import { cabochon, gem } from './gem';
import { stoneColor } from './palette';
import type { Sheet } from './sheet';
import { css, placed, type Point } from './svg';

/** The play of colours in an opal. */
const FIRE = [
  ['#ff7eb6', -26, 14, 40],
  ['#ffd36e', 22, -34, 34],
  ['#7cf0a4', 30, 24, 40],
  ['#8aa8ff', -6, 58, 36],
  ['#ff9d6e', -30, -20, 26],
] as const;

/** A loose stone with a radius of 100 around the middle. */
export function cutStone(sheet: Sheet, name: string, color: string, shape: string, cut: string) {
  const drawn = gem(sheet, stoneColor(name, color), shape, cut);
  const fire = FIRE.map(
    ([paint, x, y, r]) =>
      `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 0.7}" fill="${paint}" opacity=".2"/>`,
  );
  return name === 'Opal' ? drawn + fire.join('') : drawn;
}

const DOMES = ['Coral', 'Moonstone', 'Onyx', 'Opal', 'Pearl', 'Turquoise'];
/** What stones are usually cut to. */
const SHAPES: Record<string, string> = {
  Aquamarine: 'Emerald',
  'Blue Sapphire': 'Oval',
  Emerald: 'Emerald',
  Morganite: 'Cushion',
  Polki: 'Cushion',
  Ruby: 'Oval',
  Tanzanite: 'Cushion',
};

/** A stone in a piece of jewellery, in its usual shape unless another is asked for. */
export function stone(
  sheet: Sheet,
  name: string,
  at: Point,
  radius: number,
  shape?: string,
): string {
  const cut = DOMES.includes(name) ? 'Cabochon' : 'Brilliant';
  const form = shape ?? SHAPES[name] ?? 'Round';
  const drawn = sheet.part(`${name} ${form}`, () => cutStone(sheet, name, '', form, cut));
  return placed(drawn, at, radius / 100);
}

/** A small stone, one of many: three strokes do. */
export function small(sheet: Sheet, name: string, at: Point, radius: number): string {
  const drawn = sheet.part(`small ${name}`, () => {
    const color = stoneColor(name);
    if (DOMES.includes(name)) {
      return placed(cabochon(sheet, color), [0, 0], 0.1);
    }
    const paint = sheet.gradient([css(color, 22), css(color), css(color, -24)], [0, 0, 1, 1]);
    const star = 'M0-8 3-3 8 0 3 3 0 8-3 3-8 0-3-3Z';
    return `<circle r="10" fill="${paint}" stroke="${css(color, -32)}" stroke-width=".8"/><path d="${star}" fill="#fff" opacity=".6"/>`;
  });
  return placed(drawn, at, radius / 10);
}

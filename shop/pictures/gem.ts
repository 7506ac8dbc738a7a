/*
 * Builds the SVG of a cut stone at a fixed size, around 0, 0, for the caller to scale and place.
 * An outline turns a part of the turn into a point; the brilliant cut samples it for the corners
 * of its facets, the dome for its rim, while the step cut has corners of its own. Flat facets get
 * their lightness from where they lie, and only the dome needs a gradient from the sheet.
 */
import type { Sheet } from './sheet';
import { around, css, polygon, upTo, type Color, type Point } from './svg';

/** The outline of a shape at a part of the whole turn, clockwise from the top. Its radius is 100. */
type Outline = (angle: number) => Point;

/**
 * A superellipse: 2 gives a circle, and higher values push the sides out towards a square. At an
 * eighth of a turn both coordinates are 0.707; with 9 they become 0.707 ** (2 / 9) = 0.926. The
 * sign is put back afterwards, because a negative number to a broken power is NaN.
 */
const rounded = (squareness: number, width = 1, height = 1): Outline => {
  const bent = (value: number) => Math.sign(value) * Math.abs(value) ** (2 / squareness);
  return angle => {
    const [x, y] = around(angle, 1);
    return [100 * width * bent(x), 100 * height * bent(y)];
  };
};

const OUTLINES: Record<string, Outline> = {
  Round: rounded(2, 0.96, 0.96),
  Oval: rounded(2, 0.8, 1),
  Cushion: rounded(3, 0.92, 0.92),
  Princess: rounded(9, 0.84, 0.84),
  Marquise: angle => {
    const [x, y] = around(angle, 100);
    return [x * 0.52 * (1 - (y / 100) ** 4 * 0.7), y];
  },
  // Above the middle the width shrinks with the height, to 0.43 of itself near the top, which
  // makes the tip; below it stays an ellipse.
  Pear: angle => {
    const [x, y] = around(angle, 100);
    return [x * 0.74 * (y < 0 ? 1 + y / 175 : 1), y];
  },
  // y is negated because SVG counts downwards: the notch at turn 0 comes to -6 * 5 - 12 = -42, the
  // tip at turn 0.5 to -6 * -17 - 12 = 90.
  Heart: angle => {
    const turn = 2 * Math.PI * angle;
    const wave = (n: number) => Math.cos(n * turn);
    const y = 13 * wave(1) - 5 * wave(2) - 2 * wave(3) - wave(4);
    return [96 * Math.sin(turn) ** 3, -6 * y - 12];
  },
  Trillion: angle => around(angle, 89 + 9 * Math.cos(6 * Math.PI * angle), [0, 10]),
};

export const outlineOf = (shape: string): Outline => OUTLINES[shape] ?? rounded(2);

/** A cut stone from above, with a radius of 100 around the middle. */
export function gem(sheet: Sheet, color: Color, shape: string, cut: string): string {
  // The cut is asked first, so an Emerald shape cut as a cabochon becomes a round dome: it has no
  // entry among the outlines.
  if (cut === 'Cabochon') {
    return cabochon(sheet, color, outlineOf(shape));
  }
  if (shape === 'Emerald') {
    return stepCut(color);
  }
  return brilliant(color, outlineOf(shape));
}

/** How light a facet is: it looks towards the light or away, and every other one glitters. */
function shade(color: Color, points: readonly Point[], glitter: number): string {
  const [x, y] = middle(points);
  // The light comes from the upper left, where x and y are negative. A facet with its middle at
  // -60, -80 gets 0.36 + 0.64 = 1 and so 20 more lightness, before glitter and contrast.
  const towardsLight = (-x * 0.6 - y * 0.8) / 100;
  // Colourless stones live from the contrast.
  const contrast = color[1] < 30 ? 1.35 : 1;
  return `fill="${css(color, (towardsLight * 20 + glitter) * contrast)}"`;
}

function middle(points: readonly Point[]): Point {
  const sum = (axis: 0 | 1) => points.reduce((total, point) => total + point[axis], 0);
  return [sum(0) / points.length, sum(1) / points.length];
}

function brilliant(color: Color, outline: Outline): string {
  const at = (eighth: number, size: number): Point => {
    const [x, y] = outline((eighth / 8) % 1);
    return [x * size, y * size];
  };
  const facet = (points: Point[], glitter: number) =>
    polygon(points, shade(color, points, glitter));
  // Lies under all facets. They end at 0.99 with straight edges, so this darker shape shows as a
  // thin rim and fills the curve beyond them.
  const girdle = polygon(
    upTo(48).map(n => outline(n / 48)),
    `fill="${css(color, -14)}"`,
  );
  const crown = upTo(8).flatMap(n => [
    facet([at(n, 0.56), at(n + 0.5, 0.78), at(n, 0.99), at(n - 0.5 + 8, 0.78)], n % 2 ? 10 : -4),
    facet([at(n + 0.5, 0.78), at(n, 0.99), at(n + 0.5, 0.99)], n % 3 ? -12 : 16),
    facet([at(n + 0.5, 0.78), at(n + 0.5, 0.99), at(n + 1, 0.99)], n % 3 ? 6 : -16),
    facet([at(n, 0.56), at(n + 1, 0.56), at(n + 0.5, 0.78)], n % 2 ? -8 : 18),
  ]);
  // Through the table one sees the facets of the lower side, turned the other way.
  const table = upTo(8).flatMap(n => [
    facet([[0, 0], at(n, 0.56), at(n + 0.5, 0.3)], n % 2 ? -14 : 12),
    facet([[0, 0], at(n + 0.5, 0.3), at(n + 1, 0.56)], n % 2 ? 4 : -6),
    facet([at(n, 0.56), at(n + 0.5, 0.3), at(n + 1, 0.56)], n % 2 ? 20 : -2),
  ]);
  const glint = polygon([at(6.6, 0.5), at(7.4, 0.52), at(7.6, 0.2)], 'fill="#fff" opacity=".55"');
  return [girdle, ...crown, ...table, glint].join('');
}

function stepCut(color: Color): string {
  const corner = (size: number, n: number): Point => {
    const [x, y, cut] = [76 * size, 98 * size, 24 * size];
    const corners: Point[] = [
      [x - cut, -y],
      [x, cut - y],
      [x, y - cut],
      [x - cut, y],
      [cut - x, y],
      [-x, y - cut],
      [-x, cut - y],
      [cut - x, -y],
    ];
    return corners[n % 8] ?? [0, 0];
  };
  // Each ring reaches inwards to the next size. The last finds none and takes 0, so its facets
  // close to triangles in the middle.
  const rings = [1, 0.84, 0.67, 0.5].flatMap((size, ring, sizes) =>
    upTo(8).map(n => {
      const inner = sizes[ring + 1] ?? 0;
      const points = [corner(size, n), corner(size, n + 1), corner(inner, n + 1), corner(inner, n)];
      // Odd n are the four straight sides and even n the cut corners, so neighbours in a ring get
      // opposite glitter.
      const glitter = [2, 14, -10, 6][ring] ?? 0;
      return polygon(points, shade(color, points, n % 2 ? glitter : -glitter));
    }),
  );
  const glint = 'M-34-46 4-46-22 44-34 44Z';
  return `${rings.join('')}<path d="${glint}" fill="#fff" opacity=".32"/>`;
}

/** A smooth dome; pearls are domes that are round all over. */
export function cabochon(sheet: Sheet, color: Color, outline: Outline = rounded(2)): string {
  const dome = sheet.glow([css(color, 34), css(color, 8), css(color, -6), css(color, -24)]);
  const shape = polygon(
    upTo(40).map(n => outline(n / 40)),
    `fill="${dome}"`,
  );
  return `${shape}<ellipse cx="-28" cy="-42" rx="20" ry="12" fill="#fff" opacity=".75" transform="rotate(-32 -28 -42)"/>`;
}

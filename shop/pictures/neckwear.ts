/*
 * Draws chains, necklaces, pendants and nose pins. Whatever hangs round the neck takes its places
 * from one curve, sampled finely and then thinned to even distances; links are turned along it,
 * while stones and drops use its depth for their size or length. Pendants are painted after their
 * chain so that they cover it.
 */
import { outlineOf } from './gem';
import type { Setting } from './setting';
import { placed, spaced, upTo, type Point } from './svg';

interface Station {
  point: Point;
  /** The direction of the chain there, as a part of the whole turn. */
  angle: number;
  /** How deep it hangs there: from 0 at either end to 1 in the middle. */
  depth: number;
}

/** Places at even distances along a chain that hangs from the upper edge down to `low`. */
function hanging(low: number, width: number, distance: number): Station[] {
  // At both ends the fall is low + 20, which puts them at y = -20, above the picture, so the chain
  // seems to come in from outside. With low 240 and width 96 it runs from 104, -20 through 200,
  // 240 to 296, -20.
  const stations = upTo(1001).map((n): Station => {
    const x = n / 500 - 1;
    const fall = (low + 20) * Math.abs(x) ** 2.2;
    // The derivative of the curve, divided by width to count in picture units. In the middle it
    // would be 0 / 0, hence the case for 0.
    const slope = x === 0 ? 0 : (-2.2 * fall) / x / width;
    return {
      point: [200 + width * x, low - fall],
      angle: Math.atan(slope) / (2 * Math.PI),
      depth: 1 - Math.abs(x),
    };
  });
  return spaced(stations, distance);
}

const LINKS: Record<string, (setting: Setting) => string> = {
  Rope: ({ metal }) => metal.wire('M-4 5 4-5', 7),
  Box: ({ metal }) => metal.plate('M-5-5H5V5H-5Z', 1.4),
  Long: ({ metal }) => metal.wire('M-12 0a12 5 0 1 1 24 0a12 5 0 1 1-24 0Z', 3.6),
  Oval: ({ metal }) => metal.wire('M-6 0a6 4.4 0 1 1 12 0a6 4.4 0 1 1-12 0Z', 3),
};

function links(setting: Setting, kind: string, low: number, width: number): string {
  const link = (name: string) =>
    setting.sheet.part(name, () => (LINKS[name] ?? LINKS['Oval'])?.(setting) ?? '');
  // Distances are shorter than the links where these should overlap: oval ones are 12 long and
  // stand 10 apart.
  return hanging(low, width, { Rope: 5.5, Box: 9.5, Figaro: 13 }[kind] ?? 10)
    .map(({ point, angle }, n) => {
      // Every fourth link of a Figaro chain is long. The others keep the name Figaro, which has no
      // entry in the table and so falls back to the oval link.
      const name = kind === 'Figaro' && n % 4 === 0 ? 'Long' : kind;
      return placed(link(name), point, 1, angle);
    })
    .join('');
}

export function chain(setting: Setting): string {
  const { kind } = setting.piece;
  return links(setting, kind, 322, 136) + links(setting, kind, 236, 92);
}

export function pendant(setting: Setting): string {
  const bail = setting.metal.plate('M190 118Q200 96 210 118L206 146H194Z');
  // The bail comes last, since it has to cover both the lowest links, at y = 112, and the top of
  // what hangs from it.
  return links(setting, 'Oval', 112, 150) + hung(setting) + bail;
}

function hung(setting: Setting): string {
  const { metal, piece } = setting;
  switch (piece.kind) {
    case 'Heart':
      return heart(setting);
    case 'Halo':
      return setting.wreath([200, 214], 72, 24, 8) + setting.stone([200, 214], 60);
    default:
      return [
        setting.small([200, 160], 14),
        metal.wire('M200 174L200.5 186', 4),
        setting.wreath([200, 246], 58, 22, 7, 1.16),
        setting.stone([200, 244], 54, 'Pear'),
      ].join('');
  }
}

/** A heart filled with one kind of stone; with two kinds, one heart lies within the other. */
function heart(setting: Setting): string {
  const { metal, piece } = setting;
  const plate = metal.plate(
    'M200 300C92 230 112 128 166 128C184 128 196 140 200 154C204 140 216 128 234 128C288 128 308 230 200 300Z',
    2.5,
  );
  // Only the right half, from the notch to just before the tip; the left one is mirrored from it,
  // which keeps both sides equal.
  const half = upTo(200).map(n => {
    const [x, y] = outlineOf('Heart')(n / 400);
    return { point: [0.76 * x, 220 + 0.84 * y] as const };
  });
  // The first place is the notch on the axis, where x is 0: it gets one stone, as mirroring would
  // put two on the same spot.
  const wreath = spaced(half, 17).flatMap(({ point: [x, y] }, n) =>
    (n === 0 ? [0] : [-x, x]).map(side => setting.small([200 + side, y], 7)),
  );
  const inner = piece.stones.length > 1 ? setting.stone([200, 208], 46, 'Heart') : '';
  return plate + (piece.stones.length > 0 ? wreath.join('') : '') + inner;
}

/** Stones along a curve, the largest in the middle. */
function row(setting: Setting, low: number, width: number, size: number, name?: string): string {
  // Places are two sizes apart, while the stones shrink to three quarters towards the ends: with
  // size 11 from 11 in the middle to 8.25.
  return hanging(low, width, size * 2)
    .map(({ point, depth }) => setting.small(point, size * (0.75 + 0.25 * depth), name))
    .join('');
}

export function necklace(setting: Setting): string {
  const { lead, metal, piece, side } = setting;
  switch (piece.kind) {
    case 'Strand':
      return row(setting, 240, 96, 11, lead) + row(setting, 318, 138, 12, lead);
    case 'Pendant Necklace':
      return (
        links(setting, 'Oval', 196, 136) +
        setting.wreath([200, 246], 50, 20, 6.5) +
        setting.stone([200, 246], 41)
      );
    case 'Classic':
    case 'Modern':
      return [
        row(setting, 214, 136, 6, lead),
        metal.plate('M150 196Q200 246 250 196Q250 284 200 306Q150 284 150 196Z', 2),
        setting.wreath([200, 258], 24, 9, 7),
        setting.small([200, 258], 12),
      ].join('');
    default: {
      // Drops hang only from the middle half of the curve, and lengthen from about 25 at its edges
      // to 34 in the middle.
      const drops = hanging(236, 130, 24)
        .filter(({ depth }) => depth > 0.5)
        .map(({ point: [x, y], depth }) => {
          const length = 16 + 18 * depth;
          return (
            metal.wire(`M${x} ${y}l.5 ${length}`, 3) + setting.small([x, y + length + 8], 9, side)
          );
        });
      const collar = hanging(234, 130, 8).map(({ point }) => point.join(' '));
      // The collar is painted over the upper ends of the drops. The first row of stones follows
      // the same curve, 234 by 130, and so runs along the middle of the collar.
      return [
        ...drops,
        metal.wire(`M${collar.join('L')}`, 22),
        row(setting, 234, 130, 8, lead),
        row(setting, 210, 112, 5, side),
      ].join('');
    }
  }
}

/** A tiny flower, seen from near. */
export function nosePin(setting: Setting): string {
  // Comes first so that the flower or stone covers its upper end.
  const pin = setting.metal.wire('M200 216L200.5 322', 7);
  return setting.piece.kind === 'Floral'
    ? pin + setting.wreath([200, 176], 52, 6, 23, 1) + setting.small([200, 176], 23)
    : pin + setting.stone([200, 176], 62, 'Round');
}

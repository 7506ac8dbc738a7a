/*
 * Draws a ring as a string of SVG markup, composed according to the kind of the piece. The parts
 * are joined in painting order, so what comes later covers what comes earlier: first the metal,
 * then the small stones, then the one at the head. A kind without a case of its own gets a plain
 * hoop with one round stone.
 */
import type { Setting } from './setting';
import { around, upTo, type Point } from './svg';

/** Where the stone sits. */
const HEAD: Point = [200, 128];

export function ring(setting: Setting): string {
  const { lead, metal, piece } = setting;
  const [x, y, rx, ry] = [200, 232, 88, 92];
  // Two half arcs make the closed ellipse, from x = 112 over to 288 and back, because a single arc
  // can't end where it starts. Its top is at 232 - 92 = 140, just below the middle of the head at
  // 128.
  const circle = `M${x - rx} ${y}a${rx} ${ry} 0 1 1 ${2 * rx} 0a${rx} ${ry} 0 1 1 ${-2 * rx} 0Z`;
  switch (piece.kind) {
    case 'Band':
      return metal.hoop([200, 178], [112, 70], 46);
    case 'Stackable':
    case 'Pair':
      return [222, 194, 166].map(top => metal.hoop([200, top], [112, 66], 19)).join('');
    case 'Eternity': {
      // The squash of 92 / 88 keeps the stones on the ellipse: number 0 sits at [200, 140] and
      // number 6 at [288, 232].
      const stones = upTo(24).map(n => setting.small(around(n / 24, rx, [x, y], ry / rx), 9, lead));
      return metal.wire(circle, 21) + stones.join('');
    }
    case 'Three Stone': {
      const sides = setting.small([146, 146], 23) + setting.small([254, 146], 23);
      return metal.wire(circle, 14) + sides + setting.stone(HEAD, 45);
    }
    case 'Halo':
      return (
        metal.wire(circle, 14) +
        setting.wreath(HEAD, 52, 18, 7.5) +
        setting.stone(HEAD, 41, 'Cushion')
      );
    case 'Cocktail':
      // The collars of the wreath reach in to 68 - 7.5 * 1.25, about 58.6, so the centre stone
      // with its radius of 60 must follow them to lie on top.
      return metal.wire(circle, 17) + setting.wreath(HEAD, 68, 24, 7.5) + setting.stone(HEAD, 60);
    default:
      return metal.wire(circle, 14) + setting.stone(HEAD, 50, 'Round');
  }
}

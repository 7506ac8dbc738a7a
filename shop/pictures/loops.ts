/*
 * Draws jewellery that closes in a loop, seen at a slant, so circles become flat ellipses on the
 * 400 by 400 picture. What is near must be painted after what is far: bands come before their
 * stones, and the bracelet sorts its links from back to front. A bracelet of a rigid kind is
 * handed on to the bangle, which looks at the kind once more.
 */
import type { Setting } from './setting';
import { around, placed, upTo, type Point } from './svg';

const MIDDLE: Point = [200, 196];

export function bangle(setting: Setting): string {
  const { lead, metal, piece } = setting;
  const hoop = metal.hoop([200, 168], [136, 80], 44);
  if (piece.kind === 'Cuff') {
    return metal.hoop([200, 158], [132, 82], 62) + metal.wire('M74 212Q120 276 200 277T326 212', 4);
  }
  // Stones in front of the band, so only on its lower half.
  const front = (count: number, draw: (at: Point, n: number) => string) =>
    upTo(count)
      .map(n => draw(around(0.28 + (0.44 * n) / (count - 1), 136, [200, 190], 80 / 136), n))
      .join('');
  if (!lead) {
    // The band is 44 high, so its middle line runs 22 below the rim, at 190, where the beads sit.
    // The two grooves lie 10 above and 10 below it.
    const lines = [12, 32].map(y => `M64.6 ${168 + y}A136 80 0 0 0 335.4 ${168 + y}`);
    return (
      hoop + lines.map(line => metal.wire(line, 3)).join('') + front(11, at => metal.ball(at, 5))
    );
  }
  // The seventh of the 13 stones is at turn 0.5, right in front; its n is 6, so it is a large lead
  // stone.
  return (
    hoop + front(13, (at, n) => setting.small(at, n % 2 ? 7 : 11, n % 2 ? setting.side : lead))
  );
}

export function bracelet(setting: Setting): string {
  const { lead, metal, piece, sheet } = setting;
  if (piece.kind === 'Bangle Bracelet' || piece.kind === 'Cuff') {
    return bangle(setting);
  }
  // After sorting, n counts in the order of painting and not along the loop. near grows from 0.8
  // at the back to 1.2 in front.
  const loop = (count: number, draw: (at: Point, n: number, near: number) => string) =>
    upTo(count)
      .map(n => n / count)
      // Stones that are farther away come first.
      .sort((a, b) => Math.cos(2 * Math.PI * b) - Math.cos(2 * Math.PI * a))
      .map((turn, n) =>
        draw(around(turn, 134, MIDDLE, 0.64), n, 1 - 0.2 * Math.cos(2 * Math.PI * turn)),
      )
      .join('');
  if (piece.kind === 'Tennis') {
    return loop(40, (at, _, near) => setting.small(at, 9.5 * near, lead));
  }
  const link = sheet.part('link', () => metal.wire('M-7 0a7 5 0 1 1 14 0a7 5 0 1 1-14 0Z', 3.4));
  // The charms hang from the front of the loop and are joined on last, so they cover the links.
  const charms = [0.36, 0.43, 0.5, 0.57, 0.64].map((turn, n) => {
    const [x, y] = around(turn, 134, MIDDLE, 0.64);
    const charm = setting.small([x, y + 30], n % 2 ? 13 : 17, n % 2 ? undefined : lead);
    return metal.wire(`M${x} ${y}l.5 18`, 3) + charm;
  });
  return loop(46, (at, n, near) => placed(link, at, near, n % 2 ? 0.04 : -0.04)) + charms.join('');
}

/** Little bells on a chain; always a pair, one in the other. */
export function anklet(setting: Setting): string {
  const { metal, sheet } = setting;
  const bell = sheet.part('bell', () => metal.wire('M0-9 .5 0', 2.4) + metal.ball([0, 6], 7.5));
  const chain = (rx: number, at: Point) => {
    const [x, y] = at;
    const ellipse = `M${x - rx} ${y}a${rx} ${rx * 0.56} 0 1 1 ${2 * rx} 0a${rx} ${rx * 0.56} 0 1 1 ${-2 * rx} 0Z`;
    // Turns 0.25 to 0.75 are the front half only, and the middle lies 11 lower so that the bells
    // hang below the wire.
    const bells = upTo(17).map(n => placed(bell, around(0.25 + n / 32, rx, [x, y + 11], 0.56)));
    return metal.wire(ellipse, 7) + bells.join('');
  };
  return chain(112, [200, 162]) + chain(134, [200, 214]);
}

import { metalColor } from './palette';
import type { Sheet } from './sheet';
import { around, css, placed, upTo, type Point } from './svg';

/** Polished metal mirrors light and dark, so its paint changes several times from edge to edge. */
const MIRROR = [22, 2, -22, 6, 30, 4, -18, -28, 0, 20];

/** Draws with one metal. */
export class Metal {
  readonly shine: string;
  readonly edge: string;
  private readonly light: string;
  private readonly tone: (lighter: number) => string;

  constructor(
    private readonly sheet: Sheet,
    metal: string,
  ) {
    const color = metalColor(metal);
    this.tone = lighter => css(color, lighter);
    this.shine = sheet.gradient(MIRROR.map(this.tone), [0, 0, 1, 1]);
    this.edge = this.tone(-36);
    this.light = this.tone(34);
  }

  /** A wire along a path: a dark edge, the metal, and the light on its upper side. */
  wire(path: string, width: number): string {
    const line = (paint: string, thick: number, more = '') =>
      `<path d="${path}" fill="none" stroke="${paint}" stroke-width="${thick}" stroke-linecap="round"${more}/>`;
    return [
      line(this.edge, width),
      line(this.shine, width * 0.88),
      line(this.light, width * 0.16, ' opacity=".75" transform="translate(-1 -1.5)"'),
    ].join('');
  }

  plate(path: string, edge = 1.5): string {
    return `<path d="${path}" fill="${this.shine}" stroke="${this.edge}" stroke-width="${edge}"/>`;
  }

  ball(at: Point, radius: number): string {
    const ball = this.sheet.part('ball', () => {
      const paint = this.sheet.glow([28, 2, -14, -30].map(this.tone));
      return `<circle r="10" fill="${paint}"/>`;
    });
    return placed(ball, at, radius / 10);
  }

  /** A broad band that lies on the table: its inner side shows at the back, the outer in front. */
  hoop([x, y]: Point, [rx, ry]: Point, height: number): string {
    const inside = this.sheet.gradient([-34, -8, -30, -6, -34].map(this.tone), [0, 0, 1, 0]);
    const outside = this.sheet.gradient(MIRROR.map(this.tone), [0, 0, 1, 0]);
    const wall = (sweep: 0 | 1) =>
      `M${x - rx} ${y}A${rx} ${ry} 0 0 ${sweep} ${x + rx} ${y}v${height}A${rx} ${ry} 0 0 ${1 - sweep} ${x - rx} ${y + height}Z`;
    return [
      `<path d="${wall(1)}" fill="${inside}"/>`,
      `<path d="${wall(0)}" fill="${outside}" stroke="${this.edge}"/>`,
      `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="none" stroke="${this.light}" stroke-width="4"/>`,
      `<ellipse cx="${x}" cy="${y}" rx="${rx - 2.5}" ry="${ry - 2}" fill="none" stroke="${this.edge}" opacity=".5"/>`,
    ].join('');
  }

  /** Claws that hold a stone with this radius. */
  claws(radius: number): string {
    return upTo(4)
      .map(n => this.ball(around((n + 0.5) / 4, radius), radius * 0.13))
      .join('');
  }
}

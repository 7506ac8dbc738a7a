/** Little helpers for drawings that are written as text. */

export type Point = readonly [x: number, y: number];
export type Color = readonly [hue: number, saturation: number, lightness: number];

const short = (value: number) => Number(value.toFixed(1));

/** A point on a circle, an angle being a part of the whole turn, clockwise from the top. */
export function around(angle: number, radius: number, [x, y]: Point = [0, 0], squash = 1): Point {
  const turn = 2 * Math.PI * angle;
  return [x + radius * Math.sin(turn), y - radius * squash * Math.cos(turn)];
}

export function polygon(points: readonly Point[], attributes: string): string {
  return `<path d="M${points.map(([x, y]) => `${short(x)} ${short(y)}`).join('L')}Z" ${attributes}/>`;
}

export function css([hue, saturation, lightness]: Color, lighter = 0): string {
  const light = Math.min(Math.max(lightness + lighter, 4), 98);
  return `hsl(${Math.round(hue)} ${Math.round(saturation)}% ${Math.round(light)}%)`;
}

/** Numbers from 0 up to, but not including, `count`. */
export const upTo = (count: number) => Array.from({ length: count }, (_, n) => n);

/** The same drawing somewhere else, turned by a part of the whole turn. */
export function placed(drawing: string, [x, y]: Point, scale = 1, angle = 0): string {
  const turned = angle ? ` rotate(${short(angle * 360)})` : '';
  const scaled = scale === 1 ? '' : ` scale(${Number(scale.toFixed(3))})`;
  return `<g transform="translate(${short(x)} ${short(y)})${turned}${scaled}">${drawing}</g>`;
}

/** The places along a curve that are at even distances. */
export function spaced<P extends { point: Point }>(places: P[], distance: number): P[] {
  let last: Point | undefined;
  return places.filter(({ point }) => {
    const isNext = !last || Math.hypot(point[0] - last[0], point[1] - last[1]) >= distance;
    last = isNext ? point : last;
    return isNext;
  });
}

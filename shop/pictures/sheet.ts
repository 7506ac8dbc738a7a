import { css, type Color } from './svg';

/** What a drawing uses several times stands once at its beginning: gradients and small parts. */
export class Sheet {
  private readonly parts = new Map<string, string>();

  /** The paint of a gradient: `from` and `to` are corners of the box, the stops evenly spread. */
  gradient(colors: readonly string[], [x1, y1, x2, y2]: [number, number, number, number]): string {
    const id = `g${this.idOf([...colors, x1, y1, x2, y2].join())}`;
    const end = `x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"`;
    this.parts.set(id, `<linearGradient id="${id}" ${end}>${stops(colors)}</linearGradient>`);
    return `url(#${id})`;
  }

  /** The paint of a glow, from a bright spot outwards. */
  glow(colors: readonly string[], x = 0.36, y = 0.3): string {
    const id = `r${this.idOf([...colors, x, y].join())}`;
    const gradient = `<radialGradient id="${id}" cx="${x}" cy="${y}" r="0.78">${stops(colors)}`;
    this.parts.set(id, `${gradient}</radialGradient>`);
    return `url(#${id})`;
  }

  /** A soft shadow, to fill an ellipse with. */
  shadow(color: Color, strength: number): string {
    const id = `s${this.idOf([...color, strength].join())}`;
    const stop = (offset: number, opacity: number) =>
      `<stop offset="${offset}" stop-color="${css(color)}" stop-opacity="${opacity}"/>`;
    const faded = stop(0, strength) + stop(0.45, strength * 0.6) + stop(1, 0);
    this.parts.set(id, `<radialGradient id="${id}">${faded}</radialGradient>`);
    return `url(#${id})`;
  }

  /** A part that is drawn once and then only named. */
  part(name: string, draw: () => string): string {
    const id = `p${this.idOf(name)}`;
    if (!this.parts.has(id)) {
      this.parts.set(id, '');
      this.parts.set(id, `<g id="${id}">${draw()}</g>`);
    }
    return `<use href="#${id}"/>`;
  }

  get definitions(): string {
    return `<defs>${[...this.parts.values()].join('')}</defs>`;
  }

  private readonly ids = new Map<string, number>();

  private idOf(name: string): number {
    const id = this.ids.get(name) ?? this.ids.size;
    this.ids.set(name, id);
    return id;
  }
}

const stops = (colors: readonly string[]) =>
  colors
    .map((color, n) => {
      const offset = Number((n / (colors.length - 1)).toFixed(2));
      return `<stop offset="${offset}" stop-color="${color}"/>`;
    })
    .join('');

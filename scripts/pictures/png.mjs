import { crc32, deflateSync } from 'node:zlib';

const COLOURS = 256;

/** A PNG file with a palette, a fraction of the size of one with full colours. Takes RGBA bytes. */
export function encodePng(pixels, width, height) {
  const { palette, indexOf } = reduce(pixels);
  const rows = Buffer.alloc((width + 1) * height); // Each row begins with its filter: none.
  for (let y = 0, from = 0; y < height; y++) {
    for (let x = 1; x <= width; x++, from += 4) {
      rows[y * (width + 1) + x] = indexOf.get(pixels.readUInt32BE(from));
    }
  }
  const head = Buffer.alloc(13);
  head.writeUInt32BE(width);
  head.writeUInt32BE(height, 4);
  head.set([8, 3], 8); // Eight bits a pixel, an index into the palette.
  const alphas = palette.map(colour => colour & 255);
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', head),
    chunk('PLTE', Buffer.from(palette.flatMap(colour => bytes(colour).slice(0, 3)))),
    // An app's icon must not have it, even where it says that nothing is transparent.
    ...(alphas.some(alpha => alpha < 255) ? [chunk('tRNS', Buffer.from(alphas))] : []),
    chunk('IDAT', deflateSync(rows, { level: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/** The most frequent colours, and for every colour the place of the one nearest to it. */
function reduce(pixels) {
  const counts = new Map();
  for (let i = 0; i < pixels.length; i += 4) {
    const colour = pixels.readUInt32BE(i);
    counts.set(colour, (counts.get(colour) ?? 0) + 1);
  }
  const colours = [...counts.keys()].sort((a, b) => counts.get(b) - counts.get(a));
  const palette = colours.slice(0, COLOURS);
  const seen = palette.map(asSeen);
  const indexOf = new Map(palette.map((colour, i) => [colour, i]));
  for (const colour of colours.slice(COLOURS)) {
    const distances = seen.map(distanceTo(asSeen(colour)));
    indexOf.set(colour, distances.indexOf(Math.min(...distances)));
  }
  return { palette, indexOf };
}

const bytes = colour => [colour >>> 24, (colour >> 16) & 255, (colour >> 8) & 255, colour & 255];

/** The less a colour covers, the less its hue matters. */
function asSeen(colour) {
  const [red, green, blue, alpha] = bytes(colour);
  return [...[red, green, blue].map(value => (value * alpha) / 255), alpha];
}

const distanceTo = from => to => from.reduce((sum, value, i) => sum + (value - to[i]) ** 2, 0);

function chunk(type, data) {
  const body = Buffer.concat([Buffer.from(type), data]);
  const length = Buffer.alloc(4);
  length.writeUInt32BE(data.length);
  const sum = Buffer.alloc(4);
  sum.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, sum]);
}

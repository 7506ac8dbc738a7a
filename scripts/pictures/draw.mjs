/** Draws every picture of the app: npm run pictures */
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import { chromium } from '@playwright/test';
import { findChromium } from '../chromium';
import { logo } from './illustrations.mjs';
import { icons, illustrations } from './manifest.mjs';
import { encodePng } from './png.mjs';
import { symbols } from './symbols.mjs';

/**
 * Both folders are resolved from this module, so the working directory doesn't matter. Without the
 * closing slash, names would replace the last folder instead of landing in it.
 */
const ASSETS = new URL('../../src/assets/', import.meta.url);
const SYMBOLS = new URL('../../node_modules/ionicons/dist/svg/', import.meta.url);
/** 24 pixels on a screen with three dots to the pixel. */
const ICON_SIZE = 72;

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();

async function png(svg, width, height) {
  // The drawing takes its size from the root element: a scene of 240 by 180 becomes 720 by 540
  // here, because drawImage below is given no size.
  const sized = svg.replace('<svg', `<svg width="${width}" height="${height}"`);
  const pixels = await page.evaluate(
    async ([source, width, height]) => {
      const picture = new Image();
      // Unescaped, the # of a colour would cut the address short.
      picture.src = `data:image/svg+xml,${encodeURIComponent(source)}`;
      await picture.decode();
      const context = new OffscreenCanvas(width, height).getContext('2d');
      context.drawImage(picture, 0, 0);
      const { data } = context.getImageData(0, 0, width, height);
      // Only serialisable values leave the page, so the raw RGBA bytes travel as base64, the part
      // after the data URL's comma.
      const reader = new FileReader();
      reader.readAsDataURL(new Blob([data]));
      await new Promise(resolve => (reader.onload = resolve));
      return reader.result.split(',')[1];
    },
    [sized, width, height],
  );
  return encodePng(Buffer.from(pixels, 'base64'), width, height);
}

async function write(name, data) {
  const file = new URL(name, ASSETS);
  await mkdir(dirname(file.pathname), { recursive: true });
  await writeFile(file, data);
}

/** An .ico file is a table of contents in front of ordinary PNG pictures. */
async function ico(svg, sizes) {
  const pictures = await Promise.all(sizes.map(size => png(svg, size, size)));
  const head = Buffer.alloc(6 + 16 * sizes.length);
  head.writeUInt16LE(1, 2);
  head.writeUInt16LE(sizes.length, 4);
  // Pictures follow the table: with three sizes the first begins at byte 6 + 3 * 16 = 54.
  let offset = head.length;
  pictures.forEach((picture, i) => {
    const entry = 6 + 16 * i;
    // Width and height have one byte each, so a size above 255 throws.
    head.writeUInt8(sizes[i], entry);
    head.writeUInt8(sizes[i], entry + 1);
    head.writeUInt16LE(1, entry + 4);
    head.writeUInt16LE(32, entry + 6);
    head.writeUInt32LE(picture.length, entry + 8);
    head.writeUInt32LE(offset, entry + 12);
    offset += picture.length;
  });
  return Buffer.concat([head, ...pictures]);
}

for (const [name, symbol, colour] of icons) {
  // A symbol of our own wins over the icon set's file of that name.
  const svg = symbols[symbol] ?? (await readFile(new URL(`${symbol}.svg`, SYMBOLS), 'utf8'));
  // The root's fill reaches shapes that set none; currentColor covers those that name it.
  const coloured = svg.replace('<svg', `<svg fill="${colour}"`).replaceAll('currentColor', colour);
  await write(`imgs/${name}.png`, await png(coloured, ICON_SIZE, ICON_SIZE));
}
for (const [file, svg, width, height] of illustrations) {
  await write(file, await png(svg, width, height));
}
await write('icon/favicon.ico', await ico(logo, [16, 32, 48]));
// An open browser would keep the script from ending.
await browser.close();

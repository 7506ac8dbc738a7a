import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';

/** Files that a page asks for, and those that a script imports before it runs. */
const NEEDED = /(?:src|href)="([\w-]+\.(?:css|js))"|(?:from|import) ?"\.\/([\w-]+\.js)"/g;

/** Compressed bytes that the browser must have before a built app runs. */
export function firstLoad(folder: string): number {
  const files = new Set(['index.html']);
  let bytes = 0;
  // The list of files grows while it is gone through.
  for (const file of files) {
    const content = readFileSync(join(folder, file), 'utf8');
    bytes += brotliCompressSync(content).length;
    for (const [, asked, imported] of content.matchAll(NEEDED)) {
      files.add(asked ?? imported ?? '');
    }
  }
  return bytes;
}

// Builds the app into dist/, unless it lies there already, made of the same sources and settings.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { build } from './angular';
import { chosenSettings } from './environment';

/** Tells what dist/ was made of. Any other build removes it with the rest. */
const STAMP = 'dist/made-of.txt';

function fingerprint(): string {
  const hash = createHash('sha256').update(JSON.stringify(chosenSettings));
  const sources = readdirSync('src', { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile() && !entry.name.endsWith('.spec.ts'))
    .map(({ parentPath, name }) => join(parentPath, name));
  for (const path of [
    ...sources.sort(),
    'angular.json',
    'package-lock.json',
    'tsconfig.json',
    'tsconfig.app.json',
  ]) {
    hash.update(path).update(readFileSync(path));
  }
  return hash.digest('hex');
}

const sources = fingerprint();
if (!existsSync(STAMP) || readFileSync(STAMP, 'utf8') !== sources) {
  console.log('Building the app ...');
  if (build()) {
    writeFileSync(STAMP, sources);
  } else {
    process.exitCode = 1;
  }
}

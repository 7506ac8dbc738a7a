// No file imports itself by way of others, not even for a type, which lint would not see. And the
// three lowest floors know nothing of the app that stands on them.
import { readdirSync, readFileSync } from 'node:fs';
import { posix, sep } from 'node:path';

const LOWEST = /^src\/app\/(core|api|ui)\//;
const TOP = /^src\/app\/[^/]+$/;
const TEST = /(\.spec|cases|testing)\.ts$/;
// `import()` is left out: that is how pages.ts opens pages, which import it in turn.
const IMPORT = /^(?:import|export)\s(?:[^;']*\sfrom\s)?'(\.[^']*)';/gm;

const files = ['src', 'shop', 'e2e', 'scripts'].flatMap(folder =>
  readdirSync(folder, { recursive: true })
    .filter(name => name.endsWith('.ts'))
    .map(name => posix.join(folder, ...name.split(sep))),
);
const known = new Set(files);
const imports = new Map(
  files.map(file => [
    file,
    [...readFileSync(file, 'utf8').matchAll(IMPORT)]
      .map(([, path]) => posix.join(posix.dirname(file), path))
      .flatMap(path => [`${path}.ts`, `${path}/index.ts`].filter(name => known.has(name))),
  ]),
);

const faults = [];
const visited = new Set();

function visit(file, way) {
  if (way.includes(file)) {
    faults.push(`A cycle: ${[...way.slice(way.indexOf(file)), file].join(' → ')}`);
  } else if (!visited.has(file)) {
    visited.add(file);
    imports.get(file).forEach(next => visit(next, [...way, file]));
  }
}

for (const file of files) {
  visit(file, []);
  if (LOWEST.test(file) && !TEST.test(file)) {
    const above = imports.get(file).filter(name => TOP.test(name));
    faults.push(...above.map(name => `${file} imports ${name}, which stands above it.`));
  }
}
faults.forEach(fault => console.log(fault));
process.exitCode = faults.length > 0 ? 1 : 0;

import { spawn } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { createInterface } from 'node:readline';
import { readCounts, type Counts } from './test/counts';
import { Progress } from './test/progress';

interface Check {
  name: string;
  command: string;
  /** Checks that must have passed before this one. */
  after?: string[];
  /** The counts of a check that runs tests, by its reporter. */
  counts?: Counts;
  /** Takes minutes and many browsers: it has the computer for itself, and tells how far it is. */
  isLong?: boolean;
}

/** How many lines are shown of a check that failed. */
const LINES = 150;

/** Takes every page through every trouble, which is longer than all the rest. */
const EVERY_PAGE = 'every-page';
const COUNTS = './scripts/test/counts.ts';
const noneYet = (): Counts => ({ tests: 0, passed: 0, failed: 0 });
const browserTests = (project: string) =>
  `playwright test --reporter dot,${COUNTS} --project ${project} --output test-results/${project}`;

/** Begun in this order, the quick ones first. */
const checks: Check[] = [
  { name: 'texts', command: 'node scripts/check-texts.mjs' },
  { name: 'imports', command: 'node scripts/check-imports.mjs' },
  { name: 'format', command: 'prettier --check --log-level warn .' },
  { name: 'browser', command: 'tsx scripts/browser.ts' },
  { name: 'unused', command: 'knip' },
  { name: 'build', command: 'tsx scripts/build.ts' },
  { name: 'lint', command: 'eslint --max-warnings 0 .' },
  {
    name: 'unit',
    command: `ng test --reporters dot --reporters ${COUNTS}`,
    counts: noneYet(),
  },
  { name: 'types', command: 'ngc -p tsconfig.app.json --noEmit && tsc -p tsconfig.node.json' },
  { name: 'shop', command: browserTests('shop'), after: ['browser'], counts: noneYet() },
  ...['journeys', EVERY_PAGE].map(name => ({
    name,
    command: browserTests(name),
    after: ['build', 'browser'],
    counts: noneYet(),
    isLong: true,
  })),
];

const names = checks.map(({ name }) => name);
const given = process.argv.slice(2);
if (given.some(name => name !== 'all' && !names.includes(name))) {
  console.log(`There are only these checks: all, ${names.join(', ')}`);
  process.exit(1);
}
const usual = names.filter(name => name !== EVERY_PAGE);
const wanted = given.includes('all') ? names : given.length > 0 ? given : usual;
const needed = checks.flatMap(({ name, after = [] }) =>
  wanted.includes(name) ? [name, ...after] : [],
);
const chosen = checks.filter(({ name }) => needed.includes(name));

const progress = new Progress();

/** Tells how a check has ended as soon as it has; what it printed only matters when it failed. */
function run(check: Check): Promise<boolean> {
  const { name, command, isLong } = check;
  const start = performance.now();
  const child = spawn(command, { shell: true, stdio: ['ignore', 'pipe', 'pipe'] });
  const output: string[] = [];
  const read = (line: string) => {
    const counts = check.counts && readCounts(line);
    if (!counts) {
      output.push(line);
      return;
    }
    check.counts = counts;
    if (isLong) {
      progress.follow(name, counts);
    }
  };
  for (const input of [child.stdout, child.stderr]) {
    createInterface({ input }).on('line', read);
  }
  return new Promise(resolve => {
    child.on('close', code => {
      // A run without a test has not passed.
      const hasPassed = code === 0 && check.counts?.passed !== 0;
      const seconds = ((performance.now() - start) / 1000).toFixed(1);
      if (isLong) {
        progress.end();
      }
      progress.print(`${hasPassed ? '✓' : '✗'} ${name} ${seconds} s`);
      if (!hasPassed) {
        // Tests end with what failed. A compiler's first errors are often the cause of the others.
        const shown = check.counts ? output.slice(-LINES) : output.slice(0, LINES);
        progress.print(shown.join('\n'));
      }
      resolve(hasPassed);
    });
  });
}

const start = performance.now();
const places = Math.max(2, availableParallelism() / 2); // Most checks use more than one processor.
const waiting = [...chosen];
const running = new Set<Promise<unknown>>();
const passed = new Set<string>();
for (;;) {
  const next = waiting.findIndex(
    ({ after = [], isLong }) =>
      after.every(name => passed.has(name)) && !(isLong && running.size > 0),
  );
  const check = running.size < places ? waiting[next] : undefined;
  if (check) {
    waiting.splice(next, 1);
    const ending = run(check).then(hasPassed => {
      running.delete(ending);
      if (hasPassed) {
        passed.add(check.name);
      }
    });
    running.add(ending);
  } else if (running.size > 0) {
    await Promise.race(running);
  } else {
    break;
  }
}
const failed = chosen.filter(({ name }) => !passed.has(name));
const seconds = Math.round((performance.now() - start) / 1000);
console.log(
  failed.length > 0
    ? `Not passed: ${failed.map(({ name }) => name).join(', ')}`
    : `All passed in ${seconds} s`,
);
const sum = noneYet();
for (const { name, counts } of chosen) {
  sum.passed += counts?.passed ?? 0;
  // Tests that broke off, or never began, are no success either.
  sum.failed += counts && !passed.has(name) ? Math.max(1, counts.failed) : 0;
}
if (chosen.some(({ counts }) => counts)) {
  console.log(`${sum.passed} passed, ${sum.failed} failed`);
}
process.exitCode = failed.length > 0 ? 1 : 0;

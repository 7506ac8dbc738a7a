import { spawn } from 'node:child_process';
import { availableParallelism } from 'node:os';

interface Check {
  name: string;
  command: string;
  /** Checks that must have passed before. */
  after?: string[];
}

/** How much is shown of a check that failed: the last of it. */
const LINES = 150;

const browserTests = (project: string) =>
  `playwright test --reporter dot --project ${project} --output test-results/${project}`;

/** Begun in this order, the quick ones first. */
const checks: Check[] = [
  { name: 'texts', command: 'node scripts/check-texts.mjs' },
  { name: 'imports', command: 'node scripts/check-imports.mjs' },
  { name: 'format', command: 'prettier --check --log-level warn .' },
  { name: 'browser', command: 'tsx scripts/browser.ts' },
  { name: 'unused code', command: 'knip' },
  { name: 'build', command: 'tsx scripts/build.ts' },
  { name: 'lint', command: 'eslint --max-warnings 0 .' },
  { name: 'unit tests', command: 'ng test --reporters dot' },
  { name: 'types', command: 'tsc -p tsconfig.node.json' },
  { name: 'shop tests', command: browserTests('shop'), after: ['browser'] },
  // Many browsers at once: they have the computer for themselves.
  { name: 'journeys', command: browserTests('app'), after: ['build', 'browser', 'unit tests'] },
];

/** Tells how a check has ended as soon as it has; what it printed only matters when it failed. */
function run({ name, command }: Check): Promise<boolean> {
  const start = performance.now();
  const child = spawn(command, { shell: true, stdio: ['ignore', 'pipe', 'pipe'] });
  let output = '';
  const read = (text: string) => (output += text);
  child.stdout.setEncoding('utf8').on('data', read);
  child.stderr.setEncoding('utf8').on('data', read);
  return new Promise(resolve => {
    child.on('close', code => {
      const seconds = ((performance.now() - start) / 1000).toFixed(1);
      console.log(`${code === 0 ? '✓' : '✗'} ${name} ${seconds} s`);
      if (code !== 0) {
        console.log(output.split('\n').slice(-LINES).join('\n'));
      }
      resolve(code === 0);
    });
  });
}

const start = performance.now();
const places = Math.max(2, availableParallelism() / 2); // Most checks use more than one processor.
const waiting = [...checks];
const running = new Set<Promise<unknown>>();
const passed = new Set<string>();
for (;;) {
  const next = waiting.findIndex(({ after = [] }) => after.every(name => passed.has(name)));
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
const failed = checks.map(({ name }) => name).filter(name => !passed.has(name));
const seconds = Math.round((performance.now() - start) / 1000);
console.log(failed.length > 0 ? `Not passed: ${failed.join(', ')}` : `All passed in ${seconds} s`);
process.exitCode = failed.length > 0 ? 1 : 0;

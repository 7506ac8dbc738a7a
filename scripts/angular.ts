import { spawn, spawnSync, type ChildProcess } from 'node:child_process';
import { chosenSettings } from './environment';

/** Run without a shell, which would read into the settings. */
const ng = (command: string): string[] => [
  'node_modules/@angular/cli/bin/ng.js',
  command,
  '--define',
  `SETTINGS=${JSON.stringify(chosenSettings)}`,
];
/** Makes one file in place of many small ones that import one another: a tenth less to load. */
const env = { ...process.env, NG_BUILD_OPTIMIZE_CHUNKS: '1' };

/** Builds the app. Prints only what is wrong with it. */
export function build(...options: string[]): boolean {
  const command = [...ng('build'), '--no-progress', ...options];
  const { status, stdout, stderr } = spawnSync(process.execPath, command, {
    encoding: 'utf8',
    env,
  });
  process.stdout.write(status === 0 ? stderr : stdout + stderr);
  return status === 0;
}

export function serve(): ChildProcess {
  return spawn(process.execPath, ng('serve'), { stdio: 'inherit' });
}

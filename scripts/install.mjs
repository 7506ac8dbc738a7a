// Installs the packages of package-lock.json where one is missing or of another version. Every
// command runs it first, so it uses nothing but Node.js.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

const packages = lockfile => {
  try {
    return JSON.parse(readFileSync(lockfile, 'utf8')).packages;
  } catch {
    return {};
  }
};
const installed = packages('node_modules/.package-lock.json');
// Optional packages are made for one kind of computer each.
const missing = Object.entries(packages('package-lock.json')).some(
  ([path, { version, optional }]) => path && !optional && installed[path]?.version !== version,
);
if (missing) {
  console.log('Installing packages ...');
  const stdio = ['ignore', 'inherit', 'inherit'];
  process.exitCode = spawnSync('npm ci --no-audit --no-fund', { shell: true, stdio }).status ?? 1;
}

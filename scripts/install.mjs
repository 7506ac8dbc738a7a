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
  console.log('Installing packages, which can take some minutes ...');
  // The command tells what went wrong even under a silent one.
  const command = 'npm ci --no-audit --no-fund --loglevel error';
  const { status } = spawnSync(command, { shell: true, stdio: ['ignore', 'inherit', 'inherit'] });
  if (status !== 0) {
    console.log('The packages could not be installed. They come over the network: is there one?');
    process.exitCode = 1;
  }
}

// Installs the browser of the journeys where there is none.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { findChromium } from './chromium';

function installCommand(): string {
  const system = existsSync('/etc/os-release') ? readFileSync('/etc/os-release', 'utf8') : '';
  // The pattern wants a whole line, so a system that has Debian only in ID_LIKE goes to
  // Playwright. Where getuid doesn't exist, as on Windows, the comparison is false.
  return /^ID=debian$/m.test(system) && process.getuid?.() === 0
    ? 'apt-get update && apt-get install --yes --no-install-recommends chromium chromium-headless-shell'
    : 'playwright install chromium';
}

if (!findChromium() && !process.env['CHROMIUM']) {
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  spawnSync(installCommand(), { shell: true, stdio: 'inherit', env });
}
// Looks again because the status of the install is ignored. A CHROMIUM that leads nowhere also
// ends here, with nothing installed.
if (!findChromium()) {
  console.log('No Chromium found: install it, or give its path in the setting CHROMIUM.');
  process.exitCode = 1;
}

import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { defineConfig } from '@playwright/test';

/** The Chromium of this computer, or the one that CHROMIUM names; else Playwright brings its own. */
const chromium =
  process.env['CHROMIUM'] ??
  (process.env['PATH'] ?? '')
    .split(delimiter)
    .flatMap(folder =>
      ['chromium', 'chromium-browser', 'google-chrome'].map(name => join(folder, name)),
    )
    .find(existsSync);

export default defineConfig({
  forbidOnly: Boolean(process.env['CI']),
  fullyParallel: true,
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: chromium },
  },
  projects: [
    { name: 'shop', testDir: 'shop' },
    { name: 'app', testDir: 'e2e' },
  ],
});

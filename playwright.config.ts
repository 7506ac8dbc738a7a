/*
 * Runs the tests of shop/ and e2e/ as three projects that share one phone-sized touch screen and
 * one choice of browser. The journeys leave out every-page, which is its own project, so no test
 * runs twice.
 */
import { defineConfig } from '@playwright/test';
import { findQuickChromium } from './scripts/chromium';

export default defineConfig({
  forbidOnly: Boolean(process.env['CI']),
  fullyParallel: true,
  workers: '100%', // A journey spends much of its time waiting for what slides.
  timeout: 90_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: findQuickChromium() },
  },
  projects: [
    { name: 'shop', testDir: 'shop', workers: '50%' },
    { name: 'journeys', testDir: 'e2e', testIgnore: '**/every-page/**' },
    { name: 'every-page', testDir: 'e2e/every-page' },
  ],
});

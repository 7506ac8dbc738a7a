import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];

const onPath = (...names: string[]): string[] =>
  (process.env['PATH'] ?? '')
    .split(delimiter)
    .flatMap(folder => names.map(name => join(folder, name)));

/** The browser that CHROMIUM names, one of this computer, or the one that Playwright has fetched. */
export function findChromium(): string | undefined {
  const { CHROMIUM } = process.env;
  const places = CHROMIUM ? [CHROMIUM] : [...onPath(...NAMES), chromium.executablePath()];
  return places.find(existsSync);
}

/**
 * The journeys' browser: Chromium's headless shell where there is one, since the whole browser
 * builds a window for each of them. Without a path Playwright takes the shell that it has fetched.
 */
export function findQuickChromium(): string | undefined {
  const whole = findChromium();
  if (process.env['CHROMIUM']) {
    return whole;
  }
  const shell = onPath('chromium-headless-shell').find(existsSync);
  return shell ?? (whole === chromium.executablePath() ? undefined : whole);
}

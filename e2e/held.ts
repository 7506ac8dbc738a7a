import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from '@playwright/test';

interface Held {
  /** Resolves once the app has asked. */
  asked: Promise<void>;
  /** Lets the request through to the shop. */
  release: () => void;
}

/** Holds requests to this address, as a slow network does: all of them, or only the next one. */
export async function hold(page: Page, address: RegExp, times?: 1): Promise<Held> {
  let release = (): void => undefined;
  let ask = (): void => undefined;
  const released = new Promise<void>(resolve => (release = resolve));
  const asked = new Promise<void>(resolve => (ask = resolve));
  await page.route(
    address,
    async route => {
      ask();
      await released;
      await route.fallback().catch(() => undefined); // The app may have given the request up.
    },
    { times },
  );
  return { asked, release };
}

/** Answers from this address take so many milliseconds more. */
export const delay = (page: Page, address: RegExp, time: number) =>
  page.route(address, async route => {
    await wait(time);
    await route.fallback();
  });

/** Loses the answer to the next save: the shop does what it is asked, but nobody hears of it. */
export async function loseAnswer(page: Page, address: RegExp): Promise<void> {
  const isFirst = { current: true };
  await page.route(address, async route => {
    if (route.request().method() === 'POST' && isFirst.current) {
      isFirst.current = false;
      await route.fetch();
      await route.abort();
    } else {
      await route.fallback();
    }
  });
}

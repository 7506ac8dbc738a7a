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
  const { wait: released, ...held } = gate();
  await page.route(
    address,
    async route => {
      await released();
      await route.fallback().catch(() => undefined); // The app may have given the request up.
    },
    { times },
  );
  return held;
}

/** Holds the answer to the next request to this address: the shop has done what it is asked. */
export async function holdAnswer(page: Page, address: RegExp): Promise<Held> {
  const { wait: released, ...held } = gate();
  await page.route(
    address,
    async route => {
      const response = await route.fetch();
      await released();
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  return held;
}

/** `wait` lasts until `release`, and tells `asked` that it has begun. */
function gate(): Held & { wait: () => Promise<void> } {
  let release = (): void => undefined;
  let ask = (): void => undefined;
  const released = new Promise<void>(resolve => (release = resolve));
  const asked = new Promise<void>(resolve => (ask = resolve));
  const wait = () => {
    ask();
    return released;
  };
  return { asked, release, wait };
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

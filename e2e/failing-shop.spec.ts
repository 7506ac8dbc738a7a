// Every page against a shop that fails: README.md tells how, and how to add a page.
import { asks } from './failing/asks';
import { GoBetween } from './failing/go-between';
import { setPace } from './failing/pace';
import { watchScreen } from './failing/screen';
import { Trial } from './failing/trial';
import { test as base, expect } from './fixtures';
import type { PageName } from './pages/page-classes';
import { LAYERS } from './pages/user';
import { houseOf } from './pages/visitor';
import { pageNames, ways } from './pages/ways';
import { ANDROID, pretendPhone } from './phone';

/**
 * The fixtures build on one another: the running shop gives its address to the go-between, and
 * what that opens becomes the browser's proxy. Overriding `proxy` puts it in place before the
 * context is made, so the page begins behind it.
 */
const test = base.extend<{ between: GoBetween }>({
  between: async ({ running }, use) => {
    const between = new GoBetween(running.address);
    await use(between);
    between.close();
  },
  proxy: async ({ between }, use) => {
    await use({ server: await between.open() });
  },
});

test.use({
  userAgent: ANDROID, // Only a phone knows that it has no network.
  deviceScaleFactor: 0.5, // Less to draw.
  actionTimeout: 20_000,
  expectedErrors: [/Failed to load resource/],
});
// Ten minutes, since one test goes through all the asks of its page in turn.
test.describe.configure({ timeout: 600_000 });

async function tryAll(name: PageName, trial: Trial): Promise<void> {
  const { opening, others = [] } = asks[name];
  const asksOnOpening = await trial.asksOnOpening();
  // This holds both ways: a page marked 'asks nothing' fails if it asks, and any other fails if it
  // does not.
  expect(asksOnOpening, 'it asks the shop as it opens').toBe(opening !== 'asks nothing');
  if (opening !== 'asks nothing') {
    const { from: on = 'home', prepare: ready, open: send } = ways[name];
    // `opening` is spread last, so a row can replace the defaults taken from `ways`.
    await test.step('opening', () => trial.load({ name: 'opening', on, ready, send, ...opening }));
  }
  for (const ask of others) {
    await test.step(ask.name, () => (ask.isSave ? trial.save(ask) : trial.load(ask)));
  }
}

for (const name of pageNames) {
  test.describe(() => {
    test.use({ storedSession: houseOf(ways[name].line) });

    test(`${name} bears a shop that fails`, async ({ page, running, between }) => {
      asks[name].given?.(running.shop);
      await page.addInitScript(pretendPhone, `${running.address}/api`);
      await page.addInitScript(setPace);
      await page.addInitScript(watchScreen, LAYERS);
      try {
        await tryAll(name, new Trial(name, page, running.shop, between));
      } finally {
        // This runs after a failure too, and the catch keeps an error here from hiding the one
        // that ended the trial.
        await page
          .evaluate(() => {
            pace.paint();
          })
          .catch(() => undefined); // It may be gone.
      }
    });
  });
}

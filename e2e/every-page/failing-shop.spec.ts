// Every page against a shop that fails: README.md tells how, and how to add a page.
import { expect } from '../fixtures';
import { asks } from './failing/asks';
import { test, unpainted } from './failing/quick-page';
import { Trial } from './failing/trial';
import type { PageName } from './pages/page-classes';
import { houseOf } from './pages/visitor';
import { pageNames, ways } from './pages/ways';

test.use({ expectedErrors: [/Failed to load resource/] });
// 600,000 ms are ten minutes: a single test goes through all the asks of its page.
test.describe.configure({ timeout: 600_000 });

async function tryAll(name: PageName, trial: Trial): Promise<void> {
  const { opening, others = [] } = asks[name];
  const asksOnOpening = await trial.asksOnOpening();
  // Holds in both directions: a page listed as asking nothing must not ask, and one with an
  // opening must.
  expect(asksOnOpening, 'it asks the shop as it opens').toBe(opening !== 'asks nothing');
  if (opening !== 'asks nothing') {
    const { from: on = 'home', prepare: ready, open: send } = ways[name];
    // `opening` is spread last, so its own fields win over those taken from `ways`.
    await test.step('opening', () => trial.load({ name: 'opening', on, ready, send, ...opening }));
  }
  for (const ask of others) {
    await test.step(ask.name, () => (ask.isSave ? trial.save(ask) : trial.load(ask)));
  }
}

for (const name of pageNames) {
  test.describe(() => {
    test.use({ storedSession: houseOf(ways[name].business) });

    test(`${name} bears a shop that fails`, async ({ page, running, between }) => {
      // Where a page needs something special in the shop, it has to be there before the trial
      // begins.
      asks[name].given?.(running.shop);
      const trial = new Trial(name, page, running.shop, between);
      await unpainted(page, running, () => tryAll(name, trial));
    });
  });
}

// Walks to pages of the app in WebKit, the engine of an iPhone, and takes a picture of each:
// npx tsx scripts/webkit.ts SalesAddPage SalesListPage, or all without a name.
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { PageName } from '../e2e/every-page/pages/page-classes';
import { houseOf } from '../e2e/every-page/pages/visitor';
import { pageNames, ways } from '../e2e/every-page/pages/ways';
import { session } from '../e2e/fixtures';
import { startShop } from '../shop/server';
import { Hand } from './webkit/hand';
import { WebKitWindow } from './webkit/window';

const chosen = pageNames.filter(name => process.argv.length < 3 || process.argv.includes(name));
const folder = mkdtempSync(join(tmpdir(), 'webkit-'));
const window = await WebKitWindow.open();

/** Visits a page in a shop of its own: what one walk leaves behind is in no other's way. */
async function visit(name: PageName): Promise<void> {
  const running = await startShop();
  const { address, shop } = running;
  const hand = new Hand(window, shop, address);
  const { business } = ways[name];
  try {
    await window.goto(address);
    await window.evaluate(
      entry => {
        localStorage.setItem(entry.name, entry.value);
      },
      await session(address, houseOf(business)),
    );
    await window.goto(address);
    await hand.arrive(business === 'silver' ? 'SilverHomePage' : 'HomePage');
    if (business === 'gems') {
      await hand.menu('GEMS');
      await hand.arrive('GemsHomePage');
    }
    await hand.reach(name);
  } finally {
    await window.picture(join(folder, `${name}.png`));
    await running.close();
  }
}

for (const name of chosen) {
  const outcome = await visit(name).then(() => 'reached', String);
  console.log(`${name}: ${outcome}`);
}
console.log(`Pictures: ${folder}`);
await window.close();

/*
 * Reads the history of a gem packet across two pages, the second of which fails once. Entries are
 * first made directly in the shop by lending the packet and cancelling again, which leaves its
 * stock as it was. The quantity noted beforehand can therefore be compared with the closing
 * balance on the screen.
 */
import { lend } from '../../shop/testing';
import { expect, test } from '../fixtures';
import { button, openHome } from '../taps';

test.use({ storedSession: 'jewellery', expectedErrors: [/ERR_FAILED/] });

test('a history goes on where it broke off, up to what is in stock', async ({ page, running }) => {
  const { shop } = running;
  const packet = shop.gems.all.find(item => shop.goods.at(item, 'stock').wt > 0);
  if (!packet) {
    throw new Error('The shop has no gems in stock.');
  }
  const quantity = shop.goods.at(packet, 'stock');
  // Twelve rounds of lending and cancelling give 24 entries. With one more the history has 25: 20
  // on the first page and 5 behind "Retry".
  for (let times = 0; times < 12; times++) {
    shop.trade.cancel(shop.users.all[0], lend(shop, packet, quantity));
  }
  await page.route(/history\.json.*page=2/, route => route.abort(), { times: 1 });

  await openHome(page, 'gems');
  await button(page, 'ACTIVE STOCK').click();
  await page.locator('packet-card .cover').first().click();
  await button(page, 'History').click();
  const history = page.locator('stock-item-histroy');
  await expect(history).toContainText(`HISTORY (${packet.number})`);
  const entries = history.getByRole('listitem');
  await expect(entries).toHaveCount(20);
  await entries.last().scrollIntoViewIfNeeded();
  await button(history, 'Retry').click();
  await expect(entries).toHaveCount(25);
  const standing = `${quantity.pcs} ${quantity.wt}cts.`;
  await expect(history.getByRole('row', { name: `In Stock ${standing}` })).toHaveCount(1);
  await expect(entries.last().getByRole('row', { name: `Balance ${standing}` })).toBeVisible();
});

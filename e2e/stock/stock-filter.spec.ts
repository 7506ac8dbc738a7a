/*
 * Compares filtered stock lists with counts worked out from the shop's own records. The tests go
 * from a list into the filter, set prices or options, apply them and count the cards. One test
 * alters the highest price in the server's answer instead, to follow a fraction through the range
 * control into the next request. The filter is opened by a shared helper once the list has its
 * first card.
 */
import type { Locator, Page } from '@playwright/test';
import { atRest, expect, test } from '../fixtures';
import { answer, button, fromMenu } from '../taps';

const cards = (page: Page): Locator => page.locator('stock-list .card');

async function openFilter(page: Page): Promise<void> {
  await expect(cards(page).first()).toBeVisible();
  await button(page, 'Filter').click();
}

test.describe('jewellery', () => {
  test.use({ storedSession: 'jewellery' });

  test('a filter leaves what fits, is there again, and is to be applied once cleared', async ({
    page,
    running,
  }) => {
    const { masters, jewellery } = running.shop;
    const platinum = masters.list('metal').find(({ name }) => name === 'Platinum');
    const pieces = jewellery.all.filter(({ attributes }) => attributes.metal === platinum?.id);
    // Pieces may cost the same: the bound lies just above the third of the prices.
    const prices = new Set(pieces.map(({ stock }) => stock.selling_price));
    // The set removes equal prices before the sorting, highest first. With prices 900, 900, 700
    // and 500 the third is 500, and three pieces are dearer. The lower bound typed below is then
    // 500.5, which leaves out the piece at 500.
    const [, , third = 0] = [...prices].sort((a, b) => b - a);
    const dearer = pieces.filter(({ stock }) => stock.selling_price > third);
    await page.goto('/');
    await button(page, 'ALL STOCK').click();
    await openFilter(page);
    await button(page, 'Metal').click();
    await page.getByLabel('Platinum').check();
    await button(page, 'Price').click();
    await page.getByLabel('Lower').fill('');
    await page.getByLabel('Lower').pressSequentially(`${third}.5`);
    await button(page, 'Apply').click();
    await expect(cards(page)).toHaveCount(dearer.length);
    for (const { number } of dearer) {
      await expect(cards(page).filter({ hasText: number })).toBeVisible();
    }

    await openFilter(page);
    // The count in the name shows that the filter was remembered when it was opened again.
    await button(page, 'Metal ( 1 )').click();
    // A ticked option is listed first, after "Select All".
    await expect(page.locator('facet-pane').getByRole('checkbox').nth(1)).toBeChecked();
    await button(page, 'Clear').click();
    await button(page, 'Yes').click();
    await button(page.locator('filter-page'), 'Close').click();
    // Clearing alone does not change the list, so closing the filter asks for it to be applied.
    await answer(page, 'Please apply. Because you have cleared filter.', 'Apply');
    // Counting starts at zero: after a filter that left 3 cards, this is the fourth, which appears
    // only when the list has grown again.
    await expect(cards(page).nth(dearer.length)).toBeVisible();
  });
});

test.describe('a highest price with a fraction', () => {
  test.use({ storedSession: 'jewellery' });

  test('stays within reach when only the lower knob is moved', async ({ page }) => {
    await page.route('**/getStockListFiltered.json*', async route => {
      const answer = (await (await route.fetch()).json()) as object;
      // Only the highest price is replaced. The rest of the real answer stays, so the list still
      // works.
      await route.fulfill({ json: { ...answer, max_selling_price: 95.4 } });
    });
    await page.goto('/');
    await button(page, 'ALL STOCK').click();
    await openFilter(page);
    await button(page, 'Price').click();
    const scale = page.locator('ion-range');
    await atRest(scale);
    // The drag ends at the middle of the scale, about half of 95.4. The check below therefore
    // takes any value from 40 to 59.
    await scale.getByRole('slider').first().dragTo(scale, { steps: 5 });
    await expect(page.getByLabel('Lower')).toHaveValue(/^[45]\d$/);
    await expect(page.getByLabel('Upper')).toHaveValue('95.4');
    // The upper bound must be sent empty as long as its knob is untouched. A rounded bound of 95
    // would shut out the piece at 95.4.
    const asked = page.waitForResponse(/selling_price_from=\d+&selling_price_to=&/);
    await button(page, 'Apply').click();
    await asked;
  });
});

test.describe('silver and gems', () => {
  test.use({ storedSession: 'silver' });

  test('prices go by piece or by weight, and stones are found by name', async ({
    page,
    running,
  }) => {
    const { silver, gems, masters } = running.shop;
    const byWeight = silver.all.filter(({ stock }) => stock.price_unit === 'gwt');
    // The highest price per gram serves as the lower bound. The pieces at exactly that price must
    // remain, so the bound has to include its own value.
    const highest = Math.max(...byWeight.map(({ stock }) => stock.selling_per_unit));
    await page.goto('/');
    await button(page, 'ALL STOCK').click();
    await openFilter(page);
    await button(page, 'Price').click();
    await page.getByLabel('Weight Wise').check();
    await page.getByLabel('Lower').fill(`${highest}`);
    await button(page, 'Apply').click();
    await expect(cards(page)).toHaveCount(
      byWeight.filter(({ stock }) => stock.selling_per_unit === highest).length,
    );

    await page.locator('ion-back-button:visible').click();
    await fromMenu(page, 'GEMS');
    await button(page, 'ALL STOCK').click();
    await openFilter(page);
    await page.getByPlaceholder('Search stone name').fill('TANZ');
    // "Select All" is ticked while the search is narrowed to "TANZ", so it must take the stones
    // found and not the whole list. The count below holds for Tanzanite alone.
    await page.getByLabel('Select All').check();
    await button(page, 'Apply').click();
    const stone = masters.list('stone').find(({ name }) => name === 'Tanzanite')?.id;
    await expect(cards(page)).toHaveCount(
      gems.all.filter(({ attributes }) => attributes.stone === stone).length,
    );
  });
});

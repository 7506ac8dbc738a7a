// What is typed and photographed in a stock form while the line is slow.
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';
import { delay } from '../held';
import { present } from '../taps';
import { Entering } from './entering';

/** The time between two keys. */
const SOON = 60;

/** Types at an ordinary speed. */
const type = (page: Page, text: string) => page.keyboard.type(text, { delay: 3 * SOON });

test.describe('silver', () => {
  test.use({ storedSession: 'silver' });

  test('no answer takes a key from a design number, or from the field after it', async ({
    page,
  }) => {
    const entering = new Entering(page);
    const [number, metal] = [entering.field('Design No.'), entering.field('Ex. Gold, Silver')];
    // The hold of 60 ms is a third of the 180 ms between two keys, so answers can land while the
    // text is still being typed. It is set up before the form opens.
    await delay(page, /select2List|getDesignData/, SOON);
    await entering.home('silver');
    await entering.button('ADD STOCK').click();
    await number.click();
    await type(page, 'SD-103-2026');
    await expect(number).toHaveValue('SD-103-2026');
    await page.keyboard.press('Tab');
    await type(page, 'Goldsmiths');
    await expect(entering.field('Ex. ABC Jewellers')).toHaveValue('Goldsmiths');
    // The typed number begins with SD-103, a design whose metal is Silver, as the next steps show.
    // A lookup of that beginning must not leave its metal behind once the number has grown into
    // another one.
    await expect(metal).toHaveValue('');

    // The design's metal comes into a field that waits for its first key.
    await number.fill('SD-103 ');
    // The wait is registered before the focus moves, so that a quick answer cannot slip past it.
    const brought = page.waitForResponse(/getDesignData/);
    await metal.focus();
    await brought;
    await expect(metal).toHaveValue('Silver');
    // The keys go to the focused field, where "Silver" has just arrived. They must replace it: if
    // the text were merely added, the field would not read exactly "Gold".
    await type(page, 'Gold');
    await expect(metal).toHaveValue('Gold');
  });

  test('"Next" waits for what a typed design number brings', async ({
    page,
    running: { shop },
  }) => {
    const entering = new Entering(page);
    const item = present(shop.silver.all.find(({ design }) => design?.number === 'SD-102'));
    // Half a second is long enough for "Next" to be tapped before the design has answered.
    await delay(page, /getDesignData/, 500);
    await entering.home('silver');
    await entering.button('ADD STOCK').click();
    await entering.field('Design No.').fill('sd-105');
    await entering.next();
    await entering.button('Back').click();
    // The number was filled in small letters, and coming back shows it in capitals.
    await expect(entering.field('Design No.')).toHaveValue('SD-105');

    // It was the wrong number: the bangle has neither the stone nor the photographs of the pendant.
    await entering.fill({ 'Design No.': 'sd-104' });
    await entering.next();
    await entering.fill({ 'Ex. 2 for earring set': '3' });
    await entering.next();
    // The previous number, sd-105, had gone through the same lookup. An empty stone and exactly
    // two images show that nothing of that design was left over or added to.
    await expect(entering.field('Ex. Diamond, Ruby')).toHaveValue('');
    await expect(entering.images).toHaveCount(2);
    await entering.button(/BASIC INFO/).click();

    // A phone's keyboard adds a blank to the number that it offers: the item keeps its own price.
    await entering.button('Cancel').click();
    await entering.button('Yes').click();
    await entering.edit(item.number);
    await expect(page.locator('ion-loading')).toBeHidden();
    await entering.button(/QUANTITY/).click();
    // 3333 marks the item's own price. If "SD-102 " with its blank counted as a new design, the
    // lookup after "Next" could write another price over it.
    await entering.fill({ 'Selling Price': '3333' });
    await entering.button(/BASIC INFO/).click();
    await entering.fill({ 'Design No.': 'SD-102 ' });
    await entering.next();
    await expect(entering.field('Selling Price')).toHaveValue('3333');
    await expect(page.locator('ion-alert')).toHaveCount(0);
  });
});

test.describe('jewellery', () => {
  // An aborted request is reported by the browser as ERR_FAILED, so the test has to expect that
  // message.
  test.use({ storedSession: 'jewellery', expectedErrors: [/ERR_FAILED/] });

  test('a photograph is listed from its choice on, and its failure takes no key', async ({
    page,
  }) => {
    const entering = new Entering(page);
    // A locator is looked up when it is used, so it can be built before the form is open.
    const stone = entering.field('Ex. Diamond, Ruby', entering.cards('Used Stones').first());
    await page.route(/uploadGallary/, async route => {
      // The upload fails 1200 ms after it is asked for. The 21 characters typed below take about
      // 3.8 seconds at 180 ms a key, so the failure falls in the middle of the typing.
      await wait(20 * SOON);
      await route.abort();
    });
    await entering.home('jewellery');
    await entering.edit('J1122');
    await expect(entering.images).toHaveCount(2);
    // The chooser opens during the tap, so the wait for it has to begin earlier.
    const chooser = page.waitForEvent('filechooser');
    await entering.button('Gallery').click();
    await (await chooser).setFiles('src/assets/imgs/logo.png');
    await expect(entering.images.last()).toContainText('Loading');
    await entering.button('Use photo').click();
    await expect(page.locator('crop-page')).toBeHidden();
    // Filling also puts the focus into the field, which the typing needs because it sends keys to
    // whatever has the focus.
    await stone.fill('');
    await type(page, 'Padparadscha sapphire');
    // The failure is awaited first. Only then does the comparison of the stone's text show that
    // the failure took nothing from it.
    await expect(entering.images.last()).toContainText('FAILED!');
    await expect(stone).toHaveValue('Padparadscha sapphire');
    await expect(page.locator('ion-alert')).toHaveCount(0);
  });

  test('a stored stone without a weight or a lot goes back as it came', async ({ page }) => {
    const entering = new Entering(page);
    await page.route(/add.json\?stock_no/, async route => {
      const answer = (await (await route.fetch()).json()) as { jewellery_stones: object[] };
      // The real answer is kept except for its stones: the first has neither weight nor lot, the
      // second has both, so the form meets the two kinds side by side.
      answer.jewellery_stones = [
        { JewelleryStone: { id: 11, wt: null, gems_stock_id: 0 }, Stone: { stone: 'Opal' } },
        { JewelleryStone: { id: 12, wt: 2, gems_stock_id: 9 }, Stone: { stone: 'Ruby' } },
      ];
      await route.fulfill({ json: answer });
    });
    await entering.home('jewellery');
    await entering.edit('J1122');
    await expect(entering.field('Ex. Diamond, Ruby')).toHaveValue('Opal');
    await expect(entering.cards('Used Gems Stock')).toContainText('Select SKU No.');
    await entering.button('Update').click();
    // Reaching this question shows that the empty weight and lot did not stop the form. The test
    // ends here without confirming, so nothing is saved.
    await expect(page.getByText('Do you want to update?')).toBeVisible();
  });
});

// What is typed and photographed in a stock form while the line is slow.
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import { ONE_PIECE } from '../../shop/model/quantity';
import { lend } from '../../shop/testing';
import { expect, test } from '../fixtures';
import { delay, hold, loseAnswer } from '../held';
import { onPhone, pressBack } from '../phone';
import { answer, present } from '../taps';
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
    await delay(page, /select2List|getDesignData/, SOON);
    await entering.home('silver');
    await entering.button('ADD STOCK').click();
    await number.click();
    await type(page, 'SD-103-2026');
    await expect(number).toHaveValue('SD-103-2026');
    await page.keyboard.press('Tab');
    await type(page, 'Goldsmiths');
    await expect(entering.field('Ex. ABC Jewellers')).toHaveValue('Goldsmiths');
    await expect(metal).toHaveValue('');

    // The design's metal comes into a field that waits for its first key.
    await number.fill('SD-103 ');
    const brought = page.waitForResponse(/getDesignData/);
    await metal.focus();
    await brought;
    await expect(metal).toHaveValue('Silver');
    await type(page, 'Gold');
    await expect(metal).toHaveValue('Gold');
  });

  test('"Next" waits for what a typed design number brings', async ({
    page,
    running: { shop },
  }) => {
    const entering = new Entering(page);
    const item = present(shop.silver.all.find(({ design }) => design?.number === 'SD-102'));
    await delay(page, /getDesignData/, 500);
    await entering.home('silver');
    await entering.button('ADD STOCK').click();
    await entering.field('Design No.').fill('sd-105');
    await entering.next();
    await entering.button('Back').click();
    await expect(entering.field('Design No.')).toHaveValue('SD-105');

    // It was the wrong number: the bangle has neither the stone nor the photographs of the pendant.
    await entering.fill({ 'Design No.': 'sd-104' });
    await entering.next();
    await entering.fill({ 'Ex. 2 for earring set': '3' });
    await entering.next();
    await expect(entering.field('Ex. Diamond, Ruby')).toHaveValue('');
    await expect(entering.images).toHaveCount(2);
    await entering.button(/BASIC INFO/).click();

    // A phone's keyboard adds a blank to the number that it offers: the item keeps its own price.
    await entering.button('Cancel').click();
    await entering.button('Yes').click();
    await entering.edit(item.number);
    await expect(page.locator('ion-loading')).toBeHidden();
    await entering.button(/QUANTITY/).click();
    await entering.fill({ 'Selling Price': '3333' });
    await entering.button(/BASIC INFO/).click();
    await entering.fill({ 'Design No.': 'SD-102 ' });
    await entering.next();
    await expect(entering.field('Selling Price')).toHaveValue('3333');
    await expect(page.locator('ion-alert')).toHaveCount(0);
  });
});

test.describe('jewellery', () => {
  test.use({ storedSession: 'jewellery', expectedErrors: [/ERR_FAILED/] });

  test('a photograph is listed from its choice on, and its failure takes no key', async ({
    page,
  }) => {
    const entering = new Entering(page);
    const stone = entering.field('Ex. Diamond, Ruby', entering.cards('Used Stones').first());
    await page.route(/uploadGallary/, async route => {
      await wait(20 * SOON);
      await route.abort();
    });
    await entering.home('jewellery');
    await entering.edit('J1122');
    await expect(entering.images).toHaveCount(2);
    const chooser = page.waitForEvent('filechooser');
    await entering.button('Gallery').click();
    await (await chooser).setFiles('src/assets/imgs/logo.png');
    await expect(entering.images.last()).toContainText('Loading');
    await entering.button('Use photo').click();
    await expect(page.locator('crop-page')).toBeHidden();
    await stone.fill('');
    await type(page, 'Padparadscha sapphire');
    await expect(entering.images.last()).toContainText('FAILED!');
    await expect(stone).toHaveValue('Padparadscha sapphire');
    await expect(page.locator('ion-alert')).toHaveCount(0);
  });

  test('an update whose answer was lost makes no stone of a lot twice', async ({
    page,
    running: { shop },
  }) => {
    const entering = new Entering(page);
    const piece = shop.jewellery.withNumber('J1122');
    const lot = present(shop.gems.all.find(item => shop.goods.at(item, 'stock').wt > 5));
    const [{ length }, { wt }] = [piece.stones, shop.goods.at(lot, 'stock')];
    await entering.home('jewellery');
    await entering.edit(piece.number);
    await entering.button(/^Sku No/).click();
    await entering.button(new RegExp(lot.number)).click();
    await expect(page.getByPlaceholder('Search SKU no.')).toBeHidden();
    await entering.fill({ Weight: '2' }, entering.cards('Used Gems Stock'));
    await loseAnswer(page, /jewellery_stock\/add.json$/);
    await entering.confirm('Update');
    await answer(page, 'Server could not response.', 'Close');
    await entering.confirm('Update');
    await answer(page, 'Your last save got no answer', 'Ok');
    await entering.save('Update');
    expect([piece.stones.length, shop.goods.at(lot, 'stock').wt]).toEqual([length + 1, wt - 2]);
  });

  test('who would change a piece that was lent since it was listed is back in the list', async ({
    page,
    running: { shop },
  }) => {
    const entering = new Entering(page);
    await entering.home('jewellery');
    await entering.find('J1122');
    lend(shop, shop.jewellery.withNumber('J1122'), ONE_PIECE);
    await entering.button('Edit').click();
    await entering.told('Not available in active stock.');
    await expect(entering.form).toHaveCount(0);
    await expect(page.getByText('Searching record not found!')).toBeVisible();
  });

  test('a stored stone without a weight or a lot goes back as it came', async ({ page }) => {
    const entering = new Entering(page);
    await page.route(/add.json\?stock_no/, async route => {
      const answer = (await (await route.fetch()).json()) as { jewellery_stones: object[] };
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
    await expect(page.getByText('Do you want to update?')).toBeVisible();
  });
});

test.describe('on a phone', () => {
  onPhone();
  test.use({ storedSession: 'silver' });

  test('nothing is typed into an item that is still on its way, and a tap asks for it again', async ({
    page,
    running: { shop },
  }) => {
    const entering = new Entering(page);
    const busy = page.locator('ion-loading');
    const item = present(shop.silver.all.find(({ stones }) => stones.length > 0));
    await page.goto('/');
    const stored = await hold(page, /sj\/add.json\?/, 1);
    await entering.edit(item.number);
    await stored.asked;
    await expect(busy).toBeVisible();
    await pressBack(page);
    await expect(busy).toHaveCount(0);
    const stone = entering.field('Ex. Diamond, Ruby').first();
    await stone.click({ force: true });
    await expect(stone).toHaveValue(/./);
    await entering.save('Update');
    stored.release();
  });
});

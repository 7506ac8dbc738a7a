/*
 * Lends stock directly in the shop's data, gives it back through the page behind APPROVAL RETURN,
 * and checks what the shop then counts as being with the customer. Lending comes before that page
 * is opened, so that the list holds the pieces. The jewellery tests return whole pieces through a
 * confirmation of their own, while silver and gems return parts by the quantities typed on the
 * ticked card. Other tests cover long lists, a phone's keyboard and an answer that gets lost.
 */
import type { Locator, Page } from '@playwright/test';
import { ONE_PIECE, pieces } from '../../shop/model/quantity';
import { lend } from '../../shop/testing';
import { expect, test } from '../fixtures';
import { loseAnswer } from '../held';
import { answer, button, openHome } from '../taps';

/**
 * The same piece can be on the page and in the confirmation at once, so callers pass the modal as
 * "within" when they mean its card.
 */
const card = (within: Page | Locator, text: string) =>
  within.locator('stock-card, lent-card').filter({ hasText: text });
const box = (within: Page | Locator, text: string) =>
  card(within, text).getByLabel('Check For Return');
const search = (page: Page) => page.getByPlaceholder('Search approval');

/**
 * Opens the filter once, sets each pair in turn and applies them together. With ['Customer',
 * 'Priya Nair'], ['Category', 'Ring'] it opens Customer, checks Priya Nair, opens Category, checks
 * Ring and then applies. Waiting for the filter page to go keeps the next step from meeting it.
 */
async function filterBy(page: Page, ...choices: [part: string, option: string][]): Promise<void> {
  await button(page, 'Filter').click();
  for (const [part, option] of choices) {
    await button(page, part).click();
    await page.getByLabel(option, { exact: true }).check();
  }
  await button(page, 'Apply').click();
  await expect(page.locator('filter-page')).toHaveCount(0);
}

test.describe('jewellery', () => {
  test.use({ storedSession: 'jewellery' });
  const NUMBERS = ['J1122', 'J1118', 'J1115'];

  test.beforeEach(async ({ page, running: { shop } }) => {
    for (const number of NUMBERS) {
      lend(shop, shop.jewellery.withNumber(number), ONE_PIECE);
    }
    await page.goto('/');
    await button(page, 'APPROVAL RETURN').click();
  });

  test('"Retry" after a search without an answer keeps the ticks and the text', async ({
    page,
  }) => {
    await box(page, 'J1115').check();
    // An empty object is a reply without any result, and the page has to treat it as no answer.
    // The pattern takes either name of the search parameter.
    await page.route(/general_search=J1122|universal_search=J1122/, route =>
      route.fulfill({ json: {} }),
    );
    await search(page).fill('J1122');
    await expect(button(page, 'Retry')).toBeVisible();
    // The route must go before "Retry", or the second search would get the same empty reply.
    await page.unrouteAll();
    await button(page, 'Retry').click();
    await expect(box(page, 'J1122')).toBeVisible();
    await expect(search(page)).toHaveValue('J1122');
    // The one tick is that of J1115, set before the search.
    await expect(page.locator('ion-badge')).toHaveText('1');
  });

  test('ticks outlast search and filter, and what is confirmed comes back', async ({
    page,
    running: { shop },
  }) => {
    const modal = page.locator('.stock-for-return');
    await box(page, 'J1115').check();
    // This filter hides J1115 although it is ticked; the confirmation below must still hold it.
    await filterBy(page, ['Customer', 'Priya Nair'], ['Category', 'Ring']);
    await expect(card(page, 'J1115')).toHaveCount(0);
    await box(page, 'J1122').check();
    await search(page).fill('nothing');
    await expect(page.getByText('Searching record not found!')).toBeVisible();

    await button(page, 'Return Stock').click();
    await expect(modal.locator('stock-card')).toHaveText([/J1115/, /J1122/]);
    // Unticking here and then leaving by ALL LIST does not lose the piece: the badge still says 2,
    // and both pieces are returned below.
    await box(modal, 'J1115').click();
    await button(modal, 'ALL LIST').click();
    await expect(modal).toHaveCount(0);
    await expect(page.locator('stock-list ion-badge')).toHaveText('2');

    await button(page, 'Show selected').click();
    await button(modal, 'RETURN').click();
    await answer(page, 'return selected approval?', 'Yes');
    await answer(page, '2 pieces are back.', 'Ok');

    await expect(modal).toHaveCount(0);
    // A return empties the search but leaves the filter on.
    await expect(search(page)).toHaveValue('');
    await expect(button(page, 'Return Stock')).toBeHidden();
    await expect(button(page, 'Filter')).toHaveAttribute('aria-pressed', 'true');
    // The order is that of NUMBERS. J1118 was not ticked, so its one piece stays with the customer
    // between the two zeros.
    const out = NUMBERS.map(number => shop.goods.at(shop.jewellery.withNumber(number), 'customer'));
    expect(out.map(({ pcs }) => pcs)).toEqual([0, 1, 0]);
  });

  test('pieces leave the confirmation one by one, and the last one closes it', async ({ page }) => {
    const modal = page.locator('.stock-for-return');
    // Returns one piece from its detail, which opens inside the confirmation. The wait for the
    // detail to close looks at the whole page, so it holds both when the confirmation stays and
    // when the last piece closes it.
    const returnFromDetail = async (number: string) => {
      await button(modal, number).click();
      await expect(modal.locator('stock-detail')).toContainText('Priya Nair');
      await button(modal, 'Return Stock').click();
      await answer(page, 'return approval item?', 'Yes');
      await answer(page, 'SUCCESS!', 'Ok');
      await expect(page.locator('stock-detail')).toHaveCount(0);
    };
    await box(page, 'J1118').check();
    await button(page, 'Return Stock').click();
    // Unticking the only piece closes the confirmation and takes the tick off the list as well.
    await box(modal, 'J1118').click();
    await expect(modal).toHaveCount(0);
    await expect(box(page, 'J1118')).not.toBeChecked();

    await box(page, 'J1122').check();
    await box(page, 'J1118').check();
    await button(page, 'Return Stock').click();
    await returnFromDetail('J1122');
    await expect(modal.locator('stock-card')).toHaveText([/J1118/]);
    await returnFromDetail('J1118');
    await expect(modal).toHaveCount(0);
    await expect(card(page, 'J1122').or(card(page, 'J1118'))).toHaveCount(0);
    await expect(card(page, 'J1115')).toBeVisible();
  });
});

test.describe('silver', () => {
  test.use({ storedSession: 'silver' });

  test('a part comes back, and what is typed outlasts search and refusal', async ({
    page,
    running: { shop },
  }) => {
    const anklets = shop.silver.withNumber('S1076');
    // The weights are for one piece, as the result at the end shows: 2 pieces of 38.5 gross and 38
    // net make 77 and 76 out in all.
    const { number } = lend(shop, anklets, pieces(2, 38.5, 38));
    const field = (name: string) => card(page, number).getByLabel(name);
    const giveBack = async () => {
      await button(page, 'Return Stock').click();
      await answer(page, 'Are you sure you want to return selected items?', 'Yes');
    };
    await page.goto('/');
    await button(page, 'APPROVAL RETURN').click();
    await box(page, number).check();
    // 9 is more than the 2 that are out, and the field ends up at 2. The gross weight is left
    // empty on purpose, for the refusal below.
    await field('Return Pcs').fill('9');
    await field('Return G.Wt.').fill('');
    await expect(field('Return Pcs')).toHaveValue('2');

    await search(page).fill('nothing');
    await expect(page.getByText('Approval not found!')).toBeVisible();
    // The search now hides the ticked line, yet the return still includes it and asks for its
    // missing weight.
    await button(page, 'Return Stock').click();
    await answer(
      page,
      `gross weight for selected item desing no.( SD-101 ) of pending ( ${number}).`,
      'Close',
    );

    await search(page).fill('priya');
    // The field is still empty once the line is back, so what was typed outlived the card's
    // absence from the list.
    await expect(field('Return G.Wt.')).toHaveValue('');
    await field('Return Pcs').fill('1');
    // 80 is above the 77 that are out, so the return is refused; 38.5 then passes.
    await field('Return G.Wt.').fill('80');
    await field('Return N.Wt.').fill('38');
    await giveBack();
    await answer(page, 'that is more than is out.', 'Close');
    await field('Return G.Wt.').fill('38.5');

    const json = { response: 'invalid_api_auth', message: 'No access today' };
    // Just the first request gets this refusal, so nothing reaches the shop with it. The next
    // request goes through.
    await page.route('**/returnMemoItem.json', route => route.fulfill({ json }), { times: 1 });
    await giveBack();
    await expect(page.getByText('No access today')).toBeVisible();
    // "Retry" takes the message away but returns nothing by itself, so the return is confirmed
    // again, with the quantities as typed before.
    await button(page, 'Retry').click();
    await expect(page.getByText('No access today')).toBeHidden();
    await giveBack();
    await answer(page, 'SUCCESS!', 'Ok');

    // One piece of 2 is left, with 77 - 38.5 = 38.5 gross and 76 - 38 = 38 net.
    expect(shop.goods.at(anklets, 'customer')).toEqual(pieces(1, 38.5, 38));
    await expect(search(page)).toHaveValue('');
    await expect(box(page, number)).not.toBeChecked();
    await expect(card(page, number).getByRole('row', { name: 'Approval' })).toContainText('38.50');
  });

  test('the ticked lines are found on whatever page they are', async ({ page, running }) => {
    const lines = page.locator('lent-card');
    const { number } = lend(running.shop, running.shop.silver.withNumber('S1076'), pieces(1, 1, 1));
    // More than a page has been lent since.
    for (const item of running.shop.silver.all.slice(1, 23)) {
      lend(running.shop, item, pieces(1, 1, 1));
    }
    await page.goto('/');
    await button(page, 'APPROVAL RETURN').click();
    await search(page).fill(number);
    await box(page, number).check();
    await search(page).fill('');
    await expect(lines).toHaveCount(20);
    await expect(card(page, number)).toHaveCount(0);

    // The ticked line is shown although the lines loaded so far do not hold it.
    await page.getByLabel('Show selected').check();
    await expect(lines).toHaveText([new RegExp(number)]);
    await expect(page.getByText('Loading more approval...')).toBeHidden();
    // Unticking the last line ends this view: the full page returns and the "Show selected" box
    // goes.
    await box(page, number).click();
    await expect(lines).toHaveCount(20);
    await expect(page.getByLabel('Show selected')).toHaveCount(0);
  });
});

test.describe('gems', () => {
  // The session is a jewellery one; openHome then leads to the gems.
  test.use({ storedSession: 'jewellery' });

  test('a part comes back and then the rest, to the thousandth of a carat', async ({
    page,
    running: { shop },
  }) => {
    const diamonds = shop.gems.withNumber('G1077');
    lend(shop, diamonds, { pcs: 100, wt: 1.236, nwt: 0 });
    lend(shop, shop.gems.withNumber('G1075'), { pcs: 10, wt: 0.4, nwt: 0 });
    const giveBack = async () => {
      await button(page, 'Return Stock').click();
      await answer(page, 'return selected items?', 'Yes');
      await answer(page, '1 item is back.', 'Ok');
    };
    await openHome(page, 'gems');
    await button(page, 'APPROVAL RETURN').click();
    await box(page, 'G1075').check();
    // "Cancel" drops the ticks, so G1075 must not go back with what follows.
    await button(page, 'Cancel').click();
    await expect(box(page, 'G1075')).not.toBeChecked();

    await filterBy(page, ['Customer', 'Priya Nair'], ['Stones', 'Diamond']);
    await expect(card(page, 'G1075')).toHaveCount(0);
    await box(page, 'G1077').check();
    await expect(card(page, 'G1077')).toContainText('1.24');
    await card(page, 'G1077').getByLabel('Return Pcs').fill('30');
    await giveBack();
    // 30 of 100 pieces weigh 1.236 × 0.3 = 0.3708, rounded to 0.371, which leaves 0.865. Counting
    // with the 1.24 that the card shows would give another rest. The comparison is exact, so a
    // stray binary fraction would fail too.
    expect(shop.goods.at(diamonds, 'customer')).toMatchObject({ pcs: 70, wt: 0.865 });
    await box(page, 'G1077').check();
    await giveBack();

    expect(shop.goods.at(diamonds, 'stock')).toMatchObject({ pcs: 240, wt: 2.4 });
    // The filter for diamonds had hidden this card. By the end it is off, unlike after a jewellery
    // return.
    await expect(card(page, 'G1075')).toBeVisible();
    await expect(card(page, 'G1077')).toHaveCount(0);
    await expect(button(page, 'Filter')).toHaveAttribute('aria-pressed', 'false');
  });
});

test.describe('a long list on a phone without animations', () => {
  test.use({ storedSession: 'silver', shopOptions: { isLarge: true }, reducedMotion: 'reduce' });

  test('keeps the field in sight, and in use, when the keyboard comes up', async ({ page }) => {
    await page.goto('/');
    await button(page, 'APPROVAL RETURN').click();
    const content = page.locator('page-pending-return ion-content');
    // The element that scrolls is inside ion-content and has to be asked for. Returns the height
    // of the content, which tells how much of the list has been loaded.
    const scrollTo = (top: number) =>
      content.evaluate(async (element: HTMLIonContentElement, y) => {
        const scroller = await element.getScrollElement();
        scroller.scrollTop = y;
        return scroller.scrollHeight;
      }, top);
    await expect(page.locator('lent-card').first()).toBeVisible();
    // A position beyond the end is cut to the end. Going there again and again lets the list load
    // more, until it is high enough to scroll back into its middle.
    await expect.poll(() => scrollTo(1e6)).toBeGreaterThan(8000);
    await scrollTo(1900);
    const ticked = page.locator('lent-card.ticked');
    await page.getByLabel('Check For Return').nth(6).check();
    const field = ticked.getByLabel('Return Pcs');
    await field.click();
    // The lower window stands for the keyboard taking its part of the screen. The whole field has
    // to stay in view, not just an edge of it.
    await page.setViewportSize({ width: 390, height: 480 });
    await expect(field).toBeFocused();
    await expect(field).toBeInViewport({ ratio: 1 });
  });
});

test.describe('silver over a weak line', () => {
  test.use({ storedSession: 'silver', expectedErrors: [/ERR_FAILED/] });

  test('what is back already is not ticked any more, and more only goes after a warning', async ({
    page,
    running: { shop },
  }) => {
    const anklets = shop.silver.withNumber('S1076');
    const { number } = lend(shop, anklets, pieces(3, 10, 9));
    await page.goto('/');
    await button(page, 'APPROVAL RETURN').click();
    await box(page, number).check();
    await card(page, number).getByLabel('Return Pcs').fill('1');
    // Must be set before the return is sent. The shop still carries the return out, as the 2
    // pieces left of 3 show below; it is the reply that does not arrive.
    await loseAnswer(page, /returnMemoItem/);
    await button(page, 'Return Stock').click();
    await answer(page, 'return selected items?', 'Yes');
    await answer(page, 'Server could not response.', 'Close');
    const stillOut = card(page, number).getByRole('row', { name: 'Approval' }).getByRole('cell');
    await expect(stillOut.first()).toHaveText('2');
    // The button is hidden because the tick has gone: a second tap can't send the same piece
    // again.
    await expect(button(page, 'Return Stock')).toBeHidden();
    await box(page, number).check();
    // A new tick offers what is out now, 2, and not the 1 typed before.
    await expect(card(page, number).getByLabel('Return Pcs')).toHaveValue('2');
    await button(page, 'Return Stock').click();
    // Answering "No" sends nothing, so 2 pieces stay out.
    await answer(page, 'This may have been saved already.', 'No');
    expect(shop.goods.at(anklets, 'customer')).toEqual(pieces(2, 10, 9));
  });
});

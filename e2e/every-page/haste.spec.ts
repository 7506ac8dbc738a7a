// What a quick hand does while a slow line still works.
import type { Locator, Page } from '@playwright/test';
import type { Shop } from '../../shop/model/shop';
import { newest } from '../../shop/testing';
import { atRest, expect, test } from '../fixtures';
import { openList } from '../lists';
import { Quoting } from '../quotations/quoting';
import { Selling } from '../sales/selling';
import { Entering } from '../stock-entry/entering';
import { addItem, BUSINESSES, button, present } from '../taps';

// `business` decides where the test acts and how the item is found, `house` which stored session
// it starts with. They are kept apart because the two need not have the same name.
for (const [business, house] of BUSINESSES) {
  test.describe(business, () => {
    test.use({ storedSession: house });

    test('two taps add an item once', async ({ page, running: { shop } }) => {
      const quoting = new Quoting(page, business);
      const item = present(shop[business].all.find(one => shop.goods.at(one, 'stock').pcs > 0));
      // Silver is listed by design, so the number comes from the first design. The other
      // businesses list the item by its own number.
      const number =
        business === 'silver' ? present(shop.silver.all[0]?.design).number : item.number;
      await quoting.begin('Priya Nair');
      await button(quoting.form, / List$/).click();
      const card = await quoting.listed(number);
      // Both clicks go out with no wait between them, so the second does not depend on what the
      // first has brought about.
      await button(card, /^Add/).dblclick();
      await addItem(page);
      // One pass through `addItem` has to be enough to turn the card's button from Add to Remove.
      await expect(button(card, /^Remove/)).toBeVisible();
    });
  });
}

/** Taps twice where the finger is, whatever lies there by then. */
async function doubleTap(target: Locator, pause = 120): Promise<void> {
  // The place is measured only once, so a target that still moved would be missed by both taps.
  await atRest(target);
  await target.scrollIntoViewIfNeeded();
  // Measured after the scrolling, which may move the target. An element that is not visible has a
  // null box, which is turned into undefined for `present`.
  const { x, y, width, height } = present((await target.boundingBox()) ?? undefined);
  for (let taps = 0; taps < 2; taps++) {
    // The raw mouse is used because a locator would look for its target again and wait until it
    // can be clicked. A box at 20, 600 that is 100 wide and 40 high is hit at 70, 620 both times,
    // even if the target has gone after the first.
    await target.page().mouse.click(x + width / 2, y + height / 2);
    // The pause also follows the second tap, so what the caller expects next is looked at only
    // after that tap had time to act.
    await target.page().waitForTimeout(pause);
  }
}

/** Opens the items of a new invoice. Gives the pieces that are there to be sold. */
async function beginSale(page: Page, shop: Shop) {
  const selling = new Selling(page);
  await selling.begin();
  // Pieces without stock are left out, so the tests can take the first one and find it on offer.
  const pieces = shop.jewellery.all.filter(piece => shop.goods.at(piece, 'stock').pcs > 0);
  return { selling, pieces };
}

/**
 * Goes one step further than `beginSale` and gives the same pair, so that a test can pass numbers
 * to the scanner with `read`.
 */
async function scanForSale(page: Page, shop: Shop) {
  const sale = await beginSale(page, shop);
  await sale.selling.button('Scan').click();
  return sale;
}

test.describe('jewellery', () => {
  test.use({ storedSession: 'jewellery' });

  test('two taps delete one reminder, also where the answer comes between them', async ({
    page,
    running: { shop },
  }) => {
    await page.goto('/');
    await button(page, 'REMINDERS').click();
    // The second tap comes while the reminder leaves, however busy the computer is.
    await page.addStyleTag({ content: 'article.leaving { animation-duration: 5s !important; }' });
    // The style above stretches the leaving to 5 seconds, so a second tap 380 ms after the first
    // falls well within it.
    await doubleTap(button(page, 'Delete').first(), 380);
    await expect(page.getByText('Deleted successfully.')).toBeVisible();
    // Had the second tap reached another reminder, two would be marked here.
    expect(shop.reminderMarks.read.size).toBe(1);
    await expect(page.locator('ion-modal')).toHaveCount(0);
  });

  test('while a reminder leaves, the one above it can be dealt with', async ({
    page,
    running: { shop },
  }) => {
    await page.goto('/');
    await button(page, 'REMINDERS').click();
    const [first, second] = [button(page, 'Delete').first(), button(page, 'Delete').nth(1)];
    await atRest(second);
    // Locators look anew at each use, so the place of the first button is taken before the second
    // reminder starts to leave and can shift the list.
    const { x, y } = present((await first.boundingBox()) ?? undefined);
    await second.click();
    await expect(page.locator('article.leaving')).toHaveCount(1);
    // Nine pixels in from the button's corner. The raw mouse does not wait for the list to settle,
    // as a click on the locator would.
    await page.mouse.click(x + 9, y + 9);
    await expect.poll(() => shop.reminderMarks.read.size).toBe(2);
  });

  test('what a notice covers can be tapped', async ({ page }) => {
    await page.goto('/');
    await button(page, 'ACTIVE STOCK').click();
    await page.getByLabel('Add to cart').first().click();
    // Measured in the page as soon as it shows, since it goes by itself.
    const notice = await page.waitForFunction(() => {
      const shown = document
        .querySelector('ion-toast')
        ?.shadowRoot?.querySelector('[part=message]');
      // Without a notice all three fall back to 0. The height then gives undefined, and
      // `waitForFunction` goes on asking.
      const { x = 0, y = 0, height = 0 } = shown?.getBoundingClientRect() ?? {};
      // The left edge at half height: a text at y 700 that is 20 high is tapped at 710.
      return height > 0 ? { x, y: y + height / 2 } : undefined;
    });
    const { x, y } = present(await notice.jsonValue());
    await page.mouse.click(x, y);
    // The details open only if the tap went through the notice to the list under it.
    await expect(page.locator('stock-detail')).toBeVisible();
  });

  test('a tap on a question that is still opening goes to nothing beneath', async ({ page }) => {
    await openList(page, 'jewellery', 'Invoice List');
    await button(page, 'CANCEL').first().click();
    const beneath = await page.evaluate(async () => {
      const found = new Set<string>();
      // Looks at one fixed point in frame after frame for 600 ms, so that the opening is seen
      // while it is under way and not just its end.
      for (const end = performance.now() + 600; performance.now() < end;) {
        await new Promise(requestAnimationFrame);
        if (document.querySelector('ion-alert:not(.overlay-hidden)')) {
          const target = document.elementFromPoint(195, 422);
          // Whatever is hit inside the question counts as the alert. Anything else leaves its
          // element name, which tells in a failure what lay open to the tap.
          found.add(target?.closest('ion-alert') ? 'alert' : (target?.localName ?? 'nothing'));
        }
      }
      return [...found];
    });
    // An empty list fails too, so the test can not pass when no question was seen at all.
    expect(beneath).toEqual(['alert']);
  });

  test('two taps add one item, and press nothing below its window', async ({
    page,
    running: { shop },
  }) => {
    const { selling, pieces } = await beginSale(page, shop);
    const { number } = present(pieces[0]);
    await selling.button(/^Find by /).click();
    await page.locator('ion-modal').getByRole('searchbox').fill(number);
    await button(page, new RegExp(number)).click();
    await expect(button(page, 'Add Item')).toBeInViewport();
    await doubleTap(button(page, 'Add Item'), 320);
    await expect(selling.card(number)).toBeVisible();
    // The form still offers its payment and, as the next line checks, no question has opened: the
    // second tap went to none of its buttons.
    await expect(selling.button('Payment Info')).toBeVisible();
    await expect(page.locator('ion-alert')).toHaveCount(0);
  });

  test('no scanner opens above the payment, which is for all that was scanned', async ({
    page,
    running: { shop },
  }) => {
    const { selling, pieces } = await scanForSale(page, shop);
    await selling.read(present(pieces[0]).number);
    await expect(selling.card(present(pieces[0]).number)).toBeVisible();
    await selling.button('Payment Info').click();
    await expect(page.getByText('Added into Invoice.')).toBeHidden();
    await selling.save('Generate Invoice');
    // One scanned piece must give one line.
    expect(newest(shop, 'jewellery', 'sale').lines).toHaveLength(1);
  });

  test('a name is typed to its end while nothing is suggested', async ({ page }) => {
    const entering = new Entering(page);
    const supplier = entering.field('Ex. ABC Jewellers');
    // The answer is well-formed JSON without any list of suppliers. It is set up before the page
    // opens, so no request for suggestions gets past it.
    await page.route(/supplier\/select2List/, route =>
      route.fulfill({ json: { response: 'maybe' } }),
    );
    await entering.home('jewellery');
    await entering.button('ADD STOCK').click();
    // Typed key by key, since `fill` would set the whole name at once and leave no time for an
    // answer to come in between.
    await supplier.pressSequentially('Goldsmiths', { delay: 50 });
    await expect(supplier).toHaveValue('Goldsmiths');
    await expect(page.locator('ion-alert')).toHaveCount(0);
  });

  test('only the box unticks a sold piece, and its refund stays', async ({
    page,
    running: { shop },
  }) => {
    const selling = new Selling(page);
    const card = selling.form.locator('return-card').first();
    const sale = present(
      shop.documents.list('jewellery', 'sale').find(({ isCancelled }) => !isCancelled),
    );
    await selling.home();
    await openList(page, 'jewellery', 'Sales Return');
    await selling.button('Add').click();
    await selling.chooseCustomer(sale.customer.customer_name);
    await selling.button('Items').click();
    // Both places are counted from the card's top left corner and lie outside its checkbox.
    const [picture, text] = [{ position: { x: 40, y: 40 } }, { position: { x: 150, y: 20 } }];
    // The first tap ticks the piece, which brings the field for its price. The later ones on
    // picture and text must leave it ticked, with 4321 still in the field.
    await card.click(picture);
    await card.getByPlaceholder('Selling Price').fill('4321');
    await card.click(picture);
    await card.click(text);
    await expect(card.getByPlaceholder('Selling Price')).toHaveValue('4321');
    await card.getByRole('checkbox').click();
    // The field goes with the tick, so its absence shows that the box did untick the piece.
    await expect(card.getByPlaceholder('Selling Price')).toHaveCount(0);
  });
});

test.describe('where numbers have a comma', () => {
  test.use({ storedSession: 'jewellery', locale: 'de-DE' });

  test('it is typed as the point', async ({ page }) => {
    const entering = new Entering(page);
    await entering.home('jewellery');
    await entering.button('ADD STOCK').click();
    const weight = entering.field('Gross weight');
    await weight.pressSequentially('525');
    await weight.press('ArrowLeft');
    // Two steps left from the end of 525 put the cursor behind the 5. Typing ",0" there gives
    // 5.025, so the comma must become a point in the middle of the text, with the cursor kept
    // right behind it for the 0.
    await weight.press('ArrowLeft');
    await weight.pressSequentially(',0');
    await expect(weight).toHaveValue('5.025');
  });
});

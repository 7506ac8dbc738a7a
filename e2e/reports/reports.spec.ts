/*
 * Tests how the reports behave when they are used: narrowing by category, day, month, stone and
 * number, stepping back, and downloading. The steps between menu, summary and list go through
 * Reporting, while the expected contents come from the running shop's own data. The first group
 * fixes today to 15 March 2024, on which its date limits and file names rest. The tests of the
 * busy indicator hold requests back with a route set before the request is made, so that the
 * indicator stays up long enough to be acted on.
 */
import type { Page } from '@playwright/test';
import { soldGoods } from '../../shop/model/sold';
import { expect, test } from '../fixtures';
import { onPhone, pressBack } from '../phone';
import { answer, button, openCalendar } from '../taps';
import { Reporting } from './reporting';

/** Holds the matching requests until the result is called; they then succeed and bring nothing. */
async function held(page: Page, address: RegExp): Promise<() => void> {
  // The promise runs its function at once, so the real release is in place before this function
  // returns. The empty one only satisfies the type until then.
  let release = (): void => undefined;
  const released = new Promise<void>(resolve => (release = resolve));
  await page.route(address, async route => {
    // Matching requests wait on the same promise. Once it is resolved it stays so, and later
    // requests are answered without delay.
    await released;
    await route.fulfill({ json: { response: 'success' } });
  });
  return release;
}

/**
 * An element without a box gives NaN, which is close to no number, so the comparison fails instead
 * of passing by accident.
 */
const middle = (box: { y: number; height: number } | null) => (box ? box.y + box.height / 2 : NaN);

test.describe('in the middle of March', () => {
  test.use({ storedSession: 'silver', shopOptions: { today: '2024-03-15' } });

  test('a range is narrowed by category and days, and read to its end', async ({
    page,
    running,
  }) => {
    const reporting = new Reporting(page, 'silver');
    const { cards, summary } = reporting;
    await reporting.openMenu();
    await reporting.open('CATEGORY WISE SALES');
    const rings = summary.filter({ has: button(page, 'Ring') });
    // Pressing the row of the summary opens the list already narrowed to that category, which the
    // checks below confirm from both sides: rings are there and nothing else is.
    await rings.click();
    await expect(reporting.button('CATEGORY Ring')).toBeVisible();
    await expect(cards.first()).toContainText('Ring');
    await expect(cards.filter({ hasNotText: 'Ring' })).toHaveCount(0);

    await reporting.button('CATEGORY Ring').click();
    // Names match by part and without regard to case unless exact is set, so a category such as
    // Earring would match as well.
    await expect(page.getByRole('radio', { name: 'Ring', exact: true })).toBeChecked();
    await page.getByRole('radio', { name: 'All' }).click();
    await reporting.button('Ok').click();
    // One day after the fixed today, so the end date is refused and stays at the 15th, as the name
    // of the downloaded file shows at the end.
    await reporting.pickDay(/^END DATE/, 'Saturday 16 March');
    await answer(page, 'End date must be less than equal to today.', 'Close');
    await reporting.pickDay(/^START DATE/, 'Friday 1 March');

    // Dates written year first sort as text in the order of days, so comparing strings is enough.
    // The sales have no upper limit here because the range ends today.
    const sold = soldGoods(running.shop, 'silver').filter(({ sale }) => sale.date >= '2024-03-01');
    expect(sold.length).toBeGreaterThan(20);
    // Scrolling to the last card brings in further ones, so the attempt is repeated until the end
    // marker has gone and the last card is the shop's last sold item.
    await expect(async () => {
      await cards.last().scrollIntoViewIfNeeded();
      await expect(page.locator('.list-end')).toHaveCount(0, { timeout: 100 });
      expect(await cards.last().innerText()).toContain(sold.at(-1)?.item.number ?? 'nothing');
    }).toPass();
    expect(await reporting.download('Excel')).toMatch(/2024-03-01.*2024-03-15.*\.xlsx$/);
  });

  test('a month without sales offers another one', async ({ page }) => {
    const reporting = new Reporting(page, 'silver');
    const none = page.getByText('Records not found of the selected month.');
    const pick = async (month: string) => {
      const calendar = await openCalendar(reporting.button(/^Month/));
      const option = calendar.locator('ion-picker-column-option', { hasText: month });
      await option.click();
      // The wheel of months takes time to settle. Filter must not be pressed before the month is
      // the active one.
      await expect(option).toHaveClass(/option-active/);
      await reporting.button('Filter').click();
      await expect(page.locator('ion-datetime')).toHaveCount(0);
    };
    await reporting.openMenu();
    await reporting.open('MONTHLY SALES');
    await reporting.button('View Report List').click();
    // The month stands on the line of the last step.
    const month = await reporting.button('Month Mar 2024').getByText('Mar 2024').boundingBox();
    const step = await reporting.button(/REPORT LIST/).boundingBox();
    // A precision of -1 allows the two middles to lie less than 5 pixels apart.
    expect(middle(month)).toBeCloseTo(middle(step), -1);
    await pick('April');
    // The month was picked in the list, and the summary must follow it, since both steps share one
    // choice of month.
    await reporting.button(/SUMMARY REPORT/).click();
    await expect(none).toBeVisible();
    await expect(reporting.button('Month Apr 2024')).toBeVisible();
    await pick('March');
    await expect(reporting.summary.first()).toBeVisible();
    await expect(none).toBeHidden();
    await reporting.leave();
  });
});

test.describe('the back button', () => {
  test.use({ storedSession: 'jewellery' });
  onPhone();

  test('closes the picker, then the list, then the page', async ({ page }) => {
    const reporting = new Reporting(page, 'jewellery');
    await reporting.openMenu();
    await reporting.open('DAILY SALES');
    await reporting.button('View Report List').click();
    await reporting.button(/^Date/).click();
    // Hovering waits until the button stands still and can be reached, so the back press meets a
    // picker that has fully opened.
    await reporting.button('Ok').hover();
    await pressBack(page);
    await expect(page.locator('ion-datetime')).toHaveCount(0);
    await expect(reporting.cards.first()).toBeVisible();
    await pressBack(page);
    // The first press closed the picker, the second the list. The summary of a single day has one
    // row.
    await expect(reporting.summary).toHaveCount(1);
    await pressBack(page);
    await expect(reporting.report).toHaveCount(0);
  });

  // The number is how many report pages remain after back is pressed: 0 means the page was left, 1
  // that it stayed.
  for (const [title, pages] of [
    ['DAILY SALES', 0],
    ['MONTHLY SALES', 1],
  ] as const) {
    test(`under the busy indicator ${pages ? 'keeps' : 'leaves'} ${title}`, async ({ page }) => {
      const reporting = new Reporting(page, 'jewellery');
      // The release is not kept, so these requests are never answered and the indicator can't
      // vanish by a finished load. Only the back press can remove it.
      await held(page, /lySales\.json/);
      await reporting.openMenu();
      await reporting.open(title);
      await expect(page.locator('ion-loading')).toBeVisible();
      await pressBack(page);
      await expect(page.locator('ion-loading')).toHaveCount(0);
      await expect(reporting.report).toHaveCount(pages);
    });
  }

  test('asks before it stops a download, for as long as that runs', async ({ page }) => {
    const reporting = new Reporting(page, 'jewellery');
    const [question, busy] = [page.getByText('STOP!'), page.getByText('PDF downloading...')];
    // Here the release is kept, because the second download has to finish while the question is
    // open.
    const release = await held(page, /type=pdf/);
    await reporting.openMenu();
    await reporting.open('STOCK SUMMARY');
    await reporting.button('Download PDF').click();
    await expect(busy).toBeVisible();
    await pressBack(page);
    // Confirming ends the first download although its request is still held, so the indicator must
    // go without any answer.
    await reporting.button('yes').click();
    await expect(page.getByText('Canceled downloading')).toBeVisible();
    await expect(busy).toHaveCount(0);

    await reporting.button('Download PDF').click();
    await expect(busy).toBeVisible();
    await pressBack(page);
    await expect(question).toBeVisible();
    // The download now ends by itself. The question has lost its purpose and must close together
    // with the indicator, without leaving the page.
    release();
    await expect(page.locator('ion-alert, ion-loading')).toHaveCount(0);
    await expect(reporting.report).toBeVisible();
  });
});

test.describe('gems', () => {
  test.use({ storedSession: 'jewellery' });

  test('a stone of the stock summary unfolds, and folds again', async ({ page }) => {
    const reporting = new Reporting(page, 'gems');
    await reporting.openMenu();
    await reporting.open('STOCK SUMMARY');
    await reporting.button('View Summary List').click();
    await reporting.button('Ruby').click();
    const figures = page.locator('stock-groups dd');
    await expect(figures).toHaveCount(5);
    // The figures are remembered to show that the other tab brings different ones. The check below
    // passes as soon as one of the five differs.
    const inStock = await figures.allInnerTexts();
    await page.locator('ion-segment-button', { hasText: 'Total' }).click();
    await expect(figures).not.toHaveText(inStock);
    await reporting.button('Ruby').click();
    await expect(figures).toHaveCount(0);
  });

  test('the evaluation is narrowed to a stone, and searched', async ({ page, running }) => {
    const reporting = new Reporting(page, 'gems');
    const { cards } = reporting;
    const { gems, masters } = running.shop;
    // Takes the first packet of that stone from the shop. An unknown stone gives an empty text.
    const numberOf = (stone: string) =>
      gems.all.find(({ attributes }) => masters.name(attributes.stone ?? 0) === stone)?.number ??
      '';
    const [stone, search] = [page.getByLabel('Stone'), page.getByLabel('SkU/Lot No.')];
    await reporting.openMenu();
    await reporting.open('STOCK EVALUATION');
    await stone.fill('ru');
    await page.getByRole('option', { name: 'Ruby' }).click();
    await expect(cards.first()).toContainText('Stone: Ruby');
    await expect(cards.filter({ hasNotText: 'Stone: Ruby' })).toHaveCount(0);

    // The stone stays in force without its name.
    await stone.clear();
    // The emerald exists, yet it is not found, which shows that Ruby still narrows the list after
    // its name was cleared. The ruby's number then finds exactly one card.
    await search.fill(numberOf('Emerald'));
    await expect(page.getByText('Records not found of the selected date.')).toBeVisible();
    await search.fill(numberOf('Ruby'));
    await expect(cards).toHaveText([new RegExp(numberOf('Ruby'))]);
    // The wait is set before the download, as the click sends the request. Its address must carry
    // both the stone and the searched number, so that the file matches the list on screen.
    const file = page.waitForRequest(/type=excel/);
    await reporting.download('Excel');
    expect((await file).url()).toMatch(/page=1&stone_id=\d+&universal_search=G\d+/);
  });
});

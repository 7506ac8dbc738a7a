/*
 * Walks through the pages of each business on a screen 320 px wide, and reports controls without a
 * name that can be said and elements that reach over an edge. The page names are split into walks
 * while the tests are being declared; each walk is one test that starts the app once, goes home
 * between pages and has the topmost layer inspected. The later groups visit single pages, many of
 * them with altered answers or shop data, and measure how long names, big figures, remarks,
 * captions and fields fit.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from '../fixtures';
import { inTurn, openChoices, takeChoice, tap, toItems } from '../steps';
import { changeAnswers } from './changed-answers';
import type { PageName } from './pages/page-classes';
import { houseOf, Visitor } from './pages/visitor';
import { pageNames, ways } from './pages/ways';

/**
 * Thirty pages would make walks of 12, 12 and 6, so that no single test has to go through them
 * all.
 */
const PAGES_IN_A_TEST = 12;

/** No home lies below these, or none that the next walk could begin at. */
const DEAD_ENDS: PageName[] = ['LoginPage', 'UpdatePopoverPage', 'UpdateGemsStockStatusPage'];

/**
 * Matches one line of an aria snapshot, such as: - button "Save". The quote before the role is
 * optional, as YAML puts a whole entry in quotes when its text calls for it.
 */
const CONTROL =
  /^\s*- '?(button|checkbox|combobox|link|radio|searchbox|slider|spinbutton|switch|tab|textbox)\b/;

/** A name can be said: "+" or "(*)" is none. */
const NAME = /^\s*- '?\w+ "[^"]*[\p{L}\p{N}%]/u;

/**
 * Returns the snapshot lines of controls whose quoted name lacks a letter, digit or percent sign.
 * A button named "+" is listed, one named "Add" is not, and a control with no quoted name at all
 * is listed too.
 */
async function nameless(layer: Locator): Promise<string[]> {
  const heard = (await layer.ariaSnapshot()).split('\n');
  return heard.filter(line => CONTROL.test(line) && !NAME.test(line));
}

/** What reaches over an edge of the screen. A strip of photographs is meant to. */
function tooWide(layer: Locator): Promise<string[]> {
  return layer.evaluate(top =>
    [...top.querySelectorAll(':not(photo-strip *)')]
      .filter(element => {
        // Runs in the browser, so innerWidth is that of the page. One pixel of grace on either
        // side allows for fractions: at 320 px a right edge of 321 passes and one of 321.5 is
        // reported. Hidden elements don't count.
        const { left, right } = element.getBoundingClientRect();
        return element.checkVisibility() && (left < -1 || right > innerWidth + 1);
      })
      .map(({ localName, textContent }) => `${localName}: ${textContent.trim().slice(0, 40)}`),
  );
}

async function inspect(layer: Locator, name: string): Promise<void> {
  // Soft checks let the walk go on, so one run reports the faults of every page it reaches and not
  // just the first.
  expect.soft(await nameless(layer), `${name}: without a name`).toEqual([]);
  expect.soft(await tooWide(layer), `${name}: over the edge`).toEqual([]);
}

/** Goes home, which is much quicker than starting the app anew. */
function backToHome(page: Page): Promise<void> {
  return page.evaluate(async () => {
    const layers = document.querySelectorAll<HTMLIonModalElement>('ion-modal, ion-popover');
    // Layers that come later in the document are closed first, each awaited before the next, and
    // only then does the stack beneath go back to its root page.
    for (const layer of [...layers].reverse()) {
      await layer.dismiss();
    }
    await document.querySelector('ion-nav')?.popToRoot();
  });
}

test.use({ viewport: { width: 320, height: 568 }, reducedMotion: 'reduce' });

// Init scripts run before the page's own, so Ionic finds this setting when it starts. With
// animations on, a page could be measured while it is still sliding in.
test.beforeEach(({ page }) =>
  page.addInitScript(() => Object.assign(window, { Ionic: { config: { animated: false } } })),
);

for (const business of ['jewellery', 'silver', 'gems'] as const) {
  const ofBusiness = pageNames.filter(name => ways[name].business === business);
  const open = ofBusiness.filter(name => !DEAD_ENDS.includes(name));
  // Each dead end gets a walk of its own, since no page could follow it. The rest are cut into
  // walks below, where splice takes the names out of the list and so ends the loop.
  const walks = ofBusiness.filter(name => DEAD_ENDS.includes(name)).map(name => [name]);
  while (open.length > 0) {
    walks.push(open.splice(0, PAGES_IN_A_TEST));
  }

  test.describe(business, () => {
    test.use({ storedSession: houseOf(business) });

    for (const walk of walks) {
      test(`from ${walk[0]} on, pages fit 320 px and their controls have names`, async ({
        page,
        running,
      }) => {
        // Triples the time limit, as one test visits up to twelve pages.
        test.slow();
        const visitor = new Visitor(page, running.shop);
        await visitor.start(business);
        for (const name of walk) {
          // The first page is reached straight from the start, where the app is at home already.
          if (name !== walk[0]) {
            await backToHome(page);
          }
          await visitor.reach(name);
          await inspect(visitor.top, name);
        }
      });
    }
  });
}

test.describe('a long name', () => {
  const name = 'Sri Venkateshwara Gems And Jewellery Exports';

  test.use({ storedSession: 'jewellery' });

  // Takes the page's routes off again. A handler still busy at the end of a test must not fail it.
  test.afterEach(({ page }) => page.unrouteAll({ behavior: 'ignoreErrors' }));

  for (const [showing, isCut] of [
    ['SalesListPage', false],
    ['SalesDetailPage', false],
    ['CustomerBalanceSheetPage', true],
  ] as const) {
    test(`${isCut ? 'ends in an ellipsis' : 'is shown whole'} on ${showing}`, async ({
      page,
      running,
    }) => {
      await changeAnswers(page, (value, key) => (key === 'customer_name' ? name : value));
      const visitor = new Visitor(page, running.shop);
      await visitor.visit(showing);
      const shown = visitor.first('b', name);
      // Text wider than its box is cut off, so its scroll width exceeds its client width.
      expect(await shown.evaluate(text => text.scrollWidth > text.clientWidth)).toBe(isCut);
      await inspect(visitor.top, showing);
    });
  }
});

test.describe('an endless word', () => {
  const WORD = 'elisabeth.hohenstein@schmuckmanufaktur.example';
  // Anchored at both ends, so only these exact keys get the endless word: "size" does, "size_id"
  // would not.
  const WORDY = /^(category_name|customer_name|title_of_particular|size)$/;

  test.use({ storedSession: 'jewellery' });

  test.afterEach(({ page }) => page.unrouteAll({ behavior: 'ignoreErrors' }));

  for (const showing of [
    'PendingDetailPage',
    'CategoryWiseSalesPage',
    'CustomerBalanceDetailPage',
    'ReminderPage',
    'GemsStockEvaluationPage',
  ] as const) {
    test(`pushes no figure off the screen on ${showing}`, async ({ page, running }) => {
      await changeAnswers(page, (value, key) => (WORDY.test(key) ? WORD : value));
      const visitor = new Visitor(page, running.shop);
      await visitor.visit(showing);
      // Makes sure that the word is on the page, since the width check would pass without it.
      await expect(visitor.first('b, span, li, td', WORD)).toBeVisible();
      expect(await tooWide(visitor.top)).toEqual([]);
    });
  }
});

test.describe('a balance of nine digits', () => {
  test.use({ storedSession: 'jewellery', viewport: { width: 390, height: 844 } });

  test.afterEach(({ page }) => page.unrouteAll({ behavior: 'ignoreErrors' }));

  test('shows its side beside a long name and a phone number', async ({ page, running }) => {
    const account: Record<string, unknown> = {
      customer_name: 'Sri Venkateshwara Gems And Jewellery Exports',
      phone_no: '+91 9829055117',
      balance_amount: -987654321.55,
    };
    // Keys that the account doesn't have keep the value of the answer.
    await changeAnswers(page, (value, key) => account[key] ?? value);
    const visitor = new Visitor(page, running.shop);
    await visitor.visit('CustomerBalanceDetailPage');
    await expect(visitor.first('summary-table td', '(Dr)')).toBeInViewport({ ratio: 1 });
  });
});

test.describe('two lines', () => {
  test.use({ storedSession: 'jewellery' });

  test.afterEach(({ page }) => page.unrouteAll({ behavior: 'ignoreErrors' }));

  for (const showing of ['QuotationDetailPage', 'ActiveStockItemDetailPage'] as const) {
    test(`of remarks stay two on ${showing}`, async ({ page, running }) => {
      const remarks = 'By Friday\nIn the red box';
      await changeAnswers(page, (value, key) => (key === 'remarks' ? remarks : value));
      const visitor = new Visitor(page, running.shop);
      await visitor.visit(showing);
      // innerText gives line breaks as they are rendered. textContent would hold the break even
      // where the page shows both lines as one.
      expect(await visitor.first('.remark, dd', 'red box').innerText()).toContain(remarks);
    });
  }

  test('of a name have room in a filter', async ({ page, running }) => {
    Object.assign(running.shop.customers.all[0] ?? {}, {
      customer_name: 'Aanya Kapoor '.repeat(3),
    });
    const visitor = new Visitor(page, running.shop);
    await visitor.visit('SalesFilterPage');
    // A range measures the text alone, while clientHeight includes the row's padding. A row of 60
    // px around text of 44 px has 16 px of room and passes.
    const room = await visitor.first('.tick', 'Aanya Kapoor').evaluate(row => {
      const text = document.createRange();
      text.selectNodeContents(row);
      return row.clientHeight - text.getBoundingClientRect().height;
    });
    expect(room).toBeGreaterThan(12);
  });
});

test.describe('a form', () => {
  test.use({ storedSession: 'jewellery' });

  test('writes on one line what stands side by side', async ({ page, running }) => {
    const visitor = new Visitor(page, running.shop);
    await visitor.visit('PendingAddPage');
    const top = async (caption: string) =>
      (await visitor.top.getByText(caption, { exact: true }).boundingBox())?.y;
    const [days, date] = [await top('Due Days'), await top('Due Date')];
    // A date caption without a box gives NaN, for which no comparison holds, so the test fails
    // instead of passing on nothing.
    expect(Math.abs((days ?? 0) - (date ?? NaN))).toBeLessThan(1.5);
  });

  test('writes no figure under the unit beside it', async ({ page, running }) => {
    const visitor = new Visitor(page, running.shop);
    await visitor.visit('AddStockPage');
    const field = visitor.first('ion-input', 'Gross Weight');
    const figure = await field.locator('input').boundingBox();
    const unit = await field.getByText('GMS.').boundingBox();
    // The right edge of the input, x plus width, may touch the left edge of the unit but not pass
    // it.
    expect((figure?.x ?? NaN) + (figure?.width ?? NaN)).toBeLessThanOrEqual(unit?.x ?? NaN);
  });
});

test.describe('the later steps of a sale', () => {
  test.use({ storedSession: 'jewellery' });

  test('fit too, and leave room to type with the keyboard up', async ({ page, running }) => {
    const visitor = new Visitor(page, running.shop);
    await visitor.visit('SalesAddPage');
    await inTurn(toItems, openChoices, takeChoice(), tap('Add Item'))(visitor);
    await expect(visitor.first('line-card')).toBeVisible();
    await inspect(visitor.top, 'items');
    await visitor.tap('Payment Info', 'More Terms');
    await inspect(visitor.top, 'payment');

    const lowest = visitor.top.locator('ion-input', { hasText: 'Paid' }).last();
    await lowest.getByRole('textbox').focus();
    // The lower viewport stands in for the keyboard. The field has the focus before the height
    // shrinks from 568 to 330, as on a phone, and must then still be in view together with the
    // button.
    await page.setViewportSize({ width: 320, height: 330 });
    await expect(lowest).toBeInViewport({ ratio: 0.99 });
    await expect(visitor.button('Generate Invoice')).toBeInViewport({ ratio: 0.99 });
  });
});

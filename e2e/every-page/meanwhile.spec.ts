// What the user does while an answer is on its way, once the back button has freed the page.
import type { Page } from '@playwright/test';
import { expect, heading, test } from '../fixtures';
import { hold, holdAnswer } from '../held';
import { onPhone, pressBack } from '../phone';
import { Quoting } from '../quotations/quoting';
import { openInvoice, Selling } from '../sales/selling';
import { Entering } from '../stock-entry/entering';
import { addItem, answer, button, fromMenu, present } from '../taps';

const busy = (page: Page) => page.locator('ion-loading');

/**
 * The indicator must be seen before back is pressed. Pressed too early, back would act on the page
 * itself, and the test would go on somewhere else.
 */
async function closeIndicator(page: Page): Promise<void> {
  await expect(busy(page)).toBeVisible();
  await pressBack(page);
  await expect(busy(page)).toHaveCount(0);
}

onPhone();

test.describe('without a session', () => {
  test('a login that gets no answer can be tried again', async ({ page }) => {
    await page.goto('/');
    await page.getByPlaceholder('Enter Username/ Id').fill('jewellery');
    await page.getByPlaceholder('Enter Password').fill('demo');
    // With 1, only the first request is held. It is never released, so the login that succeeds
    // below must be the second one.
    const login = await hold(page, /loginAPI/, 1);
    await button(page, 'Login').click();
    // Waits until the request is really on its way. Otherwise the indicator could be closed before
    // there is an answer to wait for.
    await login.asked;
    await closeIndicator(page);
    await button(page, 'Login').click();
    await expect(heading(page, 'Jewellery')).toBeVisible();
  });
});

test.describe('jewellery', () => {
  test.use({ storedSession: 'jewellery' });

  test('a logout that gets no answer can be tried again', async ({ page }) => {
    const logout = await hold(page, /logout\.json/, 1);
    await page.goto('/');
    // The first round is held and freed with the back button. The second takes the same taps, and
    // its request gets through.
    for (let times = 0; times < 2; times++) {
      await fromMenu(page, 'Logout');
      await button(page, 'Yes').click();
      if (times === 0) {
        await logout.asked;
        await closeIndicator(page);
      }
    }
    await expect(page.getByPlaceholder('Enter Password')).toBeVisible();
  });

  test('another item can be looked up, and only its details open', async ({ page }) => {
    const selling = new Selling(page);
    await selling.home();
    await selling.button('CREATE SALES').click();
    await selling.chooseCustomer('Priya Nair');
    await selling.button('Items').click();
    await selling.button('Stock List').click();
    // Ionic keeps covered pages in the document and marks them hidden, so a list among those must
    // not be matched.
    const list = page.locator('stock-list:not(.ion-page-hidden)');
    const add = button(list, /^Add/);
    const second = list.locator('stock-card').nth(1);
    await expect(second).toBeVisible();
    // Read before any tap, to tell later whose details have opened.
    const number = /J\d{4}/.exec(await second.innerText())?.[0] ?? '';
    const first = await hold(page, /stockDetail/, 1);
    await add.nth(0).click();
    await first.asked;
    await closeIndicator(page);
    await add.nth(1).click();
    const details = page.locator('stock-detail');
    await expect(details).toContainText(number);
    // Released only when the second item's details are open, so the first answer comes late and
    // must not open a window of its own.
    first.release();
    await addItem(page);
    // `addItem` has dealt with one window. A second one, opened by the late answer, would still be
    // here.
    await expect(details).toHaveCount(0);
  });

  test('a document that is being saved takes no late scan', async ({ page, running: { shop } }) => {
    const quoting = new Quoting(page);
    const [first, second] = shop.jewellery.all.filter(one => shop.goods.at(one, 'stock').pcs > 0);
    await quoting.begin();
    await quoting.pick(present(first).number);
    const scan = await hold(page, /stockDetail/);
    // The function runs in the page and can not see the test's variables, so the number is handed
    // over as an argument. The parameter's name becomes the key of the answer.
    await page.evaluate(ScanResult => {
      window.phone.answers['CapacitorBarcodeScanner.scanBarcode'] = { ScanResult };
    }, present(second).number);
    await quoting.button('Scan').click();
    await scan.asked;
    await closeIndicator(page);
    const save = await hold(page, /quotation\/add/);
    await quoting.button('Generate Quotation').click();
    await quoting.button('Ok').click();
    await save.asked;
    // The scan's answer is let go first, while the save is still held. In the other order the
    // document might be saved before the scan came in.
    scan.release();
    save.release();
    await expect(page.getByText('SUCCESS!')).toBeVisible();
    // Only the piece picked by hand is there, not the scanned one.
    await expect(quoting.form.locator('line-card')).toHaveCount(1);
  });

  test('a payment that is being saved can not be changed', async ({ page, running: { shop } }) => {
    // More than 9000 must be due, so that a payment of 900 leaves a rest and can not settle the
    // invoice.
    const sale = present(
      shop.documents.list('jewellery', 'sale').find(one => shop.payments.due(one) > 9000),
    );
    const due = shop.payments.due(sale);
    const selling = new Selling(page);
    const payment = page.locator('page-invoice-payment');
    const amount = payment.getByPlaceholder('Enter amount', { exact: true });
    await openInvoice(page, 'jewellery', sale.number);
    await selling.button('Payment').click();
    await selling.choose(payment, 'Payment Method', 'Cash');
    await amount.fill('900');
    const save = await hold(page, /receivePayment/, 1);
    await button(payment, 'Save').click();
    await save.asked;
    await closeIndicator(page);
    await amount.click();
    // The tap on the field brings the indicator back in place of the cursor, as the save has had
    // no answer yet.
    await expect(busy(page)).toBeVisible();
    await expect(amount).not.toBeFocused();
    save.release();
    await selling.answer('Payment', 'Ok');
    await expect(busy(page)).toHaveCount(0);
    // From 9500 due, one payment leaves 8600, a difference of 900. Taken twice it would be 1800.
    expect(due - shop.payments.due(sale)).toBe(900);
  });

  test('a return that is being saved can be left, and the list below shows it', async ({
    page,
  }) => {
    const cards = page.locator('stock-card');
    await page.goto('/');
    await button(page, 'APPROVAL RETURN').click();
    const first = /J\d{4}/.exec(await cards.first().innerText())?.[0] ?? '';
    await page.getByLabel('Check For Return').first().check();
    // Here the answer is held, not the request: the shop already has the return, which is why the
    // list can lack the piece before `release`.
    const save = await holdAnswer(page, /returnMemoItem/);
    await button(page, 'Return Stock').click();
    await button(page, 'RETURN').click();
    await answer(page, 'Are you sure you want to return', 'Yes');
    await save.asked;
    await closeIndicator(page);
    // The first back closed only the indicator. This one leaves the page.
    await pressBack(page);
    await expect(page.getByText(first)).toHaveCount(0);
    // A list that is still empty would also lack the piece, so at least one other card must be
    // there.
    await expect(cards.first()).toBeVisible();
    save.release();
    // The user is told of the success although the page that asked has been left.
    await answer(page, 'SUCCESS!', 'Ok');
  });

  test('an item that is still coming can not be changed', async ({ page }) => {
    const entering = new Entering(page);
    await entering.home('jewellery');
    await entering.find('J1122');
    const stored = await hold(page, /add\.json\?stock_no/);
    await entering.button('Edit').click();
    await stored.asked;
    await closeIndicator(page);
    await entering.button(/BASIC INFO/).click();
    const size = entering.field('Ex. US8, 15Inch');
    // Forced, because Playwright would otherwise wait for as long as something else takes the tap.
    await size.click({ force: true });
    await expect(size).not.toBeFocused();
    stored.release();
    // The size is filled in by the stored item, so from here on the form has its data and the
    // field can be entered.
    await expect(size).toHaveValue('14');
    await size.click();
    await expect(size).toBeFocused();
  });

  test('back takes no form along whose window has just begun to close', async ({
    page,
    running: { shop },
  }) => {
    const selling = new Selling(page);
    const piece = present(shop.jewellery.all.find(one => shop.goods.at(one, 'stock').pcs > 0));
    await selling.home();
    await selling.button('CREATE SALES').click();
    await selling.chooseCustomer('Priya Nair');
    await selling.button('Items').click();
    await selling.button(/^Find by /).click();
    const list = page.locator('ion-modal');
    await list.getByRole('searchbox').fill(piece.number);
    await button(list, new RegExp(piece.number)).click();
    await addItem(page);
    // Pressed right after the item is added, with no wait for its window to go. The form beneath
    // must keep both customer and item.
    await pressBack(page);
    await expect(page.locator('stock-detail')).toHaveCount(0);
    await expect(selling.form).toContainText('Priya Nair');
    await expect(selling.card(piece.number)).toBeVisible();
  });
});

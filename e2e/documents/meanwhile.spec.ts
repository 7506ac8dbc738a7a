// What others save while a form is open, and answers that come late or never.
import type { Kind } from '../../shop/model/documents';
import type { Business } from '../../shop/model/items';
import { newest } from '../../shop/testing';
import { Lending } from '../approvals/lending';
import { changeAnswers } from '../every-page/changed-answers';
import { expect, test, type House } from '../fixtures';
import { hold, loseAnswer } from '../held';
import { openList, search } from '../lists';
import { onPhone, pressBack } from '../phone';
import { Quoting } from '../quotations/quoting';
import { openInvoice, Selling } from '../sales/selling';
import { answer, button, present } from '../taps';

/**
 * Each row is one run: the business of the document, the house whose session is used, the kind,
 * the list's name, the steps to tap before saving, and the save button. Gems run under the
 * jewellery session, hence two columns. A sale has one step more, Payment Info.
 */
const UPDATES: [Business, House, Kind, list: string, taps: string[], save: string][] = [
  ['jewellery', 'jewellery', 'sale', 'Invoice', ['Items', 'Payment Info'], 'Update Invoice'],
  ['silver', 'silver', 'approval', 'Approval', ['Items'], 'Update Approval'],
  ['gems', 'jewellery', 'quotation', 'Quotation', ['Items'], 'Update Quotation'],
];

for (const [business, house, kind, list, taps, save] of UPDATES) {
  // `storedSession` differs from row to row, and `test.use` works on a whole group, so each row
  // gets a group of its own.
  test.describe(business, () => {
    test.use({ storedSession: house });

    test(`an update tells what a colleague has done to the ${kind}, and waits for a word`, async ({
      page,
      running: { shop },
    }) => {
      const selling = new Selling(page, business);
      const stored = present(
        shop.documents.list(business, kind).find(({ isCancelled }) => !isCancelled),
      );
      await openList(page, business, `${list} List`);
      await search(page, stored.number);
      await selling.button('EDIT').click();
      // The number shows that the form has loaded. Were the colleague to save earlier, the form
      // would start from that version, and there would be nothing to tell.
      await expect(selling.form).toContainText(stored.number);
      await selling.form.getByPlaceholder('Remark if any...').fill('Mine');
      shop.trade.save(shop.users.all[0], { ...stored, remarks: 'By a colleague' });
      const remarks = () => shop.documents.withId(stored.id).remarks;

      for (const name of [...taps, save]) {
        await selling.button(name).click();
      }
      await selling.answer('Do you want to update?', 'Ok');
      // Ok here just closes the notice: the colleague's remark must still stand. Only a second
      // save, with its own question answered, puts 'Mine' in its place.
      await selling.answer('Somebody else has changed this', 'Ok');
      expect(remarks()).toBe('By a colleague');
      await selling.button(save).click();
      await selling.answer('Do you want to save yours in its place?', 'Ok');
      await expect(page.getByText('SUCCESS!')).toBeVisible();
      expect(remarks()).toBe('Mine');
    });
  });
}

test.describe('jewellery', () => {
  // `route.abort()` makes the browser log ERR_FAILED, which tests below bring about on purpose.
  test.use({ storedSession: 'jewellery', expectedErrors: [/ERR_FAILED/] });

  test('who edits what a colleague has cancelled meanwhile learns it before any work', async ({
    page,
    running: { shop },
  }) => {
    const quoting = new Quoting(page, 'jewellery');
    const stored = present(
      shop.documents.list('jewellery', 'quotation').find(({ isCancelled }) => !isCancelled),
    );
    await openList(page, 'jewellery', 'Quotation List');
    await search(page, stored.number);
    // Cancelled behind the list's back: the row is already loaded and still offers EDIT, so the
    // form has to find out as it opens.
    shop.trade.cancel(shop.users.all[0], stored);
    await quoting.button('EDIT').click();
    await quoting.answer('Invoice canceled. Editing not allowed.', 'Close');
    await expect(button(quoting.form, /^Customer /)).toBeDisabled();
  });

  test('who has changed what a colleague cancels meanwhile is not asked to save it', async ({
    page,
    running: { shop },
  }) => {
    const quoting = new Quoting(page, 'jewellery');
    const stored = present(
      shop.documents.list('jewellery', 'quotation').find(({ isCancelled }) => !isCancelled),
    );
    await openList(page, 'jewellery', 'Quotation List');
    await search(page, stored.number);
    await quoting.button('EDIT').click();
    await expect(quoting.form).toContainText(stored.number);
    await quoting.button('Items').click();
    // This time the form is already filled when the cancelling happens, so it can come out only on
    // saving.
    shop.trade.cancel(shop.users.all[0], stored);
    await quoting.button('Update Quotation').click();
    await quoting.answer('Do you want to update?', 'Ok');
    await quoting.answer('Somebody else has changed this', 'Ok');
    // A changed document would now be offered for overwriting; a cancelled one is refused
    // outright.
    await quoting.button('Update Quotation').click();
    await quoting.answer('Invoice canceled. Editing not allowed.', 'Close');
  });

  test('who cancels an invoice to which a colleague has added something is told first', async ({
    page,
    running: { shop },
  }) => {
    const selling = new Selling(page);
    const sale = present(
      shop.documents.list('jewellery', 'sale').find(({ isCancelled }) => !isCancelled),
    );
    const ring = present(shop.jewellery.all.find(one => shop.goods.at(one, 'stock').pcs > 0));
    await openList(page, 'jewellery', 'Invoice List');
    await search(page, sale.number);
    // The colleague's line copies the first one but for its item, with id 0 so that it doesn't
    // pass for that same line.
    const line = { ...present(sale.lines[0]), id: 0, item: ring };
    shop.trade.save(shop.users.all[0], { ...sale, lines: [...sale.lines, line] });
    const cancel = async () => {
      await selling.button('CANCEL').click();
      await selling.answer(`Do you want to cancel`, 'Yes');
    };
    await cancel();
    // The first Yes ends in this notice and cancels nothing; the user has to ask again to go
    // through with it.
    await selling.answer('Somebody else has changed this since it was listed.', 'Ok');
    expect(shop.documents.withId(sale.id).isCancelled).toBe(false);
    await cancel();
    await expect(selling.button('CANCELED')).toBeVisible();
    expect(shop.goods.at(ring, 'stock').pcs).toBe(1);
  });

  test('a document is cancelled though the user goes on with a search', async ({
    page,
    running: { shop },
  }) => {
    const sale = present(
      shop.documents.list('jewellery', 'sale').find(({ isCancelled }) => !isCancelled),
    );
    await openList(page, 'jewellery', 'Invoice List');
    // The list was opened without a search, so a request for this very number comes from the
    // cancelling. Holding it leaves time for the user to go on.
    const slow = await hold(page, new RegExp(`general_search=${sale.number}`), 1);
    await button(page.locator('article').filter({ hasText: sale.number }), 'CANCEL').click();
    await answer(page, 'Do you want to cancel', 'Yes');
    await slow.asked;
    // The busy indicator would catch the typing below, so it is dismissed by hand while the
    // request is still out.
    await page.evaluate(() => document.querySelector('ion-loading')?.dismiss());
    await page.getByRole('searchbox').fill('Priya');
    await expect(page.getByText(`${sale.number} is cancelled`)).toBeVisible();
    expect(shop.documents.withId(sale.id).isCancelled).toBe(true);
  });

  test('a form that got no start asks for it again, and then has what lay in the cart', async ({
    page,
    running: { shop },
  }) => {
    const quoting = new Quoting(page, 'jewellery');
    const [first, second] = shop.jewellery.all.filter(one => shop.goods.at(one, 'stock').pcs > 0);
    // One failure, for the start; the tap on Items asks anew and gets it, and the save later uses
    // the same path unharmed.
    await page.route(/quotation\/add\.json/, route => route.abort(), { times: 1 });
    await quoting.fromCart([present(first).number, present(second).number]);
    await quoting.answer('Server could not response.', 'Close');
    await quoting.chooseCustomer('Priya Nair');
    await quoting.button('Items').click();
    await expect(quoting.form.getByPlaceholder('Rate')).toHaveValue('1');
    await quoting.button('Items').click();
    await expect(quoting.form.locator('line-card')).toHaveCount(2);
    await quoting.save('Generate Quotation');
    expect(newest(shop, 'jewellery', 'quotation')).toMatchObject({ currency_code: 'INR' });
  });

  test('who leaves a document without an answer learns that its items are still in the cart', async ({
    page,
    running: { shop },
  }) => {
    const quoting = new Quoting(page, 'jewellery');
    const piece = present(shop.jewellery.all.find(one => shop.goods.at(one, 'stock').pcs > 0));
    await quoting.fromCart([piece.number]);
    await quoting.chooseCustomer('Priya Nair');
    await quoting.button('Items').click();
    // The start comes by this path, too, so the loss is arranged only after it has arrived and
    // just the save is hit.
    await loseAnswer(page, /quotation\/add/);
    await quoting.button('Generate Quotation').click();
    await quoting.answer('Do you want to save?', 'Ok');
    await quoting.answer('Server could not response.', 'Close');
    await quoting.button('Cancel').click();
    await quoting.answer('CANCELLATION!', 'Yes');
    // Without an answer the page can't know whether the quotation was saved, so it keeps the
    // pieces in the cart and says so.
    await quoting.answer('Its items are still in the cart', 'Ok');
  });

  test('a sale that got no start stays open for what was entered meanwhile', async ({ page }) => {
    const selling = new Selling(page);
    // A promise runs its executor at once, so `fail` is the real resolver before anything can call
    // it; the empty function only satisfies the type checker until then. `failed` resolves rather
    // than rejects, as it just marks the moment for `abort`.
    let fail = (): void => undefined;
    const failed = new Promise<void>(resolve => (fail = resolve));
    await page.route(/sale\/add\.json/, route => failed.then(() => route.abort()), { times: 1 });
    await selling.home();
    await selling.button('CREATE SALES').click();
    await expect(page.locator('ion-loading')).toBeVisible();
    await page.evaluate(() => document.querySelector('ion-loading')?.dismiss());
    // Something must be entered before the failure: an untouched sale closes when its start fails.
    await selling.chooseCustomer('Priya Nair');
    fail();
    await selling.answer('Server could not response.', 'Close');
    // The single failure is used up, so this tap brings the start, and the customer chosen before
    // it must still be there.
    await selling.button('Items').click();
    await expect(selling.form.getByPlaceholder('Rate')).toHaveValue('1');
    await expect(selling.form).toContainText('Priya Nair');
  });

  test('a line whose piece has gone keeps its invoice from being changed', async ({
    page,
    running: { shop },
  }) => {
    const selling = new Selling(page);
    const sale = present(
      shop.documents
        .list('jewellery', 'sale')
        .find(({ isCancelled, lines }) => !isCancelled && lines.length > 1),
    );
    const gone = present(sale.lines[1]?.item).id;
    await changeAnswers(page, (value, key) =>
      key === 'JewelleryStock' && (value as { id: number }).id === gone ? null : value,
    );
    await openList(page, 'jewellery', 'Invoice List');
    await search(page, sale.number);
    await selling.button('EDIT').click();
    await selling.answer('The item of line 2 is no longer in the shop', 'Close');
    await selling.button('Items').click();
    await selling.answer('The item of line 2 is no longer in the shop', 'Close');
    await expect(selling.form.getByText('ITEMS LIST')).toBeHidden();
  });

  test('a payment whose answer was lost is not booked twice unknowingly', async ({
    page,
    running: { shop },
  }) => {
    // With more than 100 due, paying 10 leaves a balance, and would even if booked twice.
    const sale = present(
      shop.documents
        .list('jewellery', 'sale')
        .find(one => !one.isCancelled && shop.payments.due(one) > 100),
    );
    const count = () => shop.payments.of(sale).length;
    const before = count();
    const payment = page.locator('page-invoice-payment');
    const due = payment.getByText('due amount').locator('..');
    await openInvoice(page, 'jewellery', sale.number);
    await page.locator('invoice-detail').getByText('Info').click();
    await button(page, 'Payment').click();
    // Waits for a digit other than 0; read too early, `owed` might be an empty or zero sum, and
    // the later comparison would prove nothing.
    await expect(due).toContainText(/[1-9]/);
    const owed = await due.innerText();
    await payment.locator('ion-select').last().click();
    await page.getByRole('radio', { name: 'Cash' }).click();
    await payment.getByPlaceholder('Enter amount', { exact: true }).fill('10');
    // The payment is booked but the page isn't told. The second Save must therefore warn instead
    // of booking another 10.
    await loseAnswer(page, /receivePayment/);
    await button(page, 'Save').click();
    await answer(page, 'Server could not response.', 'Close');
    await button(page, 'Save').click();
    await answer(page, 'Your last save got no answer', 'Ok');
    await expect(due).not.toHaveText(owed);
    expect(count()).toBe(before + 1);
    await button(payment, 'Close').click();
    // Rounds to hundredths, so 120.30000000000001 becomes 120.3, which is also found within a
    // shown 120.30.
    const left = String(Math.round(shop.payments.due(sale) * 100) / 100);
    await expect(page.locator('sales-info .card').last()).toContainText(left);
  });
});

test.describe('on a phone', () => {
  onPhone();
  test.use({ storedSession: 'jewellery' });

  test('a slow save keeps its form as it is, though back takes the busy indicator away', async ({
    page,
    running: { shop },
  }) => {
    const lending = new Lending(page);
    const piece = present(shop.jewellery.all.find(one => shop.goods.at(one, 'stock').pcs > 0));
    const busy = page.locator('ion-loading');
    let release = (): void => undefined;
    const released = new Promise<void>(resolve => (release = resolve));
    await lending.home();
    await lending.button('CREATE APPROVAL').click();
    await lending.chooseCustomer('Priya Nair');
    await lending.form.getByPlaceholder('Phone number').fill('555');
    await lending.button('Items').click();
    await lending.pick(piece.number);
    const price = lending.form.getByPlaceholder('Selling Price');
    await price.fill('480');
    // The form's start is through by now, so this holds the save alone. `fallback` then passes the
    // request on as if it had not been stopped.
    await page.route(/memo_issue\/add\.json/, route => released.then(() => route.fallback()));
    await lending.button('Generate Approval').click();
    await lending.answer('Do you want to save?', 'Ok');
    await expect(busy).toBeVisible();
    await pressBack(page);
    await expect(busy).toHaveCount(0);
    const { x = 0, y = 0 } = (await price.boundingBox()) ?? {};
    // A bare mouse tap at the field's corner, 5 pixels in: `locator.click` would wait until the
    // field can be reached, and here it must not be.
    await page.mouse.click(x + 5, y + 5);
    await page.keyboard.type('9');
    await expect(busy).toBeVisible();
    // The 9 must not have landed in the field, and the same 480 must be in the saved line.
    await expect(price).toHaveValue('480');
    release();
    await expect(page.getByText('SUCCESS!')).toBeVisible();
    expect(newest(shop, 'jewellery', 'approval').lines).toMatchObject([{ price: 480 }]);
  });

  test('who has left a slow save quotes for the next customer at once, and nothing twice', async ({
    page,
    running: { shop },
  }) => {
    const quoting = new Quoting(page, 'jewellery');
    const piece = present(shop.jewellery.all.find(one => shop.goods.at(one, 'stock').pcs > 0));
    const count = () => shop.documents.list('jewellery', 'quotation').length;
    const before = count();
    // `open` is the button that starts a form: the tile at home, or Add after a save.
    const quote = async (open: string, customer: string) => {
      await quoting.button(open).click();
      await quoting.chooseCustomer(customer);
      await quoting.button('Items').click();
      await quoting.pick(piece.number);
      await quoting.button('Generate Quotation').click();
      await quoting.answer('Do you want to save?', 'Ok');
    };
    let release = (): void => undefined;
    const released = new Promise<void>(resolve => (release = resolve));
    await quoting.home();
    // Lets the shop do its work first and holds only the answer. If there were 5 quotations, the
    // first save makes 6 and waits; the next makes 7, no longer fits the condition, and is
    // answered at once.
    await page.route(/quotation\/add\.json$/, async route => {
      const response = await route.fetch();
      if (route.request().method() === 'POST' && count() === before + 1) {
        await released;
      }
      await route.fulfill({ response });
    });
    await quote('CREATE QUOTATION', 'Priya Nair');
    await expect.poll(count).toBe(before + 1);
    await expect(page.locator('ion-loading')).toBeVisible();
    // Three times back: the first takes the indicator away, the second returns from the items to
    // the first step, the third asks about leaving.
    await pressBack(page);
    await expect(page.locator('ion-loading')).toHaveCount(0);
    await pressBack(page);
    await expect(quoting.button('Items')).toBeVisible();
    await pressBack(page);
    await quoting.answer('CANCELLATION!', 'Yes');

    await quote('CREATE QUOTATION', 'Arjun Mehta');
    await quoting.answer('SUCCESS!', 'Ok');
    // Same customer and piece as the save still waiting. The page stays busy until that one is
    // released, and no third document may come of it: the count ends at `before + 2`.
    await quote('Add', 'Priya Nair');
    await expect(page.locator('ion-loading')).toBeVisible();
    release();
    await quoting.answer('SUCCESS!', 'Ok');
    await quoting.answer('An earlier save of yours has ended meanwhile', 'Ok');
    expect(count()).toBe(before + 2);
  });

  test.describe('with a connection that breaks', () => {
    test.use({ expectedErrors: [/ERR_FAILED/] });

    test('the cart is the next customer’s once its slow document is left, and gets back what wasn’t saved', async ({
      page,
      running: { shop },
    }) => {
      const quoting = new Quoting(page, 'jewellery');
      const [first, second] = shop.jewellery.all
        .filter(one => shop.goods.at(one, 'stock').pcs > 0)
        .map(({ number }) => number);
      let fail = (): void => undefined;
      const failed = new Promise<void>(resolve => (fail = resolve));
      await quoting.fromCart([present(first)]);
      await quoting.chooseCustomer('Priya Nair');
      await quoting.button('Items').click();
      // Set after the form has started, because the single failure would otherwise go to the start
      // instead of the save.
      await page.route(/quotation\/add\.json$/, route => failed.then(() => route.abort()), {
        times: 1,
      });
      await quoting.button('Generate Quotation').click();
      await quoting.answer('Do you want to save?', 'Ok');
      await expect(page.locator('ion-loading')).toBeVisible();
      await pressBack(page);
      await expect(page.locator('ion-loading')).toHaveCount(0);
      await pressBack(page);
      await expect(quoting.button('Items')).toBeVisible();
      await pressBack(page);
      await quoting.answer('CANCELLATION!', 'Yes');

      await quoting.button('ACTIVE STOCK').click();
      await quoting.quoteWith([present(second)]);
      await quoting.chooseCustomer('Arjun Mehta');
      await quoting.button('Items').click();
      // An array makes `toHaveText` check the number of cards, too: the second piece must be there
      // alone, without the one from the document that was left.
      await expect(quoting.form.locator('line-card')).toHaveText([new RegExp(present(second))]);
      // The failure comes while the next customer's form is open; that form must stay usable, and
      // its save goes through since the route fails only once.
      fail();
      await quoting.answer('Server could not response.', 'Close');
      await quoting.answer('Its items are still in the cart', 'Ok');
      await quoting.save('Generate Quotation');
      await quoting.home();
      await quoting.button('ACTIVE STOCK').click();
      await quoting.button('Cart').click();
      // The unsaved piece is back in the cart, and the one just quoted is not.
      await expect(page.locator('cart-entry')).toHaveText([new RegExp(present(first))]);
    });
  });
});

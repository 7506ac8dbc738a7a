/*
 * Books payments on stored invoices from the phone layout and compares the form's sums with the
 * shop's own records. Each test picks a sale that still has something due, notes its state, opens
 * its payment form from the Info tab, and checks what was booked. Amounts can be in another
 * currency than the invoice, so much of the work is conversion and rounding. The last test loses
 * the server's answer, to see that a repeated Save asks before it books again.
 */
import { expect, test } from '../fixtures';
import { loseAnswer } from '../held';
import { onPhone, pressBack } from '../phone';
import { answer, button, present } from '../taps';
import { openInvoice } from './selling';

onPhone();

test.describe('an invoice in rupees', () => {
  test.use({ storedSession: 'jewellery', shopOptions: { today: '2024-03-05' } });

  test('paid in dollars, is read anew on the tab that was open', async ({ page, running }) => {
    const { documents, payments } = running.shop;
    const sale = present(
      documents
        .list('jewellery', 'sale')
        .find(of => !of.isCancelled && payments.due(of) > 0 && of.currency_code === 'INR'),
    );
    // Both are noted before paying, as the later checks measure the change against them.
    const due = payments.due(sale);
    const before = payments.of(sale).length;

    await openInvoice(page, 'jewellery', sale.number);
    await page.locator('invoice-detail').getByText('Info').click();
    await button(page, 'Payment').click();

    const payment = page.locator('page-invoice-payment');
    // A digit other than 0 shows that the amount due has been loaded; before that the form isn't
    // ready to be used.
    await expect(payment.getByText('due amount').locator('..')).toContainText(/[1-9]/);
    await payment.locator('ion-select').first().click();
    await expect(page.locator('ion-action-sheet')).toBeVisible();
    // The first press of back may close only the sheet; the payment form beneath it has to stay.
    await pressBack(page);
    await expect(page.locator('ion-action-sheet')).toHaveCount(0);
    await expect(payment).toBeVisible();

    await payment.locator('ion-select').first().click();
    await page.getByRole('radio', { name: 'USD' }).click();
    await expect(page.locator('ion-action-sheet')).toHaveCount(0); // It gives the focus back as it closes.
    await payment.getByPlaceholder('Exchange rage').fill('80');
    const amount = payment.getByPlaceholder('Enter amount', { exact: true });
    await amount.fill('1001');
    await amount.press('Tab');
    await page.keyboard.press('Tab'); // The amount goes by way of rupees, and is rounded there.
    // The rate counts dollars for one rupee, so 1001 / 80 = 12.5125, rounded to 12.51.
    await expect(payment.getByLabel('Amount In Base Currency (In INR)')).toHaveValue('12.51');
    // Working back from the rounded value would give 12.51 * 80 = 1000.8; what was typed must not
    // be replaced by it.
    await expect(amount).toHaveValue('1001');
    await page.setViewportSize({ width: 820, height: 1180 });
    await page.mouse.click(20, 600); // Beside the form, a window on a tablet.
    // Back to the phone's size. The steps below go on in the same form, so the tap beside it must
    // not have closed it.
    await page.setViewportSize({ width: 390, height: 844 });

    await payment.getByPlaceholder('Exchange rage').fill('0.0125');
    await amount.fill('100');
    await button(page, 'Save').dispatchEvent('click'); // The cursor stays where it is.
    await answer(page, 'Please select payment method!', 'Close');
    // 100 / 0.0125 = 8000, worked out although the amount field was never left.
    await expect(payment.getByPlaceholder('Enter amount in base currency')).toHaveValue('8000.00');
    await payment.locator('ion-select').last().click();
    await page.getByRole('radio', { name: 'Cash' }).click();
    // A double tap must still book one payment, which the history's length of `before + 1`
    // confirms below.
    await button(page, 'Save').dblclick();
    await button(page, 'Ok').click();

    // The invoice is read anew on the tab that was open.
    await expect(payment).toHaveCount(0);
    // The sum due can be below 8000, hence the absolute value: 5000.5 due leaves 2999.5. Rounding
    // drops floating-point remainders that the page wouldn't show.
    const left = Math.abs(Math.round((due - 8000) * 100) / 100);
    await expect(page.locator('sales-info .card').last()).toContainText(String(left));
    expect(payments.of(sale)).toHaveLength(before + 1);
    expect(payments.due(sale)).toBeCloseTo(due - 8000);

    await button(page, 'Payment').click();
    await payment.getByText('Payment History').click();
    // The payment just made is the first in the history, in the currency it was paid in and not in
    // rupees.
    await expect(payment.locator('article').first()).toContainText('$ 100 (cr.)');
    await pressBack(page);
    await expect(payment).toHaveCount(0);
    await expect(page.locator('sales-info')).toBeVisible();
  });
});

test.describe('an invoice in dirhams', () => {
  test.use({ storedSession: 'jewellery' });

  test('is paid in rupees at the rate between the two', async ({ page, running }) => {
    const { documents, payments } = running.shop;
    const sale = present(
      documents.list('jewellery', 'sale').find(of => !of.isCancelled && payments.due(of) > 1000),
    );
    // Changes the shop's own record before the page reads it, so the form opens on an invoice in
    // dirhams.
    Object.assign(sale, { currency_code: 'AED', rate: 0.044 });
    // Read after the currency was changed, so that it fits the 440 taken off at the end.
    const due = payments.due(sale);

    await openInvoice(page, 'jewellery', sale.number);
    await page.locator('invoice-detail').getByText('Info').click();
    await button(page, 'Payment').click();
    const payment = page.locator('page-invoice-payment');
    await payment.locator('ion-select').first().click();
    await page.getByRole('radio', { name: 'INR' }).click();
    await payment.getByPlaceholder('Enter amount', { exact: true }).fill('10000');
    await payment.locator('ion-select').last().click();
    await page.getByRole('radio', { name: 'Cash' }).click();
    // No rate is typed here; the form takes the invoice's own: 10000 * 0.044 = 440.
    await expect(payment.getByLabel('Amount In Base Currency (In AED)')).toHaveValue('440.00');
    await button(page, 'Save').click();
    await button(page, 'Ok').click();
    await expect(payment).toHaveCount(0);
    expect(payments.due(sale)).toBeCloseTo(due - 440);
  });
});

test.describe('over a weak line', () => {
  test.use({ storedSession: 'jewellery', expectedErrors: [/ERR_FAILED/] });

  test('a payment whose answer was lost is not booked twice unknowingly', async ({
    page,
    running: { shop },
  }) => {
    const sale = present(
      shop.documents
        .list('jewellery', 'sale')
        .find(one => !one.isCancelled && shop.payments.due(one) > 100),
    );
    // A function, because the number has to be read again after the payment.
    const count = () => shop.payments.of(sale).length;
    const before = count();
    const payment = page.locator('page-invoice-payment');
    await openInvoice(page, 'jewellery', sale.number);
    await page.locator('invoice-detail').getByText('Info').click();
    await button(page, 'Payment').click();
    await expect(payment.getByText('due amount').locator('..')).toContainText(/[1-9]/);
    await payment.locator('ion-select').last().click();
    await page.getByRole('radio', { name: 'Cash' }).click();
    await payment.getByPlaceholder('Enter amount', { exact: true }).fill('10');
    // Only the answer is lost: the request still reaches the shop, as the count below shows.
    await loseAnswer(page, /receivePayment/);
    await button(page, 'Save').click();
    await answer(page, 'Server could not response.', 'Close');
    await button(page, 'Save').click();
    // The second Save leads to a question instead of a booking, and No leaves the one payment that
    // was made.
    await answer(page, 'This may have been saved already', 'No');
    expect(count()).toBe(before + 1);
    await payment.getByText('Payment History').click();
    await expect(payment.locator('article').first()).toContainText('₹ 10 (cr.)');
    await expect(payment.locator('article')).toHaveCount(before + 1);
    // Exact, since "Payment History" contains the same word. The entered amount must have
    // outlasted the look at the history.
    await payment.getByText('Payment', { exact: true }).click();
    await expect(payment.getByPlaceholder('Enter amount', { exact: true })).toHaveValue('10');
    await pressBack(page);
    const left = String(Math.round(shop.payments.due(sale) * 100) / 100);
    // The invoice shows the reduced sum due although the page never got the answer to its payment.
    await expect(page.locator('sales-info .card').last()).toContainText(left);
  });
});

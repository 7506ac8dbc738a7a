/*
 * Opens a stored invoice and compares what the page tells with the shop's record of the same sale.
 * The first test runs for each business and goes through lines, customer, sums and the way to the
 * edit form. The second lets the first request for an invoice be refused, then tries again and
 * closes the page.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';
import { cards, openList, search } from '../lists';
import { BUSINESSES, button } from '../taps';
import { openInvoice } from './selling';

const detail = (page: Page) => page.locator('invoice-detail');

for (const [business, house] of BUSINESSES) {
  test.describe(business, () => {
    test.use({ storedSession: house, shopOptions: { today: '2024-03-05' } });

    test('an invoice tells what was sold, to whom, and what is paid', async ({ page, running }) => {
      const { documents, payments } = running.shop;
      // The sale needs something due and at least one tax, because both are looked for on the Info
      // tab.
      const sale = documents
        .list(business, 'sale')
        .find(of => !of.isCancelled && payments.due(of) > 0 && of.sale?.taxes.length);
      if (!sale) {
        throw new Error('The shop has none.');
      }
      await openInvoice(page, business, sale.number);
      await expect(detail(page).locator('detail-line')).toHaveCount(sale.lines.length);
      await expect(page.getByText(`Items List (${sale.lines.length})`)).toBeVisible();

      await detail(page).getByText(sale.customer.customer_name).click();
      await expect(page.locator('ion-popover')).toContainText(sale.customer.phone_no);
      await button(page.locator('ion-popover'), 'Close').click();

      // A gem line unfolds within the invoice, while a line of other goods opens a `stock-detail`
      // that has to be closed before going on.
      if (business === 'gems') {
        await button(detail(page), /Show$/).first().click();
        await expect(detail(page)).toContainText(sale.lines[0]?.description ?? '');
      } else {
        await detail(page).locator('detail-line').first().click();
        await expect(page.locator('stock-detail')).toContainText(sale.lines[0]?.item?.number ?? '');
        await button(page.locator('stock-detail'), 'Close').click();
      }

      await detail(page).getByText('Info').click();
      await expect(page.locator('sales-info .card').last()).toContainText(
        String(payments.due(sale)),
      );
      await expect(page.locator('sales-info')).toContainText('CGST');

      await button(page, 'Edit').click();
      // Edit takes the place of the detail page and doesn't open on top of it.
      await expect(detail(page)).toHaveCount(0);
    });
  });
}

test.describe('when the server refuses', () => {
  test.use({ storedSession: 'jewellery', shopOptions: { today: '2024-03-05' } });

  test('the page says so, tries again, and can be left', async ({ page, running, context }) => {
    const number = running.shop.documents.list('jewellery', 'sale')[0]?.number ?? '';
    // The message is looked for with its tags as written, so the page has to show them as plain
    // text and not as bold type.
    const json = { response: 'invalid_api_auth', message: 'Closed for <b>stocktaking</b>.' };
    // Only the first request is answered this way, so Retry gets the real invoice from the shop.
    await context.route('**/view.json?*', route => route.fulfill({ json }), { times: 1 });
    await openList(page, 'jewellery', 'Invoice List');
    await search(page, number);
    await cards(page).getByText(number).click();
    await expect(page.getByText(json.message)).toBeVisible();
    await button(page, 'Retry').click();
    await expect(detail(page).locator('detail-line').first()).toBeVisible();
    // The refusal must go once the invoice is there, not stay beside it.
    await expect(page.getByText(json.message)).toHaveCount(0);
    await button(page, 'Close').click();
    await expect(detail(page)).toHaveCount(0);
  });
});

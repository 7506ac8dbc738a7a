/*
 * Reads the invoice list as a user would: scrolling to its end, sharing, searching, filtering and
 * cancelling. What the cards show is compared with the shop's sales, which come newest first.
 */
import { expect, test } from '../fixtures';
import { cards, filter, fromToday, openList, tickCustomer } from '../lists';
import { answer, button, present } from '../taps';

for (const [business, house, word] of [
  ['jewellery', 'jewellery', 'item'],
  ['silver', 'silver', 'Item'],
  ['gems', 'jewellery', 'item'],
] as const) {
  test.describe(business, () => {
    test.use({ storedSession: house });

    test('the list goes back to the first invoice, which can be shared', async ({
      page,
      running,
    }) => {
      const first = present(running.shop.documents.list(business, 'sale').at(-1));
      const last = cards(page).last();
      await openList(page, business, 'Invoice List');
      // `last` is resolved anew at each try, so scrolling to it again reaches cards that were
      // added meanwhile. The short timeout keeps a try that hasn't got to the end from holding up
      // the next.
      await expect(async () => {
        await last.scrollIntoViewIfNeeded();
        await expect(last).toContainText(`${first.number} ·`, { timeout: 100 });
      }).toPass();
      await expect(last).toContainText(first.customer.customer_name);
      const { length } = first.lines;
      // One line reads "1 item", three read "3 items".
      await expect(last).toContainText(`${length} ${word}${length > 1 ? 's' : ''}`);
      // Waited for before the tap, or a quick download could be missed.
      const download = page.waitForEvent('download');
      await button(last, 'SHARE').click();
      expect((await download).suggestedFilename()).toBe(`${first.number}.pdf`);
    });
  });
}

test.describe('an invoice', () => {
  test.use({ storedSession: 'jewellery', shopOptions: { today: '2024-03-05' } });

  test('is found by its customer, number and day, and cancelled', async ({ page, running }) => {
    const sales = running.shop.documents.list('jewellery', 'sale');
    // Dates in this form sort as text. The sale must be older than today, so that the last filter
    // leaves it out.
    const sale = present(
      sales.find(({ isCancelled, date }) => !isCancelled && date < '2024-03-05'),
    );
    const { number, customer } = sale;
    await openList(page, 'jewellery', 'Invoice List');
    await filter(page, () => tickCustomer(page, customer.customer_name));
    // Cancelled sales are counted too, as the list still shows them.
    await expect(cards(page)).toHaveCount(sales.filter(of => of.customer === customer).length);

    await page.getByPlaceholder('Search by invoice no., customer').fill(number);
    await expect(cards(page)).toHaveCount(1);
    await button(page, 'CANCEL').click();
    await answer(page, `Do you want to cancel invoice(${number})?`, 'Yes');
    await expect(button(page, 'CANCELED')).toBeDisabled();
    expect(sale.isCancelled).toBe(true);

    await filter(page, async () => {
      // The customer ticked earlier is still set, so the date is added to that filter and to the
      // number searched for.
      await expect(button(page, 'Customer ( 1 )')).toBeVisible();
      await fromToday(page, 'Creation Date');
    });
    await expect(page.getByText('Searching record not found!')).toBeVisible();
  });
});

/*
 * Checks the list of quotations for every business: paging and narrowing, sharing and reading, and
 * cancelling. Expected values are taken from the documents of the running shop, so no number or
 * total is written down here. The wording and some steps differ for gems, which isGems decides.
 */
import { expect, test } from '../fixtures';
import {
  cards,
  detail,
  filter,
  fromToday,
  openDetail,
  openList,
  search,
  shared,
  tickCustomer,
  totalOf,
  visitForm,
} from '../lists';
import { answer, BUSINESSES, button, present } from '../taps';

for (const [business, house] of BUSINESSES) {
  const isGems = business === 'gems';

  test.describe(business, () => {
    // A fixed day keeps the checks on dates independent of when the tests run.
    test.use({ storedSession: house, shopOptions: { today: '2024-03-05' } });

    test('the list goes back to the first quotation, and is narrowed', async ({
      page,
      running,
    }) => {
      const quotations = running.shop.documents.list(business, 'quotation');
      // The shop's list runs from new to old, so its last entry is the first quotation ever made.
      const first = present(quotations.at(-1));
      await openList(page, business, 'Quotation List');
      // Scrolling to the last card brings in more, so this repeats until the oldest quotation is
      // reached. The short limit of 100 ms ends a round early and lets the next one scroll on.
      await expect(async () => {
        await cards(page).last().scrollIntoViewIfNeeded();
        await expect(cards(page).last()).toContainText(`${first.number} ·`, { timeout: 100 });
      }).toPass();
      await expect(cards(page).last()).toContainText(totalOf(first));

      await filter(page, () => tickCustomer(page, first.customer.customer_name));
      // Customers are compared by identity, so the count relies on quotations of one customer
      // sharing the same object.
      await expect(cards(page)).toHaveCount(
        quotations.filter(({ customer }) => customer === first.customer).length,
      );
      await search(page, first.number);
      await visitForm(page, button(page, 'EDIT'));
      // Both the search text and the filter must survive the visit to the form.
      await expect(page.getByRole('searchbox')).toHaveValue(first.number);
      await expect(button(page, 'Filter')).toHaveAttribute('aria-pressed', 'true');
      // The quotation searched for is older than today, so a range that starts today leaves
      // nothing.
      await filter(page, () => fromToday(page, 'Creation Date'));
      await expect(page.getByText('Searching record not found!')).toBeVisible();
    });

    test('a quotation is shared and read', async ({ page, running }) => {
      const quotation = present(
        running.shop.documents.list(business, 'quotation').find(({ lines }) => lines.length === 12),
      );
      const { number } = quotation;
      const first = detail(page).locator('detail-line').first();
      await openList(page, business, 'Quotation List');
      await search(page, number);
      if (isGems) {
        expect(await shared(page, 'SHARE')).toBe(`${number}.pdf`);
      } else {
        expect(await shared(page, 'SHARE', 'Pdf')).toBe(`${number}.pdf`);
        expect(await shared(page, 'SHARE', 'Excel')).toBe(`${number}.xlsx`);
      }

      await openDetail(page, number);
      await expect(detail(page).locator('detail-line')).toHaveCount(12);
      await expect(detail(page)).toContainText(isGems ? '(Items 12)' : '(12Items)');
      await expect(page.locator('document-summary')).toContainText(totalOf(quotation));
      await expect(page.locator('document-summary').getByRole('button')).toHaveCount(0);
      await expect(detail(page)).toContainText(`Remark: ${quotation.remarks}`);
      if (isGems) {
        await button(first, /Show$/).click();
        await expect(first).toContainText(/Certificate-1\s*Lab:.*Certificate-2\s*Lab:/);
      } else {
        // The last column holds the count per category, and together these must cover all 12
        // lines.
        const counts = await page.locator('category-summary td:last-child').allTextContents();
        expect(counts.reduce((sum, count) => sum + Number(count), 0)).toBe(12);
        await first.click();
        // The item opens over the detail, so two modals are up at once.
        await expect(page.locator('ion-modal.show-modal')).toHaveCount(2);
      }
    });

    test('a cancelled quotation is not changed', async ({ page, running }) => {
      // This is the shop's own object, not a copy, so the cancelling in the browser can be read
      // from it afterwards.
      const quotation = present(
        running.shop.documents.list(business, 'quotation').find(({ isCancelled }) => !isCancelled),
      );
      const { number } = quotation;
      const question = isGems
        ? `Do you want to cancel quotation( ${number} )?`
        : `Do want to cancel quotation(${number})?`;
      await openList(page, business, 'Quotation List');
      await search(page, number);
      await button(page, 'CANCEL').click();
      await answer(page, question, 'Yes');
      await expect(button(page, 'CANCELED')).toBeDisabled();
      expect(quotation.isCancelled).toBe(true);

      // Opening the list afresh shows that the cancelling outlasts the page on which it was done.
      await openList(page, business, 'Quotation List');
      await search(page, number);
      await button(page, 'NO EDITABLE').click();
      await answer(page, 'Invoice deleted. You can not edit it.', 'Close');
      await openDetail(page, number);
      await button(page, 'Edit').click();
      // Gems speak of editing here and the other businesses of deletion, though the same button
      // was tapped.
      const refusal = `Invoice canceled. ${isGems ? 'Editing' : 'Deletion'} not allowed.`;
      await page.getByText(refusal).waitFor();
      // After the refusal the user is back at the list, not in the form.
      await expect(cards(page)).toBeVisible();
    });
  });
}

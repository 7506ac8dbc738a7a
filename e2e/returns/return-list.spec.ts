/*
 * Checks the list of sales returns for jewellery and silver, with the day fixed to 5 March 2024.
 * One test stacks customer, number and due date until nothing is left, then visits the form and
 * expects the list to start afresh. The other follows a single return through search, sharing,
 * detail and edit. The expected numbers, totals and remarks are read from the running shop, and
 * the page is handled through the shared list helpers.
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
import { button, present } from '../taps';

for (const business of ['jewellery', 'silver'] as const) {
  test.describe(business, () => {
    test.use({ storedSession: business, shopOptions: { today: '2024-03-05' } });

    test('returns are narrowed, until the list is entered again', async ({ page, running }) => {
      const returns = running.shop.documents.list(business, 'return');
      // The last return of the shop's list is taken, while the list opens with the first, so the
      // two states can be told apart.
      const { number, customer } = present(returns.at(-1));
      await openList(page, business, 'Sales Return');
      await filter(page, () => tickCustomer(page, customer.customer_name));
      await expect(cards(page)).toHaveCount(returns.filter(of => of.customer === customer).length);
      await search(page, number);
      // The due date is added to the customer and the number, and the three together match
      // nothing.
      await filter(page, () => fromToday(page, 'Due Date'));
      await expect(page.getByText('Searching record not found!')).toBeVisible();
      // The filter is opened again to see that it remembers its choices: one customer, and today
      // as the date.
      await filter(page, async () => {
        await expect(button(page, 'Customer ( 1 )')).toBeVisible();
        await button(page, 'Due Date').click();
        await expect(page.locator('filter-page')).toContainText('05/Mar/2024');
      });

      // Going to the form and back counts as entering the list again, so the number, the customer
      // and the date are all dropped.
      await visitForm(page, button(page, 'Add'));
      await expect(cards(page).first()).toContainText(present(returns[0]).number);
      await expect(page.getByRole('searchbox')).toHaveValue('');
      await expect(button(page, 'Filter')).toHaveAttribute('aria-pressed', 'false');
    });

    test('a return is shared and read, but not cancelled', async ({ page, running }) => {
      // Three lines are needed for the category summary checked below, where they divide into 2
      // and 1.
      const taken = present(
        running.shop.documents.list(business, 'return').find(({ lines }) => lines.length === 3),
      );
      await openList(page, business, 'Sales Return');
      await search(page, taken.number);
      await expect(cards(page)).toContainText(`₹ ${totalOf(taken)}`);
      // The full list of buttons is compared, so a cancel button would fail here.
      await expect(cards(page).locator('footer button')).toHaveText(['EDIT', 'SHARE']);
      expect(await shared(page, 'SHARE')).toBe(`${taken.number}.pdf`);

      await openDetail(page, taken.number);
      await expect(page.locator('document-summary')).toContainText(`₹ ${totalOf(taken)}`);
      await expect(page.locator('category-summary td:last-child')).toHaveText(['2', '1']);
      await expect(detail(page)).toContainText(`Remark: ${taken.remarks}`);
      await detail(page).locator('detail-line').first().click();
      // The lines stand in the order in which they are stored, so the first one on the page opens
      // the item of the first stored line.
      await expect(page.locator('stock-detail')).toContainText(
        present(taken.lines[0]?.item).number,
      );
      await button(page.locator('stock-detail'), 'Close').click();
      await button(page, 'Edit').click();
      await expect(page.locator('page-invoice')).toBeHidden();
    });
  });
}

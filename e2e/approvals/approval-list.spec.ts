/*
 * Runs four browser tests of the approval list and of a single opened approval, once for each
 * entry of BUSINESSES and with the session stored for it. The first three choose their approval
 * from running.shop.documents by a property, act on the page, and hold what it shows against that
 * same object. The last one starts from the home page and goes by the prefix of the approval's
 * number. The day is set for the whole run, because the due dates and the date filter depend on
 * it.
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
import { answer, BUSINESSES, button, openHome, present } from '../taps';

/**
 * Due dates are compared with this as text, which follows the calendar because year, month and day
 * come in that order: '2024-03-04' < '2024-03-05'.
 */
const today = '2024-03-05';

for (const [business, house] of BUSINESSES) {
  test.describe(business, () => {
    test.use({ storedSession: house, shopOptions: { today } });

    test('approvals are narrowed by customer and due date, and stay so', async ({
      page,
      running,
    }) => {
      const approvals = running.shop.documents.list(business, 'approval');
      // An overdue approval is needed so that the filter from today, further down, has to hide the
      // one being searched for.
      const overdue = present(approvals.find(({ due_date = '' }) => due_date < today));
      // Customers are compared as objects, not by name, so this counts on the documents of one
      // customer sharing one customer object.
      const theirs = approvals.filter(({ customer }) => customer === overdue.customer);
      const stillRunning = theirs.filter(({ due_date = '' }) => due_date >= today);
      await openList(page, business, 'Approval List');
      await filter(page, () => tickCustomer(page, overdue.customer.customer_name));
      // A list given to toContainText may match just some of the cards, in this order; the count
      // after it rules out extra ones.
      await expect(cards(page)).toContainText(theirs.map(({ number }) => number));
      await expect(cards(page)).toHaveCount(theirs.length);

      await search(page, overdue.number);
      await visitForm(page, button(page, 'Add'));
      await expect(page.getByRole('searchbox')).toHaveValue(overdue.number);
      await expect(cards(page)).toHaveCount(1);

      // The search still holds the overdue number, so together with a due date from today nothing
      // is left. Clearing the search then leaves the customer's approvals that are not yet due,
      // which shows that both filters hold.
      await filter(page, () => fromToday(page, 'Due Date'));
      await expect(page.getByText('Searching record not found!')).toBeVisible();
      await page.getByRole('searchbox').clear();
      await expect(cards(page)).toHaveCount(stillRunning.length);

      await filter(page, async () => {
        await button(page, 'Due Date').click();
        await expect(page.locator('filter-page')).toContainText('05/Mar/2024');
        await button(page.locator('ion-footer'), 'Clear').click();
        await answer(page, 'Do you want clear filters?', 'Yes');
      });
      await expect(button(page, 'Filter')).toHaveAttribute('aria-pressed', 'false');
      // With the filters cleared, the list begins with the first approval of the shop again, even
      // if it is another customer's.
      await expect(cards(page).first()).toContainText(present(approvals[0]).number);
    });

    test('an approval tells what is out, back and sold', async ({ page, running }) => {
      const approval = present(
        running.shop.documents
          .list(business, 'approval')
          .find(({ customer }) => customer.customer_name === 'Sunita Choudhary'),
      );
      // A locator looks for its elements when it is used, so it can be made before the page is
      // open.
      const lines = detail(page).locator('detail-line');
      await openList(page, business, 'Approval List');
      await openDetail(page, approval.number);
      await expect(cards(page)).toContainText(totalOf(approval));
      await expect(cards(page)).toContainText(/Issue Date\s*04\/Mar\/2024\s*Due Date\s*\d\d\/Mar/);
      await expect(page.locator('document-summary')).toContainText(totalOf(approval));
      await expect(detail(page)).toContainText(`(Items ${approval.lines.length})`);
      // The lines are expected in a set order: the first still out and without a chip, the second
      // returned, the third sold.
      await expect(lines.first().locator('.chip')).toHaveCount(0);
      await expect(lines.nth(1)).toContainText('(Returned)');
      await expect(lines.nth(2)).toContainText('(Sold)');
      const { pcs, wt } = present(approval.lines[1]).quantity;
      if (business === 'gems') {
        await expect(lines.nth(1)).toContainText(`Returned Pcs${pcs}Returned Wt.${wt} Cts.`);
      } else {
        // Multiplying works because the lines are expected to have equal pieces: 2 on each of 3
        // lines would give "Total6".
        const last = business === 'silver' ? `Total${pcs * approval.lines.length}` : 'Count';
        await expect(page.locator('category-summary')).toContainText(last);
      }

      await detail(page).getByText('Sunita Choudhary').click();
      await expect(page.locator('ion-popover')).toContainText(approval.customer.phone_no);
      await button(page.locator('ion-popover'), 'Close').click();
      await button(page, 'Edit').click();
      await expect(page.locator('page-invoice')).toBeHidden();
    });

    test('an approval is cancelled, and can still be shared and read', async ({
      page,
      running,
    }) => {
      const approval = present(
        running.shop.documents
          .list(business, 'approval')
          .find(({ remarks }) => remarks.includes('Geneva')),
      );
      await openList(page, business, 'Approval List');
      await search(page, approval.number);
      await button(page, 'CANCEL').click();
      await answer(page, `Do you want to cancel approval(${approval.number})?`, 'Yes');
      await expect(button(page, 'NO EDITABLE')).toBeDisabled();
      // This is the shop's own object, so the cancelling shows in it without reading it again. A
      // plain expect does not wait, so it has to come after the disabled button has appeared.
      expect(approval.isCancelled).toBe(true);

      await openList(page, business, 'Approval List');
      await search(page, approval.number);
      await expect(button(page, 'CANCELED')).toBeDisabled();
      expect(await shared(page, 'SHARE')).toBe(`${approval.number}.pdf`);
      await openDetail(page, approval.number);
      await expect(detail(page)).toContainText(`Remark: ${approval.remarks}`);
      await expect(page.locator('document-summary')).toContainText(`€ ${totalOf(approval)}`);
      await expect(button(page, 'Edit')).toHaveCount(0);
    });

    test('a reminder opens its approval, only to read', async ({ page }) => {
      await openHome(page, business);
      await button(page, /^\d+ APPROVAL/).click();
      await page.locator('page-reminder article').first().getByText('due').click();
      // The bracket before the prefix matters: "(A-" does not match "(SA-" or "(GA-", so an
      // approval of another business would fail.
      await expect(detail(page).locator('ion-title')).toHaveText(
        { jewellery: /APPROVAL\s*\(A-/, silver: /APPROVAL\s*\(SA-/, gems: /APPROVAL\s*\(GA-/ }[
          business
        ],
      );
      await expect(detail(page).locator('detail-line').first()).toBeVisible();
      await expect(button(page, 'Edit')).toHaveCount(0);
    });
  });
}

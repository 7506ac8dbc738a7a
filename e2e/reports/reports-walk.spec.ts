/*
 * Sells one item for ₹1000 in each business and checks that the sale reaches the sales reports,
 * the stock summary, the ledger and, for gems, the stock evaluation. The figures are read three
 * times, before the sale, after it and after its cancellation; the second reading must differ by
 * exactly this sale and the third must equal the first. The reading helpers start from the reports
 * menu and return to it, so they can follow one another. A payment of ₹400 made in between
 * outlives the cancellation and shows in the ledger alone.
 */
import type { Locator } from '@playwright/test';
import type { Business } from '../../shop/model/items';
import { expect, test } from '../fixtures';
import { Selling } from '../sales/selling';
import { BUSINESSES, button, fromMenu } from '../taps';
import { Reporting } from './reporting';

/** This customer has saved 70,000 and bought nothing. */
const CUSTOMER = 'Kamala Devi';

/** Each business sells one piece or one carat for 1,000. */
const PICKS: Record<Business, (selling: Selling, number: string) => Promise<void>> = {
  async jewellery(selling, number) {
    await selling.pick(number);
    await selling.card(number).getByPlaceholder('Selling Price').fill('1000');
  },
  // The unit is set to pieces so that the price counts per piece: 1 × 1000 = 1000.
  async silver(selling, number) {
    await selling.pick(number);
    await selling.choose(selling.card(number), 'Qty unit', 'Price According To Pcs');
    await selling.card(number).getByPlaceholder('Sale Pcs').fill('1');
    await selling.card(number).getByPlaceholder('Price pr unit').fill('1000');
  },
  // The fields of a gems card are reached by unfolding its summary first. One carat at 1000 gives
  // the same 1000 as in the other businesses.
  async gems(selling, number) {
    await selling.pick(number);
    await selling.card(number).locator('summary').click();
    await selling.card(number).getByPlaceholder('Enter weight').fill('1');
    await selling.card(number).getByPlaceholder('Price/cts').fill('1000');
  },
};

/** The first amount in that place. */
async function amountIn(place: Locator): Promise<number> {
  // Reading the text does not wait, so the sign must have appeared before. The pattern takes
  // digits and dots only, so the amount has to stand without thousands separators; a text that
  // doesn't match gives NaN.
  await expect(place).toContainText('₹');
  return Number(/₹([\d.]+)/.exec(await place.innerText())?.[1]);
}

for (const [business, house] of BUSINESSES) {
  test.describe(business, () => {
    test.use({ storedSession: house });

    test('a sale shows in every report and in the ledger, until it is cancelled', async ({
      page,
      running: { shop },
    }) => {
      test.slow();
      const [selling, reporting] = [new Selling(page), new Reporting(page, business)];
      const { cards, summary } = reporting;
      // The item must be in stock with no part of it at a customer. A gems packet must also hold
      // more than 1 carat, so that selling one carat doesn't use it up.
      const item = shop[business].all.find(goods => {
        const { pcs, wt } = shop.goods.at(goods, 'stock');
        return (
          pcs > 0 && (business !== 'gems' || wt > 1) && shop.goods.at(goods, 'customer').pcs === 0
        );
      });
      const number = item?.number ?? 'none';
      const group = shop.masters.name(
        item?.attributes[business === 'gems' ? 'stone' : 'category'] ?? 0,
      );
      const sold = cards.filter({ hasText: CUSTOMER });

      /** Visits the reports, and answers what the day has taken and what the group has sold. */
      const readReports = async (invoice?: string) => {
        let takings = 0;
        for (const title of ['DAILY SALES', 'MONTHLY SALES', 'WISE SALES']) {
          await reporting.open(title);
          // The first amount other than 0 is kept, starting with DAILY SALES. Once there is one,
          // the right side is not evaluated for the later reports.
          takings ||= await amountIn(summary.first());
          await reporting.button('View Report List').click();
          await expect(cards.first()).toBeVisible();
          // The \D after the price keeps ₹10000 from passing as ₹1000.
          const card = new RegExp(`${number}.*${invoice ?? ''}.*Sold Price.*₹1000\\D`);
          // A list of expectations also fixes the number of cards: one with an invoice, none
          // without.
          await expect(sold).toHaveText(invoice ? [card] : []);
          await reporting.leave();
        }
        await reporting.open('STOCK SUMMARY');
        await reporting.button('View Summary List').click();
        await reporting.button(group ?? '').click();
        const tab = page.locator('ion-segment-button', { hasText: 'Sold' });
        await tab.click();
        // The figures below are read once without retrying, so the tab must be the chosen one
        // before that.
        await expect(tab).toHaveClass(/segment-button-checked/);
        // The figure read is the one that counts what was sold, the third for gems and the first
        // otherwise. It grows by 1 in either case, as PICKS sells one carat or one piece.
        const figure = page.locator('stock-groups dd').nth(business === 'gems' ? 2 : 0);
        const quantity = Number(await figure.innerText());
        await reporting.leave();
        return {
          takings,
          quantity,
          earned: business === 'gems' ? await readEvaluation() : undefined,
        };
      };
      const readEvaluation = async () => {
        await reporting.open('STOCK EVALUATION');
        await page.getByLabel('SkU/Lot No.').fill(number);
        // Waiting for a single card makes sure that the search has taken effect before the amount
        // is read from it.
        await expect(cards).toHaveCount(1);
        const sales = cards.locator('section', { hasText: 'Sales + De-Merged' });
        const earned = Number(await sales.locator('dd').last().innerText());
        await reporting.leave();
        return earned;
      };
      const findCustomer = async () => {
        await page.getByPlaceholder('Search customer...').fill(CUSTOMER);
        // With one account left, the View Detail and Add Payment buttons pressed afterwards can
        // only be this customer's.
        await expect(page.locator('customer-balance-sheet article')).toHaveCount(1);
      };
      const expectLedger = async (balance: string, last: RegExp[]) => {
        await findCustomer();
        await reporting.open('View Detail');
        await expect(summary).toContainText(balance);
        await reporting.button('View Report List').click();
        // The entries are compared in number and order, so an entry too many fails as much as a
        // missing one.
        await expect(cards).toHaveText([/Opening balance/, /bangles <22K> & earrings/, ...last]);
      };

      await reporting.openMenu();
      // This reading has to come before the sale, as both later ones are measured against it.
      const before = await readReports();

      await reporting.openHome();
      await selling.button('CREATE SALES').click();
      await selling.chooseCustomer(CUSTOMER);
      await selling.button('Items').click();
      await PICKS[business](selling, number);
      await selling.button('Payment Info').click();
      await selling.save('Generate Invoice');
      // The newest sale stands first in the shop's list, so right after saving it is the one just
      // made.
      const invoice = shop.documents.list(business, 'sale')[0]?.number ?? 'none';

      await reporting.openMenu();
      const after = await readReports(invoice);
      expect(after.takings - before.takings).toBeCloseTo(1000);
      expect(after.quantity - before.quantity).toBeCloseTo(1);
      if (before.earned !== undefined) {
        expect(after.earned).toBeCloseTo(before.earned + 1000);
      }
      await reporting.open('DAILY SALES');
      expect(await reporting.download('PDF')).toMatch(
        new RegExp(`^${business}-daily.*\\.pdf$`, 'i'),
      );
      await reporting.leave();

      // The sale is charged against the savings: 70000 − 1000 = 69000 (Cr). The payment of 400
      // made below then lifts the balance to 69400 (Cr).
      const charged = new RegExp(`Invoice ${invoice}.*Debit\\s*₹1000.*₹69000.00 \\(Cr\\)`);
      await reporting.button(/^CUSTOMERS BALANCE/).click();
      await findCustomer();
      await reporting.button('Add Payment').click();
      await expect(page.getByLabel('RATE OF ₹1')).toHaveValue('1');
      await page.getByPlaceholder('Payment').fill('400');
      await selling.button('SAVE').click();
      await expect(page.getByPlaceholder('Search customer...')).toHaveValue('');
      await expectLedger('69400 (Cr)', [charged, /Credit\s*₹400.*₹69400.00 \(Cr\)/]);
      expect(await reporting.download('Excel')).toMatch(/Kamala.*\.xlsx$/);

      await reporting.openHome();
      await fromMenu(page, 'Invoice List');
      const listed = page.locator('page-invoice article').filter({ hasText: `${invoice} ·` });
      await button(listed, 'CANCEL').click();
      await selling.button('Yes').click();
      await expect(listed).toContainText('CANCELED');

      await reporting.openMenu();
      // Cancelling must undo the sale in full, so the readings are compared for equality and not
      // for a difference.
      expect(await readReports()).toEqual(before);
      await reporting.button(/^CUSTOMERS BALANCE/).click();
      // The charge is gone and the payment stays: 70000 + 400 = 70400 (Cr).
      await expectLedger('70400 (Cr)', [/Credit\s*₹400.*₹70400.00 \(Cr\)/]);
    });
  });
}

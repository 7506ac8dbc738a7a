/*
 * Changes stored jewellery invoices and checks what may change and what has to stay. `edit` finds
 * an invoice by its number and returns a `Selling` with the form open on it; the tests then go
 * through its steps. Two of them save and read the sale back from the shop, so they compare stored
 * values and not just fields on the page. Where a sale needs special amounts or a currency, the
 * shop's record is altered before `edit` opens it.
 */
import type { Page } from '@playwright/test';
import type { ShopDocument } from '../../shop/model/documents';
import { isAny } from '../../shop/model/goods';
import { expect, test } from '../fixtures';
import { openList, search } from '../lists';
import { button, present } from '../taps';
import { Selling } from './selling';

test.use({ storedSession: 'jewellery' });

async function edit(page: Page, number: string): Promise<Selling> {
  const selling = new Selling(page);
  await openList(page, 'jewellery', 'Invoice List');
  await search(page, number);
  await selling.button('EDIT').click();
  // Waits until the form shows this invoice's number, so callers don't tap on a form that is still
  // loading.
  await expect(selling.form).toContainText(number);
  return selling;
}

const prices = ({ lines }: ShopDocument) => lines.map(({ price }) => price);

test('a returned line stays, also through a scan', async ({ page, running: { shop } }) => {
  // Flattens the sales into one entry per line, since the return is known for a line's item and
  // not for a whole sale.
  const returned = shop.documents
    .list('jewellery', 'sale')
    .filter(sale => !sale.isCancelled)
    .flatMap(sale => sale.lines.map(line => ({ sale, line, item: present(line.item) })))
    .find(({ line, item }) => isAny(item, shop.goods.fate(item, line.id).returned));
  const { sale, item } = present(returned);
  const selling = await edit(page, sale.number);
  const card = selling.card(item.number);
  await selling.button('Items').click();
  await expect(card).toContainText('Returned');
  await expect(button(card, 'Delete')).toHaveCount(0);
  // A returned line can't be deleted, but its price can still be changed.
  await expect(card.getByPlaceholder('Selling Price')).toBeEditable();

  await selling.button('Scan').click();
  // Scanning an item already on the invoice must not be a way round the missing Delete.
  await selling.read(item.number);
  await expect(page.getByText('Not Editable')).toBeVisible();
  await selling.closeScanner();
});

test('what is tapped by mistake and taken back leaves an invoice as it was agreed', async ({
  page,
  running: { shop },
}) => {
  const { documents, payments } = shop;
  const sale = present(
    documents.list('jewellery', 'sale').find(of => !of.isCancelled && payments.of(of).length > 0),
  );
  const amounts = present(sale.sale);
  Object.assign(sale, { currency_code: 'USD', rate: 0.0125 });
  // Takes the payable amount 5 below its stored value, say 995 instead of 1000, so a form that
  // merely adds up again would be found out.
  amounts.payable_amount -= 5;
  // The one term covers all of the lowered amount, so terms and payable still agree.
  amounts.terms = [
    { ...present(amounts.terms[0]), terms_per: 100, amount: amounts.payable_amount },
  ];
  // A deep copy, because `amounts` belongs to the shop's live record and could change along with
  // it.
  const agreed = structuredClone({ ...amounts, rate: sale.rate, prices: prices(sale) });

  const selling = await edit(page, sale.number);
  await button(selling.form, /^Customer /).click();
  await selling.answer('Your invoice items will remove.', 'No');
  await selling.chooseCurrency('EUR');
  // Going to euros and back must bring the agreed rate and prices again, not freshly converted
  // ones.
  await selling.chooseCurrency('USD');
  await selling.button('Items').click();
  await selling.button('Payment Info').click();
  await selling.save('Update Invoice');

  // Found again by its id, as saving may put another object in the old one's place.
  const saved = present(documents.list('jewellery', 'sale').find(({ id }) => id === sale.id));
  expect({ ...saved.sale, rate: saved.rate, prices: prices(saved) }).toEqual(agreed);
});

test('the arrow opens the step before at its top', async ({ page, running: { shop } }) => {
  // So small a window makes the payment step scroll, without which the position after the arrow
  // would prove nothing.
  await page.setViewportSize({ width: 320, height: 400 });
  const sale = present(shop.documents.list('jewellery', 'sale').find(of => !of.isCancelled));
  const selling = await edit(page, sale.number);
  const { form } = selling;
  await selling.button('Items').click();
  await selling.button('Payment Info').click();
  await selling.button('More Terms').scrollIntoViewIfNeeded();
  await form.locator('steps-arrow').click();
  // A ratio of 1 wants the whole button in view, so the scroll position of the step just left must
  // not carry over.
  await expect(selling.button('Scan')).toBeInViewport({ ratio: 1 });
});

test("a stored invoice has another customer's terms, though they got lost at first", async ({
  page,
  running: { shop },
}) => {
  const { customers, documents, goods, jewellery } = shop;
  const { terms } = customers.named('Priya Nair');
  const sale = present(
    documents
      .list('jewellery', 'sale')
      .find(of => !of.isCancelled && of.customer.customer_name !== 'Priya Nair'),
  );
  const selling = await edit(page, sale.number);
  // Just one answer is empty; the terms have to be asked for again later to reach the form.
  await page.route(/customerTerms/, route => route.fulfill({ json: {} }), { times: 1 });
  await button(selling.form, /^Customer /).click();
  await selling.answer('Your invoice items will remove.', 'Ok');
  await button(page.locator('ion-modal'), /^Priya Nair/).click();
  await selling.answer('Server could not response.', 'Close');
  await selling.button('Items').click();
  // Changing the customer has removed the items, so the invoice needs a new one before it can be
  // saved.
  await selling.pick(present(jewellery.all.find(one => goods.at(one, 'stock').pcs > 0)).number);
  await selling.button('Payment Info').click();
  await expect(selling.form.getByPlaceholder('Days')).toHaveCount(terms.length);
  await selling.save('Update Invoice');
  const days = (rows: readonly { term_days: number }[]) => rows.map(({ term_days }) => term_days);
  const saved = documents.list('jewellery', 'sale').find(({ id }) => id === sale.id);
  // Compares the days alone, in their order, since the amounts depend on the item picked.
  expect(days(present(saved?.sale).terms)).toEqual(days(terms));
});

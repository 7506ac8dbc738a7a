/*
 * Tests the sales return editor through its page, for jewellery and for silver. The services are
 * replaced by fixed answers, and a save is caught as the list of fields it would post, so the
 * tests compare what the user sees with what is sent. Helpers press, type and wait; `settle` has
 * to run after each action before anything is read.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { firstValueFrom, NEVER, of, throwError } from 'rxjs';
import { beforeEach, expect, it, vi, type MockInstance } from 'vitest';
import { returnForm as jewelleryForm } from '../../api/jewellery/forms';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { Field } from '../../api/request-fields';
import { returnForm as silverForm } from '../../api/silver/forms';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import { CustomerField } from '../../documents/form/customer-field';
import { pages } from '../../pages';
import { providers } from '../../providers';
import { openPage, type OpenPage } from '../../testing';
import { SalesReturnPage } from '../jewellery/sales-return';
import { SilverSalesReturnPage } from '../silver/silver-sales-return';

/**
 * Each answer is a fresh copy, so a page that changes what it got can't alter the fixtures of
 * later answers.
 */
const success = (answer: object) =>
  of({ response: 'success', ...structuredClone(answer) }) as never;
const Category = { category_name: 'Ring' };
const Customer = { id: 5, customer_name: 'Priya <b>Nair</b>', phone_no: '98' };
const header = { invoice_no: 'R-1', date: '2024-03-05', remarks: null };
const LAST_PAGE = { paging_option: { nextPage: false } };

const piece = (id: number) => ({ JewelleryStock: { id, stock_no: `J${id}` }, Category });
const soldPiece = (id: number, price: number, rate: number) => ({
  ...piece(id),
  JewellerySale: { id: 20 + id, rate },
  JewellerySaleItem: { id: 10 + id, price },
});
const lot = (id: number) => ({
  SilverStock: { id, stock_no: `S${id}`, status: 4 },
  Design: {},
  Metal: {},
  Category,
});
const TWO = { pcs: 2, gwt: 9, nwt: 8, price_unit: 'pcs' };
const SilverJewellerySale = { id: 20, invoice_no: 'I-7', rate: 1 };
/**
 * Two pieces for 100, all on sale 20, with the sale line numbered by the lot: 11 for lot 1.
 */
const soldLot = (id: number) => ({
  ...lot(id),
  sales_invoice_data: [
    {
      SilverJewellerySale,
      SilverJewellerySoldItem: { ...TWO, id: 10 + id, value_after_discount: 100 },
    },
  ],
});

let api: ApiServiceProvider;
let alert: MockInstance<ProSpecificLib['showAlert']>;
let form: OpenPage;
/**
 * The fields of the latest save, or undefined as long as nothing was posted.
 */
let posted: Field[] | undefined;

/** Each business has a stored return of item 1, and has sold the items 1 to 3. */
beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  posted = undefined;
  // Answers with an error, after which the tests go on in the same form and can save again.
  const post = (fields: Field[]) => {
    posted = fields;
    return of({ response: 'error' as const });
  };
  api = TestBed.inject(ApiServiceProvider);
  api.getBasicDetalForNewSalesReturn = () => success({ default_invoice_no: 'R-2' });
  api.getSoldItemsList = () =>
    success({
      ...LAST_PAGE,
      jewellery_stock: [soldPiece(1, 900, 3), soldPiece(2, 100, 3), soldPiece(3, 25, 2)],
    });
  // Item 1 was returned at 250, while its sale would propose 900 / 3 = 300, so the two prices can
  // be told apart. The stored sale carries no ids.
  api.getReturnInvoiceDataForEdit = () =>
    success({
      sales_return_issue_data: { JewellerySalesReturn: header, Customer },
      stock_data: [
        {
          ...piece(1),
          JewellerySalesReturnItem: { id: 31, price: 250 },
          sales_data: { JewellerySale: {}, JewellerySaleItem: { price: 900 } },
        },
      ],
    });
  // The real form builder makes the fields, so the tests cover what is posted and not just the
  // record.
  api.saveRetrunInvoice = record => post(jewelleryForm(record));

  const silver = TestBed.inject(SilverApiServiceProvider);
  silver.getSoldItemsList = () => success({ ...LAST_PAGE, silver_stock: [1, 2, 3].map(soldLot) });
  silver.getReturnInvoiceDataForEdit = () =>
    success({
      sales_return_issue_data: { SilverSalesReturn: header, Customer },
      stock_data: [
        {
          ...lot(1),
          SilverSalesReturnItem: { ...TWO, id: 31, price_per_unit: 40, price: 80 },
          sales_invoice_data: { SilverJewellerySale },
        },
      ],
    });
  silver.saveRetrunInvoice = record => post(silverForm(record));

  // Every question to the user is answered with yes.
  vi.spyOn(TestBed.inject(Dialogs), 'ask').mockResolvedValue(true);
  vi.spyOn(TestBed.inject(Dialogs), 'alert').mockResolvedValue(document.createElement('ion-alert'));
  alert = vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
});

const all = <E extends HTMLElement>(selector: string) => form.all<E>(selector);
const textOf = (selector: string) => all(selector)[0]?.textContent.replace(/\s+/g, ' ').trim();
const total = () => textOf('.sum b');
const ticks = () => all<HTMLInputElement>('[type=checkbox]').map(({ checked }) => checked);
const prices = () => all<HTMLIonInputElement>('return-card ion-input').map(({ value }) => value);
const lastAlert = () => alert.mock.lastCall?.[1];
/** The values that were posted under a name, joined by commas. */
const sent = (key: string) =>
  posted
    ?.filter(([name]) => name.includes(key))
    .map(([, value]) => value)
    .join();

/** A field gets its value after the rest. */
async function settle(): Promise<void> {
  await form.settle();
  await form.settle();
}

/**
 * Opens the stored return 30 unless told that it is a new one.
 */
async function open(page: Type<object>, isEdit = true): Promise<void> {
  form = await openPage(page, isEdit ? { isEdit, invoiceId: 30 } : {});
  await settle();
}

async function tap(...names: string[]): Promise<void> {
  await form.press(...names);
  await settle();
}

/**
 * Calls the handler in the template directly, without the child's own behaviour. If nothing
 * matches, nothing happens, so a wrong selector shows only in later expectations.
 */
async function tell(selector: string, event: string, value?: unknown, place = 0): Promise<void> {
  form.fixture.debugElement.queryAll(By.css(selector))[place]?.triggerEventHandler(event, value);
  await settle();
}

/** Sets a price as pasting does, without a released key. */
async function setPrice(place: number, text: string): Promise<void> {
  // A missing field fails the test at once. The alert is compared before and after typing, because
  // a price may be objected to only once its field is left.
  const field = all<HTMLIonInputElement>('return-card ion-input')[place] ?? expect.fail();
  const toldBefore = lastAlert();
  field.value = text;
  field.dispatchEvent(new CustomEvent('ionInput'));
  expect(lastAlert()).toBe(toldBefore);
  field.dispatchEvent(new CustomEvent('ionBlur'));
  await settle();
}

/**
 * Starts a new return for customer 5, from which the steps with items can be opened.
 */
async function begin(): Promise<void> {
  await open(SalesReturnPage, false);
  await tell('customer-field', 'customerChange', { id: 5, data_element: Customer.customer_name });
}

it('a new return needs a customer, an item and a day that has come', async () => {
  await open(SalesReturnPage, false);
  await tap('Items');
  expect(lastAlert()).toBe('Please select customer name.');
  await tell('date-button', 'valueChange', '2024-3-05');
  // The day to come is refused with an alert, and the posted date further down is still the
  // earlier '2024-3-05'.
  await tell('date-button', 'valueChange', '2999-1-01');
  expect(lastAlert()).toBe('Creation date must be less than equal to today.');
  await tell('customer-field', 'customerChange', { id: 5, data_element: 'Priya', phone_no: '98' });
  await tap('Items', 'Selected Items');
  expect(lastAlert()).toBe('Please select item.');
  await tap('J3', 'J1', 'J2', 'Selected Items');
  // The prices are divided by the rate of their sale: 25 / 2 = 12.5, 900 / 3 = 300 and 100 / 3 =
  // 33.33, together 345.83.
  expect(total()).toBe('345.83');
  await tap('Save Return');
  // The last value is empty because the return is new; an edit posts 30 there.
  expect(sent('JewellerySalesReturn[')).toBe('2024-3-05,,5,');
  // The lines keep the order of ticking: 3, 1, 2. Each has its price, item, sale line and sale,
  // then an empty place where a stored line would have its id.
  expect(sent('JewellerySalesReturnItem')).toBe('12.50,3,13,23,,300,1,11,21,,33.33,2,12,22,');
});

it('a row that is found again shows and changes its line; a new tick proposes anew', async () => {
  await begin();
  await tap('Items', 'J1');
  await setPrice(0, '120');
  // The search loads the rows again, and J1 must still be ticked with the typed 120, not the
  // proposed 300.
  await tell('search-bar', 'typed', 'J');
  expect([ticks(), prices()]).toEqual([[true, false, false], ['120']]);
  await setPrice(0, '');
  // An emptied price counts as 0 in the total.
  expect(total()).toBe('0');
  await tap('J2');
  await setPrice(1, '7');
  await tap('J2', 'J2');
  // Unticking J2 drops the typed 7, so ticking it again proposes 100 / 3 afresh. J1 was left alone
  // and keeps its empty price.
  expect(prices()).toEqual(['', '33.33']);
});

it('a stored line outlasts "UnCheck All"; unticked and ticked again it is a new one', async () => {
  await open(SalesReturnPage);
  await tap('Filter', 'J2', 'UnCheck All');
  // J2 is unticked, but the stored J1 stays with its own 250.
  expect([ticks(), total()]).toEqual([[true, false, false], '250']);
  await setPrice(0, '260');
  await tap('J2', 'J2');
  expect(total()).toBeUndefined();
  await tap('1 Items', 'Update Return');
  expect(all('[aria-label=Delete]')).toEqual([]);
  expect(sent('JewellerySalesReturn[')).toBe('2024-03-05,,5,30');
  // The stored line goes back under its id 31 with the changed price. The sale ids are empty, as
  // the stored data had none.
  expect(sent('JewellerySalesReturnItem')).toBe('260,1,,,31');
  await tap('Filter', 'J1', 'J1', 'Selected Items', 'Update Return');
  // Ticked anew, J1 is built from the sold item: the proposed 300 and the ids 11 and 21, and 31 is
  // gone.
  expect(sent('JewellerySalesReturnItem')).toBe('300,1,11,21,');
});

it('"UnCheck All" goes with the lines of another customer', async () => {
  await begin();
  await tap('Items', 'J1', 'Edit Info');
  await tell('customer-field', 'linesDropped');
  // The new customer's items never arrive, so the old total has to vanish without the help of a
  // fresh list.
  api.getSoldItemsList = () => NEVER;
  await tell('customer-field', 'customerChange', { id: 6, data_element: 'Neel Jewels' });
  await tap('Items');
  expect(total()).toBeUndefined();
});

it('two quick removals take the confirmed lines; the last one leads back', async () => {
  await begin();
  await tap('Items', 'J1', 'J2', 'J3', 'Selected Items');
  // Both bins are picked before the first click, and nothing is awaited between the clicks. If
  // lines were removed by position, the second removal would take J3 after J1 and leave 33.33
  // instead of 12.5.
  for (const bin of all('[aria-label=Delete]').slice(0, 2)) {
    bin.click();
  }
  await settle();
  expect(total()).toBe('12.5');
  all('[aria-label=Delete]').at(-1)?.click();
  await settle();
  // Without any line left the list of sold items is shown again, with nothing ticked.
  expect(ticks()).toEqual([false, false, false]);
});

it('names the customer who has bought nothing, but not when the list did not come', async () => {
  api.getSoldItemsList = () => throwError(() => new Error('time-out'));
  await begin();
  await tap('Items');
  // A failed request must not claim that the customer bought nothing; only the empty answer after
  // "Retry" may.
  expect(textOf('.nothing-found')).toBeUndefined();
  api.getSoldItemsList = () => success({});
  await tap('Retry');
  // The tags in the name are read back as plain text, so the name was not taken as markup.
  expect(textOf('.nothing-found')).toBe(
    'No any Jewellery item solde to selected user Priya <b>Nair</b>',
  );
  // With a search text the message speaks of the search, not of the customer.
  await tell('search-bar', 'typed', 'x');
  expect(textOf('.nothing-found')).toBe('Searching item not found.');
  api.getSoldItemsList = () => success({ ...LAST_PAGE, jewellery_stock: [soldPiece(1, 900, 3)] });
  // Opening the step again empties the search field and loads the list anew.
  await tell('step-headers', 'openChange', 2);
  expect([ticks(), all<HTMLInputElement>('search-bar input')[0]?.value]).toEqual([[false], '']);
});

it('what was bought of a lot on two invoices comes back from either, or from both', async () => {
  const other = {
    SilverJewellerySale: { id: 21, invoice_no: 'I-8', rate: 1 },
    SilverJewellerySoldItem: { ...TWO, id: 19, value_after_discount: 60 },
  };
  // The other invoice comes first, so a match by lot alone would tick the wrong row or both.
  const sales_invoice_data = [other, ...soldLot(1).sales_invoice_data];
  const silver = TestBed.inject(SilverApiServiceProvider);
  silver.getSoldItemsList = () =>
    success({ ...LAST_PAGE, silver_stock: [{ ...lot(1), sales_invoice_data }] });
  await open(SilverSalesReturnPage);
  await tap('Filter');
  // The stored return names sale 20, which is the second row.
  expect(ticks()).toEqual([false, true]);
  await tell('[type=checkbox]', 'change');
  await tap('Selected Items', 'Update Return');
  expect(sent('SilverSalesReturnItem')).toBe(
    '2,9,8,pcs,40,80,1,,20,4,31,2,9,8,pcs,30,60,1,19,21,4,',
  );
  await tap('Filter');
  // Unticks the row of the stored line, which leaves the 60 of the other invoice.
  await tell('[type=checkbox]', 'change', undefined, 1);
  expect([ticks(), total()]).toEqual([[true, false], '60']);
});

it('lists the customers once, even if the answer tells of more', async () => {
  api.getCustomerList = () => success({ results: [{ id: 5 }], more: true });
  await open(SalesReturnPage, false);
  const { source } = form.fixture.debugElement
    .query(By.directive(CustomerField))
    .injector.get(CustomerField);
  // The answer says there is more, yet the source reports none, so a list that goes by it asks for
  // no second page.
  expect(await firstValueFrom(source(1, ''))).toMatchObject({ results: [{ id: 5 }], more: false });
});

it('an edit whose data did not come asks for that alone, and shows it where the user is by then', async () => {
  const whole = api.getReturnInvoiceDataForEdit;
  api.getReturnInvoiceDataForEdit = () => throwError(() => new Error('time-out'));
  const sold = vi.spyOn(api, 'getSoldItemsList');
  await open(SalesReturnPage);
  await tap('Update Return', 'Filter');
  await tell('search-bar', 'typed', 'J');
  expect(lastAlert()).toBe('Server could not response. Please try later.');
  // Without the stored data nothing is saved and the sold items aren't asked for, whatever the
  // user tries in the meantime.
  expect([posted, sold.mock.calls]).toEqual([undefined, []]);
  api.getReturnInvoiceDataForEdit = whole;
  // This tap asks again and now gets the data. The user stays at the list, where the stored item
  // is ticked among the three.
  await tap('Selected Items');
  expect(ticks()).toEqual([true, false, false]);
});

it('cancelled without a page below, it opens the home of its line', async () => {
  // Stands for a history with no page to go back to.
  vi.spyOn(TestBed.inject(Navigation), 'pop').mockResolvedValue(false);
  const setRoot = vi.spyOn(TestBed.inject(Navigation), 'setRoot').mockResolvedValue();
  await open(SilverSalesReturnPage);
  await tap('Cancel');
  expect(setRoot).toHaveBeenCalledWith(pages.SilverHomePage);
});

it('silver without a price is told in the last step only, and is not saved', async () => {
  const told = (number: string) =>
    `Please enter valid price for item ( ${number} ) of invoice ( I-7)`;
  await open(SilverSalesReturnPage);
  await tap('Filter', 'S3');
  await setPrice(1, '');
  await tap('S3', 'S3');
  // The 80 is S1 alone, 2 pieces at 40; S3 adds nothing even after it was ticked again. In this
  // step no alert tells of it.
  expect([total(), lastAlert()]).toEqual(['80', undefined]);
  await tap('Selected Items');
  await setPrice(0, '0');
  // The alert can come later than `settle` waits, so it is polled for.
  await expect.poll(lastAlert).toBe(told('S1'));
  expect(total()).toBe('0');
  await tap('Update Return');
  // S3 still has no price, which stops the save: no fields were posted.
  expect([posted, lastAlert()]).toEqual([undefined, told('S3')]);

  await setPrice(0, '45');
  await setPrice(1, '2.25');
  await tap('Update Return');
  expect(sent('SilverSalesReturn[')).toBe('2024-03-05,,5,98,30');
  // The amounts follow the typed prices for 2 pieces each: 45 gives 90 and 2.25 gives 4.5. S1
  // keeps its stored id 31, while S3 is new and ends with an empty one.
  expect(sent('SilverSalesReturnItem')).toBe(
    '2,9,8,pcs,45,90,1,,20,4,31,2,9,8,pcs,2.25,4.5,3,13,20,4,',
  );
});

/*
 * Opens the detail pages of jewellery, silver and gems with the parameters that their openers
 * pass, and checks which controls appear and what they do. The servers' answers are replaced by
 * fixed records, while carts and picks are the real ones. Successes, failures and the closing of a
 * page are written to `told` in the order in which they happen, so a test can check that order as
 * well. An item arrives either ready in `itemDetail` or through a request made when the page is
 * entered.
 */
import { TestBed } from '@angular/core/testing';
import { of, Subject, throwError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { AnswerEnvelope } from '../../api/records';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { AppEvents } from '../../core/events';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation, type PageRef } from '../../core/pages/navigation';
import { pages } from '../../pages';
import { providers } from '../../providers';
import { openPage } from '../../testing';
import type { StockDetailParams } from '../stock-kind';

const ring = { JewelleryStock: { id: 7, stock_no: 'J7', status: 1, ref_id: 70 } };
const anklet = { SilverStock: { id: 8, stock_no: 'S8', status: 1 } };
const ruby = {
  GemsStock: { id: 9, sku_no: 'G9' },
  ...{ Stone: {}, Shape: {}, Size: {}, Cut: {}, Color: {}, Quality: {}, Origin: {} },
};
/**
 * Two photographs, so that a test can tell whether the first was taken.
 */
const gallery_data = [{ main_url: '1' }, { main_url: '2' }];
/**
 * The clone keeps a page from changing the records that the tests share. It also means that a
 * loaded record equals its original but is never the same object.
 */
const found = (record: object) =>
  of({ response: 'success', stock_data: structuredClone(record), gallery_data });

/** What the user is told, and that the page has gone. */
let told: string[];

beforeEach(() => {
  localStorage.clear();
  TestBed.configureTestingModule({ providers });
  told = [];
  // `void` drops the number that push returns, so the promise resolves with nothing, as a dialog
  // without a result would.
  const tell = (what: string) => () => Promise.resolve(void told.push(what));
  const dialogs = TestBed.inject(Dialogs);
  vi.spyOn(dialogs, 'success').mockImplementation(tell('success'));
  vi.spyOn(dialogs, 'failure').mockImplementation(tell('failure'));
  vi.spyOn(dialogs, 'toast').mockResolvedValue({} as HTMLIonToastElement);
  // Questions are answered with yes unless a test says otherwise.
  vi.spyOn(dialogs, 'ask').mockResolvedValue(true);
  // Resolving with true says that a page was popped, so the detail does not go on to close itself
  // as a modal.
  vi.spyOn(TestBed.inject(Navigation), 'pop').mockImplementation(async () => {
    await tell('gone')();
    return true;
  });
  vi.spyOn(jewellery(), 'getStockItemDetail').mockImplementation(() => found(ring) as never);
  const silver = TestBed.inject(SilverApiServiceProvider);
  vi.spyOn(silver, 'getStockItemDetail').mockReturnValue(found(anklet) as never);
});

/**
 * Looked up at each call, since each test has a new injector. The hook above may use it because
 * hooks run only after the whole module has been evaluated.
 */
const jewellery = () => TestBed.inject(ApiServiceProvider);
/**
 * The list that the pages share with the forms: what one page adds, the next one finds.
 */
const picks = () => TestBed.inject(ProSpecificLib).currentAddedIvoiceItems;

async function open(page: PageRef, params: StockDetailParams) {
  const { fixture, element, all, enter, click } = await openPage(await page(), params);
  const parts = () => all('ion-title, ion-button, header > button');
  // A label goes before the text. A control that has neither stands as '×', which is how the cross
  // shows up in the lists below.
  const nameOf = (part: HTMLElement) =>
    part.getAttribute('aria-label') ?? (part.textContent.trim() || '×');
  return {
    element,
    enter,
    // Destroying the fixture stands for the user leaving: from then on the page's DestroyRef
    // counts as destroyed.
    leave: () => {
      fixture.destroy();
    },
    /** Titles and buttons, from top to bottom. */
    controls: () => parts().map(nameOf),
    // Looks for the exact name among the controls shown at that moment, so a button whose text has
    // changed must be tapped by its new one.
    tap: (name: string) => click(parts().find(part => nameOf(part) === name)),
  };
}

/**
 * An item opened from a form's lines. The rows that use it also pass the record, so the page shows
 * it at once and requests nothing.
 */
const pick = { isForAddEdit: true, receiptItemDetail: true };
/**
 * An item that is only looked at: viewdetailModel takes away the button at the foot.
 */
const view: StockDetailParams = { parent: 'Active', stockType: 'all', viewdetailModel: true };

// Each row has the opener, the page, its parameters and the controls from top to bottom. The carts
// are empty here, so the cart button, which needs a count above 0, is in none of the lists. The
// button at the foot comes last: it adds to the cart, or to the invoice when isForAddEdit is set.
it.each<[string, PageRef, StockDetailParams, string]>([
  [
    'active stock',
    pages.ActiveStockItemDetailPage,
    { parent: 'Active', stockType: 'active' },
    'STOCK DETAIL, History, Add To Cart',
  ],
  [
    'all stock',
    pages.ActiveStockItemDetailPage,
    { parent: 'Active', stockType: 'all' },
    'STOCK DETAIL, Update Status, History, Add To Cart',
  ],
  [
    "a form's list",
    pages.ActiveStockItemDetailPage,
    { parent: 'Active', isForAddEdit: true, stockType: 'all' },
    'STOCK DETAIL, History, Add To Invoice',
  ],
  [
    'a form',
    pages.ActiveStockItemDetailPage,
    { itemDetail: { stock_data: ring }, ...pick },
    '×, ITEM DETAIL, Add Item, History',
  ],
  [
    'a document',
    pages.ActiveStockItemDetailPage,
    view,
    'STOCK DETAIL, ×, ITEM DETAIL, Update Status, History',
  ],
  [
    'the approvals',
    pages.ActiveStockItemDetailPage,
    { parent: 'Pending', stockType: 'onApproval' },
    'STOCK DETAIL, History, Return Stock',
  ],
  ['a document of silver', pages.ActiveSilverStockItemDetailPage, view, '×, ITEM DETAIL, History'],
  [
    'a form of gems',
    pages.ActiveGemsStockDetailPage,
    { itemDetail: { stock_data: ruby }, ...pick },
    '×, ITEM DETAIL, Add Item, History',
  ],
])('offers what %s needs', async (_opener, page, params, controls) => {
  expect((await open(page, params)).controls().join(', ')).toBe(controls);
});

it('does nothing without an item, and forgets a failure once there is one', async () => {
  const request = vi.mocked(jewellery().getStockItemDetail);
  // Only the first request fails; later ones get the ring from the default answer.
  request.mockReturnValueOnce(throwError(() => new Error('lost')));
  const detail = await open(pages.ActiveStockItemDetailPage, {
    itemIdParam: 'J7',
    parent: 'Active',
    isForAddEdit: true,
  });
  const missing = 'Server could not response.';
  expect(detail.element.textContent).toContain(missing);
  // A failure that has already been reported must not also be shown as an item that doesn't exist.
  expect(detail.element.textContent).not.toContain('Stock Detail is not avilable!');
  await detail.tap('Add To Invoice');
  // The button is there without a record, but tapping it adds nothing.
  expect(picks()).toEqual([]);
  // Entering without a record loads again, which is how the page recovers from the failure.
  await detail.enter();
  await detail.enter();
  expect(detail.element.textContent).not.toContain(missing);
  expect(detail.element.textContent).toContain('J7');
  // Forgets the calls so far but keeps the answer, so the check below sees only what the next
  // entering asks for.
  request.mockClear();
  await detail.enter();
  expect(request).not.toHaveBeenCalled();
});

it('an item that the server has as an empty list is not there', async () => {
  // An empty list is truthy, so the page has to count its keys to see that there is no item.
  vi.mocked(jewellery().getStockItemDetail).mockReturnValue(found([]) as never);
  const { element } = await open(pages.ActiveStockItemDetailPage, { itemIdParam: 'J7' });
  expect(element.textContent).toContain('Stock Detail is not avilable!');
});

it('hands an item to the form once, with its first photograph', async () => {
  const params: StockDetailParams = { itemIdParam: 'J7', parent: 'Active', isForAddEdit: true };
  const first = await open(pages.ActiveStockItemDetailPage, params);
  // Both taps begin before the first has finished. Without the `singly` around the action, the
  // page could be left twice.
  await Promise.all([first.tap('Add To Invoice'), first.tap('Add To Invoice')]);
  expect(picks()).toEqual([expect.objectContaining({ ...ring, gallery: gallery_data[0] })]);
  // The second page loads its own copy of the ring, and must still recognise it among the picks.
  const second = await open(pages.ActiveStockItemDetailPage, params);
  await second.tap('Already Added To Invoice');
  expect(picks()).toHaveLength(1);
  // The first page closes once in spite of two taps. The second reports that the item is already
  // there and then closes as well.
  expect(told).toEqual(['gone', 'failure', 'gone']);
});

it('a form of gems gets back the very packet that it handed over', async () => {
  const detail = await open(pages.ActiveGemsStockDetailPage, {
    itemDetail: { stock_data: ruby },
    ...pick,
  });
  await detail.tap('Add Item');
  // toBe asks for the same object, not an equal one. That can hold because the record came in with
  // the parameters and was not cloned by an answer.
  expect(picks()[0]).toBe(ruby);
});

it.each([
  ['in_stock_n_pending', 'getStockItemDetailForSale'],
  ['in_stock', 'getStockItemDetailForPending'],
  ['all_active', 'getStockItemDetail'],
] as const)('gems picked from "%s" are looked up for their form', async (stockType, operation) => {
  // The two lookups for a form answer with a list of rows, the plain one with the record itself.
  // The page must show the packet in both cases.
  const rows = operation === 'getStockItemDetail' ? ruby : [ruby];
  const gems = TestBed.inject(GemsApiServiceProvider);
  vi.spyOn(gems, operation).mockReturnValue(found(rows) as never);
  const params: StockDetailParams = { itemIdParam: 9, parent: 'Active', isForAddEdit: true };
  const { element } = await open(pages.ActiveGemsStockDetailPage, { ...params, stockType });
  expect(element.textContent).toContain('G9');
});

it('a lost piece can not go into the cart, and one that is found again can', async () => {
  const statusList = [
    { key: '6', value: 'Lost' },
    { key: '1', value: 'Active' },
  ];
  const modal = vi.spyOn(TestBed.inject(Navigation), 'modal');
  const detail = await open(pages.ActiveStockItemDetailPage, {
    ...view,
    itemIdParam: 'J7',
    viewdetailModel: false,
  });
  // Gives undefined when there is no button, so a missing one passes for neither true nor false.
  const isDisabled = () =>
    detail.element.querySelector<HTMLButtonElement>('ion-footer ion-button')?.disabled;
  // The modal hands back the chosen key with the list of states. The page finds the word in that
  // list: '6' becomes "Lost".
  modal.mockResolvedValueOnce({ statusId: '6', statusList } as never);
  await detail.tap('Update Status');
  expect(detail.element.textContent).toContain('Lost');
  expect(isDisabled()).toBe(true);
  modal.mockResolvedValueOnce({ statusId: '1', statusList } as never);
  await detail.tap('Update Status');
  expect(detail.element.textContent).toContain('Active');
  expect(isDisabled()).toBe(false);
  await detail.tap('Add To Cart');
  // The page looks itself up in the cart by its itemIdParam, here the stock number J7 and not the
  // id 7.
  expect(detail.controls()).toContain('Remove From Cart');
});

it.each(['Pending', 'PendingReturn'] as const)(
  'a piece comes back from approval, opened as "%s"',
  async parent => {
    // Writes the event into the same list as the dialogs, which shows its place between the
    // success and the closing.
    TestBed.inject(AppEvents)
      .on('PendingReturn')
      .subscribe(({ status, id }) => told.push(`${status} ${id}`));
    const request = vi.spyOn(jewellery(), 'returnPendingItems');
    const detail = await open(pages.ActiveStockItemDetailPage, { itemIdParam: 'J7', parent });
    request.mockReturnValueOnce(throwError(() => new Error('lost')));
    await detail.tap('Return Stock');
    // After a failed return the page stays open and announces nothing, so the user can tap again.
    expect(told).toEqual([]);
    request.mockReturnValueOnce(of({ response: 'success' }));
    await detail.tap('Return Stock');
    // Index 1 is the second try, and its second argument is the list of returned items, here just
    // the ring.
    expect(request.mock.calls[1]?.[1]).toEqual([expect.objectContaining(ring)]);
    // Only a page opened as "PendingReturn" sends the event, and it does so before it closes.
    expect(told).toEqual(['success', ...(parent === 'Pending' ? [] : ['returned 7']), 'gone']);
  },
);

it('a return that is answered after its page was left closes no other page', async () => {
  // A Subject answers when the test says so, here after the page has gone.
  const answer = new Subject<AnswerEnvelope>();
  vi.spyOn(jewellery(), 'returnPendingItems').mockReturnValue(answer);
  const params: StockDetailParams = { itemIdParam: 'J7', parent: 'Pending' };
  const detail = await open(pages.ActiveStockItemDetailPage, params);
  await detail.tap('Return Stock');
  detail.leave();
  answer.next({ response: 'success' });
  // A timer runs after the promise steps that are waiting, so a late closing would be in `told` by
  // now.
  await new Promise(resolve => setTimeout(resolve));
  // The return did happen, so the user still hears of it. There is no 'gone': a pop now would
  // close whichever page is on top.
  expect(told).toEqual(['success']);
});

/*
 * Opens the stock lists of jewellery, silver and gems with their real providers, while the server
 * calls are replaced by canned answers. The table checks what each list asks for, how it is titled
 * and what its cards offer. The tests after it follow a pick for a document form, the price scale
 * of the filter, paging, and a search that overtakes a load. `beforeEach` sets the answers anew,
 * and `open` must run before the helpers that read `list`.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { of, Subject, takeUntil, type Observable } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { AnswerEnvelope } from '../../api/records';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { Dialogs } from '../../core/messages/dialogs';
import { LoaderProvider } from '../../core/messages/loader';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation, type PageRef } from '../../core/pages/navigation';
import { pages } from '../../pages';
import { providers } from '../../providers';
import { openPage, type OpenPage } from '../../testing';

const Category = { category_name: 'Ring' };
/**
 * The ring, the anklet and the ruby share the id 7, so an id alone does not tell them apart. The
 * status comes as a number here and as text in `lost`, and both have to find their word in
 * `stats_des`.
 */
const ring = { JewelleryStock: { id: 7, stock_no: 'J7', design_no: 'D-1', status: 1 }, Category };
const lost = { JewelleryStock: { id: 8, stock_no: 'J8', design_no: null, status: '6' }, Category };
const anklet = { SilverStock: { id: 7, stock_no: 'S7', status: 1 }, Design: {}, Category };
const ruby = { GemsStock: { id: 7, sku_no: 'G7', lot_no: '' }, Stone: { stone: 'Ruby' } };
const stats_des = { 1: 'Active', 6: 'Lost' };

type Ask = (
  page: number,
  filter: { in_type?: string; not_in_ids?: string },
  type: string,
  customer?: number,
) => Observable<AnswerEnvelope>;

let api: ApiServiceProvider;
let list: OpenPage;
let question: string;

const title = () => list.all('ion-title')[0]?.textContent.trim();

const answerWith =
  (answer: object): Ask =>
  (_page, { in_type, not_in_ids }, type, customer) => {
    // Writes the request down as one line, without its blank parts. A quotation for gems that has
    // the items 1 and 2 gives "all_active,Stock,not 1,2"; a plain jewellery list gives just
    // "active".
    question = [type, in_type, customer, not_in_ids && `not ${not_in_ids}`].filter(Boolean).join();
    // A fresh copy for each request, because the page writes `check` and `isAdded` into the rows
    // it gets. Shared records would carry these marks into the next request or test.
    return of({ response: 'success', ...structuredClone(answer) });
  };

beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  api = TestBed.inject(ApiServiceProvider);
  api.getStockList = answerWith({ jewellery_stock: [ring, lost], stats_des }) as never;
  const silver = answerWith({ stock_data: [anklet] });
  TestBed.inject(SilverApiServiceProvider).getStockList = silver as never;
  TestBed.inject(GemsApiServiceProvider).getGemsStockList = answerWith({
    stock_data: [ruby],
  });
  vi.spyOn(TestBed.inject(Dialogs), 'toast').mockResolvedValue({} as HTMLIonToastElement);
});

async function open(page: PageRef, params: object = {}): Promise<void> {
  list = await openPage(await page(), params);
}

/**
 * Clicks the first match only, which on a fresh jewellery list belongs to the ring.
 */
const tap = (button: string) => list.click(list.all(button)[0]);

/** What each card offers beside the item's detail. */
const offers = () =>
  list.all('.card').map(card =>
    [...card.querySelectorAll('button:not(.cover), input, img.start')]
      .map(part => part.getAttribute('aria-label') ?? part.getAttribute('alt') ?? part.textContent)
      .map(name => name.trim())
      .join(),
  );

const FOR_SALE = 'activeNSelectCustomerPending';
/**
 * Silver asks for all its stock by naming every kind, where jewellery sends the single word "all".
 */
const ALL_SILVER = `active,pending,sold,onStockCheck,lost,broken,repair,${FOR_SALE}`;
const sale = { invoiceFilter: true, stockTypeForInvoice: FOR_SALE, customer_id: 17 };
const quotation = { invoiceFilter: true, parent: 'quotationForm', selected_StockIds: [1, 2] };

// The columns are the page, its inputs, the title, the request and the offers of each card.
// Jewellery has two cards, so its last column has two entries: in the list of all stock the lost
// piece shows its status but cannot go into the cart.
it.each([
  [pages.ActiveStockPage, {}, 'ACTIVE STOCK', 'active', ['Edit,Add to cart', 'Edit']],
  [pages.ActiveStockPage, { allStock: true }, 'ALL STOCK', 'all', ['Active,Add to cart', 'Lost']],
  [pages.ActiveStockPage, sale, 'ACTIVE STOCK & ON APPROVAL', `${FOR_SALE},17`, ['Add', 'Add']],
  [pages.ActiveSilverStockPage, {}, 'ACTIVE STOCK', 'active', ['Edit,Add to cart']],
  [pages.ActiveSilverStockPage, { allStock: true }, 'ALL STOCK', ALL_SILVER, ['Add to cart']],
  [pages.ActiveGemsStockPage, {}, 'ACTIVE STOCK', 'in_stock,Stock', ['Edit,Add to cart']],
  [pages.ActiveGemsStockPage, { allStock: true }, 'ALL STOCK', 'all_active', ['']],
  [
    pages.ActiveGemsStockPage,
    quotation,
    'ALL STOCK',
    'all_active,Stock,not 1,2',
    ['Add to invoice'],
  ],
])('%o %o lists and offers what it is opened for', async (page, params, name, asked, cards) => {
  await open(page, params);
  expect([title(), question, offers()]).toEqual([name, asked, cards]);
});

it('a pick waits for the form until it is taken back', async () => {
  const pro = TestBed.inject(ProSpecificLib);
  const alert = vi.spyOn(pro, 'showAlert').mockReturnValue();
  // Plays the detail page: it adds the record to the form's items and reports success, without
  // which `addPick` would not confirm the pick.
  vi.spyOn(TestBed.inject(Navigation), 'modal').mockImplementation((_page, params) => {
    const { itemDetail } = params as { itemDetail: { stock_data: object } };
    pro.currentAddedIvoiceItems.push(itemDetail.stock_data);
    return Promise.resolve(true as never);
  });
  pro.currentAddedIvoiceItems = [anklet]; // A form of another business has left this behind.
  // Success without a record: `addPick` must tell the user and open no detail.
  api.getStockItemDetail = () => of({ response: 'success' });
  await open(pages.ActiveStockPage, sale);
  await tap('.add');
  expect(alert).toHaveBeenCalledOnce(); // The item was sold meanwhile.
  api.getStockItemDetail = () => of({ response: 'success', stock_data: ring as never });
  await tap('.add');
  expect(pro.currentAddedIvoiceItems).toHaveLength(2);
  expect(offers()).toEqual(['Remove', 'Add']);
  await tap('.added');
  // The anklet has the same id as the ring, so taking the ring back by id alone could remove the
  // wrong item.
  expect(pro.currentAddedIvoiceItems).toEqual([anklet]);
  expect(offers()).toEqual(['Add', 'Add']);
});

it('a pick whose list was left opens nothing above the form', async () => {
  const modal = vi.spyOn(TestBed.inject(Navigation), 'modal').mockResolvedValue(undefined);
  const answer = new Subject<never>();
  api.getStockItemDetail = () => answer;
  await open(pages.ActiveStockPage, sale);
  await tap('.add');
  // Proves that the request is under way; otherwise the last check would pass even if the tap had
  // done nothing.
  expect(answer.observed).toBe(true);
  list.fixture.destroy();
  answer.next({ response: 'success', stock_data: ring } as never);
  // `addPick` goes on in promise callbacks after the answer. A timeout runs after these, so a
  // modal that opened wrongly would be seen.
  await new Promise(resolve => setTimeout(resolve));
  expect(modal).not.toHaveBeenCalled();
});

it.each([
  ['filter', () => list.press('Filter')],
  ['search', () => list.search('r')],
])('a %s that is on leaves the scale of the prices as it was', async (_, narrow) => {
  const modal = vi.spyOn(TestBed.inject(Navigation), 'modal');
  modal.mockResolvedValue({ filter: { price_upper: 2000 } } as never);
  api.getStockList = (_page, { selling_price_to, universal_search }) => {
    // Like a server that reports the highest price among the matches only: 2000 once a filter or
    // search narrows the list, 9000 for the whole.
    const max_selling_price = selling_price_to || universal_search ? 2000 : 9000;
    return of({ response: 'success', jewellery_stock: [], max_selling_price });
  };
  await open(pages.ActiveStockPage);
  await narrow();
  // Entering again loads the list while it is narrowed. The filter opened next must still get
  // 9000, or its scale would shrink to 2000.
  await list.enter();
  await list.press('Filter');
  expect(modal.mock.lastCall?.[1]).toMatchObject({ max_price: 9000 });
});

it('a next page cancels nothing, be it what the filter asks', async () => {
  const abort = vi.spyOn(api, 'abortAllHttpRequest');
  await open(pages.ActiveStockPage);
  // The one call comes from opening the list; the count must still be one after the next page.
  expect(abort).toHaveBeenCalledOnce();
  list.fixture.debugElement.query(By.css('.list-end > i')).triggerEventHandler('seen');
  await list.settle();
  // Two rows from each of two pages, which shows that the second page did arrive.
  expect(offers()).toHaveLength(4);
  expect(abort).toHaveBeenCalledOnce();
});

it('a search that overtakes the first load ends its busy indicator', async () => {
  const loader = TestBed.inject(LoaderProvider);
  const start = vi.spyOn(loader, 'startLoader').mockReturnValue();
  const stop = vi.spyOn(loader, 'stopLoader').mockReturnValue();
  const aborted = new Subject<void>();
  api.abortAllHttpRequest = () => {
    aborted.next();
  };
  let answer = new Subject<AnswerEnvelope>();
  // Each request gets its own subject, and `answer` is the latest. An abort completes the request
  // without a value, so the first load ends with no answer that could stop the indicator.
  api.getStockList = () => (answer = new Subject()).pipe(takeUntil(aborted));
  await open(pages.ActiveStockPage);
  // Forgets the start that belongs to the first load, so that only starts caused by searches
  // count.
  start.mockClear();
  await list.search('r');
  expect(stop).toHaveBeenCalledOnce();
  answer.next({ response: 'success' });
  await list.settle();
  await list.search('ri');
  expect(start).not.toHaveBeenCalled();
});

/*
 * Runs the cart pages of jewellery, silver and gems against the real cart store, with navigation,
 * loader and dialogs replaced by spies. A test fills the carts first and then enters a page,
 * because a page reads its entries on entering and writes them back completed. What the page then
 * opens is collected as text in `opened`, and the stored entries are read from the same `carts`
 * that the page uses.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { GemsRecord } from '../../api/gems/records';
import type { JewelleryRecord } from '../../api/jewellery/records';
import type { SilverRecord } from '../../api/silver/records';
import { Dialogs } from '../../core/messages/dialogs';
import { LoaderProvider } from '../../core/messages/loader';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation, type PageRef } from '../../core/pages/navigation';
import { MyCartProvider } from '../../goods/cart/carts';
import { pages } from '../../pages';
import { providers } from '../../providers';
import { openPage } from '../../testing';

/**
 * Turns `pages` around, so that a page reference handed to the navigation can be written down by
 * its name.
 */
const nameOf = new Map<unknown, string>(Object.entries(pages).map(([name, page]) => [page, name]));
const piece = (id: number, status: number, selling_price: number) =>
  ({
    JewelleryStock: { id, stock_no: `J${id}`, status, selling_price },
    Category: { category_name: 'Ring' },
    SubCategory: {},
  }) as JewelleryRecord;
/**
 * There are no cart_ fields here: the page has to fill them in from what is in stock.
 */
const spoons = {
  SilverStock: {
    id: 7,
    pcs: 3,
    total_gw: 2.25,
    total_nw: 2,
    price_unit: 'pcs',
    selling_per_unit: 10.5,
  },
} as SilverRecord;
const ruby = {
  GemsStock: { id: 9, stock_pcs: 2, stock_wt: 1.25, selling_price_per_cts: 1500 },
  Stone: { stone: 'Ruby' },
} as GemsRecord;
let carts: MyCartProvider;
let opened: string[];

beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  carts = TestBed.inject(MyCartProvider);
  opened = [];
  // Both ways of opening a page write to one list, so their order can be checked too. Without
  // parameters the entry ends in "{}".
  const open = (page: PageRef, params = {}) => {
    opened.push(`${nameOf.get(page)} ${JSON.stringify(params)}`);
    return Promise.resolve();
  };
  const navigation = TestBed.inject(Navigation);
  vi.spyOn(navigation, 'setRoot').mockImplementation(open);
  vi.spyOn(navigation, 'push').mockImplementation(open);
  // The page starts the loader and leaves it to the form to end it, but no form opens here.
  vi.spyOn(TestBed.inject(LoaderProvider), 'startLoader').mockReturnValue();
});

afterEach(() => {
  localStorage.clear();
});

/**
 * A page reference is a function that loads the page, hence the call inside. `total` reads the sum
 * afresh at each call, and gives undefined while none is shown.
 */
async function enter(page: PageRef) {
  const { all, press, settle } = await openPage(await page());
  return { all, settle, tap: press, total: () => all('.sum b')[0]?.textContent };
}

it.each([
  [pages.ActiveStockCartPage, 'Create Sales Invoice', 'HomePage', 'SalesAddPage'],
  [pages.ActiveStockCartPage, 'Create Approval', 'HomePage', 'PendingAddPage'],
  [pages.ActiveSilverStockCartPage, 'QUOTATION', 'SilverHomePage', 'SilverQuotationAddPage'],
  [pages.ActiveGemsStockCartPage, 'Create Approval', 'GemsHomePage', 'MemoOutAddPage'],
])('a document begins above the home of its line (%#)', async (cart, action, home, form) => {
  carts.gems.add(ruby);
  // This one record has both a SilverStock and a JewelleryStock part, the latter with status 1.
  carts.silver.add({ ...spoons, ...piece(1, 1, 900) });
  // The first question is answered with no, so the first tap must open nothing.
  const ask = vi.spyOn(TestBed.inject(Dialogs), 'ask').mockResolvedValueOnce(false);
  const { tap } = await enter(cart);
  await tap(action);
  expect(opened).toEqual([]);
  ask.mockResolvedValueOnce(true);
  await tap(action);
  // The home becomes the root before the form is pushed; the other way round, setRoot would
  // replace the form.
  expect(opened).toEqual([`${home} {}`, `${form} {"isFromCart":true}`]);
});

it('jewellery that is sold can only be quoted, what is lent can also be sold', async () => {
  const showAlert = vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  const ask = vi.spyOn(TestBed.inject(Dialogs), 'ask').mockResolvedValue(false);
  // Status 4 counts for neither an invoice nor an approval, so both would take 0 entries.
  carts.jewellery.add(piece(1, 4, 900));
  const sold = await enter(pages.ActiveStockCartPage);
  // The number in brackets is how many entries the form would take.
  await sold.tap('Create Sales Invoice (0)');
  expect(showAlert.mock.lastCall?.[1]).toBe('Please add active or approval items for Invoice.');
  carts.jewellery.add(piece(2, 3, 900));
  // The page is entered again because it reads the cart only on entering. Status 3 counts for an
  // invoice but still not for an approval.
  const lent = await enter(pages.ActiveStockCartPage);
  await lent.tap('Create Approval (0)');
  expect(showAlert.mock.lastCall?.[1]).toBe('Please add ative items for Approval.');
  // With nothing to take, the user gets the message in place of the question.
  expect(ask).not.toHaveBeenCalled();
  await lent.tap('Create Sales Invoice (1)');
  await lent.tap('Create Quotation (All)');
  // One question for the invoice and one for the quotation, which takes all entries whatever their
  // status.
  expect(ask).toHaveBeenCalledTimes(2);
});

it('documents take all that is in stock, unless the user has said how much', async () => {
  carts.silver.add(spoons);
  const silver = await enter(pages.ActiveSilverStockCartPage);
  // Priced by the piece: 10.5 × 3 = 31.5. By the gram it would be 23.63.
  expect(silver.total()).toContain('31.5');
  const wanted = { cart_pcs: 3, cart_gwt: 2.25, cart_nwt: 2, cart_price_pr_unit: 10.5 };
  const stored = { ...spoons.SilverStock, ...wanted, total_price_per_item: '31.5' };
  // Entering the page is enough to store the completed entry; no field has been touched.
  expect(carts.silver.items).toEqual([{ SilverStock: stored }]);

  // The user has typed a weight and emptied the pieces. Both must survive, though 1.25 and 2 are
  // in stock.
  const lessRuby = { ...ruby.GemsStock, id: 10, cart_wt: '.5', cart_pcs: '' };
  carts.gems.add({ ...ruby, GemsStock: lessRuby });
  carts.gems.add(ruby);
  const gems = await enter(pages.ActiveGemsStockCartPage);
  // 1.25 × 1500 = 1875 for the whole ruby and 0.5 × 1500 = 750 for the lesser one, together 2625.
  expect(gems.total()).toContain('2625');
  // The entry added last comes first. The typed '.5' is stored as the number 0.5, while the
  // emptied pieces stay '' and are not filled up to 2.
  expect(carts.gems.items.map(({ GemsStock }) => GemsStock)).toEqual([
    { ...ruby.GemsStock, cart_pcs: 2, cart_wt: 1.25, cart_price_pr_cts: 1500 },
    { ...lessRuby, cart_pcs: '', cart_wt: 0.5, cart_price_pr_cts: 1500 },
  ]);
});

it('the entry that is meant is deleted', async () => {
  [1, 2, 3].forEach(id => {
    carts.jewellery.add(piece(id, 1, 100 * id));
  });
  vi.spyOn(TestBed.inject(Dialogs), 'ask').mockResolvedValue(true);
  const { tap, total } = await enter(pages.ActiveStockCartPage);
  await tap('Delete');
  // The newest entry is on top, so the first Delete belongs to J3, which cost 300. J2 and J1
  // remain with 200 + 100.
  expect(carts.jewellery.keys()).toEqual(['J2', 'J1']);
  expect(total()).toContain('300');
});

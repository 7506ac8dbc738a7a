/*
 * Checks the rows that `menuRows` builds for each line of business: where they lead, in which
 * order, and which pictures they carry.
 */
import { expect, it } from 'vitest';
import type { JewelsOrGems } from './business-switch';
import { menuRows } from './menu';
import { pages } from './pages';

const nameOf = new Map<unknown, string>(Object.entries(pages).map(([name, page]) => [page, name]));

// The gems case passes 'silver' on purpose: the type of jewellery must not matter there. Its list
// is one page shorter, having no sales return.
it.each<[string, JewelsOrGems, string | undefined, string]>([
  [
    'a jewellery shop',
    'jewels',
    undefined,
    'HomePage ActiveStockPage ActiveStockPage AddStockPage SalesListPage PendingListPage QuotationListPage SalesReturnListPage PendingStockPage',
  ],
  [
    'a silver shop',
    'jewels',
    'silver',
    'SilverHomePage ActiveSilverStockPage ActiveSilverStockPage AddSilverStockPage SilverSalesListPage SilverPendingListPage SilverQuotationListPage SilverSalesReturnListPage SilverPendingReturnPage',
  ],
  [
    'gems',
    'gems',
    'silver',
    'GemsHomePage ActiveGemsStockPage ActiveGemsStockPage AddPacketStockPage GemsSalesListPage MemoOutListPage GemsQuotationListPage GemsPendingReturnPage',
  ],
])('the menu of %s leads to its own pages', (_name, business, jewelleryType, targets) => {
  const rows = menuRows(business, jewelleryType);
  expect(rows.map(row => nameOf.get(row.constractorName)).join(' ')).toBe(targets);
  // Active and all stock lead to the same page, so names alone can't tell the two rows apart; the
  // parameter does.
  expect(rows[2]).toMatchObject({ name: 'All Stock', params: { allStock: true } });
  expect(rows.at(-1)).toMatchObject({
    name: 'Approval Return',
    params: { navigateFrom: 'approvalReturn' },
  });
});

it('a marked row has the colours of its line', () => {
  // The first two rows cover both kinds of picture: the dashboard's unmarked one is shared, that
  // of the active stock lies in the business's folder.
  const icons = (business: JewelsOrGems) =>
    menuRows(business)
      .slice(0, 2)
      .map(({ icon, icon1 }) => [icon, icon1]);
  expect(icons('jewels')).toEqual([
    ['deshbord_w.png', 'jewellery/deshbord_c.png'],
    ['jewellery/active_stock_w.png', 'jewellery/active_stock_c.png'],
  ]);
  expect(icons('gems')).toEqual([
    ['deshbord_w.png', 'gems/deshbord_c.png'],
    ['gems/active_stock_w.png', 'gems/active_stock_c.png'],
  ]);
});

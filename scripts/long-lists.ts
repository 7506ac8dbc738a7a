// The long lists that `npm run measure` reads through, one row each.
import type { Page } from '@playwright/test';
import type { LongList } from './measure/long-list';
import { editFirst } from './measure/stock-form';

const menu = (page: Page) => page.locator('menu-button:visible').click();
/** A button that says more than its name. */
const tap = (name: string) => (page: Page) => page.getByRole('button', { name }).click();

async function chooseRun(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Select Stock Check' }).click();
  await page.getByRole('radio', { name: 'Quarterly audit' }).click();
}

const chooseCustomer = (name: string) => async (page: Page) => {
  await page.getByRole('button', { name: /^Customer / }).click();
  await page.getByPlaceholder('Search Customer Name').fill(name);
  await page.locator('ion-modal').getByRole('button', { name }).click();
};

const soldItems = {
  way: [menu, 'Sales Return', 'Add', chooseCustomer('Golden Lotus Exports'), 'Items'],
  card: 'return-card',
  touch: { box: 'return-card [type=checkbox]', field: 'return-card ion-input input' },
  request: /soldList|sales_return\/getStockList/,
  pages: 50,
  pageSize: 10,
  search: { input: 'invoice-add search-bar input', texts: ['-', 'e'] },
} satisfies Partial<LongList>;

const stock = {
  card: 'stock-card, packet-card',
  request: /stockList/i,
  pages: 100,
  pageSize: 20,
  search: { input: 'stock-list input', texts: ['a', 'e'] },
} satisfies Partial<LongList>;

const stillOut = {
  card: 'lent-card',
  request: /memoReturn/,
  pages: 100,
  pageSize: 20,
  search: { input: 'page-pending-return search-bar input', texts: ['a', 'e'] },
  touch: { box: 'lent-card .tick input', field: 'lent-card ion-input input' },
} satisfies Partial<LongList>;

export const longLists: LongList[] = [
  {
    name: 'Customer balances',
    house: 'jewellery',
    way: [page => page.getByRole('button', { name: 'REPORTS' }).click(), 'CUSTOMERS BALANCE VIEW'],
    card: 'customer-balance-sheet article',
    request: /customerBalanceIndex/,
    pages: 2,
    pageSize: 20,
    search: { input: 'customer-balance-sheet input', texts: ['a', 'e'] },
  },
  {
    ...stock,
    name: 'Gallery',
    house: 'jewellery',
    way: ['ACTIVE STOCK', editFirst, 'Cloud'],
    card: 'page-cloud-gallery label',
    request: /gallerySelectionRecords/,
    search: { ...stock.search, input: 'page-cloud-gallery search-bar input' },
  },
  { ...stock, name: 'Jewellery stock', house: 'jewellery', way: ['ACTIVE STOCK'] },
  { ...stock, name: 'Silver stock', house: 'silver', way: ['ACTIVE STOCK'] },
  { ...stock, name: 'Gems stock', house: 'jewellery', way: [menu, 'GEMS', 'ACTIVE STOCK'] },
  {
    name: 'Quotations',
    house: 'jewellery',
    way: [menu, 'Quotation List'],
    card: 'page-invoice article',
    request: /quotation\/index/,
    pages: 100,
    pageSize: 20,
    search: { input: 'page-invoice input', texts: ['q', 'e'] }, // Every number has a Q.
  },
  {
    ...stock,
    name: 'Jewellery on approval',
    house: 'jewellery',
    way: ['APPROVAL RETURN'],
    search: { ...stock.search, texts: ['j', 'e'] },
    touch: { box: 'stock-card input' },
  },
  { ...stillOut, name: 'Silver on approval', house: 'silver', way: ['APPROVAL RETURN'] },
  {
    ...stillOut,
    name: 'Gems on approval',
    house: 'jewellery',
    way: [menu, 'GEMS', 'APPROVAL RETURN'],
  },
  {
    ...stock,
    name: 'Silver designs',
    house: 'silver',
    way: ['CREATE QUOTATION', chooseCustomer('Amelia Clarke'), 'Items', 'Design No. List'],
    request: /getStockListFiltered/,
  },
  {
    name: 'Stock check',
    house: 'jewellery',
    way: ['STOCK CHECK', chooseRun, 'Ok', 'View Stock'],
    card: 'page-stock-check .tick-off',
    touch: { box: 'page-stock-check .tick-off input' },
    request: /stockCheckData/,
    pages: 200,
    pageSize: 10,
    search: { input: 'page-stock-check search-bar input', texts: ['a', 'e'] },
  },
  {
    name: 'Range report',
    house: 'silver',
    way: [tap('REPORTS'), tap('CATEGORY WISE SALES'), 'View Report List'],
    card: 'sold-item-card',
    request: /categoryWiseSales/,
    pages: 100,
    pageSize: 20,
    detour: ['SUMMARY REPORT', 'View Report List'],
  },
  {
    name: 'Stock evaluation',
    house: 'jewellery',
    way: [menu, 'GEMS', tap('REPORTS'), tap('STOCK EVALUATION')],
    card: 'evaluation-card',
    request: /stockEvaluation/,
    pages: 100,
    pageSize: 20,
    search: { input: 'report-list input[type=search]', texts: ['G', '1'] },
  },
  { ...soldItems, name: 'Jewellery to return', house: 'jewellery' },
  { ...soldItems, name: 'Silver to return', house: 'silver' },
];

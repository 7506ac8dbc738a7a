// The long lists that `npm run measure` reads through, one row each.
import { chooseCustomer, inTurn, tap } from '../e2e/steps';
import type { LongList } from './measure/long-list';

/**
 * The two lists of goods to return spread this and add their name and page. With satisfies, each
 * property stays known to be present; annotated as Partial<LongList>, all would be optional after
 * the spread, and a row would not fit LongList wherever that requires one. The steps in open run
 * in turn: the customer first, then Items.
 */
const soldItems = {
  open: inTurn(chooseCustomer('Golden Lotus Exports'), tap('Items')),
  card: 'return-card',
  touch: { box: 'return-card [type=checkbox]', field: 'return-card ion-input input' },
  request: /soldList|sales_return\/getStockList/,
  pages: 50,
  pageSize: 10,
  search: { input: 'invoice-add search-bar input', texts: ['-', 'e'] },
} satisfies Partial<LongList>;

/**
 * Rows spread this first, so what they set afterwards wins. That replaces search as a whole, not
 * key by key: a row that changes only its input or only its texts must spread stock.search again,
 * or it loses the other. 100 pages of 20 make 2000 rows.
 */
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

/**
 * A name is also what the argument of measure.ts is matched against, in any case and anywhere in
 * it: "stock" picks five rows here, the three stocks, Stock check and Stock evaluation, but not
 * Gallery, though that spreads stock. Renaming a row changes which arguments find it.
 */
export const longLists: LongList[] = [
  {
    name: 'Customer balances',
    on: 'CustomerBalanceSheetPage',
    card: 'customer-balance-sheet article',
    request: /customerBalanceIndex/,
    pages: 2,
    pageSize: 20,
    search: { input: 'customer-balance-sheet input', texts: ['a', 'e'] },
  },
  {
    ...stock,
    name: 'Gallery',
    on: 'CloudGalleryPage',
    card: 'page-cloud-gallery label',
    request: /gallerySelectionRecords/,
    search: { ...stock.search, input: 'page-cloud-gallery search-bar input' },
  },
  { ...stock, name: 'Jewellery stock', on: 'ActiveStockPage' },
  { ...stock, name: 'Silver stock', on: 'ActiveSilverStockPage' },
  { ...stock, name: 'Gems stock', on: 'ActiveGemsStockPage' },
  {
    name: 'Quotations',
    on: 'QuotationListPage',
    card: 'page-invoice article',
    request: /quotation\/index/,
    pages: 100,
    pageSize: 20,
    search: { input: 'page-invoice input', texts: ['q', 'e'] }, // Every number has a Q.
  },
  {
    ...stock,
    name: 'Jewellery on approval',
    on: 'PendingStockPage',
    search: { ...stock.search, texts: ['j', 'e'] },
    touch: { box: 'stock-card input' },
  },
  { ...stillOut, name: 'Silver on approval', on: 'SilverPendingReturnPage' },
  {
    ...stillOut,
    name: 'Gems on approval',
    on: 'GemsPendingReturnPage',
  },
  {
    ...stock,
    name: 'Silver designs',
    on: 'SilverDesignStockPage',
    request: /getStockListFiltered/,
  },
  {
    name: 'Stock check',
    on: 'StockCheckPage',
    card: 'page-stock-check .tick-off',
    touch: { box: 'page-stock-check .tick-off input' },
    request: /stockCheckData/,
    pages: 200,
    pageSize: 10,
    search: { input: 'page-stock-check search-bar input', texts: ['a', 'e'] },
  },
  {
    name: 'Range report',
    on: 'SilverCategoryWiseSalesPage',
    open: tap('View Report List'),
    card: 'sold-item-card',
    request: /categoryWiseSales/,
    pages: 100,
    pageSize: 20,
    detour: ['SUMMARY REPORT', 'View Report List'],
  },
  {
    name: 'Stock evaluation',
    on: 'GemsStockEvaluationPage',
    card: 'evaluation-card',
    request: /stockEvaluation/,
    pages: 100,
    pageSize: 20,
    search: { input: 'report-list input[type=search]', texts: ['G', '1'] },
  },
  { ...soldItems, name: 'Jewellery to return', on: 'SalesReturnPage' },
  { ...soldItems, name: 'Silver to return', on: 'SilverSalesReturnPage' },
];

/*
 * Checks, without a server, which request each method of the silver provider makes. A case names a
 * method, gives its arguments and spells out the expected request: verb, path, query or form
 * fields, and then the words silent and cancellable where they apply. Many of the named methods
 * are inherited and get their silver paths from the provider's `at`, so these cases also guard
 * that table. The fixtures at the top are shared by several cases, so changing one value means
 * changing each expected text that contains it.
 */
import { companyCases } from '../company/cases';
import { testRequests } from '../request-cases';
import { SilverApiServiceProvider } from './silver-api-service';

/**
 * Both values need escaping, which makes the encoding visible in the expected queries: the comma
 * of `3,4` becomes `3%2C4` and the space of `R 7` becomes `R%207`, not a plus sign. The two ranges
 * below spread this object, and so does the case of `getPendingItemsList`, which adds due dates
 * under names of its own.
 */
const search = { customer_id: '3,4', general_search: 'R 7' };
/**
 * One end of the range is filled and the other is blank. The blank end is still sent, as
 * `end_date=`, so a list method must not drop empty filter fields. The month has no leading zero,
 * and `2024-3-05` has to arrive exactly as written, which shows that the date is not reformatted
 * on its way. Sales and quotations are both listed with this range.
 */
const range = { ...search, start_date: '2024-3-05', end_date: '' };
/**
 * The same dates under the names of a due date filter. `getPendingList` sends them under these
 * names, while `getSalesReturnInvoices` takes the same filter and has to rename them:
 * `start_due_date` goes out as `start_date`, and `end_due_date` as `end_date`. Using one fixture
 * for both cases makes that difference visible.
 */
const dueRange = { ...search, start_due_date: '2024-3-05', end_due_date: '' };
/**
 * Only `metal_id` is filled, yet the expected queries carry each of these fields, the blank ones
 * as a bare `name=`. The queries put the metal fields before the categories, although they stand
 * after them here, so the order comes from the provider's picking and not from this object.
 * `not_in_ids` is left out on purpose of the check: it must appear as `not_in_ids=` even when the
 * filter has no such field.
 */
const noFacets = {
  universal_search: '',
  category_id: '',
  sub_category_id: '',
  metal_id: '1,2',
  metal_color_id: '',
  metal_purity_id: '',
};
/**
 * Only the range by piece has numbers, so the two cases of `getStockList` can tell which pair was
 * read. With `price_unit` as `all` the range by weight is taken, and both price fields go out
 * blank. With `pcs` the same object yields `selling_price_from_per_unit=100` and
 * `selling_price_to_per_unit=500`. `as const` keeps `all` a literal type, where a plain object
 * would widen it to a string.
 */
const filter = {
  ...noFacets,
  price_unit: 'all',
  pcs_wise_selling_price_from: 100,
  pcs_wise_selling_price_to: 500,
  wt_wise_selling_price_from: '',
  wt_wise_selling_price_to: '',
} as const;
/**
 * Shared by the cases for the four PDF requests and the Excel one. They all expect the same query,
 * `invoice_no=S12&type=download`, so what sets them apart is the path. `as const` keeps `download`
 * from widening to a string.
 */
const file = { invoice_no: 'S12', type: 'download' } as const;
/**
 * An item line as a form holds it, used for sales and approvals alike. Figures come both as text
 * and as numbers, and each must be posted as it stands: `'20.50'` keeps its last zero and `19`
 * stays `19`. The names change on the way: `issued_gw_per_pcs` is posted as `gwt`, and
 * `selling_total` as `value`. Nothing is recalculated, for the second line of the sale switches
 * `price_unit` to `pcs` and still posts 205.
 */
const issued = {
  id: 1,
  issued_pcs: 2,
  issued_gw_per_pcs: '20.50',
  issued_nw_per_pcs: 19,
  price_unit: 'gwt',
  selling_per_unit: '10.00',
  selling_total: 205,
} as const;
/**
 * The head of a sale, without its lines, terms, taxes and id, which the case adds. Each field here
 * is posted under `SilverJewellerySale[...]` by its own name, including zeros and the blank
 * `remarks`: a 0 must arrive as `0` and not be taken for a missing value. The added lists must not
 * turn up among the head's fields, as they are posted under names of their own.
 */
const sale = {
  date: '2024-3-05',
  customer_id: 7,
  currency_code: 'INR',
  rate: 1,
  discount_per: 0,
  discount_amt: 0,
  shipping_amt: 0,
  grand_total: 410,
  payable_amount: 410,
  total_amount_paid: 0,
  total_amount_due: 410,
  remarks: '',
};
/**
 * One payment term, with the short names that the form uses. They are posted under others: `days`
 * as `term_days`, `percnt` as `terms_per`, `amt` as `amount` and `paidAmt` as `paid_amount`. The
 * case adds `customer_terms_id` but no `id`, so the expected row ends with a blank `id`, which
 * must be sent all the same.
 */
const term = { days: 15, percnt: 100, amt: 410, paidAmt: 10, payment_method: 'cash' };
/**
 * The sale gets this tax twice, and the second copy has id 2 and `isChecked`. Only the checked one
 * may be posted. Since rate and amount are the same in both, `tax_id` 2 is what proves that the
 * right one went out. The tax's own id is posted as `tax_id`; the row's `id` is a separate field
 * and is blank here. The name `GST` is not posted at all.
 */
const tax = { id: 1, tax: 'GST', tax_per: 3, tax_amt: 9 };

// The company cases run against this provider too, ahead of its own. In the form texts, names
// ending in `[]` repeat once per row, and the rows are matched by position, so a row must post its
// blanks as well: Ruby has id 8 and Opal has none, which gives the ids `8` and blank. Blank
// customers differ by method: `getStockList` leaves `customer_id` out, while `getSalesItemDetail`
// sends `customer_id=`. In the sale, only the line with `salse_it` posts `yes` and its approval
// lines `31,32`; the other posts `no` and a blank.
testRequests(SilverApiServiceProvider, [
  ...companyCases,
  [
    'getStockList',
    [1, filter, 'active', ''],
    `GET /sj/stockListApi.json?page=1&metal_id=1%2C2&metal_color_id=&metal_purity_id=&category_id=&sub_category_id=&price_unit=all&selling_price_from_per_unit=&selling_price_to_per_unit=&universal_search=&not_in_ids=&type=active&limit=
     silent cancellable`,
  ],
  [
    'getStockList',
    [1, { ...filter, price_unit: 'pcs', not_in_ids: '8,9' }, 'activeNSelectCustomerPending', 42],
    `GET /sj/stockListApi.json?page=1&metal_id=1%2C2&metal_color_id=&metal_purity_id=&category_id=&sub_category_id=&price_unit=pcs&selling_price_from_per_unit=100&selling_price_to_per_unit=500&universal_search=&not_in_ids=8%2C9&type=activeNSelectCustomerPending&limit=&customer_id=42
     silent cancellable`,
  ],
  ['getStockItemDetail', ['A1'], 'GET /sj/stockDetail.json?stock_no=A1 silent'],
  ['getJewelItemHistory', [5, 2], 'GET /sj/history.json?stock_id=5&page=2 silent'],
  ['getStockStatusData', [5], 'GET /sj/history.json?stock_id=5'],
  ['getStockDataByIdForUpdate', ['A1'], 'GET /sj/add.json?stock_no=A1'],
  ['getStockDataByDesing_no', ['D/1'], 'GET /design/getDesignData.json?design_no=D%2F1'],
  [
    'uploadProduct',
    [
      { design_no: 'D1', id: 5 },
      [
        { stone: 'Ruby', wt: '1.5', psc: 2, id: 8 },
        { stone: 'Opal', wt: 1, psc: '' },
      ],
    ],
    `POST /sj/add.json SilverStock[design_no]=D1 SilverStock[id]=5
     SilverStockStone[stone_name][]=Ruby SilverStockStone[wt][]=1.5 SilverStockStone[pcs][]=2
     SilverStockStone[id][]=8
     SilverStockStone[stone_name][]=Opal SilverStockStone[wt][]=1 SilverStockStone[pcs][]=
     SilverStockStone[id][]=`,
  ],
  ['getDesignNoList', [1, null], 'GET /design/select2List.json?page=1&need_paging=yes cancellable'],
  [
    'getDesignList_ForQuotation',
    [2, { ...noFacets, selling_price_from: 10, selling_price_to: '' }],
    `GET /sj/quotation/getStockListFiltered.json?page=2&metal_id=1%2C2&metal_color_id=&metal_purity_id=&category_id=&sub_category_id=&selling_price_from=10&selling_price_to=&universal_search=&not_in_ids=&limit=
     silent cancellable`,
  ],
  [
    'getQuotationDesignNo_List',
    [1, 'D', [3, 4]],
    'GET /sj/quotation/toQuotationList.json?page=1&need_paging=yes&notInvalues=3%2C4&q=D',
  ],
  [
    'getQuotationItemDetail',
    [9, 'design_id'],
    'GET /sj/quotation/stockDetail.json?design_id=9 silent',
  ],
  [
    'getQuotationItemDetail',
    ['B9', 'barcode'],
    'GET /sj/quotation/scanBarcode.json?barcode_value=B9 silent',
  ],

  [
    'getSalesList',
    [1, range],
    `GET /sj/sales/index.json?page=1&customer_id=3%2C4&start_date=2024-3-05&end_date=&general_search=R%207&limit=
     silent cancellable`,
  ],
  ['getInvoicePdf', [file], 'GET /sj/sales/pdfView.json?invoice_no=S12&type=download'],
  ['cancelInvoice', ['S12'], 'GET /sj/sales/deactivate.json?invoice_no=S12'],
  ['getSalesDetail', ['S12'], 'GET /sj/sales/view.json?invoice_no=S12 silent'],
  ['getBasicDetalForNewSales', [], 'GET /sj/sales/add.json'],
  ['getInoiceDataForEdit', ['S12'], 'GET /sj/sales/add.json?invoice_no=S12'],
  [
    'saveNewSales',
    [
      {
        ...sale,
        SilverJewellerySaleItem: [
          { SilverStock: issued },
          {
            SilverStock: {
              ...issued,
              id: 2,
              price_unit: 'pcs',
              salse_it: true,
              is_on_memo: 1,
              memo_issued_item_ids: '31,32',
            },
            id: 21,
          },
        ],
        SilverJewellerySaleDue: [{ ...term, customer_terms_id: 5 }],
        SilverJewellerySaleTax: [{ Tax: tax }, { Tax: { ...tax, id: 2, isChecked: 1 } }],
        id: '',
      },
    ],
    `POST /sj/sales/add.json
     SilverJewellerySale[date]=2024-3-05 SilverJewellerySale[customer_id]=7
     SilverJewellerySale[currency_code]=INR SilverJewellerySale[rate]=1
     SilverJewellerySale[discount_per]=0 SilverJewellerySale[discount_amt]=0
     SilverJewellerySale[shipping_amt]=0 SilverJewellerySale[grand_total]=410
     SilverJewellerySale[payable_amount]=410 SilverJewellerySale[total_amount_paid]=0
     SilverJewellerySale[total_amount_due]=410 SilverJewellerySale[remarks]=
     SilverJewellerySale[id]=
     SilverJewellerySoldItem[silver_stock_id][]=1 SilverJewellerySoldItem[pcs][]=2
     SilverJewellerySoldItem[gwt][]=20.50 SilverJewellerySoldItem[nwt][]=19
     SilverJewellerySoldItem[price_unit][]=gwt SilverJewellerySoldItem[memo_sale_checkbox][]=no
     SilverJewellerySoldItem[memo_issued_item_ids][]= SilverJewellerySoldItem[value][]=205
     SilverJewellerySoldItem[price_per_unit][]=10.00 SilverJewellerySoldItem[status][]=1
     SilverJewellerySoldItem[id][]=
     SilverJewellerySoldItem[silver_stock_id][]=2 SilverJewellerySoldItem[pcs][]=2
     SilverJewellerySoldItem[gwt][]=20.50 SilverJewellerySoldItem[nwt][]=19
     SilverJewellerySoldItem[price_unit][]=pcs SilverJewellerySoldItem[memo_sale_checkbox][]=yes
     SilverJewellerySoldItem[memo_issued_item_ids][]=31,32
     SilverJewellerySoldItem[value][]=205
     SilverJewellerySoldItem[price_per_unit][]=10.00 SilverJewellerySoldItem[status][]=1
     SilverJewellerySoldItem[id][]=21
     SilverJewellerySaleDue[term_days][]=15 SilverJewellerySaleDue[terms_per][]=100
     SilverJewellerySaleDue[amount][]=410 SilverJewellerySaleDue[paid_amount][]=10
     SilverJewellerySaleDue[payment_method][]=cash
     SilverJewellerySaleDue[customer_terms_id][]=5 SilverJewellerySaleDue[id][]=
     SilverJewellerySaleTax[tax_per][]=3 SilverJewellerySaleTax[tax_amt][]=9
     SilverJewellerySaleTax[tax_id][]=2 SilverJewellerySaleTax[id][]=`,
  ],
  [
    'getSalesStockNo_List',
    [1, null, [3, 4], 7],
    'GET /sj/sales/toSaleList.json?page=1&need_paging=yes&notInvalues=3%2C4&customer_id=7',
  ],
  [
    'getSalesItemDetail',
    [9, 'id', 7],
    'GET /sj/sales/stockDetail.json?silver_stock_id=9&customer_id=7 silent',
  ],
  [
    'getSalesItemDetail',
    ['B9', 'barcode', ''],
    'GET /sj/sales/stockDetail.json?barcode=B9&customer_id= silent',
  ],
  ['getPaymentInfo', ['S12'], 'GET /sj/sales/receivePayment.json?invoice_no=S12'],
  [
    'sendPaymentInfo',
    [
      'S12',
      {
        currency_code: 'INR',
        exchange_rate: '1',
        payment_method: 'card',
        payment_type: 'dr',
        amount_in_currency: '5',
        amount_in_base: '5',
        description: '',
        silver_jewellery_sale_id: 12,
      },
    ],
    `POST /sj/sales/receivePayment.json?invoice_no=S12
     SalesPayment[currency_code]=INR SalesPayment[exchange_rate]=1
     SalesPayment[payment_method]=card SalesPayment[payment_type]=dr
     SalesPayment[amount_in_currency]=5 SalesPayment[amount_in_base]=5
     SalesPayment[description]= SalesPayment[silver_jewellery_sale_id]=12`,
  ],

  [
    'getPendingList',
    [1, dueRange],
    `GET /sj/memo_issue/index.json?page=1&customer_id=3%2C4&start_due_date=2024-3-05&end_due_date=&general_search=R%207&limit=
     silent cancellable`,
  ],
  ['getPendingPdf', [file], 'GET /sj/memo_issue/pdfView.json?invoice_no=S12&type=download'],
  ['getPendingDetail', ['M1'], 'GET /sj/memo_issue/view.json?invoice_no=M1 silent'],
  ['cancelPending', ['M1'], 'GET /sj/memo_issue/deactivate.json?invoice_no=M1'],
  ['getBasicDetalForNewPending', [], 'GET /sj/memo_issue/add.json'],
  ['getPendingDataForEdit', ['M1'], 'GET /sj/memo_issue/add.json?invoice_no=M1'],
  [
    'saveNewPending',
    [
      {
        date: '2024-3-05',
        due_date: '2024-3-15',
        due_days: 10,
        customer_name: 'Rao',
        phone_no: '99',
        currency_code: 'INR',
        rate: 1,
        remarks: '',
        JewellerySaleItem: [{ SilverStock: issued, id: 21 }],
        id: 5,
        invoice_no: 'M1',
        location_id: 2,
      },
    ],
    `POST /sj/memo_issue/add.json
     SilverMemoIssue[date]=2024-3-05 SilverMemoIssue[due_date]=2024-3-15
     SilverMemoIssue[due_days]=10 SilverMemoIssue[customer_name]=Rao SilverMemoIssue[phone_no]=99
     SilverMemoIssue[currency_code]=INR SilverMemoIssue[rate]=1 SilverMemoIssue[remarks]=
     SilverMemoIssue[id]=5 SilverMemoIssue[invoice_no]=M1 SilverMemoIssue[location_id]=2
     SilverMemoIssuedItem[pcs][]=2 SilverMemoIssuedItem[gwt][]=20.50
     SilverMemoIssuedItem[nwt][]=19 SilverMemoIssuedItem[price_unit][]=gwt
     SilverMemoIssuedItem[value][]=205 SilverMemoIssuedItem[price_per_unit][]=10.00
     SilverMemoIssuedItem[silver_stock_id][]=1 SilverMemoIssuedItem[id][]=21`,
  ],
  [
    'getPendingStockNo_List',
    [1, 'A', []],
    'GET /sj/memo_issue/toMemoList.json?page=1&need_paging=yes&notInvalues=&q=A',
  ],
  ['getPendingItemDetail', [9, 'id'], 'GET /sj/memo_issue/stockDetail.json?stock_id=9 silent'],
  [
    'getPendingItemsList',
    [1, { ...search, due_date_start: '2024-3-05', due_date_end: '2024-3-31' }],
    'GET /sj/memo_issue/memoReturn.json?page=1&customer_id=3%2C4&date_from=2024-3-05&date_to=2024-3-31&general_search=R%207&limit= silent',
  ],
  [
    'returnPendingItems',
    [
      [
        { silver_memo_issued_item_id: 31, return_gwt: '5.5', return_nwt: 5, return_pcs: 1 },
        { silver_memo_issued_item_id: 32, return_gwt: 7, return_nwt: 6, return_pcs: 2 },
      ],
    ],
    `POST /sj/memo_issue/returnMemoItem.json
     SilverMemoIssuedItem[return_pcs][]=1 SilverMemoIssuedItem[return_gwt][]=5.5
     SilverMemoIssuedItem[return_nwt][]=5 SilverMemoIssuedItem[silver_memo_issued_item_id][]=31
     SilverMemoIssuedItem[return_pcs][]=2 SilverMemoIssuedItem[return_gwt][]=7
     SilverMemoIssuedItem[return_nwt][]=6 SilverMemoIssuedItem[silver_memo_issued_item_id][]=32`,
  ],

  [
    'getQuotationList',
    [1, range],
    `GET /sj/quotation/index.json?page=1&customer_id=3%2C4&start_date=2024-3-05&end_date=&general_search=R%207&limit=
     silent cancellable`,
  ],
  ['getQuotationPdf', [file], 'GET /sj/quotation/pdfView.json?invoice_no=S12&type=download'],
  [
    'getQuotationExcel',
    [file],
    'GET /sj/quotation/excelQuotation.json?invoice_no=S12&type=download',
  ],
  ['cancelQuotation', ['Q1'], 'GET /sj/quotation/deactivate.json?invoice_no=Q1'],
  ['getQuotationDetail', ['Q1'], 'GET /sj/quotation/view.json?invoice_no=Q1 silent'],
  ['getBasicDetalForNewQuotation', [], 'GET /sj/quotation/add.json'],
  ['getQuotatoinDataForEdit', ['Q1'], 'GET /sj/quotation/add.json?invoice_no=Q1'],
  [
    'saveNewQuotation',
    [
      {
        date: '2024-3-05',
        customer_name: 'Rao',
        phone_no: '99',
        currency_code: 'INR',
        rate: 1,
        remarks: '',
        DesignItems: [
          {
            Design: {
              id: 4,
              issued_pcs: 2,
              issued_gwt: '20.50',
              issued_nwt: '19',
              price_unit: 'pcs',
              selling_per_unit: '10.00',
              selling_total: 20,
            },
          },
        ],
        id: '',
        invoice_no: '',
        location_id: '',
      },
    ],
    `POST /sj/quotation/add.json
     SilverJewelleryQuotation[date]=2024-3-05 SilverJewelleryQuotation[customer_name]=Rao
     SilverJewelleryQuotation[phone_no]=99 SilverJewelleryQuotation[currency_code]=INR
     SilverJewelleryQuotation[rate]=1 SilverJewelleryQuotation[remarks]=
     SilverJewelleryQuotation[id]= SilverJewelleryQuotation[invoice_no]=
     SilverJewelleryQuotation[location_id]=
     SilverJewelleryQuotationItem[pcs][]=2 SilverJewelleryQuotationItem[gwt][]=20.50
     SilverJewelleryQuotationItem[nwt][]=19 SilverJewelleryQuotationItem[price_unit][]=pcs
     SilverJewelleryQuotationItem[total_price][]=20
     SilverJewelleryQuotationItem[price_per_unit][]=10.00
     SilverJewelleryQuotationItem[design_id][]=4 SilverJewelleryQuotationItem[id][]=`,
  ],

  [
    'getSalesReturnInvoices',
    [1, dueRange],
    `GET /sj/sales_return/index.json?page=1&customer_id=3%2C4&start_date=2024-3-05&end_date=&general_search=R%207&limit=
     silent cancellable`,
  ],
  ['getSalesReturnPdf', [file], 'GET /sj/sales_return/pdfView.json?invoice_no=S12&type=download'],
  ['getSalesReturnInvoiceDetail', ['R1'], 'GET /sj/sales_return/view.json?invoice_no=R1 silent'],
  [
    'getSoldItemsList',
    [1, { customer_id: 7, notInvalues: '', general_search: 'A' }],
    'GET /sj/sales_return/getStockListFiltered.json?page=1&customer_id=7&not_in_ids=&universal_search=A&limit= silent',
  ],
  ['getBasicDetalForNewSalesReturn', [], 'GET /sj/sales_return/add.json'],
  ['getReturnInvoiceDataForEdit', ['R1'], 'GET /sj/sales_return/add.json?invoice_no=R1'],
  [
    'saveRetrunInvoice',
    [
      {
        date: '2024-3-05',
        remarks: '',
        customer_id: 7,
        phone_no: '99',
        SilverJewellerySoldItem: [
          {
            SilverStock: { id: 1, status: 4 },
            SilverJewellerySale: { id: 12 },
            SilverJewellerySoldItem: {
              id: 121,
              pcs: 2,
              gwt: 20.5,
              nwt: 19,
              price_unit: 'gwt',
              value_per_unit: '10',
              value_after_discount: 205,
            },
          },
        ],
        id: '',
      },
    ],
    `POST /sj/sales_return/add.json
     SilverSalesReturn[date]=2024-3-05 SilverSalesReturn[remarks]=
     SilverSalesReturn[customer_id]=7 SilverSalesReturn[phone_no]=99 SilverSalesReturn[id]=
     SilverSalesReturnItem[pcs][]=2 SilverSalesReturnItem[gwt][]=20.5
     SilverSalesReturnItem[nwt][]=19 SilverSalesReturnItem[price_unit][]=gwt
     SilverSalesReturnItem[price_per_unit][]=10 SilverSalesReturnItem[price][]=205
     SilverSalesReturnItem[silver_stock_id][]=1
     SilverSalesReturnItem[silver_jewellery_sold_item_id][]=121
     SilverSalesReturnItem[silver_jewellery_sale_id][]=12 SilverSalesReturnItem[status][]=4
     SilverSalesReturnItem[id][]=`,
  ],

  [
    'getDailySalesReport',
    [{ date: '2024-3-05', type: 'view' }, 2],
    'GET /sj/sales/dailySales.json?page=2&date=2024-3-05&type=view&limit= silent',
  ],
  [
    'getMonthlySalesReport',
    [{ month: '2024-03', type: 'excel:download' }, ''],
    'GET /sj/sales/monthlySales.json?page=&month=2024-03&type=excel%3Adownload&limit= silent',
  ],
  [
    'getCategryWiseSalesReport',
    [{ start_date: '2024-3-01', end_date: '2024-3-05', category_id: '', type: 'view' }, 1],
    'GET /sj/sales/categoryWiseSales.json?page=1&start_date=2024-3-01&end_date=2024-3-05&type=view&category_id=&limit= silent',
  ],
  ['getStockSummaryReport', ['view'], 'GET /sj/stockSummary.json?type=view silent'],
]);

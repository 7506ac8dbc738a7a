/*
 * Checks the requests that the gems service sends, as a table of calls with the text expected for
 * each. An entry gives a method's name, its arguments, and then the verb, the URL with its query,
 * the posted fields as `Model[field][place]=value`, and the words silent or cancellable where the
 * request is marked so. Query values stand percent-encoded, while posted values stand as they are.
 * The constants at the top are shared by several entries, so changing a value there means changing
 * the expected text of each entry that uses it.
 */
import { testRequests } from '../request-cases';
import { GemsApiServiceProvider } from './gems-api-service';

/**
 * Two filters that several lists share. The values are chosen to show the encoding: the comma in
 * '3,4' must arrive as %2C and the space in 'R 7' as %20, not as a plus sign. The stock list
 * spreads this object and then sets customer_id to an empty text, which works because the later
 * key wins; the query there still carries `customer_id=`. The memo return list takes the same
 * customer_id but sends it as customer_ids, so one input here proves two different query names.
 */
const search = { customer_id: '3,4', general_search: 'R 7' };
/**
 * The filter for the quotation and sales lists, which send start_date and end_date under these
 * names. The empty end_date shows that an empty text is kept and travels as `end_date=`, whereas a
 * null search text, as in the getStoneList entry, leaves its key out of the query altogether. The
 * month in 2024-3-05 has no leading zero, and the expected queries repeat it unchanged, so dates
 * are not reformatted on the way. The list of memos has due dates under other names and therefore
 * extends `search` directly.
 */
const range = { ...search, start_date: '2024-3-05', end_date: '' };
/**
 * One argument for the three PDF requests, of memos, quotations and sales, whose expected queries
 * are alike and differ in the path alone. That makes a mix-up of paths between the kinds of
 * document visible, since nothing else in the three texts could tell them apart. Without `as
 * const` the type would widen from the literal 'download' to string, which a parameter that takes
 * a fixed set of words would not accept. None of the three requests is expected to be silent,
 * unlike the lists and the detail views.
 */
const file = { invoice_no: 'G12', type: 'download' } as const;
/**
 * The amounts of one packet, used for the lines of both the memo and the sale. The value is weight
 * times price for a carat, 1.50 × 100.00 = 150; the 2 pieces do not enter into it. Weight and
 * price are texts so that the entries prove they are posted untouched: as numbers they would print
 * as 1.5 and 100. The names change on the way, selling_price to price_per_cts and value to price.
 * In the memo entry a line without an id or description still posts both, empty, at its own
 * position.
 */
const sold = { pcs: 2, wt: '1.50', selling_price: '100.00', value: 150 };
/**
 * The header of the sale that saveNewSales posts, kept apart from its lines. Its total of 300
 * matches two lines of 150 each, with no discount or shipping, and nothing paid leaves 300 due.
 * The expected body lists the header fields in the order of these keys, followed by id and
 * invoice_no, which the entry adds after the spread; a key moved here has to move there too. The
 * empty remarks and the zero amounts are expected as fields as well, so neither may be dropped as
 * having no value.
 */
const sale = {
  date: '2024-3-05',
  customer_id: 7,
  currency_code: 'INR',
  rate: 1,
  discount_per: 0,
  discount_amt: 0,
  shipping_amt: 0,
  grand_total: 300,
  total_price: 300,
  payable_amount: 300,
  total_amount_paid: 0,
  total_amount_due: 300,
  remarks: '',
};

// The saveNewSales entry covers the most rules. Its first line is no memo sale, so its '30' is not
// sent: memo_issued_item_ids goes out empty and without a position. The second is one, and sends
// 31,32 at position 1. Line ids carry no position in a sale, though they do in a memo. The payment
// term is expected with an empty payment_method although the row says cash, and the tax of amount
// '0' yields no field. In getSalesSKUno, an undefined need_paging becomes yes, while 'no' is
// passed on.
testRequests(GemsApiServiceProvider, [
  [
    'getGemsStockList',
    [
      1,
      {
        ...search,
        customer_id: '',
        stone_id: '1,2',
        shape_id: '',
        size_id: '',
        cut_id: '',
        color_id: '',
        origin_id: '',
        quality_id: '',
        certification_type: 'certified',
        selling_price_from: 10,
        selling_price_to: 500,
        in_type: 'Stock',
        not_in_ids: '',
      },
      'in_stock',
    ],
    `GET /gems_stock/getStockListFiltered.json?type=in_stock&page=1&stone_id=1%2C2&shape_id=&size_id=&cut_id=&color_id=&origin_id=&quality_id=&certification_type=certified&selling_price_to=500&selling_price_from=10&in_type=Stock&customer_id=&not_in_ids=&general_search=R%207
     silent cancellable`,
  ],
  ['getStockItemDetail', [5], 'GET /gems_stock/stockDetail.json?id=5'],
  ['getStockItemDetail', ['B5', 'barcode'], 'GET /gems_stock/stockDetail.json?barcode=B5'],
  ['getItemHistory', [5, 2], 'GET /gems_stock/history.json?id=5&page=2 silent'],
  [
    'uploadProduct',
    [
      { stone_name: 'Ruby', gallery_ids: '8,9' },
      [
        {
          lab_name: 'Lab',
          cert_no: 'C1',
          cut_name: 'Oval',
          color_name: 'Red',
          quality_name: 'AA',
          origin_name: '',
          fluorescence_name: '',
          treatment_name: '',
          description: '',
          id: 6,
        },
      ],
    ],
    `POST /gems_stock/add/Stock.json GemsStock[stone_name]=Ruby GemsStock[gallery_ids]=8,9
     CertificateDetail[lab_name][]=Lab CertificateDetail[cert_no][]=C1
     CertificateDetail[cut_name][]=Oval CertificateDetail[color_name][]=Red
     CertificateDetail[quality_name][]=AA CertificateDetail[origin_name][]=
     CertificateDetail[fluorescence_name][]= CertificateDetail[treatment_name][]=
     CertificateDetail[description][]= CertificateDetail[id][]=6`,
  ],
  ['getStockDataByIdForUpdate', [5], 'GET /gems_stock/add/Stock.json?id=5'],
  [
    'uploadImageOnCloud',
    ['data:image/png;base64,AA=='],
    'POST /gallery/uploadGallaryBase64.json file=data:image/png;base64,AA== file_view_name=',
  ],
  ['getSupplierList', [1, '', 'no'], 'GET /supplier/select2List.json?page=1&need_paging=no&q='],
  ['getShapeList', [1], 'GET /shape/select2List.json?page=1&need_paging='],
  ['getSizeList', [1, '2', 'no'], 'GET /size/select2List.json?page=1&need_paging=no&q=2'],
  ['getStoneList', [1, null, 'no'], 'GET /stone/select2List.json?page=1&need_paging=no'],
  ['getCutList', [1, '', 'no'], 'GET /cut/select2List.json?page=1&need_paging=no&q='],
  ['getColorList', [1, '', 'no'], 'GET /color/select2List.json?page=1&need_paging=no&q='],
  ['getQualityList', [1, '', 'no'], 'GET /quality/select2List.json?page=1&need_paging=no&q='],
  ['getOriginList', [1, '', 'no'], 'GET /origin/select2List.json?page=1&need_paging=no&q='],
  [
    'getFluorescenceList',
    [1, '', 'no'],
    'GET /fluorescence/select2List.json?page=1&need_paging=no&q=',
  ],
  ['getTreatmentList', [1, '', 'no'], 'GET /treatment/select2List.json?page=1&need_paging=no&q='],
  ['getLabList', [1, '', 'no'], 'GET /lab/select2List.json?page=1&need_paging=no&q='],

  [
    'getDailySalesReport',
    [{ date: '2024-3-05', type: 'view' }, 1],
    'GET /gems_sales/dailySales.json?page=1&date=2024-3-05&type=view&limit= silent',
  ],
  [
    'getMonthlySalesReport',
    [{ month: '2024-03', type: 'view' }, 1],
    'GET /gems_sales/monthlySales.json?page=1&month=2024-03&type=view&limit= silent',
  ],
  [
    'getStoneWiseSalesReport',
    [{ start_date: '', end_date: '2024-3-05', stone_id: 4, type: 'excel:download' }, ''],
    'GET /gems_sales/stoneWiseSales.json?page=&start_date=&end_date=2024-3-05&type=excel%3Adownload&stone_id=4&limit= silent',
  ],
  [
    'getStockEvaluationReport',
    [4, 'L 1', 'view', 2],
    'GET /gems_stock/stockEvaluation.json?page=2&stone_id=4&universal_search=L%201&type=view&limit= silent',
  ],
  [
    'getStockSummaryReport',
    ['pdf:download'],
    'GET /gems_stock/stockSummary.json?type=pdf%3Adownload silent',
  ],

  [
    'getPendingList',
    [1, { ...search, start_due_date: '2024-3-05', end_due_date: '2024-3-31' }],
    `GET /gems_memo_issue/index.json?page=1&customer_id=3%2C4&start_date=2024-3-05&end_date=2024-3-31&general_search=R%207&limit=
     silent cancellable`,
  ],
  ['cancelPending', ['M1'], 'GET /gems_memo_issue/deactivate.json?invoice_no=M1'],
  ['getPendingPdf', [file], 'GET /gems_memo_issue/pdfView.json?invoice_no=G12&type=download'],
  ['getPendingDetail', ['M1'], 'GET /gems_memo_issue/view.json?invoice_no=M1 silent'],
  ['getBasicDetalForNewPending', [], 'GET /gems_memo_issue/add.json'],
  ['getPendingSKUno', [2, 'A'], 'GET /gems_memo_issue/toMemoList.json?page=2&need_paging=yes&q=A'],
  [
    'getStockItemDetailForPending',
    [5, '', 'id'],
    'GET /gems_memo_issue/stockDetail.json?gems_stock_id=5&customer_id=',
  ],
  ['getStockItemDetailForPending', ['B5'], 'GET /gems_memo_issue/stockDetail.json?barcode=B5'],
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
        GemsMemoIssue: [
          { GemsStock: { id: 5 }, TempValueObject: sold, default_description: 'fine' },
          { GemsStock: { id: 6 }, TempValueObject: sold, id: 61 },
        ],
        id: '',
      },
    ],
    `POST /gems_memo_issue/add.json
     GemsMemoIssue[date]=2024-3-05 GemsMemoIssue[due_date]=2024-3-15 GemsMemoIssue[due_days]=10
     GemsMemoIssue[customer_name]=Rao GemsMemoIssue[phone_no]=99
     GemsMemoIssue[currency_code]=INR GemsMemoIssue[rate]=1 GemsMemoIssue[remarks]=
     GemsMemoIssue[id]=
     GemsMemoIssuedItem[description][0]=fine GemsMemoIssuedItem[pcs][0]=2
     GemsMemoIssuedItem[wt][0]=1.50 GemsMemoIssuedItem[price_per_cts][0]=100.00
     GemsMemoIssuedItem[price][0]=150 GemsMemoIssuedItem[gems_stock_id][0]=5
     GemsMemoIssuedItem[status][0]=1 GemsMemoIssuedItem[id][0]=
     GemsMemoIssuedItem[description][1]= GemsMemoIssuedItem[pcs][1]=2
     GemsMemoIssuedItem[wt][1]=1.50 GemsMemoIssuedItem[price_per_cts][1]=100.00
     GemsMemoIssuedItem[price][1]=150 GemsMemoIssuedItem[gems_stock_id][1]=6
     GemsMemoIssuedItem[status][1]=1 GemsMemoIssuedItem[id][1]=61`,
  ],
  ['getPendingDataForEdit', ['M1'], 'GET /gems_memo_issue/add.json?invoice_no=M1'],
  [
    'getPendingItemsList',
    [1, { ...search, stone_id: '5', due_date_start: '2024-3-05', due_date_end: '' }],
    'GET /gems_memo_issue/memoReturn.json?page=1&customer_ids=3%2C4&stone_ids=5&due_date_start=2024-3-05&due_date_end=&general_search=R%207&limit= silent',
  ],
  [
    'returnPendingItems',
    [
      [
        { gems_memo_issued_item_id: 31, return_wt: '0.5', return_pcs: 1 },
        { gems_memo_issued_item_id: 32, return_wt: 2, return_pcs: 3 },
      ],
    ],
    `POST /gems_memo_issue/returnMemoItem.json
     GemsMemoIssuedItem[return_pcs][]=1 GemsMemoIssuedItem[return_wt][]=0.5
     GemsMemoIssuedItem[gems_memo_issued_item_id][]=31
     GemsMemoIssuedItem[return_pcs][]=3 GemsMemoIssuedItem[return_wt][]=2
     GemsMemoIssuedItem[gems_memo_issued_item_id][]=32`,
  ],

  ['getBasicDetalForNewQuotation', [], 'GET /gems_quotation/add.json'],
  [
    'getQuotationSKUno',
    [1, null, [3, 4]],
    'GET /gems_quotation/toQuotationList.json?page=1&need_paging=yes&notInvalues=3%2C4',
  ],
  ['getQuotatoinDataForEdit', ['Q1'], 'GET /gems_quotation/add.json?invoice_no=Q1'],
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
        gemsQuotationItem: [
          {
            GemsStock: {
              id: 5,
              stock_pcs_input: 2,
              stock_wt_input: '1.50',
              selling_price_per_cts: '100.00',
              selling_price_total: 150,
            },
            id: 51,
          },
        ],
        id: 3,
        invoice_no: 'Q1',
      },
    ],
    `POST /gems_quotation/add.json
     GemsQuotation[date]=2024-3-05 GemsQuotation[customer_name]=Rao GemsQuotation[phone_no]=99
     GemsQuotation[currency_code]=INR GemsQuotation[rate]=1 GemsQuotation[remarks]=
     GemsQuotation[id]=3 GemsQuotation[invoice_no]=Q1
     GemsQuotationItem[pcs][]=2 GemsQuotationItem[wt][]=1.50
     GemsQuotationItem[price_per_cts][]=100.00 GemsQuotationItem[price][]=150
     GemsQuotationItem[gems_stock_id][]=5 GemsQuotationItem[id][]=51`,
  ],
  [
    'getQuotationList',
    [1, range],
    `GET /gems_quotation/index.json?page=1&customer_id=3%2C4&start_date=2024-3-05&end_date=&general_search=R%207&limit=
     silent cancellable`,
  ],
  ['getQuotationPdf', [file], 'GET /gems_quotation/pdfView.json?invoice_no=G12&type=download'],
  ['cancelQuotation', ['Q1'], 'GET /gems_quotation/deactivate.json?invoice_no=Q1'],
  ['getQuotationDetail', ['Q1'], 'GET /gems_quotation/view.json?invoice_no=Q1 silent'],

  ['getBasicDetalForNewSales', [], 'GET /gems_sales/add.json'],
  [
    'getSalesSKUno',
    [1, 'A', undefined, 7],
    'GET /gems_sales/toSaleList.json?page=1&need_paging=yes&notInvalues=&q=A&customer_id=7',
  ],
  [
    'getSalesSKUno',
    [1, null, 'no'],
    'GET /gems_sales/toSaleList.json?page=1&need_paging=no&notInvalues=',
  ],
  [
    'getStockItemDetailForSale',
    [5, 7, 'id'],
    'GET /gems_sales/stockDetail.json?gems_stock_id=5&customer_id=7',
  ],
  [
    'getStockItemDetailForSale',
    ['B5', null, 'barcode'],
    'GET /gems_sales/stockDetail.json?barcode=B5',
  ],
  ['getInoiceDataForEdit', ['G12'], 'GET /gems_sales/add.json?invoice_no=G12'],
  [
    'saveNewSales',
    [
      {
        ...sale,
        GemsSoldItem: [
          { GemsStock: { id: 5, memo_issued_item_ids: '30' }, TempValueObject: sold },
          {
            GemsStock: { id: 6, isMemoSale: true, memo_issued_item_ids: '31,32' },
            TempValueObject: sold,
            default_description: 'fine',
            id: 61,
          },
        ],
        GemsSaleDue: [
          {
            days: 15,
            percnt: 100,
            amt: 300,
            paidAmt: 10,
            payment_method: 'cash',
            customer_terms_id: 5,
            id: 71,
          },
        ],
        GemsSaleTax: [{ Tax: { id: 1, tax: 'GST', tax_per: 3, tax_amt: '0' } }],
        id: 12,
        invoice_no: 'G12',
      },
    ],
    `POST /gems_sales/add.json
     GemsSale[date]=2024-3-05 GemsSale[customer_id]=7 GemsSale[currency_code]=INR
     GemsSale[rate]=1 GemsSale[discount_per]=0 GemsSale[discount_amt]=0
     GemsSale[shipping_amt]=0 GemsSale[grand_total]=300 GemsSale[total_price]=300
     GemsSale[payable_amount]=300 GemsSale[total_amount_paid]=0 GemsSale[total_amount_due]=300
     GemsSale[remarks]= GemsSale[id]=12 GemsSale[invoice_no]=G12
     GemsSoldItem[description][0]= GemsSoldItem[pcs][0]=2 GemsSoldItem[wt][0]=1.50
     GemsSoldItem[memo_sale_checkbox][0]=no GemsSoldItem[price_per_cts][0]=100.00
     GemsSoldItem[price][0]=150 GemsSoldItem[status][0]=1 GemsSoldItem[gems_stock_id][0]=5
     GemsSoldItem[memo_issued_item_ids][]= GemsSoldItem[id][]=
     GemsSoldItem[description][1]=fine GemsSoldItem[pcs][1]=2 GemsSoldItem[wt][1]=1.50
     GemsSoldItem[memo_sale_checkbox][1]=yes GemsSoldItem[price_per_cts][1]=100.00
     GemsSoldItem[price][1]=150 GemsSoldItem[status][1]=1 GemsSoldItem[gems_stock_id][1]=6
     GemsSoldItem[memo_issued_item_ids][1]=31,32 GemsSoldItem[id][]=61
     GemsSaleDue[term_days][]=15 GemsSaleDue[terms_per][]=100 GemsSaleDue[amount][]=300
     GemsSaleDue[paid_amount][]=10 GemsSaleDue[payment_method][]=
     GemsSaleDue[customer_terms_id][]=5 GemsSaleDue[id][]=71`,
  ],
  [
    'getSalesList',
    [1, range],
    `GET /gems_sales/index.json?page=1&customer_id=3%2C4&start_date=2024-3-05&end_date=&general_search=R%207&limit=
     silent cancellable`,
  ],
  ['getInvoicePdf', [file], 'GET /gems_sales/pdfView.json?invoice_no=G12&type=download'],
  ['cancelInvoice', ['G12'], 'GET /gems_sales/deactivate.json?invoice_no=G12'],
  ['getSalesDetail', ['G12'], 'GET /gems_sales/view.json?invoice_no=G12 silent'],
  ['getPaymentInfo_Gems', ['G12'], 'GET /gems_sales/receivePayment.json?invoice_no=G12'],
  [
    'sendPaymentInfo_Gems',
    [
      'G12',
      {
        currency_code: 'INR',
        exchange_rate: '1',
        payment_method: 'cash',
        payment_type: 'cr',
        amount_in_currency: '5',
        amount_in_base: '5',
        description: 'part',
        gems_sale_id: 12,
      },
    ],
    `POST /gems_sales/receivePayment.json?invoice_no=G12
     SalesPayment[currency_code]=INR SalesPayment[exchange_rate]=1
     SalesPayment[payment_method]=cash SalesPayment[payment_type]=cr
     SalesPayment[amount_in_currency]=5 SalesPayment[amount_in_base]=5
     SalesPayment[description]=part SalesPayment[gems_sale_id]=12`,
  ],
]);

import { companyCases } from '../company/cases';
import { testRequests } from '../request-cases';
import { ApiServiceProvider } from './jewellery-api-service';

const search = { customer_id: '3,4', general_search: 'R 7&8' };
const range = { ...search, start_date: '2024-3-05', end_date: '' };
const noFilter = {
  universal_search: '',
  category_id: '',
  sub_category_id: '',
  metal_id: '',
  metal_color_id: '',
  metal_purity_id: '',
  certificate_type_id: '',
  selling_price_from: '',
  selling_price_to: '',
};
const file = { invoice_no: 'J/12', type: 'download' } as const;
const sale = {
  date: '2024-3-05',
  customer_id: 7,
  currency_code: 'INR',
  rate: 1,
  discount_per: '2',
  discount_amt: 0.5,
  shipping_amt: 0,
  grand_total: 300,
  payable_amount: '300',
  total_amount_paid: 100,
  total_amount_due: 200,
  remarks: null,
};
const approval = {
  date: '2024-3-05',
  due_date: '2024-3-15',
  due_days: 10,
  customer_name: 'Rao',
  phone_no: '99',
  currency_code: 'INR',
  rate: 1,
  remarks: '',
};
const tax = { id: 1, tax: 'GST', tax_per: 3, tax_amt: 9 };

testRequests(ApiServiceProvider, [
  ...companyCases,
  [
    'getStockList',
    [1, noFilter, 'active', ''],
    `GET /jewellery_stock/getStockListFiltered.json?page=1&metal_id=&metal_color_id=&metal_purity_id=&category_id=&sub_category_id=&certificate_type_id=&selling_price_from=&selling_price_to=&universal_search=&not_in_ids=&type=active&limit=
     silent cancellable`,
  ],
  [
    'getStockList',
    [
      2,
      { ...noFilter, metal_id: '1,2', selling_price_to: 500, not_in_ids: '9' },
      'activeNSelectCustomerPending',
      7,
    ],
    `GET /jewellery_stock/getStockListFiltered.json?page=2&metal_id=1%2C2&metal_color_id=&metal_purity_id=&category_id=&sub_category_id=&certificate_type_id=&selling_price_from=&selling_price_to=500&universal_search=&not_in_ids=9&type=activeNSelectCustomerPending&limit=&customer_id=7
     silent cancellable`,
  ],
  [
    'getStockList',
    [1, { ...noFilter, customer_id: '' }, 'pending'],
    `GET /jewellery_stock/getStockListFiltered.json?page=1&metal_id=&metal_color_id=&metal_purity_id=&category_id=&sub_category_id=&certificate_type_id=&selling_price_from=&selling_price_to=&universal_search=&not_in_ids=&type=pending&limit=&customer_id=
     silent cancellable`,
  ],
  ['getStockItemDetail', ['A1'], 'GET /jewellery_stock/stockDetail.json?stock_no=A1 silent'],
  ['getJewelItemHistory', ['A1', 2], 'GET /jewellery_stock/history.json?stock_no=A1&page=2 silent'],
  ['getStockStatusData', ['A1'], 'GET /jewellery_stock/updateStatus.json?stock_no=A1'],
  [
    'updateStockStatus',
    [{ update_status: 6, remarks: 'gone' }, 'A 1'],
    `POST /jewellery_stock/updateStatus.json?stock_no=A%201
     JewelleryStock[update_status]=6 JewelleryStock[remarks]=gone`,
  ],
  [
    'uploadProduct',
    [
      { design_no: 'D1', id: '' },
      [
        { stone: 'Ruby', wt: '1.5', psc: 2, id: 8 },
        { stone: 'Opal', wt: 1, psc: '' },
      ],
      [{ lot_id: 31, wt: 0.5, psc: 1 }],
    ],
    `POST /jewellery_stock/add.json JewelleryStock[design_no]=D1 JewelleryStock[id]=
     JewelleryStone[stone_name][0]=Ruby JewelleryStone[gems_stock_id][0]=
     JewelleryStone[wt][0]=1.5 JewelleryStone[pcs][0]=2 JewelleryStone[id][0]=8
     JewelleryStone[stone_name][1]=Opal JewelleryStone[gems_stock_id][1]=
     JewelleryStone[wt][1]=1 JewelleryStone[pcs][1]= JewelleryStone[id][1]=
     JewelleryStone[stone_name][2]= JewelleryStone[gems_stock_id][2]=31
     JewelleryStone[wt][2]=0.5 JewelleryStone[pcs][2]=1 JewelleryStone[id][2]=`,
  ],
  ['getStockDataByIdForUpdate', ['A1'], 'GET /jewellery_stock/add.json?stock_no=A1'],
  [
    'getLotNoForJewellery',
    [1, 'L', ''],
    `GET /jewellery_stock/gemsStockList.json?page=1&update_jewellery_stock_id=&need_paging=yes&q=L
     cancellable`,
  ],
  [
    'returnPendingItems',
    [
      [],
      [{ JewelleryStock: { id: 1, ref_id: 11 } }, { JewelleryStock: { id: 2, ref_id: 12 } }],
      'usingStock',
    ],
    'GET /jewellery_memo_issue/returnMemoItem.json?return_using=usingStock&ref_data[0][ref_id]=11&ref_data[0][jewellery_stock_id]=1&ref_data[1][ref_id]=12&ref_data[1][jewellery_stock_id]=2',
  ],
  [
    'returnPendingItems',
    [[1, 2], [], 'usingReturnListing'],
    'GET /jewellery_memo_issue/returnMemoItem.json?return_using=usingReturnListing&id=1%2C2',
  ],

  [
    'getSalesList',
    [1, range],
    `GET /jewellery_sale/index.json?page=1&customer_id=3%2C4&start_date=2024-3-05&end_date=&general_search=R%207%268&limit=
     silent cancellable`,
  ],
  ['getInvoicePdf', [file], 'GET /jewellery_sale/pdfView.json?invoice_no=J%2F12&type=download'],
  ['cancelInvoice', ['J/12'], 'GET /jewellery_sale/deactivate.json?invoice_no=J%2F12'],
  ['getSalesDetail', ['J12'], 'GET /jewellery_sale/view.json?invoice_no=J12 silent'],
  ['getBasicDetalForNewSales', [], 'GET /jewellery_sale/add.json'],
  ['getInoiceDataForEdit', ['J12'], 'GET /jewellery_sale/add.json?invoice_no=J12'],
  [
    'getSalesStockNo_List',
    [1, null, [3, 4], 7],
    'GET /jewellery_sale/toSaleList.json?page=1&need_paging=yes&notInvalues=3%2C4&customer_id=7',
  ],
  [
    'getSalesStockNo_List',
    [2, 'A', [], '', 'no'],
    'GET /jewellery_sale/toSaleList.json?page=2&need_paging=no&notInvalues=&customer_id=&q=A',
  ],
  ['getSalesItemDetail', [9, 'id'], 'GET /jewellery_sale/stockDetail.json?stock_id=9 silent'],
  ['getSalesItemDetail', ['B9'], 'GET /jewellery_sale/stockDetail.json?barcode=B9 silent'],
  [
    'saveNewSales',
    [
      {
        ...sale,
        JewellerySaleItem: [
          { JewelleryStock: { id: 1, selling_price: '100.00' } },
          { JewelleryStock: { id: 2, selling_price: 200 }, id: 22 },
        ],
        JewellerySaleDue: [
          {
            days: 15,
            percnt: '40',
            amt: 120,
            paidAmt: '100',
            payment_method: 'cash',
            customer_terms_id: 5,
          },
          { days: '', percnt: '60', amt: 180, paidAmt: '', customer_terms_id: '' },
        ],
        JewellerySaleTax: [
          { Tax: { ...tax, isChecked: true } },
          { Tax: { ...tax, id: 2, isChecked: false } },
          { Tax: { ...tax, id: 3 } },
        ],
        id: '',
      },
    ],
    `POST /jewellery_sale/add.json
     JewellerySale[date]=2024-3-05 JewellerySale[customer_id]=7 JewellerySale[currency_code]=INR
     JewellerySale[rate]=1 JewellerySale[discount_per]=2 JewellerySale[discount_amt]=0.5
     JewellerySale[shipping_amt]=0 JewellerySale[grand_total]=300
     JewellerySale[payable_amount]=300 JewellerySale[total_amount_paid]=100
     JewellerySale[total_amount_due]=200 JewellerySale[remarks]= JewellerySale[id]=
     JewellerySaleItem[price][]=100.00 JewellerySaleItem[jewellery_stock_id][]=1
     JewellerySaleItem[id][]=
     JewellerySaleItem[price][]=200 JewellerySaleItem[jewellery_stock_id][]=2
     JewellerySaleItem[id][]=22
     JewellerySaleDue[term_days][]=15 JewellerySaleDue[terms_per][]=40
     JewellerySaleDue[amount][]=120 JewellerySaleDue[paid_amount][]=100
     JewellerySaleDue[payment_method][]=cash JewellerySaleDue[customer_terms_id][]=5
     JewellerySaleDue[id][]=
     JewellerySaleDue[term_days][]= JewellerySaleDue[terms_per][]=60
     JewellerySaleDue[amount][]=180 JewellerySaleDue[paid_amount][]=
     JewellerySaleDue[payment_method][]= JewellerySaleDue[customer_terms_id][]=
     JewellerySaleDue[id][]=
     JewellerySaleTax[tax_per][]=3 JewellerySaleTax[tax_amt][]=9
     JewellerySaleTax[tax_id][]=1 JewellerySaleTax[id][]=`,
  ],
  [
    'saveNewSales',
    [
      {
        ...sale,
        id: 12,
        JewellerySaleItem: [
          {
            JewelleryStock: {
              id: 1,
              selling_price: '400.00',
              currency_change_selling_price: 500,
            },
          },
          { JewelleryStock: { id: 2, selling_price: '', currency_change_selling_price: '0.3' } },
          // Rounded up, the divided price is a hair above the one before: no discount of "-0.00".
          {
            JewelleryStock: { id: 3, selling_price: '10.00', currency_change_selling_price: 9.999 },
          },
        ],
        JewellerySaleDue: [
          {
            days: 15,
            percnt: 100,
            amt: 300,
            paidAmt: 0,
            payment_method: 'cash',
            customer_terms_id: '',
            id: 51,
          },
        ],
        JewellerySaleTax: [{ Tax: { ...tax, isChecked: true, saved_id: 61 } }],
      },
    ],
    `POST /jewellery_sale/add.json
     JewellerySale[date]=2024-3-05 JewellerySale[customer_id]=7 JewellerySale[currency_code]=INR
     JewellerySale[rate]=1 JewellerySale[discount_per]=2 JewellerySale[discount_amt]=0.5
     JewellerySale[shipping_amt]=0 JewellerySale[grand_total]=300
     JewellerySale[payable_amount]=300 JewellerySale[total_amount_paid]=100
     JewellerySale[total_amount_due]=200 JewellerySale[remarks]= JewellerySale[id]=12
     JewellerySaleItem[sales_amt][]=400.00 JewellerySaleItem[price][]=500
     JewellerySaleItem[discount_amt][]=100.00 JewellerySaleItem[jewellery_stock_id][]=1
     JewellerySaleItem[id][]=
     JewellerySaleItem[sales_amt][]= JewellerySaleItem[price][]=0.3
     JewellerySaleItem[discount_amt][]=0.30 JewellerySaleItem[jewellery_stock_id][]=2
     JewellerySaleItem[id][]=
     JewellerySaleItem[sales_amt][]=10.00 JewellerySaleItem[price][]=9.999
     JewellerySaleItem[discount_amt][]=0.00 JewellerySaleItem[jewellery_stock_id][]=3
     JewellerySaleItem[id][]=
     JewellerySaleDue[term_days][]=15 JewellerySaleDue[terms_per][]=100
     JewellerySaleDue[amount][]=300 JewellerySaleDue[paid_amount][]=0
     JewellerySaleDue[payment_method][]= JewellerySaleDue[customer_terms_id][]=
     JewellerySaleDue[id][]=51
     JewellerySaleTax[tax_per][]=3 JewellerySaleTax[tax_amt][]=9
     JewellerySaleTax[tax_id][]=1 JewellerySaleTax[id][]=61`,
  ],
  ['getPaymentInfo', ['J12'], 'GET /jewellery_sale/receivePayment.json?invoice_no=J12'],
  [
    'sendPaymentInfo',
    [
      'J/12',
      {
        currency_code: 'USD',
        exchange_rate: '0.012',
        payment_method: 'cash',
        payment_type: 'cr',
        amount_in_currency: '12.00',
        amount_in_base: 1000,
        description: '',
        jewellery_sale_id: 12,
      },
    ],
    `POST /jewellery_sale/receivePayment.json?invoice_no=J%2F12
     SalesPayment[currency_code]=USD SalesPayment[exchange_rate]=0.012
     SalesPayment[payment_method]=cash SalesPayment[payment_type]=cr
     SalesPayment[amount_in_currency]=12.00 SalesPayment[amount_in_base]=1000
     SalesPayment[description]= SalesPayment[jewellery_sale_id]=12`,
  ],

  [
    'getPendingList',
    [1, { ...search, start_due_date: '', end_due_date: '2024-3-31' }],
    `GET /jewellery_memo_issue/index.json?page=1&customer_id=3%2C4&start_due_date=&end_due_date=2024-3-31&general_search=R%207%268&limit=
     silent cancellable`,
  ],
  [
    'getPendingPdf',
    [file],
    'GET /jewellery_memo_issue/pdfView.json?invoice_no=J%2F12&type=download',
  ],
  ['getPendingDetail', ['M1'], 'GET /jewellery_memo_issue/view.json?invoice_no=M1 silent'],
  ['cancelPending', ['M1'], 'GET /jewellery_memo_issue/deactivate.json?invoice_no=M1'],
  ['getBasicDetalForNewPending', [], 'GET /jewellery_memo_issue/add.json'],
  ['getPendingDataForEdit', ['M1'], 'GET /jewellery_memo_issue/add.json?invoice_no=M1'],
  [
    'getPendingStockNo_List',
    [1, '', [3]],
    'GET /jewellery_memo_issue/toMemoList.json?page=1&need_paging=yes&notInvalues=3&q=',
  ],
  [
    'getPendingItemDetail',
    [9, 'id'],
    'GET /jewellery_memo_issue/stockDetail.json?stock_id=9 silent',
  ],
  [
    'getPendingItemDetail',
    ['B9', 'barcode'],
    'GET /jewellery_memo_issue/stockDetail.json?barcode=B9 silent',
  ],
  [
    'saveNewPending',
    [
      {
        ...approval,
        JewellerySaleItem: [
          {
            JewelleryStock: { id: 1, selling_price: '80', currency_change_selling_price: 100 },
            id: 21,
          },
        ],
        id: 5,
      },
    ],
    `POST /jewellery_memo_issue/add.json
     JewelleryMemoIssue[date]=2024-3-05 JewelleryMemoIssue[due_date]=2024-3-15
     JewelleryMemoIssue[due_days]=10 JewelleryMemoIssue[customer_name]=Rao
     JewelleryMemoIssue[phone_no]=99 JewelleryMemoIssue[currency_code]=INR
     JewelleryMemoIssue[rate]=1 JewelleryMemoIssue[remarks]= JewelleryMemoIssue[id]=5
     JewelleryMemoIssuedItem[price][]=80 JewelleryMemoIssuedItem[jewellery_stock_id][]=1
     JewelleryMemoIssuedItem[id][]=21`,
  ],
  [
    'getPendingItemsList',
    [1, { ...search, date_from: '2024-3-05', date_to: '' }],
    'GET /jewellery_memo_issue/memoReturn.json?page=1&customer_id=3%2C4&date_from=2024-3-05&date_to=&general_search=R%207%268&limit= silent',
  ],

  [
    'getQuotationList',
    [1, range],
    `GET /jewellery_quotation/index.json?page=1&customer_id=3%2C4&start_date=2024-3-05&end_date=&general_search=R%207%268&limit=
     silent cancellable`,
  ],
  [
    'getQuotationPdf',
    [file],
    'GET /jewellery_quotation/pdfView.json?invoice_no=J%2F12&type=download',
  ],
  [
    'getQuotationExcel',
    [file],
    'GET /jewellery_quotation/excelQuotation.json?invoice_no=J%2F12&type=download',
  ],
  ['cancelQuotation', ['Q1'], 'GET /jewellery_quotation/deactivate.json?invoice_no=Q1'],
  ['getQuotationDetail', ['Q1'], 'GET /jewellery_quotation/view.json?invoice_no=Q1 silent'],
  ['getBasicDetalForNewQuotation', [], 'GET /jewellery_quotation/add.json'],
  ['getQuotatoinDataForEdit', ['Q1'], 'GET /jewellery_quotation/add.json?invoice_no=Q1'],
  [
    'getQuotationStockNo_List',
    [1, 'A', [3, 4]],
    'GET /jewellery_quotation/toQuotationList.json?page=1&need_paging=yes&notInvalues=3%2C4&q=A',
  ],
  [
    'getQuotationItemDetail',
    [9, 'id'],
    'GET /jewellery_quotation/stockDetail.json?stock_id=9 silent',
  ],
  ['getQuotationItemDetail', ['B9'], 'GET /jewellery_quotation/stockDetail.json?barcode=B9 silent'],
  [
    'saveNewQuotation',
    [
      {
        date: '2024-3-05',
        customer_name: 'Rao',
        phone_no: null,
        currency_code: 'INR',
        rate: 1,
        remarks: '',
        JewellerySaleItem: [
          { JewelleryStock: { id: 1, selling_price: 100 }, id: 21 },
          { JewelleryStock: { id: 2, selling_price: 200 } },
        ],
        id: '',
      },
    ],
    `POST /jewellery_quotation/add.json
     JewelleryQuotation[date]=2024-3-05 JewelleryQuotation[customer_name]=Rao
     JewelleryQuotation[phone_no]= JewelleryQuotation[currency_code]=INR
     JewelleryQuotation[rate]=1 JewelleryQuotation[remarks]= JewelleryQuotation[id]=
     JewelleryQuotationItem[price][]=100 JewelleryQuotationItem[jewellery_stock_id][]=1
     JewelleryQuotationItem[id][]=21
     JewelleryQuotationItem[price][]=200 JewelleryQuotationItem[jewellery_stock_id][]=2
     JewelleryQuotationItem[id][]=`,
  ],

  [
    'getSalesReturnInvoices',
    [1, range],
    `GET /jewellery_sales_return/index.json?page=1&customer_id=3%2C4&start_date=2024-3-05&end_date=&general_search=R%207%268&limit=
     silent cancellable`,
  ],
  [
    'getSalesReturnPdf',
    [file],
    'GET /jewellery_sales_return/pdfView.json?invoice_no=J%2F12&type=download',
  ],
  [
    'getSalesReturnInvoiceDetail',
    ['R1'],
    'GET /jewellery_sales_return/view.json?invoice_no=R1 silent',
  ],
  [
    'getSoldItemsList',
    [2, { customer_id: 7, notInvalues: '1,2', general_search: '' }],
    'GET /jewellery_sales_return/soldList.json?page=2&customer_id=7&notInvalues=1%2C2&general_search=&limit= silent',
  ],
  ['getBasicDetalForNewSalesReturn', [], 'GET /jewellery_sales_return/add.json'],
  ['getReturnInvoiceDataForEdit', ['R1'], 'GET /jewellery_sales_return/add.json?invoice_no=R1'],
  [
    'saveRetrunInvoice',
    [
      {
        date: '2024-3-05',
        remarks: '',
        customer_id: 7,
        JewellerySoldItem: [
          {
            JewelleryStock: { id: 1 },
            JewellerySale: { id: 12 },
            JewellerySaleItem: { id: 121, return_amt: 90 },
            id: 31,
          },
          {
            JewelleryStock: { id: 2 },
            JewellerySale: { id: 13 },
            JewellerySaleItem: { id: 131, return_amt: '80.50' },
          },
        ],
        id: 3,
      },
    ],
    `POST /jewellery_sales_return/add.json
     JewellerySalesReturn[date]=2024-3-05 JewellerySalesReturn[remarks]=
     JewellerySalesReturn[customer_id]=7 JewellerySalesReturn[id]=3
     JewellerySalesReturnItem[price][]=90 JewellerySalesReturnItem[jewellery_stock_id][]=1
     JewellerySalesReturnItem[jewellery_sale_item_id][]=
     JewellerySalesReturnItem[jewellery_sale_id][]= JewellerySalesReturnItem[id][]=31
     JewellerySalesReturnItem[price][]=80.50 JewellerySalesReturnItem[jewellery_stock_id][]=2
     JewellerySalesReturnItem[jewellery_sale_item_id][]=131
     JewellerySalesReturnItem[jewellery_sale_id][]=13 JewellerySalesReturnItem[id][]=`,
  ],

  [
    'getDailySalesReport',
    [{ date: '2024-3-05', type: 'pdf:download' }, ''],
    'GET /jewellery_sale/dailySales.json?page=&date=2024-3-05&type=pdf%3Adownload&limit= silent',
  ],
  [
    'getMonthlySalesReport',
    [{ month: '2024-03', type: 'view' }, 2],
    'GET /jewellery_sale/monthlySales.json?page=2&month=2024-03&type=view&limit= silent',
  ],
  [
    'getCategryWiseSalesReport',
    [{ start_date: '', end_date: '2024-3-05', category_id: 4, type: 'view' }, 1],
    'GET /jewellery_sale/categoryWiseSales.json?page=1&start_date=&end_date=2024-3-05&type=view&category_id=4&limit= silent',
  ],
  ['getStockSummaryReport', ['view'], 'GET /jewellery_stock/stockSummary.json?type=view silent'],
]);

import type { BusinessAnswers } from '../business-requests';
import type { RequestCase } from '../request-cases';
import type { CompanyRequests } from './company-requests';

/** What jewellery and silver send in the same words. */
export const companyCases: RequestCase<CompanyRequests<BusinessAnswers>>[] = [
  ['getCurrencyList', [], 'GET /currency/select2List.json?q='],
  [
    'getCustomerList',
    [2, 'Rao', 'yes'],
    'GET /customer/select2List.json?type=Category&page=2&need_paging=yes&q=Rao',
  ],
  ['getCustomerList', [1], 'GET /customer/select2List.json?type=Category&page=1&need_paging='],
  [
    'getCategoryList',
    [1, '', 'no'],
    'GET /category/select2List.json?type=Category&page=1&need_paging=no&q= cancellable',
  ],
  [
    'getSubCategoryList',
    [1, null],
    'GET /category/select2List.json?type=SubCategory&page=1&need_paging= cancellable',
  ],
  ['getMetalsList', [1], 'GET /metal/select2List.json?page=1&need_paging=yes cancellable'],
  [
    'getMetalPurityList',
    [1, '18', 'no'],
    'GET /metal_purity/select2List.json?page=1&need_paging=no&q=18 cancellable',
  ],
  [
    'getMetalColorList',
    [1],
    'GET /metal_color/select2List.json?page=1&need_paging=yes cancellable',
  ],
  [
    'getCetificatesList',
    [1],
    'GET /certificate_type/select2List.json?page=1&need_paging=yes cancellable',
  ],
  ['getSupplierList', [1], 'GET /supplier/select2List.json?page=1&need_paging=yes cancellable'],
  ['getStonesList', [1], 'GET /stone/select2List.json?page=1&need_paging=yes cancellable'],
  [
    'getCloudImages',
    [2, 'ring', [3, 4]],
    'GET /gallery/gallerySelectionRecords.json?page=2&search_value=ring&previous_checked=3%2C4 silent cancellable',
  ],
  [
    'uploadImageOnCloud',
    ['data:image/png;base64,AA=='],
    'POST /gallery/uploadGallaryBase64.json file=data:image/png;base64,AA== file_view_name=',
  ],
  ['getCustomerTerms', [7], 'GET /customer/customerTerms.json?customer_id=7 silent'],
  [
    'addNewCustomer',
    [
      { customer_name: 'Rao', email: '', phone_no: '99', tax_id: 'T1', address: '' },
      [
        { name: 'Asha', email_id: 'a@b.c', phone_no: '1' },
        { name: '', email_id: '', phone_no: '' },
      ],
      [{ days: '15', percent: '100' }],
    ],
    `POST /customer/add.json
     Customer[customer_name]=Rao Customer[email]= Customer[phone_no]=99 Customer[tax_id]=T1
     Customer[address]=
     ContactPerson[person_name][]=Asha ContactPerson[email_id][]=a@b.c
     ContactPerson[phone_no][]=1 ContactPerson[id][]=
     ContactPerson[person_name][]= ContactPerson[email_id][]=
     ContactPerson[phone_no][]= ContactPerson[id][]=
     CustomerTerm[term_days][]=15 CustomerTerm[amt_percent][]=100 CustomerTerm[id][]=`,
  ],
  [
    'getBalanceSheet',
    ['Rao', 2],
    'GET /customer/customerBalanceIndex.json?page=2&general_search=Rao&limit= silent',
  ],
  [
    'crDrCustomerAcount',
    [
      {
        customer_id: 7,
        currency_code: 'INR',
        rate: 1,
        type: 'CR',
        amount_in_currency: '100.50',
        remarks: '',
      },
    ],
    `POST /customer/addPayment.json?
     CustomerBalanceSheet[customer_id]=7 CustomerBalanceSheet[currency_code]=INR
     CustomerBalanceSheet[rate]=1 CustomerBalanceSheet[type]=CR
     CustomerBalanceSheet[amount_in_currency]=100.50 CustomerBalanceSheet[remarks]=`,
  ],
  [
    'getRemindersList',
    [1, 'gems_memo,gems_sales'],
    'GET /notification/getNotifications.json?page=1&type=gems_memo%2Cgems_sales silent',
  ],
  ['setMarkAsReadToReminder', [5], 'GET /notification/notificationRead.json?notification_id=5'],
  ['setAsLaterToReminder', [5], 'GET /notification/remindMeLater.json?notification_id=5'],
  [
    'getStockCheckNamesList',
    [],
    'GET /jewellery_stock_check/select2List.json?q=&page=1&need_paging=no&limit',
  ],
  ['getActiveStockCount', [], 'GET /jewellery_stock_check/add.json'],
  [
    'addNewStockCheckName',
    [{ check_name: 'Shelf', lock_active_stock: 1, description: '', id: '' }],
    `POST /jewellery_stock_check/add.json?
     JewelleryStockCheck[check_name]=Shelf JewelleryStockCheck[lock_active_stock]=1
     JewelleryStockCheck[description]= JewelleryStockCheck[id]=`,
  ],
  [
    'setFinishStockCheck',
    [3],
    'GET /jewellery_stock_check/checkDone.json?jewellery_stock_check_id=3',
  ],
  [
    'getUncheckStockList',
    [
      {
        stock_check_id: 3,
        category_id: '1,2',
        sub_category_id: '',
        start: 10,
        length: 10,
        general_search: 'a & ü',
        stock_check_Itmes: [4, 9],
        stock_loaded_Itmes: [1, 2, 3],
      },
    ],
    `POST /jewellery_stock_check/stockCheckData.json silent cancellable
     jewellery_stock_check_id=3 category_id=1,2 sub_category_id= start=10 length=10
     general_search=a%20&%20%C3%BC
     current_checked_jewellery_stock_ids[]=4 current_checked_jewellery_stock_ids[]=9
     current_checked_jewellery_stock_ids[]=1 current_checked_jewellery_stock_ids[]=2
     current_checked_jewellery_stock_ids[]=3`,
  ],
  [
    'getAllBarcodeForStockCheck',
    [3],
    'GET /jewellery_stock_check/barcodeJson.json?jewellery_stock_check_id=3 silent',
  ],
  [
    'getCheckedStockList',
    [3, 0, 10],
    `POST /jewellery_stock_check/stockCheckedData.json silent
     jewellery_stock_check_id=3 start=0 length=10`,
  ],
  [
    'saveCheckedStock',
    [3, [4, 9, 12]],
    `POST /jewellery_stock_check/stockCheck.json
     JewelleryStockCheck[jewellery_stock_check_id]=3
     JewelleryStockCheck[added_jewellery_stock_id]=4,9,12`,
  ],
  [
    'getStockCheckCartList',
    [{ stock_check_id: 3, start: 0, length: 10, cartItemIds: [4, 9] }],
    `POST /jewellery_stock_check/stockCheckData.json silent
     jewellery_stock_check_id=3 category_id= sub_category_id= start=0 length=10
     checked_jewellery_stock_id=4,9`,
  ],
];

/*
 * Builds the requests for customers, reminders, gallery pictures, select lists and stock checks,
 * and hands them to the inherited `get`, `post` and `getPage`. The select lists share two
 * builders, `categories` and `choices`, whose returned functions are kept as fields. Larger posts
 * get their fields from the form functions. A stock check runs through several requests tied by
 * one id: the answer to `addNewStockCheckName` brings it, and listing, saving and finishing take
 * it.
 */
import { BusinessRequests, type BusinessAnswers } from '../business-requests';
import type { Paging } from '../queries';
import type {
  AnswerEnvelope,
  Currency,
  Customer,
  Id,
  PagedAnswer,
  SuggestionAnswer,
} from '../records';
import { createFromDataObject, given } from '../request-fields';
import { CHOICES, LIST, SILENT } from '../request-service';
import { customerList, customerTerms } from './customer-requests';
import { customerForm, uncheckedStockForm } from './forms';
import type {
  CloudImage,
  ContactPersonRow,
  CustomerBalance,
  CustomerPayment,
  CustomerTermRow,
  NewCustomer,
  ReminderEntry,
  RowRange,
  SavedStockCheck,
  StockCheck,
  StockCheckAnswer,
  UncheckedStockFilter,
} from './records';

/** What jewellery's and silver's own services ask of the company, at the same addresses. */
export abstract class CompanyRequests<A extends BusinessAnswers> extends BusinessRequests<A> {
  getCurrencyList = () =>
    this.get<AnswerEnvelope & { results?: Currency[] }>('/currency/select2List.json', { q: '' });

  /**
   * `customerList` calls the `get` it receives as a plain function, so the binding is what keeps
   * it tied to this service and to this service's own limit.
   */
  getCustomerList = customerList(this.get.bind(this));
  getCustomerTerms = customerTerms(this.get.bind(this));

  /**
   * The builder runs once, while the object is being constructed, and the field keeps the function
   * it returns. `getCategoryList(2, 'ring')` then asks for page 2 of type `Category` with `q` set
   * to `ring`.
   */
  getCategoryList = this.categories('Category');
  getSubCategoryList = this.categories('SubCategory');
  getMetalsList = this.choices('metal');
  getMetalPurityList = this.choices('metal_purity');
  getMetalColorList = this.choices('metal_color');
  getCetificatesList = this.choices('certificate_type');
  getSupplierList = this.choices('supplier');
  getStonesList = this.choices('stone');

  getCloudImages = (page: number, search_value: string, previous_checked: readonly Id[]) =>
    this.get<PagedAnswer & { data?: CloudImage[] }>(
      '/gallery/gallerySelectionRecords.json',
      { page, search_value, previous_checked },
      LIST,
    );

  /**
   * Customer, contact persons and terms travel in a single post, flattened by `customerForm`.
   * `customer_data` is optional in the answer, so a caller has to check for it before using the
   * new customer.
   */
  addNewCustomer = (
    customer: NewCustomer,
    persons: readonly ContactPersonRow[],
    terms: readonly CustomerTermRow[],
  ) =>
    this.post<AnswerEnvelope & { customer_data?: { Customer: Customer } }>(
      '/customer/add.json',
      customerForm(customer, persons, terms),
    );

  getBalanceSheet = (general_search: string, page: number) =>
    this.getPage<PagedAnswer & { quotation_invoices?: CustomerBalance[] }>(
      '/customer/customerBalanceIndex.json',
      page,
      { general_search },
      SILENT,
    );

  crDrCustomerAcount = (payment: CustomerPayment) =>
    this.post('/customer/addPayment.json?', createFromDataObject('CustomerBalanceSheet', payment));

  /** `type` names kinds of reminders, joined with commas. */
  getRemindersList = (page: number, type: string) =>
    this.get<PagedAnswer & { notifications?: ReminderEntry[] }>(
      '/notification/getNotifications.json',
      { page, type },
      SILENT,
    );

  setMarkAsReadToReminder = (notification_id: Id) =>
    this.get('/notification/notificationRead.json', { notification_id });

  setAsLaterToReminder = (notification_id: Id) =>
    this.get('/notification/remindMeLater.json', { notification_id });

  getStockCheckNamesList = () =>
    this.get<SuggestionAnswer>(
      '/jewellery_stock_check/select2List.json?q=&page=1&need_paging=no&limit',
    );

  /**
   * Shares its address with `addNewStockCheckName`: a GET asks for the count, a POST saves a new
   * check.
   */
  getActiveStockCount = () =>
    this.get<AnswerEnvelope & { active_count?: number }>('/jewellery_stock_check/add.json');

  addNewStockCheckName = (check: StockCheck) =>
    this.post<AnswerEnvelope & { saved_data?: SavedStockCheck }>(
      '/jewellery_stock_check/add.json?',
      createFromDataObject('JewelleryStockCheck', check),
    );

  setFinishStockCheck = (jewellery_stock_check_id: Id) =>
    this.get('/jewellery_stock_check/checkDone.json', { jewellery_stock_check_id });

  /**
   * Reads through a POST, because the form carries one field for each ticked or loaded row and so
   * grows as the list is scrolled.
   */
  getUncheckStockList = (filter: UncheckedStockFilter) =>
    this.post<StockCheckAnswer>(
      '/jewellery_stock_check/stockCheckData.json',
      uncheckedStockForm(filter),
      LIST,
    );

  /** Reserved. */
  getStockCheckCartList = (
    request: RowRange & { stock_check_id: Id; cartItemIds: readonly Id[] },
  ) =>
    this.post<StockCheckAnswer>(
      '/jewellery_stock_check/stockCheckData.json',
      [
        ['jewellery_stock_check_id', request.stock_check_id],
        ['category_id', ''],
        ['sub_category_id', ''],
        ['start', request.start],
        ['length', request.length],
        ['checked_jewellery_stock_id', request.cartItemIds],
      ],
      SILENT,
    );

  /** Reserved. The codes stand in `message`, by the id of the piece. */
  getAllBarcodeForStockCheck = (jewellery_stock_check_id: Id) =>
    this.get<AnswerEnvelope>(
      '/jewellery_stock_check/barcodeJson.json',
      { jewellery_stock_check_id },
      SILENT,
    );

  /**
   * `Object.entries` turns the three values into fields with bare names, such as `start` and
   * `length`, without the model name that `saveCheckedStock` puts around its own.
   */
  getCheckedStockList = (jewellery_stock_check_id: Id, start: number, length: number) =>
    this.post<StockCheckAnswer>(
      '/jewellery_stock_check/stockCheckedData.json',
      Object.entries({ jewellery_stock_check_id, start, length }),
      SILENT,
    );

  saveCheckedStock = (jewellery_stock_check_id: Id, ids: readonly Id[]) =>
    this.post(
      '/jewellery_stock_check/stockCheck.json',
      createFromDataObject('JewelleryStockCheck', {
        jewellery_stock_check_id,
        added_jewellery_stock_id: ids,
      }),
    );

  /**
   * `need_paging` has no default here, unlike in `choices`, so a caller that leaves it out passes
   * undefined on to `get`.
   */
  private categories(type: 'Category' | 'SubCategory') {
    return (page: number, q?: string | null, need_paging?: Paging) =>
      this.get<SuggestionAnswer>(
        '/category/select2List.json',
        { type, page, need_paging, ...given({ q }) },
        CHOICES,
      );
  }

  /**
   * `master` becomes the first part of the path: `choices('metal')` asks
   * `/metal/select2List.json`. A `q` of null is dropped by `given` rather than sent empty, and
   * `need_paging` becomes `yes` when it is left out.
   */
  protected choices(master: string) {
    return (page: number, q?: string | null, need_paging: Paging = 'yes') =>
      this.get<SuggestionAnswer>(
        `/${master}/select2List.json`,
        { page, need_paging, ...given({ q }) },
        CHOICES,
      );
  }
}

import type { NewDocumentAnswer, ReturnHeader } from '../../api/document-records';
import type { Currency, Customer, Id, SuggestionEntry } from '../../api/records';
import type { TextKey } from '../../core/texts';
import { isLater, today } from '../../core/values/dates';
import { isBlank } from '../../core/values/records';
import { sameKey } from '../../core/values/same-key';
import { entryOf } from './customer-entry';
import { DocumentCurrency } from './document-currency';
import type { FormKind, StoredInfo } from './form-kind';

/** The first step of every document: its number and day, its currency, and whom it is for. */
export class BasicInfo {
  /** The id of a stored document, once it has come. */
  storedId?: Id;
  invoice_no = '';
  currentDate = today();
  readonly currency = new DocumentCurrency();
  selectedCustomerObj?: SuggestionEntry;
  phone_no: string | null = '';
  remark = '';

  start(
    { currency_list, default_invoice_no }: NewDocumentAnswer,
    base: Pick<Currency, 'currency_code'>,
  ): void {
    this.invoice_no = default_invoice_no ?? '';
    this.currency.start(currency_list ?? [], base);
  }

  load({ currency_list }: NewDocumentAnswer, { header, customer, currency }: StoredInfo): void {
    this.loadHeader(header, customer);
    const currency_code = header.currency_code || (currency?.currency_code ?? '');
    this.currency.load(currency_list ?? [], { ...header, currency_code }, currency);
    this.phone_no = header.phone_no ?? '';
  }

  /** All that a return has: no currency, and no phone number but the customer's. */
  loadHeader(header: ReturnHeader, customer?: Customer): void {
    this.storedId = header.id;
    this.invoice_no = header.invoice_no;
    this.currentDate = header.date;
    this.remark = header.remarks ?? '';
    this.takeCustomer(customer && entryOf(customer));
  }

  /** Another customer brings another phone number. Who chooses the same one again keeps what is there. */
  takeCustomer(customer?: SuggestionEntry): void {
    if (!sameKey(customer?.id, this.selectedCustomerObj?.id)) {
      this.phone_no = customer?.phone_no ?? '';
    }
    this.selectedCustomerObj = customer;
  }

  /** Takes the day, or says why it is refused and keeps the old one. */
  takeDate(day: string): TextKey | undefined {
    if (isLater(day, today())) {
      return 'Creation date must be less than equal to today.';
    }
    this.currentDate = day;
    return undefined;
  }

  /** Names the first thing missing. `further` is what the fields between rate and customer lack. */
  basicInfovalidation({ phone }: Pick<FormKind, 'phone'>, further?: TextKey): TextKey | undefined {
    if (isBlank(this.currency.currencyRate)) {
      return 'Please enter currency rate.';
    }
    if (further) {
      return further;
    }
    if (!this.selectedCustomerObj) {
      return 'Please select customer name.';
    }
    return isBlank(this.phone_no) ? phone?.missing : undefined;
  }

  /** The end of a request that names the customer instead of giving an id, in this order. */
  get byName() {
    return {
      customer_name: this.selectedCustomerObj?.data_element ?? '',
      phone_no: this.phone_no,
      currency_code: this.currency.selectedCurrencyCode,
      rate: this.currency.currencyRate,
      remarks: this.remark,
    };
  }
}

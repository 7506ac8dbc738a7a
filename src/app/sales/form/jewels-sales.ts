import type { Observable } from 'rxjs';
import type { NewSaleAnswer, StoredLine } from '../../api/document-records';
import type { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { hasStatus, LINE_STATUS } from '../../api/status';
import type { LineLock } from '../../documents/form/document-lines';
import type { Picking } from '../../documents/picking/form-goods';
import type { StockOffer } from '../../documents/picking/jewels-goods';
import { SALES, type SalesFormKind, type SalesRequests } from './sales-form-kind';

/** What jewellery and silver have alike. */
export const JEWELS_SALES = {
  ...SALES,
  newTermPaid: '0',
  linesGoWithCustomer: {},
  besideFixedCustomer: 'absent',
  payableCaption: 'Amount Payable(In',
} satisfies Partial<SalesFormKind>;

/** Offers what is in stock, and what the customer has on approval. */
export const FOR_SALE: StockOffer = { type: 'activeNSelectCustomerPending', isForCustomer: true };

/** The requests that both services have in the same words. */
type JewelsApi = Pick<
  SilverApiServiceProvider,
  'getBasicDetalForNewSales' | 'getCustomerList' | 'getCustomerTerms' | 'getSalesStockNo_List'
> & { getInoiceDataForEdit: (invoiceNo: string) => Observable<NewSaleAnswer> };

export function jewelsRequests(api: JewelsApi): Omit<SalesRequests<never>, 'save'> {
  return {
    blank: api.getBasicDetalForNewSales,
    stored: api.getInoiceDataForEdit,
    customers: (page, text) => api.getCustomerList(page, text, 'yes'),
    terms: api.getCustomerTerms,
  };
}

export function jewelsForSale(api: JewelsApi) {
  return {
    numbers: (page: number, text: string, form: Picking) =>
      api.getSalesStockNo_List(page, text, form.selected_StockIds, form.customer_id),
    scanTexts: { added: 'Added into Invoice.', unknown: 'Not available in stock.' } as const,
  };
}

/** A line with a return stays on the invoice, since the return points at it. */
export function lockOf({ status }: StoredLine): LineLock | undefined {
  if (hasStatus(status, LINE_STATUS.active)) {
    return undefined;
  }
  return hasStatus(status, LINE_STATUS.returned) ? { label: 'Returned' } : {};
}

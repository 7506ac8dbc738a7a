import type { Observable } from 'rxjs';
import type { NewDocumentAnswer, StoredLine } from '../../api/document-records';
import type { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { hasStatus, LINE_STATUS } from '../../api/status';
import type { LineLock } from '../../documents/form/document-lines';
import type { FormRequests } from '../../documents/form/form-kind';
import type { Picking } from '../../documents/picking/form-goods';
import type { StockOffer } from '../../documents/picking/jewels-goods';

/** Jewellery and silver can be lent while they are in stock. */
export const TO_LEND: StockOffer = { type: 'active' };

/** The requests that both services have in the same words. */
type JewelsApi = Pick<
  SilverApiServiceProvider,
  'getBasicDetalForNewPending' | 'getCustomerList' | 'getPendingStockNo_List'
> & { getPendingDataForEdit: (invoiceNo: string) => Observable<NewDocumentAnswer> };

export function jewelsRequests(api: JewelsApi): FormRequests<NewDocumentAnswer> {
  return {
    blank: api.getBasicDetalForNewPending,
    stored: api.getPendingDataForEdit,
    customers: (page, text) => api.getCustomerList(page, text, 'yes'),
  };
}

export function jewelsNumbers(api: JewelsApi) {
  return (page: number, text: string, form: Picking) =>
    api.getPendingStockNo_List(page, text, form.selected_StockIds);
}

const SETTLED: Partial<Record<number, LineLock>> = {
  3: { label: '(Returned)' },
  4: { label: '(Sold)' },
};

/** Whether the customer has returned or bought the line: then the approval stays theirs. */
export function isSettled(line?: StoredLine): boolean {
  return Number(line?.status) in SETTLED;
}

/** Locks a line, unless it is still out. */
export function lockOf({ status }: StoredLine): LineLock | undefined {
  return hasStatus(status, LINE_STATUS.active) ? undefined : (SETTLED[Number(status)] ?? {});
}

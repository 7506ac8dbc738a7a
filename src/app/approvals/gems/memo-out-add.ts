/*
 * The form for a new or stored approval of gems. It joins the shared approval form to the gems
 * service: packets come in by number, scan, cart or picker, each without its memo quantities, and
 * a stored answer is turned into lines that may be locked. Saving posts the common header with the
 * lines of the form.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import { GlobalApiService } from '../../api/company/global-api-service';
import type { NewDocumentAnswer } from '../../api/document-records';
import type { GemsAnswers } from '../../api/gems/answers';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { Navigation } from '../../core/pages/navigation';
import { documentFormParts } from '../../documents/form/document-form-parts';
import type { FormRequests } from '../../documents/form/form-kind';
import { storedLines } from '../../documents/form/stored-lines';
import { gemsGoods } from '../../documents/gems/gems-goods';
import { fromCart, takenIn, type PacketLine } from '../../documents/gems/packet-lines';
import { lookedUp, type PickedPacket } from '../../documents/gems/picked-packet';
import type { FormGoods } from '../../documents/picking/form-goods';
import { pages } from '../../pages';
import { ApprovalForm } from '../form/approval-form';
import { APPROVALS, type ApprovalKind, type StoredApproval } from '../form/approval-kind';
import { MemoCard } from './memo-card';
import { inStockOnly, MEMO_RULES, storedLine } from './memo-lines';

/**
 * The entries after the spread replace those that jewellery has.
 */
const GEMS_APPROVALS: ApprovalKind = {
  ...APPROVALS,
  list: pages.MemoOutListPage,
  notice: "Care: Please confirm currency and rate before add item's in memo.",
  besideFixedCustomer: 'refused',
};

/**
 * Called while the page is being constructed, since inject() works only in such a context.
 */
function packetsToLend(): FormGoods<PacketLine, PickedPacket> {
  const api = inject(GemsApiServiceProvider);
  const navigation = inject(Navigation);
  return {
    ...gemsGoods(record => fromCart(inStockOnly(record))),
    // The form is offered as a third argument, but this search makes no use of it.
    numbers: (page, text) => api.getPendingSKUno(page, text),
    item: (value, kind, form) =>
      api.getStockItemDetailForPending(value, form.customer_id, kind).pipe(
        map(({ stock_data = [], ...answer }) => {
          // Just the first record counts. With an empty list it is undefined, and the answer goes
          // on without a packet.
          const [record] = stock_data;
          return { ...answer, record: record && lookedUp(inStockOnly(record)) };
        }),
      ),
    takenIn,
    advanceSearch: ({ customer_id }) =>
      navigation.push(pages.GemsStockForMemooutPage, { customer_id }),
    scanTexts: { added: 'Add into Invoice.', unknown: 'Not in active stock.' },
    scanRemovesLocked: true,
  };
}

@Component({
  selector: 'invoice-add',
  templateUrl: '../../documents/form/document-form.html',
  imports: [documentFormParts, MemoCard],
  host: { 'data-twin': 'MemoOutAddPage' },
})
export class MemoOutAddPage extends ApprovalForm<PacketLine, PickedPacket> {
  /**
   * These two fields must stand above the requests, which read them as soon as the page is made.
   */
  private readonly api = inject(GemsApiServiceProvider);
  private readonly global = inject(GlobalApiService);

  protected readonly requests: FormRequests<NewDocumentAnswer> = {
    blank: this.api.getBasicDetalForNewPending,
    stored: this.api.getPendingDataForEdit,
    // The last argument is "no" here, where jewellery and silver send "yes".
    customers: (page, text) => this.global.getCustomerList(page, text, 'no'),
  };

  /**
   * The arguments are made before this page has any fields, so the goods inject the service
   * themselves and can't use the one below "this".
   */
  constructor() {
    super(GEMS_APPROVALS, packetsToLend(), MEMO_RULES);
  }

  /**
   * An answer without an approval gives undefined. The customer is fixed for every stored
   * approval, whatever became of its lines, whereas the lines are locked one by one in storedLine.
   */
  protected stored({
    memo_issue_data: approval,
    stock_data: rows = [],
  }: GemsAnswers['getPendingDataForEdit']): StoredApproval<PacketLine> | undefined {
    return (
      approval && {
        header: approval.GemsMemoIssue,
        customer: approval.Customer,
        currency: approval.Currency,
        isCustomerFixed: true,
        ...storedLines(rows, ['GemsMemoIssuedItem', 'GemsStock'], storedLine),
      }
    );
  }

  /**
   * A new approval is posted with an empty id and no number; an edited one carries both. The
   * header leaves the id to this method.
   */
  protected post() {
    return this.api.saveNewPending({
      ...this.header,
      GemsMemoIssue: this.lines.receptItemsList,
      id: this.isEdit ? this.invoiceId : '',
      ...(this.isEdit && { invoice_no: this.info.invoice_no }),
    });
  }
}

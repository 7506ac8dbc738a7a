/*
 * Creates and edits approvals that lend silver to a customer. The shared approval form runs the
 * page; this code gives it the silver goods, the price rules, and the two translations between
 * server and form. For an edit, stored turns the answer into header, parties and lines; on saving,
 * post puts header and lines together again. Scanned or picked items arrive through the item
 * function of silverToLend.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import type { SilverAnswers } from '../../api/silver/answers';
import type { SilverRecord } from '../../api/silver/records';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { documentFormParts } from '../../documents/form/document-form-parts';
import { storedLines } from '../../documents/form/stored-lines';
import type { FormGoods } from '../../documents/picking/form-goods';
import { issuedLine, type IssuedLine } from '../../documents/silver/issued-lines';
import { silverGoods } from '../../documents/silver/silver-goods';
import { pages } from '../../pages';
import { ApprovalForm } from '../form/approval-form';
import { APPROVALS, type ApprovalKind, type StoredApproval } from '../form/approval-kind';
import { jewelsNumbers, jewelsRequests, TO_LEND } from '../form/jewels-approvals';
import { SilverApprovalCard } from './silver-approval-card';
import { isTouched, SILVER_APPROVAL_RULES, storedLine } from './silver-approval-lines';

/**
 * The spread comes first, so the silver entries replace those of the same name in APPROVALS.
 */
const SILVER_APPROVALS: ApprovalKind = {
  ...APPROVALS,
  list: pages.SilverPendingListPage,
  cancelQuestion: 'Are you sure you want to cancel approval?',
  phone: { missing: 'Please enter customer phone no.' },
  negativeDays: 'Please enter valid due days.',
};

/**
 * Calls inject, so it can run only in an injection context, such as the constructor below.
 */
function silverToLend(): FormGoods<IssuedLine, SilverRecord> {
  const api = inject(SilverApiServiceProvider);
  return {
    ...silverGoods(issuedLine, TO_LEND),
    numbers: jewelsNumbers(api),
    item: (value, kind) =>
      api.getPendingItemDetail(value, kind).pipe(
        map(({ stock_data = [], used_stones, ...answer }) => {
          // Only the first stock record counts. With none, record stays undefined while the rest
          // of the answer still reaches the form.
          const [record] = stock_data;
          // The used stones come beside the record, not in it, and are moved into it together with
          // the pictures under the name gallery.
          return {
            ...answer,
            record: record && { ...record, gallery: record.image_thumbs, used_stones },
          };
        }),
      ),
    scanTexts: {
      added: 'Added into approval.',
      unknown: 'Not available in active stock.',
      listed: 'Already added, Do want to delete item from approval?',
      removed: 'Removed from Approval.',
    },
  };
}

@Component({
  selector: 'invoice-add',
  templateUrl: '../../documents/form/document-form.html',
  imports: [documentFormParts, SilverApprovalCard],
  host: { 'data-twin': 'SilverPendingAddPage' },
})
export class SilverPendingAddPage extends ApprovalForm<IssuedLine, SilverRecord> {
  private readonly api = inject(SilverApiServiceProvider);
  /**
   * Reads the field above, so the two must stay in this order.
   */
  protected readonly requests = jewelsRequests(this.api);

  constructor() {
    // The arguments are made before "this" exists, which is why silverToLend injects the API for
    // itself instead of using the field.
    super(SILVER_APPROVALS, silverToLend(), SILVER_APPROVAL_RULES);
  }

  protected stored({
    memo_issue_data: approval,
    stock_data: rows = [],
  }: SilverAnswers['getPendingDataForEdit']): StoredApproval<IssuedLine> | undefined {
    // Without an approval in the answer the result is undefined. A single row that is partly
    // returned or sold fixes the customer for the whole approval.
    return (
      approval && {
        header: approval.SilverMemoIssue,
        customer: approval.Customer,
        currency: approval.Currency,
        isCustomerFixed: rows.some(row => isTouched(row.SilverMemoIssuedItem)),
        ...storedLines(rows, ['SilverMemoIssuedItem', 'SilverStock'], storedLine),
      }
    );
  }

  protected post() {
    const { info, isEdit } = this;
    // The keys after the header win over equal ones in it. A new approval sends its number and
    // location empty, and its id too as long as nothing is stored.
    return this.api.saveNewPending({
      ...this.header,
      JewellerySaleItem: this.lines.receptItemsList,
      id: info.storedId ?? '',
      invoice_no: isEdit ? info.invoice_no : '',
      location_id: isEdit ? this.session.getLoctionId() : '',
    });
  }
}

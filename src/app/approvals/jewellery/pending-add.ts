/*
 * Builds the form that adds or edits an approval of jewellery. The constructor hands the base form
 * its kind, the goods to pick and the rules for lines. For an edit, stored() turns the server's
 * answer into header, parties and lines; post() sends the form's header and lines back.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { JewelleryRecord } from '../../api/jewellery/records';
import { documentFormParts } from '../../documents/form/document-form-parts';
import { storedLines } from '../../documents/form/stored-lines';
import { firstPiece, jewelleryGoods } from '../../documents/jewellery/jewellery-goods';
import { JewelleryLineCard } from '../../documents/jewellery/jewellery-line-card';
import { PIECE_RULES, storedPiece, type PieceLine } from '../../documents/jewellery/piece-lines';
import type { FormGoods } from '../../documents/picking/form-goods';
import { BY_STOCK_NO } from '../../documents/picking/jewels-goods';
import { pages } from '../../pages';
import { ApprovalForm } from '../form/approval-form';
import { APPROVALS, type StoredApproval } from '../form/approval-kind';
import {
  isSettled,
  jewelsNumbers,
  jewelsRequests,
  lockOf,
  TO_LEND,
} from '../form/jewels-approvals';

function piecesToLend(): FormGoods<PieceLine, JewelleryRecord> {
  // inject() needs an injection context. The constructor of PendingAddPage is one, so this
  // function may be called there, but not from an event handler.
  const api = inject(ApiServiceProvider);
  // The general goods are spread first, so that the entries below replace those of the same name.
  return {
    ...jewelleryGoods(TO_LEND),
    stockField: { ...BY_STOCK_NO, none: 'SKU No. not found!' },
    numbers: jewelsNumbers(api),
    item: (value, kind) => api.getPendingItemDetail(value, kind).pipe(map(firstPiece)),
    scanTexts: { added: 'Added into Invoice.', unknown: 'Not available in active stock.' },
  };
}

@Component({
  selector: 'invoice-add',
  templateUrl: '../../documents/form/document-form.html',
  imports: [documentFormParts, JewelleryLineCard],
  host: { 'data-twin': 'PendingAddPage' },
})
export class PendingAddPage extends ApprovalForm<PieceLine, JewelleryRecord> {
  /**
   * Has to stand before requests, whose initialiser reads it.
   */
  private readonly api = inject(ApiServiceProvider);
  protected readonly requests = jewelsRequests(this.api);

  constructor() {
    // The fields of this class are set only after super() returns, so piecesToLend() can't use
    // this.api and injects the service itself.
    super({ ...APPROVALS, list: pages.PendingListPage }, piecesToLend(), PIECE_RULES);
  }

  /**
   * Without memo_issue_data there is no stored approval to give. One settled row is enough to fix
   * the customer for the whole form, while the lock is worked out for each line from its own item.
   */
  protected stored({
    memo_issue_data: approval,
    stock_data: rows = [],
  }: JewelleryAnswers['getPendingDataForEdit']): StoredApproval<PieceLine> | undefined {
    return (
      approval && {
        header: approval.JewelleryMemoIssue,
        customer: approval.Customer,
        currency: approval.Currency,
        isCustomerFixed: rows.some(row => isSettled(row.JewelleryMemoIssuedItem)),
        ...storedLines(
          rows,
          ['JewelleryMemoIssuedItem', 'JewelleryStock'],
          ({ JewelleryMemoIssuedItem: item, ...record }, money) => ({
            ...storedPiece(record, item, money),
            lock: lockOf(item),
          }),
        ),
      }
    );
  }

  /**
   * One request serves both cases: an edit sends its invoiceId, a new approval an empty id. Lines
   * and id follow the header, so they win over header entries of the same name.
   */
  protected post() {
    return this.api.saveNewPending({
      ...this.header,
      JewellerySaleItem: this.lines.receptItemsList,
      id: this.isEdit ? this.invoiceId : '',
    });
  }
}

import type { ApprovalHeader } from '../../../src/app/api/document-records';
import type { Endpoints } from '../../http/ask';
import { daysBetween } from '../../model/clock';
import type { DocumentLine, ShopDocument } from '../../model/documents';
import { refuse } from '../../model/refusal';
import { currencyList, namedHeader, STATES } from '../../records/documents';
import { documentEndpoints } from '../documents/endpoints';
import type { DocumentKind } from '../documents/kind';
import { saveNamed } from '../documents/posted';
import { inStock, offered } from '../look-ups';

/** The requests of a business that bring approvals. `A` has their answers, as the app reads them. */
type Requests = Record<'getPendingList' | 'getPendingDetail' | 'getPendingDataForEdit', object>;

interface ApprovalsKind<L extends DocumentLine, A extends Requests> extends DocumentKind<
  L,
  { list: A['getPendingList']; view: A['getPendingDetail']; form: A['getPendingDataForEdit'] }
> {
  /** The names under which a list is asked for its first and last due date. */
  range: { from: string; to: string };
}

/** The words for an approval's state in a list, by code. `STATES` are those of its lines, too. */
export const APPROVAL_STATES = { 1: STATES[1], 2: STATES[2] };

export const dueDate = ({ date, due_date = date }: ShopDocument) => due_date;

export function approvalHeader(approval: ShopDocument): ApprovalHeader {
  const due_date = dueDate(approval);
  return { ...namedHeader(approval), due_date, due_days: daysBetween(approval.date, due_date) };
}

export const listedApproval = (approval: ShopDocument) => ({
  ...approvalHeader(approval),
  total_items: approval.lines.length,
});

/** The approvals of a business. */
export function approvalEndpoints<L extends DocumentLine, A extends Requests>(
  own: ApprovalsKind<L, A>,
): Endpoints {
  const { at, business, model, range } = own;
  const documents = documentEndpoints(own, {
    kind: 'approval',
    range: { ...range, day: dueDate },
    blank: (_ask, default_invoice_no) => ({ currency_list: currencyList, default_invoice_no }),
    save: ask => {
      const sent = ask.form.record(model);
      const due_date = sent.day('due_date');
      refuse(!due_date && 'Please choose a due date.');
      refuse(due_date < sent.day('date') && 'The due date is before the date of the approval.');
      return saveNamed(ask, own, { kind: 'approval', due_date });
    },
  });

  return {
    ...documents,
    [`GET ${at}/toMemoList.json`]: ({ shop, query }) =>
      offered(shop[business].all.filter(inStock(shop)), query),
  };
}

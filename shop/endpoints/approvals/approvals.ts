import type { ApprovalHeader } from '../../../src/app/api/document-records';
import type { Endpoints } from '../../http/ask';
import { daysBetween } from '../../model/clock';
import type { DocumentLine, ShopDocument } from '../../model/documents';
import { refuse } from '../../model/refusal';
import { currencyList, namedHeader, partiesOf, STATES } from '../../records/documents';
import { documentEndpoints } from '../documents/endpoints';
import type { DocumentKind } from '../documents/kind';
import { saveNamed } from '../documents/posted';
import { inStock, offered } from '../look-ups';

interface ApprovalsKind<L extends DocumentLine> extends DocumentKind<L> {
  /** Under this name a list tells what the lines come to. */
  amount: string;
  /** The names under which a list is asked for its first and last due date. */
  range: { from: string; to: string };
}

export const dueDate = ({ date, due_date = date }: ShopDocument) => due_date;

export function approvalHeader(approval: ShopDocument): ApprovalHeader {
  const due_date = dueDate(approval);
  return { ...namedHeader(approval), due_date, due_days: daysBetween(approval.date, due_date) };
}

/** The approvals of a business. */
export function approvalEndpoints<L extends DocumentLine>(own: ApprovalsKind<L>): Endpoints {
  const { at, business, model, item, amount, range } = own;
  const record = (approval: ShopDocument) => {
    const header = approvalHeader(approval);
    return {
      [model]: { ...header, [amount]: header.total_price, total_items: approval.lines.length },
      ...partiesOf(approval),
    };
  };

  const documents = documentEndpoints(own, {
    kind: 'approval',
    range: { ...range, day: dueDate },
    list: page => ({ memo_invoices: page.map(record), status_des: { 1: STATES[1], 2: STATES[2] } }),
    view: (_ask, approval, lines) => ({
      memo_invoice_data: { ...record(approval), [item]: lines },
      status_des: STATES,
    }),
    form: (_ask, approval, stock_data) => ({
      currency_list: currencyList,
      memo_issue_data: record(approval),
      stock_data,
    }),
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

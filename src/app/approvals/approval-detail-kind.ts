/*
 * Holds the fixed settings of an approval's detail and builds the document shown there from the
 * parts of an answer. Each line is copied with a state added, made from its status and the label
 * that the answer has for it.
 */
import type { ApprovalHeader, Parties } from '../api/document-records';
import type { Figure, Labels } from '../api/records';
import { DOCUMENT_STATUS, hasStatus } from '../api/status';
import {
  itemised,
  stateOf,
  type DocumentDetailKind,
  type ItemisedDocument,
} from '../documents/detail/shown-document';

export const APPROVAL_DETAIL: DocumentDetailKind = {
  heading: 'APPROVAL',
  // There may be no approval to ask about yet; then editing is off.
  isEditable: approval =>
    !!approval && !hasStatus(approval.header.status, DOCUMENT_STATUS.canceled),
  hasContact: true,
};

/** An approval for its detail. `labels`: what the answer calls each status of a line. */
export function shownApproval<L extends { status: Figure }>(
  parties: Parties,
  header: ApprovalHeader,
  lines: readonly L[],
  labels: Labels | undefined,
): ItemisedDocument<L> {
  // Without labels the state is made from the status alone.
  return {
    ...itemised(parties, header),
    dueDate: header.due_date,
    total: header.total_price,
    lines: lines.map(line => ({ ...line, state: stateOf(line.status, labels?.[line.status]) })),
  };
}

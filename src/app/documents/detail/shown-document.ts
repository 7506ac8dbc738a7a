import type { Parties } from '../../api/document-records';
import type { Customer, Figure, Id, Labels } from '../../api/records';
import { hasStatus, LINE_STATUS } from '../../api/status';
import type { TextKey } from '../../core/texts';
import type { CategoryTable } from './category-table';

/** A saved document, whatever its business calls the parts. */
export interface ShownDocument {
  header: { invoice_no: string; date: string; customer_id?: Id; status?: Figure };
  customer?: Pick<Customer, 'customer_name'>;
  currency: { unicode: string };
}

/** An approval, quotation or return: what document-detail.html shows. `L` is what a card takes. */
export interface ItemisedDocument<L> extends ShownDocument {
  dueDate?: string;
  total: Figure;
  categories?: CategoryTable;
  remarks: string | null;
  /** `state`: what has become of the line. */
  lines: (L & { state?: string })[];
}

/** What is true of the detail of one kind of documents. */
export interface DocumentDetailKind {
  heading: TextKey;
  /** Whether "Edit" is offered; asked without a document while there is none. */
  isEditable: (document?: ShownDocument) => boolean;
  /** A tap on the customer's name tells how to reach them. */
  hasContact: boolean;
  /** Three lines read "(3Items)", not "(Items 3)". */
  countsFirst?: boolean;
}

/** Amounts without their currency stand alone: they would be wrong in the base currency. */
export function shownParties({ Customer, Currency }: Parties): Omit<ShownDocument, 'header'> {
  return { customer: Customer, currency: { unicode: Currency?.unicode ?? '' } };
}

/** A record of the server, with the header that stands in it under its model's name. */
export function itemised(
  parties: Parties,
  header: ShownDocument['header'] & { remarks: string | null },
) {
  return { header, ...shownParties(parties), remarks: header.remarks };
}

/** A line that is deleted, returned or sold says so, in the server's word. */
export function stateOf(status: Figure, label: Labels[string] | null | undefined): string {
  const { deleted, returned, sold } = LINE_STATUS;
  return hasStatus(status, deleted, returned, sold) ? `(${label ?? ''})` : '';
}

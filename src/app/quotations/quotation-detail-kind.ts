import type { DocumentDetailKind } from '../documents/detail/shown-document';

/** A cancelled quotation offers "Edit" too: it is the list that refuses. */
export const QUOTATION_DETAIL: DocumentDetailKind = {
  heading: 'QUOTATION',
  isEditable: quotation => !!quotation,
  hasContact: false,
  countsFirst: true,
};

import type { InList, ReturnsAnswer } from '../api/document-records';
import type { Customer } from '../api/records';
import {
  listedDocument,
  withDueKeys,
  type DocumentListKind,
  type ListedDocument,
  type MakesFile,
  type OwnListKind,
} from '../documents/list/list-kind';

type OwnReturnList<R> = OwnListKind<ReturnsAnswer<R>> &
  Pick<DocumentListKind<ReturnsAnswer<R>>, 'ask' | 'searchHint'> & {
    row: (salesReturn: R) => ListedDocument;
  };

/** Returns are in the base currency. */
export function listedReturn(
  header: InList<'sales_return_amount' | 'total_items'>,
  Customer?: Customer,
): ListedDocument {
  const amount = header.sales_return_amount;
  return { ...listedDocument(header, amount, { Customer }), unicode: undefined };
}

/**
 * The list of a business's sales returns; `R` is one as its server lists it. They can't be cancelled,
 * and are narrowed in the filter of the approvals, although by their own day.
 */
export function returnList<R>(
  api: { abortAllHttpRequest: () => void; getSalesReturnPdf: MakesFile },
  { row, ...own }: OwnReturnList<R>,
): DocumentListKind<ReturnsAnswer<R>> {
  return {
    heading: 'SALES RETURN INVOICE',
    more: 'Loading more pending...',
    itemWords: ['item', 'items'],
    filterObject: withDueKeys,
    entryClears: ['search', 'filter'],
    api,
    listed: ({ sales_return_invoices = [] }) => sales_return_invoices.map(row),
    pdf: api.getSalesReturnPdf,
    isBusyFetching: true,
    ...own,
  };
}

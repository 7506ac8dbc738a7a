/*
 * Supplies what the detail pages of sales returns share: the fixed settings of such a page, and a
 * function that joins parties, header and lines into the one document to show.
 */
import type { Parties, ReturnHeader } from '../api/document-records';
import type { Category, Figure } from '../api/records';
import { amountOf, rounded } from '../core/values/numbers';
import { categoryCounter } from '../documents/detail/category-table';
import {
  itemised,
  type DocumentDetailKind,
  type ItemisedDocument,
} from '../documents/detail/shown-document';

export const RETURN_DETAIL: DocumentDetailKind = {
  heading: 'SALES RETURN',
  isEditable: salesReturn => !!salesReturn,
  hasContact: false,
};

/** A return for its detail. The header has no total: that is what the lines come to. */
export function shownReturn<L extends { price: Figure; Category?: Category }>(
  parties: Parties,
  header: ReturnHeader,
  lines: L[] = [],
): ItemisedDocument<L> {
  // The sum is rounded once, at the end, and is 0 without lines.
  const total = rounded(lines.reduce((sum, { price }) => sum + amountOf(price), 0));
  // `total` follows the spread, so it wins over one from `itemised`.
  return { ...itemised(parties, header), total, categories: categoryCounter(lines), lines };
}

import type { RowRange, StockCheckAnswer, StockCheckPiece } from '../../api/company/records';
import type { Page } from '../../ui/list/paged-list';

const LENGTH = 10;

/** The rows of a page, since the server counts these lists in rows. Pages count from 1. */
export function rangeOf(page: number): RowRange {
  return { start: (page - 1) * LENGTH, length: LENGTH };
}

/** What came for a range of a list that has `count` rows in all. */
export function piecesIn(
  { data: items = [] }: StockCheckAnswer,
  { start, length }: RowRange,
  count: number,
): Page<StockCheckPiece> {
  return { items, hasMore: items.length > 0 && start + length < count };
}

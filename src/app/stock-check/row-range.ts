import type { Outcome } from '../api/answers';
import type { RowRange, StockCheckAnswer, StockCheckPiece } from '../api/company/records';
import type { Page } from '../ui/list/paged-list';

const LENGTH = 10;

/** The server counts these lists in rows. Pages count from 1. */
export function rangeOf(page: number): RowRange {
  return { start: (page - 1) * LENGTH, length: LENGTH };
}

/**
 * What came for a range of a list that has `count` rows in all. Without an answer the list stops,
 * whatever the reason: a user who is told that nothing is left will finish the check.
 */
export function piecesIn(
  answer: StockCheckAnswer | undefined,
  { start, length }: RowRange,
  count: number,
): Outcome<Page<StockCheckPiece>> {
  const items = answer?.data ?? [];
  const hasMore = items.length > 0 && start + length < count;
  return answer ? { answer: { items, hasMore }, dealtWith: false } : { dealtWith: true };
}

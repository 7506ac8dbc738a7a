import type { JewelleryRecord } from '../api/jewellery/records';
import { isBlank } from '../core/values/records';
import { sameKey } from '../core/values/same-key';

interface Lent {
  memo_issued_item_ids?: string;
  GemsStock?: { memo_issued_item_ids?: string };
}

/** How a save names the lines of approvals that it concerns. */
export const lentNames = (lines: readonly (number | string)[]): string[] =>
  lines.map(id => `lent ${id}`);

/** Names what a customer has of these items on approval. */
export const lentIn = (records: readonly Lent[] = []): string[] =>
  records.flatMap(({ memo_issued_item_ids: ids, GemsStock }) =>
    lentNames((ids ?? GemsStock?.memo_issued_item_ids ?? '').split(',')),
  );

/** Whether a piece is still on the same approval: it may have come back, and gone to the next customer. */
export function isSameLoan(
  { JewelleryStock: before }: JewelleryRecord,
  { JewelleryStock: now }: JewelleryRecord,
): boolean {
  const isTold = !isBlank(before.ref_id) && !isBlank(now.ref_id);
  return sameKey(before.id, now.id) && (!isTold || sameKey(before.ref_id, now.ref_id));
}

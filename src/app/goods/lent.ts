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

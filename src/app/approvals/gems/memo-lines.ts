import type { GemsApprovalFormLine } from '../../api/gems/documents';
import type { GemsRecord } from '../../api/gems/records';
import type { TextKey } from '../../core/texts';
import { amountOf } from '../../core/values/numbers';
import type { InCurrency } from '../../documents/form/document-currency';
import { packetRules, storedPacket, type PacketLine } from '../../documents/gems/packet-lines';
import type { QuantityWay } from '../../documents/gems/packet-quantity';

export const MEMO_RULES = packetRules('Save Invoice Message');

/** How the quantity shows, on the form and in its picker. */
export const TO_MEMO: QuantityWay = {
  stock: 'In Stock Qty (Weight in cts)',
  stockWeight: 'Wt',
  heading: 'To Memo (Weight in cts)',
  isCappedAtOnce: true,
};

/** The packet without what the customer has on memo already, which can't be lent to them again. */
export function inStockOnly<R extends GemsRecord>(record: R): R {
  return { ...record, memo_pcs: 0, memo_wt: 0 };
}

const STATES: Partial<Record<number, TextKey>> = { 2: 'Deleted', 3: 'Returned', 4: 'Sold' };

/** A line of a stored approval, locked as soon as any of it has come back or is sold. */
export function storedLine(row: GemsApprovalFormLine, money: InCurrency): PacketLine {
  const { GemsMemoIssuedItem: item } = row;
  const isTouched = amountOf(item.return_wt) + amountOf(item.sale_wt) > 0;
  const label = STATES[Number(item.status)] ?? (isTouched ? 'Returned' : undefined);
  const line = storedPacket(inStockOnly(row), item, money);
  return { ...line, lock: label && { label } };
}

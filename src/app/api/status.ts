import { sameKey } from '../core/values/same-key';
import type { Sent } from './records';

/** The status of a piece of jewellery or silver. */
export const STOCK_STATUS = { active: 1, onApproval: 3, sold: 4, lost: 6 } as const;
export const DOCUMENT_STATUS = { active: 1, canceled: 2 } as const;
/** The status of a document's line. */
export const LINE_STATUS = { active: 1, deleted: 2, returned: 3, sold: 4 } as const;

/** A status may come as a text: "3" is 3. Only this compares one. */
export function hasStatus(status: Sent, ...codes: readonly number[]): boolean {
  return codes.some(code => sameKey(status, code));
}

import type { SilverApprovalFormLine } from '../../api/silver/documents';
import { amountOf, rounded, wholeOrTwoDecimals } from '../../core/values/numbers';
import type { InCurrency } from '../../documents/form/document-currency';
import type { LineRules } from '../../documents/form/document-lines';
import {
  asStored,
  ISSUED_RULES,
  issuedLine,
  measureIn,
  takePieces,
  type IssuedLine,
} from '../../documents/silver/issued-lines';
import { isSettled, lockOf } from '../form/jewels-approvals';

export const SILVER_APPROVAL_RULES: LineRules<IssuedLine> = {
  ...ISSUED_RULES,
  // Until somebody types in the line, its amount comes from the price before that is rounded.
  price: (line, money) => {
    ISSUED_RULES.price(line, money);
    const total = line.base * money.rate * measureIn(line);
    line.SilverStock.selling_total = wholeOrTwoDecimals(rounded(total));
  },
};

export function storedLine(row: SilverApprovalFormLine, money: InCurrency): IssuedLine {
  const { SilverMemoIssuedItem: item } = row;
  return { ...asStored(issuedLine(row), item, money), lock: lockOf(item) };
}

/** Whether the customer has returned or bought any of the line: then the approval stays theirs. */
export function isTouched(item?: SilverApprovalFormLine['SilverMemoIssuedItem']): boolean {
  return isSettled(item) || amountOf(item?.return_pcs) + amountOf(item?.sold_pcs) > 0;
}

/** Brings the weights into line with the typed pieces. */
export function validatePcs(line: IssuedLine): void {
  takePieces(line, line.there);
}

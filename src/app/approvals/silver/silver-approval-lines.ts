import type { SilverApprovalFormLine } from '../../api/silver/documents';
import { amountOf, rounded } from '../../core/values/numbers';
import type { InCurrency } from '../../documents/form/document-currency';
import type { LineRules } from '../../documents/form/document-lines';
import {
  asStored,
  ISSUED_RULES,
  issuedLine,
  measureIn,
  takePieces,
  takeValue,
  type IssuedLine,
} from '../../documents/silver/issued-lines';
import { isSettled, lockOf } from '../form/jewels-approvals';

export const SILVER_APPROVAL_RULES: LineRules<IssuedLine> = {
  ...ISSUED_RULES,
  // The first amount comes from the price before it is rounded.
  price: (line, money) => {
    const isFirst = !line.shown;
    ISSUED_RULES.price(line, money);
    if (isFirst) {
      takeValue(line, money, rounded(line.agreed.base * money.rate * measureIn(line)));
    }
  },
};

export function storedLine(row: SilverApprovalFormLine, money: InCurrency): IssuedLine {
  const { SilverMemoIssuedItem: item } = row;
  const line = asStored(issuedLine(row), item, money);
  return { ...line, lock: lockOf(item) };
}

/** Whether the customer has returned or bought any of the line: then the approval stays theirs. */
export function isTouched(item?: SilverApprovalFormLine['SilverMemoIssuedItem']): boolean {
  return isSettled(item) || amountOf(item?.return_pcs) + amountOf(item?.sold_pcs) > 0;
}

/** Brings the weights and the amount into line with the typed pieces. */
export function validatePcs(line: IssuedLine): void {
  takePieces(line, [line.kept, line.free]);
}

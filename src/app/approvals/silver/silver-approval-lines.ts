import type { SilverApprovalFormLine } from '../../api/silver/documents';
import { amountOf } from '../../core/values/numbers';
import type { InCurrency } from '../../documents/form/document-currency';
import type { LineRules } from '../../documents/form/document-lines';
import {
  asStored,
  ISSUED_RULES,
  issuedLine,
  takePieces,
  type IssuedLine,
} from '../../documents/silver/issued-lines';
import { pirceCalculatePerUnit } from '../../documents/silver/priced-silver';
import { isSettled, lockOf } from '../form/jewels-approvals';

export const SILVER_APPROVAL_RULES: LineRules<IssuedLine> = {
  ...ISSUED_RULES,
  // The first amount comes from the price before it is rounded.
  price: (line, money) => {
    const { SilverStock: stock, agreed, shown } = line;
    ISSUED_RULES.price(line, money);
    if (!shown) {
      pirceCalculatePerUnit(stock, stock.issued_gw_per_pcs, agreed.base * money.rate);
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

import type { SilverApprovalFormLine } from '../../api/silver/documents';
import { amountOf } from '../../core/values/numbers';
import type { InCurrency } from '../../documents/form/document-currency';
import type { LineRules } from '../../documents/form/document-lines';
import {
  asStored,
  ISSUED_RULES,
  issuedLine,
  type IssuedLine,
} from '../../documents/silver/issued-lines';
import { pirceCalculatePerUnit, weightOf } from '../../documents/silver/priced-silver';
import { lockOf } from '../form/jewels-approvals';

export const SILVER_APPROVAL_RULES: LineRules<IssuedLine> = {
  ...ISSUED_RULES,
  // At first the amount comes from the price before it is rounded.
  priceFirst: (line, money) => {
    const { SilverStock: stock } = line;
    if (!line.id) {
      ISSUED_RULES.price(line, money);
      pirceCalculatePerUnit(stock, stock.issued_gw_per_pcs, stock.save_selling_price * money.rate);
    }
  },
};

export function storedLine(row: SilverApprovalFormLine, money: InCurrency): IssuedLine {
  const { SilverMemoIssuedItem: item } = row;
  const line = asStored(issuedLine(row), item, money);
  return { ...line, lock: lockOf(item) };
}

/** Lowers typed pieces to those that can be lent; the weights follow them. */
export function validatePcs({ SilverStock: stock, SilverStockLog: inStock }: IssuedLine): void {
  const pcs = Math.trunc(Math.min(amountOf(stock.issued_pcs), inStock.pcs));
  stock.issued_pcs = pcs;
  stock.issued_gw_per_pcs = weightOf(pcs, amountOf(stock.gw_per_pcs));
  stock.issued_nw_per_pcs = weightOf(pcs, amountOf(stock.nw_per_pcs));
}

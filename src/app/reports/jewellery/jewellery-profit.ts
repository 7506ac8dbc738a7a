import type { JewelleryReportItem } from '../../api/jewellery/documents';
import { amountOf, rateOf, rounded } from '../../core/values/numbers';
import type { Loose } from '../figures';
import type { Profit } from '../sales/sold-item';

/** The profit in the currency of the sale, as a whole number. Without a cost there is none. */
export function jewelleryProfit(item: Loose<JewelleryReportItem>): Profit {
  const costPrice = amountOf(item.JewelleryStock?.cost_price);
  if (costPrice <= 0) {
    return { size: 0, isLoss: false };
  }
  const cost = rounded(costPrice * rateOf(item.JewellerySale?.rate));
  const sale = amountOf(item.JewellerySaleItem?.sales_amt);
  return { size: Math.abs(rounded(cost - sale, 0)), isLoss: cost > sale };
}

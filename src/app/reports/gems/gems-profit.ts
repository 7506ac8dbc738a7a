import type { GemsReportItem } from '../../api/gems/documents';
import { amountOf, rateOf, rounded } from '../../core/values/numbers';
import type { Loose } from '../figures';
import type { Profit } from '../sales/sold-item';

/** The profit in the base currency, over all carats sold. Without a cost there is none to tell. */
export function gemsProfit(item: Loose<GemsReportItem>, baseCode: string): Profit {
  const { GemsStock, GemsSale, GemsSoldItem } = item;
  const cost = amountOf(GemsStock?.cost_price_per_cts);
  if (cost <= 0) {
    return { size: 0, isLoss: false };
  }
  const price = amountOf(GemsSoldItem?.sales_amt);
  const sale =
    GemsSale?.currency_code === baseCode ? price : rounded(price / rateOf(GemsSale?.rate));
  const size = Math.abs(rounded((cost - sale) * amountOf(GemsSoldItem?.wt)));
  return { size, isLoss: cost > sale };
}

import type { SilverReportItem } from '../../api/silver/documents';
import { amountOf, rateOf, rounded } from '../../core/values/numbers';
import { measureOf, priceUnitOf } from '../../goods/quantity/price-unit';
import type { Loose } from '../figures';
import type { Profit } from '../sales/sold-item';

/**
 * The profit in the base currency, over all grams or pieces sold. None where an item was sold by
 * another unit than its cost is in.
 */
export function silverProfit(
  item: Loose<SilverReportItem>,
  baseCode: string,
  decimals: number,
): Profit | undefined {
  const { SilverStock: stock, SilverJewellerySale: sale, SilverJewellerySoldItem: sold } = item;
  const unit = priceUnitOf(stock?.price_unit);
  if (unit !== priceUnitOf(sold?.price_unit)) {
    return undefined;
  }
  const cost = amountOf(stock?.cost_per_unit);
  const quantity = measureOf(unit, sold?.pcs, sold?.gwt);
  const rate = sale?.currency_code === baseCode ? 1 : rateOf(sale?.rate);
  const price = quantity > 0 ? amountOf(sold?.value_after_discount) / quantity / rate : 0;
  // Dividing leaves noise in the last digits, by which a sale at cost would be a loss.
  const gain = rounded((price - cost) * quantity, 8);
  return { size: Math.abs(rounded(gain, decimals)), isLoss: cost > rounded(price, 8) };
}

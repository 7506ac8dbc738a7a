/*
 * Looks for what is missing in the lines before they are sold. It goes rule by rule and not line
 * by line, so missing pieces on one line are told before a missing price on another.
 */
import { amountOf } from '../../core/numbers';
import type { TextKey } from '../../core/texts';
import type { SilverSaleLine } from './silver-sale-lines';

const NEEDED: { text: TextKey; isMissing: (stock: SilverSaleLine['SilverStock']) => boolean }[] = [
  {
    text: 'Please enter valid pcs for item (',
    isMissing: stock => amountOf(stock.issued_pcs) <= 0,
  },
  {
    text: 'Please enter valid gwt for item (',
    // Weight matters here only when the price is per gross weight; priced by the piece, a line may
    // weigh 0.
    isMissing: stock => stock.price_unit === 'gwt' && amountOf(stock.issued_gw_per_pcs) <= 0,
  },
  {
    text: 'Please enter valid unit price for item (',
    isMissing: stock => amountOf(stock.selling_per_unit) <= 0,
  },
];

/** The first thing that keeps the lines from being sold, and the last line that has it. */
export function faultOf(
  lines: readonly SilverSaleLine[],
): { text: TextKey; line: SilverSaleLine } | undefined {
  for (const { text, isMissing } of NEEDED) {
    // If the first and the third line lack pieces, the third is named.
    const line = lines.findLast(({ SilverStock }) => isMissing(SilverStock));
    if (line) {
      return { text, line };
    }
  }
  return undefined;
}

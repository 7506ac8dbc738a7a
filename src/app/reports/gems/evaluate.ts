import type { GemsEvaluationRow } from '../../api/gems/records';
import type { Sent } from '../../api/records';
import { amountOf, rounded, shortText } from '../../core/values/numbers';
import { asSent, type Loose } from '../figures';

interface Movement {
  pcs: Sent;
  wt: Sent;
  value: Sent;
}

/** A packet as the evaluation shows it. An undefined value has no label either. */
export interface Evaluation {
  sku_no: string;
  lot_no?: string;
  stone: string;
  shape?: string;
  size?: string;
  bought: Movement;
  sold: Movement;
  /** What is left, in stock and on memo. */
  evaluation_pcs: number;
  evaluation_wt: string;
  /** What a carat of the rest must bring for the packet to earn its cost. */
  to_be_sale: string;
}

export function evaluate(row: Loose<Required<GemsEvaluationRow>>): Evaluation {
  const { GemsStock: stock, StockWiseTotalSale: sale } = row;
  const carats = amountOf(stock?.stock_wt) + amountOf(stock?.on_memo_wt);
  const remainder = amountOf(stock?.cost_price_total) - amountOf(sale?.total_sold_amt);
  return {
    sku_no: asSent(stock?.sku_no),
    lot_no: stock?.lot_no === '' ? undefined : asSent(stock?.lot_no),
    stone: asSent(row.Stone?.stone),
    shape: row.Shape?.shape === null ? undefined : asSent(row.Shape?.shape),
    size: row.Size?.size ?? undefined,
    bought: {
      pcs: stock?.purchase_n_merged_pcs ?? 0,
      wt: stock?.purchase_n_merged_wt ?? 0,
      value: stock?.cost_price_total,
    },
    sold: { pcs: sale?.sold_pcs ?? 0, wt: sale?.sold_wt ?? 0, value: sale?.total_sold_amt ?? 0 },
    evaluation_pcs: amountOf(stock?.stock_pcs) + amountOf(stock?.on_memo_pcs),
    evaluation_wt: shortText(carats),
    to_be_sale: toBeSale(remainder, carats),
  };
}

/** What a carat must bring; with no carats left, all that was not earned. */
function toBeSale(remainder: number, carats: number): string {
  if (remainder < 0) {
    return '0.00';
  }
  // Eight decimals keep what the amounts had, and drop what subtracting has added.
  return carats > 0 ? shortText(remainder / carats) : String(rounded(remainder, 8));
}

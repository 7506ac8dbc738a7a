import type { GemsSaleFormLine } from '../../api/gems/documents';
import type { GemsRecord } from '../../api/gems/records';
import type { Figure } from '../../api/records';
import { amountOf, rounded, twoDecimals } from '../../core/numbers';
import {
  hasMemo,
  missingOf,
  type Missing,
  type PickedPacket,
} from '../../documents/gems/picked-packet';
import type { InvoiceMoney, SaleLine, SaleRules } from '../form/sale-lines';

/** Gems that are sold by the carat. */
export interface GemsSaleLine extends SaleLine, PickedPacket {
  /** `save_selling_price_per_cts` is the price to begin from in another currency. */
  GemsStock: PickedPacket['GemsStock'] & { save_selling_price_per_cts: Figure };
  /** Of the shown price. Without it, that is still the one in the base currency. */
  price_currency_code?: string;
}

export const GEMS_SALE_RULES: SaleRules<GemsSaleLine> = {
  stockId: line => line.GemsStock.id,
  // A price that was typed before the line came here holds until the currency or the rate changes.
  price: (line, { code, rate }) => {
    const { GemsStock: stock, TempValueObject: sold } = line;
    const isPriced = line.price_currency_code !== undefined;
    const base = isPriced ? stock.save_selling_price_per_cts : sold.selling_price;
    const price = amountOf(base) * rate;
    line.price_currency_code = code;
    sold.selling_price = twoDecimals(price);
    sold.value = twoDecimals(price * amountOf(sold.wt));
  },
  // The card itself keeps the value up to date.
  typed: () => undefined,
  amount: line => amountOf(line.TempValueObject.value),
  turnsStored: true,
};

/** A packet that was picked or scanned. */
export function takenIn(packet: PickedPacket): GemsSaleLine {
  const { GemsStock: stock } = packet;
  const save_selling_price_per_cts = stock.selling_price_per_cts;
  return { ...packet, GemsStock: { ...stock, save_selling_price_per_cts } };
}

/** A packet from the cart, with the quantity and the price that were chosen there. */
export function fromCart(record: GemsRecord): GemsSaleLine {
  const { GemsStock: stock } = record;
  const price = stock.cart_price_pr_cts ?? stock.selling_price_per_cts;
  return {
    ...record,
    GemsStock: {
      ...stock,
      save_selling_price_per_cts: price,
      isMemoSale: isAboveAll(record),
    },
    TempValueObject: {
      pcs: stock.cart_pcs ?? stock.stock_pcs,
      wt: cartQuantity(record),
      selling_price: price,
      value: '',
    },
  };
}

/** More than there is, in stock and on memo together. */
function isAboveAll(record: GemsRecord): boolean {
  const { cart_wt, stock_wt } = record.GemsStock;
  return hasMemo(record) && amountOf(cart_wt) > stock_wt + amountOf(record.memo_wt);
}

function cartQuantity(record: GemsRecord): Figure {
  const { cart_wt = record.GemsStock.stock_wt, stock_wt } = record.GemsStock;
  if (isAboveAll(record)) {
    return rounded(stock_wt + amountOf(record.memo_wt), 3);
  }
  return amountOf(cart_wt) > stock_wt ? stock_wt : cart_wt;
}

/** A line of a stored invoice; its price goes back to the base currency. */
export function storedLine(row: GemsSaleFormLine, { code, rate }: InvoiceMoney): GemsSaleLine {
  const { GemsSoldItem: item, GemsStock: stock } = row;
  const { id, pcs, wt, price_per_cts: selling_price, price: value } = item;
  return {
    ...row,
    id,
    default_description: item.description,
    price_currency_code: code,
    GemsStock: {
      ...stock,
      isMemoSale: hasMemo(row),
      save_selling_price_per_cts:
        rate > 0 ? amountOf(selling_price) / rate : stock.selling_price_per_cts,
    },
    TempValueObject: { pcs, wt, selling_price, value },
  };
}

/** The last line without a weight, or else the last one without a price. */
export function faultOf(
  lines: readonly GemsSaleLine[],
): { line: GemsSaleLine; missing: Missing } | undefined {
  for (const missing of ['wt', 'selling_price'] as const) {
    const line = lines.findLast(other => missingOf(other) === missing);
    if (line) {
      return { line, missing };
    }
  }
  return undefined;
}

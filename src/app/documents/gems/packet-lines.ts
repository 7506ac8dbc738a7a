import type { GemsLine } from '../../api/gems/documents';
import type { GemsRecord } from '../../api/gems/records';
import type { Sent } from '../../api/records';
import type { MessageKey } from '../../core/texts';
import { amountOf, rounded, twoDecimals } from '../../core/values/numbers';
import { priceIn, takeTypedPrice, type AgreedLine } from '../form/agreed-price';
import { inBase, storedPrice, type InCurrency } from '../form/document-currency';
import type { DocumentLine, LineRules } from '../form/document-lines';
import { hasMemo, missingOf, type Missing, type PickedPacket } from './picked-packet';

/** Gems that leave the stock by the carat, sold or lent. */
export interface PacketLine extends DocumentLine, AgreedLine, PickedPacket {}

/**
 * `noWeight` is the document's message for a line without carats. While somebody types, the card
 * itself works out the amount.
 */
export function packetRules(noWeight: MessageKey): LineRules<PacketLine> {
  const messages = { wt: noWeight, selling_price: 'Next save2 Message' } as const;
  return {
    stockId: line => line.GemsStock.id,
    // The amount comes from the price before it is rounded.
    price: (line, money) => {
      const { TempValueObject: taken } = line;
      taken.selling_price = priceIn(line, money);
      taken.value = twoDecimals(line.base * money.rate * amountOf(taken.wt));
    },
    typed: (line, money) => {
      takeTypedPrice(line, line.TempValueObject.selling_price, money);
    },
    amount: line => amountOf(line.TempValueObject.value),
    faultOf: lines => {
      const fault = faultOf(lines);
      const number = fault?.line.GemsStock.sku_no ?? '';
      return (
        fault && { line: fault.line, number, toast: messages[fault.missing], field: fault.missing }
      );
    },
  };
}

/** A packet that was picked or scanned, at a price in the base currency. */
export function takenIn(packet: PickedPacket): PacketLine {
  return { ...packet, base: amountOf(packet.TempValueObject.selling_price) };
}

type StoredAmount = Pick<GemsLine, 'wt' | 'price_per_cts'> & { price?: Sent };
type StoredLine = StoredAmount & Pick<GemsLine, 'id' | 'pcs'> & { description: string | null };

/** The amount of a stored line; a missing one is what the carats come to at their price. */
export function storedAmount({ wt, price_per_cts, price }: StoredAmount): string {
  return storedPrice(price ?? rounded(amountOf(price_per_cts) * amountOf(wt)));
}

/** A line of a stored document. */
export function storedPacket(row: GemsRecord, item: StoredLine, money: InCurrency): PacketLine {
  const { id, pcs, wt, price_per_cts, description } = item;
  const selling_price = storedPrice(price_per_cts);
  return {
    ...row,
    id,
    base: inBase(price_per_cts, money),
    own: amountOf(wt),
    default_description: description,
    GemsStock: { ...row.GemsStock, isMemoSale: hasMemo(row) },
    TempValueObject: { pcs, wt, selling_price, value: storedAmount(item) },
  };
}

/**
 * A packet from the cart, with the quantity and the price that were chosen there. What is on memo
 * goes along only where more is wanted than stock and memo have together.
 */
export function fromCart(record: GemsRecord): PacketLine {
  const { GemsStock: stock } = record;
  const { cart_pcs = stock.stock_pcs, cart_wt = stock.stock_wt } = stock;
  const all = rounded(amountOf(stock.stock_wt) + amountOf(record.memo_wt), 3);
  const isMemoSale = hasMemo(record) && amountOf(cart_wt) > all;
  return takenIn({
    ...record,
    GemsStock: { ...stock, isMemoSale },
    TempValueObject: {
      pcs: cart_pcs,
      wt: Math.min(amountOf(cart_wt), isMemoSale ? all : amountOf(stock.stock_wt)),
      selling_price: stock.cart_price_pr_cts ?? stock.selling_price_per_cts,
      value: '',
    },
  });
}

/** The last line without a weight, or else the last one without a price. */
export function faultOf(
  lines: readonly PacketLine[],
): { line: PacketLine; missing: Missing } | undefined {
  for (const missing of ['wt', 'selling_price'] as const) {
    const line = lines.findLast(other => missingOf(other) === missing);
    if (line) {
      return { line, missing };
    }
  }
  return undefined;
}

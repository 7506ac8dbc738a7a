import type { GemsLine } from '../../api/gems/documents';
import type { GemsRecord } from '../../api/gems/records';
import type { Figure, Sent } from '../../api/records';
import type { MessageKey } from '../../core/texts';
import { amountOf, rounded, twoDecimals } from '../../core/values/numbers';
import { storedPrice } from '../form/document-currency';
import type { DocumentLine, LineRules } from '../form/document-lines';
import { hasMemo, missingOf, type Missing, type PickedPacket } from './picked-packet';

/** Gems that leave the stock by the carat, sold or lent. */
export interface PacketLine extends DocumentLine, PickedPacket {
  /** `save_selling_price_per_cts` is the price to begin from in another currency. */
  GemsStock: PickedPacket['GemsStock'] & { save_selling_price_per_cts: Figure };
}

/** The amount comes from the price before it is rounded. */
function show({ TempValueObject: taken }: PacketLine, price: number): void {
  taken.selling_price = twoDecimals(price);
  taken.value = twoDecimals(price * amountOf(taken.wt));
}

/**
 * A price that was typed or stored holds until the currency or the rate changes. `noWeight` is the
 * document's message for a line without carats. The card itself keeps a typed line's amount.
 */
export function packetRules(noWeight: MessageKey): LineRules<PacketLine> {
  const messages = { wt: noWeight, selling_price: 'Next save2 Message' } as const;
  return {
    stockId: line => line.GemsStock.id,
    price: (line, { rate }) => {
      show(line, amountOf(line.GemsStock.save_selling_price_per_cts) * rate);
    },
    // A stored amount can't be worked out again from its rounded price.
    priceFirst: (line, { rate }) => {
      if (!line.id) {
        show(line, amountOf(line.TempValueObject.selling_price) * rate);
      }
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

/** A packet that was picked or scanned. */
export function takenIn(packet: PickedPacket): PacketLine {
  const { GemsStock: stock } = packet;
  const save_selling_price_per_cts = stock.selling_price_per_cts;
  return { ...packet, GemsStock: { ...stock, save_selling_price_per_cts } };
}

type StoredAmount = Pick<GemsLine, 'wt' | 'price_per_cts'> & { price?: Sent };
type StoredPacket = Omit<GemsLine, 'price'> & StoredAmount & { description: string | null };

/** What a stored line comes to, also where only its carats and their price are stored. */
export function storedAmount({ wt, price_per_cts, price }: StoredAmount): string {
  return twoDecimals(amountOf(price ?? amountOf(price_per_cts) * amountOf(wt)));
}

/** A line of a stored document; in another currency it begins from the packet's price. */
export function storedPacket(
  row: GemsRecord,
  { id, description, ...stored }: StoredPacket,
): PacketLine {
  const { pcs, wt } = stored;
  const selling_price = storedPrice(stored.price_per_cts);
  const TempValueObject = { pcs, wt, selling_price, value: storedAmount(stored) };
  return { ...takenIn({ ...row, default_description: description, TempValueObject }), id };
}

/** A packet from the cart, with the quantity and the price that were chosen there. */
export function fromCart(record: GemsRecord): PacketLine {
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
  return hasMemo(record) && amountOf(cart_wt) > amountOf(stock_wt) + amountOf(record.memo_wt);
}

function cartQuantity(record: GemsRecord): Figure {
  const { cart_wt = record.GemsStock.stock_wt, stock_wt } = record.GemsStock;
  if (isAboveAll(record)) {
    return rounded(amountOf(stock_wt) + amountOf(record.memo_wt), 3);
  }
  return amountOf(cart_wt) > amountOf(stock_wt) ? stock_wt : cart_wt;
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

import type { GemsLine } from '../../api/gems/documents';
import type { GemsRecord } from '../../api/gems/records';
import type { Figure, Sent } from '../../api/records';
import type { MessageKey } from '../../core/texts';
import { amountOf, twoDecimals } from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';
import { sameKey } from '../../core/values/same-key';
import {
  priceAs,
  showPrice,
  takeTypedPrice,
  type AgreedLine,
  type AgreedPrice,
} from '../form/agreed-price';
import { storedPrice, type InCurrency } from '../form/document-currency';
import type { DocumentLine, LineRules } from '../form/document-lines';
import { asStored, carats, caratsIn, follow, withTaken } from './packet-parts';
import {
  hasMemo,
  missingOf,
  thereIn,
  validateWt,
  type Missing,
  type PickedPacket,
} from './picked-packet';

/** The price of a carat, and what so many carats came to at it when they were stored. */
interface AgreedPerCarat extends AgreedPrice {
  stored?: { wt: number; rate: number; amount: string };
}

/** Gems at a price that lasts. */
export interface AgreedCarats extends AgreedLine {
  agreed: AgreedPerCarat;
}

/** Gems that leave the stock by the carat, sold or lent. */
export interface PacketLine extends DocumentLine, AgreedCarats, PickedPacket {}

/** A stored amount can't be worked out again from its rounded price; others come from the exact one. */
export function amountFor({ agreed }: AgreedCarats, wt: Figure, { rate }: InCurrency): string {
  const { base, stored } = agreed;
  return stored?.rate === rate && stored.wt === amountOf(wt)
    ? stored.amount
    : twoDecimals(base * rate * amountOf(wt));
}

function price(line: PacketLine, money: InCurrency): void {
  const { TempValueObject: taken } = line;
  taken.selling_price = showPrice(line, money);
  taken.value = amountFor(line, taken.wt, money);
}

/** `noWeight` is the document's message for a line without carats. */
export function packetRules(noWeight: MessageKey): LineRules<PacketLine> {
  const messages = { wt: noWeight, selling_price: 'Next save2 Message' } as const;
  return {
    stockId: line => line.GemsStock.id,
    price,
    typed: (line, money) => {
      const { TempValueObject: taken } = line;
      takeTypedPrice(line, taken.selling_price, money);
      taken.value = amountFor(line, taken.wt, money);
    },
    amount: line => amountOf(line.TempValueObject.value),
    faultOf: lines => {
      const fault = faultOf(lines);
      if (fault) {
        const { line, missing } = fault;
        const number = line.GemsStock.sku_no ?? '';
        return { line, number, toast: messages[missing], field: missing };
      }
      // The one that was added last still has all that it was offered.
      const line = lines.find(one => isOverdrawn(one, lines));
      const number = line?.GemsStock.lot_no ?? '';
      return line && { line, number, toast: 'valid wt message', field: 'wt' };
    },
  };
}

/** A packet that was picked or scanned, at a price in the base currency. */
export function takenIn(packet: PickedPacket): PacketLine {
  return { ...packet, agreed: { base: amountOf(packet.TempValueObject.selling_price) } };
}

type StoredPrice = Pick<GemsLine, 'wt' | 'price_per_cts'> & { price?: Sent };
type StoredLine = StoredPrice & Pick<GemsLine, 'id' | 'pcs'> & { description: string | null };

/** The stored price and amount; a missing amount is what the carats come to at their price. */
export function agreedPrice(
  { wt, price_per_cts, price }: StoredPrice,
  money: InCurrency,
): AgreedPerCarat {
  const weight = amountOf(wt);
  const amount =
    price === null || price === undefined
      ? twoDecimals(amountOf(price_per_cts) * weight)
      : storedPrice(price);
  return { ...priceAs(price_per_cts, money), stored: { wt: weight, rate: money.rate, amount } };
}

/** A line of a stored document. */
export function storedPacket(
  row: GemsRecord,
  { id, description, ...stored }: StoredLine,
  money: InCurrency,
): PacketLine {
  const record = withTaken(row, stored);
  const packet = {
    ...record,
    id,
    agreed: agreedPrice(stored, money),
    default_description: description,
    GemsStock: { ...record.GemsStock, isMemoSale: hasMemo(record) },
  };
  const taken = asStored(stored);
  const line = { ...packet, TempValueObject: { ...taken, selling_price: '', value: '' } };
  price(line, money);
  return line;
}

/**
 * A packet from the cart, with the quantity and the price that were chosen there. What is on memo
 * goes along only where all of it is wanted.
 */
export function fromCart(record: GemsRecord): PacketLine {
  const { GemsStock: stock } = record;
  const { cart_pcs = stock.stock_pcs, cart_wt = stock.stock_wt, cart_typed } = stock;
  const withMemo = { ...record, GemsStock: { ...stock, isMemoSale: hasMemo(record) } };
  const isMemoSale = hasMemo(record) && amountOf(cart_wt) > caratsIn(thereIn(withMemo));
  const packet: PickedPacket = {
    ...record,
    GemsStock: { ...stock, isMemoSale },
    TempValueObject: {
      pcs: cart_pcs,
      wt: cart_wt,
      typed: cart_typed,
      selling_price: stock.cart_price_pr_cts ?? stock.selling_price_per_cts,
      value: '',
    },
  };
  if (validateWt(packet)) {
    follow(packet.TempValueObject, 'wt', thereIn(packet));
  }
  return takenIn(packet);
}

/**
 * Whether several new lines take more of one packet than there is, though each by itself doesn't.
 * What is there for a stored line may or may not count the others.
 */
function isOverdrawn(line: PacketLine, lines: readonly PacketLine[]): boolean {
  const { id, isMemoSale } = line.GemsStock;
  const rivals = lines.filter(
    other =>
      isBlank(other.id) &&
      sameKey(other.GemsStock.id, id) &&
      !(other.GemsStock.isMemoSale && !isMemoSale),
  );
  const taken = caratsIn(rivals.map(({ TempValueObject: { pcs, wt } }) => carats(pcs, wt)));
  return rivals.length > 1 && rivals.includes(line) && taken > caratsIn(thereIn(line));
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

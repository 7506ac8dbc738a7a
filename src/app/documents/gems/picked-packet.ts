import type { GemsRecord, GemsStock } from '../../api/gems/records';
import type { Figure } from '../../api/records';
import { amountOf, rounded, shortText, twoDecimals } from '../../core/values/numbers';

/** Gems on their way into a document: how many carats, and what one costs. */
export interface PickedPacket extends Omit<GemsRecord, 'GemsStock'> {
  /** With `isMemoSale`, what the customer has on memo is sold, too. */
  GemsStock: GemsStock & { isMemoSale?: boolean };
  /** The picture under which they were picked. */
  thumbnail?: string;
  /** What the document says of the gems. */
  default_description?: string | null;
  /** The carats of a stored line: it can keep them, whatever is left in stock. */
  own?: number;
  /** `selling_price` is that of a carat, `value` what all of them cost. */
  TempValueObject: Record<'pcs' | 'wt' | 'selling_price' | 'value', Figure>;
}

/** What keeps a packet out of a document. */
export type Missing = 'wt' | 'selling_price';

export const hasMemo = ({ memo_wt }: Pick<GemsRecord, 'memo_wt'>): boolean => amountOf(memo_wt) > 0;

/** All that is in stock, or else all that the customer has on memo. */
export function listed(record: GemsRecord): PickedPacket {
  const { GemsStock: stock, memo_pcs = 0, memo_wt = 0 } = record;
  const isMemoSale = amountOf(stock.stock_wt) <= 0 && hasMemo(record);
  const [pcs, wt] = isMemoSale ? [memo_pcs, memo_wt] : [stock.stock_pcs, stock.stock_wt];
  const packet = {
    ...record,
    GemsStock: { ...stock, isMemoSale },
    TempValueObject: { pcs, wt, selling_price: stock.selling_price_per_cts, value: '' },
  };
  changeItemValue(packet);
  return packet;
}

/** A packet that was chosen by its number or scanned, with the server's description. */
export function lookedUp(record: GemsRecord): PickedPacket {
  return { ...listed(record), default_description: record.description };
}

/** Works out the value, while a weight or a price is typed. */
export function changeItemValue({ TempValueObject: taken }: PickedPacket): void {
  taken.value = shortText(amountOf(taken.selling_price) * amountOf(taken.wt));
}

/** "Sale It" was ticked or unticked: sells what is on memo, or what is in stock. */
export function event_IsMemoSales(packet: PickedPacket): void {
  const { GemsStock: stock, TempValueObject: taken } = packet;
  taken.pcs = amountOf(stock.isMemoSale ? packet.memo_pcs : stock.stock_pcs);
  taken.wt = amountOf(stock.isMemoSale ? packet.memo_wt : stock.stock_wt);
  taken.value = twoDecimals(amountOf(taken.selling_price) * taken.wt);
}

/**
 * Lowers a weight above what there is, and says whether it did. Whether the stock has a stored line's
 * own carats in it, the server alone knows: they add to the limit, but not to what is taken then.
 */
export function validateWt(packet: PickedPacket): boolean {
  const { GemsStock: stock, TempValueObject: taken, own = 0 } = packet;
  const inStock = rounded(amountOf(stock.stock_wt) + own, 3);
  const limit = stock.isMemoSale ? rounded(inStock + amountOf(packet.memo_wt), 3) : inStock;
  const isAbove = amountOf(taken.wt) > limit;
  if (isAbove) {
    taken.wt = Math.max(amountOf(stock.stock_wt), own) || limit;
  }
  return isAbove;
}

export function missingOf({ TempValueObject: taken }: PickedPacket): Missing | undefined {
  return (['wt', 'selling_price'] as const).find(key => amountOf(taken[key]) <= 0);
}

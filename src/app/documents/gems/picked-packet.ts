import type { GemsRecord, GemsStock } from '../../api/gems/records';
import type { Figure } from '../../api/records';
import { amountOf, rounded, shortText, twoDecimals } from '../../core/values/numbers';

/** Gems on their way into a document: how many carats, and what one costs. */
export interface PickedPacket extends Omit<GemsRecord, 'GemsStock'> {
  /** With `isMemoSale`, what the customer has on memo is taken first. */
  GemsStock: GemsStock & { isMemoSale?: boolean };
  /** The picture under which they were picked. */
  thumbnail?: string;
  /** What the document says of them. */
  default_description?: string | null;
  /** `selling_price` is that of a carat, `value` what all of them cost. */
  TempValueObject: { pcs: Figure; wt: Figure; selling_price: Figure; value: Figure };
}

/** What keeps a packet out of a document. */
export type Missing = 'wt' | 'selling_price';

export const hasMemo = ({ memo_wt }: Pick<GemsRecord, 'memo_wt'>): boolean => amountOf(memo_wt) > 0;

/** All that is in stock, or else all that the customer has on memo. */
export function listed(record: GemsRecord): PickedPacket {
  const { GemsStock: stock, memo_pcs = 0, memo_wt = 0 } = record;
  const isMemoSale = amountOf(stock.stock_wt) <= 0 && hasMemo(record);
  const [pcs, wt] = isMemoSale ? [memo_pcs, memo_wt] : [stock.stock_pcs, stock.stock_wt];
  return proposed(record, isMemoSale, pcs, wt);
}

/** Chosen by its number or scanned: all that is in stock, with what the server says of it. */
export function lookedUp(record: GemsRecord): PickedPacket {
  const { stock_pcs, stock_wt } = record.GemsStock;
  const packet = proposed(record, hasMemo(record), stock_pcs, stock_wt);
  return { ...packet, default_description: record.description };
}

function proposed(record: GemsRecord, isMemoSale: boolean, pcs: Figure, wt: Figure): PickedPacket {
  const packet = {
    ...record,
    GemsStock: { ...record.GemsStock, isMemoSale },
    TempValueObject: { pcs, wt, selling_price: record.GemsStock.selling_price_per_cts, value: '' },
  };
  changeItemValue(packet);
  return packet;
}

/** While a weight or price is typed. */
export function changeItemValue({ TempValueObject: taken }: PickedPacket): void {
  taken.value = shortText(amountOf(taken.selling_price) * amountOf(taken.wt));
}

/** "Sale It" was ticked or not: sells what is on memo, or what is in stock. */
export function event_IsMemoSales(packet: PickedPacket): void {
  const { GemsStock: stock, TempValueObject: taken } = packet;
  taken.pcs = amountOf(stock.isMemoSale ? packet.memo_pcs : stock.stock_pcs);
  taken.wt = amountOf(stock.isMemoSale ? packet.memo_wt : stock.stock_wt);
  taken.value = twoDecimals(amountOf(taken.selling_price) * taken.wt);
}

/** A weight above what there is becomes that of the stock. Says whether it did. */
export function validateWt(packet: PickedPacket): boolean {
  const { GemsStock: stock, TempValueObject: taken } = packet;
  const onMemo = stock.isMemoSale ? amountOf(packet.memo_wt) : 0;
  const isAbove = amountOf(taken.wt) > rounded(onMemo + amountOf(stock.stock_wt), 3);
  if (isAbove) {
    taken.wt = stock.stock_wt;
  }
  return isAbove;
}

export function missingOf({ TempValueObject: taken }: PickedPacket): Missing | undefined {
  return (['wt', 'selling_price'] as const).find(key => amountOf(taken[key]) <= 0);
}

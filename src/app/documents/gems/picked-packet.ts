import type { GemsRecord, GemsStock } from '../../api/gems/records';
import type { Figure } from '../../api/records';
import { amountOf, shortText, twoDecimals } from '../../core/values/numbers';
import { carats, caratsIn, follow, type Carats, type Taken } from './packet-parts';

/** `selling_price` is that of a carat, `value` what all of them cost. */
export interface PricedCarats extends Taken {
  selling_price: Figure;
  value: Figure;
}

/** Gems on their way into a document: how many carats, and what one costs. */
export interface PickedPacket extends Omit<GemsRecord, 'GemsStock'> {
  /** With `isMemoSale`, what the customer has on memo is taken first. */
  GemsStock: GemsStock & { isMemoSale?: boolean };
  /** The picture under which they were picked. */
  thumbnail?: string;
  /** What the document says of the gems. */
  default_description?: string | null;
  TempValueObject: PricedCarats;
  /** What was taken until "Sale It" was last ticked or unticked. */
  taken_before?: PricedCarats;
}

/** What keeps a packet out of a document. */
export type Missing = 'wt' | 'selling_price';

export const hasMemo = ({ memo_wt }: Pick<GemsRecord, 'memo_wt'>): boolean => amountOf(memo_wt) > 0;

/** The carats that can be taken, those that go first in front. */
export function thereIn({
  GemsStock: stock,
  memo_pcs,
  memo_wt,
}: Omit<PickedPacket, 'TempValueObject'>): [Carats, ...Carats[]] {
  const inStock = carats(stock.stock_pcs, stock.stock_wt);
  return stock.isMemoSale ? [carats(memo_pcs, memo_wt), inStock] : [inStock];
}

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

/** Works out the value: while a price is typed, and after each change of the carats. */
export function changeItemValue({ TempValueObject: taken }: PickedPacket): void {
  taken.value = shortText(amountOf(taken.selling_price) * amountOf(taken.wt));
}

export function caratsTyped(packet: PickedPacket): void {
  follow(packet.TempValueObject, 'wt', thereIn(packet));
  changeItemValue(packet);
}

/** Goes between stock and memo after a tap on "Sale It"; at the second time all is as before. */
export function event_IsMemoSales(packet: PickedPacket): void {
  const { TempValueObject: taken, taken_before } = packet;
  const { selling_price } = taken;
  const before = taken_before ?? { ...thereIn(packet)[0], selling_price: '', value: '' };
  const value =
    before.selling_price === selling_price
      ? before.value
      : twoDecimals(amountOf(selling_price) * amountOf(before.wt));
  packet.taken_before = taken;
  packet.TempValueObject = { ...before, selling_price, value };
}

/** Lowers a weight above what there is to all of that, and says whether it did. */
export function validateWt(packet: PickedPacket): boolean {
  const { TempValueObject: taken } = packet;
  const there = caratsIn(thereIn(packet));
  const isAbove = amountOf(taken.wt) > there;
  if (isAbove) {
    taken.wt = there;
  }
  return isAbove;
}

export function missingOf({ TempValueObject: taken }: PickedPacket): Missing | undefined {
  return (['wt', 'selling_price'] as const).find(key => amountOf(taken[key]) <= 0);
}

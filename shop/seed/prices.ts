import type { DocumentLine } from '../model/documents';
import { money } from '../model/money';
import type { Quantity } from '../model/quantity';

/** The price of a gram of metal, by purity. */
const METALS: Record<string, number> = { '22K': 6900, '18K': 5650, '950': 3200 };
/** The price of a carat of set stones. */
const STONES: Record<string, number> = {
  Aquamarine: 9500,
  'Blue Sapphire': 24000,
  Diamond: 62000,
  Emerald: 22000,
  Morganite: 11000,
  Onyx: 90,
  Opal: 8500,
  Pearl: 650,
  'Pink Sapphire': 26000,
  Polki: 19000,
  Ruby: 21000,
  Tanzanite: 16500,
  'Yellow Sapphire': 18500,
};
const CODE = 'GOLDSMITHY';

/** A price tag ends in 00 or 50. */
export const tagged = (price: number) => Math.round(price / 50) * 50;

/** What metal, stones and work cost the shop. */
export function costOf(
  purity: string,
  net_wt: number,
  stones: { name: string; pcs: number; wt: number }[],
): number {
  const metal = (METALS[purity] ?? 0) * net_wt * 1.09;
  const set = stones.map(({ name, pcs, wt }) => {
    const price = STONES[name] ?? 5000;
    // Large precious stones are rare.
    return price * wt * (price > 20_000 && wt / pcs > 0.5 ? 2.6 : 1);
  });
  return tagged(set.reduce((sum, price) => sum + price, metal));
}

/** The code of a price, as the shop writes it on its tags: G is 0, Y is 9. */
export const codeOf = (price: number) =>
  String(Math.round(price)).replace(/\d/g, digit => CODE.charAt(Number(digit)));

/** A line of silver at the price on its tag. */
export function silverLine(
  quantity: Quantity,
  { price_unit, selling_per_unit }: { price_unit: 'pcs' | 'gwt'; selling_per_unit: number },
): DocumentLine {
  const price = selling_per_unit * unitsOf({ quantity, price_unit });
  return { id: 0, quantity, price, price_per_unit: selling_per_unit, price_unit };
}

/** How many units silver or gems are priced by: pieces, grams or carats. */
export const unitsOf = ({ quantity, price_unit }: Pick<DocumentLine, 'quantity' | 'price_unit'>) =>
  price_unit === 'pcs' ? quantity.pcs : quantity.wt;

/** A line in another currency. As on the forms, silver's amount follows from its rounded price. */
export function converted(line: DocumentLine, rate: number): DocumentLine {
  if (!line.price_per_unit) {
    return { ...line, price: money(line.price * rate) };
  }
  const price_per_unit = money(line.price_per_unit * rate);
  const price = line.price_unit ? price_per_unit * unitsOf(line) : line.price * rate;
  return { ...line, price: money(price), price_per_unit };
}

import type { Business, GemsItem, Item, JewelleryItem, SilverItem } from '../model/items';
import type { Shop } from '../model/shop';
import { bought } from '../model/stocking';
import { arrive } from './arrivals';
import { codeOf, tagged } from './prices';

const LETTERS: Record<Business, string> = { jewellery: 'J', silver: 'S', gems: 'G' };

/**
 * Goods from before the numbers 1001 and up, made after those and listed behind them. What is
 * written for show uses these, so that the others stay where the past has left them.
 */
export class OldStock {
  private readonly count: Record<Business, number> = { jewellery: 0, silver: 0, gems: 0 };

  constructor(private readonly shop: Shop) {}

  /** Makes so many items, each of another design; of silver and gems with four pieces or more. */
  take(business: Business, count: number): Item[] {
    const all: Item[] = this.shop[business].all;
    const models = all.filter(item => business === 'jewellery' || bought(item).pcs >= 4);
    const start = this.count[business];
    return models.slice(start, start + count).map(model => this.like(model));
  }

  like<I extends Item>(model: I): I {
    const { shop } = this;
    const n = ++this.count[model.business];
    const renumbered = <T>(rows: T[]) => rows.map(row => ({ ...row, id: shop.newId() }));
    const item: I = {
      ...model,
      id: shop.newId(),
      number: `${LETTERS[model.business]}${1000 - n}`,
      barcode: `${model.barcode.slice(0, 4)}9${1000 - n}`,
      stock: { ...model.stock, ...(model.business === 'jewellery' && olderPrice(model)) },
      ...('stones' in model
        ? { stones: renumbered(model.stones) }
        : { certificates: renumbered(model.certificates) }),
    };
    shop[item.business].putOldest([item as JewelleryItem & SilverItem & GemsItem]);
    arrive(shop, item, bought(item), 0, 1);
    return item;
  }
}

/** The price of a piece from when gold was cheaper. */
function olderPrice({ stock }: JewelleryItem) {
  const selling_price = tagged(stock.selling_price * 0.94);
  return { selling_price, selling_code: codeOf(selling_price) };
}

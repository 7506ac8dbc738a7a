import type { Business, Item } from '../../shop/model/items';
import type { Shop } from '../../shop/model/shop';
import { expect } from '../fixtures';
import { openList, search } from '../lists';
import { Selling } from '../sales/selling';

/** The form of an approval, and the ways to it. */
export class Lending extends Selling {
  protected override readonly tile = 'CREATE APPROVAL';

  /** Leaves only this approval in the list. */
  async find(number: string): Promise<void> {
    await openList(this.page, this.business, 'Approval List');
    await search(this.page, number);
  }

  async edit(number: string): Promise<void> {
    await this.find(number);
    await this.button('EDIT').click();
    await expect(this.form).toContainText(number);
  }

  /** Picks an item out of the list that the form opens; gems are picked without their detail. */
  override async pickFromList(number: string): Promise<void> {
    if (this.business !== 'gems') {
      await super.pickFromList(number);
      return;
    }
    await this.button('SKU List').click();
    const list = this.page.locator('stock-list:not(.ion-page-hidden)');
    await expect(list.locator('article').first()).toBeVisible();
    await list.getByRole('searchbox').fill(number);
    await expect(list.locator('article')).toHaveCount(1);
    await this.button('Add In List').click();
    await expect(this.page.getByText(`( ${number} ) added in memo out.`)).toBeVisible();
    await expect(list.getByText('Searching record not found!')).toBeHidden();
    await list.locator('ion-back-button').click();
    await expect(this.card(number)).toBeVisible();
  }
}

/** Items of which there is enough to return a part, and nothing is out. */
export function toLend(shop: Shop, business: Business): Item[] {
  const items: Item[] = shop[business].all;
  return items.filter(item => {
    const { pcs, wt } = shop.goods.at(item, 'stock');
    const isEnough = business === 'jewellery' ? pcs > 0 : pcs > 2 && wt > 1;
    return isEnough && shop.goods.at(item, 'customer').pcs === 0;
  });
}

import type { Page } from '@playwright/test';
import type { Item, Line } from '../shop/model/items';
import type { Shop } from '../shop/model/shop';
import { expect } from './fixtures';
import { openList, search } from './lists';
import { Selling } from './selling';

/** The form of an approval, and the ways to it. */
export class Lending extends Selling {
  constructor(
    private readonly phone: Page,
    private readonly line: Line,
  ) {
    super(phone);
  }

  /** Starts the app anew, at the home of the line of business. */
  async home(): Promise<void> {
    await this.phone.goto('/');
    if (this.line === 'gems') {
      await this.phone.locator('ion-menu-button:visible').click();
      await this.button('GEMS').click();
      await expect(this.phone.locator('ion-menu')).toBeHidden();
    }
  }

  /** Leaves only this approval in the list. */
  async find(number: string): Promise<void> {
    await openList(this.phone, this.line, 'Approval List');
    await search(this.phone, number);
  }

  async edit(number: string): Promise<void> {
    await this.find(number);
    await this.button('EDIT').click();
    await expect(this.form).toContainText(number);
  }

  /** Answers the alert that says this, and waits until it has gone. */
  async answer(text: string, name: string): Promise<void> {
    const alert = this.phone.locator('ion-alert').filter({ hasText: text });
    await alert.getByRole('button', { name, exact: true }).click();
    await expect(alert).toHaveCount(0);
  }

  /** Scans a code, and leaves the scanner for what follows. */
  async read(code: string): Promise<void> {
    const scanner = this.phone.locator('scan-page');
    await scanner.getByLabel('Barcode').fill(code);
    await scanner.getByRole('button', { name: 'Ok' }).click();
  }

  async closeScanner(): Promise<void> {
    await this.phone.locator('scan-page').getByRole('button', { name: 'Cancel' }).click();
    await expect(this.phone.locator('scan-page')).toHaveCount(0);
  }

  /** By its number, on any document's form. */
  async pick(number: string): Promise<void> {
    await this.button(/^Find by /).click();
    const list = this.phone.locator('ion-modal');
    await list.getByRole('searchbox').fill(number);
    await list.getByRole('button', { name: number }).click();
    await this.button('Add Item').click();
    await expect(this.card(number)).toBeVisible();
  }

  /** Out of the list that the form opens; gems are picked without their detail. */
  override async pickFromList(number: string): Promise<void> {
    if (this.line !== 'gems') {
      await super.pickFromList(number);
      return;
    }
    await this.button('SKU List').click();
    const list = this.phone.locator('stock-list:not(.ion-page-hidden)');
    await expect(list.locator('article').first()).toBeVisible();
    await list.getByRole('searchbox').fill(number);
    await expect(list.locator('article')).toHaveCount(1);
    await this.button('Add In List').click();
    await expect(this.phone.getByText(`( ${number} ) added in memo out.`)).toBeVisible();
    await expect(list.getByText('Searching record not found!')).toBeHidden();
    await list.locator('ion-back-button').click();
    await expect(this.card(number)).toBeVisible();
  }
}

/** Items of which there is enough to return a part, and nothing is out. */
export function toLend(shop: Shop, line: Line): Item[] {
  const items: Item[] = shop[line].all;
  return items.filter(item => {
    const { pcs, wt } = shop.goods.at(item, 'stock');
    const isEnough = line === 'jewellery' ? pcs > 0 : pcs > 2 && wt > 1;
    return isEnough && shop.goods.at(item, 'customer').pcs === 0;
  });
}

import type { Locator } from '@playwright/test';
import { expect } from '../fixtures';
import { Selling } from '../sales/selling';
import { addItem, button } from '../taps';

/** The form of a quotation, and the ways to it. */
export class Quoting extends Selling {
  protected override readonly tile = 'CREATE QUOTATION';
  /** The list to pick from. */
  readonly list = this.page.locator('stock-list:not(.ion-page-hidden)');

  /** Puts these items into the cart, one after the other, and makes the quotation of it. */
  async fromCart(numbers: string[]): Promise<void> {
    await this.home();
    await this.button('ACTIVE STOCK').click();
    await this.quoteWith(numbers);
  }

  /** Adds these items of the open list to the cart, and makes the quotation of all that is in it. */
  async quoteWith(numbers: string[]): Promise<void> {
    for (const number of numbers) {
      const card = await this.listed(number);
      await card
        .getByRole(this.business === 'gems' ? 'button' : 'checkbox', { name: 'Add to cart' })
        .click();
    }
    await this.button('Cart').click();
    await this.page.locator('cart-page ion-fab-button').click();
    await this.button(/^Create Quotation \(All\)/i).click();
    await this.answer('create Quotation?', 'Ok');
  }

  override async pickFromList(number: string): Promise<void> {
    await button(this.form, / List$/).click();
    const card = await this.listed(number);
    await button(card, /^Add/).click();
    await addItem(this.page);
    await expect(button(card, /^Remove/)).toBeVisible();
    await this.list.locator('ion-back-button').click();
    await expect(this.card(number)).toBeVisible();
  }

  /** The one card that the list finds for the number. */
  async listed(number: string): Promise<Locator> {
    const cards = this.list.locator('stock-card, packet-card');
    await expect(cards.first()).toBeVisible();
    await expect(this.page.locator('ion-loading')).toBeHidden(); // The indicator holds the focus.
    await this.list.getByRole('searchbox').fill(number);
    await expect(cards).toHaveText([new RegExp(number)]);
    return cards;
  }
}

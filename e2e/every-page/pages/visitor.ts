import type { Business } from '../../../shop/model/items';
import type { Language } from '../../../src/app/core/texts';
import { expect, type House } from '../../fixtures';
import { User } from '../../user';
import { isShown, type PageName } from './page-classes';
import { ways } from './ways';

export const houseOf = (business: Business): House =>
  business === 'silver' ? 'silver' : 'jewellery';

/** Finds any page of the app: `await new Visitor(page, shop).visit('GemsSalesListPage', 'ja')`. */
export class Visitor extends User {
  /** Starts the app anew and walks to the page. The session is that of `houseOf` its business. */
  async visit(name: PageName, language: Language = 'en'): Promise<void> {
    await this.start(ways[name].business, language);
    await this.reach(name);
  }

  /** Starts the app at the home of the business. */
  async start(business: Business, language: Language = 'en'): Promise<void> {
    await this.page.goto('/');
    await this.arrive(business === 'silver' ? 'SilverHomePage' : 'HomePage');
    this.language = 'en';
    if (language !== 'en') {
      await this.menu('Change Language');
      this.language = language;
    }
    await this.turnTo(business);
  }

  /** Goes from the home up to the last tap, which is the way's `open`. */
  async approach(name: PageName): Promise<void> {
    const { from, prepare } = ways[name];
    if (from) {
      await this.reach(from);
    }
    await prepare?.(this);
  }

  async reach(name: PageName): Promise<void> {
    await this.approach(name);
    await ways[name].open(this);
    await this.arrive(name);
  }

  /** Waits until this page is shown, and none of its twins, and has its data. */
  async arrive(name: PageName): Promise<void> {
    const waiting = { message: `${name} is shown`, intervals: [20] };
    await expect.poll(() => isShown(this.page, name), waiting).toBe(true);
    await this.rest();
  }

  /** Every start and every login begins with the jewels. */
  protected async turnTo(business: Business): Promise<void> {
    if (business === 'gems') {
      await this.menu('GEMS');
      await this.arrive('GemsHomePage');
    }
  }
}

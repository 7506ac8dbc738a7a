import type { Locator } from '@playwright/test';
import type { Business } from '../../../shop/model/items';
import { houseOf, Visitor } from '../pages/visitor';

/** A visitor who taps without waiting for frames. */
export class HastyVisitor extends Visitor {
  /** Leaves by every way out in turn, and through the login if it has come to that. */
  async goHome(business: Business): Promise<void> {
    if (await this.page.evaluate(() => probe.leaveAll())) {
      await this.type('Enter Username/ Id', houseOf(business));
      await this.type('Enter Password', 'demo');
      await this.tap('Login');
      await this.turnTo(business);
    }
  }

  /** Changes the network as a phone tells it. What the app says to that is no answer to a tap. */
  connect(connected: boolean): Promise<void> {
    return this.page.evaluate(async connected => {
      window.phone.heard['Network.networkStatusChange']?.({ connected });
      await pace.rest();
      await probe.closeNotices();
    }, connected);
  }

  override rest(): Promise<void> {
    return this.page.evaluate(() => pace.rest());
  }

  /** Taps what is there already in one call; waiting for an element takes several. */
  protected override async press(target: Locator): Promise<void> {
    const isTapped = await target.evaluateAll(
      async ([element, another]) => element && !another && probe.tap(element).then(() => true),
    );
    if (!isTapped) {
      await target.evaluate(element => probe.tap(element));
    }
  }
}

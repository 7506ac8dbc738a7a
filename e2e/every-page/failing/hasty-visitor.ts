import type { Locator } from '@playwright/test';
import type { Business } from '../../../shop/model/items';
import { houseOf, Visitor } from '../pages/visitor';

/** A button that was there the first time is not there any more. */
class Gone extends Error {}

/** A visitor who taps without waiting for frames. */
export class HastyVisitor extends Visitor {
  private isRepeating = false;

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

  /** Does again what was done before. False when a button for it has gone. */
  async repeat(step: () => Promise<void>): Promise<boolean> {
    this.isRepeating = true;
    try {
      await step();
      return true;
    } catch (error) {
      if (error instanceof Gone) {
        return false;
      }
      throw error;
    } finally {
      this.isRepeating = false;
    }
  }

  override rest(): Promise<void> {
    return this.page.evaluate(() => pace.rest());
  }

  /** Taps what is there already in one call; waiting for an element takes several. */
  protected override async press(target: Locator): Promise<void> {
    const isTapped = await target.evaluateAll(
      async ([element, another]) => element && !another && probe.tap(element).then(() => true),
    );
    if (!isTapped && this.isRepeating && (await target.count()) === 0) {
      throw new Gone();
    }
    if (!isTapped) {
      await target.evaluate(element => probe.tap(element));
    }
  }
}

/*
 * Walks through the app in a WebKit window by the same steps that are written for a `User`.
 * Elements are looked for inside the page by `aim`, and the window then taps at the coordinates
 * that come back. Whatever may have to wait goes through `until`, which repeats an attempt every
 * 50 ms, and a tap or a typed text ends with `rest`, so that the next step meets a page that has
 * settled.
 */
import { setTimeout as pause } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import { isShown, type PageName } from '../../e2e/every-page/pages/page-classes';
import { ways } from '../../e2e/every-page/pages/ways';
import { LAYERS, type User } from '../../e2e/user';
import type { Shop } from '../../shop/model/shop';
import { aim, isAtRest, type Target } from './aim';
import type { WebKitWindow } from './window';

/** Does in WebKit what the steps of `e2e/steps.ts` ask of their `User`. */
export class Hand {
  readonly page: Pick<WebKitWindow, 'evaluate'> & { reload: () => Promise<void> };

  constructor(
    private readonly window: WebKitWindow,
    readonly shop: Shop,
    private readonly address: string,
  ) {
    this.page = {
      evaluate: window.evaluate.bind(window),
      // Goes back to the address of the shop, not to the page that is shown.
      reload: () => this.window.goto(this.address),
    };
  }

  async reach(name: PageName): Promise<void> {
    const { from, prepare, open } = ways[name];
    if (from) {
      await this.reach(from);
    }
    // The cast hides from the compiler what a `User` has and this class lacks: a step that calls
    // such a method only fails when it runs.
    const user = this as unknown as User;
    await prepare?.(user);
    await open(user);
    await this.arrive(name);
  }

  /** Waits until this page is shown, and none of its twins, and has its data. */
  async arrive(name: PageName): Promise<void> {
    const page = this.page as unknown as Page;
    await this.until(async () => (await isShown(page, name)) || `${name} does not come.`);
    await this.rest();
  }

  say(text: string): string {
    return text;
  }

  first(selector: string, text = ''): Target & { count: () => Promise<number> } {
    const target = { selector, text };
    // Either 1 or 0: `aim` gives coordinates or a reason as a string, so an element that is
    // covered counts as 0 too.
    const count = async () => Number(typeof (await this.aimAt(target)) === 'object');
    return { ...target, count };
  }

  async tap(...targets: (string | Target)[]): Promise<void> {
    for (const target of targets) {
      await this.press(typeof target === 'string' ? { name: target } : target);
    }
  }

  async type(hint: string, text: string): Promise<void> {
    await this.press({ selector: `[placeholder="${hint}"]` });
    await this.window.type(text);
    await this.rest();
  }

  async search(text: string): Promise<void> {
    await this.press({ selector: 'input[type=search]' });
    await this.window.type(text);
    await this.rest();
  }

  async menu(row: string): Promise<void> {
    await this.press({ selector: 'menu-button' });
    await this.press({ name: row, layers: 'ion-menu' });
  }

  /** Waits until the page stays at rest: what a tap sets off may begin a moment later. */
  private async rest(): Promise<void> {
    let moments = 0;
    await this.until(async () => {
      // Six looks in a row must find rest, about 250 ms in all; a single movement starts the count
      // again.
      moments = (await this.window.evaluate(isAtRest, null)) ? moments + 1 : 0;
      return moments > 5 || 'It never rests.';
    });
  }

  private async press(target: Target): Promise<void> {
    await this.until(async () => {
      const place = await this.aimAt(target);
      if (typeof place === 'string') {
        return place;
      }
      await this.window.tap(place.x, place.y);
      return true;
    });
    await this.rest();
  }

  private aimAt({ selector, text, name, layers = LAYERS }: Target) {
    // Leaves out `count`, which a target from `first` carries: a function can't be sent as JSON.
    return this.window.evaluate(aim, { selector, text, name, layers });
  }

  /** Tries until the attempt succeeds; the last reason why not is told after 20 seconds. */
  private async until(attempt: () => Promise<true | string>): Promise<void> {
    const end = Date.now() + 20_000;
    for (;;) {
      const outcome = await attempt();
      if (outcome === true) {
        return;
      }
      // Looked at only after a failure, so there is at least one attempt, and a slow one isn't cut
      // short.
      if (Date.now() > end) {
        throw new Error(outcome);
      }
      await pause(50);
    }
  }
}

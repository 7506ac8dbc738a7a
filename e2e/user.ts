import type { Locator, Page } from '@playwright/test';
import type { Shop } from '../shop/model/shop';
import type { Language, TextKey } from '../src/app/core/texts';
import ja from '../src/assets/i18n/ja.json' with { type: 'json' };
import { atRest, expect } from './fixtures';
import { button, fromMenu } from './taps';

/** Whatever can lie on top and take the user's taps, in the order in which it is stacked. */
export const LAYERS = [
  'ion-nav > .ion-page:not(.ion-page-hidden)',
  'ion-modal:not(.overlay-hidden, :has(ion-nav))',
  ':is(ion-popover, ion-action-sheet, ion-alert):not(.overlay-hidden)',
].join();

/**
 * Taps and types in whatever lies on top, in either language, and waits each time until the app is
 * at rest.
 */
export class User {
  /** The page, list or alert that the user has before them. */
  readonly top: Locator;
  protected language: Language = 'en';

  /** The shop is for steps that look something up in it; others do without. */
  constructor(
    readonly page: Page,
    private readonly given?: Shop,
  ) {
    this.top = page.locator(LAYERS).last();
  }

  get shop(): Shop {
    if (!this.given) {
      throw new Error('This step needs a user who knows the shop.');
    }
    return this.given;
  }

  say(text: TextKey): string {
    const table: Partial<Record<string, string>> = this.language === 'ja' ? ja : {};
    return table[text] ?? text;
  }

  /** The first one of that name that can be tapped. */
  button(text: TextKey, place = this.top): Locator {
    return button(place, this.say(text)).and(this.page.locator(':enabled')).first();
  }

  /** Taps one after the other: buttons by their names, anything else by a locator. */
  async tap(...targets: (TextKey | Locator)[]): Promise<void> {
    for (const target of targets) {
      await this.press(typeof target === 'string' ? this.button(target) : target);
    }
  }

  /** The first of its kind in what lies on top. */
  first(selector: string, hasText?: string): Locator {
    return this.top.locator(selector, { hasText }).first();
  }

  /** Types into the first field that has this hint. */
  async type(hint: TextKey, text: string): Promise<void> {
    await this.top.getByPlaceholder(this.say(hint), { exact: true }).first().fill(text);
    await this.rest();
  }

  async search(text: string): Promise<void> {
    await this.top.getByRole('searchbox').fill(text);
    await this.rest();
  }

  async menu(row: TextKey): Promise<void> {
    await fromMenu(this.page, this.say(row), target => this.press(target));
  }

  /** Leaves the page by the first button of its bar. A form asks whether that is meant. */
  async leave(): Promise<void> {
    const left = this.page.locator('[data-left]');
    await this.top.evaluate(page => page.toggleAttribute('data-left'));
    await this.tap(this.first('ion-header :is(ion-back-button, ion-button)'));
    await expect(async () => {
      if (await this.button('Yes').isVisible()) {
        await this.tap('Yes');
      }
      expect(await left.count()).toBe(0);
    }).toPass({ intervals: [20] });
    await this.rest();
  }

  protected async press(target: Locator): Promise<void> {
    await atRest(target);
    await target.click();
    await this.rest();
  }

  /** Waits until nothing is on its way, and nothing slides. */
  protected async rest(): Promise<void> {
    await expect(this.page.locator('ion-loading, ion-skeleton-text:visible')).toHaveCount(0);
    await atRest(this.top);
  }
}

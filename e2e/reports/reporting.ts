import type { Locator, Page } from '@playwright/test';
import type { Business } from '../../shop/model/items';
import { expect } from '../fixtures';
import { answer, button, openCalendar, openHome } from '../taps';

/** The reports of a business, and the ways between them. */
export class Reporting {
  readonly report: Locator;
  readonly summary: Locator;
  readonly cards: Locator;

  constructor(
    private readonly page: Page,
    private readonly business: Business,
  ) {
    this.report = page.locator('report-list, stock-report');
    this.summary = this.report.locator('tbody tr');
    this.cards = this.report.locator('sold-item-card, evaluation-card, article');
  }

  button(name: string | RegExp): Locator {
    return button(this.page, name);
  }

  async openHome(): Promise<void> {
    await openHome(this.page, this.business);
  }

  async openMenu(): Promise<void> {
    await this.openHome();
    await this.button(/REPORTS$/).click();
  }

  /** Opens a report from the menu. */
  async open(title: string): Promise<void> {
    await this.button(new RegExp(title)).click();
    await this.isShown();
  }

  /** Waits until the report has slid in, and nothing lies over it. */
  async isShown(): Promise<void> {
    await expect(this.report).toBeVisible();
    await expect(this.page.locator('ion-nav > .ion-page:not(.ion-page-hidden)')).toHaveCount(1);
  }

  /** Leaves by the bar's arrow, from the list or from the summary. */
  async leave(): Promise<void> {
    const back = button(this.report, 'Back');
    if ((await this.report.locator('.step').count()) > 1) {
      await back.click();
    }
    await back.click();
    await expect(this.report).toHaveCount(0);
  }

  /** Downloads a file, and answers its name. */
  async download(kind: 'PDF' | 'Excel'): Promise<string> {
    const download = this.page.waitForEvent('download');
    await this.button(`Download ${kind}`).click();
    const name = (await download).suggestedFilename();
    await answer(this.page, `succssfully on path (device storage/LustreLink/${name})`, 'Ok');
    return name;
  }

  /** Picks a day of the month that the calendar opens with. */
  async pickDay(field: RegExp, day: string): Promise<void> {
    const calendar = await openCalendar(this.button(field));
    await button(calendar, new RegExp(day)).click();
    await this.button('Ok').click();
    await expect(this.page.locator('ion-datetime')).toHaveCount(0);
  }
}

// The steps that a salesperson takes in any list of documents.
import type { Locator, Page } from '@playwright/test';
import type { ShopDocument } from '../shop/model/documents';
import type { Business } from '../shop/model/items';
import { atRest, expect } from './fixtures';
import { button, fromMenu, openHome } from './taps';

export const cards = (page: Page): Locator => page.locator('page-invoice article');
export const detail = (page: Page): Locator => page.locator('invoice-detail');

/** What the lines come to, as lists and details write it. */
export function totalOf({ lines }: ShopDocument): string {
  const total = lines.reduce((sum, { price }) => sum + price, 0);
  return total.toLocaleString('en-IN', { maximumFractionDigits: 2 });
}

/** Opens a list by its entry in the side menu. */
export async function openList(page: Page, business: Business, entry: string): Promise<void> {
  await openHome(page, business);
  await fromMenu(page, entry);
  await expect(cards(page).first()).toBeVisible();
}

/** Leaves the one document of that number listed. */
export async function search(page: Page, number: string): Promise<void> {
  await page.locator('page-invoice').getByRole('searchbox').fill(number);
  await expect(cards(page)).toHaveText([new RegExp(number)]);
}

export async function openDetail(page: Page, number: string): Promise<void> {
  await search(page, number);
  await cards(page).getByText(number).click();
  await expect(detail(page)).toContainText(`(${number})`);
  await atRest(detail(page));
}

export async function filter(page: Page, choose: () => Promise<void>): Promise<void> {
  await button(page, 'Filter').click();
  await choose();
  await button(page, 'Apply').click();
  await expect(page.locator('filter-page')).toBeHidden();
}

export async function tickCustomer(page: Page, name: string): Promise<void> {
  await page.getByPlaceholder('Search Customer').fill(name);
  await page.getByLabel(name, { exact: true }).check();
}

/** The calendar opens with today. */
export async function fromToday(page: Page, part: string): Promise<void> {
  await button(page, part).click();
  await button(page, /^From Date/).click();
  await button(page, 'Ok').click();
  await expect(button(page, 'Ok')).toBeHidden();
}

/** Opens the form and comes back from it without saving. */
export async function visitForm(page: Page, open: Locator): Promise<void> {
  await open.click();
  await expect(page.locator('page-invoice')).toBeHidden();
  await page
    .locator('ion-nav')
    .evaluate((stack: HTMLElement & { pop: () => Promise<boolean> }) => stack.pop());
  await expect(page.locator('page-invoice')).toBeVisible();
}

/** The name of the file that the last of these taps brings. */
export async function shared(page: Page, ...taps: string[]): Promise<string> {
  const download = page.waitForEvent('download');
  for (const name of taps) {
    await button(page, name).click();
  }
  return (await download).suggestedFilename();
}

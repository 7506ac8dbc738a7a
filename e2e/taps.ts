// What a salesperson does on any page, and what the journeys of all families go by.
import type { Locator, Page } from '@playwright/test';
import type { Business } from '../shop/model/items';
import { atRest, expect, type House } from './fixtures';

/** Each business, and whose staff work in it. */
export const BUSINESSES: [Business, House][] = [
  ['jewellery', 'jewellery'],
  ['silver', 'silver'],
  ['gems', 'jewellery'],
];

/** A thing that the shop is never without: if it is, the test is wrong, not the app. */
export function present<T>(thing: T | undefined): T {
  if (!thing) {
    throw new Error('The shop has none.');
  }
  return thing;
}

/** A button that can be seen: the pages below keep theirs. */
export const button = (place: Page | Locator, name: string | RegExp): Locator =>
  place.getByRole('button', { name, exact: true }).filter({ visible: true });

/** Answers the alert that says this, and waits until it has gone. */
export async function answer(page: Page, text: string | RegExp, name: string): Promise<void> {
  const alert = page.locator('ion-alert').filter({ hasText: text });
  await button(alert, name).click();
  await expect(alert).toHaveCount(0);
}

/** Takes the item whose details slide up. A press that begins on the way ends beside the button. */
export async function addItem(page: Page): Promise<void> {
  const add = button(page, 'Add Item');
  await expect(add).toBeInViewport();
  await atRest(add);
  await add.click();
}

/** Taps a date's field. Gives its calendar once that has turned to its month and stands still. */
export async function openCalendar(field: Locator): Promise<Locator> {
  const calendar = field.page().locator('ion-datetime.datetime-ready');
  await field.click();
  await atRest(calendar);
  return calendar;
}

/** Taps a row of the side menu, and waits until that has closed. */
export async function fromMenu(
  page: Page,
  row: string,
  tap = (target: Locator) => target.click(),
): Promise<void> {
  const menu = page.locator('ion-menu');
  const opener = page.locator('menu-button:visible');
  await expect(opener).toHaveCount(1); // While a page takes the place of another, both show.
  await tap(opener);
  await tap(button(menu, row));
  await expect(menu).toBeHidden();
}

/** Starts the app anew, at the home of the business. */
export async function openHome(page: Page, business: Business): Promise<void> {
  await page.goto('/');
  if (business === 'gems') {
    await fromMenu(page, 'GEMS');
    await expect(page.locator('page-home h2')).toHaveText(['Gems']); // The other home has gone.
  }
}

/** Gives the open scanner a code. */
export async function readCode(page: Page, code: string): Promise<void> {
  const scanner = page.locator('scan-page');
  await scanner.getByLabel('Barcode').fill(code);
  await button(scanner, 'Ok').click();
}

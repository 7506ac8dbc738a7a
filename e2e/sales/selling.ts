import type { Locator, Page } from '@playwright/test';
import type { Business } from '../../shop/model/items';
import type { Shop } from '../../shop/model/shop';
import { newest } from '../../shop/testing';
import { expect } from '../fixtures';
import { cards, detail, openDetail, openList } from '../lists';
import { chooseCustomer } from '../steps';
import { addItem, answer, button, openCalendar, openHome, readCode } from '../taps';
import { User } from '../user';

/** The form of a sale, and the steps that a salesperson takes in it. */
export class Selling {
  readonly form: Locator;
  /** The home's way to the form. */
  protected readonly tile: string = 'CREATE SALES';

  constructor(
    protected readonly page: Page,
    protected readonly business: Business = 'jewellery',
  ) {
    this.form = page.locator('invoice-add:not(.ion-page-hidden)');
  }

  button(name: string | RegExp): Locator {
    return button(this.page, name);
  }

  card(number: string): Locator {
    return this.form.locator('line-card').filter({ hasText: number });
  }

  async chooseCustomer(name: string): Promise<void> {
    await chooseCustomer(name)(new User(this.page));
    // The list holds the focus until it has gone.
    await expect(this.page.getByPlaceholder('Search Customer Name')).toHaveCount(0);
  }

  async chooseCurrency(code: string): Promise<void> {
    await this.choose(this.form, 'Currency', code);
  }

  /** A day of the month that the calendar opens on. */
  async chooseDay(field: string, day: string): Promise<void> {
    const [year, month, date] = day.split('-').map(Number);
    const calendar = await openCalendar(button(this.form, new RegExp(field)));
    await calendar
      .locator(`[data-year="${year}"][data-month="${month}"][data-day="${date}"]`)
      .click();
    await button(calendar, 'Ok').click();
    await expect(calendar).toBeHidden();
  }

  /** Chooses one of a few entries. */
  async choose(place: Locator, field: string, text: string): Promise<void> {
    const sheet = this.page.locator('ion-action-sheet');
    await place.locator('ion-select').filter({ hasText: field }).click();
    await sheet.getByText(text, { exact: true }).click();
    await expect(sheet).toBeHidden();
  }

  /** Starts the app anew, at the home of the business. */
  async home(): Promise<void> {
    await openHome(this.page, this.business);
  }

  /** Goes from the home to the form's second step. */
  async begin(customer = 'Priya Nair'): Promise<void> {
    await this.home();
    await this.button(this.tile).click();
    await this.chooseCustomer(customer);
    await this.button('Items').click();
  }

  /** Answers the alert that says this, and waits until it has gone. */
  async answer(text: string, name: string): Promise<void> {
    await answer(this.page, text, name);
  }

  /** Scans a code, and leaves the scanner for what follows. */
  async read(code: string): Promise<void> {
    await readCode(this.page, code);
  }

  async closeScanner(): Promise<void> {
    await button(this.page.locator('scan-page'), 'Cancel').click();
    await expect(this.page.locator('scan-page')).toHaveCount(0);
  }

  /** Picks an item by its number, on any document's form. */
  async pick(number: string): Promise<void> {
    await this.button(/^Find by /).click();
    const list = this.page.locator('ion-modal');
    await list.getByRole('searchbox').fill(number);
    await button(list, new RegExp(number)).click();
    await addItem(this.page);
    await expect(this.card(number)).toBeVisible();
  }

  async pickFromList(number: string): Promise<void> {
    await this.button('Stock List').click();
    const list = this.page.locator('stock-list:not(.ion-page-hidden)');
    await list.getByRole('searchbox').fill(number);
    await list.locator('stock-card').filter({ hasText: number }).getByLabel('Add').click();
    await addItem(this.page);
    await expect(list.getByLabel('Remove')).toBeVisible();
    await list.locator('ion-back-button').click();
    await expect(this.card(number)).toBeVisible();
  }

  /** The scanner opens again after each item, until it is closed. */
  async scan(code: string): Promise<void> {
    await this.button('Scan').click();
    await this.read(code);
    await expect(this.page.getByText('Added into Invoice.')).toBeVisible();
    await this.closeScanner();
    await expect(this.card(code)).toBeVisible();
  }

  async save(button: `${'Generate' | 'Update'} ${string}`): Promise<void> {
    await this.button(button).click();
    await this.button('Ok').click();
    await this.answer('SUCCESS!', 'Ok');
    await expect(this.form).toBeHidden();
  }

  /** Pays all that is due on the invoice that was just saved, and comes back to the list. */
  async pay(shop: Shop): Promise<void> {
    const { payments } = shop;
    const sale = newest(shop, this.business, 'sale');
    const payment = this.page.locator('page-invoice-payment');
    await cards(this.page).getByText(sale.number).click();
    await this.button('Payment').click();
    await this.choose(payment, 'Payment Method', 'Cash');
    const amount = payment.getByPlaceholder('Enter amount', { exact: true });
    await amount.fill(String(payments.due(sale)));
    await button(payment, 'Save').click();
    await this.answer('Payment', 'Ok');
    await expect(payment).toHaveCount(0);
    expect(payments.due(sale)).toBe(0);
    await this.button('Close').click();
    await expect(detail(this.page)).toHaveCount(0);
  }
}

/** Opens an invoice by its number, out of the business's list. */
export async function openInvoice(page: Page, business: Business, number: string): Promise<void> {
  await openList(page, business, 'Invoice List');
  await openDetail(page, number);
}

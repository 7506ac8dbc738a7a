/*
 * Drives the stock form for the tests, from finding an item in the active list to filling, moving
 * through the steps and saving. Most methods end by waiting for the effect of their last tap, so
 * the next call meets a settled page. Fields are looked up by placeholder in the whole form, or in
 * a narrower place such as one stone's card when the same hint occurs more than once.
 */
import type { Locator, Page } from '@playwright/test';
import type { Business } from '../../shop/model/items';
import { expect } from '../fixtures';
import { answer, button, fromMenu, openHome, readCode } from '../taps';

/** The stock form, and the steps that a salesperson takes in it. */
export class Entering {
  readonly form: Locator;

  constructor(private readonly page: Page) {
    this.form = page.locator('stock-form-page');
  }

  button(name: string | RegExp, place: Page | Locator = this.page): Locator {
    return button(place, name);
  }

  /** A field by its placeholder. */
  field(hint: string, place = this.form): Locator {
    // Without `exact`, a hint also matches as a part of longer ones: `Weight` would find `Gross
    // weight` too.
    return place.getByPlaceholder(hint, { exact: true });
  }

  cards(heading: 'Used Stones' | 'Used Gems Stock'): Locator {
    return this.form.getByRole('region', { name: heading }).getByRole('article');
  }

  get images(): Locator {
    return this.form.locator('images-block li');
  }

  async fill(values: Record<string, string>, place = this.form): Promise<void> {
    for (const [hint, value] of Object.entries(values)) {
      await this.field(hint, place).fill(value);
    }
  }

  /** Types the beginning of a name, and taps it among the suggestions. */
  async pick(hint: string, name: string, place = this.form): Promise<void> {
    // For `Pearl` only `Pea` is typed, so the full name in the field proves that the suggestion
    // was taken.
    await this.field(hint, place).fill(name.slice(0, 3));
    await place.getByRole('option', { name, exact: true }).click();
    await expect(this.field(hint, place)).toHaveValue(name);
  }

  async home(business: Business): Promise<void> {
    await openHome(this.page, business);
  }

  async menu(row: string): Promise<void> {
    await fromMenu(this.page, row);
  }

  /** Lists an item from the home, alone in the active list. */
  async find(number: string): Promise<void> {
    await this.button('ACTIVE STOCK').click();
    await expect(this.button('Edit').first()).toBeVisible();
    // The list must have loaded before the search is typed; the single Edit button then shows that
    // the search has worked.
    await expect(this.page.locator('ion-loading')).toBeHidden();
    await this.page.getByRole('searchbox').fill(number);
    await expect(this.button('Edit')).toHaveCount(1);
  }

  /** Opens an item's form from the home, out of the active list. */
  async edit(number: string): Promise<void> {
    await this.find(number);
    await this.button('Edit').click();
    await expect(this.button('Update')).toBeVisible();
  }

  /**
   * Going on adds one `.step`, from one to two and so forth. A refused step fails here, so tests
   * that expect a refusal tap Next themselves.
   */
  async next(): Promise<void> {
    const steps = this.form.locator('.step');
    const passed = await steps.count();
    await this.button('Next').click();
    await expect(steps).toHaveCount(passed + 1);
  }

  /** Closes the alert, which has to say this. */
  async told(text: string | RegExp): Promise<void> {
    await answer(this.page, text, 'Close');
  }

  async scan(code: string): Promise<void> {
    await this.button('Scan').click();
    await readCode(this.page, code);
    await expect(this.page.locator('scan-page')).toBeHidden();
  }

  async photograph(from: 'Camera' | 'Gallery'): Promise<void> {
    // The wait starts before the tap, since a chooser that opens during the tap would otherwise be
    // missed.
    const chooser = this.page.waitForEvent('filechooser');
    await this.button(from).click();
    await (await chooser).setFiles('src/assets/imgs/logo.png');
    await this.button('Use photo').click();
    await expect(this.page.locator('crop-page')).toBeHidden();
  }

  /**
   * Stops after the question, so that a test can meet a failure; `save` goes on to the success and
   * the closed form.
   */
  async confirm(button: 'Save' | 'Update'): Promise<void> {
    await this.button(button).click();
    await this.button('Yes').click();
  }

  async save(button: 'Save' | 'Update'): Promise<void> {
    await this.confirm(button);
    await answer(this.page, 'SUCCESS!', 'Ok');
    await expect(this.form).toBeHidden();
  }
}

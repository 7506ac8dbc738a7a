// The stock form's long answers, which come whole: thousands of lots, thousands of designs.
import type { Locator, Page } from '@playwright/test';
import { button } from '../../e2e/taps';

/** Times the search for lots, from the tap on its field to the first of them. */
export async function lotSearch(page: Page): Promise<number> {
  await page.goto('/');
  await button(page, 'ACTIVE STOCK').click();
  await button(page, 'Edit').first().click();
  await page.locator('images-block li').first().waitFor();
  return untilShown(button(page, /^Sku No/), 'click', 'ion-modal .choice');
}

/** Times the suggestions, from a key that finds every design to the first of them. */
export async function designSuggestions(page: Page): Promise<number> {
  await page.goto('/');
  await button(page, 'ADD STOCK').click();
  return untilShown(page.getByPlaceholder('Design No.'), 'input', '[role=option]');
}

/** Times an event on a control to the first frame with the element, by the page's own clock. */
async function untilShown(
  control: Locator,
  event: 'click' | 'input',
  shown: string,
): Promise<number> {
  await control.click({ trial: true }); // Waits until the page has come to rest.
  return control.evaluate(
    async (element, { event, shown }) => {
      const start = performance.now();
      if (event === 'input') {
        Object.assign(element, { value: 'S' });
      }
      element.dispatchEvent(new Event(event, { bubbles: true }));
      while (!document.querySelector(shown)?.checkVisibility()) {
        await new Promise(requestAnimationFrame);
      }
      return performance.now() - start;
    },
    { event, shown },
  );
}

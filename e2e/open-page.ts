/*
 * Shows a page of the app without a link to it, by borrowing one navigation. Inside the browser,
 * the page is looked up by name in the scripts that are already loaded, and the push of the nav is
 * replaced. The closing taps on the menu and Profile then call that replacement, which pushes the
 * page or presents it in an overlay.
 */
import type { Page } from '@playwright/test';
import type { pages } from '../src/app/pages';

declare global {
  interface Window {
    /** What the modal or popover closes with. */
    closedWith: Promise<unknown>;
  }
}

/** Opens a page to which nothing in the app leads yet: it takes the place of the user's profile. */
export async function openPage(
  page: Page,
  name: keyof typeof pages,
  params: object = {},
  overlay?: 'ion-modal' | 'ion-popover',
): Promise<void> {
  const menu = page.locator('ion-menu-button:visible');
  await menu.waitFor();
  await page.evaluate(
    async ([name, params, overlay]) => {
      let component: unknown;
      // Once it has started, the app fetches all its pages.
      for (const seen = new Set<string>(); !component;) {
        // Each round tries one script not seen before. A name that no script exports keeps the
        // loop waiting until the test times out.
        const urls = performance.getEntriesByType('resource').map(entry => entry.name);
        const url = urls.find(url => url.endsWith('.js') && !seen.has(url));
        if (url) {
          component = ((await import(url)) as Record<string, unknown>)[name];
          seen.add(url);
        } else {
          await new Promise(resolve => setTimeout(resolve, 50));
        }
      }
      const stack = document.querySelector('ion-nav');
      if (!stack) {
        throw new Error('The app has not started.');
      }
      const { delegate, push } = stack;
      stack.push = async () => {
        // Putting the real push back first limits the swap to one navigation, and keeps the call
        // below from calling itself.
        stack.push = push;
        if (!overlay) {
          return stack.push(component as never, params);
        }
        const element = Object.assign(document.createElement(overlay), {
          component,
          componentProps: params,
          delegate,
          backdropDismiss: false,
        });
        document.querySelector('ion-app')?.append(element);
        await element.present();
        // The promise is kept, not awaited, so the navigation ends while the overlay is still
        // open.
        window.closedWith = element.onDidDismiss().then(({ data }) => data as unknown);
        return true;
      };
    },
    [name, params, overlay] as const,
  );
  await menu.click();
  await page.getByRole('button', { name: 'Profile' }).click();
}

/*
 * Opens the listed pages inside the app component and checks what the navigation leaves on the
 * screen. Before each test a new `MyApp` is created, with change detection running by itself and
 * HTTP going to Angular's testing backend, so that no page asks a server. The tests then drive the
 * injected `Navigation` and judge by the element it calls current.
 */
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, it } from 'vitest';
import { MyApp } from './app';
import { Navigation, type PageRef } from './core/pages/navigation';
import { pages } from './pages';
import { providers } from './providers';

let navigation: Navigation;

beforeEach(() => {
  // The testing backend must come after the app's own providers: of two providers for one token
  // the later wins, and this one has to replace `fetch`.
  TestBed.configureTestingModule({ providers: [...providers, provideHttpClientTesting()] });
  TestBed.createComponent(MyApp).autoDetectChanges();
  navigation = TestBed.inject(Navigation);
});

const popovers = ['CustomerContactInfoPage', 'UpdatePopoverPage'];
/**
 * Taken from the list itself, so a newly listed page is tested without a change here; popovers are
 * left out by key.
 */
const onTheStack = Object.entries<PageRef>(pages).filter(([name]) => !popovers.includes(name));

/** Parameters of pages that show what their opener has looked up. */
const required: Partial<Record<string, object>> = {
  SilverQuotationItemDetailPage: { itemDetail: { Design: {}, Category: {} } },
};

it.each(onTheStack)('%s opens', async (name, page) => {
  await navigation.setRoot(page, required[name]);
  const content = (await navigation.current())?.querySelector(':scope > ion-content');
  expect(content).toBeTruthy(); // Ionic slides a page in only by its own child ion-content.
});

it('no two pages have one id, of which Angular would warn in the console', async () => {
  const classes = await Promise.all(Object.values<PageRef>(pages).map(page => page()));
  // Angular keeps a component's definition in this internal static field, which its public types
  // do not show; hence the cast.
  const ids = classes.map(page => (page as unknown as { ɵcmp: { id: string } }).ɵcmp.id);
  // With the ids a, b, a the third class is kept, as its id is first found at 0, before 2. A
  // failure therefore shows the repeated classes themselves.
  expect(classes.filter((_, at) => ids.indexOf(ids[at] ?? '') < at)).toEqual([]);
});

it('pages pushed from inside a modal lie above it', async () => {
  // Not awaited here, because the promise settles when the modal goes, which happens only with
  // `setRoot` at the end.
  const answer = navigation.modal(pages.ProfilePage);
  await expect.poll(() => document.querySelector('ion-modal page-profile')).toBeTruthy();
  await navigation.push(pages.HomePage);
  expect((await navigation.current())?.matches('ion-modal page-home')).toBe(true);
  await navigation.pop();
  expect((await navigation.current())?.matches('ion-modal page-profile')).toBe(true);
  await navigation.setRoot(pages.LoginPage);
  await expect(answer).resolves.toBeUndefined();
});

it('a double tap opens one page', async () => {
  await navigation.setRoot(pages.HomePage);
  const home = await navigation.current();
  // Both pushes start before either has finished. That a single pop then leads back to the same
  // home element proves that one page was added, not two.
  await Promise.all([navigation.push(pages.SalesListPage), navigation.push(pages.SalesListPage)]);
  expect(await navigation.current()).not.toBe(home);
  await navigation.pop();
  expect(await navigation.current()).toBe(home);
});

// Twins look alike and share their element's name: only its class tells which page is shown.
import { readdirSync, readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import type { pages } from '../../../src/app/pages';

export type PageName = keyof typeof pages;

let files: Map<string, string> | undefined;

/** The file of the built app that gives the class by its name. */
export function fileOf(name: PageName | 'ScanPage' | 'CropPage'): string {
  files ??= new Map(
    readdirSync('dist')
      .filter(file => file.endsWith('.js'))
      .flatMap(file =>
        [...readFileSync(`dist/${file}`, 'utf8').matchAll(/ as (\w+Page)[,}]/g)].map(
          ([, page = '']) => [page, `/${file}`] as const,
        ),
      ),
  );
  const file = files.get(name);
  if (!file) {
    throw new Error(`The built app has no ${name}.`);
  }
  return file;
}

export function isShown(page: Page, name: PageName): Promise<boolean> {
  return page.evaluate(
    async ([file, name]) => {
      const stack = [...document.querySelectorAll('ion-nav')].at(-1);
      const shown = document.querySelector('ion-popover') ?? (await stack?.getActive());
      return shown?.component === ((await import(file)) as Record<string, unknown>)[name];
    },
    [fileOf(name), name] as const,
  );
}

/** Shows a page that nothing opens: the next modal has it in place of its own. */
export async function standIn(page: Page, name: PageName): Promise<void> {
  await page.evaluate(
    async ([file, name]) => {
      const root = ((await import(file)) as Record<string, unknown>)[name];
      new MutationObserver((_changes, observer) => {
        Object.assign(document.querySelector('ion-modal')?.componentProps ?? {}, { root });
        observer.disconnect();
      }).observe(document.querySelector('ion-app') ?? document, { childList: true });
    },
    [fileOf(name), name] as const,
  );
}

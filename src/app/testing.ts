import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, vi } from 'vitest';

const wordsOf = (element: Element): string => {
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  const words = [];
  while (texts.nextNode()) {
    words.push(texts.currentNode.textContent);
  }
  return words.join(' ').replace(/\s+/g, ' ').trim();
};

/** A button of the framework hands a label on to its inner one, where a newer label comes late. */
const nameOf = (control: Element): string =>
  control.getAttribute('aria-label') ??
  control.shadowRoot?.querySelector('button')?.getAttribute('aria-label') ??
  wordsOf(control);

/** Opens a page as another one would. The test uses it as a user does, by what it shows. */
export async function openPage<P>(type: Type<P>, params: object = {}) {
  const fixture = TestBed.createComponent(type);
  const page = fixture.componentInstance as P & { ionViewWillEnter?(): unknown };
  const element = fixture.nativeElement as HTMLElement;
  const all = <E extends HTMLElement>(selector: string) =>
    [...element.querySelectorAll<E>(selector)].filter(part => !part.closest('[hidden]'));
  /** Takes in all that has come. */
  const settle = async () => {
    await new Promise(resolve => setTimeout(resolve));
    fixture.detectChanges();
  };
  const click = async (control?: HTMLElement) => {
    (control ?? expect.fail('There is nothing to press.')).click();
    await settle();
  };
  /** The page comes to the front, as it also does once the page above it is left. */
  const enter = async () => {
    page.ionViewWillEnter?.();
    await settle();
  };
  Object.assign(page as object, params);
  fixture.detectChanges();
  await enter();
  return {
    page,
    fixture,
    element,
    all,
    settle,
    click,
    enter,
    /** What the user reads in each such element. */
    read: async (selector: string) => {
      await settle();
      return all(selector).map(wordsOf);
    },
    /** Presses the controls that have these names, or have them in their names, one by one. */
    press: async (...names: string[]) => {
      for (const name of names) {
        await settle();
        const control = await vi.waitFor(() => {
          const controls = all('button, ion-button, ion-segment-button, input');
          return (
            controls.find(other => nameOf(other) === name) ??
            controls.find(other => nameOf(other).includes(name)) ??
            expect.fail(`"${name}" is none of ${controls.map(nameOf).join(', ')}.`)
          );
        });
        await click(control);
      }
    },
    /** Types into the page's first field, which is that of its search. */
    search: async (text: string) => {
      const input = all<HTMLInputElement>('input')[0] ?? expect.fail('There is no search.');
      input.value = text;
      input.dispatchEvent(new Event('input'));
      await settle();
    },
  };
}

export type OpenPage<P = unknown> = Awaited<ReturnType<typeof openPage<P>>>;

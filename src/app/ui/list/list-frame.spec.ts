/*
 * Runs the list frame with a real `PagedList` whose pages come from the shared queue `answers`,
 * one for each request. A stubbed `IntersectionObserver` reports everything as visible, so the
 * frame asks for further pages without scrolling. Each test must fill the queue before it calls
 * `show`, because the host component takes the first answer while it is being constructed.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { afterEach, expect, it, vi } from 'vitest';
import type { Outcome } from '../../api/outcome';
import { providers } from '../../providers';
import { ListFrame } from './list-frame';
import { PagedList, type Page } from './paged-list';

type Answer = Outcome<Page<string>>;
const page = (item: string, hasMore: boolean): Answer => ({
  answer: { items: [item], hasMore },
  dealtWith: false,
});

@Component({
  template: `
    <list-frame [list]="list" none="No">
      @for (item of list.items; track item) {
        <b>{{ item }}</b>
      }
    </list-frame>
  `,
  imports: [ListFrame],
})
class Rows {
  /**
   * An empty queue gives an outcome without an answer: past page 1 the list counts that as
   * stopped, so a surplus request can't loop.
   */
  readonly list = new PagedList<string>(() =>
    Promise.resolve(answers.shift() ?? { dealtWith: false }),
  );

  constructor() {
    void this.list.reload();
  }
}

let answers: Answer[];

/** Whatever is observed comes into view at once, as on a screen taller than the list. */
class TallScreen {
  readonly disconnect = () => undefined;

  constructor(private readonly tell: (changes: object[]) => void) {}

  observe(): void {
    // The report comes in a later task, after the caller of `observe` has finished, as a browser's
    // would.
    setTimeout(() => {
      this.tell([{ isIntersecting: true }]);
    });
  }
}

function show(): { rows: () => string; element: HTMLElement } {
  // The stub has to be in place before the component is created, or the frame could observe with
  // the real class.
  vi.stubGlobal('IntersectionObserver', TallScreen);
  TestBed.configureTestingModule({ providers });
  const fixture = TestBed.createComponent(Rows);
  fixture.autoDetectChanges();
  const element = fixture.nativeElement as HTMLElement;
  return { rows: () => [...element.querySelectorAll('b')].map(b => b.textContent).join(), element };
}

afterEach(() => vi.unstubAllGlobals());

it('goes on by itself until the screen is full or the list ends', async () => {
  answers = [page('a', true), page('b', true), page('c', false)];
  const { rows } = show();
  await expect.poll(rows).toBe('a,b,c');
});

it('stops at a page that does not come, and asks for it again on "Retry"', async () => {
  // The second outcome leaves `next` at 2 and `hasMore` true. Asking again therefore adds 'b'
  // below 'a', where a reload would have left 'b' alone.
  answers = [page('a', true), { dealtWith: true }, page('b', false)];
  const { rows, element } = show();
  await expect.poll(() => element.querySelector('ion-button')?.textContent).toBe('Retry');
  expect(rows()).toBe('a');
  element.querySelector('ion-button')?.click();
  await expect.poll(rows).toBe('a,b');
  expect(element.querySelector('ion-button')).toBeNull();
});

/*
 * Mounts 300 rows in an `ion-content` and checks which of them are in the page as it scrolls and
 * as the list changes. Layout is simulated: `layOut` works out rectangles from the box's padding,
 * the scroll position and the names in the rows, so the directive measures what it has drawn
 * itself. The expected numbers follow from rows of 50 and a screen of 500, ten rows to a screen.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { IonContent } from '@ionic/angular/ion-content';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { providers } from '../../providers';
import { PagedList } from './paged-list';
import { Row } from './row';

interface Item {
  name: number;
}

const HEIGHT = 50;
const SCREEN = 500;

@Component({
  template: `
    <ion-content>
      <div>
        <p *row="let item of list">{{ item.name }}</p>
      </div>
    </ion-content>
  `,
  imports: [IonContent, Row],
})
class Names {
  readonly list = new PagedList<Item>(() => Promise.resolve({ dealtWith: true }));
}

let names: Names;
let box: HTMLElement;
let scroller: HTMLElement;
let detectChanges: () => void;
const shown = (): number[] => [...box.children].map(row => Number(row.textContent));

/** Lays out as a browser would: rows of one height below the box's padding. */
function layOut(element: Element): DOMRect {
  const above = parseFloat(box.style.paddingTop || '0') - scroller.scrollTop;
  if (element.parentElement === box) {
    // A row's place is its name less the first row's name, which holds only while the names shown
    // are consecutive.
    const place = Number(element.textContent) - Number(box.firstElementChild?.textContent);
    return new DOMRect(0, above + place * HEIGHT, 0, HEIGHT);
  }
  const height = above + scroller.scrollTop + box.children.length * HEIGHT;
  // Any element but the box and its rows gets an empty rectangle at 0. The scroller's top is thus
  // 0, and its distance to the box's top equals `scrollTop`.
  return element === box
    ? new DOMRect(0, -scroller.scrollTop, 0, height + parseFloat(box.style.paddingBottom || '0'))
    : new DOMRect();
}

function scrollTo(top: number): void {
  scroller.scrollTop = top;
  // The listener runs during the dispatch and only moves the stretch and the padding; the rows
  // themselves change in the change detection that follows.
  scroller.dispatchEvent(new Event('scroll'));
  detectChanges();
}

beforeEach(async () => {
  TestBed.configureTestingModule({ providers });
  const fixture = TestBed.createComponent(Names);
  detectChanges = () => {
    fixture.detectChanges();
  };
  names = fixture.componentInstance;
  // Set before the first change detection, so that the directive meets a list longer than
  // `rowFirst` from the start.
  names.list.items = Array.from({ length: 300 }, (_, name) => ({ name }));
  fixture.autoDetectChanges();
  const element = fixture.nativeElement as HTMLElement;
  document.body.append(element);
  box = element.querySelector('ion-content > div') ?? expect.fail();
  scroller = (await element.querySelector('ion-content')?.getScrollElement()) ?? expect.fail();
  Object.defineProperty(scroller, 'clientHeight', { value: SCREEN });
  // A `function`, not an arrow, because `this` is the element being measured.
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    return layOut(this);
  });
  await fixture.whenStable();
});

afterEach(() => vi.restoreAllMocks());

it('draws the first screens of a list that is long at once', () => {
  expect(shown()).toHaveLength(48);
});

it('keeps the rows near the screen, and the room of the others', () => {
  scrollTo(100);
  // Three screens above and four below the top reach from -1400 to 2100, and the last row to begin
  // before 2100 is 41.
  expect([shown()[0], shown().at(-1)]).toEqual([0, 41]);
  scrollTo(7000);
  // The reach is 5500 to 9000: 110 rows lie above it, and the 120 from row 180 on take 6000 below.
  expect([shown()[0], shown().at(-1)]).toEqual([110, 179]);
  expect([box.style.paddingTop, box.style.paddingBottom]).toEqual(['5500px', '6000px']);
  scrollTo(0);
  expect(shown()[0]).toBe(0);
  expect(box.style.paddingTop).toBe('');
});

it('follows the list: a row goes, others come, a new list begins', () => {
  // The very end: 300 rows of 50 less one screen. The stretch then has no upper limit, so a row
  // added later appears without another scroll.
  scrollTo(14500);
  expect(shown().at(-1)).toBe(299);
  names.list.items.splice(290, 1);
  names.list.items.push({ name: 300 });
  detectChanges();
  expect(shown().slice(-3)).toEqual([298, 299, 300]);
  expect(shown()).not.toContain(290);
  // Another array, unlike the changes in place above, starts the list over: its single row needs
  // no stretch, and the padding goes.
  names.list.items = [{ name: 7 }];
  detectChanges();
  expect(shown()).toEqual([7]);
  expect(box.style.paddingTop).toBe('');
});

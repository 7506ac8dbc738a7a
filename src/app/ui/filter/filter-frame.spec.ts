/*
 * Draws the filter frame in a small host component with a facet pane and a price pane, and works
 * them through the DOM. The host owns the facet and the range. The panes change these objects in
 * place, so the tests read the outcome from the host, and the frame's count follows the same facet
 * that the pane ticks.
 */
import { Component } from '@angular/core';
import { TestBed, type ComponentFixture } from '@angular/core/testing';
import { beforeEach, expect, it } from 'vitest';
import { providers } from '../../providers';
import { FacetPane } from './facet-pane';
import { joinedIds, newFacet, takeOptions } from './facets';
import { FilterFrame, type FilterPart } from './filter-frame';
import { PricePane } from './price-pane';
import { restoreRange } from './price-range';

@Component({
  template: `
    <filter-frame [(open)]="open" [parts]="parts">
      @if (open === 0) {
        <facet-pane [facet]="metals" none="FAILED!" searchHint="Retry" />
      } @else {
        <price-pane [max]="5000" [range]="range" />
      }
    </filter-frame>
  `,
  imports: [FacetPane, FilterFrame, PricePane],
})
class Filter {
  open = 0;
  /**
   * Of these stored ids only 7 is among the options that come later; 3 finds no option and drops
   * out of the choice.
   */
  readonly metals = newFacet('3,7');
  readonly parts: FilterPart[] = [{ name: 'Photo', facet: this.metals }, { name: 'Price' }];
  /**
   * The empty upper bound gives the end of the scale, so the range starts as 100 to 5000.
   */
  readonly range = restoreRange(100, '', 5000);
}

let fixture: ComponentFixture<Filter>;
const all = (selector: string): HTMLElement[] => [
  ...(fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>(selector),
];
const texts = (selector: string): string[] =>
  all(selector).map(element => element.textContent.replace(/\s+/g, ' ').trim());

beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  fixture = TestBed.createComponent(Filter);
  fixture.autoDetectChanges();
});

it('shows the options when they are there, and lets the user change the choice', () => {
  // Two ids are stored, but the first part shows no count until its options have come.
  expect(texts('nav button')).toEqual(['Photo', 'Price']);
  expect(all('skeleton-rows .card')).toHaveLength(15);
  const { metals } = fixture.componentInstance;
  takeOptions(metals, [
    { id: 1, data_element: 'Gold' },
    { id: 7, data_element: 'Silver' },
  ]);
  fixture.detectChanges();
  expect(texts('.tick')).toEqual(['Select All (1 Selected)', 'Silver', 'Gold']);
  // Box 0 is "Select All" and the ticked Silver is listed first, so box 2 is Gold.
  all('.tick input')[2]?.click();
  expect(joinedIds(metals)).toBe('7,1');
  fixture.detectChanges();
  expect(texts('nav button')).toEqual(['Photo ( 2 )', 'Price']);
  // Both are ticked, so this unticks them. A search lists ticked options whatever the text, and
  // `none` could not show otherwise.
  all('.tick input')[0]?.click();
  const search = all('search-bar input')[0];
  Object.assign(search ?? {}, { value: 'x' });
  search?.dispatchEvent(new Event('input'));
  fixture.detectChanges();
  expect(texts('facet-pane')).toEqual(['FAILED!']);
});

it('never leaves the upper price below the lower one', async () => {
  all('nav button')[1]?.click();
  fixture.detectChanges();
  await fixture.whenStable();
  const { range } = fixture.componentInstance;
  // 6000 lies above the upper 5000, so leaving the field copies the lower bound over it, as the
  // string it is.
  range.lower = '6000';
  all('price-pane ion-input')[0]?.dispatchEvent(new CustomEvent('ionBlur'));
  expect(range.upper).toBe('6000');
});

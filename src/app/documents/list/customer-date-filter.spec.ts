/*
 * Opens two small filter pages built on `CustomerDateFilterPage` and reads what they close with
 * after Apply. The first tests cover which stored ids and days are restored, and what Clear leaves
 * of them. The last one picks a first day far in the future and checks whether the page takes it
 * or shows an alert. `opened` does the common setup for the page with stones, whose kind comes
 * from a variable of this module.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { of, throwError } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { providers } from '../../providers';
import { openPage } from '../../testing';
import { DateButton } from '../../ui/fields/date-button';
import { filterParts } from '../../ui/filter/filter-page';
import { CustomerDateFilterPage, type FacetKind } from './customer-date-filter';
import { BY_CREATION_DATE, BY_DUE_DATE, type FilterKind } from './filter-kinds';

@Component({
  selector: 'filter-page',
  templateUrl: '../../ui/filter/filter-page.html',
  imports: filterParts,
})
class DocumentFilter extends CustomerDateFilterPage {}

/**
 * Serves as the customers and as the stones, so both lists have the ids 1, 2 and 3 in that order.
 */
const results = [1, 2, 3].map(id => ({ id, data_element: `Customer ${id}` }));

// The stored ids are '3,2'. Once the customers have come, the ticked ones are joined in the order
// of the list, as '2,3'; if the request fails, the ids go back as they were stored.
it.each([
  ['that came', of({ response: 'success', results }), '2,3'],
  ['that did not come', throwError(() => new Error('lost')), '3,2'],
])('hands back what it was given, with customers %s, until it is cleared', async (...row) => {
  const [, answer, customer_id] = row;
  TestBed.configureTestingModule({ providers });
  vi.spyOn(TestBed.inject(Dialogs), 'ask').mockResolvedValue(true);
  vi.spyOn(TestBed.inject(Dialogs), 'toast').mockResolvedValue({} as HTMLIonToastElement);
  vi.spyOn(TestBed.inject(ApiServiceProvider), 'getCustomerList').mockReturnValue(answer);
  const dates = { start_date: '2024-3-05', end_date: '' };
  // Days are stored under `start_date` and `end_date` but handed back as `date_from` and
  // `date_to`. No `isFilterSelected` is passed, so they are restored only because the default kind
  // has `restoresAlways`.
  const filterObject = { general_search: '', customer_id: '3,2', ...dates };
  const { page, press } = await openPage(DocumentFilter, { filterObject });
  // Closing is replaced, so the page stays open and Apply can be pressed again after Clear.
  const close = vi.spyOn(page, 'close').mockResolvedValue(true);
  const apply = async () => {
    await press('Apply');
    return close.mock.lastCall?.[0]?.filter;
  };
  expect(await apply()).toEqual({ customer_id, date_from: '2024-3-05', date_to: '' });
  await press('Clear');
  expect(await apply()).toEqual({ customer_id: '', date_from: '', date_to: '' });
});

let kind: FilterKind;

@Component({
  selector: 'filter-page',
  templateUrl: '../../ui/filter/filter-page.html',
  imports: filterParts,
  host: { class: 'with-stones' },
})
class StoneFilter extends CustomerDateFilterPage<'stone_id'> {
  /**
   * The right side is the module's variable, read when the page is created. A test must therefore
   * set it before it opens the page.
   */
  protected override readonly kind = kind;
  protected override readonly furtherFacets: FacetKind<'stone_id'>[] = [
    {
      name: 'Stone',
      key: 'stone_id',
      searchHint: 'Search stone name',
      none: 'Stone name not found!',
      options: () => of({ response: 'success', results }),
    },
  ];
}

async function opened(its: FilterKind, params: object) {
  kind = its;
  TestBed.configureTestingModule({ providers });
  const customers = of({ response: 'success' as const, results });
  vi.spyOn(TestBed.inject(ApiServiceProvider), 'getCustomerList').mockReturnValue(customers);
  const alert = vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  const { page, fixture, all, click, press } = await openPage(StoneFilter, params);
  const close = vi.spyOn(page, 'close').mockResolvedValue(true);
  return {
    alert,
    // The days are the last part of the filter, hence the last button of the navigation, and the
    // first `DateButton` in that pane is the "from" day. Emitting the value directly spares the
    // test the picker.
    pickFrom: async (day: string) => {
      await click(all('nav button').at(-1));
      const from = fixture.debugElement.query(By.directive(DateButton));
      from.injector.get(DateButton).valueChange.emit(day);
    },
    apply: async () => {
      await press('Apply');
      return close.mock.lastCall?.[0]?.filter;
    },
  };
}

it.each([
  [true, { customer_id: '2', stone_id: '1,3', date_from: '2024-3-05', date_to: '' }],
  [false, { customer_id: '', stone_id: '', date_from: '', date_to: '' }],
])('restores all facets and its own days when told to: %s', async (isFilterSelected, chosen) => {
  // `end_date` is not a key of the due date kind, so its day must be ignored: `date_to` stays
  // empty even when the rest is restored.
  const days = { start_due_date: '2024-3-05', end_date: '2024-4-01' };
  const filterObject = { customer_id: '2', stone_id: '3,1', ...days };
  // With `restoresAlways` off, `isFilterSelected` alone decides whether anything is restored.
  const its = { ...BY_DUE_DATE, restoresAlways: false };
  const filter = await opened(its, { isFilterSelected, filterObject });
  expect(await filter.apply()).toEqual(chosen);
});

// Each row gives a kind, a stored last day and the first day expected after 2999-1-01 was picked.
// The last two rows differ only in `isOrdered`: without it, a first day after the last one is
// accepted.
it.each([
  ['nothing is made after today', BY_CREATION_DATE, '', ''],
  ['it may be due then', BY_DUE_DATE, '', '2999-1-01'],
  ['not after the last day', BY_DUE_DATE, '2024-3-05', ''],
  ['unless any order will do', { ...BY_DUE_DATE, isOrdered: false }, '2024-3-05', '2999-1-01'],
])('a first day in the future: %s', async (_name, its, end_due_date, date_from) => {
  const filter = await opened(its, { filterObject: { end_due_date } });
  await filter.pickFrom('2999-1-01');
  expect(await filter.apply()).toMatchObject({ date_from });
  // A refused day leaves `date_from` empty and alerts once; an accepted one alerts nobody.
  expect(filter.alert).toHaveBeenCalledTimes(date_from ? 0 : 1);
});

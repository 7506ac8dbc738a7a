import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of, throwError } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { Dialogs } from '../../core/dialogs';
import { providers } from '../../providers';
import { CustomerDateFilterPage, customerDateFilterParts } from './customer-date-filter';

@Component({
  selector: 'filter-page',
  templateUrl: './customer-date-filter.html',
  imports: customerDateFilterParts,
})
class DocumentFilter extends CustomerDateFilterPage {}

const results = [1, 2, 3].map(id => ({ id, data_element: `Customer ${id}` }));

it.each([
  ['that came', of({ response: 'success', results }), '2,3'],
  ['that did not come', throwError(() => new Error('lost')), '3,2'],
])('hands back what it was given, with customers %s, until it is cleared', async (...row) => {
  const [, answer, customer_id] = row;
  TestBed.configureTestingModule({ providers });
  vi.spyOn(TestBed.inject(Dialogs), 'ask').mockResolvedValue(true);
  vi.spyOn(TestBed.inject(Dialogs), 'toast').mockResolvedValue({} as HTMLIonToastElement);
  vi.spyOn(TestBed.inject(ApiServiceProvider), 'getCustomerList').mockReturnValue(answer);
  const fixture = TestBed.createComponent(DocumentFilter);
  const close = vi.spyOn(fixture.componentInstance, 'close').mockResolvedValue(true);
  const dates = { start_date: '2024-3-05', end_date: '' };
  const filterObject = { general_search: '', customer_id: '3,2', ...dates };
  Object.assign(fixture.componentInstance, { filterObject });
  fixture.autoDetectChanges();
  const apply = async () => {
    await fixture.whenStable();
    const buttons = (fixture.nativeElement as HTMLElement).querySelectorAll('ion-button');
    [...buttons].at(-1)?.click();
    await fixture.whenStable();
    return close.mock.lastCall?.[0]?.filter;
  };
  expect(await apply()).toEqual({ customer_id, date_from: '2024-3-05', date_to: '' });
  (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('[color="light"]')?.click();
  expect(await apply()).toEqual({ customer_id: '', date_from: '', date_to: '' });
});

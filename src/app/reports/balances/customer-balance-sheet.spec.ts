/*
 * Checks the customer list with `getBalanceSheet` replaced by a recorder: each call is kept with
 * its search text and a subject that the test answers by hand. Opening the page makes the first
 * call, so `asked[0]` is the unfiltered list and `asked[1]` the first search. This lets the cases
 * answer late, out of order or with an error.
 */
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import type { CustomerBalance } from '../../api/company/records';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { PagedAnswer } from '../../api/records';
import { Navigation } from '../../core/pages/navigation';
import { providers } from '../../providers';
import { openPage } from '../../testing';
import { CustomerBalanceSheetPage } from './customer-balance-sheet';

type Answer = PagedAnswer & { quotation_invoices?: CustomerBalance[] };
let asked: { search: string; answer: Subject<Answer> }[];

/**
 * The first row names no customer and must be dropped. The second has null for phone, email and
 * balance, so one customer with "Balance 0" is expected.
 */
const found = (customer_name: string): Answer => ({
  response: 'success',
  quotation_invoices: [
    {} as CustomerBalance,
    { Customer: { id: 7, customer_name, phone_no: null, email: null, total_bal: null } },
  ],
  paging_option: { nextPage: false },
});

beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  asked = [];
  // Replaced before a page is opened, because the page sends its first request as it starts.
  vi.spyOn(TestBed.inject(ApiServiceProvider), 'getBalanceSheet').mockImplementation(search => {
    const answer = new Subject<Answer>();
    asked.push({ search, answer });
    return answer;
  });
});

async function open() {
  const { all, click, read, search } = await openPage(CustomerBalanceSheetPage);
  return {
    input: all<HTMLInputElement>('input')[0],
    // A plain string need only occur somewhere in the text; the patterns with ^ and $ check all of
    // it.
    shows: async (text: string | RegExp) => {
      expect((await read('ion-content')).join()).toMatch(text);
    },
    tap: (selector: string) => click(all(selector)[0]),
    type: search,
  };
}

it('shows the rows of the newest search, without what they lack', async () => {
  const { type, shows } = await open();
  await type('pri');
  // The newer search is answered first. The older answer, arriving last, must not replace its
  // rows.
  asked[1]?.answer.next(found('Priya'));
  asked[0]?.answer.next(found('Everybody'));
  await shows(/^ ?Priya ?Balance 0 Add Payment View Detail ?$/);
});

it('a search that did not come is not "not found", and "Retry" lists everybody', async () => {
  const { input, shows, tap, type } = await open();
  await type('pri');
  asked[1]?.answer.error(new Error('Timed out'));
  await shows(/^ ?Server could not response. Please try later. Retry ?$/);
  await tap('load-panel ion-button');
  asked[2]?.answer.next({ response: 'success', quotation_invoices: [] });
  await shows('Searching record not found!');
  // "Retry" starts over instead of repeating the failed search, so the third request has a blank
  // text again and the input is emptied.
  expect(asked.map(({ search }) => search)).toEqual(['', 'pri', '']);
  expect(input?.value).toBe('');
});

// Only 'cancel' leaves the searched list alone. Undefined, as after a save, brings a third request
// with the search cleared.
it.each([
  ['cancel', ['', 'pri']],
  [undefined, ['', 'pri', '']],
])('after a payment page that closes with %s it has asked for %j', async (answer, searches) => {
  const modal = vi
    .spyOn(TestBed.inject(Navigation), 'modal')
    .mockResolvedValue(answer as undefined);
  const { shows, tap, type } = await open();
  await type('pri');
  asked[1]?.answer.next(found('Priya'));
  await shows('Priya');
  await tap('footer .go');
  expect(modal.mock.lastCall?.[1]).toMatchObject({ custName: 'Priya', id: 7 });
  // Lets the page go on after its own wait for the modal, so that a third request would be counted
  // below.
  await modal.mock.results[0]?.value;
  expect(asked.map(({ search }) => search)).toEqual(searches);
});

import { TestBed } from '@angular/core/testing';
import { of, Subject, type Observable } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { AnswerEnvelope, Currency } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { LoaderProvider } from '../../core/messages/loader';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { LoginUserSessionProvider, type SessionRecord } from '../../core/session/session';
import { providers } from '../../providers';
import { openPage } from '../../testing';
import { AddPaymentPage } from './add-payment';

/**
 * The rate of 1 is what a payment carries when a test types no rate.
 */
const RUPEE: Currency = { currency_code: 'INR', unicode: '&#8377;', rate: 1 };

beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  const session = { currency_data: { Currency: RUPEE } } as unknown as SessionRecord;
  vi.spyOn(TestBed.inject(LoginUserSessionProvider), 'getUserSessionData').mockReturnValue(session);
  vi.spyOn(TestBed.inject(LoaderProvider), 'startLoader').mockReturnValue();
});

async function open(currencies: Observable<AnswerEnvelope & { results?: Currency[] }>) {
  const api = TestBed.inject(ApiServiceProvider);
  // Emits nothing until a test calls next or error, so a save stays under way for as long as the
  // test needs.
  const answer = new Subject<AnswerEnvelope>();
  // The list of currencies has to be replaced before the page opens. The request that posts can
  // wait until afterwards, since it is first made on a save.
  vi.spyOn(api, 'getCurrencyList').mockReturnValue(currencies);
  const { all } = await openPage(AddPaymentPage, { id: 7 });
  return {
    answer,
    post: vi.spyOn(api, 'crDrCustomerAcount').mockReturnValue(answer),
    alert: vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue(),
    toast: vi.spyOn(TestBed.inject(Dialogs), 'toast').mockResolvedValue({} as HTMLIonToastElement),
    type: (field: 'rate' | 'amount', text: string) => {
      // The fields are found by their place: the second ion-input is the rate, the third the
      // amount. If it is missing, the test fails here.
      const input =
        all<HTMLIonInputElement>('ion-input')[field === 'rate' ? 1 : 2] ?? expect.fail();
      input.value = text;
      // Setting the value from code sends no event, so the one that Ionic sends on typing is sent
      // by hand.
      input.dispatchEvent(new Event('ionInput'));
    },
    save: () => all('.actions > :last-child')[0]?.click(),
  };
}

// Spaces alone count as blank, and when both fields are blank, the rate is named first.
it.each([
  ['', '', 'Currency rate required.'],
  ['  ', '5', 'Currency rate required.'],
  ['1', '  ', 'Payment amount required.'],
])('refuses the rate "%s" and the amount "%s": %s', async (rate, amount, refusal) => {
  const { alert, post, save, type } = await open(of({ response: 'success', results: [RUPEE] }));
  type('rate', rate);
  type('amount', amount);
  save();
  await vi.waitFor(() => {
    expect(alert).toHaveBeenCalledExactlyOnceWith('ALERT!', refusal);
  });
  expect(post).not.toHaveBeenCalled();
});

it('posts what is typed, once, with the rate of the list', async () => {
  const { answer, post, save, toast, type } = await open(
    of({ response: 'success', results: [RUPEE] }),
  );
  type('amount', '12.50');
  save();
  // The second tap comes while the first save is still without an answer, and must not post again.
  save();
  await vi.waitUntil(() => post.mock.lastCall);
  // Comparing entries checks the order of the fields too, which comparing objects would ignore.
  // The rate stays the number 1 from the list, while the amount stays the typed text '12.50' with
  // its last zero.
  expect(post.mock.calls.map(([payment]) => Object.entries(payment))).toEqual([
    [
      ['customer_id', 7],
      ['currency_code', 'INR'],
      ['rate', 1],
      ['type', 'CR'],
      ['amount_in_currency', '12.50'],
      ['remarks', ''],
    ],
  ]);
  answer.next({ response: 'success', message: 'Saved' });
  await vi.waitFor(() => {
    expect(toast).toHaveBeenCalledWith({ words: 'Saved' }, { duration: 2500 });
  });
});

it('tells of a save that got no answer, and can save again', async () => {
  const { alert, answer, post, save, toast, type } = await open(
    of({ response: 'success', results: [RUPEE] }),
  );
  type('amount', '5');
  save();
  await vi.waitUntil(() => post.mock.lastCall);
  // A Subject that has failed passes its error on to later subscribers as well, so the second save
  // below fails at once and brings the second alert.
  answer.error(new Error('Timed out'));
  await vi.waitFor(() => {
    expect(alert).toHaveBeenCalledWith('ALERT!', 'Server could not response. Please try later.');
  });
  // Set only after the first save, so the one call counted below belongs to the second, which goes
  // ahead on this yes.
  const ask = vi.spyOn(TestBed.inject(Dialogs), 'ask').mockResolvedValue(true);
  save();
  await vi.waitFor(() => {
    expect(alert).toHaveBeenCalledTimes(2);
  });
  expect(ask).toHaveBeenCalledOnce();
  expect(post).toHaveBeenCalledTimes(2);
  // The second attempt has to send the same payment as the first, with nothing lost from the form
  // by the failure.
  expect(post.mock.lastCall).toEqual(post.mock.calls[0]);
  expect(toast).not.toHaveBeenCalled();
});

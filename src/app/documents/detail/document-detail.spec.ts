/*
 * Runs the shared detail page through a small subclass whose answers come from a queue. Each test
 * fills the queue with opened, then reads the page's text and presses its buttons. Also checks
 * which line statuses stateOf marks.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of, throwError, type Observable } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { GlobalApiService } from '../../api/company/global-api-service';
import type { AnswerEnvelope } from '../../api/records';
import { providers } from '../../providers';
import { openPage } from '../../testing';
import { JewelleryDetailCard, type ShownPiece } from '../jewellery/jewellery-detail-card';
import { DocumentDetailPage, documentDetailParts } from './document-detail';
import { stateOf, type DocumentDetailKind, type ItemisedDocument } from './shown-document';

type Shown = ItemisedDocument<ShownPiece>;
type Answer = AnswerEnvelope & { shown?: Shown };

const SHOWN: Shown = {
  header: { invoice_no: 'A-7', date: '2024-03-05', customer_id: 3 },
  customer: { customer_name: 'Priya Nair' },
  currency: { unicode: '&#8377;' },
  total: 125000.5,
  remarks: 'For the <b>wedding</b>',
  lines: [],
};
const NO_ANSWER = 'Server could not response. Please try later.';
/**
 * Refilled by opened for each test, and used up by detailApi one answer per request.
 */
let answers: Observable<Answer>[];

@Component({
  selector: 'invoice-detail',
  templateUrl: './document-detail.html',
  imports: [documentDetailParts, JewelleryDetailCard],
})
class Detail extends DocumentDetailPage<Answer, Shown> {
  protected readonly kind: DocumentDetailKind = {
    heading: 'APPROVAL',
    isEditable: document => !!document,
    hasContact: true,
  };
  /**
   * Once the queue is empty each request brings SHOWN, so a test lists only the answers that go
   * before it.
   */
  protected readonly detailApi = () => answers.shift() ?? of({ response: 'success', shown: SHOWN });
  protected readonly documentOf = ({ shown }: Answer) => shown;
}

async function opened(...first: Observable<Answer>[]) {
  answers = first;
  TestBed.configureTestingModule({ providers });
  const { element, all, click } = await openPage(Detail);
  return {
    // Reads the page afresh on each call. Collapsing white space also turns the no-break space of
    // the item count into a plain one, so "(Item 0)" can be matched.
    text: () => expect(element.textContent.replaceAll(/\s+/g, ' ')),
    press: (selector: string) => click(all(selector)[0]),
  };
}

// Three ways to get no document: the request fails, a success lacks its document, or the response
// is an unknown word. All lead to the same message and a retry button.
it.each([
  ['no answer', throwError(() => new Error('Time is up'))],
  ['a success without its document', of({ response: 'success' })],
  ['an answer that says nothing', of({ response: 'maybe' })],
])('tells of %s, and tries again', async (_name, answer) => {
  const { text, press } = await opened(answer);
  text().toContain(NO_ANSWER);
  text().not.toContain('Edit');
  await press('load-panel ion-button');
  // Zero lines read "Item", since the plural starts above one.
  text().toMatch(/\(A-7\).*Edit.*Priya Nair.*05\/Mar\/2024.*\(Item 0\).*₹ 1,25,000.5/);
  // Tags in a remark are shown as typed, not turned into bold text.
  text().toContain('Remark: For the <b>wedding</b>');
  text().not.toContain(NO_ANSWER);
});

it('stays when the customer can not be looked up', async () => {
  const { text, press } = await opened();
  text().toContain('Priya Nair');
  // An answer without customer_detail counts as a failure, but the document already loaded must
  // remain.
  const ask = vi.spyOn(TestBed.inject(GlobalApiService), 'getCustomerInfo').mockReturnValue(of({}));
  await press('document-summary button');
  text().toContain(NO_ANSWER);
  text().toContain('Priya Nair');
  // The id comes from the document's header, as the page was given no customerId.
  expect(ask).toHaveBeenCalledExactlyOnceWith(3);
});

// Statuses 3 and 4 are marked and a text "3" counts like the number. Statuses 1 and 5 stay
// unmarked although they have a label, and a marked line without a label gets empty brackets.
it.each([
  [1, 'Issued', ''],
  ['3', 'Returned', '(Returned)'],
  [4, undefined, '()'],
  [5, 'Lost', ''],
])('a line of status %j, called %j, is marked "%s"', (status, label, state) => {
  expect(stateOf(status, label)).toBe(state);
});

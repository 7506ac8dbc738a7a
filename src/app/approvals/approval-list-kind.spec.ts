/*
 * Checks on the list pages of both businesses which approvals are marked as cancelled. Each case
 * opens the real page on a faked answer and compares the statuses whose cards say CANCELED with
 * the expected ones.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { GemsApiServiceProvider } from '../api/gems/gems-api-service';
import { ApiServiceProvider } from '../api/jewellery/jewellery-api-service';
import type { Labels } from '../api/records';
import type { DocumentListPage } from '../documents/list/document-list';
import { providers } from '../providers';
import { openPage } from '../testing';
import { MemoOutListPage } from './gems/memo-out-list';
import { PendingListPage } from './jewellery/pending-list';

/**
 * A status may come as a number or as a text, and both must be judged alike.
 */
const STATUSES = [1, '1', 2, '2', 3];
const BUSINESSES = {
  JewelleryMemoIssue: [PendingListPage, ApiServiceProvider],
  GemsMemoIssue: [MemoOutListPage, GemsApiServiceProvider],
} as const;

// Jewellery goes by the code and needs no labels: all but 1 is cancelled. Gems go by the label:
// where 3 is called "Deleted" and 2 "Closed", just 3 is cancelled, and without labels nothing is.
it.each<[keyof typeof BUSINESSES, Labels | undefined, unknown[]]>([
  ['JewelleryMemoIssue', undefined, [2, '2', 3]],
  ['GemsMemoIssue', { 1: 'Active', 2: 'Deleted' }, [2, '2']],
  ['GemsMemoIssue', { 2: 'Closed', 3: 'Deleted' }, [3]],
  ['GemsMemoIssue', undefined, []],
])('a %s with the labels %j is cancelled in status %j', async (model, status_des, canceled) => {
  const [page, service]: readonly [Type<DocumentListPage>, Type<object>] = BUSINESSES[model];
  const memo_invoices = STATUSES.map(status => ({ [model]: { status }, Customer: {} }));
  TestBed.configureTestingModule({ providers });
  const getPendingList = vi.fn(() =>
    of({ response: 'success', memo_invoices, status_des, paging_option: { nextPage: false } }),
  );
  // This must be done before the page opens and asks for its list.
  Object.assign(TestBed.inject(service), { getPendingList });
  const cards = (await openPage(page)).all('article');
  expect(cards).toHaveLength(STATUSES.length);
  // Cards are matched to statuses by their place, so the page has to keep the order of the answer.
  const shown = STATUSES.filter((_, place) => cards[place]?.textContent.includes('CANCELED'));
  expect(shown).toEqual(canceled);
});

/*
 * Drives `PagedList` without a component, with fetch functions that hand out prepared outcomes or
 * promises which the test settles itself. The tests follow the list's state through paging,
 * failures, empty pages and reloads that overtake each other. The last two join the list to the
 * real `Answers` and a shared `Panel`, to show that leaving the page or asking anew silences a
 * late refusal.
 */
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { Answers } from '../../api/answers';
import type { Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { AnswerEnvelope, PagingOption } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { providers } from '../../providers';
import { hasNextPage, PagedList, type Page } from './paged-list';

type Row = Outcome<Page<string>>;
/**
 * More pages follow unless a test says otherwise, so a last page has to pass false.
 */
const page = (items: string[], hasMore = true): Row => ({
  answer: { items, hasMore },
  dealtWith: false,
});

/** Makes a list as a page does. */
const listFrom = (...given: ConstructorParameters<typeof PagedList<string>>) =>
  TestBed.runInInjectionContext(() => new PagedList<string>(...given));

it('goes on where the server says so, or says nothing', () => {
  // The cast lets in values of any type, since the flag may come as a boolean, a number or a
  // string.
  const goesOn = (nextPage: unknown) => hasNextPage(['a'], { nextPage } as PagingOption);
  expect([hasNextPage(['a']), ...[true, 1, '1'].map(goesOn)]).toEqual([true, true, true, true]);
  expect([false, null, undefined, 0, '0', ''].some(goesOn)).toBe(false);
  expect(hasNextPage([], { nextPage: true })).toBe(false);
});

it('asks for a failed page again and says when nothing is found', async () => {
  // In turn: page 1, page 2 failing, page 2 again, and an empty page 1 for the second reload. An
  // outcome without an answer counts as a failure only past page 1, so `next` stays at 2 and the
  // requests are 1, 2, 2.
  const answers = [page(['a']), { dealtWith: false }, page(['b'], false), page([], false)];
  const asked: number[] = [];
  const list = listFrom(number => {
    asked.push(number);
    return Promise.resolve(answers.shift() ?? { dealtWith: true });
  });
  await list.reload();
  await list.loadMore();
  await list.loadMore();
  expect(asked).toEqual([1, 2, 2]);
  expect(list).toMatchObject({ items: ['a', 'b'], hasMore: false, nothingFound: false });
  await list.reload();
  expect(list).toMatchObject({ items: [], nothingFound: true, loading: false });
});

it('drops the answer to an old question', async () => {
  // Collects the resolvers, so that the test decides when each of the two requests is answered.
  const answer: ((page: Row) => void)[] = [];
  const list = listFrom(() => new Promise(resolve => answer.push(resolve)));
  const reloads = [list.reload(), list.reload()];
  answer[0]?.(page(['old']));
  await reloads[0];
  // The first load finds that its question number, 1, is no longer the newest, 2. It leaves
  // without taking in its rows, and `loading` stays true for the second.
  expect(list).toMatchObject({ items: [], loading: true });
  answer[1]?.(page(['new']));
  await reloads[1];
  expect(list).toMatchObject({ items: ['new'], loading: false });
});

it('keeps the old rows until the new ones are there, and after a panel', async () => {
  // The refused second outcome never reaches `takeIn`, so the old row stays. The third does, and
  // page 1 replaces the rows instead of adding to them.
  const answers = [page(['old']), { dealtWith: true }, page(['new'])];
  const list = listFrom(() => Promise.resolve(answers.shift() ?? page([])));
  await list.reload();
  await list.reload({ keepItems: true });
  expect(list.items).toEqual(['old']);
  await list.reload({ keepItems: true });
  expect(list.items).toEqual(['new']);
});

/** A list that gets these outcomes in turn, and the pages that it has asked for. */
function listOf(...outcomes: Row[]): { list: PagedList<string>; asked: number[] } {
  const asked: number[] = [];
  const list = listFrom(number => {
    asked.push(number);
    // Once the outcomes run out, `dealtWith` stops the list, so an unexpected request ends there
    // and still shows in `asked`.
    return Promise.resolve(outcomes.shift() ?? { dealtWith: true });
  });
  return { list, asked };
}

it('goes on past empty pages, and asks for none after the last', async () => {
  // The reload alone asks for all three pages, because an empty page with more to come is followed
  // at once. The last page sets `hasMore` to false, so `loadMore` then asks for nothing.
  const { list, asked } = listOf(page([]), page([]), page(['a'], false));
  await list.reload();
  await list.loadMore();
  expect(asked).toEqual([1, 2, 3]);
  expect(list).toMatchObject({ items: ['a'], nothingFound: false, stopped: false });
});

it('does not take a failure for an empty list', async () => {
  // Without `failed`, a missing answer on page 1 would be taken for an empty list, and
  // `nothingFound` would be true.
  const { list } = listOf({ dealtWith: false, failed: true });
  await list.reload();
  expect(list).toMatchObject({ nothingFound: false, stopped: true });
});

it("keeps the first page's summary until it is asked anew", async () => {
  const summed = (summary: number): Row => ({
    answer: { items: ['a'], hasMore: true, summary },
    dealtWith: false,
  });
  const { list } = listOf(summed(1), summed(2));
  await list.reload();
  await list.loadMore();
  expect(list.summary).toBe(1);
  // Not awaited on purpose: `reload` clears the summary before its first request is answered, and
  // that moment is what is checked.
  void list.reload();
  expect(list.summary).toBeUndefined();
});

it('who has left the page hears nothing of a late refusal', async () => {
  TestBed.configureTestingModule({ providers });
  const alert = vi.spyOn(TestBed.inject(Dialogs), 'alert');
  const late = new Subject<AnswerEnvelope>();
  const answers = TestBed.inject(Answers);
  const panel = new Panel('alert');
  const loading = listFrom(async () => {
    const { dealtWith } = await answers.ask(late, panel);
    return { dealtWith };
  }, panel).reload();
  // Destroys the injector in which the list was made. Its `DestroyRef` then fires
  // `panel.outdated`, before the refusal arrives.
  TestBed.resetTestingModule();
  late.next({ response: 'error', message: 'Too late.' });
  await loading;
  expect(alert).not.toHaveBeenCalled();
});

it('an outdated refusal shows neither panel nor alert', async () => {
  TestBed.configureTestingModule({ providers });
  const alert = vi.spyOn(TestBed.inject(Dialogs), 'alert');
  const [outdated, newest] = [new Subject<AnswerEnvelope>(), new Subject<AnswerEnvelope>()];
  // The first reload takes `outdated` and the second `newest`. They are answered in reverse, so
  // the refusal comes when the new rows' request is already answered.
  const requests = [outdated, newest];
  const panel = new Panel('alert');
  const list = listFrom(async () => {
    const { dealtWith } = await TestBed.inject(Answers).ask(requests.shift() ?? newest, panel);
    return { ...page(['new']), dealtWith };
  }, panel);
  const reloads = [list.reload(), list.reload()];
  newest.next({ response: 'success' });
  outdated.next({ response: 'error', message: 'Too late.' });
  await Promise.all(reloads);
  expect([list.items, panel.reason]).toEqual([['new'], undefined]);
  expect(alert).not.toHaveBeenCalled();
});

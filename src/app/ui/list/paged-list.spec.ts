import { expect, it } from 'vitest';
import type { Outcome } from '../../api/answers';
import { PagedList, type Page } from './paged-list';

type Row = Outcome<Page<string>>;
const page = (items: string[], hasMore = true): Row => ({
  answer: { items, hasMore },
  dealtWith: false,
});

it('asks for a failed page again and says when nothing is found', async () => {
  const answers = [page(['a']), { dealtWith: false }, page(['b'], false), page([], false)];
  const asked: number[] = [];
  const list = new PagedList<string>(number => {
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
  const answer: ((page: Row) => void)[] = [];
  const list = new PagedList<string>(() => new Promise(resolve => answer.push(resolve)));
  const reloads = [list.reload(), list.reload()];
  answer[0]?.(page(['old']));
  await reloads[0];
  expect(list).toMatchObject({ items: [], loading: true });
  answer[1]?.(page(['new']));
  await reloads[1];
  expect(list).toMatchObject({ items: ['new'], loading: false });
});

it('keeps the old rows until the new ones are there, and after a panel', async () => {
  const answers = [page(['old']), { dealtWith: true }, page(['new'])];
  const list = new PagedList<string>(() => Promise.resolve(answers.shift() ?? page([])));
  await list.reload();
  await list.reload({ keepItems: true });
  expect(list.items).toEqual(['old']);
  await list.reload({ keepItems: true });
  expect(list.items).toEqual(['new']);
});

import { afterEach, expect, it } from 'vitest';
import { StoredList } from './stored-list';

afterEach(() => {
  localStorage.clear();
});

it.each([
  ['no JSON', '[{"id":', []],
  ['no list', '{"id":1}', []],
  ['null', 'null', []],
  ['a list with holes', '[null,"a"]', ['a']],
])('goes on from %s', (_, stored, kept) => {
  localStorage.setItem('list', stored);
  const list = new StoredList<string>('list');
  list.add('new');
  expect(list.items).toEqual(['new', ...kept]);
});

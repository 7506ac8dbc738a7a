import { ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { beforeEach, expect, it, vi, type MockInstance } from 'vitest';
import type { PagedAnswer } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { providers } from '../../providers';
import type { LentLine } from './lent-line';
import { StillOutList } from './still-out-list';

type Lent = LentLine<'pcs'>;
type Answer = PagedAnswer & { lines: [id: number, pending: string][] };

/** The pieces that are out, by line, as the server knows them: two lines to a page. */
let out: [id: number, pending: string][];
let list: StillOutList<'pcs', Answer>;
let told: MockInstance;

beforeEach(async () => {
  const page = { provide: ElementRef, useValue: new ElementRef(document.createElement('p')) };
  TestBed.configureTestingModule({ providers: [...providers, page] });
  told = vi.spyOn(TestBed.inject(Dialogs), 'failure').mockResolvedValue();
  out = [
    [1, '10'],
    [2, '10'],
    [3, '10'],
  ];
  const kind = {
    request: (page: number) => {
      const lines = out.slice(2 * page - 2, 2 * page);
      const paging_option = { nextPage: out.length > 2 * page };
      return of({ response: 'success', lines, paging_option } as const);
    },
    linesIn: ({ lines }: Answer) =>
      lines.map(([id, pending]): Lent => ({
        id,
        quantities: { pcs: { issued: 10, out: Number(pending), pending, back: pending } },
      })),
  };
  list = TestBed.runInInjectionContext(() => new StillOutList(kind as never));
  await list.list.reload();
});

const ticked = () => list.selection.lines.map(line => [line.id, line.quantities.pcs.back]);
const tick = (id: number, back: string) => {
  const line = list.list.items.find(item => item.id === id) as Lent;
  list.toggle(line);
  line.quantities.pcs.back = back;
};

it('after a return without an answer only what is still out stays ticked', async () => {
  await list.list.loadMore();
  tick(1, '3');
  tick(2, '4');
  tick(3, '5');
  out = [
    [1, '7'],
    [3, '10'],
  ];
  await list.recheck();
  expect(ticked()).toEqual([[3, '5']]);
  expect(told).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('no longer selected'));
});

it('a return takes away only what was sent', async () => {
  tick(1, '3');
  const returned = list.whenReturned(list.selection.lines);
  tick(2, '4');
  list.searchQuery = 'Rao';
  const [, typedIn] = list.list.items;
  out.shift();
  returned();
  expect([ticked(), list.searchQuery]).toEqual([[[2, '4']], 'Rao']);
  // The card keeps the focus, since its line is still the same one.
  await expect.poll(() => list.list.items.map(({ id }) => id)).toEqual([2, 3]);
  expect(list.list.items[0]).toBe(typedIn);
});

it('a line that has moved on to the next page is listed once', async () => {
  out.unshift([4, '10']);
  await list.list.loadMore();
  expect(list.list.items.map(({ id }) => id)).toEqual([1, 2, 3]);
});

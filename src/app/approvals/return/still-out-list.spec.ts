/*
 * Checks how ticks and typed pieces live on while the list is loaded again and again. A small fake
 * server reads the array "out" at each request, so a test changes that array to act out a return.
 * The real StillOutList and TickedLines run on top of it.
 */
import { ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { beforeEach, expect, it } from 'vitest';
import type { PagedAnswer } from '../../api/records';
import { providers } from '../../providers';
import type { LentLine } from './lent-line';
import { StillOutList } from './still-out-list';

type Lent = LentLine<'pcs'>;
type Answer = PagedAnswer & { lines: [id: number, pending: string][] };

/** The pieces that are out, by line, as the server knows them: two lines to a page. */
let out: [id: number, pending: string][];
let list: StillOutList<'pcs', Answer>;

beforeEach(async () => {
  // No component is created here, so an ElementRef has to be provided by hand.
  const page = { provide: ElementRef, useValue: new ElementRef(document.createElement('p')) };
  TestBed.configureTestingModule({ providers: [...providers, page] });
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
/**
 * The line must be loaded already. The selection keeps the very object that is toggled, so what is
 * typed afterwards reaches it too.
 */
const tick = (id: number, back: string) => {
  const line = list.list.items.find(item => item.id === id) as Lent;
  list.toggle(line);
  line.quantities.pcs.back = back;
};

it('what is ticked and typed outlasts a search, until it is returned', async () => {
  tick(1, '3');
  list.searchQuery = 'Rao';
  list.generalSearch();
  await expect.poll(() => list.list.items.length).toBe(2);
  expect([ticked(), list.list.items[0]?.quantities.pcs.back]).toEqual([[[1, '3']], '3']);
  list.reset();
  await expect.poll(() => list.list.items.length).toBe(2);
  expect([ticked(), list.searchQuery]).toEqual([[], '']);
  expect(list.list.items[0]?.quantities.pcs.back).toBe('10');
});

it('the tick of a line goes once less of it is out, and with the last tick all lines show', async () => {
  await list.list.loadMore();
  tick(3, '4');
  list.toggleView();
  await expect.poll(() => list.list.items.map(({ id }) => id)).toEqual([3]);
  out[2] = [3, '6'];
  await list.list.reload({ keepItems: true });
  await expect.poll(() => list.list.items.map(({ id }) => id)).toEqual([1, 2]);
  expect([ticked(), list.showAllSelected]).toEqual([[], false]);
});

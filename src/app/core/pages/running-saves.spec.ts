/*
 * Checks that an answer read during a save is asked for again only if the save concerns it.
 */
import { TestBed } from '@angular/core/testing';
import { defer, of, Subject } from 'rxjs';
import { expect, it } from 'vitest';
import { RunningSaves } from './running-saves';

it('what a save may change meanwhile is read once more when that has ended', async () => {
  const running = TestBed.inject(RunningSaves);
  const back = new Subject<void>();
  const ended = new Promise<void>(resolve => {
    back.subscribe(resolve);
  });
  let lent = 8;
  const read: number[] = [];
  // `defer` reads `lent` at each subscription, so a repeated request can find 5 instead of 8.
  const look = (name: string) =>
    running.upToDate(
      defer(() => of(lent)),
      () => [name],
    );
  const returning = running.add(ended, ['lent 1']);
  look('lent 2').subscribe(found => read.push(found));
  look('lent 1').subscribe(found => read.push(found));
  // No save concerns `lent 2`, so its 8 passes at once.
  expect(read).toEqual([8]);
  lent = 5;
  back.next();
  await returning;
  await expect.poll(() => read).toEqual([8, 5]);
});

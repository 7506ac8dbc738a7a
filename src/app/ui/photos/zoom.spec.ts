/*
 * Checks the arithmetic of zooming on plain numbers, without any element.
 */
import { expect, it } from 'vitest';
import { held, WHOLE, zoomed } from './zoom';

it('keeps the point under the fingers while it enlarges', () => {
  // The first step gives x = 100 - 100 * 2 = -100, the second 100 - 200 * 1.5 = -200.
  const view = zoomed(zoomed(WHOLE, 2, { x: 100, y: -50 }), 1.5, { x: 100, y: -50 });
  expect(view).toEqual({ scale: 3, x: -200, y: 100 });
  expect((100 - view.x) / view.scale).toBe(100);
});

it.each([
  ['dragged too far', { scale: 2, x: 900, y: 0 }, { scale: 2, x: 200, y: 0 }],
  ['lower than the frame, so not moved up', { scale: 2, x: 0, y: -90 }, { scale: 2, x: 0, y: 0 }],
  ['whole', { scale: 1, x: 30, y: 30 }, WHOLE],
])('holds a picture in its frame: %s', (_case, view, expected) => {
  // At scale 2 the picture is 800 by 600: sideways (800 - 400) / 2 = 200 are spare, upwards
  // nothing.
  expect(held(view, { width: 400, height: 300 }, { width: 400, height: 800 })).toEqual(expected);
});

it('is never smaller than whole, nor larger than five times', () => {
  expect([0.2, 20].map(factor => zoomed(WHOLE, factor, { x: 0, y: 0 }).scale)).toEqual([1, 5]);
});

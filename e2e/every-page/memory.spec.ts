import { expect, test } from '../fixtures';
import { memoryAfterVisits } from './pages/memory';
import { Visitor } from './pages/visitor';

test.use({ storedSession: 'jewellery' });

// Three kinds of pages: a form that asks before it is left, a long list, a page in a modal.
for (const name of ['SalesAddPage', 'SalesListPage', 'SalesFilterPage'] as const) {
  test(`nothing of ${name} piles up from visit to visit`, async ({ page, running }) => {
    const held = await memoryAfterVisits(new Visitor(page, running.shop), name, [2, 3, 6, 7]);
    for (const what of ['nodes', 'listeners'] as const) {
      // The page just left may be held a moment longer. One thing a visit would make three more.
      const counts = held.map(memory => memory[what]);
      const growth = Math.min(...counts.slice(2)) - Math.max(...counts.slice(0, 2));
      expect(growth, `${what}: ${counts.join()}`).toBeLessThan(3);
    }
  });
}

import { expect, test } from './fixtures';
import { memoryAfterVisits } from './pages/memory';
import { Visitor } from './pages/visitor';

test.use({ storedSession: 'jewellery' });

// A form that asks before it is left, a long list, a page in a modal.
for (const name of ['SalesAddPage', 'SalesListPage', 'SalesFilterPage'] as const) {
  test(`nothing stays behind of ${name} from visit to visit`, async ({ page, running }) => {
    const [early, late] = await memoryAfterVisits(new Visitor(page, running.shop), name, [2, 5]);
    expect(late).toMatchObject({ nodes: early?.nodes, listeners: early?.listeners });
  });
}

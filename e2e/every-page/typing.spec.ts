// Money and input change only when the user changes them: README.md tells how that is tried out.
import { expect } from '../fixtures';
import { test, unpainted } from './failing/quick-page';
import { houseOf } from './pages/visitor';
import { ways } from './pages/ways';
import { forms } from './typing/forms';
import { Typist } from './typing/typist';

test.describe.configure({ timeout: 300_000 });

// The form's shop data is prepared before its figures are read, or the comparison after the
// untouched save would include that preparation. Forms without stored figures skip that save.
for (const [name, form] of Object.entries(forms)) {
  test.describe(() => {
    test.use({ storedSession: houseOf(ways[form.on].business) });

    test(`${name} changes only by what is typed`, async ({ page, running, between }) => {
      form.given?.(running.shop);
      const before = form.stored?.(running.shop);
      const typist = new Typist(form, page, running.shop, between);
      await unpainted(page, running, async () => {
        await typist.start();
        await typist.open();
        if (form.stored) {
          await test.step('saved untouched', () => typist.save());
          expect.soft(form.stored(running.shop), 'what is stored').toEqual(before);
          // Saving has closed the form, so it is opened anew for the steps that follow. Those can
          // share one opening, because the typist has the shop refuse what it sends while it
          // compares states.
          await typist.open();
        }
        await test.step('passed through', () => typist.passThrough());
        await test.step('typed', () => typist.type());
        await test.step('typed one after the other', () => typist.goOn());
      });
    });
  });
}

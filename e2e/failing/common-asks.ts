// What many pages ask in the same way.
import type { TextKey } from '../../src/app/core/texts';
import type { PageName } from '../pages/page-classes';
import { inTurn, search, tap, tapFirst, type Step } from '../pages/steps';
import type { Ask, Asks } from './ask';

export const NOTHING: Asks = { opening: 'asks nothing' };
export const LOADS: Asks = { opening: {} };
export const loadsAnd = (...others: Ask[]): Asks => ({ opening: {}, others });

export const load = (name: string, send: Step, more?: Partial<Ask>): Ask => ({
  name,
  send,
  ...more,
});

export const save = (
  name: string,
  ready: Step | undefined,
  send: Step,
  more?: Partial<Ask>,
): Ask => ({
  name,
  ready,
  send,
  request: /^POST/,
  isSave: true,
  ...more,
});

let count = 0;

/** Something new each time, for what the shop takes only once. */
export const typeNew =
  (hint: TextKey, text: string): Step =>
  user =>
    user.type(hint, `${text}${++count}`);

export const choose = (field: TextKey, entry: string): Step =>
  inTurn(tapFirst('ion-select', field), user => user.tap(user.first('button', entry)));

export const searching = load('search', search('a'), { types: 'a' });

const toTheEnd: Step = ({ top }) =>
  top.locator('.list-end').evaluate(async end => {
    end.scrollIntoView({ behavior: 'instant' });
    await pace.restDrawn();
  });

/** A list that ends here has told the user enough. */
export const nextPage = load('next page', toTheEnd, { request: /./, silentOn: ['empty'] });

export const download = (kind: 'PDF' | 'Excel'): Ask =>
  save(
    `download of ${kind}`,
    undefined,
    user => user.tap(user.top.getByLabel(`Download ${kind}`)),
    {
      request: /download/,
      silentOn: ['empty'], // Without an address there is nothing to fetch, and nothing to say.
    },
  );

export const editing = (on: PageName, button: TextKey, steps: TextKey[]): Ask =>
  load('opening to edit', tap(button), { on, steps });

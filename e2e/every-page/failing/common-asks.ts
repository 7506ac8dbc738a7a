// What many pages ask in the same way.
import type { TextKey } from '../../../src/app/core/texts';
import { inTurn, search, tap, tapFirst, type, type Step } from '../../steps';
import type { PageName } from '../pages/page-classes';
import type { Ask, Asks } from './ask';

export const NOTHING: Asks = { opening: 'asks nothing' };
export const LOADS: Asks = { opening: {} };
export const loadsAnd = (...others: Ask[]): Asks => ({ opening: {}, others });

export const also = ({ others = [], ...asks }: Asks, ...more: Ask[]): Asks => ({
  ...asks,
  others: [...others, ...more],
});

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

/** Types something new each time, for what the shop takes only once. */
export const typeNew =
  (hint: TextKey, text: string): Step =>
  user =>
    user.type(hint, `${text}${++count}`);

export const choose = (field: TextKey, entry: string): Step =>
  inTurn(tapFirst('ion-select', field), user => user.tap(user.first('button', entry)));

/** Who types on hears of trouble later. An alert that is there already would take the key. */
const enter: Step = async ({ page }) => {
  if (await page.locator('input:focus').count()) {
    await page.keyboard.press('Enter');
  }
};

export const searching = load('search', inTurn(search('a'), enter), {
  types: 'a',
  changesRows: true,
});

export const suggestions = (hint: TextKey, text: string, ready?: Step): Ask =>
  load(`suggestions in "${hint}"`, inTurn(type(hint, text), enter), {
    ready,
    types: text,
    silentOn: ['empty', 'failed'],
  });

const toTheEnd: Step = ({ top }) =>
  top.locator('.list-end').evaluate(async end => {
    end.scrollIntoView({ behavior: 'instant' });
    await pace.restDrawn();
  });

/** The next page. A list that ends there has told the user enough. */
export const nextPage = load('next page', toTheEnd, {
  request: /./,
  silentOn: ['empty'],
  changesRows: true,
});

/** A list that is searched and read on. */
export const browsing = (...others: Ask[]): Asks => loadsAnd(searching, nextPage, ...others);

/** The same requests of a list that shows only after `ready`. */
export const after = (ready: Step, ...asks: Ask[]): Ask[] => asks.map(ask => ({ ...ask, ready }));

export const editing = (on: PageName, button: TextKey, steps: TextKey[]): Ask =>
  load('opening to edit', tap(button), { on, steps });

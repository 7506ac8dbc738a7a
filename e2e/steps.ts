// What a user does on the way to a page. Each can be done again and again in one shop.
import type { Business } from '../shop/model/items';
import type { TextKey } from '../src/app/core/texts';
import type { User } from './user';

export type Step = (user: User) => Promise<void>;

export const inTurn =
  (...steps: Step[]): Step =>
  async user => {
    for (const step of steps) {
      await step(user);
    }
  };

export const tap =
  (...buttons: TextKey[]): Step =>
  user =>
    user.tap(...buttons);

export const tapFirst =
  (selector: string, text?: TextKey): Step =>
  user =>
    user.tap(user.first(selector, text && user.say(text)));

/** Taps a card, which says more than its title. */
export const card = (title: TextKey): Step => tapFirst('ion-content button', title);

/** Taps the bar's count of the items that are ticked, which leads to them. */
export const openTicked = tapFirst('ion-header [slot=end] ion-button');

export const type =
  (hint: TextKey, text: string): Step =>
  user =>
    user.type(hint, text);

export const search =
  (text: string): Step =>
  user =>
    user.search(text);

export const menu =
  (row: TextKey): Step =>
  user =>
    user.menu(row);

/** The list of the page's first `select-field`, and an entry of that list. */
export const openChoices = tapFirst('select-field > button');
export const takeChoice =
  (text?: string): Step =>
  user =>
    user.tap(user.first('list-frame button', text));

/** Takes an entry that isn't chosen already. */
export const takeOther: Step = user =>
  user.tap(user.first('list-frame button:not([aria-current=true])'));

export const openStockList = tapFirst('stock-field .square');

export const chooseCustomer = (name = 'Priya Nair'): Step =>
  inTurn(openChoices, search(name), takeChoice(name));

/** Leads to the items of a new document. */
export const toItems = inTurn(chooseCustomer(), tap('Items'));

/** Leaves one invoice in the list, of which something is still to be paid. */
export const findUnpaid =
  (business: Business): Step =>
  user => {
    const { documents, payments } = user.shop;
    const sales = documents.list(business, 'sale');
    return user.search(sales.find(of => !of.isCancelled && payments.due(of) > 1000)?.number ?? '');
  };

export const chooseRun: Step = async user => {
  await user.tap(user.first('[aria-haspopup]'));
  await user.tap(user.first('[role=radio]', 'Showroom count'), 'Ok');
};

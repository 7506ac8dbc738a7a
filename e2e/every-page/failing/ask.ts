import type { Shop } from '../../../shop/model/shop';
import type { TextKey } from '../../../src/app/core/texts';
import type { PageName } from '../pages/page-classes';
import type { Step } from '../pages/steps';
import type { Kind } from './troubles';

/** One thing that a page asks of the shop, and how its user brings that about. */
export interface Ask {
  name: string;
  /** Where it begins, if not on the page itself. */
  on?: PageName | 'home';
  /** What is done there first, while the shop is well. */
  ready?: Step;
  /** What leads up to `send` each time, with the shop still well. */
  lead?: Step;
  send: Step;
  /** What `send` itself types. It can be typed again on the spot, whatever the page shows by then. */
  types?: string;
  /** Other rows come, and the fields of those before go with them. */
  changesRows?: true;
  /** By method and address. Without it, all requests that follow `send` meet the trouble. */
  request?: RegExp;
  /** A success changes the shop or the form, so it can't be repeated from the same place. */
  isSave?: true;
  /** A "success" alone is not enough for this save: it needs what comes with it. */
  bringsData?: true;
  /** After a failed save, before the next try. */
  clearUp?: Step;
  /** Buttons that lead to further steps of the page, where more of the answer is shown. */
  steps?: TextKey[];
  /** Of these the user is to hear nothing. */
  silentOn?: Kind[];
  /** A report keeps its panel in the step behind this button, and says nothing before that. */
  panelBehind?: TextKey;
  /** To a report an unknown response is an answer without data. */
  isUnknownEmpty?: true;
  /** An item that lacks its parts is of no use here. */
  needsParts?: true;
  hasNoTimeLimit?: true;
}

/** All that a page asks. */
export interface Asks {
  /** What the shop needs for it, beyond its seed. */
  given?: (shop: Shop) => void;
  /** What it loads as it is opened by its way: `{}` where there is nothing to add to that. */
  opening: Partial<Ask> | 'asks nothing';
  others?: Ask[];
}

import type { Shop } from '../../../shop/model/shop';
import type { TextKey } from '../../../src/app/core/texts';
import type { Step } from '../../steps';
import type { PageName } from '../pages/page-classes';
import type { Kind } from './troubles';

/** Something that a page asks of the shop, and how its user brings that about. */
export interface Ask {
  name: string;
  /** The page where the request begins, if not this one. */
  on?: PageName | 'home';
  /** The steps there before the first request, while the shop is well. */
  ready?: Step;
  /** The steps before each `send`, with the shop still well. */
  lead?: Step;
  send: Step;
  /** What `send` itself types. It can be typed again on the spot, whatever the page shows by then. */
  types?: string;
  /** The request brings other rows, and the fields of those before go with them. */
  changesRows?: true;
  /** The request, by method and address. Without it, all that follow `send` meet the trouble. */
  request?: RegExp;
  /** A success changes the shop or the form, so `send` can't be repeated from the same place. */
  isSave?: true;
  /** A "success" alone is not enough for this save: it needs what comes with it. */
  bringsData?: true;
  /** A second save like the first does no harm: a login, a file, a photograph without an item. */
  isHarmless?: true;
  /** The steps between a failed save and the next try. */
  clearUp?: Step;
  /** Buttons that lead to further steps of the page, where more of the answer is shown. */
  steps?: TextKey[];
  /** Troubles of which the user is to hear nothing. */
  silentOn?: Kind[];
  /** A report keeps its panel in the step behind this button, and says nothing before that. */
  panelBehind?: TextKey;
  /** An unknown response is an answer without data, as to a report. */
  isUnknownEmpty?: true;
  /** An item that lacks its parts is of no use here. */
  needsParts?: true;
  hasNoTimeLimit?: true;
}

/** All that a page asks. */
export interface Asks {
  /** Gives the shop what the page needs beyond the seed. */
  given?: (shop: Shop) => void;
  /** The request on opening the page by its way: `{}` where there is nothing to add to that. */
  opening: Partial<Ask> | 'asks nothing';
  others?: Ask[];
}

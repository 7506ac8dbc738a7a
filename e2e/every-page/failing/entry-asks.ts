// What the forms ask by which stock is entered.
import type { TextKey } from '../../../src/app/core/texts';
import { inTurn, openChoices, tap, tapFirst, type, type Step } from '../../steps';
import type { PageName } from '../pages/page-classes';
import type { Ask, Asks } from './ask';
import { editing, load, save, suggestions, typeNew } from './common-asks';

/**
 * The way from the last step of a three-step form back to its first. The packet form has four
 * steps and adds a third tap.
 */
const BACK: TextKey[] = ['Previous', 'Previous'];
const next = tap('Next');

/** `filled` leads to the last step, which has the images. */
function form(
  list: PageName,
  filled: Step,
  steps: TextKey[],
  price: TextKey,
  ...more: Ask[]
): Asks {
  // One tap fewer than the whole way back stops at the second step, where the price is: three taps
  // become two, from step 4 to step 2.
  const [, ...toPrices] = steps;
  // Changes the price, then taps Next as often as Previous, since Update is in the last step. The
  // counter is added to the digits, so 1250 becomes 12507 at a count of 7.
  const edit = inTurn(
    tap('Edit', ...toPrices),
    typeNew(price, '1250'),
    ...toPrices.map(() => next),
  );
  // None of these saves names a `request`, so each POST after `send` meets the trouble.
  return {
    opening: 'asks nothing',
    others: [
      save('saving', filled, tap('Save', 'Yes')),
      save('uploading', filled, tap('Gallery', 'Use photo'), {
        bringsData: true,
        isHarmless: true,
        clearUp: tapFirst('.failed + button'),
      }),
      editing(list, 'Edit', steps),
      save('saving a change', edit, tap('Update', 'Yes'), { on: list }),
      ...more,
    ],
  };
}

/**
 * Two taps on Next end in the third step.
 */
const newPiece = inTurn(
  type('Ex. Ring, Bangle', 'Brooch'),
  type('Ex. Gold, Silver', 'Gold'),
  type('Gross weight', '9'),
  type('Net weight', '8.50'),
  next,
  type('Selling price', '125000'),
  next,
);

/**
 * The first suggestions belong to the step the form opens with; the others need `newPiece` to
 * reach theirs.
 */
export const pieceForm = form(
  'ActiveStockPage',
  newPiece,
  BACK,
  'Selling price',
  suggestions('Ex. ABC Jewellers', 'a'),
  suggestions('Ex. Diamond, Ruby', 'a', newPiece),
  load('lots', openChoices, { ready: newPiece, hasNoTimeLimit: true }),
);

const newSilver = inTurn(
  type('Design No.', 'SD-103'),
  next,
  type('Ex. 2 for earring set', '3'),
  type('Selling Price', '2500'),
  next,
);

/**
 * The design number is typed for two asks. `/getDesignData/` keeps the second to the look-up of
 * the design.
 */
export const silverForm = form(
  'ActiveSilverStockPage',
  newSilver,
  BACK,
  'Selling Price',
  suggestions('Design No.', 'SD'),
  load('design', type('Design No.', 'SD-103'), {
    needsParts: true,
    request: /getDesignData/,
    silentOn: ['empty', 'failed'],
    steps: ['Next'],
  }),
);

/**
 * Stops at the third of four steps, so that `certified` can go on from there.
 */
const toGrades = inTurn(
  type('Ex. Diamond, Ruby', 'Diamond'),
  type('Lot Pcs', '2'),
  type('Lot Weight', '3'),
  next,
  type('Selling price total', '100'),
  next,
);
const certified = inTurn(toGrades, tapFirst('[value=certified]'));

/**
 * Saves without tapping `certified`; only the last three suggestions need that.
 */
export const packetForm = form(
  'ActiveGemsStockPage',
  inTurn(toGrades, next),
  [...BACK, 'Previous'],
  'Selling price total',
  suggestions('Ex. ABC Gems Ltd.', 'a'),
  suggestions('Ex. GIA, IGI', 'i', certified),
  suggestions('Fluorescence', 'n', certified),
  suggestions('Treatment', 'e', certified),
);

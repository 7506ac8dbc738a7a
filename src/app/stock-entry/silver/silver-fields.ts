/*
 * Describes, as data, the fields for entering a silver item and the stones set in it. Names and
 * texts come first, then quantities and prices, whose hooks hand the values to the functions of
 * silver-quantities. These change the same values object in place, so one typed figure moves the
 * others. What happens to the design's number is left to hooks that the caller passes in.
 */
import type { SilverStone } from '../../api/silver/forms';
import type { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import type { TextKey } from '../../core/texts';
import { wholePieces } from '../../core/values/numbers';
import type { EntrySteps, EntryTexts } from '../entry-kind';
import {
  GRAMS,
  MONEY,
  namesFrom,
  type FieldRows,
  type NameField,
  type Words,
} from '../fields/entry-field';
import { JEWELS_TITLES, nameFields, REMARKS, SIZE, STONE, STONE_WEIGHT } from '../jewels-fields';
import type { SilverValues } from './silver-draft';
import {
  calculateWithUint,
  COST,
  GROSS,
  NET,
  onBlurInput_TotalPcs,
  SELLING,
  unitChosen,
  type Pair,
} from './silver-quantities';

export const SILVER_ENTRY: EntryTexts = {
  ...JEWELS_TITLES,
  steps: ['BASIC INFO', 'QUANTITY & PRICE', 'STONE & IMAGES'],
  question: 'Are you sure that you want to cancel form?',
};

type Worded = Words<SilverValues>;

/** The field for one, whose caption ends in the price unit, beside the field for all. */
function pairOf(
  pair: Pair,
  figures: typeof GRAMS | typeof MONEY,
  each: [caption: TextKey, hint: Worded],
  total: [caption: Worded, hint: Worded],
): FieldRows<SilverValues>[number] {
  // `from` chooses both the name of the field and the figure that counts. With 4 pieces, 2.5 typed
  // for one gross weight makes a total of 10, and 10 typed as the total makes 2.5 for one.
  const field = (from: keyof Pair, caption: Worded, hint: Worded) => ({
    ...figures,
    name: pair[from],
    caption,
    hint,
    // Pass on the constant itself, never a copy: `calculateWithUint` compares `pair` with GROSS by
    // identity to decide whether prices by weight must follow.
    entered: (values: SilverValues) => {
      calculateWithUint(values, pair, from);
    },
  });
  return [
    field('each', ({ price_unit }, say) => `${say(each[0])}/${price_unit}`, each[1]),
    field('total', ...total),
  ];
}

/**
 * Codes and labour have no `entered` hook, as no other figure is worked out from them. The unit
 * has one because it changes what a price is multiplied by: at 40 each, 10 pieces of 25 g together
 * cost 400 by `pcs` and 1000 by `gwt`.
 */
const QUANTITY_AND_PRICE: FieldRows<SilverValues> = [
  [
    {
      name: 'pcs',
      caption: 'Total Pcs.',
      hint: 'Ex. 2 for earring set',
      kind: 'whole',
      star: true,
      entered: onBlurInput_TotalPcs,
    },
  ],
  [
    { name: 'cost_code', caption: 'Cost Code', hint: 'Cost Code', isCode: true },
    { name: 'selling_code', caption: 'Selling Code', hint: 'Selling Code', isCode: true },
  ],
  pairOf(
    GROSS,
    GRAMS,
    ['Gross Weight', ({ price_unit }) => `Gwt./${price_unit}`],
    ['Total Gwt.', 'Total Gwt.'],
  ),
  pairOf(
    NET,
    GRAMS,
    ['Net Weight', ({ price_unit }) => `Nwt./${price_unit}`],
    [(_, say) => `${say('Total')}\u00a0${say('Nwt.')}`, 'Total Nwt.'],
  ),
  [
    {
      name: 'price_unit',
      hint: 'Select Price Unit',
      kind: 'choice',
      options: [
        { value: 'pcs', text: 'Price According To PCS' },
        { value: 'gwt', text: 'Price According To G.Wt.' },
      ],
      entered: unitChosen,
    },
  ],
  pairOf(COST, MONEY, ['Cost Price', 'Cost Price'], ['Total Cost Price', 'Total Price']),
  pairOf(
    SELLING,
    MONEY,
    ['Selling Price', 'Selling Price'],
    ['Total Selling Price', 'Total Selling Price'],
  ),
  [{ name: 'labor', caption: 'Labor', hint: 'Labor', ...MONEY }],
  [
    {
      name: 'labor_remark',
      caption: 'Labor Remarks',
      hint: 'Setting charges',
      kind: 'long',
      isUnlimited: true,
    },
  ],
];

/** The fields of a silver item. `design` is told what the user does with the design's number. */
export function silverFields(
  api: SilverApiServiceProvider,
  design: Pick<NameField<SilverValues>, 'written' | 'picked' | 'matched'>,
): EntrySteps<SilverValues> {
  // Spread last, so the caller's hooks win over any of the same name from `namesFrom`.
  const designs = { ...namesFrom(api)(api.getDesignNoList), ...design };
  const names = [
    {
      name: 'design_no',
      caption: 'Design No.',
      hint: 'Design No.',
      star: true,
      isCode: true,
      ...designs,
    } as const,
    ...nameFields(api),
  ];
  return [
    [
      ...names.map(field => [{ ...field, offersAtOnce: true, showsSpinner: true }]),
      [SIZE],
      [REMARKS],
    ],
    QUANTITY_AND_PRICE,
  ];
}

/** The number 0 is what leaving the pieces writes; a typed "0" counts. */
const star = ({ stone, wt, psc }: SilverStone) => [stone, wt, psc].some(Boolean);

export const stoneFields = (api: SilverApiServiceProvider): FieldRows<SilverStone> => [
  [{ ...STONE, ...namesFrom(api)(api.getStonesList), showsSpinner: true, star }],
  [
    { ...STONE_WEIGHT, star },
    {
      name: 'psc',
      caption: 'Number of piece',
      hint: 'Number of piece',
      kind: 'whole',
      // Stays a number, unlike the item's own `pcs`, which is stored as text. As the text "0" it
      // would be truthy, and `star` would mark a row whose pieces were merely visited.
      left: row => {
        row.psc = wholePieces(row.psc);
      },
    },
  ],
];

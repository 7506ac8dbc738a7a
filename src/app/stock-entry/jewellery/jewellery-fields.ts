/*
 * Describes the inputs for a piece of jewellery and for the rows of stones and gems lots set in
 * it. jewelleryFields gives the rows of the first two steps; the layouts for stones and lots stand
 * apart, since they are bound to a row and not to the values of the piece. There, `star` and
 * `isLocked` can be functions of the row, so the marks follow what has been entered so far.
 */
import type { NamedStone } from '../../api/jewellery/forms';
import type { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { EntrySteps, EntryTexts } from '../entry-kind';
import { GRAMS, MONEY, namesFrom, type FieldRows } from '../fields/entry-field';
import { JEWELS_TITLES, nameFields, REMARKS, SIZE, STONE, STONE_WEIGHT } from '../jewels-fields';
import type { JewelleryValues } from './jewellery-draft';
import { validationGemsStoneWt, type GemsLotRow } from './lots';

export const JEWELLERY_ENTRY: EntryTexts = {
  ...JEWELS_TITLES,
  steps: ['BASIC INFO', 'PRICE & CERTIFICATE', 'STONE & IMAGES'],
  question: 'Are your sure you want to cancel form.',
};

/**
 * A list of rows, not a single field, so that it can be spread into the step or replaced by an
 * empty list.
 */
const BARCODE: FieldRows<JewelleryValues> = [
  [{ name: 'barcode', caption: 'Barcode', hint: 'Barcode', star: true, scans: true, isCode: true }],
];

/** The fields of a piece. Only a shop that brings its own barcodes is asked for one. */
export function jewelleryFields(
  api: ApiServiceProvider,
  hasOwnBarcodes: boolean,
): EntrySteps<JewelleryValues> {
  const labs = namesFrom(api)(api.getCetificatesList);
  // The name fields come as a flat list, and wrapping them puts each on a row of its own.
  return [
    [
      [{ name: 'design_no', caption: 'Design No.', hint: 'Design no.', isCode: true }],
      ...(hasOwnBarcodes ? BARCODE : []),
      ...nameFields(api).map(field => [field]),
      [
        { name: 'gross_wt', caption: 'Gross Weight', hint: 'Gross weight', star: true, ...GRAMS },
        { name: 'net_wt', caption: 'Net Weight', hint: 'Net weight', ...GRAMS },
      ],
      [
        SIZE,
        { name: 'no_of_pcs', caption: 'No. Of Pcs', hint: 'Ex. 2 for earring set', kind: 'whole' },
      ],
      [REMARKS],
    ],
    [
      [
        { name: 'cost_price', caption: 'Cost Price', hint: 'Cost Price', ...MONEY },
        { name: 'cost_code', caption: 'Cost Code', hint: 'Cost code', isCode: true },
      ],
      [
        {
          name: 'selling_price',
          caption: 'Selling Price',
          hint: 'Selling price',
          star: true,
          ...MONEY,
        },
        { name: 'selling_code', caption: 'Selling Code', hint: 'Selling code', isCode: true },
      ],
      [{ name: 'labor', caption: 'Labor', hint: 'Labor', ...MONEY }],
      [
        { name: 'certificate_type', caption: 'Certificate Lab', hint: 'Ex. GIA IGI', ...labs },
        {
          name: 'certificate_no',
          caption: 'Certificate No.',
          hint: 'Certificate no.',
          isCode: true,
        },
      ],
      [
        {
          name: 'certificate_des',
          caption: 'Certificate Description',
          hint: 'Ex. Florescence, treatment, clarity etc.',
          kind: 'long',
        },
      ],
    ],
  ];
}

/**
 * Shared by stones and lots, which both keep their pieces under `psc`.
 */
const PIECES = { name: 'psc', caption: 'Pcs', hint: 'Number of psc', kind: 'whole' } as const;

/**
 * Compares with the empty text alone, so a 0 counts as a quantity: a weight of '' with '0' pieces
 * gives true.
 */
export const hasQuantity = ({ wt, psc }: NamedStone | GemsLotRow) => wt !== '' || psc !== '';

/**
 * Either field asks for the other: a weight puts a star on the stone's name, and a name puts one
 * on the weight. `star` stands after the spread so that it wins over one from the shared field.
 */
export const stoneFields = (api: ApiServiceProvider): FieldRows<NamedStone> => [
  [{ ...STONE, ...namesFrom(api)(api.getStonesList), star: hasQuantity }],
  [{ ...STONE_WEIGHT, star: row => hasQuantity(row) || row.stone !== '' }, PIECES],
];

/**
 * Weight and pieces wait for a lot, whose stock sets the limit for the weight.
 */
const isLocked = ({ lot }: GemsLotRow) => !lot;

/**
 * `left` brings a weight down to what the lot can give: with 2.5 carats in stock, '3' becomes
 * '2.5'.
 */
export const LOT_FIELDS: FieldRows<GemsLotRow> = [
  [
    {
      ...STONE_WEIGHT,
      isLocked,
      // Unlike for a stone, a chosen lot is enough for the star, or pieces without one.
      star: ({ lot, psc }) => Boolean(lot) || psc !== '',
      left: validationGemsStoneWt,
    },
    { ...PIECES, isLocked },
  ],
];

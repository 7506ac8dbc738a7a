/*
 * Lays out, as plain data, the inputs with which a packet of gems is entered. A step is a list of
 * rows and a row a list of fields, and the `name` of a field is the key under which its text lies
 * in the packet's values or in a certificate. packetFields fills the first two of the four steps
 * titled in PACKET_ENTRY, while certificationFields gives the rows for grades and certificates.
 * Choices come from the api service passed in. The price and weight fields also carry an `entered`
 * callback, through which packet-prices rewrites the fields that depend on them.
 */
import type { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { isBlank } from '../../core/values/records';
import type { EntrySteps, EntryTexts } from '../entry-kind';
import { MONEY, namesFrom, type FieldRows } from '../fields/entry-field';
import type { Certificate } from './certificates';
import type { PacketValues } from './packet-draft';
import { calulateTotalPrice, COST, SELLING, weighed, type Price } from './packet-prices';

export const PACKET_ENTRY: EntryTexts = {
  addTitle: 'ADD NEW PACKET STOCK',
  editTitle: 'UPDATE PACKET STOCK',
  steps: ['BASIC INFO', 'PRICE INFO', 'CERTIFICATION INFO', 'IMAGES'],
  question: 'Are your sure you want to cancel form.',
};

/** A field of a price. An emptied one leaves the other as it is. */
const priced = (price: Price, field: keyof Price) => ({
  ...MONEY,
  name: price[field],
  // The callback reads the entered text back out of `values`, so the new text has to be stored
  // there before this runs.
  entered: (values: PacketValues) => {
    // The calculation takes a blank for 0. Without this check, clearing the price for a carat
    // would overwrite a known total with 0.
    if (!isBlank(values[price[field]])) {
      // With a weight of 2, entering 100 for a carat makes the total 200, and entering 300 as the
      // total makes the price for a carat 150.
      calulateTotalPrice(values, price, field);
    }
  },
});

/**
 * A constant, since no field here needs a list from the api. The two codes are plain texts and
 * take no part in the calculation.
 */
const PRICE_INFO: FieldRows<PacketValues> = [
  [
    { ...priced(COST, 'each'), caption: 'Cost Price/Cts', hint: 'Cost price' },
    { name: 'cost_code', caption: 'Cost Code', hint: 'Cost code', isCode: true },
  ],
  [{ ...priced(COST, 'total'), caption: 'Cost Total', hint: 'Cost price total' }],
  [
    { ...priced(SELLING, 'each'), caption: 'Selling Price/Cts', hint: 'Selling price' },
    { name: 'selling_code', caption: 'Selling Code', hint: 'Selling code', isCode: true },
  ],
  [
    {
      ...priced(SELLING, 'total'),
      caption: 'Selling Price Total',
      hint: 'Selling price total',
    },
  ],
  [{ name: 'description', caption: 'Description', hint: 'Gems description if any', kind: 'long' }],
];

/**
 * The weight uses `weighed` directly, without the blank check of the prices. At 50 for a carat, a
 * weight of 3 makes the total 150, and an emptied weight counts as 0 and makes it 0. If just a
 * total is known, an emptied weight changes nothing, as there is no division by 0.
 */
export function packetFields(api: GemsApiServiceProvider): EntrySteps<PacketValues> {
  // The list methods below are handed over as bare references, which carry no `this`; the service
  // itself goes in here, once.
  const named = namesFrom(api);
  return [
    [
      [
        {
          name: 'stone_name',
          caption: 'Stone',
          hint: 'Ex. Diamond, Ruby',
          star: true,
          ...named(api.getStoneList),
        },
      ],
      [{ name: 'lot_no', caption: 'Lot No.', hint: 'Lot No', isCode: true }],
      [
        {
          name: 'supplier_name',
          caption: 'Supplier',
          hint: 'Ex. ABC Gems Ltd.',
          ...named(api.getSupplierList),
        },
      ],
      [
        {
          name: 'shape_name',
          caption: 'Shape',
          hint: 'Ex. Pear, Round',
          ...named(api.getShapeList),
        },
      ],
      [
        {
          name: 'size_name',
          caption: 'Size',
          hint: 'Height, width and depth',
          ...named(api.getSizeList),
        },
      ],
      [{ name: 'pcs', caption: 'Pieces', hint: 'Lot Pcs', kind: 'whole' }],
      [
        {
          name: 'wt',
          caption: 'Weight',
          hint: 'Lot Weight',
          kind: 'decimal',
          unit: 'Cts',
          star: true,
          entered: weighed,
        },
      ],
    ],
    PRICE_INFO,
  ];
}

interface CertificationFields {
  /** The grades of a packet without certificates. */
  own: FieldRows<PacketValues>;
  /** What a certificate's card always shows, and what it can hide. */
  card: FieldRows<Certificate>;
  more: FieldRows<Certificate>;
}

/**
 * Builds both sets of rows from the same four grades, as a packet without certificates and a
 * certificate use the same names for them.
 */
export function certificationFields(api: GemsApiServiceProvider): CertificationFields {
  const named = namesFrom(api);
  // `as const` keeps the names as literal types and gives each of the four variables its own type.
  // With plain strings they would not fit the rows of either record.
  const [cut, color, quality, origin] = [
    {
      name: 'cut_name',
      caption: 'Cut',
      hint: 'Ex. Checker, Asscher Cut',
      ...named(api.getCutList),
    },
    { name: 'color_name', caption: 'Color', hint: 'Ex. Light, Dark', ...named(api.getColorList) },
    {
      name: 'quality_name',
      caption: 'Quality',
      hint: 'Ex. Top, A++',
      ...named(api.getQualityList),
    },
    { name: 'origin_name', caption: 'Origin', hint: 'Stone Origin', ...named(api.getOriginList) },
  ] as const;
  // The grade objects are shared between `own` and `more`, so a change made to one in place would
  // show in both. That is why origin is copied before it gets another hint.
  return {
    own: [[cut], [color], [quality], [origin]],
    card: [
      [
        {
          name: 'lab_name',
          caption: 'Lab',
          hint: 'Ex. GIA, IGI',
          star: true,
          ...named(api.getLabList),
        },
        {
          name: 'cert_no',
          caption: 'Certificate No.',
          hint: 'Cetificate No.',
          star: true,
          isCode: true,
        },
      ],
    ],
    more: [
      [cut, color],
      [quality, { ...origin, hint: 'Stone origin' }],
      [
        {
          name: 'fluorescence_name',
          caption: 'Fluorescence',
          hint: 'Fluorescence',
          ...named(api.getFluorescenceList),
        },
        {
          name: 'treatment_name',
          caption: 'Treatment',
          hint: 'Treatment',
          ...named(api.getTreatmentList),
        },
      ],
      [
        {
          name: 'description',
          caption: 'Description',
          hint: 'Certificate Description',
          kind: 'long',
        },
      ],
    ],
  };
}

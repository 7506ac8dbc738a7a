/*
 * Writes quotations for the three businesses, to be shown on top of those from the played past.
 * Lines come from goods in stock, from silver designs and from two unusual gem packets, and are
 * dealt out to customers through Lately, which also dates them. For a large shop, another function
 * writes quotations and designs in bulk; openShop calls it first, so that the ones for show stay
 * the latest.
 */
import type { DocumentLine } from '../model/documents';
import type { Business, Item } from '../model/items';
import type { Shop } from '../model/shop';
import { inParts, regular, type Deal, type Lately } from './lately';
import type { OldStock } from './old-stock';

/**
 * Keyed by numbers that addSilver gives by row, so moving rows in its table moves these remarks to
 * other designs.
 */
const DESIGN_REMARKS = {
  'SD-101': 'The bells are tied on by hand. Allow three weeks for more than twenty pairs.',
  'SD-124': 'Also made with a box clasp and a safety chain.',
};

/** More than a page of quotations in each business, with one of every sort on top. */
export function addQuotations(lately: Lately, old: OldStock): void {
  const { shop, deals } = lately;
  for (const [number, remarks] of Object.entries(DESIGN_REMARKS)) {
    shop.designs.withNumber(number).design.remarks = remarks;
  }
  const inStock = (items: Item[]) =>
    lately.lines(items.filter(item => shop.goods.has(item, 'stock')).slice(0, 24), 2);
  const offers: [Business, DocumentLine[]][] = [
    ['jewellery', inStock(shop.jewellery.all)],
    ['silver', shop.designs.all.map((design, n) => deals.ofDesign(design, 4 + (n % 5) * 2))],
    ['gems', [...lately.lines(rarePackets(shop, old), 1), ...inStock(shop.gems.all)]],
  ];
  for (const [business, lines] of offers) {
    // Twenty-two lines in pairs make eleven quotations, which with the three below is fourteen.
    const plain = inParts(lines.slice(0, 22), 2).map((some, n): Deal => ({
      customer: regular(n),
      lines: some,
    }));
    // The first of the last three is the one for Yash Patel, which is then cancelled. Entries
    // added at the end of the list would shift this choice.
    const [cancelled] = lately
      .series(business, 'quotation', [
        ...plain,
        { customer: 'Yash Patel', lines: lines.slice(4, 5) },
        {
          customer: 'Amelia Clarke',
          lines: lines.slice(2, 4),
          remarks: 'Prices hold for thirty days. Shipping to London is included.',
        },
        {
          customer: 'Sunita Choudhary',
          lines: lines.slice(0, 12),
          remarks: 'For the wedding in December. The family will choose next week.',
        },
      ])
      .slice(-3);
    if (cancelled) {
      lately.cancel(cancelled);
    }
  }
}

/** Two thousand quotations of jewellery and as many designs, to measure with. */
export function addManyQuotations(lately: Lately): void {
  const { designs, jewellery, newId } = lately.shop;
  const pieces = inParts(lately.lines(jewellery.all.slice(0, 2000), 1), 1);
  lately.series(
    'jewellery',
    'quotation',
    pieces.map((lines, n) => ({ customer: regular(n), lines })),
  );
  // With 24 designs, 84 copies make 2,016. The inner design is copied as well, or the remarks that
  // addQuotations sets later would show on the copies too.
  const models = designs.all;
  designs.putOldest(
    Array.from({ length: Math.ceil(2000 / models.length) }, () => models)
      .flat()
      .map((model, n) => ({
        ...model,
        id: newId(),
        number: `SD-${1001 + n}`,
        barcode: String(89031001 + n),
        design: { ...model.design },
      })),
  );
}

/** A stone that two laboratories have seen, and a parcel of which little is known. */
function rarePackets({ gems, masters, newId }: Shop, old: OldStock): Item[] {
  // The copy has its own list of certificates, so the one added here does not reach G1076.
  const ruby = old.like(gems.withNumber('G1076'));
  ruby.certificates.push({
    id: newId(),
    cert_no: '6104427719',
    description: null,
    attributes: masters.attributes({ lab: 'IGI', color: 'Pigeon Blood', treatment: 'Heated' }),
  });
  const parcel = old.like(gems.withNumber('G1075'));
  // The attributes are still shared with G1075, so they are replaced and not changed in place.
  parcel.attributes = { ...parcel.attributes, size: undefined, cut: undefined, quality: undefined };
  return [ruby, parcel];
}

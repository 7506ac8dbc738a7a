/*
 * Turns a table of sixty designs into jewellery for the shop, each item with stones, prices,
 * photographs and a certificate where one is due. The values of an item build on each other: the
 * alloy and the varied net weight, together with the stones, give the cost, the cost gives the
 * selling price, and both prices give the codes on the tag. The finished item is put among the
 * shop's jewellery and then handed to arrive with its quantity. Rows are used more than once when
 * the count is larger than the table, as with the 122 or 5,000 pieces that openShop asks for.
 */
import { ONE_PIECE } from '../model/quantity';
import type { Shop } from '../model/shop';
import { arrive, photographs, stonesOf, subCategoryOf } from './arrivals';
import { codeOf, costOf, tagged } from './prices';
import { arrivals, table } from './table';

/** Weights are of the metal, in grams; stones have pieces and carats. */
const JEWELLERY = table(
  ['category', 'kind', 'alloy', 'net_wt', 'size', 'stones'],
  `
  Ring        | Solitaire        | 18K White  | 3.42  | 14     | Diamond 1 0.72
  Earrings    | Jhumka           | 22K Yellow | 18.65 |        | Ruby 12 1.8, Pearl 24 6.2
  Necklace    | Choker           | 22K Yellow | 46.2  | 16 in  | Emerald 21 9.45, Pearl 64 18.4
  Ring        | Halo             | 18K Rose   | 4.1   | 12     | Pink Sapphire 1 1.15, Diamond 18 0.28
  Pendant     | Heart            | 18K Rose   | 2.35  |        | Diamond 22 0.31
  Bangle      | Kada             | 22K Yellow | 31.4  | 2.6    |
  Earrings    | Studs            | 18K White  | 2.6   |        | Diamond 2 1.02
  Chain       | Rope             | 22K Yellow | 16.3  | 20 in  |
  Bracelet    | Tennis           | 18K White  | 11.8  | 7 in   | Diamond 46 3.22
  Ring        | Three Stone      | 950 White  | 6.15  | 15     | Blue Sapphire 1 1.64, Diamond 2 0.5
  Mangalsutra | Classic          | 22K Yellow | 12.9  | 24 in  | Onyx 96 14.5, Diamond 9 0.18
  Pendant     | Drop             | 18K Yellow | 3.05  |        | Emerald 1 1.88, Diamond 14 0.21
  Earrings    | Drops            | 18K Yellow | 5.2   |        | Emerald 2 2.4, Diamond 28 0.42
  Ring        | Cocktail         | 18K Yellow | 8.9   | 16     | Tanzanite 1 4.35, Diamond 32 0.64
  Necklace    | Pendant Necklace | 18K Rose   | 7.6   | 18 in  | Ruby 1 1.42, Diamond 20 0.3
  Bangle      | Gemset           | 22K Yellow | 24.75 | 2.4    | Ruby 18 2.7, Diamond 36 0.9
  Chain       | Figaro           | 22K Yellow | 21.1  | 22 in  |
  Ring        | Band             | 950 White  | 5.8   | 20     |
  Earrings    | Hoops            | 18K Rose   | 4.45  |        | Diamond 40 0.48
  Pendant     | Halo             | 18K White  | 2.9   |        | Blue Sapphire 1 1.3, Diamond 16 0.24
  Nose Pin    | Floral           | 18K Yellow | 0.42  |        | Diamond 7 0.11
  Necklace    | Collar           | 22K Yellow | 58.3  | 15 in  | Polki 38 12.6, Pearl 42 10.8
  Ring        | Solitaire        | 18K Yellow | 3.7   | 13     | Ruby 1 1.24
  Bracelet    | Charm            | 18K Rose   | 8.25  | 7 in   | Diamond 12 0.2
  Earrings    | Chandbali        | 22K Yellow | 22.4  |        | Polki 26 5.9, Emerald 18 2.2
  Pendant     | Heart            | 18K White  | 2.1   |        | Ruby 1 0.94, Diamond 18 0.22
  Ring        | Halo             | 18K White  | 4.35  | 11     | Emerald 1 1.42, Diamond 20 0.34
  Bangle      | Kada             | 22K Yellow | 28.6  | 2.8    |
  Chain       | Box              | 18K White  | 9.4   | 18 in  |
  Earrings    | Studs            | 18K Yellow | 3.15  |        | Pearl 2 8.6
  Necklace    | Strand           | 18K White  | 6.3   | 18 in  | Pearl 51 92.4
  Ring        | Eternity         | 18K White  | 3.95  | 13     | Diamond 21 1.47
  Pendant     | Drop             | 18K Rose   | 2.75  |        | Morganite 1 2.36, Diamond 12 0.16
  Earrings    | Drops            | 18K White  | 6.1   |        | Blue Sapphire 2 3.1, Diamond 34 0.58
  Bracelet    | Tennis           | 18K Yellow | 12.6  | 6.5 in | Emerald 38 5.7
  Ring        | Cocktail         | 18K White  | 9.3   | 15     | Aquamarine 1 6.2, Diamond 26 0.52
  Mangalsutra | Modern           | 18K Yellow | 7.4   | 20 in  | Onyx 42 6.1, Diamond 15 0.35
  Earrings    | Jhumka           | 22K Yellow | 15.9  |        | Emerald 10 1.5, Pearl 20 5.1
  Bangle      | Gemset           | 18K White  | 19.2  | 2.6    | Diamond 58 2.9
  Ring        | Band             | 22K Yellow | 6.6   | 19     |
  Pendant     | Halo             | 18K Yellow | 3.3   |        | Yellow Sapphire 1 1.76, Diamond 18 0.27
  Chain       | Rope             | 18K Rose   | 10.7  | 18 in  |
  Earrings    | Hoops            | 22K Yellow | 8.8   |        |
  Necklace    | Choker           | 22K Yellow | 39.5  | 14 in  | Ruby 24 7.2, Polki 30 8.8
  Ring        | Solitaire        | 950 White  | 4.9   | 12     | Diamond 1 1.01
  Nose Pin    | Solitaire        | 18K White  | 0.36  |        | Diamond 1 0.09
  Bracelet    | Bangle Bracelet  | 18K Rose   | 13.1  | 7 in   | Diamond 24 0.72
  Earrings    | Studs            | 18K Rose   | 2.85  |        | Ruby 2 1.3, Diamond 20 0.26
  Ring        | Three Stone      | 18K Yellow | 4.75  | 14     | Emerald 1 1.1, Diamond 2 0.44
  Pendant     | Drop             | 18K White  | 2.6   |        | Pearl 1 7.9, Diamond 9 0.15
  Bangle      | Kada             | 18K Rose   | 22.9  | 2.4    | Diamond 14 0.35
  Necklace    | Pendant Necklace | 18K White  | 6.9   | 17 in  | Diamond 32 1.12
  Ring        | Eternity         | 18K Rose   | 3.6   | 12     | Ruby 22 1.54
  Earrings    | Chandbali        | 22K Yellow | 19.8  |        | Ruby 20 2.6, Pearl 32 7.4
  Chain       | Figaro           | 22K Yellow | 18.2  | 20 in  |
  Ring        | Cocktail         | 18K Yellow | 10.4  | 17     | Opal 1 5.1, Diamond 24 0.48
  Pendant     | Heart            | 22K Yellow | 4.2   |        |
  Earrings    | Drops            | 18K Rose   | 5.6   |        | Morganite 2 4.2, Diamond 30 0.4
  Bracelet    | Tennis           | 18K White  | 10.9  | 7 in   | Blue Sapphire 42 4.62
  Ring        | Halo             | 18K Yellow | 4.5   | 13     | Ruby 1 1.36, Diamond 18 0.3
`,
);

/**
 * Taken in turn by the running number, so with four names J1001 and J1005 share a supplier.
 */
const WORKSHOPS = ['Kundan Workshop', 'Surat Setting House', 'Thrissur Gold Works', 'Zaveri & Co.'];

/**
 * The running number n counts over the whole run, not within a round, which keeps numbers and
 * barcodes unique. Numbers start at J1001 because OldStock counts down from J999, and its barcodes
 * count down from 89019999, so a much larger count would run into those.
 */
export function addJewellery(shop: Shop, count: number): void {
  const { jewellery, masters, newId } = shop;
  arrivals(JEWELLERY, count).forEach(({ row, round }, n) => {
    // The alloy is purity and colour in one cell: "18K White" gives "18K" and "White". The purity
    // must be a key of the metal prices in costOf, or the metal counts as costing nothing.
    const [purity = '', metal_color = ''] = row.alloy.split(' ');
    // Only the purity tells the metal: 950 is platinum, and whatever else the table holds is gold.
    const metal = purity === '950' ? 'Platinum' : 'Gold';
    const stones = stonesOf(shop, row.stones);
    // Pieces of the same design are never quite the same.
    const net_wt = Number((Number(row.net_wt) * (1 + (round % 7) * 0.013)).toFixed(2));
    // Carats of all stones together, 0 for a plain piece. Five carats are a gram, so the first
    // ring, in its unvaried weight, has a gross weight of 3.42 + 0.72 / 5 = 3.564 g.
    const carats = stones.reduce((sum, { wt }) => sum + wt, 0);
    const names = stones.map(({ stone }) => masters.name(stone) ?? '');
    // Names and stones are matched by position, so both lists must keep the same order. The name
    // is what costOf looks the carat price up by; a stone without a known name is reckoned at
    // 5,000 a carat.
    const named = stones.map(({ pcs, wt }, i) => ({ name: names[i] ?? '', pcs, wt }));
    // Uses the varied and rounded weight, so that the price agrees with the weight shown. For 3.42
    // g of 18K with one diamond of 0.72 ct, the metal comes to 21,062 and the stone to 62,000 *
    // 0.72 * 2.6 = 116,064, which costOf rounds to 137,150.
    const cost_price = costOf(purity, net_wt, named);
    // The margin is added to the rounded cost and the result is rounded again to a multiple of 50:
    // 137,150 * 1.28 = 175,552 becomes 175,550.
    const selling_price = tagged(cost_price * 1.28);
    // The first stone counts as the main one; a plain piece has none, hence the optional access
    // further down.
    const lead = stones[0];
    // Only a main stone that is a single one of at least one carat is certified. A diamond of 1.01
    // ct qualifies, one of 0.72 ct does not, and neither do studs with two diamonds of 1.02 ct
    // together. The empty string also makes the certificate's number and description null below.
    const certificate = lead?.pcs === 1 && lead.wt >= 1 ? 'GIA' : '';
    // Here the metal is its colour, such as Rose, and not Gold or Platinum as in the attributes.
    const look = { category: row.category, kind: row.kind, metal: metal_color, stones: names };
    const item = jewellery.put({
      business: 'jewellery',
      id: newId(),
      number: `J${1001 + n}`,
      barcode: String(89010001 + n),
      attributes: masters.attributes({
        category: row.category,
        sub_category: subCategoryOf(row),
        metal,
        metal_color,
        metal_purity: purity,
        supplier: WORKSHOPS[n % WORKSHOPS.length],
        certificate_type: certificate,
      }),
      gallery: photographs(shop, `${row.kind} ${row.category}`, look, n),
      stones,
      stock: {
        design_no: `D-${JEWELLERY.indexOf(row) + 1}`,
        gross_wt: Number((net_wt + carats / 5).toFixed(3)),
        net_wt,
        selling_price,
        selling_code: codeOf(selling_price),
        cost_price,
        cost_code: codeOf(cost_price),
        remarks: null,
        size: row.size || null,
        no_of_pcs: row.category === 'Earrings' ? 2 : 1,
        labor: tagged(net_wt * 650),
        certificate_no: certificate ? String(2185400117 + n * 7919) : null,
        certificate_des: certificate ? `${names[0] ?? ''}, ${lead?.wt ?? 0} ct` : null,
      },
    });
    // An item of jewellery arrives as one piece, even a pair of earrings whose no_of_pcs is 2.
    arrive(shop, item, ONE_PIECE, n, count);
  });
}

/*
 * Adds silver in two steps: first the designs from the table, then items made after them, which
 * take over their weights, prices, attributes and photographs. The designs must exist first, since
 * an item refers to its design and copies its figures. An item adds a size and a number of pieces,
 * from which its total weights and amounts follow. Unlike the jewellery table, this one gives
 * gross weights, so the net weight is found by taking the stones off.
 */
import type { SilverDesign } from '../model/items';
import { money } from '../model/money';
import { pieces } from '../model/quantity';
import type { Shop } from '../model/shop';
import { arrive, photographs, stonesOf, subCategoryOf } from './arrivals';
import { codeOf } from './prices';
import { arrivals, table } from './table';

/** The designs. Weights are of one piece, in grams; it is priced by the piece or the gross gram. */
const DESIGNS = table(
  ['category', 'kind', 'finish', 'wt', 'price', 'per', 'sizes', 'stones'],
  `
  Anklet   | Ghungroo         | Oxidised | 38.5 | 142  | gwt | 9 in, 10 in, 10.5 in |
  Ring     | Stackable        | Polished | 2.1  | 690  | pcs | 12, 14, 16           |
  Earrings | Jhumka           | Oxidised | 14.2 | 2450 | pcs |                      | Pearl 16 3.2
  Bangle   | Kada             | Polished | 42.6 | 138  | gwt | 2.4, 2.6             |
  Pendant  | Drop             | Rhodium  | 4.3  | 1890 | pcs |                      | Amethyst 1 2.4
  Chain    | Rope             | Polished | 18.4 | 131  | gwt | 18 in, 20 in, 22 in  |
  Ring     | Cocktail         | Oxidised | 7.6  | 2150 | pcs | 15, 17               | Turquoise 1 5.6
  Bracelet | Cuff             | Polished | 28.9 | 146  | gwt |                      |
  Earrings | Studs            | Rhodium  | 1.9  | 1150 | pcs |                      | Cubic Zirconia 2 1.6
  Necklace | Collar           | Oxidised | 64.8 | 152  | gwt | 16 in                | Garnet 9 6.3
  Toe Ring | Pair             | Polished | 3.2  | 420  | pcs |                      |
  Pendant  | Halo             | Rhodium  | 3.6  | 2290 | pcs |                      | Blue Topaz 1 2.9, Cubic Zirconia 16 0.8
  Earrings | Drops            | Polished | 5.1  | 1680 | pcs |                      | Moonstone 2 4.4
  Bangle   | Gemset           | Rhodium  | 22.4 | 4350 | pcs | 2.4, 2.6             | Cubic Zirconia 48 3.6
  Ring     | Solitaire        | Rhodium  | 2.8  | 1490 | pcs | 11, 13, 15           | Cubic Zirconia 1 1.5
  Anklet   | Chain            | Polished | 16.7 | 136  | gwt | 9.5 in, 10 in        |
  Bracelet | Charm            | Polished | 12.3 | 2980 | pcs | 7 in                 |
  Earrings | Hoops            | Polished | 6.4  | 1240 | pcs |                      |
  Chain    | Figaro           | Polished | 24.1 | 129  | gwt | 20 in, 24 in         |
  Necklace | Pendant Necklace | Rhodium  | 9.2  | 3650 | pcs | 18 in                | Amethyst 1 3.8
  Ring     | Band             | Oxidised | 5.4  | 158  | gwt | 18, 20               |
  Pendant  | Heart            | Polished | 3.1  | 980  | pcs |                      |
  Earrings | Chandbali        | Oxidised | 17.8 | 3150 | pcs |                      | Garnet 12 3.1
  Bracelet | Tennis           | Rhodium  | 13.6 | 4890 | pcs | 7 in                 | Cubic Zirconia 44 6.2
`,
);

/**
 * Gone through in turn as items are made. A higher round moves the start along by one: n = 3 gives
 * 8 pieces in round 0 and 1 piece in round 1.
 */
const QUANTITIES = [6, 12, 4, 8, 1, 10, 3, 24, 2, 5];

/** Adds designs, then items that are made after them, in their sizes. */
export function addSilver(shop: Shop, count: number): void {
  // The rows are numbered from SD-101 in table order, which the remarks in the quotations rely on.
  const designs = DESIGNS.map((row, n) => addDesign(shop, row, n));
  // All designs come in their first size, then those that have a second one, and so on.
  const sizes = [0, 1, 2].flatMap(n =>
    designs.flatMap(({ design, sizes }) => sizes.slice(n, n + 1).map(size => ({ design, size }))),
  );
  // The list has 38 entries: 24 first sizes, 10 second and 4 third. A higher count uses entries
  // again, with other quantities.
  arrivals(sizes, count).forEach(({ row: { design, size }, round }, n) => {
    // Attributes and gallery are the same objects as the design's, so a change in place would show
    // on both. The stones are copied below, because they need ids of their own.
    const { attributes, gallery, stones } = design;
    const { gwt, nwt, price_unit, selling_per_unit, cost_per_unit, remarks } = design.design;
    const pcs = QUANTITIES[(n + round) % QUANTITIES.length] ?? 1;
    // Turns the weights of one piece into those of the lot; wt is the gross weight and nwt the net
    // one.
    const quantity = pieces(pcs, gwt, nwt);
    // What the price is multiplied by. Six anklets of 38.5 g at 142 a gram come to 231 * 142 =
    // 32,802, while six rings at 690 apiece come to 4,140 whatever they weigh.
    const units = price_unit === 'gwt' ? quantity.wt : pcs;
    const item = shop.silver.put({
      business: 'silver',
      id: shop.newId(),
      number: `S${1001 + n}`,
      barcode: String(89020001 + n),
      attributes,
      gallery,
      stones: stones.map(stone => ({ ...stone, id: shop.newId() })),
      design,
      stock: {
        pcs,
        gw_per_pcs: gwt,
        nw_per_pcs: nwt,
        total_gw: quantity.wt,
        total_nw: quantity.nwt,
        price_unit,
        selling_per_unit,
        selling_total: money(selling_per_unit * units),
        cost_per_unit,
        cost_total: money((cost_per_unit ?? 0) * units),
        selling_code: codeOf(selling_per_unit),
        cost_code: codeOf(cost_per_unit ?? 0),
        labor: null,
        labor_remarks: null,
        size,
        remarks,
      },
    });
    // The whole lot arrives, with its pieces and weights, and not one piece as with jewellery.
    arrive(shop, item, quantity, n, count);
  });
}

/**
 * Makes one design and returns it with its sizes as a list, which addSilver needs to spread the
 * items over them. The design itself keeps the sizes as one text.
 */
function addDesign(shop: Shop, row: (typeof DESIGNS)[number], n: number) {
  const { designs, masters, newId } = shop;
  const stones = stonesOf(shop, row.stones);
  // Cells of the table are text, so weight and price are made numbers before anything is reckoned
  // with them.
  const gwt = Number(row.wt);
  const selling_per_unit = Number(row.price);
  // Names for the photographs only; the cost is taken from the selling price, not from the stones.
  const names = stones.map(({ stone }) => masters.name(stone) ?? '');
  const look = { category: row.category, kind: row.kind, metal: row.finish, stones: names };
  // The net weight is the gross weight less a gram for five carats: earrings of 14.2 g with 3.2 ct
  // of pearls have 14.2 - 0.64 = 13.56 g. The cost is 70% of the selling price in whole units, so
  // 142 gives 99. Both are per piece or per gram, as price_unit says.
  const design: SilverDesign = designs.put({
    id: newId(),
    number: `SD-${101 + n}`,
    barcode: String(89030001 + n),
    attributes: masters.attributes({
      category: row.category,
      sub_category: subCategoryOf(row),
      metal: 'Silver',
      metal_color: row.finish,
      metal_purity: '925',
      supplier: ['Rajkot Silver Guild', 'Agra Filigree Works'][n % 2],
    }),
    gallery: photographs(shop, `${row.kind} ${row.category}, silver`, look, n),
    stones,
    design: {
      pcs: 1,
      gwt,
      nwt: Number((gwt - stones.reduce((sum, { wt }) => sum + wt, 0) / 5).toFixed(3)),
      price_unit: row.per === 'gwt' ? 'gwt' : 'pcs',
      selling_per_unit,
      cost_per_unit: Math.round(selling_per_unit * 0.7),
      selling_code: codeOf(selling_per_unit),
      size: row.sizes || null,
      remarks: null,
    },
  });
  // An empty cell splits into one empty text, which becomes null. A design without sizes so still
  // yields one entry, and with it items; an empty list would leave it with none.
  return { design, sizes: row.sizes.split(', ').map(size => size || null) };
}

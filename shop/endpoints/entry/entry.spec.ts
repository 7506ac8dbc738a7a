/*
 * Tests the entry of stock through the app's own form builders and drafts, so that what the app
 * posts and what the shop reads are checked against each other. A test posts a form, then looks at
 * the answer and at the shop's own state, which the `running` fixture hands over. The helpers post
 * a new piece, or open an item and post it back with some changes. Several tests build on their
 * own earlier steps, so the order of the saves within them matters.
 */
import type { CloudImage } from '../../../src/app/api/company/records';
import type { GemsAnswers } from '../../../src/app/api/gems/answers';
import { stockForm as packetForm } from '../../../src/app/api/gems/forms';
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import {
  stockForm as pieceForm,
  type LotStone,
  type NamedStone,
} from '../../../src/app/api/jewellery/forms';
import type { SuggestionAnswer } from '../../../src/app/api/records';
import type { Values } from '../../../src/app/api/request-fields';
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import { stockForm as silverForm } from '../../../src/app/api/silver/forms';
import { PacketDraft } from '../../../src/app/stock-entry/gems/packet-draft';
import { JewelleryDraft } from '../../../src/app/stock-entry/jewellery/jewellery-draft';
import { SilverDraft } from '../../../src/app/stock-entry/silver/silver-draft';
import type { Item } from '../../model/items';
import type { Shop } from '../../model/shop';
import { expect, lend, test, type App } from '../../testing';

const [PIECES, SILVER, PACKETS] = [
  '/jewellery_stock/add.json',
  '/sj/add.json',
  '/gems_stock/add/Stock.json',
];
const RING = { category_name: 'Ring', metal_name: 'Gold', gross_wt: 5, selling_price: 900 };

/**
 * `values` are spread over `RING`, so a test can spoil one field of a form that is otherwise
 * complete, or add an `id` to change a stored piece.
 */
const savePiece = (app: App, values: Values, stones: NamedStone[] = [], lots: LotStone[] = []) =>
  app.post(PIECES, pieceForm({ ...RING, ...values }, stones, lots));
/**
 * Takes the first of the list, so it relies on the shop putting a new item in front.
 */
const newest = <T>({ all: [item] }: { all: T[] }): T => item as T;
/**
 * What is still in stock, as pieces and weight; goods that were lent or set in a piece are not in
 * it.
 */
const left = ({ goods }: Shop, item: Item) => {
  const { pcs, wt } = goods.at(item, 'stock');
  return [pcs, wt];
};

/** Opens an item as the app does, and posts it with these changes. */
async function update(app: App, item: Item, changes: Values = {}) {
  // The images are posted beside the draft's fields. `changes` come last, so that they win over
  // both.
  const closing = { gallery_ids: item.gallery, ...changes };
  if (item.business === 'jewellery') {
    const draft = new JewelleryDraft();
    draft.takeIn(await app.get(PIECES, { stock_no: item.number }));
    const { item_stonesArray: stones, item_gemsstonesArray: lots } = draft;
    return app.post(PIECES, pieceForm({ ...draft.posted(), ...closing }, stones, lots));
  }
  if (item.business === 'silver') {
    const draft = new SilverDraft();
    draft.takeIn(await app.get(SILVER, { stock_no: item.number }));
    return app.post(SILVER, silverForm({ ...draft.posted(), ...closing }, draft.item_stonesArray));
  }
  // What is left is a packet, which is opened by its id and not by its number. Its certificates
  // are posted as rows of their own.
  const draft = new PacketDraft();
  draft.takeIn(await app.get(PACKETS, { id: item.id }));
  return app.post(PACKETS, packetForm({ ...draft.posted(), ...closing }, draft.postedCertificates));
}

test('no item of the shop is changed by being opened and updated', async ({
  app,
  running: { shop },
}) => {
  const items = [...shop.jewellery.all, ...shop.silver.all, ...shop.gems.all];
  // The clone is needed because an update may change the same objects in place, and `before` would
  // change with them. The length of the history shows a movement of goods even where the item
  // itself looks the same.
  const state = () => structuredClone(items.map(item => [item, shop.goods.history(item).length]));
  const before = state();
  for (const item of items) {
    expect(await update(app, item)).toEqual({
      response: 'success',
      message: `${item.number} is updated.`,
    });
  }
  expect(state()).toEqual(before);
});

test('a lot is lighter by what a piece holds of it, and gets back what is taken out', async ({
  app,
  running: { shop },
}) => {
  await app.post(PACKETS, packetForm({ stone_name: 'Ruby', pcs: 10, wt: 2.5 }, []));
  const lot = newest(shop.gems);
  // The piece takes the full 2.5 carats but just 4 of the 10 pieces. The lot is expected at [0, 0]
  // all the same: without weight, no pieces are left either.
  const row = { lot_id: lot.id, wt: 2.5, psc: 4 };
  // This row goes first, yet the piece ends up with the pearl and the ruby alone, so a blank row
  // makes no stone.
  const blank = { stone: '', wt: '', psc: '' };
  expect(
    (await savePiece(app, {}, [blank, { stone: 'Pearl', wt: 1, psc: '' }], [row])).message,
  ).toBe('J1123 is added to the stock.');
  const piece = newest(shop.jewellery);
  const [pearl, ruby] = piece.stones.map(({ id }) => id);
  expect([left(shop, piece), left(shop, lot)]).toEqual([
    [1, 0],
    [0, 0],
  ]);

  // The piece has used the lot up, and only the piece is still offered it.
  const offered = (id: number | '') =>
    app.get<SuggestionAnswer>('/jewellery_stock/gemsStockList.json', {
      q: lot.number,
      update_jewellery_stock_id: id,
    });
  expect((await offered('')).results).toEqual([]);
  // With the piece's id, the 2.5 carats that it holds itself count as on offer again; otherwise
  // its own form could not show the lot.
  expect((await offered(piece.id)).results).toMatchObject([{ stone: 'Ruby', stock_wt: 2.5 }]);
  const stored = await app.get<JewelleryAnswers['getStockDataByIdForUpdate']>(PIECES, {
    stock_no: 'J1123',
  });
  expect(stored.jewellery_stones?.[1]).toMatchObject({
    Stone: { stone: 'Ruby' },
    GemsStock: { stock_wt: 2.5 },
  });

  // The ruby's id makes this a change of the stored stone, not a second one. The lot is counted
  // from its full 10 pieces and 2.5 carats: 10 - 7 = 3 and 2.5 - 1.2 = 1.3.
  await savePiece(app, { id: piece.id }, [], [{ ...row, id: ruby, wt: 1.2, psc: 7 }]);
  expect(left(shop, lot)).toEqual([3, 1.3]);
  // A stone leaves a piece by being named here, not by being left out: no save since the first has
  // sent the pearl, and it stays.
  await savePiece(app, { id: piece.id, removed_jewellery_stock_ids: ruby });
  expect([left(shop, lot), piece.stones.map(({ id }) => id)]).toEqual([[10, 2.5], [pearl]]);
});

test('a refused piece is told all that is wrong, and leaves no trace', async ({
  app,
  running: { shop },
}) => {
  // Two lots with more than a carat in stock, so that 0.5 of one can be had while 999 of the other
  // can't.
  const [some, other] = shop.gems.all.filter(lot => shop.goods.at(lot, 'stock').wt > 1) as [
    Item,
    Item,
  ];
  const state = () => [
    shop.jewellery.all.length,
    left(shop, some),
    shop.goods.history(some).length,
  ];
  const before = state();
  const { barcode } = shop.silver.withNumber('S1076');
  const wrong = {
    metal_name: ' ',
    gross_wt: '1.2.3',
    labor: -1,
    no_of_pcs: 1.5,
    barcode,
    gallery_ids: 0.5,
  };
  // The faults come in the order in which the form is checked. '1.2.3' gives one fault and not a
  // second about its size, as comparisons with NaN are false. The stone gives two: its id is
  // unknown and its name is blank.
  expect((await savePiece(app, wrong, [{ id: 1, stone: '', wt: 1, psc: '' }])).errors).toEqual([
    'Barcode belongs to S1076.',
    'An image is not known.',
    'Metal is required.',
    'Gross Weight is not a number.',
    'No. Of Pcs must be a whole number.',
    "Labor can't be below 0.",
    'A stone is not one of this item.',
    'Stone is required.',
  ]);
  const lots = [
    { lot_id: some.id, wt: 0.5, psc: '' },
    { lot_id: other.id, wt: 999, psc: '' },
  ];
  // Just the second lot is at fault, but the first must not be drawn on either; `state` at the end
  // checks that.
  expect((await savePiece(app, {}, [], lots)).errors).toEqual([
    `Sku No ${other.number} has not that many carats or pieces.`,
  ]);
  // The id is that of a packet, so it is not found among the pieces.
  expect((await savePiece(app, { id: some.id })).errors).toEqual(['This item is not known.']);
  expect(state()).toEqual(before);
});

test('silver of an unknown design makes that design, and is corrected by the difference', async ({
  app,
  running: { shop },
}) => {
  const values = {
    design_no: 'Leaf-1',
    metal_name: 'Silver',
    category_name: 'Pendant',
    gw_per_pcs: 2,
    total_gw: 12,
  };
  expect((await app.post(SILVER, silverForm({ ...values, pcs: 0 }, []))).errors).toEqual([
    'Total Pcs. must be above 0.',
  ]);
  await app.post(
    SILVER,
    silverForm({ ...values, pcs: 6, labor_remark: 'Polish' }, [{ stone: 'Onyx', wt: 1, psc: 2 }]),
  );
  const item = newest(shop.silver);
  expect(item.stock.labor_remarks).toBe('Polish');
  // The design is found in spite of the capitals, and keeps the spelling with which it was
  // entered.
  expect(
    await app.get<SilverAnswers['getStockDataByDesing_no']>('/design/getDesignData.json', {
      design_no: 'LEAF-1',
    }),
  ).toMatchObject({
    design_data: {
      Design: { design_no: 'Leaf-1', gwt: 2 },
      Category: { category_name: 'Pendant' },
    },
    design_gems: [{ DesignStone: { pcs: 2, wt: 1 }, Stone: { stone: 'Onyx' } }],
  });

  // Of 6 pieces and 12 grams, 2 pieces and 4 grams stay in stock.
  lend(shop, item, { pcs: 4, wt: 8, nwt: 0 });
  // 3 pieces would be fewer than the 4 that are out, so the whole form is refused.
  expect((await update(app, item, { pcs: 3, category_name: 'Ring' })).errors).toEqual([
    `${item.number}: more than that has gone out already.`,
  ]);
  expect(item.stock.pcs).toBe(6);
  await update(app, item, { pcs: 5, total_gw: 15, category_name: 'Ring' });
  // The total goes from 6 to 5 pieces and from 12 to 15 grams. Less the 4 pieces and 8 grams lent,
  // that leaves 1 and 7.
  expect(left(shop, item)).toEqual([1, 7]);
  // The new category is the item's alone; the design that it was made with keeps its own.
  expect([item, item.design].map(one => shop.masters.name(one?.attributes.category))).toEqual([
    'Ring',
    'Pendant',
  ]);
});

test("the posted certificates replace a packet's own", async ({ app, running: { shop } }) => {
  const packet = shop.gems.all.find(
    ({ certificates }) => certificates[1]?.cert_no === '6402210872',
  );
  const draft = new PacketDraft();
  const open = () => app.get<GemsAnswers['getStockDataByIdForUpdate']>(PACKETS, { id: packet?.id });
  draft.takeIn(await open());
  const [, second] = draft.item_CertificateArray;
  const [blank] = new PacketDraft().item_CertificateArray;
  if (!second || !blank) {
    throw new Error('The shop has no packet with two certificates.');
  }
  const save = (...rows: (typeof blank)[]) => app.post(PACKETS, packetForm(draft.posted(), rows));
  // A certificate number is enough to make the row count as filled, so the lab is missed.
  expect((await save({ ...blank, cert_no: '7' })).errors).toEqual(['Lab is required.']);
  // The packet's first certificate is not sent and so is dropped, the second keeps its id, and the
  // blank row is skipped. `toMatchObject` also compares the length of an array, so a leftover
  // would fail the test.
  await save(second, blank, { ...blank, cert_no: '7', lab_name: 'igi' });
  expect((await open()).cert_data?.map(({ CertificateDetail }) => CertificateDetail)).toMatchObject(
    [
      { id: second.id, lab_name: 'HRD', fluorescence_name: 'Medium Blue' },
      { cert_no: '7', lab_name: 'IGI' },
    ],
  );
});

test("the gallery lists an item's images first, in their order and in every search", async ({
  app,
  running: { shop },
}) => {
  const previous_checked = shop.jewellery.withNumber('J1122').gallery;
  for (const search_value of ['', 'anklet']) {
    const path = '/gallery/gallerySelectionRecords.json';
    const { data = [] } = await app.get<{ data?: CloudImage[] }>(path, {
      search_value,
      previous_checked,
    });
    // More than the two checked images must come back, or their place in front would prove
    // nothing.
    expect(data.length).toBeGreaterThan(2);
    expect(data.slice(0, 2).map(({ Gallery }) => Gallery.id)).toEqual(previous_checked);
  }
});

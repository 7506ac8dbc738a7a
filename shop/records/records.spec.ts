/*
 * Checks that records follow the goods when some are lent to a customer. One shop serves the whole
 * test and each loan changes it, so the order of steps matters: the ring is read before and after
 * its loan, and the other items are lent before their records are read.
 */
import { ONE_PIECE } from '../model/quantity';
import { openShop } from '../seed/open';
import { expect, lend, test } from '../testing';
import { gemsRecord } from './gems';
import { jewelleryRecord, jewelleryStones } from './jewellery';
import { designRecord, silverRecord, silverWithThumbs } from './silver';
import { STATUS_LABELS } from './status';

test('records tell where the goods are now', () => {
  // A fixed day keeps the outcome independent of when the test runs.
  const shop = openShop({ today: '2024-03-05' });
  const source = { shop, address: '/api' };
  const ring = shop.jewellery.withNumber('J1122');
  expect(jewelleryRecord(source, ring).JewelleryStock).toMatchObject({ status: 1, ref_id: null });
  // The id of the approval's line, not of the approval itself, is what `ref_id` must show
  // afterwards.
  const line = lend(shop, ring, ONE_PIECE).lines[0]?.id;
  expect(jewelleryRecord(source, ring)).toMatchObject({
    JewelleryStock: { status: 3, ref_id: line, stock_no: 'J1122', gross_wt: 3.564 },
    Category: { category_name: 'Ring' },
    Metal: { metal_name: 'Gold', alias_name: '18K Gold' },
    image_thumbs: [{ is_no_image: false }, { is_no_image: false }],
  });
  expect(STATUS_LABELS[3]).toBe('Pending');
  // An array in `toMatchObject` must match in length too, so this also proves that the ring has
  // just one row of stones.
  expect(jewelleryStones(source, ring)).toMatchObject([{ Stone: { stone: 'Diamond' } }]);

  const anklets = shop.silver.withNumber('S1076');
  lend(shop, anklets, { pcs: 1, wt: 38.5, nwt: 38.5 });
  // One anklet of 38.5 is gone and 9 * 38.5 = 346.5 remains. The status stays 1 because part of
  // the lot is still in stock, unlike the ring, which went out whole.
  const left = { pcs: 9, gwt: 346.5, nwt: 346.5 };
  expect(silverRecord(source, anklets).SilverStock).toMatchObject({
    status: 1,
    pcs: left.pcs,
    total_gw: left.gwt,
    total_nw: left.nwt,
  });
  expect(silverWithThumbs(source, anklets).SilverStockLog).toEqual(left);

  expect(designRecord(source, shop.designs.withNumber('SD-105'))).toMatchObject({
    Design: { design_no: 'SD-105', price_unit: 'pcs' },
    DesignStone: [{ pcs: 1, wt: 2.4 }],
  });

  // Lending 40 pieces lowers only the `stock_` figures, to 200 pieces and a weight of 2.4 - 0.4 =
  // 2, while `pcs` and `wt` keep the size of the whole packet.
  const diamonds = shop.gems.withNumber('G1077');
  lend(shop, diamonds, { pcs: 40, wt: 0.4, nwt: 0 });
  expect(gemsRecord(source, diamonds).GemsStock).toMatchObject({
    pcs: 240,
    stock_pcs: 200,
    wt: 2.4,
    stock_wt: 2,
  });
});

/*
 * Serves the form with which a piece of jewellery is added or changed: it opens a stored piece,
 * offers the gem lots that can be set in it, and saves it. A save reads the form into a fresh
 * `entered` item while faults are gathered, and the shop's goods move after `refuseFaults` has let
 * it pass. The id in the form decides between a change and an addition, and `stored` carries that
 * choice through to the end.
 */
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import type { SuggestionAnswer } from '../../../src/app/api/records';
import type { Endpoints } from '../../http/ask';
import { pickList } from '../../http/lists';
import type { JewelleryItem } from '../../model/items';
import type { MasterName } from '../../model/masters';
import { ONE_PIECE } from '../../model/quantity';
import { receive, setStones, settable } from '../../model/stocking';
import { jewelleryRecord, jewelleryStones } from '../../records/jewellery';
import { Entered } from './entered';
import { identity, jewelsNames, stonesAfter, store, storedIn } from './items';

export const jewelleryEntry: Endpoints = {
  'GET /jewellery_stock/add.json': (ask): JewelleryAnswers['getStockDataByIdForUpdate'] => {
    const { shop, query, address } = ask;
    const piece = shop.jewellery.withNumber(query.text('stock_no'));
    const record = jewelleryRecord(ask, piece);
    // A piece holds the ids of its masters, while the form shows names; one without a name becomes
    // a blank field.
    const name = (master: MasterName) => shop.masters.name(piece.attributes[master]) ?? '';
    return {
      stock_data: {
        ...record,
        JewelleryStock: {
          ...record.JewelleryStock,
          supplier_name: name('supplier'),
          metal_name: name('metal'),
          metal_color: name('metal_color'),
          metal_purity: name('metal_purity'),
          category_name: name('category'),
          certificate_type: name('certificate_type'),
        },
      },
      // A lot counts with what the piece holds of it, or the form would cut a stored weight down.
      jewellery_stones: jewelleryStones(ask, piece, lot => settable(shop, lot, piece)),
      gallery_data: shop.gallery.images(piece.gallery, address),
    };
  },

  'GET /jewellery_stock/gemsStockList.json': ({ shop, query }): SuggestionAnswer => {
    // For a piece still being added nothing is found here, and the lots then count with their own
    // stock alone.
    const piece = shop.jewellery.find(query.number('update_jewellery_stock_id'));
    const lots = shop.gems.all.map(lot => {
      const { pcs: stock_pcs, wt: stock_wt } = settable(shop, lot, piece);
      const stone = shop.masters.name(lot.attributes.stone) ?? '';
      return { id: lot.id, data_element: lot.number, stone, stock_wt, stock_pcs };
    });
    // Weight decides, not pieces: a lot with weight left and a count of 0 is still offered, one
    // without weight is not.
    return pickList(
      lots.filter(({ stock_wt }) => stock_wt > 0),
      query,
    );
  },

  'POST /jewellery_stock/add.json': ask => {
    const { shop, user } = ask;
    const form = new Entered(ask.form.record('JewelleryStock'));
    const stored = storedIn(shop.jewellery, form);
    const certificate_type = form.sent.text('certificate_type');
    // Built beside the stored piece, which stays as it was until `store` copies these values over
    // it.
    const entered: JewelleryItem = {
      business: 'jewellery',
      ...identity(shop, form, 'jewellery', stored),
      attributes: shop.masters.attributes({ ...jewelsNames(form), certificate_type }),
      stock: stockIn(form),
      stones: stonesAfter(ask, form, 'JewelleryStone', stored?.stones),
    };
    // Has to come before `store`: the helpers above note a fault and go on, so `entered` may hold
    // values that must not be kept.
    form.refuseFaults();
    return store(ask, shop.jewellery, { stored, entered }, piece => {
      // The last two arguments are the new and the former quantity: one piece against one for a
      // change, one against nothing for an addition.
      receive(shop, user, piece, ONE_PIECE, stored && ONE_PIECE);
      // The new stones are handed over separately because a stored piece still has its old ones at
      // this point.
      setStones(shop, user, piece, entered.stones);
    });
  },
};

/**
 * Gross weight and selling price are required; a blank net weight becomes 0. `no_of_pcs` only
 * describes the piece: the stock receives ONE_PIECE whatever is typed there.
 */
const stockIn = (form: Entered): JewelleryItem['stock'] => ({
  design_no: form.text('design_no'),
  gross_wt: form.requiredFigure('gross_wt', 'Gross Weight'),
  net_wt: form.figure('net_wt', 'Net Weight') ?? 0,
  size: form.text('size'),
  no_of_pcs: form.pieces('no_of_pcs', 'No. Of Pcs'),
  remarks: form.text('remarks'),
  cost_price: form.figure('cost_price', 'Cost Price'),
  cost_code: form.text('cost_code'),
  selling_price: form.requiredFigure('selling_price', 'Selling Price'),
  selling_code: form.text('selling_code'),
  labor: form.figure('labor', 'Labor'),
  certificate_no: form.text('certificate_no'),
  certificate_des: form.text('certificate_des'),
});

/*
 * Serves the entry form for silver, which can be filled from a design or from a stored item, and
 * saves what comes back. Both ways of filling it go through `formStock`, with the figures of the
 * design and the attributes of whichever was asked for. A save gathers the faults first, then
 * receives the goods, and last ties the item to the design with the typed number. A number that no
 * design has yet makes a new design out of the item itself.
 */
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import type { SilverFormStock } from '../../../src/app/api/silver/records';
import type { Ask, Endpoints } from '../../http/ask';
import type { SilverDesign, SilverItem } from '../../model/items';
import type { Attributes } from '../../model/masters';
import { Refusal } from '../../model/refusal';
import type { Shop } from '../../model/shop';
import { bought, receive } from '../../model/stocking';
import { categories } from '../../records/attributes';
import { designRecord, silverRecord, silverStones } from '../../records/silver';
import { Entered } from './entered';
import { identity, jewelsNames, nextOf, stonesAfter, store, storedIn } from './items';

export const silverEntry: Endpoints = {
  'GET /design/getDesignData.json': (ask): SilverAnswers['getStockDataByDesing_no'] => {
    // Letter case doesn't matter here: sd-101 finds SD-101.
    const design = designNumbered(ask.shop, ask.query.text('design_no'));
    if (!design) {
      throw new Refusal('This design is not known.');
    }
    // The design stands in for an item: its own attributes fill the form, and its stones come from
    // the same function as an item's, with `SilverStockStone` renamed to `DesignStone`.
    return {
      design_data: formStock(ask, design, design.attributes),
      design_gems: silverStones(ask, design).map(({ SilverStockStone, Stone }) => ({
        DesignStone: SilverStockStone,
        Stone,
      })),
      gallery_data: ask.shop.gallery.images(design.gallery, ask.address),
    };
  },

  'GET /sj/add.json': (ask): SilverAnswers['getStockDataByIdForUpdate'] => {
    const { shop, query, address } = ask;
    const item = shop.silver.withNumber(query.text('stock_no'));
    // Without a design there is no `stock_data`. The metal and the categories are the item's own,
    // as they may differ from those of its design.
    return {
      stock_data: item.design && {
        ...formStock(ask, item.design, item.attributes),
        // All that has come in can be corrected, whatever is left of it.
        SilverStock: { ...silverRecord(ask, item).SilverStock, ...item.stock },
        Supplier: { supplier_name: shop.masters.name(item.attributes.supplier) ?? '' },
      },
      silver_stock_stones: silverStones(ask, item),
      gallery_data: shop.gallery.images(item.gallery, address),
    };
  },

  'POST /sj/add.json': ask => {
    const { shop, user } = ask;
    const form = new Entered(ask.form.record('SilverStock'));
    const stored = storedIn(shop.silver, form);
    // Kept apart from `entered`, since the design is looked up or made only once the goods are
    // received.
    const design_no = form.required('design_no', 'Design No.');
    const entered: SilverItem = {
      business: 'silver',
      ...identity(shop, form, 'silver', stored),
      attributes: shop.masters.attributes(jewelsNames(form)),
      stock: stockIn(form),
      stones: stonesAfter(ask, form, 'SilverStockStone', stored?.stones),
    };
    // Nothing may be received, and no design added, while the form has faults.
    form.refuseFaults();
    return store(ask, shop.silver, { stored, entered }, item => {
      // `stored` still has its former quantity here, because `store` copies the new values after
      // this callback. Copying earlier would make both quantities equal and hide the change.
      receive(shop, user, item, bought(entered), stored && bought(stored));
      // Set on `entered` and not on `item`: for a stored item `store` copies it over with the
      // rest, for a new one the two are the same object. It follows `receive` so that a refused
      // receipt leaves no new design behind.
      entered.design = designNumbered(shop, design_no) ?? addDesign(shop, design_no, entered);
    });
  },
};

/** The design with this number, in whatever case that is written. */
const designNumbered = ({ designs }: Shop, design_no: string) =>
  designs.all.find(({ number }) => number.toLowerCase() === design_no.toLowerCase());

/**
 * Joins the figures of a design with the names behind the given attributes; one without a name
 * becomes a blank field.
 */
function formStock(ask: Ask, design: SilverDesign, attributes: Attributes): SilverFormStock {
  const { masters } = ask.shop;
  return {
    Design: designRecord(ask, design).Design,
    Metal: { metal_name: masters.name(attributes.metal) ?? '' },
    MetalColor: { metal_color: masters.name(attributes.metal_color) ?? '' },
    MetalPurity: { metal_purity: masters.name(attributes.metal_purity) ?? '' },
    ...categories(masters, attributes),
  };
}

function stockIn(form: Entered): SilverItem['stock'] {
  // The result is dropped: this call is there for the faults it may note about the count, and the
  // value itself is read as a quantity below.
  form.pieces('pcs', 'Total Pcs.');
  // Blank weights and selling prices become 0, blank costs stay open. Any price unit other than
  // gwt counts as pcs.
  return {
    pcs: form.quantity('pcs', 'Total Pcs.'),
    cost_code: form.text('cost_code'),
    selling_code: form.text('selling_code'),
    gw_per_pcs: form.figure('gw_per_pcs', 'Gross Weight') ?? 0,
    total_gw: form.figure('total_gw', 'Total Gwt.') ?? 0,
    nw_per_pcs: form.figure('nw_per_pcs', 'Net Weight') ?? 0,
    total_nw: form.figure('total_nw', 'Total Nwt.') ?? 0,
    price_unit: form.text('price_unit') === 'gwt' ? 'gwt' : 'pcs',
    cost_per_unit: form.figure('cost_per_unit', 'Cost Price'),
    cost_total: form.figure('cost_total', 'Total Cost Price'),
    selling_per_unit: form.figure('selling_per_unit', 'Selling Price') ?? 0,
    selling_total: form.figure('selling_total', 'Total Selling Price') ?? 0,
    labor: form.figure('labor', 'Labor'),
    labor_remarks: form.text('labor_remark'),
    size: form.text('size'),
    remarks: form.text('remarks'),
  };
}

/** Every silver item has a design: the first one of a new number lends it its values. */
function addDesign(shop: Shop, number: string, { attributes, gallery, stock, stones }: SilverItem) {
  const { price_unit, selling_per_unit, cost_per_unit, selling_code, size, remarks } = stock;
  // A design describes a single piece: ten pieces of 4.3 each give it a gross weight of 4.3, not
  // 43.
  const weights = { pcs: 1, gwt: stock.gw_per_pcs, nwt: stock.nw_per_pcs };
  // `nextOf` supplies the id and the barcode, and the typed number replaces its SD- number. With
  // SD-120 as the highest so far, the barcode starts at 89029900 + 121 = 89030021. The stones get
  // ids of their own, so that they aren't mistaken for the item's.
  return shop.designs.put({
    ...nextOf(shop, 'designs'),
    number,
    attributes,
    gallery,
    stones: stones.map(stone => ({ ...stone, id: shop.newId() })),
    design: {
      ...weights,
      price_unit,
      selling_per_unit,
      cost_per_unit,
      selling_code,
      size,
      remarks,
    },
  });
}

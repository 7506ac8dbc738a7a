/*
 * Answers the form of a packet of gems and saves what it posts. Opening it turns the stored
 * attributes into names, and saving turns the names back into attributes. On saving, the parts of
 * the form are read through one `Entered`, which gathers the faults; after `refuseFaults` has let
 * the form pass, `store` takes the packet and `receive` gets the goods bought.
 */
import type { GemsAnswers } from '../../../src/app/api/gems/answers';
import type { Ask, Endpoints } from '../../http/ask';
import type { Certificate, GemsItem } from '../../model/items';
import type { Attributes, MasterName, Masters } from '../../model/masters';
import { bought, receive } from '../../model/stocking';
import { gemsRecord } from '../../records/gems';
import { Entered } from './entered';
import { identity, store, storedIn } from './items';

/**
 * Shared by the packet and its certificates. On opening, the packet's grades are answered as
 * records of their own, while those of a certificate are names within its detail.
 */
const GRADES = ['cut', 'color', 'quality', 'origin'] as const;
const OF_PACKET = ['stone', 'supplier', 'shape', 'size'] as const;
const OF_CERTIFICATE = ['lab', ...GRADES, 'fluorescence', 'treatment'] as const;

export const gemsEntry: Endpoints = {
  'GET /gems_stock/add/Stock.json': (ask): GemsAnswers['getStockDataByIdForUpdate'] => {
    const { masters, gallery, gems } = ask.shop;
    const packet = gems.withId(ask.query.number('id'));
    const { GemsStock, Cut, Color, Quality, Origin } = gemsRecord(ask, packet);
    return {
      gems_stock_data: {
        GemsStock: { ...GemsStock, ...namesOf(masters, packet.attributes, OF_PACKET) },
        Cut,
        Color,
        Quality,
        Origin,
      },
      cert_data: packet.certificates.map(({ attributes, ...detail }) => ({
        CertificateDetail: { ...detail, ...namesOf(masters, attributes, OF_CERTIFICATE) },
      })),
      gallery_data: gallery.images(packet.gallery, ask.address),
    };
  },

  'POST /gems_stock/add/Stock.json': ask => {
    const { shop, user } = ask;
    const form = new Entered(ask.form.record('GemsStock'));
    // Looked up first, because `identity`, the certificates and the goods received all depend on
    // whether the packet is new or changed.
    const stored = storedIn(shop.gems, form);
    form.required('stone_name', 'Stone');
    const entered: GemsItem = {
      business: 'gems',
      ...identity(shop, form, 'gems', stored),
      attributes: attributesIn(shop.masters, form, [...OF_PACKET, ...GRADES]),
      stock: stockIn(form),
      certificates: certificatesIn(ask, form, stored),
    };
    // Has to come after the whole packet is read, so that the user hears of its faults together,
    // and before `store`, so that a refused form is not saved.
    form.refuseFaults();
    // For a new packet `stored` is undefined, so `receive` gets no earlier purchase to set against
    // the new one.
    return store(ask, shop.gems, { stored, entered }, packet => {
      receive(shop, user, packet, bought(entered), stored && bought(stored));
    });
  },
};

/** The names of attributes as the form has them: that of the cut is `cut_name`. */
const namesOf = (masters: Masters, attributes: Attributes, which: readonly MasterName[]) =>
  Object.fromEntries(which.map(name => [`${name}_name`, masters.name(attributes[name]) ?? '']));

/**
 * The reverse of `namesOf`: 'cut' is read from the field `cut_name`.
 */
const attributesIn = (masters: Masters, { sent }: Entered, which: readonly MasterName[]) =>
  masters.attributes(Object.fromEntries(which.map(name => [name, sent.text(`${name}_name`)])));

/**
 * A blank cost stays null, while a blank selling price or number of pieces becomes 0. The weight
 * must be at least 0.001: 0.0005 is told to be above 0, and a blank is told just that it is
 * required.
 */
const stockIn = (form: Entered): GemsItem['stock'] => ({
  lot_no: form.text('lot_no'),
  pcs: form.pieces('pcs', 'Pieces') ?? 0,
  wt: form.quantity('wt', 'Weight'),
  cost_price_per_cts: form.figure('cost_price_per_cts', 'Cost Price/Cts'),
  cost_price_total: form.figure('cost_price_total', 'Cost Total'),
  cost_code: form.text('cost_code'),
  selling_price_per_cts: form.figure('selling_price_per_cts', 'Selling Price/Cts') ?? 0,
  selling_price_total: form.figure('selling_price_total', 'Selling Price Total') ?? 0,
  selling_code: form.text('selling_code'),
  description: form.text('description'),
  certification_type:
    form.text('certification_type') === 'certified' ? 'certified' : 'non_certified',
});

/** The packet's certificates from now on: the rows that aren't blank, and no others. */
function certificatesIn(
  { shop, form: sent }: Ask,
  form: Entered,
  stored?: GemsItem,
): Certificate[] {
  // The result replaces the stored list, so a certificate whose row isn't sent is gone after the
  // save. `form.row` shares the set of faults, which is how those of a row reach `refuseFaults`.
  return sent
    .lines('CertificateDetail')
    .filter(line => line.isFilled)
    .map(line => form.row(line))
    .map(row => {
      const id = row.sent.number('id');
      // Undefined for a new packet, so a row with an id is a fault there. An id of 0 marks a new
      // certificate, which gets its own id below.
      const isKnown = stored?.certificates.some(certificate => certificate.id === id);
      row.note(id !== 0 && !isKnown && 'A certificate is not one of this packet.');
      row.required('lab_name', 'Lab');
      return {
        id: id || shop.newId(),
        cert_no: row.required('cert_no', 'Certificate No.'),
        description: row.text('description'),
        attributes: attributesIn(shop.masters, row, OF_CERTIFICATE),
      };
    });
}

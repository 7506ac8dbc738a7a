/*
 * Turns a packet of gems into the record that the app reads. The record for a customer's document
 * is the plain one with a description and, where there is any, what that customer holds on
 * approval. Packets and their certificates share one helper for cut, colour, quality and origin.
 */
import type { CertificateRecord, GemsAttributes, GemsRecord } from '../../src/app/api/gems/records';
import type { Ask } from '../http/ask';
import type { Customer } from '../model/customers';
import type { Certificate, GemsItem } from '../model/items';
import type { Attributes, Masters } from '../model/masters';
import { onApproval } from './on-approval';

/** A packet as the app reads it, with what is in stock now. */
export function gemsRecord(
  { shop, address }: Pick<Ask, 'shop' | 'address'>,
  item: GemsItem,
): GemsRecord {
  const { id, number: sku_no, barcode, attributes, certificates, gallery, stock } = item;
  const { masters } = shop;
  // Only what lies in stock counts here, while `pcs` and `wt` from `stock` stay as they are: with
  // 40 of 240 pieces lent, `pcs` is still 240 and `stock_pcs` is 200.
  const left = shop.goods.at(item, 'stock');
  // `stock` is spread first so that the fields named after it win over any of the same name.
  // `Stone` is present even without a stone, with id 0 and an empty name, whereas `Shape` and
  // `Size` are left out when not set.
  return {
    GemsStock: { ...stock, id, sku_no, barcode, stock_pcs: left.pcs, stock_wt: left.wt },
    Stone: { id: attributes.stone ?? 0, stone: masters.name(attributes.stone) ?? '' },
    ...(attributes.shape && { Shape: { shape: masters.name(attributes.shape) } }),
    ...(attributes.size && { Size: { size: masters.name(attributes.size) } }),
    ...gemsAttributes(masters, attributes),
    certificate_details: certificates.map(certificate => certificateRecord(masters, certificate)),
    gallery_data: shop.gallery.images(gallery, address),
  };
}

/** A packet for a document: with a text for its line, and what the customer has on approval. */
export function gemsForCustomer(
  ask: Pick<Ask, 'shop' | 'address'>,
  item: GemsItem,
  customer: Pick<Customer, 'id'>,
): GemsRecord {
  const record = { ...gemsRecord(ask, item), description: item.stock.description ?? '' };
  // Undefined when the customer holds nothing of this packet; the record then has no memo fields
  // at all.
  const held = onApproval(ask.shop, item, customer);
  // `GemsStock` is spread again because replacing it with the ids alone would drop the stock
  // figures. The ids are approval lines joined with commas. The pieces and weight cover all these
  // lines, but the price is an average in the base currency over those with the same price unit as
  // the first.
  return held
    ? {
        ...record,
        GemsStock: { ...record.GemsStock, memo_issued_item_ids: held.ids },
        memo_pcs: held.quantity.pcs,
        memo_wt: held.quantity.wt,
        memo_price_per_cts: held.price_per_unit,
      }
    : record;
}

function certificateRecord(masters: Masters, certificate: Certificate): CertificateRecord {
  // The attributes are the certificate's own, not the packet's, so the two may differ. `Lab`,
  // `Fluorescence` and `Treatment` keep their keys even when no name is found.
  const { id, cert_no, description, attributes } = certificate;
  return {
    CertificateDetail: { id, cert_no, description },
    ...gemsAttributes(masters, attributes),
    Lab: { lab: masters.name(attributes.lab) },
    Fluorescence: { fluorescence: masters.name(attributes.fluorescence) },
    Treatment: { treatment: masters.name(attributes.treatment) },
  };
}

function gemsAttributes(
  masters: Masters,
  { cut, color, quality, origin }: Attributes,
): GemsAttributes {
  // An attribute that isn't set leaves no key behind, since spreading undefined or 0 adds nothing.
  return {
    ...(cut && { Cut: { cut: masters.name(cut) } }),
    ...(color && { Color: { color: masters.name(color) } }),
    ...(quality && { Quality: { quality: masters.name(quality) } }),
    ...(origin && { Origin: { origin: masters.name(origin) } }),
  };
}

/*
 * Builds the labelled rows that describe a packet of gems and a certificate. Rows made by `orMark`
 * or `perCarat` stay in the list and show `N/A` for null or undefined, while optional rows go
 * through `unlessMissing`. Cut, color, quality and origin are read from the packet only if its
 * `certification_type` is `non_certified`; `certificateFacts` reads the same four from a
 * certificate.
 */
import type { CertificateRecord, GemsRecord } from '../../api/gems/records';
import type { Figure } from '../../api/records';
import type { TextKey } from '../../core/texts';
import { unlessMissing, type Fact } from '../sheet/stock-facts';

export function gemsFacts(packet: GemsRecord): Fact[] {
  const { GemsStock: stock } = packet;
  // The order here is the order of the rows. A `sku_no` of 0 or an empty text becomes `N/A`, but a
  // `stock_pcs` of 0 stays 0, since having none left is a real count.
  return [
    { label: 'Stone Name', value: packet.Stone?.stone },
    { label: 'Lot No.', value: numberOrMark(stock.lot_no) },
    { label: 'SKU No.', value: numberOrMark(stock.sku_no) },
    orMark('Shape', packet.Shape?.shape),
    orMark('Size', packet.Size?.size),
    orMark('Stock Pcs', stock.stock_pcs),
    { ...orMark('Stock Wt', stock.stock_wt), unit: 'Cts.' },
    perCarat('Cost Price', stock.cost_price_per_cts),
    orMark('Cost Code', stock.cost_code),
    perCarat('Selling Price', stock.selling_price_per_cts),
    orMark('Selling Code', stock.selling_code),
    orMark('Purchase Pcs', stock.pcs),
    { ...orMark('Purchase Wt', stock.wt), unit: 'Cts.' },
    ...unlessMissing(
      { label: 'On Approval Pcs', value: packet.memo_pcs },
      { label: 'On Approval Wt', value: packet.memo_wt, unit: 'Cts.' },
      {
        label: 'On Approval Price',
        value: packet.memo_price_per_cts,
        isPrice: true,
        per: 'Cts',
      },
    ),
    orMark('Description', stock.description),
    ...(stock.certification_type === 'non_certified' ? attributes(packet) : []),
  ];
}

export function certificateFacts(certificate: CertificateRecord): Fact[] {
  const { CertificateDetail: detail, Lab, Fluorescence, Treatment } = certificate;
  // The description stands outside `unlessMissing`, so its row is in the list even when the
  // certificate has no `CertificateDetail` and the value is undefined.
  return [
    ...unlessMissing(
      { label: 'Lab:', value: Lab?.lab },
      { label: 'Certificate No:', value: detail?.cert_no },
      { label: 'Cut:', value: certificate.Cut?.cut },
      { label: 'Color:', value: certificate.Color?.color },
      { label: 'Quality:', value: certificate.Quality?.quality },
      { label: 'Origin:', value: certificate.Origin?.origin },
      { label: 'Fluorescence:', value: Fluorescence?.fluorescence },
      { label: 'Treatment:', value: Treatment?.treatment },
    ),
    { label: 'Description:', value: detail?.description },
  ];
}

/** Attributes of a packet without certificates, which would name them. */
const attributes = ({ Cut, Color, Quality, Origin }: GemsRecord): Fact[] => [
  orMark('Cut', Cut?.cut),
  orMark('Color', Color?.color),
  orMark('Quality', Quality?.quality),
  orMark('Origin', Origin?.origin),
];

/**
 * `??` replaces only null and undefined: 0 and an empty text pass through as they are.
 */
const orMark = (label: TextKey, value: Figure | null | undefined): Fact => ({
  label,
  value: value ?? 'N/A',
});

/** A number of the packet, marked if it is blank. */
const numberOrMark = (value: Figure | null) => (value === '' || value === 0 ? 'N/A' : value);

/**
 * A price of 120 gives `per: 'Cts'`; a missing one gives the value `N/A` with `unit: 'Cts'`
 * instead. `isPrice` is set in both cases.
 */
const perCarat = (label: TextKey, value: Figure | null | undefined): Fact => ({
  ...orMark(label, value),
  isPrice: true,
  ...(value === null || value === undefined ? { unit: 'Cts' } : { per: 'Cts' }),
});

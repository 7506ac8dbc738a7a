import type { GemsAnswers } from '../../api/gems/answers';
import type { Id } from '../../api/records';
import type { Values } from '../../api/request-fields';
import type { TextKey } from '../../core/texts';
import { isBlank } from '../../core/values/records';
import type { Draft } from '../entry-kind';
import { failing, textsOf } from '../fields/entered';
import { replaceRows } from '../rows/rows';
import { readCertificateCode } from './certificate-code';
import { certificateFaults, certificateRow, type Certificate } from './certificates';

/** The grades of a packet without certificates; a certified one has them on its certificates. */
const GRADES = ['cut_name', 'color_name', 'quality_name', 'origin_name'] as const;
const CONTROLS = [
  'stone_name',
  'lot_no',
  'supplier_name',
  'shape_name',
  'size_name',
  'pcs',
  'wt',
  'cost_price_per_cts',
  'cost_price_total',
  'cost_code',
  'selling_price_per_cts',
  'selling_price_total',
  'selling_code',
  'description',
  'certification_type',
  ...GRADES,
] as const;

export type PacketValues = Record<(typeof CONTROLS)[number], string>;
export type StoredPacket = GemsAnswers['getStockDataByIdForUpdate'];

/**
 * A packet while it is entered. Its own grades and its certificates both stay, whichever is chosen;
 * only the post leaves the other side out. A stored packet may have neither choice, and keeps both.
 */
export class PacketDraft implements Draft<PacketValues, StoredPacket> {
  readonly addStockForm = textsOf(CONTROLS, { certification_type: 'non_certified' });
  /** The certificates: one at least, be it blank. */
  readonly item_CertificateArray = [certificateRow()];
  stock_id: Id = '';

  get isCertified(): boolean {
    return this.addStockForm.certification_type === 'certified';
  }

  get isNonCertified(): boolean {
    return this.addStockForm.certification_type === 'non_certified';
  }

  get postedCertificates(): readonly Certificate[] {
    return this.isNonCertified ? [] : this.item_CertificateArray;
  }

  faults(step: number): TextKey[] {
    const { stone_name, wt } = this.addStockForm;
    if (step === 1) {
      return failing<TextKey>(
        isBlank(stone_name) && 'Stone name require.',
        isBlank(wt) && 'Lot Weight require.',
      );
    }
    return step === 3 && this.isCertified ? certificateFaults(this.item_CertificateArray) : [];
  }

  takeIn({ gems_stock_data, cert_data = [] }: StoredPacket): void {
    if (!gems_stock_data?.GemsStock.id) {
      return;
    }
    const { GemsStock, Cut, Color, Quality, Origin } = gems_stock_data;
    this.stock_id = GemsStock.id;
    const stored = {
      ...GemsStock,
      cut_name: Cut?.cut,
      color_name: Color?.color,
      quality_name: Quality?.quality,
      origin_name: Origin?.origin,
    };
    Object.assign(this.addStockForm, textsOf(CONTROLS, stored));
    const certificates = cert_data.map(row => certificateRow(row.CertificateDetail));
    replaceRows(this.item_CertificateArray, certificates);
  }

  /**
   * Takes a scanned code into the first certificate, which keeps its id and its treatment. The prices
   * stay as they are.
   */
  takeCode(text: string): void {
    const { certificate, packet } = readCertificateCode(text);
    const [first = certificateRow()] = this.item_CertificateArray;
    this.item_CertificateArray[0] = Object.assign(first, certificate, { moreField: true });
    Object.assign(this.addStockForm, packet, { certification_type: 'certified' });
  }

  posted(): Values {
    const blanked = this.isCertified ? textsOf(GRADES) : {};
    return { ...this.addStockForm, ...blanked, default_gallery_id: '', id: this.stock_id };
  }
}

import type { GemsAnswers } from '../../api/gems/answers';
import type { Id } from '../../api/records';
import type { Values } from '../../api/request-fields';
import type { TextKey } from '../../core/texts';
import { amountOf } from '../../core/values/numbers';
import { isBlank, joined } from '../../core/values/records';
import { type Draft, type PriceText } from '../entry-kind';
import { failing, textsOf } from '../fields/entered';
import type { Say } from '../fields/entry-field';
import { replaceRows } from '../rows/rows';
import { SentRows } from '../rows/sent-rows';
import { readCertificateCode } from './certificate-code';
import { certificateFaults, certificateRow, type Certificate } from './certificates';
import { pricesStored, weighed, type PacketPrices, type Price } from './packet-prices';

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

export type PacketValues = Record<Exclude<(typeof CONTROLS)[number], Price>, string> & PacketPrices;
export type StoredPacket = GemsAnswers['getStockDataByIdForUpdate'];

function valuesOf({ gems_stock_data }: StoredPacket) {
  const packet: Partial<NonNullable<typeof gems_stock_data>> = gems_stock_data ?? {};
  const { GemsStock, Cut, Color, Quality, Origin } = packet;
  return textsOf(CONTROLS, {
    ...GemsStock,
    cut_name: Cut?.cut,
    color_name: Color?.color,
    quality_name: Quality?.quality,
    origin_name: Origin?.origin,
  });
}

const certificatesIn = ({ cert_data = [] }: StoredPacket): Certificate[] =>
  cert_data.map(row => certificateRow(row.CertificateDetail));

/**
 * A packet while it is entered. Its own grades and its certificates both stay, whichever is chosen;
 * only the post leaves the other side out. A stored packet may have neither choice, and keeps both.
 */
export class PacketDraft implements Draft<PacketValues, StoredPacket> {
  readonly addStockForm: PacketValues = {
    ...textsOf(CONTROLS, { certification_type: 'non_certified' }),
    typedTotals: new Set(),
  };
  /** The certificates: one at least, be it blank. */
  readonly item_CertificateArray = [certificateRow()];
  stock_id: Id = '';
  private readonly sent = new SentRows(
    this.item_CertificateArray,
    [],
    (row, other) => row.cert_no === other.cert_no && row.lab_name === other.lab_name,
  );

  get isCertified(): boolean {
    return this.addStockForm.certification_type === 'certified';
  }

  get isNonCertified(): boolean {
    return this.addStockForm.certification_type === 'non_certified';
  }

  get postedCertificates(): readonly Certificate[] {
    return this.isNonCertified ? [] : this.item_CertificateArray;
  }

  summaries(say: Say, price: PriceText): string[] {
    const { stone_name, wt, selling_price_total } = this.addStockForm;
    const labs = this.postedCertificates.map(({ lab_name }) => lab_name);
    return [
      joined(stone_name, wt && `${wt} ${say('Cts')}`),
      price(selling_price_total),
      joined(...labs),
    ];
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

  takeIn(answer: StoredPacket): void {
    const { gems_stock_data } = answer;
    if (!gems_stock_data?.GemsStock.id) {
      return;
    }
    this.stock_id = gems_stock_data.GemsStock.id;
    Object.assign(this.addStockForm, valuesOf(answer));
    pricesStored(this.addStockForm);
    replaceRows(this.item_CertificateArray, certificatesIn(answer));
  }

  written(answer: StoredPacket): unknown {
    return answer.gems_stock_data && [valuesOf(answer), answer.cert_data];
  }

  recognise(answer: StoredPacket): void {
    this.sent.recognise(certificatesIn(answer));
  }

  /** Takes a scanned code into the first certificate, which keeps its id and its treatment. */
  takeCode(text: string): void {
    const { certificate, packet } = readCertificateCode(text);
    const { wt } = this.addStockForm;
    const [first = certificateRow()] = this.item_CertificateArray;
    this.item_CertificateArray[0] = Object.assign(first, certificate, { moreField: true });
    Object.assign(this.addStockForm, packet, { certification_type: 'certified' });
    if (packet.wt && amountOf(packet.wt) !== amountOf(wt)) {
      weighed(this.addStockForm);
    }
  }

  posted(): Values {
    this.sent.keep();
    const blanked = this.isCertified ? textsOf(GRADES) : {};
    const entered = textsOf(CONTROLS, this.addStockForm);
    return { ...entered, ...blanked, default_gallery_id: '', id: this.stock_id };
  }
}

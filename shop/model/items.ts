import type { CertificateDetail, GemsStock } from '../../src/app/api/gems/records';
import type { JewelleryStock } from '../../src/app/api/jewellery/records';
import type { Figure } from '../../src/app/api/records';
import type { Design, SilverStock } from '../../src/app/api/silver/records';
import type { Attributes } from './masters';

/** The shop reckons with numbers, where an answer may have texts. */
export type InNumbers<T> = {
  [K in keyof T]: Figure extends T[K] ? Exclude<T[K], string> : T[K];
};

/** What goods and the designs of silver have in common. */
export interface Described {
  id: number;
  /** The stock, design or SKU number. */
  number: string;
  barcode: string;
  attributes: Attributes;
  /** The ids of the photographs. */
  gallery: number[];
}

export interface SetStone {
  id: number;
  /** The stone's name, as an id of the masters. */
  stone: number;
  pcs: number;
  wt: number;
  is_certified?: boolean;
  /** The packet from which the stone was taken. */
  packet?: number;
}

type JewelleryField =
  | 'design_no'
  | 'gross_wt'
  | 'net_wt'
  | 'selling_price'
  | 'selling_code'
  | 'cost_price'
  | 'cost_code'
  | 'remarks'
  | 'no_of_pcs'
  | 'labor'
  | 'certificate_no'
  | 'certificate_des';

/** A piece of jewellery. */
export interface JewelleryItem extends Described {
  business: 'jewellery';
  stock: InNumbers<Pick<JewelleryStock, JewelleryField>> & Pick<JewelleryStock, 'size'>;
  stones: SetStone[];
}

type SilverField =
  | 'pcs'
  | 'gw_per_pcs'
  | 'nw_per_pcs'
  | 'total_gw'
  | 'total_nw'
  | 'price_unit'
  | 'selling_per_unit'
  | 'selling_total'
  | 'cost_per_unit'
  | 'cost_total'
  | 'selling_code'
  | 'cost_code'
  | 'labor'
  | 'labor_remarks'
  | 'size'
  | 'remarks';

/** Some pieces of one design; `stock` tells how many came in, not how many are left. */
export interface SilverItem extends Described {
  business: 'silver';
  design?: SilverDesign;
  stock: InNumbers<Pick<SilverStock, SilverField>>;
  stones: SetStone[];
}

export interface SilverDesign extends Described {
  design: InNumbers<Omit<Design, 'id' | 'design_no' | 'barcode' | 'status' | 'statusText'>>;
  stones: SetStone[];
}

type GemsField =
  | 'lot_no'
  | 'pcs'
  | 'wt'
  | 'selling_price_per_cts'
  | 'selling_price_total'
  | 'cost_price_per_cts'
  | 'cost_price_total'
  | 'selling_code'
  | 'cost_code'
  | 'description'
  | 'certification_type';

export interface Certificate extends Pick<CertificateDetail, 'id' | 'cert_no' | 'description'> {
  attributes: Attributes;
}

/** A packet; `stock` tells what was bought, not what is left. */
export interface GemsItem extends Described {
  business: 'gems';
  stock: InNumbers<Pick<GemsStock, GemsField>>;
  certificates: Certificate[];
}

export type Item = JewelleryItem | SilverItem | GemsItem;
export type Business = Item['business'];

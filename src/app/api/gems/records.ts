import type { Figure, GalleryImage, Stone } from '../records';

/** Weights in carats, prices in the account's base currency. */
export interface GemsStock {
  id: number;
  sku_no: string | null;
  lot_no: string | null;
  barcode: string | null;
  /** The pieces that were bought. */
  pcs: Figure;
  wt: Figure;
  /** The pieces that are in stock now. */
  stock_pcs: Figure;
  stock_wt: Figure;
  selling_price_per_cts: Figure;
  selling_price_total: Figure;
  cost_price_per_cts: Figure | null;
  cost_price_total: Figure | null;
  selling_code: string | null;
  cost_code: string | null;
  description: string | null;
  certification_type: 'certified' | 'non_certified';
  /** The memo lines that a memo sale closes; posted back as it came. */
  memo_issued_item_ids?: string;
  /** Names that the packet form shows; only in the answer to an edit. */
  stone_name?: string;
  supplier_name?: string;
  shape_name?: string;
  size_name?: string;
  /** Added by the cart. */
  cart_pcs?: Figure;
  cart_wt?: Figure;
  cart_price_pr_cts?: Figure;
}

/** The attributes of a packet, by name. */
export interface GemsAttributes {
  Cut?: { cut: string | null };
  Color?: { color: string | null };
  Quality?: { quality: string | null };
  Origin?: { origin: string | null };
}

export interface GemsRecord extends GemsAttributes {
  GemsStock: GemsStock;
  Stone?: Stone;
  Shape?: { shape: string | null };
  Size?: { size: string | null };
  gallery_data?: GalleryImage[] | GalleryImage;
  image_thumbs?: GalleryImage[] | GalleryImage;
  certificate_details?: CertificateRecord[];
  /** Only with a customer: a line's default description, and what the customer holds on memo. */
  description?: string;
  memo_pcs?: Figure;
  memo_wt?: Figure;
  memo_price_per_cts?: Figure;
  /** Added by the app: in the cart; picked for the document form. */
  check?: boolean;
  isAdded?: boolean;
}

export interface CertificateDetail {
  id: number;
  cert_no: string | null;
  description: string | null;
  /** The names as typed on the packet form. */
  lab_name?: string;
  cut_name?: string;
  color_name?: string;
  quality_name?: string;
  origin_name?: string;
  fluorescence_name?: string;
  treatment_name?: string;
}

export interface CertificateRecord extends GemsAttributes {
  CertificateDetail?: CertificateDetail;
  Lab?: { lab: string | null };
  Fluorescence?: { fluorescence: string | null };
  Treatment?: { treatment: string | null };
}

export interface GemsHistoryRow {
  GemsStockHistory: {
    /** What the entry does to the stock: "none" where what is on approval is sold. */
    type: 'plus' | 'minus' | 'none';
    pcs: Figure;
    wt: Figure;
    title_of_particular: string;
    particular: string;
    /** The time, in UTC. */
    created: string;
  };
  CreatedBy?: { first_name: string };
}

/** A packet with all that came in, went out and is on memo. */
export interface GemsEvaluationRow extends Pick<GemsRecord, 'Stone' | 'Shape' | 'Size'> {
  GemsStock: Pick<GemsStock, 'sku_no' | 'lot_no' | 'cost_price_total'> &
    Record<`${'purchase_n_merged' | 'stock' | 'on_memo'}_${'pcs' | 'wt'}`, Figure | null>;
  StockWiseTotalSale: Record<'sold_pcs' | 'sold_wt' | 'total_sold_amt', Figure | null>;
}

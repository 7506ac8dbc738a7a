import type { Category, Figure, GalleryImage, StockStatus, Stone, StoneQuantity } from '../records';

/** The unit of a price: a piece, or a gram of gross weight. */
export type PriceUnit = 'pcs' | 'gwt';

/** Weights in grams, prices in the account's base currency. */
export interface SilverStock {
  id: number;
  stock_no: string;
  barcode: string | null;
  status: StockStatus;
  pcs: Figure;
  gw_per_pcs: Figure;
  nw_per_pcs: Figure;
  total_gw: Figure;
  total_nw: Figure;
  price_unit: PriceUnit;
  selling_per_unit: Figure;
  selling_total: Figure;
  cost_per_unit: Figure | null;
  cost_total: Figure | null;
  selling_code: string | null;
  cost_code: string | null;
  labor: Figure | null;
  labor_remarks: string | null;
  size: string | null;
  metal_alias: string | null;
  remarks: string | null;
  /** Added by the app: the status in words, in lists and in details. */
  statusText?: string;
  status_text?: string;
  /** Added by the cart. */
  cart_pcs?: Figure;
  cart_gwt?: Figure;
  cart_nwt?: Figure;
  cart_price_pr_unit?: Figure;
  total_price_per_item?: string;
}

export interface Design {
  id: number;
  design_no: string;
  barcode: string | null;
  status: StockStatus;
  pcs: Figure;
  /** Grams per piece. */
  gwt: Figure;
  nwt: Figure;
  price_unit: PriceUnit;
  selling_per_unit: Figure;
  cost_per_unit: Figure | null;
  selling_code: string | null;
  size: string | null;
  remarks: string | null;
  statusText?: string;
}

export interface SilverQuantity {
  pcs: Figure;
  gwt: Figure;
  nwt: Figure;
}

export interface SilverStockLog extends SilverQuantity {
  /** Whether the silver is in stock, or out on approval. */
  type: 'Stock' | 'Memo';
  created: string;
  modified: string;
}

/** A stone of an item. In a document's record its name stands in `used_stones`, by id. */
export interface UsedStone {
  stone_id: number;
  pcs: Figure;
  wt: Figure;
}

export interface SilverRecord {
  SilverStock: SilverStock;
  Design?: Partial<Design>;
  Category?: Category;
  SubCategory?: Category;
  gallery_data?: GalleryImage[] | GalleryImage;
  image_thumbs?: GalleryImage[] | GalleryImage;
  gallery?: GalleryImage[] | GalleryImage;
  /** What is in stock now; in document answers. */
  SilverStockLog?: SilverQuantity;
  SilverStockStone?: UsedStone[];
  used_stones?: Record<string, string>;
  /** What the chosen customer holds on approval, and the approval lines as one text. */
  memo_pcs?: Figure;
  memo_gwt?: Figure;
  memo_nwt?: Figure;
  memo_price_per_unit?: Figure;
  memo_issued_item_ids?: string;
  price_unit?: PriceUnit;
  /** Added by the app: in the cart; picked for the document form. */
  check?: boolean;
  isAdded?: boolean;
}

export interface SilverStoneRow {
  SilverStockStone: StoneQuantity;
  Stone?: Stone;
}

export interface DesignRecord {
  Design: Design;
  Category?: Category;
  image_thumbs?: GalleryImage[] | GalleryImage;
  gallery_data?: GalleryImage[] | GalleryImage;
  /** Added by the app: the photographs to show, or the one that is kept of them. */
  gallery?: GalleryImage[] | GalleryImage;
  DesignStone?: UsedStone[];
  used_stones?: Record<string, string>;
  isAdded?: boolean;
}

/** What the stock form fills itself from: a stored item, or the design chosen for a new one. */
export interface SilverFormStock {
  Design?: Design;
  Metal?: { metal_name: string };
  MetalColor?: { metal_color: string };
  MetalPurity?: { metal_purity: string };
  Category?: Category;
  SubCategory?: Category;
}

export interface SilverHistoryRow {
  SilverStockHistory: SilverQuantity & {
    title_of_particular: string;
    particular: string;
    from_log_type: string;
    to_log_type: string;
    /** The time, in UTC. */
    created: string;
  };
  CreatedBy?: { first_name: string };
}

import type {
  Category,
  Figure,
  Flag,
  GalleryImage,
  StockStatus,
  Stone,
  StoneQuantity,
} from '../records';

/** Weights in grams, prices in the account's base currency. */
export interface JewelleryStock {
  id: number;
  stock_no: string;
  design_no: string | null;
  barcode: string | null;
  status: StockStatus;
  gross_wt: Figure;
  net_wt: Figure;
  /** The price; a text once it is changed in the cart. */
  selling_price: Figure;
  selling_code: string | null;
  cost_price: Figure | null;
  cost_code: string | null;
  remarks: string | null;
  /** The approval line on which the piece is out. */
  ref_id?: number | null;
  metal_alias?: string;
  /** Names that the stock form shows; only in the answer to an edit. */
  supplier_name?: string;
  metal_name?: string;
  metal_color?: string;
  metal_purity?: string;
  category_name?: string;
  size?: Figure | null;
  no_of_pcs?: Figure | null;
  labor?: Figure | null;
  certificate_type?: string | null;
  certificate_no?: string | null;
  certificate_des?: string | null;
  /** Added by the app: the status in words, in lists and in details. */
  statusText?: string;
  status_text?: string;
  /** Added by the sales form: the price before it was divided. */
  currency_change_selling_price?: Figure;
}

export interface JewelleryRecord {
  JewelleryStock: JewelleryStock;
  Category?: Category;
  SubCategory?: Category;
  Metal?: { metal_name: string; alias_name: string };
  /** A list as the server sends it; the stock list and the cart keep its first entry. */
  image_thumbs?: GalleryImage[] | GalleryImage;
  gallery?: GalleryImage[] | GalleryImage;
  /** Added by openers of the detail that know them. */
  jewellery_stones?: JewelleryStoneRow[];
  /** Added by the app: in the cart; picked for the document form. */
  check?: boolean;
  isAdded?: boolean;
}

export interface JewelleryStoneRow {
  JewelleryStone: StoneQuantity & { is_certified: Flag; gems_stock_id: number | null };
  Stone?: Stone;
  /** The gems lot that the stone was taken from. */
  GemsStock?: { sku_no: string; stock_pcs: Figure; stock_wt: Figure };
}

export interface JewelleryHistoryRow {
  JewelleryStockHistory: {
    title_of_particular: string;
    particular: string;
    /** The time, in UTC. */
    created: string;
  };
  Created?: { first_name: string };
}

import type { Observable } from 'rxjs';
import type { FileAnswer, Sent } from '../../api/records';
import type { TextKey } from '../../core/texts';
import type { Group } from '../groups';

/** Where the stock of a category or stone is, and the figures of each place. */
export type Places = Partial<Record<string, Partial<Record<string, Sent>> | null>>;

export interface StockAnswer extends FileAnswer {
  stock_summary_data?: Partial<Record<string, Places | null>> | null;
}

export interface Tile {
  /** The file of the picture, among those of the stock summary. */
  picture: string;
  label: TextKey;
  unit?: TextKey;
  /** How many decimals there are at most; two unless said. */
  decimals?: number;
}

/** A figure that is counted. */
export interface StockFigure {
  field: string;
  label: TextKey;
  isAmount?: boolean;
  /** The figure has a line to itself. */
  isWide?: boolean;
  /** The places that add up to its total, where they aren't those of the tabs. */
  totalOf?: string[];
  /** The tile that shows the figure's total over all groups. */
  tile?: Tile;
}

/** What is true of the stock summary of one business. */
export interface StockSummaryKind<A extends StockAnswer = StockAnswer> {
  ask: (type: 'view' | 'pdf:download') => Observable<A>;
  groups: (answer: A) => Group[];
  /** The places of the three tabs: in stock, on approval, and sold. */
  places: [string, string, string];
  figures: StockFigure[];
  /** "Record not found!" goes with the next load, not only with the page. */
  forgetsNotFound: boolean;
  /** "Retry" shows grey rows; else the panel stays until the new answer is there. */
  retriesWithSkeletons: boolean;
}

export const PIECES: StockFigure = {
  field: 'total_pcs',
  label: 'Pcs',
  tile: { picture: 'pieces.png', label: 'PIECES' },
};

export const GROSS_WEIGHT: Omit<StockFigure, 'field'> = {
  label: 'G.Wt (In Gms)',
  tile: { picture: 'gross_weight.png', label: 'GROSS WEIGHT', unit: 'gms', decimals: 3 },
};

export const NET_WEIGHT: Omit<StockFigure, 'field'> = {
  label: 'N.Wt (In Gms)',
  tile: { picture: 'net_weight.png', label: 'NET WEIGHT', unit: 'gms', decimals: 3 },
};

export const COST_PRICE: StockFigure = {
  field: 'total_cost',
  label: 'Cost Price',
  isAmount: true,
  tile: { picture: 'cost_price.png', label: 'COST PRICE' },
};

export const SELLING_PRICE: StockFigure = {
  field: 'total_sp',
  label: 'Selling Price',
  isAmount: true,
  tile: { picture: 'selling_price.png', label: 'SELLING PRICE' },
};

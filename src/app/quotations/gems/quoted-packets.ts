import type { GemsQuotationFormLine } from '../../api/gems/documents';
import type { GemsRecord, GemsStock } from '../../api/gems/records';
import type { Figure } from '../../api/records';
import { amountOf } from '../../core/values/numbers';
import { showPrice, takeTypedPrice } from '../../documents/form/agreed-price';
import type { InCurrency } from '../../documents/form/document-currency';
import type { DocumentLine, LineRules } from '../../documents/form/document-lines';
import { agreedPrice, amountFor, type AgreedCarats } from '../../documents/gems/packet-lines';
import {
  asStored,
  follow,
  quotable,
  type Carats,
  type Taken,
} from '../../documents/gems/packet-parts';
import { thumbnailOf } from '../../goods/thumbnail';

interface Quoted {
  stock_pcs_input: Figure;
  stock_wt_input: Figure;
  /** The quantities that the user has typed. */
  typed?: Taken['typed'];
  stored?: Taken['stored'];
  /** The prices are in the quotation's currency, once the line is priced. */
  selling_price_per_cts: Figure;
  selling_price_total: Figure;
}

/** Gems that are quoted by the carat, however many of them are in stock. */
export interface QuotedPacket extends DocumentLine, AgreedCarats, Pick<GemsRecord, 'Stone'> {
  GemsStock: Omit<GemsStock, keyof Quoted> & Quoted;
}

export function lacksCarats({ GemsStock: stock }: QuotedPacket): boolean {
  return amountOf(stock.stock_wt_input) <= 0;
}

function price(line: QuotedPacket, money: InCurrency): void {
  const { GemsStock: stock } = line;
  stock.selling_price_per_cts = showPrice(line, money);
  stock.selling_price_total = amountFor(line, stock.stock_wt_input, money);
}

export const QUOTED_PACKET_RULES: LineRules<QuotedPacket> = {
  stockId: line => line.GemsStock.id,
  price,
  typed: (line, money) => {
    const { GemsStock: stock } = line;
    takeTypedPrice(line, stock.selling_price_per_cts, money);
    stock.selling_price_total = amountFor(line, stock.stock_wt_input, money);
  },
  amount: line => amountOf(line.GemsStock.selling_price_total),
  faultOf: lines => {
    const line = lines.findLast(lacksCarats);
    const number = line?.GemsStock.sku_no ?? '';
    return line && { line, number, toast: 'Save Invoice Message', field: 'wt' };
  },
};

export function followEntry({ GemsStock: stock }: QuotedPacket, unit: keyof Carats): void {
  const { stock_pcs_input: pcs, stock_wt_input: wt, typed, stored } = stock;
  const quoted = { pcs, wt, typed, stored };
  follow(quoted, unit, quotable(stock, quoted));
  stock.stock_pcs_input = quoted.pcs;
  stock.stock_wt_input = quoted.wt;
}

/** A line for a packet: at first all that is in stock; from the cart what was chosen there. */
export function takenIn(record: GemsRecord): QuotedPacket {
  const { GemsStock: stock, Stone } = record;
  return {
    Stone,
    thumbnail: thumbnailOf(record.gallery_data ?? record.image_thumbs),
    agreed: { base: amountOf(stock.cart_price_pr_cts ?? stock.selling_price_per_cts) },
    GemsStock: {
      ...stock,
      stock_pcs_input: stock.cart_pcs ?? stock.stock_pcs,
      stock_wt_input: amountOf(stock.cart_wt ?? stock.stock_wt),
      typed: stock.cart_typed,
    },
  };
}

export function storedLine(row: GemsQuotationFormLine, money: InCurrency): QuotedPacket {
  const { GemsQuotationItem: item } = row;
  const line = takenIn(row);
  const { typed, stored } = asStored(item);
  const quoted = {
    ...line,
    id: item.id,
    agreed: agreedPrice(item, money),
    GemsStock: {
      ...line.GemsStock,
      stock_pcs_input: item.pcs,
      stock_wt_input: item.wt,
      typed,
      stored,
    },
  };
  price(quoted, money);
  return quoted;
}

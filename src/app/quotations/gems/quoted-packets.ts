import type { GemsQuotationFormLine } from '../../api/gems/documents';
import type { GemsRecord, GemsStock } from '../../api/gems/records';
import type { Figure } from '../../api/records';
import { amountOf, twoDecimals } from '../../core/values/numbers';
import { inBase, storedPrice, type InCurrency } from '../../documents/form/document-currency';
import type { DocumentLine, LineRules } from '../../documents/form/document-lines';
import { storedAmount } from '../../documents/gems/packet-lines';
import { thumbnailOf } from '../../goods/thumbnail';
import { baseBehind, type QuotedLine } from '../form/quoted-price';

interface Quoted {
  stock_pcs_input: Figure;
  stock_wt_input: Figure;
  /** Both in the quotation's currency, once the line is priced. */
  selling_price_per_cts: Figure;
  selling_price_total: Figure;
  /** In the base currency. */
  save_selling_price_per_cts: number;
}

/** Gems that are quoted by the carat, however many of them are in stock. */
export interface QuotedPacket extends DocumentLine, QuotedLine, Pick<GemsRecord, 'Stone'> {
  GemsStock: Omit<GemsStock, keyof Quoted> & Quoted;
}

export function lacksCarats({ GemsStock: stock }: QuotedPacket): boolean {
  return amountOf(stock.stock_wt_input) <= 0;
}

function total({ GemsStock: stock }: QuotedPacket, perCarat: number): void {
  stock.selling_price_total = twoDecimals(perCarat * amountOf(stock.stock_wt_input));
}

/** The amount comes from the price before it is rounded. */
function price(line: QuotedPacket, { rate }: InCurrency): void {
  const base = line.GemsStock.save_selling_price_per_cts;
  const perCarat = base * rate;
  const shown = twoDecimals(perCarat);
  line.price = { shown, base };
  line.GemsStock.selling_price_per_cts = shown;
  total(line, perCarat);
}

export const QUOTED_PACKET_RULES: LineRules<QuotedPacket> = {
  stockId: line => line.GemsStock.id,
  price,
  // A stored amount can't be worked out again from its rounded price.
  priceFirst: (line, money) => {
    if (!line.id) {
      price(line, money);
    }
  },
  typed: (line, money) => {
    const { selling_price_per_cts: shown } = line.GemsStock;
    line.GemsStock.save_selling_price_per_cts = baseBehind(shown, line, money);
    total(line, amountOf(shown));
  },
  amount: line => amountOf(line.GemsStock.selling_price_total),
  faultOf: lines => {
    const line = lines.findLast(lacksCarats);
    const number = line?.GemsStock.sku_no ?? '';
    return line && { line, number, toast: 'Save Invoice Message', field: 'wt' };
  },
};

/** At first all that is in stock; from the cart what was chosen there. */
export function takenIn(record: GemsRecord): QuotedPacket {
  const { GemsStock: stock, Stone } = record;
  return {
    Stone,
    thumbnail: thumbnailOf(record.gallery_data ?? record.image_thumbs),
    GemsStock: {
      ...stock,
      stock_pcs_input: stock.cart_pcs ?? stock.stock_pcs,
      stock_wt_input: amountOf(stock.cart_wt ?? stock.stock_wt),
      save_selling_price_per_cts: amountOf(stock.cart_price_pr_cts ?? stock.selling_price_per_cts),
    },
  };
}

export function storedLine(row: GemsQuotationFormLine, money: InCurrency): QuotedPacket {
  const { GemsQuotationItem: item } = row;
  const line = takenIn(row);
  return {
    ...line,
    id: item.id,
    GemsStock: {
      ...line.GemsStock,
      stock_pcs_input: item.pcs,
      stock_wt_input: item.wt,
      selling_price_per_cts: storedPrice(item.price_per_cts),
      selling_price_total: storedAmount(item),
      save_selling_price_per_cts: inBase(item.price_per_cts, money),
    },
  };
}

/*
 * Turns gems packets into quotation lines, and prices, totals and checks them. A line begins in
 * `takenIn` from a stock or cart record; `storedLine` starts there too and lays the saved row's
 * figures over it. `QUOTED_PACKET_RULES` then changes the line in place, carats times price per
 * carat giving the total. `base` holds the price before the rate is applied, so that a line can be
 * priced again at another rate.
 */
import type { GemsQuotationFormLine } from '../../api/gems/documents';
import type { GemsRecord, GemsStock } from '../../api/gems/records';
import type { Figure } from '../../api/records';
import { amountOf, twoDecimals } from '../../core/values/numbers';
import { priceIn, takeTypedPrice, type AgreedLine } from '../../documents/form/agreed-price';
import { inBase, storedPrice, type InCurrency } from '../../documents/form/document-currency';
import type { DocumentLine, LineRules } from '../../documents/form/document-lines';
import { storedAmount } from '../../documents/gems/packet-lines';
import { thumbnailOf } from '../../goods/thumbnail';

interface Quoted {
  stock_pcs_input: Figure;
  stock_wt_input: Figure;
  /** The prices are in the quotation's currency, once the line is priced. */
  selling_price_per_cts: Figure;
  selling_price_total: Figure;
}

/** Gems that are quoted by the carat, however many of them are in stock. */
export interface QuotedPacket extends DocumentLine, AgreedLine, Pick<GemsRecord, 'Stone'> {
  GemsStock: Omit<GemsStock, keyof Quoted> & Quoted;
}

/**
 * Zero and negative weights both count as lacking. Pieces are not looked at, so a packet without
 * pieces passes.
 */
export function lacksCarats({ GemsStock: stock }: QuotedPacket): boolean {
  return amountOf(stock.stock_wt_input) <= 0;
}

function total({ GemsStock: stock }: QuotedPacket, perCarat: number): void {
  stock.selling_price_total = twoDecimals(perCarat * amountOf(stock.stock_wt_input));
}

export const QUOTED_PACKET_RULES: LineRules<QuotedPacket> = {
  stockId: line => line.GemsStock.id,
  // The amount comes from the price before it is rounded.
  price: (line, money) => {
    line.GemsStock.selling_price_per_cts = priceIn(line, money);
    // With `base` 100.4, rate 0.0123 and 50 carats this gives 61.75, where a price rounded to 1.23
    // would give 61.50.
    total(line, line.base * money.rate);
  },
  typed: (line, money) => {
    const { selling_price_per_cts: typed } = line.GemsStock;
    takeTypedPrice(line, typed, money);
    // The typed price is multiplied as it stands, so the total agrees with the figure the user
    // sees.
    total(line, amountOf(typed));
  },
  amount: line => amountOf(line.GemsStock.selling_price_total),
  faultOf: lines => {
    // The last line without carats is the one named. When there is none, `line` is undefined and
    // so is the result: no fault.
    const line = lines.findLast(lacksCarats);
    const number = line?.GemsStock.sku_no ?? '';
    return line && { line, number, toast: 'Save Invoice Message', field: 'wt' };
  },
};

/** A line for a packet: at first all that is in stock; from the cart what was chosen there. */
export function takenIn(record: GemsRecord): QuotedPacket {
  const { GemsStock: stock, Stone } = record;
  // `??` passes over null and undefined but not 0, so a cart weight of 0 stays 0 and `lacksCarats`
  // catches it.
  return {
    Stone,
    thumbnail: thumbnailOf(record.gallery_data ?? record.image_thumbs),
    base: amountOf(stock.cart_price_pr_cts ?? stock.selling_price_per_cts),
    GemsStock: {
      ...stock,
      stock_pcs_input: stock.cart_pcs ?? stock.stock_pcs,
      stock_wt_input: amountOf(stock.cart_wt ?? stock.stock_wt),
    },
  };
}

export function storedLine(row: GemsQuotationFormLine, money: InCurrency): QuotedPacket {
  const { GemsQuotationItem: item } = row;
  const line = takenIn(row);
  // The saved figures come after the spreads and so win over the stock's. The total is taken from
  // the saved row, not multiplied anew.
  return {
    ...line,
    id: item.id,
    base: inBase(item.price_per_cts, money),
    GemsStock: {
      ...line.GemsStock,
      stock_pcs_input: item.pcs,
      stock_wt_input: item.wt,
      selling_price_per_cts: storedPrice(item.price_per_cts),
      selling_price_total: storedAmount(item),
    },
  };
}

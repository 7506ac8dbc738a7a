import type { Figure, Id } from '../../api/records';
import type { SilverQuotationFormLine } from '../../api/silver/documents';
import type { Design, DesignRecord, SilverRecord } from '../../api/silver/records';
import { amountOf, twoDecimals, wholePieces } from '../../core/values/numbers';
import { inBase, storedPrice, type InCurrency } from '../../documents/form/document-currency';
import type { DocumentLine, LineRules } from '../../documents/form/document-lines';
import {
  pirceCalculatePerUnit,
  weightOf,
  type PricedSilver,
} from '../../documents/silver/priced-silver';
import { firstFault, quantityChecks } from '../../documents/silver/silver-faults';
import { thumbnailOf } from '../../goods/thumbnail';
import { baseBehind, type QuotedLine } from '../form/quoted-price';

interface Quoted extends PricedSilver {
  /** Of all pieces; the design's own `gwt` and `nwt` stay those of one. */
  issued_gwt: Figure;
  issued_nwt: Figure;
  /** The price in the base currency. */
  save_selling_price: number;
}

/** So many pieces of a design, whatever there is of it in stock. It may be on two lines. */
export interface DesignLine extends DocumentLine, QuotedLine, Pick<DesignRecord, 'Category'> {
  Design: Pick<Design, 'design_no' | 'barcode' | 'gwt' | 'nwt'> & Quoted & { id: Id };
  /** Of a line that was in the cart: the item there. */
  cartItem?: Id;
}

/** A design, or an item of the stock, which is quoted by its design. */
export type Quotable = DesignRecord | SilverRecord;

const CHECKS = quantityChecks({
  pcs: 'Please enter valid pcs for item design no.(',
  gwt: 'Please enter valid gwt for item design no.(',
});

function total({ Design: design }: DesignLine): void {
  pirceCalculatePerUnit(design, design.issued_gwt);
}

function price(line: DesignLine, { rate }: InCurrency): void {
  const base = line.Design.save_selling_price;
  const shown = twoDecimals(base * rate);
  line.price = { shown, base };
  line.Design.selling_per_unit = shown;
  total(line);
}

export const DESIGN_RULES: LineRules<DesignLine> = {
  stockId: line => line.Design.id,
  price,
  // A stored price is in the quotation's currency already.
  priceFirst: (line, money) => {
    (line.id ? total : price)(line, money);
  },
  typed: (line, money) => {
    line.Design.save_selling_price = baseBehind(line.Design.selling_per_unit, line, money);
    total(line);
  },
  amount: line => amountOf(line.Design.selling_total),
  faultOf: lines =>
    firstFault(lines, CHECKS, ({ Design: design }) => ({
      priced: design,
      gross: design.issued_gwt,
      number: design.design_no,
    })),
};

/**
 * One piece, priced per piece. An item without a design is the server's to refuse: it goes by its
 * stock number, so that the user knows which line to take off.
 */
export function takenIn(record: Quotable): DesignLine {
  const design: Partial<Design> = record.Design ?? {};
  const { id, design_no, barcode = null } = design;
  const [gwt, nwt] = [design.gwt ?? 0, design.nwt ?? 0];
  const base = amountOf(design.selling_per_unit);
  return {
    Category: record.Category,
    thumbnail: thumbnailOf(record.gallery ?? record.gallery_data ?? record.image_thumbs),
    Design: {
      id: id ?? '',
      design_no: design_no ?? ('SilverStock' in record ? record.SilverStock.stock_no : ''),
      barcode,
      gwt,
      nwt,
      issued_pcs: 1,
      issued_gwt: gwt,
      issued_nwt: nwt,
      price_unit: 'pcs',
      save_selling_price: base,
      selling_per_unit: base,
      selling_total: base,
    },
  };
}

function quoting(line: DesignLine, quoted: Partial<Quoted>): DesignLine {
  return { ...line, Design: { ...line.Design, ...quoted } };
}

/** With the quantities, the unit and the price that were chosen in the cart. */
export function fromCart(entry: SilverRecord): DesignLine {
  const { id, cart_pcs, cart_gwt, cart_nwt, cart_price_pr_unit, price_unit } = entry.SilverStock;
  const line = { ...takenIn(entry), cartItem: id };
  return cart_gwt === undefined
    ? line
    : quoting(line, {
        issued_pcs: amountOf(cart_pcs),
        issued_gwt: amountOf(cart_gwt),
        issued_nwt: amountOf(cart_nwt),
        price_unit,
        save_selling_price: amountOf(cart_price_pr_unit),
      });
}

export function storedLine(row: SilverQuotationFormLine, money: InCurrency): DesignLine {
  const { SilverJewelleryQuotationItem: item } = row;
  const line = { ...takenIn(row), id: item.id };
  return quoting(line, {
    issued_pcs: item.pcs,
    issued_gwt: item.gwt,
    issued_nwt: item.nwt,
    price_unit: item.price_unit,
    selling_per_unit: storedPrice(item.price_per_unit),
    save_selling_price: inBase(item.price_per_unit, money),
  });
}

/** Typed pieces are made whole, and the weights follow them. */
export function validatePcs({ Design: design }: DesignLine): void {
  const pcs = wholePieces(design.issued_pcs);
  design.issued_pcs = pcs;
  design.issued_gwt = weightOf(pcs, amountOf(design.gwt));
  design.issued_nwt = weightOf(pcs, amountOf(design.nwt));
}

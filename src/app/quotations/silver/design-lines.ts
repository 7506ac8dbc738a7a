import type { Figure, Id } from '../../api/records';
import type { SilverQuotationFormLine } from '../../api/silver/documents';
import type { Design, DesignRecord, SilverRecord } from '../../api/silver/records';
import { amountOf, rounded, wholeOrTwoDecimals, wholePieces } from '../../core/values/numbers';
import { priceIn, takeTypedPrice, type AgreedLine } from '../../documents/form/agreed-price';
import { inBase, storedPrice, type InCurrency } from '../../documents/form/document-currency';
import type { DocumentLine, LineRules } from '../../documents/form/document-lines';
import { pirceCalculatePerUnit, type PricedSilver } from '../../documents/silver/priced-silver';
import { firstFault, quantityChecks } from '../../documents/silver/silver-faults';
import { priceUnitOf } from '../../goods/quantity/price-unit';
import { thumbnailOf } from '../../goods/thumbnail';

interface Quoted extends PricedSilver {
  /** The weights of all pieces; the design's own `gwt` and `nwt` stay those of one. */
  issued_gwt: Figure;
  issued_nwt: Figure;
}

/** Some pieces of a design, however many are in stock. A design may be on two lines. */
export interface DesignLine extends DocumentLine, AgreedLine, Pick<DesignRecord, 'Category'> {
  Design: Pick<Design, 'design_no' | 'barcode' | 'gwt' | 'nwt'> & Quoted & { id: Id };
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

export const DESIGN_RULES: LineRules<DesignLine> = {
  stockId: line => line.Design.id,
  price: (line, money) => {
    line.Design.selling_per_unit = priceIn(line, money);
    total(line);
  },
  typed: (line, money) => {
    takeTypedPrice(line, line.Design.selling_per_unit, money);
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
 * A line for one piece, at the design's price for its unit. An item without a design is the
 * server's to refuse: it goes by its stock number, so that the user knows which line to take off.
 */
export function takenIn(record: Quotable): DesignLine {
  const design: Partial<Design> = record.Design ?? {};
  const { id, design_no, barcode = null } = design;
  const [gwt, nwt] = [design.gwt ?? 0, design.nwt ?? 0];
  const base = amountOf(design.selling_per_unit);
  return {
    Category: record.Category,
    thumbnail: thumbnailOf(record.gallery ?? record.gallery_data ?? record.image_thumbs),
    base,
    Design: {
      id: id ?? '',
      design_no: design_no ?? ('SilverStock' in record ? record.SilverStock.stock_no : ''),
      barcode,
      gwt,
      nwt,
      issued_pcs: 1,
      issued_gwt: gwt,
      issued_nwt: nwt,
      price_unit: priceUnitOf(design.price_unit),
      selling_per_unit: base,
      selling_total: base,
    },
  };
}

function quoting(line: DesignLine, quoted: Partial<Quoted>): DesignLine {
  return { ...line, Design: { ...line.Design, ...quoted } };
}

/**
 * A line with the quantities, the unit and the price that were chosen in the cart. What is sold out
 * can be made again: one piece, to begin with.
 */
export function fromCart(entry: SilverRecord): DesignLine {
  const { SilverStock: stock } = entry;
  const line = takenIn(entry);
  if (stock.cart_gwt === undefined) {
    return line;
  }
  const chosen = amountOf(stock.cart_pcs) > 0 && {
    issued_pcs: amountOf(stock.cart_pcs),
    issued_gwt: amountOf(stock.cart_gwt),
    issued_nwt: amountOf(stock.cart_nwt),
  };
  return {
    ...quoting(line, { ...chosen, price_unit: priceUnitOf(stock.price_unit) }),
    base: amountOf(stock.cart_price_pr_unit),
  };
}

export function storedLine(row: SilverQuotationFormLine, money: InCurrency): DesignLine {
  const { SilverJewelleryQuotationItem: item } = row;
  const line = quoting(takenIn(row), {
    issued_pcs: item.pcs,
    issued_gwt: item.gwt,
    issued_nwt: item.nwt,
    price_unit: priceUnitOf(item.price_unit),
    selling_per_unit: storedPrice(item.price_per_unit),
  });
  total(line);
  return { ...line, id: item.id, base: inBase(item.price_per_unit, money) };
}

/** Makes typed pieces whole. They weigh what the design does. */
export function validatePcs({ Design: design }: DesignLine): void {
  const pcs = wholePieces(design.issued_pcs);
  design.issued_pcs = pcs;
  design.issued_gwt = wholeOrTwoDecimals(rounded(amountOf(design.gwt) * pcs));
  design.issued_nwt = wholeOrTwoDecimals(rounded(amountOf(design.nwt) * pcs));
}

import type { Customer } from './customers';
import type { Business, Item, SilverDesign } from './items';
import { money } from './money';
import { isSame, type Quantity } from './quantity';
import { Refusal } from './refusal';

export type Kind = 'sale' | 'approval' | 'quotation' | 'return';

/** Prices and amounts are in the document's currency. */
export interface DocumentLine {
  id: number;
  /** The item; unset on a quotation of silver, which offers designs. */
  item?: Item;
  design?: SilverDesign;
  quantity: Quantity;
  /** The price of the whole line. */
  price: number;
  /** The price of a piece or gram of silver, or of a carat of gems. */
  price_per_unit?: number;
  price_unit?: 'pcs' | 'gwt';
  /** What is left of `price` where the sales form divides prices. */
  sales_amt?: number;
  description?: string;
  /** The goods to take first: lines of approvals that it sells, or the sold line it takes back. */
  takes?: number[];
}

/** The price of a line that is left after dividing, where the sales form does that. */
export const dividedPrice = ({ price, sales_amt = price }: DocumentLine) => sales_amt;

/** Prices that are divided by the form may have more than two decimals: their sum is rounded. */
export const linesTotal = (lines: readonly DocumentLine[]) =>
  money(lines.reduce((sum, { price }) => sum + price, 0));

/** The stored lines that the new state of their document no longer has. */
export const droppedLines = <L extends DocumentLine>(
  stored: L[] | undefined,
  now: DocumentLine[],
) => stored?.filter(({ id }) => !now.some(line => line.id === id)) ?? [];

/** The lines that have no equal among the others in what they do to the goods. */
export function unlike<L extends DocumentLine>(lines: L[], others: DocumentLine[]): L[] {
  const isEqual = (a: DocumentLine, b: DocumentLine) =>
    a.id === b.id &&
    a.item === b.item &&
    isSame(a.quantity, b.quantity) &&
    String(a.takes ?? '') === String(b.takes ?? '');
  return lines.filter(line => !others.some(other => isEqual(line, other)));
}

/** An instalment of an invoice. */
export interface Term {
  id: number;
  term_days: number;
  terms_per: number;
  amount: number;
  payment_method: string;
  customer_terms_id: number | null;
}

export interface SaleAmounts {
  discount_per: number;
  discount_amt: number;
  shipping_amt: number;
  grand_total: number;
  payable_amount: number;
  taxes: { id: number; tax_id: number; tax_per: number; tax_amt: number }[];
  terms: Term[];
}

export interface ShopDocument {
  id: number;
  business: Business;
  kind: Kind;
  number: string;
  isCancelled: boolean;
  date: string;
  /** The day on which the goods of an approval are expected back. */
  due_date?: string;
  customer: Customer;
  phone_no?: string;
  currency_code: string;
  rate: number;
  remarks: string;
  lines: DocumentLine[];
  sale?: SaleAmounts;
}

/** An invoice. */
export type Sale = ShopDocument & { sale: SaleAmounts };
export const isSale = (document: ShopDocument): document is Sale => document.sale !== undefined;

/** A document as a form sends it. A new document and a new line have the id 0. */
export type Draft = Omit<ShopDocument, 'number' | 'isCancelled'>;

const SERIES: Record<Business, Record<Kind, string>> = {
  jewellery: { sale: 'S', approval: 'A', quotation: 'Q', return: 'R' },
  silver: { sale: 'SS', approval: 'SA', quotation: 'SQ', return: 'SR' },
  gems: { sale: 'GS', approval: 'GA', quotation: 'GQ', return: 'GR' },
};

/** Invoices, approvals, quotations and returns of all businesses. */
export class Documents {
  private readonly all: ShopDocument[] = [];
  private readonly ofLines = new Map<number, ShopDocument>();

  /** The documents of a kind, newest first. */
  list(business: Business, kind: Kind): ShopDocument[] {
    return this.all
      .filter(document => document.business === business && document.kind === kind)
      .reverse();
  }

  withNumber(business: Business, kind: Kind, number: string): ShopDocument {
    const found = this.list(business, kind).find(document => document.number === number);
    if (!found) {
      throw new Refusal(`There is no document ${number}.`);
    }
    return found;
  }

  withId(id: number): ShopDocument {
    const found = this.all.find(document => document.id === id);
    if (!found) {
      throw new Refusal('This document is no longer there.');
    }
    return found;
  }

  /** The document to which a line belongs. */
  ofLine(id: number | undefined): ShopDocument | undefined {
    return this.ofLines.get(id ?? 0);
  }

  nextNumber(business: Business, kind: Kind): string {
    return `${SERIES[business][kind]}-${this.list(business, kind).length + 101}`;
  }

  /** Takes in a new document, or the new state of one. */
  put(document: ShopDocument): void {
    const place = this.all.findIndex(({ id }) => id === document.id);
    this.all.splice(place < 0 ? this.all.length : place, 1, document);
    for (const line of document.lines) {
      this.ofLines.set(line.id, document);
    }
  }
}

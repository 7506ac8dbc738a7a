import type { Endpoints } from '../../http/ask';
import type { DocumentLine, ShopDocument } from '../../model/documents';
import { currencyList, namedHeader, partiesOf } from '../../records/documents';
import { documentEndpoints } from '../documents/endpoints';
import type { DocumentKind } from '../documents/kind';
import { saveNamed } from '../documents/posted';

/** Every business answers under names of its own. */
interface QuotationsKind<L extends DocumentLine> extends DocumentKind<L> {
  names: {
    /** In a list, what the lines come to. */
    amount: string;
    nextNumber: string;
    viewed: string;
    stored: string;
    storedLines: string;
  };
  hasSpreadsheet: boolean;
}

/** The names that jewellery and silver use. */
export const JEWELS_NAMES = {
  amount: 'quotation_amount',
  nextNumber: 'default_invoice_no',
  viewed: 'quotation_invoice_data',
  stored: 'quotation_issue_data',
  storedLines: 'stock_data',
};

/** The quotations of a business. */
export function quotationEndpoints<L extends DocumentLine>(own: QuotationsKind<L>): Endpoints {
  const { model, item, names, hasSpreadsheet } = own;
  const record = (quotation: ShopDocument) => {
    const header = namedHeader(quotation);
    const total_items = quotation.lines.length;
    return {
      [model]: { ...header, [names.amount]: header.total_price, total_items },
      ...partiesOf(quotation),
    };
  };

  return documentEndpoints(own, {
    kind: 'quotation',
    list: page => ({ quotation_invoices: page.map(record) }),
    view: (_ask, quotation, lines) => ({ [names.viewed]: { ...record(quotation), [item]: lines } }),
    form: (_ask, quotation, lines) => ({
      currency_list: currencyList,
      [names.stored]: record(quotation),
      [names.storedLines]: lines,
    }),
    blank: (_ask, number) => ({ currency_list: currencyList, [names.nextNumber]: number }),
    save: ask => saveNamed(ask, own, { kind: 'quotation' }),
    ...(hasSpreadsheet && { spreadsheet: 'excelQuotation.json' }),
  });
}

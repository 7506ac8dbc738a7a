import type { Endpoints } from '../../http/ask';
import type { DocumentLine, ShopDocument } from '../../model/documents';
import { namedHeader } from '../../records/documents';
import { documentEndpoints } from '../documents/endpoints';
import type { DocumentKind } from '../documents/kind';
import { saveNamed } from '../documents/posted';

/** The requests of a business that bring quotations. `A` has their answers, as the app reads them. */
type Requests = Record<
  | 'getQuotationList'
  | 'getQuotationDetail'
  | 'getQuotatoinDataForEdit'
  | 'getBasicDetalForNewQuotation',
  object
>;

interface QuotationsKind<L extends DocumentLine, A extends Requests> extends DocumentKind<
  L,
  { list: A['getQuotationList']; view: A['getQuotationDetail']; form: A['getQuotatoinDataForEdit'] }
> {
  /** The answer with which the form of a new quotation begins. */
  blank: (nextNumber: string) => A['getBasicDetalForNewQuotation'];
  hasSpreadsheet: boolean;
}

export const listedQuotation = (quotation: ShopDocument) => ({
  ...namedHeader(quotation),
  total_items: quotation.lines.length,
});

/** The quotations of a business. */
export function quotationEndpoints<L extends DocumentLine, A extends Requests>(
  own: QuotationsKind<L, A>,
): Endpoints {
  return documentEndpoints(own, {
    kind: 'quotation',
    blank: (_ask, number) => own.blank(number),
    save: ask => saveNamed(ask, own, { kind: 'quotation' }),
    ...(own.hasSpreadsheet && { spreadsheet: 'excelQuotation.json' }),
  });
}

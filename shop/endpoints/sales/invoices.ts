/*
 * Builds the endpoints for invoices of any business, together with those for their payments. The
 * common document endpoints work on any kind of document, while a business describes its answers
 * for sales; the wrappers here narrow the one to the other before passing it on. Saving goes to
 * `saveSale`, and the blank form gets its choices from `SALE_CHOICES`.
 */
import type { TaxHeading } from '../../../src/app/api/document-records';
import type { Labels } from '../../../src/app/api/records';
import type { Endpoints } from '../../http/ask';
import { isSale, type DocumentLine, type Sale } from '../../model/documents';
import { PAYMENT_METHODS, TAXES } from '../../model/money';
import { currencyList } from '../../records/documents';
import { salePaper } from '../../records/sales';
import { documentEndpoints } from '../documents/endpoints';
import type { DocumentKind } from '../documents/kind';
import { asSale } from './asked';
import { paymentEndpoints } from './payments';
import { saveSale } from './save';

/** The requests of a business that bring invoices. `A` has their answers, as the app reads them. */
type Requests = Record<'getSalesList' | 'getSalesDetail' | 'getInoiceDataForEdit', object>;

/**
 * Renames the app's requests to the three answers that a document kind is asked for.
 */
interface SalesAnswers<A extends Requests> {
  list: A['getSalesList'];
  view: A['getSalesDetail'];
  form: A['getInoiceDataForEdit'];
}

export const TAX_HEADINGS = TAXES.map((Tax): TaxHeading => ({ Tax }));

/** What the form of every invoice offers to choose from. */
export const SALE_CHOICES = {
  currency_list: currencyList,
  payment_methods: PAYMENT_METHODS as Labels,
  tax_headings: TAX_HEADINGS,
};

/** The invoices of a business, with their payments. */
export function invoiceEndpoints<L extends DocumentLine, A extends Requests>(
  own: DocumentKind<L, SalesAnswers<A>, Sale>,
): Endpoints {
  return {
    ...documentEndpoints(
      {
        ...own,
        // These three replace the ones spread from `own`. In a list, a document that is no sale is
        // left out quietly.
        list: page => own.list(page.filter(isSale)),
        // A single document can't be left out, so `asSale` refuses the request instead.
        view: (ask, invoice, lines) => own.view(ask, asSale(invoice), lines),
        form: (ask, invoice, lines) => own.form(ask, asSale(invoice), lines),
      },
      {
        kind: 'sale',
        // A new invoice has no lines or customer yet: the choices and the proposed number are all
        // it needs.
        blank: (_ask, default_invoice_no) => ({ ...SALE_CHOICES, default_invoice_no }),
        save: ask => saveSale(ask, own),
        paper: ({ shop }, invoice, table) => salePaper(shop, asSale(invoice), table),
      },
    ),
    ...paymentEndpoints(own),
  };
}

import type { TaxHeading } from '../../../src/app/api/document-records';
import type { Ask, Endpoints } from '../../http/ask';
import { isSale, type DocumentLine, type Sale } from '../../model/documents';
import { PAYMENT_METHODS, TAXES } from '../../model/money';
import { currencyList, documentHeader, partiesOf } from '../../records/documents';
import { saleDues, saleHeader, salePaper } from '../../records/sales';
import { documentEndpoints } from '../documents/endpoints';
import type { DocumentKind } from '../documents/kind';
import { asSale } from './asked';
import { paymentEndpoints } from './payments';
import { saveSale } from './save';

/** Terms and taxes are named after the invoice's model. */
interface SalesKind<L extends DocumentLine> extends DocumentKind<L> {
  /** Under this name a list tells how many lines there are. */
  count: string;
}

const choices = {
  currency_list: currencyList,
  payment_methods: PAYMENT_METHODS,
  tax_headings: TAXES.map((Tax): TaxHeading => ({ Tax })),
};

/** The invoices of a business, with their payments. */
export function invoiceEndpoints<L extends DocumentLine>(own: SalesKind<L>): Endpoints {
  const { model, item, count } = own;
  const record = ({ shop }: Ask, invoice: Sale) => ({
    [model]: saleHeader(shop, invoice),
    [`${model}Due`]: saleDues(shop, invoice),
    [`${model}Tax`]: invoice.sale.taxes,
    ...partiesOf(invoice),
  });

  return {
    ...documentEndpoints(own, {
      kind: 'sale',
      list: page => ({
        sale_invoices: page.filter(isSale).map(invoice => ({
          [model]: {
            ...documentHeader(invoice),
            payable_amount: invoice.sale.payable_amount,
            [count]: invoice.lines.length,
          },
          ...partiesOf(invoice),
        })),
      }),
      view: (ask, invoice, lines) => ({
        sale_invoice_data: { ...record(ask, asSale(invoice)), [item]: lines },
        tax_headings: choices.tax_headings,
      }),
      form: (ask, invoice, stock_data) => ({
        ...choices,
        sale_issue_data: record(ask, asSale(invoice)),
        stock_data,
      }),
      blank: (_ask, default_invoice_no) => ({ ...choices, default_invoice_no }),
      save: ask => saveSale(ask, own),
      paper: ({ shop }, invoice, table) => salePaper(shop, asSale(invoice), table),
    }),
    ...paymentEndpoints(own),
  };
}

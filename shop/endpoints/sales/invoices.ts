import type { TaxHeading } from '../../../src/app/api/document-records';
import { print } from '../../files/print';
import type { Ask, Endpoints } from '../../http/ask';
import { isSale, type Sale } from '../../model/documents';
import type { Item } from '../../model/items';
import { PAYMENT_METHODS, TAXES } from '../../model/money';
import { currencyList, documentHeader, partiesOf } from '../../records/documents';
import { saleDues, saleHeader, salePaper } from '../../records/sales';
import { documentPage } from '../documents';
import { askedSale, type SalesKind, type SoldLine } from './kind';
import { paymentEndpoints } from './payments';
import { saveSale } from './save';

const choices = {
  currency_list: currencyList,
  payment_methods: PAYMENT_METHODS,
  tax_headings: TAXES.map((Tax): TaxHeading => ({ Tax })),
};

/** The invoices of a business line, with their payments. */
export function invoiceEndpoints<I extends Item>(kind: SalesKind<I>): Endpoints {
  const { at, line, sale, item } = kind;
  const sold = ({ lines }: Sale) =>
    lines.filter((row): row is SoldLine<I> => row.item?.line === line);
  const record = ({ shop }: Ask, invoice: Sale) => ({
    [sale]: saleHeader(shop, invoice),
    [`${sale}Due`]: saleDues(shop, invoice),
    [`${sale}Tax`]: invoice.sale.taxes,
    ...partiesOf(invoice),
  });

  return {
    [`GET ${at}/index.json`]: ask => {
      const { rows, paging } = documentPage(ask, line, 'sale');
      return {
        sale_invoices: rows.filter(isSale).map(invoice => ({
          [sale]: {
            ...documentHeader(invoice),
            payable_amount: invoice.sale.payable_amount,
            [kind.count]: invoice.lines.length,
          },
          ...partiesOf(invoice),
        })),
        paging_option: paging,
      };
    },

    [`GET ${at}/view.json`]: ask => {
      const invoice = askedSale(ask, kind);
      const stones = ask.shop.masters.list('stone');
      return {
        sale_invoice_data: {
          ...record(ask, invoice),
          [item]: sold(invoice).map(row => kind.detail(ask, invoice, row)),
        },
        tax_headings: choices.tax_headings,
        stone_list: Object.fromEntries(stones.map(({ id, name }) => [id, name])),
      };
    },

    [`GET ${at}/add.json`]: ask => {
      if (!ask.query.has('invoice_no')) {
        return { ...choices, default_invoice_no: ask.shop.documents.nextNumber(line, 'sale') };
      }
      const invoice = askedSale(ask, kind);
      return {
        ...choices,
        sale_issue_data: record(ask, invoice),
        stock_data: sold(invoice).map(row => kind.form(ask, invoice, row)),
      };
    },

    [`POST ${at}/add.json`]: ask => ({
      message: `Invoice ${saveSale(ask, kind).number} is saved.`,
    }),

    [`GET ${at}/deactivate.json`]: ask => {
      const invoice = askedSale(ask, kind);
      ask.shop.trade.cancel(ask.user, invoice);
      return { message: `Invoice ${invoice.number} is cancelled.` };
    },

    [`GET ${at}/pdfView.json`]: ask => {
      const invoice = askedSale(ask, kind);
      const { columns } = kind;
      const rows = sold(invoice).map(row => kind.row(ask, row));
      return print(ask, 'pdf', invoice.number, salePaper(ask.shop, invoice, { columns, rows }));
    },

    ...paymentEndpoints(kind),
  };
}

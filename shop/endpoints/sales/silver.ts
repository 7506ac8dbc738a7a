/*
 * Sets up the silver sale routes by giving invoiceEndpoints what is particular to silver. The read
 * function turns a posted row into a line, while list, view and form shape the answers. View and
 * form share the stored header, dues and taxes and differ in their lines: the view shows details,
 * and the form adds what is needed to edit a line, including the approvals it was sold from.
 */
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import type { SilverSale, SilverSaleFormLine } from '../../../src/app/api/silver/documents';
import type { Ask } from '../../http/ask';
import type { Sale } from '../../model/documents';
import { partiesOf } from '../../records/documents';
import { listedSale, saleDues, saleHeader } from '../../records/sales';
import { silverForCustomer } from '../../records/silver';
import {
  SILVER_LINES,
  silverDetail,
  silverLine,
  silverQuantity,
  type SilverItemLine,
} from '../documents/silver';
import { takenFrom } from './asked';
import { invoiceEndpoints, SALE_CHOICES, TAX_HEADINGS } from './invoices';

export const silverSales = invoiceEndpoints<SilverItemLine, SilverAnswers>({
  ...SILVER_LINES,
  at: '/sj/sales',
  model: 'SilverJewellerySale',
  item: 'SilverJewellerySoldItem',

  // Takes is set after the spread, so it replaces such a field from the shared reader. The stored
  // line is passed on as well, because the form may not name every approval.
  read: (shop, sent, stored) => ({
    ...SILVER_LINES.read(shop, sent),
    takes: takenFrom(sent, stored),
  }),

  // The count is of lines, not of pieces: one line of four pieces counts as 1.
  list: page => ({
    sale_invoices: page.map(sale => ({
      SilverJewellerySale: { ...listedSale(sale), total_sold_items_count: sale.lines.length },
      ...partiesOf(sale),
    })),
  }),

  view: (ask, sale, lines) => ({
    sale_invoice_data: {
      ...stored(ask, sale),
      SilverJewellerySoldItem: lines.map(line => silverDetail(ask, sale, line)),
    },
    tax_headings: TAX_HEADINGS,
  }),

  form: (ask, sale, lines) => ({
    ...SALE_CHOICES,
    sale_issue_data: stored(ask, sale),
    stock_data: lines.map(line => formLine(ask, sale, line)),
  }),
});

const stored = ({ shop }: Ask, sale: Sale): SilverSale => ({
  SilverJewellerySale: saleHeader(shop, sale),
  SilverJewellerySaleDue: saleDues(shop, sale),
  SilverJewellerySaleTax: sale.sale.taxes,
  ...partiesOf(sale),
});

function formLine(ask: Ask, sale: Sale, line: SilverItemLine): SilverSaleFormLine {
  // Goods of a line can come from several places, and those that came from a customer were on
  // approval. Four pieces sold from approvals of 2 and 1 leave two entries here; the fourth came
  // from stock.
  const lent = ask.shop.goods
    .origins(line.item, line.id)
    .filter(({ place }) => place === 'customer');
  return {
    ...silverForCustomer(ask, line.item, sale.customer),
    SilverJewellerySoldItem: {
      ...silverLine(ask, sale, line),
      memo_sale_checkbox: lent.length > 0 ? 'yes' : 'no',
      memo_sold_items: lent.map(({ on = 0, quantity }) => ({
        silver_memo_issued_item_id: on,
        ...silverQuantity(quantity),
      })),
    },
  };
}

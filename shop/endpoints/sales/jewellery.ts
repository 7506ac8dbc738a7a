/*
 * Sets up the invoices for jewellery: addresses, form names and answer shapes for
 * `invoiceEndpoints`. Posted lines are read as `JEWELLERY_LINES` does it, with nothing added for
 * sales. Reading an invoice and changing it share the head that `stored` makes and differ in how
 * they show the lines.
 */
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import type {
  JewellerySale,
  JewellerySaleFormLine,
} from '../../../src/app/api/jewellery/documents';
import type { Ask } from '../../http/ask';
import { dividedPrice, type Sale } from '../../model/documents';
import { money } from '../../model/money';
import { partiesOf } from '../../records/documents';
import { jewelleryRecord } from '../../records/jewellery';
import { listedSale, saleDues, saleHeader } from '../../records/sales';
import {
  JEWELLERY_LINES,
  jewelleryDetail,
  jewelleryLine,
  type PieceLine,
} from '../documents/jewellery';
import { invoiceEndpoints, SALE_CHOICES, TAX_HEADINGS } from './invoices';

export const jewellerySales = invoiceEndpoints<PieceLine, JewelleryAnswers>({
  ...JEWELLERY_LINES,
  at: '/jewellery_sale',
  model: 'JewellerySale',
  item: 'JewellerySaleItem',

  list: page => ({
    sale_invoices: page.map(sale => ({
      JewellerySale: { ...listedSale(sale), total_items: sale.lines.length },
      ...partiesOf(sale),
    })),
  }),

  view: (ask, sale, lines) => ({
    sale_invoice_data: {
      ...stored(ask, sale),
      JewellerySaleItem: lines.map(line => jewelleryDetail(ask, sale, line)),
    },
    tax_headings: TAX_HEADINGS,
  }),

  // The form splits a line's price in two: `sales_amt` is the divided price and `discount_amt` the
  // rest, rounded as money. A price of 1000 divided to 950 leaves a discount of 50.
  form: (ask, sale, lines) => ({
    ...SALE_CHOICES,
    sale_issue_data: stored(ask, sale),
    stock_data: lines.map((line): JewellerySaleFormLine => ({
      ...jewelleryRecord(ask, line.item),
      JewellerySaleItem: {
        ...jewelleryLine(ask, sale, line),
        sales_amt: dividedPrice(line),
        discount_amt: money(line.price - dividedPrice(line)),
      },
    })),
  }),
});

/**
 * The head of an invoice with its dues, taxes and parties, used by both `view` and `form`.
 */
const stored = ({ shop }: Ask, sale: Sale): JewellerySale => ({
  JewellerySale: saleHeader(shop, sale),
  JewellerySaleDue: saleDues(shop, sale),
  JewellerySaleTax: sale.sale.taxes,
  ...partiesOf(sale),
});

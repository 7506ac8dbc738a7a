/*
 * Sets up the invoices for gems: addresses, form names and answer shapes for `invoiceEndpoints`.
 * Packets can be sold in part, from stock or from what a customer has on approval. The form
 * therefore has to add back what a stored line has taken from each place, which `formLine` does.
 */
import type { GemsAnswers } from '../../../src/app/api/gems/answers';
import type { GemsSale, GemsSaleFormLine } from '../../../src/app/api/gems/documents';
import type { Ask } from '../../http/ask';
import type { Sale } from '../../model/documents';
import type { Spot } from '../../model/goods';
import { total } from '../../model/quantity';
import { partiesOf } from '../../records/documents';
import { gemsRecord } from '../../records/gems';
import { listedSale, saleDues, saleHeader } from '../../records/sales';
import { GEMS_LINES, gemsDetail, gemsLine, type PacketLine } from '../documents/gems';
import { takenFrom } from './asked';
import { invoiceEndpoints, SALE_CHOICES, TAX_HEADINGS } from './invoices';

export const gemsSales = invoiceEndpoints<PacketLine, GemsAnswers>({
  ...GEMS_LINES,
  at: '/gems_sales',
  model: 'GemsSale',
  item: 'GemsSoldItem',

  // `stored` is the line's earlier state here, not the function below. Its approval lines are kept
  // along with those the form names, but without the tick nothing is taken from approvals.
  read: (shop, sent, stored) => ({
    ...GEMS_LINES.read(shop, sent),
    takes: takenFrom(sent, stored),
  }),

  list: page => ({
    sale_invoices: page.map(sale => ({
      GemsSale: { ...listedSale(sale), total_items: sale.lines.length },
      ...partiesOf(sale),
    })),
  }),

  view: (ask, sale, lines) => ({
    sale_invoice_data: {
      ...stored(ask, sale),
      GemsSoldItem: lines.map(line => gemsDetail(ask, line)),
    },
    tax_headings: TAX_HEADINGS,
  }),

  form: (ask, sale, lines) => ({
    ...SALE_CHOICES,
    sale_issue_data: stored(ask, sale),
    stock_data: lines.map(line => formLine(ask, line)),
  }),
});

/**
 * The head of an invoice, the same for reading and for changing it.
 */
const stored = ({ shop }: Ask, sale: Sale): GemsSale => ({
  GemsSale: saleHeader(shop, sale),
  GemsSaleDue: saleDues(shop, sale),
  GemsSaleTax: sale.sale.taxes,
  ...partiesOf(sale),
});

/** A line for the form, which counts what it sells as still there, or could not sell it again. */
function formLine(ask: Ask, line: PacketLine): GemsSaleFormLine {
  const { goods } = ask.shop;
  const { item } = line;
  const record = gemsRecord(ask, item);
  // Where the goods of this line came from, with the quantity from each spot. A sale may draw on
  // stock and on several approvals at once.
  const origins = goods.origins(item, line.id);
  const [bought, lent] = [origins.filter(isStock), origins.filter(origin => !isStock(origin))];
  // Say a line sold 6 pieces from stock and 4 from an approval. With 20 still in stock, the form
  // shows 20 + 6 = 26.
  const stock = total([{ quantity: goods.at(item, 'stock') }, ...bought]);
  // `lent` goes in twice: once for what the customer still holds on those approvals, once for what
  // this line took from them. With 1 piece still held and 4 sold, that is 5 on memo.
  const memo = total([
    ...lent.map(({ on }) => ({ quantity: goods.at(item, 'customer', on) })),
    ...lent,
  ]);
  return {
    ...record,
    GemsStock: {
      ...record.GemsStock,
      stock_pcs: stock.pcs,
      stock_wt: stock.wt,
      memo_issued_item_ids: lent.map(({ on }) => on).join(),
    },
    // The line's "Sale It" comes back ticked when something is on memo.
    ...(lent.length > 0 && { memo_pcs: memo.pcs, memo_wt: memo.wt }),
    GemsSoldItem: gemsLine(line),
  };
}

const isStock = ({ place }: Spot) => place === 'stock';

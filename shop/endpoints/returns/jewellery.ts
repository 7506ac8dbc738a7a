/*
 * Sets up the returns of jewellery: the addresses, form names and answer shapes that
 * `returnEndpoints` needs to serve them. A posted line names the sale line it takes back in
 * `takes`, and `reversedBy` follows that id to the sale when the return is opened again. The list
 * of sold pieces and the form both show prices through `paidFor`, so a piece is offered at the
 * same figure in either place.
 */
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import type {
  JewelleryReturnFormLine,
  SoldJewellery,
} from '../../../src/app/api/jewellery/documents';
import type { Ask } from '../../http/ask';
import type { DocumentLine, Sale, ShopDocument } from '../../model/documents';
import { money } from '../../model/money';
import { soldFor } from '../../model/sold';
import { documentHeader, partiesOf } from '../../records/documents';
import { jewelleryRecord } from '../../records/jewellery';
import { JEWELLERY_LINES, jewelleryDetail, type PieceLine } from '../documents/jewellery';
import { reversedBy } from './returnable';
import { listedReturn, returnEndpoints } from './returns';

export const jewelleryReturns = returnEndpoints<PieceLine, JewelleryAnswers>({
  ...JEWELLERY_LINES,
  at: '/jewellery_sales_return',
  model: 'JewellerySalesReturn',
  item: 'JewellerySalesReturnItem',

  // The spread comes first, so `price` and `takes` here replace what the shared reader gives. A
  // return line takes back one sale line, and `reversedBy` looks at the first id alone.
  read: (shop, sent) => ({
    ...JEWELLERY_LINES.read(shop, sent),
    price: money(sent.number('price')),
    takes: [sent.number('jewellery_sale_item_id')],
  }),

  list: page => ({
    sales_return_invoices: page.map(document => ({
      JewellerySalesReturn: listedReturn(document),
      ...partiesOf(document),
    })),
  }),

  view: (ask, document, lines) => ({
    sales_return_invoice_data: {
      JewellerySalesReturn: documentHeader(document),
      ...partiesOf(document),
      JewellerySalesReturnItem: lines.map(line => jewelleryDetail(ask, document, line)),
    },
  }),

  form: (ask, document, lines) => ({
    sales_return_issue_data: {
      JewellerySalesReturn: documentHeader(document),
      ...partiesOf(document),
    },
    stock_data: lines.map(line => formLine(ask, document, line)),
  }),

  sold: {
    path: 'soldList.json',
    search: 'general_search',
    leftOut: 'notInvalues',
    designNo: ({ stock }) => stock.design_no,
    // `first` suffices, as the answer has room for one sale per piece. It is the newest sale,
    // unless the open return holds a line of another.
    list: (ask, page) => ({
      jewellery_stock: page.map(({ first }): SoldJewellery => ({
        ...jewelleryRecord(ask, first.line.item),
        JewellerySale: documentHeader(first.sale),
        // The form proposes one of these, by how it divides prices.
        JewellerySaleItem: {
          id: first.line.id,
          price: paidFor(first),
          sales_amt: paidFor(first),
        },
      })),
    }),
  },
});

/** What the customer has paid for a piece, after the discount. */
const paidFor = ({ sale, line }: { sale: Sale; line: DocumentLine }) =>
  soldFor(sale, line, line.quantity);

/**
 * Builds a line of the return's form: the refund as it stands, next to the sale it came from for
 * comparison.
 */
function formLine(ask: Ask, document: ShopDocument, line: PieceLine): JewelleryReturnFormLine {
  // This is undefined when no sale line matches both the id and the item. The return's own header
  // and price then fill the sale's place, so the form still gets every field.
  const sold = reversedBy(ask.shop, line);
  return {
    ...jewelleryRecord(ask, line.item),
    JewellerySalesReturnItem: { id: line.id, price: line.price },
    sales_data: {
      JewellerySale: documentHeader(sold?.sale ?? document),
      JewellerySaleItem: { price: sold ? paidFor(sold) : line.price },
    },
  };
}

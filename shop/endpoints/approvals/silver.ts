/*
 * Answers the app's requests about silver lent on approval. The shared endpoints get the records
 * for the list, the view and the form, and further requests look up stock, list what is still out
 * and take it back. Silver is counted in pieces and two weights, and these go by other names in
 * the app than in the model, so wt and nwt are renamed on the way in and out. What was returned or
 * sold is read from goods by item and line id.
 */
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import type {
  SilverApprovalFormLine,
  SilverOnApproval,
} from '../../../src/app/api/silver/documents';
import type { Endpoints } from '../../http/ask';
import { pageOf } from '../../http/lists';
import { linesTotal, type ShopDocument } from '../../model/documents';
import type { Shop } from '../../model/shop';
import { customerRecord } from '../../records/customer';
import { currencyList, partiesOf, STATES } from '../../records/documents';
import { silverWithThumbs } from '../../records/silver';
import {
  designOf,
  SILVER_LINES,
  silverDetail,
  silverLine,
  silverQuantity,
  type SilverItemLine,
} from '../documents/silver';
import { inStock, lookedUp } from '../look-ups';
import { isItemFound } from '../stock/narrowed';
import { APPROVAL_STATES, approvalEndpoints, approvalHeader, listedApproval } from './approvals';
import { stillOut, takeBack } from './still-out';

const at = '/sj/memo_issue';

export const silverApprovals: Endpoints = {
  ...approvalEndpoints<SilverItemLine, SilverAnswers>({
    ...SILVER_LINES,
    at,
    model: 'SilverMemoIssue',
    item: 'SilverMemoIssuedItem',
    range: { from: 'start_due_date', to: 'end_due_date' },

    list: page => ({
      memo_invoices: page.map(approval => ({
        SilverMemoIssue: { ...listedApproval(approval), memo_amount: linesTotal(approval.lines) },
        ...partiesOf(approval),
      })),
      status_des: APPROVAL_STATES,
    }),

    view: (ask, approval, lines) => ({
      memo_invoice_data: {
        SilverMemoIssue: approvalHeader(approval),
        ...partiesOf(approval),
        SilverMemoIssuedItem: lines.map(line => silverDetail(ask, approval, line)),
      },
      status_des: STATES,
    }),

    form: (ask, approval, lines) => ({
      currency_list: currencyList,
      memo_issue_data: { SilverMemoIssue: approvalHeader(approval), ...partiesOf(approval) },
      // The form adds what the line holds to what is in stock.
      stock_data: lines.map((line): SilverApprovalFormLine => {
        // Returned and sold are sent beside the line's own quantity, so that what it still holds
        // can be worked out: 10 pieces lent, 3 returned and 2 sold leave 5.
        const { returned, sold } = ask.shop.goods.fate(line.item, line.id);
        return {
          ...silverWithThumbs(ask, line.item),
          SilverMemoIssuedItem: {
            ...silverLine(ask, approval, line),
            value: line.price,
            return_pcs: returned.pcs,
            sold_pcs: sold.pcs,
          },
        };
      }),
    }),
  }),

  [`GET ${at}/stockDetail.json`]: (ask): SilverAnswers['getPendingItemDetail'] => {
    const stock_data = lookedUp(ask.shop.silver, ask.query, 'stock_id')
      .filter(inStock(ask.shop))
      .map(item => silverWithThumbs(ask, item));
    // The stones are those of the first item found; when nothing is found, an empty object goes
    // out in their place.
    return { stock_data, used_stones: stock_data[0]?.used_stones ?? {} };
  },

  [`GET ${at}/memoReturn.json`]: ({ shop, query }): SilverAnswers['getPendingItemsList'] => {
    // The query's names differ from those for gems, but stillOut takes the same three limits from
    // both.
    const found = stillOut(shop, SILVER_LINES, {
      customers: query.ids('customer_id'),
      dueFrom: query.day('date_from'),
      dueTo: query.day('date_to'),
    }).filter(({ approval: { number, customer }, lent: { item } }) => {
      // An item may have no design, in which case that entry is undefined and the other texts
      // still count.
      const texts = [number, customer.customer_name, item.number, item.design?.number];
      return isItemFound(item, query.text('general_search'), texts);
    });
    const { rows, paging } = pageOf(found, query);
    return {
      issued_data: rows.map(({ approval, lent }) => outRow(shop, approval, lent)),
      paging_option: paging,
    };
  },

  // All three figures must be filled in, and none may exceed what is out. With 5 pieces, 20 and 18
  // out, returning 2, 8 and 7 leaves 3, 12 and 11; returning 19 as return_nwt is refused, even if
  // the other two fit.
  [`POST ${at}/returnMemoItem.json`]: ask =>
    takeBack(ask, SILVER_LINES, {
      model: 'SilverMemoIssuedItem',
      id: 'silver_memo_issued_item_id',
      units: { pcs: 'return_pcs', wt: 'return_gwt', nwt: 'return_nwt' },
    }),
};

/**
 * A row for one line still out. The quantity is the whole of what was lent, not the rest: a line
 * of 5 pieces with 2 returned shows 5 and 2, never 3.
 */
function outRow({ goods }: Shop, approval: ShopDocument, lent: SilverItemLine): SilverOnApproval {
  const { id, item, quantity } = lent;
  const { returned, sold } = goods.fate(item, id);
  return {
    SilverMemoIssue: approvalHeader(approval),
    SilverMemoIssuedItem: {
      id,
      ...silverQuantity(quantity),
      return_pcs: returned.pcs,
      return_gwt: returned.wt,
      return_nwt: returned.nwt,
      sold_pcs: sold.pcs,
      sold_gwt: sold.wt,
      sold_nwt: sold.nwt,
    },
    Design: designOf(item),
    Customer: customerRecord(approval.customer),
  };
}

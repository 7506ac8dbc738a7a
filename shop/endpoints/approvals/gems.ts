/*
 * Answers the app's requests about gems lent on approval. The shared endpoints get the records for
 * the list, the view and the form from here, and three requests are added: looking up stock,
 * listing what customers still hold, and taking it back. What has become of a line is read from
 * goods in issuedItem, which the view, the form and the list of what is out all use, so the three
 * agree.
 */
import type { GemsAnswers } from '../../../src/app/api/gems/answers';
import type { GemsApprovalFormLine, GemsApprovalLine } from '../../../src/app/api/gems/documents';
import type { Ask, Endpoints } from '../../http/ask';
import { isAmong, pageOf } from '../../http/lists';
import type { ShopDocument } from '../../model/documents';
import { plus } from '../../model/quantity';
import { customerRecord } from '../../records/customer';
import { currencyList, lineStatus, partiesOf, STATES } from '../../records/documents';
import { gemsForCustomer, gemsRecord } from '../../records/gems';
import { GEMS_LINES, gemsDetail, gemsLine, type PacketLine } from '../documents/gems';
import { customerOf, inStock, lookedUp } from '../look-ups';
import { isItemFound } from '../stock/narrowed';
import { APPROVAL_STATES, approvalEndpoints, approvalHeader, listedApproval } from './approvals';
import { stillOut, takeBack } from './still-out';

/**
 * Goes to the shared endpoints too, so that their paths and those written out below start alike.
 */
const at = '/gems_memo_issue';

export const gemsApprovals: Endpoints = {
  ...approvalEndpoints<PacketLine, GemsAnswers>({
    ...GEMS_LINES,
    at,
    model: 'GemsMemoIssue',
    item: 'GemsMemoIssuedItem',
    range: { from: 'start_date', to: 'end_date' },

    list: page => ({
      memo_invoices: page.map(approval => ({
        GemsMemoIssue: listedApproval(approval),
        ...partiesOf(approval),
      })),
      status_des: APPROVAL_STATES,
    }),

    // The codes explained here are those of lines, so the view sends STATES, where the list sends
    // the words for whole approvals.
    view: (ask, approval, lines) => ({
      memo_invoice_data: {
        GemsMemoIssue: approvalHeader(approval),
        ...partiesOf(approval),
        GemsMemoIssuedItem: lines.map(line => detailLine(ask, approval, line)),
      },
      status_des: STATES,
    }),

    form: (ask, approval, lines) => ({
      currency_list: currencyList,
      memo_issue_data: { GemsMemoIssue: approvalHeader(approval), ...partiesOf(approval) },
      stock_data: lines.map(line => formLine(ask, approval, line)),
    }),
  }),

  [`GET ${at}/stockDetail.json`]: (ask): GemsAnswers['getStockItemDetailForPending'] => ({
    stock_data: lookedUp(ask.shop.gems, ask.query, 'gems_stock_id')
      .filter(inStock(ask.shop))
      .map(item => gemsForCustomer(ask, item, customerOf(ask.query))),
  }),

  [`GET ${at}/memoReturn.json`]: (ask): GemsAnswers['getPendingItemsList'] => {
    const { shop, query } = ask;
    const stones = query.ids('stone_ids');
    // Customer and due date narrow the approvals first. Stone and search text are then tested line
    // by line, so one approval can give several rows or none.
    const found = stillOut(shop, GEMS_LINES, {
      customers: query.ids('customer_ids'),
      dueFrom: query.day('due_date_start'),
      dueTo: query.day('due_date_end'),
    }).filter(({ approval: { number, customer }, lent: { item } }) => {
      const { stone } = item.attributes;
      const texts = [number, customer.customer_name, item.number, shop.masters.name(stone)];
      return isAmong(stones, stone) && isItemFound(item, query.text('general_search'), texts);
    });
    // Paged only after both filters, so that pages are cut from the matches alone.
    const { rows, paging } = pageOf(found, query);
    return {
      issued_items: rows.map(({ approval, lent }) => {
        const { GemsStock, Stone } = gemsRecord(ask, lent.item);
        return {
          GemsMemoIssue: approvalHeader(approval),
          GemsMemoIssuedItem: issuedItem(ask, approval, lent),
          GemsStock,
          Stone,
          Customer: customerRecord(approval.customer),
        };
      }),
      paging_option: paging,
    };
  },

  // Both fields must hold a number, if only 0. Weight is held to what is out, but pieces are not:
  // with 3 pieces and a weight of 2.5 out, 4 pieces and 2 pass, while a weight of 3 is refused.
  [`POST ${at}/returnMemoItem.json`]: ask =>
    takeBack(ask, GEMS_LINES, {
      model: 'GemsMemoIssuedItem',
      id: 'gems_memo_issued_item_id',
      units: { pcs: 'return_pcs', wt: 'return_wt' },
    }),
};

/**
 * issuedItem comes last, so its fields win where both have one of the same name.
 */
const detailLine = (ask: Ask, approval: ShopDocument, line: PacketLine): GemsApprovalLine => ({
  ...gemsDetail(ask, line),
  ...issuedItem(ask, approval, line),
});

/** A line for the form, which counts what it holds as still there, or could not lend it again. */
function formLine(ask: Ask, approval: ShopDocument, line: PacketLine): GemsApprovalFormLine {
  const { goods } = ask.shop;
  const record = gemsRecord(ask, line.item);
  // With 5 pieces in stock and 2 still out on this line, the form is told 7. Asking by line.id
  // keeps out what other approvals hold of the same item.
  const there = plus(goods.at(line.item, 'stock'), goods.at(line.item, 'customer', line.id));
  return {
    ...record,
    GemsStock: { ...record.GemsStock, stock_pcs: there.pcs, stock_wt: there.wt },
    GemsMemoIssuedItem: issuedItem(ask, approval, line),
  };
}

/** A line with what has become of it. */
function issuedItem({ shop: { goods } }: Ask, approval: ShopDocument, line: PacketLine) {
  const { returned, sold } = goods.fate(line.item, line.id);
  return {
    ...gemsLine(line),
    status: lineStatus(goods, approval, line),
    return_pcs: returned.pcs,
    return_wt: returned.wt,
    sale_pcs: sold.pcs,
    sale_wt: sold.wt,
  };
}

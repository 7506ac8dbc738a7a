/*
 * Answers the app's requests about jewellery lent on approval. The shared endpoints get the
 * records for the list, the view and the form, and two requests are added: looking up stock and
 * taking pieces back. A piece comes back whole, so a return names pieces and lines but no
 * quantities, and it is handled here rather than by the takeBack that gems and silver share.
 */
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import type { JewelleryApprovalFormLine } from '../../../src/app/api/jewellery/documents';
import type { Endpoints } from '../../http/ask';
import { linesTotal } from '../../model/documents';
import { ONE_PIECE } from '../../model/quantity';
import { refuse } from '../../model/refusal';
import { currencyList, partiesOf, STATES } from '../../records/documents';
import { jewelleryRecord } from '../../records/jewellery';
import {
  JEWELLERY_LINES,
  jewelleryDetail,
  jewelleryLine,
  type PieceLine,
} from '../documents/jewellery';
import { inStock, lookedUp } from '../look-ups';
import { APPROVAL_STATES, approvalEndpoints, approvalHeader, listedApproval } from './approvals';

const at = '/jewellery_memo_issue';

export const jewelleryApprovals: Endpoints = {
  ...approvalEndpoints<PieceLine, JewelleryAnswers>({
    ...JEWELLERY_LINES,
    at,
    model: 'JewelleryMemoIssue',
    item: 'JewelleryMemoIssuedItem',
    range: { from: 'start_due_date', to: 'end_due_date' },

    // The amount is taken over all lines of the approval, not just those still out.
    list: page => ({
      memo_invoices: page.map(approval => ({
        JewelleryMemoIssue: {
          ...listedApproval(approval),
          memo_amount: linesTotal(approval.lines),
        },
        ...partiesOf(approval),
      })),
      status_des: APPROVAL_STATES,
    }),

    view: (ask, approval, lines) => ({
      memo_invoice_data: {
        JewelleryMemoIssue: approvalHeader(approval),
        ...partiesOf(approval),
        JewelleryMemoIssuedItem: lines.map(line => jewelleryDetail(ask, approval, line)),
      },
      status_des: STATES,
    }),

    form: (ask, approval, lines) => ({
      currency_list: currencyList,
      memo_issue_data: { JewelleryMemoIssue: approvalHeader(approval), ...partiesOf(approval) },
      stock_data: lines.map((line): JewelleryApprovalFormLine => ({
        ...jewelleryRecord(ask, line.item),
        JewelleryMemoIssuedItem: jewelleryLine(ask, approval, line),
      })),
    }),
  }),

  [`GET ${at}/stockDetail.json`]: (ask): JewelleryAnswers['getPendingItemDetail'] => ({
    stock_data: lookedUp(ask.shop.jewellery, ask.query, 'stock_id')
      .filter(inStock(ask.shop))
      .map(item => jewelleryRecord(ask, item)),
  }),

  // The pieces come in the query, each with the id of its stock item and, as ref_id, that of the
  // approval line it was lent on.
  [`GET ${at}/returnMemoItem.json`]: ({ shop, user, query }) => {
    const pieces = query.lines('ref_data');
    // Refused before any goods are touched, so the message below has at least one piece to count.
    refuse(pieces.length === 0 && 'Please choose a piece.');
    // One group for the whole batch: if a later piece is refused, those before it do not stay
    // taken back.
    shop.goods.together(() => {
      for (const piece of pieces) {
        const item = shop.jewellery.withId(piece.number('jewellery_stock_id'));
        shop.trade.takeBack(user, { id: piece.number('ref_id'), item }, ONE_PIECE);
      }
    });
    // One entry gives "1 piece is back." and three give "3 pieces are back."
    return { message: `${pieces.length} ${pieces.length === 1 ? 'piece is' : 'pieces are'} back.` };
  },
};

import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import type { JewelleryApprovalFormLine } from '../../../src/app/api/jewellery/documents';
import type { Endpoints } from '../../http/ask';
import { ONE_PIECE } from '../../model/quantity';
import { refuse } from '../../model/refusal';
import { jewelleryRecord } from '../../records/jewellery';
import { JEWELLERY_LINES, jewelleryLine } from '../documents/jewellery';
import { inStock, lookedUp } from '../look-ups';
import { approvalEndpoints } from './approvals';

const at = '/jewellery_memo_issue';

export const jewelleryApprovals: Endpoints = {
  ...approvalEndpoints({
    ...JEWELLERY_LINES,
    at,
    model: 'JewelleryMemoIssue',
    item: 'JewelleryMemoIssuedItem',
    amount: 'memo_amount',
    range: { from: 'start_due_date', to: 'end_due_date' },
    form: (ask, approval, line): JewelleryApprovalFormLine => ({
      ...jewelleryRecord(ask, line.item),
      JewelleryMemoIssuedItem: jewelleryLine(ask, approval, line),
    }),
  }),

  [`GET ${at}/stockDetail.json`]: (ask): JewelleryAnswers['getPendingItemDetail'] => ({
    stock_data: lookedUp(ask.shop.jewellery, ask.query, 'stock_id')
      .filter(inStock(ask.shop))
      .map(item => jewelleryRecord(ask, item)),
  }),

  [`GET ${at}/returnMemoItem.json`]: ({ shop, user, query }) => {
    const pieces = query.lines('ref_data');
    refuse(pieces.length === 0 && 'Please choose a piece.');
    shop.goods.together(() => {
      for (const piece of pieces) {
        const item = shop.jewellery.withId(piece.number('jewellery_stock_id'));
        shop.trade.takeBack(user, { id: piece.number('ref_id'), item }, ONE_PIECE);
      }
    });
    return { message: `${pieces.length} ${pieces.length === 1 ? 'piece is' : 'pieces are'} back.` };
  },
};

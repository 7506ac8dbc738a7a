import type { Endpoints } from '../../http/ask';
import { ONE_PIECE } from '../../model/quantity';
import { Refusal } from '../../model/refusal';

export const jewelleryApprovals: Endpoints = {
  'GET /jewellery_memo_issue/returnMemoItem.json': ({ shop, user, query }) => {
    const pieces = query.lines('ref_data');
    if (pieces.length === 0) {
      throw new Refusal('Please choose a piece.');
    }
    shop.goods.together(() => {
      for (const piece of pieces) {
        const item = shop.jewellery.withId(piece.number('jewellery_stock_id'));
        shop.trade.takeBack(user, { id: piece.number('ref_id'), item }, ONE_PIECE);
      }
    });
    return { message: `${pieces.length} ${pieces.length === 1 ? 'piece is' : 'pieces are'} back.` };
  },
};

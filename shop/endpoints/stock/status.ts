/*
 * Tells which statuses a piece of jewellery can be given by hand, and gives it one. A status isn't
 * stored by this code: it is derived from where the piece is, so a change is a move from one place
 * to another. Both requests use `choices`, so what is offered and what is accepted stay the same.
 */
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import type { Labels } from '../../../src/app/api/records';
import type { Endpoints } from '../../http/ask';
import type { JewelleryItem } from '../../model/items';
import { ONE_PIECE } from '../../model/quantity';
import { Refusal, refuse } from '../../model/refusal';
import type { Shop } from '../../model/shop';
import { jewelleryRecord } from '../../records/jewellery';
import { placeOf, STATUS_LABELS, statusOf } from '../../records/status';

/** Statuses that the staff can give. Where a piece is lent or sold, its documents tell. */
const CHOICES = [1, 6, 7, 8];

export const jewelleryStatus: Endpoints = {
  'GET /jewellery_stock/updateStatus.json': (ask): JewelleryAnswers['getStockStatusData'] => {
    const item = ask.shop.jewellery.withNumber(ask.query.text('stock_no'));
    const { JewelleryStock } = jewelleryRecord(ask, item);
    return {
      stock_data: { JewelleryStock },
      status_to_be_update: choices(ask.shop, item),
      all_status_des: STATUS_LABELS,
    };
  },

  'POST /jewellery_stock/updateStatus.json': ({ shop, user, query, form }) => {
    const item = shop.jewellery.withNumber(query.text('stock_no'));
    const sent = form.record('JewelleryStock');
    const remarks = sent.text('remarks');
    const chosen = sent.text('update_status');
    const from = placeOf(statusOf(shop.goods, item));
    const to = placeOf(Number(chosen));
    // Both messages are gathered in one call, so the user sees them together; this comes before
    // the check of the status, which an empty choice would fail too.
    refuse(!chosen && 'Please choose a status.', !remarks && 'Please write a remark.');
    if (!from || !to || !(chosen in choices(shop, item))) {
      throw new Refusal(`The status of ${item.number} can't be changed in this way.`);
    }
    shop.goods.move(user, {
      item,
      quantity: ONE_PIECE,
      from: { place: from },
      to: { place: to },
      remarks,
    });
    return { message: `${item.number}: ${STATUS_LABELS[chosen] ?? ''}.` };
  },
};

function choices({ goods }: Shop, item: JewelleryItem): Labels {
  const status = statusOf(goods, item);
  // From 6 the choices are 1, 7 and 8. A piece whose status isn't in the list gets no choices, so
  // the POST refuses to move it.
  const others = CHOICES.includes(status) ? CHOICES.filter(code => code !== status) : [];
  return Object.fromEntries(others.map(code => [code, STATUS_LABELS[code] ?? '']));
}

import type { JewelleryAnswers } from '../../../src/app/api/jewellery-answers';
import type { Endpoints } from '../../http/api';
import { isWithin, pageOf } from '../../http/lists';
import { jewelleryRecord } from '../../records/jewellery';
import { STATUS_LABELS } from '../../records/status';
import { listed } from './listed';
import { highest, narrowedJewels } from './narrowed';

export const jewelleryStock: Endpoints = {
  'GET /jewellery_stock/getStockListFiltered.json': (ask): JewelleryAnswers['getStockList'] => {
    const { shop, query } = ask;
    const [from, to] = [query.number('selling_price_from'), query.number('selling_price_to')];
    const isWanted = narrowedJewels(ask);
    const list = listed(ask, shop.jewellery.all);
    const found = list.filter(
      item => isWithin(item.stock.selling_price, from, to) && isWanted(item, item.stock.design_no),
    );
    const { rows, paging } = pageOf(found, query);
    return {
      jewellery_stock: rows.map(item => jewelleryRecord(ask, item)),
      max_selling_price: highest(list.map(({ stock }) => stock.selling_price)),
      stats_des: STATUS_LABELS,
      paging_option: paging,
    };
  },
};

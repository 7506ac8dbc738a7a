import type { SilverAnswers } from '../../../src/app/api/silver-answers';
import type { Endpoints } from '../../http/api';
import { isWithin, pageOf } from '../../http/lists';
import { silverRecord } from '../../records/silver';
import { STATUS_LABELS } from '../../records/status';
import { listed } from './listed';
import { highest, narrowedJewels } from './narrowed';

export const silverStock: Endpoints = {
  'GET /sj/stockListApi.json': (ask): SilverAnswers['getStockList'] => {
    const { shop, query } = ask;
    const unit = query.text('price_unit') || 'all';
    const from = query.number('selling_price_from_per_unit');
    const to = query.number('selling_price_to_per_unit');
    const isWanted = narrowedJewels(ask);
    const list = listed(ask, shop.silver.all);
    const found = list.filter(
      item =>
        ['all', item.stock.price_unit].includes(unit) &&
        isWithin(item.stock.selling_per_unit, from, to) &&
        isWanted(item, item.design?.number),
    );
    const { rows, paging } = pageOf(found, query);
    const highestBy = (by: string) =>
      highest(list.map(({ stock }) => (stock.price_unit === by ? stock.selling_per_unit : 0)));
    return {
      stock_data: rows.map(item => silverRecord(ask, item)),
      pcs_wise_max_selling_price: highestBy('pcs'),
      wt_wise_max_selling_price: highestBy('gwt'),
      stats_des: STATUS_LABELS,
      paging_option: paging,
    };
  },
};

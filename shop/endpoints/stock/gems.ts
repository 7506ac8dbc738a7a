import type { GemsAnswers } from '../../../src/app/api/gems-answers';
import type { Ask, Endpoints } from '../../http/api';
import { isWithin, pageOf } from '../../http/lists';
import type { GemsItem } from '../../model/items';
import type { MasterName } from '../../model/masters';
import { gemsForCustomer } from '../../records/gems';
import { highest, narrowed } from './narrowed';

const FACETS: MasterName[] = ['stone', 'shape', 'size', 'cut', 'color', 'origin', 'quality'];

export const gemsStock: Endpoints = {
  'GET /gems_stock/getStockListFiltered.json': (ask): GemsAnswers['getGemsStockList'] => {
    const { shop, query } = ask;
    const { masters } = shop;
    const [from, to] = [query.number('selling_price_from'), query.number('selling_price_to')];
    const certification = query.text('certification_type');
    const isWanted = narrowed(query, FACETS, query.text('general_search'));
    const customer = { id: query.number('customer_id') };
    const list = listed(ask);
    const found = list.filter(item => {
      const { number, stock, attributes, certificates } = item;
      return (
        ['', stock.certification_type].includes(certification) &&
        isWithin(stock.selling_price_per_cts, from, to) &&
        isWanted(item, [masters.name(attributes.stone), number, stock.lot_no], certificates)
      );
    });
    const { rows, paging } = pageOf(found, query);
    return {
      stock_data: rows.map(item => gemsForCustomer(ask, item, customer)),
      max_selling_price: highest(list.map(({ stock }) => stock.selling_price_per_cts)),
      paging_option: paging,
    };
  },
};

/** The packets of a list before it is narrowed. */
function listed({ shop: { gems, goods, trade }, query }: Ask): GemsItem[] {
  const customer = { id: query.number('customer_id') };
  const isLeft = (item: GemsItem) => trade.isForSale(item);
  switch (query.text('type')) {
    case 'in_stock_n_pending':
      return gems.all.filter(item => trade.isForSale(item, customer));
    case 'all_active':
      return query.text('in_type') === 'Stock' ? gems.all.filter(isLeft) : gems.all;
    default:
      return gems.all.filter(item => goods.holdings(item, 'stock').length > 0);
  }
}

import type { SilverSaleFormLine } from '../../../src/app/api/silver/documents';
import { silverForCustomer } from '../../records/silver';
import { SILVER_LINES, silverLine, silverQuantity } from '../documents/silver';
import { takenFrom } from './asked';
import { invoiceEndpoints } from './invoices';

export const silverSales = invoiceEndpoints({
  ...SILVER_LINES,
  at: '/sj/sales',
  model: 'SilverJewellerySale',
  item: 'SilverJewellerySoldItem',
  count: 'total_sold_items_count',

  read: (shop, sent, stored) => ({
    ...SILVER_LINES.read(shop, sent),
    takes: takenFrom(sent, stored),
  }),

  form: (ask, sale, line): SilverSaleFormLine => {
    const lent = ask.shop.goods
      .origins(line.item, line.id)
      .filter(({ place }) => place === 'customer');
    return {
      ...silverForCustomer(ask, line.item, sale.customer),
      SilverJewellerySoldItem: {
        ...silverLine(ask, sale, line),
        memo_sale_checkbox: lent.length > 0 ? 'yes' : 'no',
        memo_sold_items: lent.map(({ on = 0, quantity }) => ({
          silver_memo_issued_item_id: on,
          ...silverQuantity(quantity),
        })),
      },
    };
  },
});

import type { SilverDetailLine, SilverSaleFormLine } from '../../../src/app/api/silver/documents';
import type { Ask } from '../../http/ask';
import type { Sale } from '../../model/documents';
import type { SilverItem } from '../../model/items';
import { money } from '../../model/money';
import { titleOf } from '../../records/attributes';
import { lineStatus } from '../../records/documents';
import { silverForCustomer, silverRecord } from '../../records/silver';
import { invoiceEndpoints } from './invoices';
import { takenFrom, type SoldLine } from './kind';

export const silverSales = invoiceEndpoints<SilverItem>({
  line: 'silver',
  at: '/sj/sales',
  sale: 'SilverJewellerySale',
  item: 'SilverJewellerySoldItem',
  count: 'total_sold_items_count',

  read: (shop, sent, stored) => ({
    id: sent.number('id'),
    item: shop.silver.withId(sent.number('silver_stock_id')),
    quantity: { pcs: sent.number('pcs'), wt: sent.number('gwt'), nwt: sent.number('nwt') },
    price: money(sent.number('value')),
    price_per_unit: sent.number('price_per_unit'),
    price_unit: sent.text('price_unit') === 'pcs' ? 'pcs' : 'gwt',
    takes: takenFrom(sent, stored),
  }),

  detail: (ask, sale, line): SilverDetailLine => {
    const record = silverRecord(ask, line.item);
    return {
      ...soldItem(ask, sale, line),
      value: line.price,
      SilverStock: record.SilverStock,
      Design: { design_no: line.item.design?.number ?? '' },
      Category: record.Category,
      SilverStockStone: record.SilverStockStone ?? [],
      gallery: ask.shop.gallery.images(line.item.gallery, ask.address),
    };
  },

  form: (ask, sale, line): SilverSaleFormLine => {
    const lent = ask.shop.goods
      .origins(line.item, line.id)
      .filter(({ place }) => place === 'customer');
    return {
      ...silverForCustomer(ask, line.item, sale.customer),
      SilverJewellerySoldItem: {
        ...soldItem(ask, sale, line),
        memo_sale_checkbox: lent.length > 0 ? 'yes' : 'no',
        memo_sold_items: lent.map(({ on = 0, quantity: { pcs, wt: gwt, nwt } }) => ({
          silver_memo_issued_item_id: on,
          pcs,
          gwt,
          nwt,
        })),
      },
    };
  },

  columns: ['Stock No.', 'Description', 'Pcs', 'Gross g', 'Price', 'Per', 'Amount'],
  row: ({ shop }, { item, quantity, price, price_per_unit = 0, price_unit }) => {
    const name = titleOf(shop.masters, item.attributes);
    const unit = price_unit === 'pcs' ? 'piece' : 'gram';
    return [item.number, name, quantity.pcs, quantity.wt, price_per_unit, unit, price];
  },
});

function soldItem({ shop }: Ask, sale: Sale, line: SoldLine<SilverItem>) {
  const { id, quantity, price_per_unit = 0, price_unit = 'pcs' } = line;
  return {
    id,
    status: lineStatus(shop.goods, sale, line),
    pcs: quantity.pcs,
    gwt: quantity.wt,
    nwt: quantity.nwt,
    price_unit,
    price_per_unit,
  };
}

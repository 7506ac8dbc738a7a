import type { GemsDetailLine, GemsSaleFormLine } from '../../../src/app/api/gems/documents';
import type { DocumentLine } from '../../model/documents';
import type { Spot } from '../../model/goods';
import type { GemsItem } from '../../model/items';
import { money } from '../../model/money';
import { total } from '../../model/quantity';
import { gemsRecord } from '../../records/gems';
import { invoiceEndpoints } from './invoices';
import { takenFrom } from './kind';

export const gemsSales = invoiceEndpoints<GemsItem>({
  line: 'gems',
  at: '/gems_sales',
  sale: 'GemsSale',
  item: 'GemsSoldItem',
  count: 'total_items',

  read: (shop, sent, stored) => ({
    id: sent.number('id'),
    item: shop.gems.withId(sent.number('gems_stock_id')),
    quantity: { pcs: sent.number('pcs'), wt: sent.number('wt'), nwt: 0 },
    price: money(sent.number('price')),
    price_per_unit: sent.number('price_per_cts'),
    description: sent.text('description'),
    takes: takenFrom(sent, stored),
  }),

  detail: (ask, _sale, line): GemsDetailLine => {
    const { GemsStock, Stone } = gemsRecord(ask, line.item);
    return {
      ...soldItem(line),
      GemsStock,
      Stone,
      gallery_data: ask.shop.gallery.images(line.item.gallery, ask.address),
    };
  },

  // The form takes what this invoice sells for still there, or it could not sell it again.
  form: (ask, _sale, line): GemsSaleFormLine => {
    const { goods } = ask.shop;
    const { item } = line;
    const record = gemsRecord(ask, item);
    const origins = goods.origins(item, line.id);
    const [bought, lent] = [origins.filter(isStock), origins.filter(origin => !isStock(origin))];
    const stock = total([{ quantity: goods.at(item, 'stock') }, ...bought]);
    const memo = total([
      ...lent.map(({ on }) => ({ quantity: goods.at(item, 'customer', on) })),
      ...lent,
    ]);
    return {
      ...record,
      GemsStock: {
        ...record.GemsStock,
        stock_pcs: stock.pcs,
        stock_wt: stock.wt,
        memo_issued_item_ids: lent.map(({ on }) => on).join(),
      },
      // Its "Sale It" comes back ticked when something is on memo.
      ...(lent.length > 0 && { memo_pcs: memo.pcs, memo_wt: memo.wt }),
      GemsSoldItem: soldItem(line),
    };
  },

  columns: ['SKU No.', 'Description', 'Pcs', 'Carats', 'Per carat', 'Amount'],
  row: ({ shop: { masters } }, { item, quantity, price, price_per_unit = 0 }) => {
    const { stone, shape, size } = item.attributes;
    const name = [stone, shape, size].flatMap(id => masters.name(id) ?? []).join(', ');
    return [item.number, name, quantity.pcs, quantity.wt, price_per_unit, price];
  },
});

const isStock = ({ place }: Spot) => place === 'stock';

const soldItem = ({
  id,
  quantity: { pcs, wt },
  price_per_unit = 0,
  price,
  description = '',
}: DocumentLine) => ({ id, pcs, wt, price_per_cts: price_per_unit, price, description });

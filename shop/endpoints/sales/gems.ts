import type { GemsSaleFormLine } from '../../../src/app/api/gems/documents';
import type { Spot } from '../../model/goods';
import { total } from '../../model/quantity';
import { gemsRecord } from '../../records/gems';
import { GEMS_LINES, gemsLine } from '../documents/gems';
import { takenFrom } from './asked';
import { invoiceEndpoints } from './invoices';

export const gemsSales = invoiceEndpoints({
  ...GEMS_LINES,
  at: '/gems_sales',
  model: 'GemsSale',
  item: 'GemsSoldItem',
  count: 'total_items',

  read: (shop, sent, stored) => ({
    ...GEMS_LINES.read(shop, sent),
    takes: takenFrom(sent, stored),
  }),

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
      GemsSoldItem: gemsLine(line),
    };
  },
});

const isStock = ({ place }: Spot) => place === 'stock';

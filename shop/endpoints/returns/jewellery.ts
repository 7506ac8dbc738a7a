import type {
  JewelleryReturnFormLine,
  SoldJewellery,
} from '../../../src/app/api/jewellery/documents';
import { dividedPrice } from '../../model/documents';
import { money } from '../../model/money';
import { documentHeader } from '../../records/documents';
import { jewelleryRecord } from '../../records/jewellery';
import { JEWELLERY_LINES, type PieceLine } from '../documents/jewellery';
import { reversedBy } from './returnable';
import { returnEndpoints } from './returns';

export const jewelleryReturns = returnEndpoints<PieceLine>({
  ...JEWELLERY_LINES,
  at: '/jewellery_sales_return',
  model: 'JewellerySalesReturn',
  item: 'JewellerySalesReturnItem',

  read: (shop, sent) => ({
    ...JEWELLERY_LINES.read(shop, sent),
    price: money(sent.number('price')),
    takes: [sent.number('jewellery_sale_item_id')],
  }),

  form: (ask, document, line): JewelleryReturnFormLine => {
    const sold = reversedBy(ask.shop, line) ?? { sale: document, line };
    return {
      ...jewelleryRecord(ask, line.item),
      JewellerySalesReturnItem: { id: line.id, price: line.price },
      sales_data: {
        JewellerySale: documentHeader(sold.sale),
        JewellerySaleItem: { price: money(sold.line.price) },
      },
    };
  },

  sold: {
    path: 'soldList.json',
    search: 'general_search',
    leftOut: 'notInvalues',
    answer: 'jewellery_stock',
    designNo: ({ stock }) => stock.design_no,
    row: (ask, { sale, line }): SoldJewellery => ({
      ...jewelleryRecord(ask, line.item),
      JewellerySale: documentHeader(sale),
      JewellerySaleItem: {
        id: line.id,
        price: money(line.price),
        sales_amt: money(dividedPrice(line)),
      },
    }),
  },
});

import type { JewellerySaleFormLine } from '../../../src/app/api/jewellery/documents';
import { dividedPrice } from '../../model/documents';
import { money } from '../../model/money';
import { jewelleryRecord } from '../../records/jewellery';
import { JEWELLERY_LINES, jewelleryLine } from '../documents/jewellery';
import { invoiceEndpoints } from './invoices';

export const jewellerySales = invoiceEndpoints({
  ...JEWELLERY_LINES,
  at: '/jewellery_sale',
  model: 'JewellerySale',
  item: 'JewellerySaleItem',
  count: 'total_items',

  form: (ask, sale, line): JewellerySaleFormLine => ({
    ...jewelleryRecord(ask, line.item),
    JewellerySaleItem: {
      ...jewelleryLine(ask, sale, line),
      sales_amt: dividedPrice(line),
      discount_amt: money(line.price - dividedPrice(line)),
    },
  }),
});

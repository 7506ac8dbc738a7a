import type {
  JewelleryDetailLine,
  JewellerySaleFormLine,
} from '../../../src/app/api/jewellery/documents';
import type { DocumentLine } from '../../model/documents';
import type { JewelleryItem } from '../../model/items';
import { money } from '../../model/money';
import { ONE_PIECE } from '../../model/quantity';
import { metalOf, titleOf } from '../../records/attributes';
import { lineStatus } from '../../records/documents';
import { jewelleryRecord } from '../../records/jewellery';
import { invoiceEndpoints } from './invoices';

/** Where the form divides prices, `price` is the whole one and `sales_amt` what is left of it. */
const soldFor = ({ price, sales_amt = price }: DocumentLine) => sales_amt;

export const jewellerySales = invoiceEndpoints<JewelleryItem>({
  line: 'jewellery',
  at: '/jewellery_sale',
  sale: 'JewellerySale',
  item: 'JewellerySaleItem',
  count: 'total_items',

  read: (shop, sent) => ({
    id: sent.number('id'),
    item: shop.jewellery.withId(sent.number('jewellery_stock_id')),
    quantity: ONE_PIECE,
    price: sent.number('price'),
    ...(sent.has('sales_amt') && { sales_amt: sent.number('sales_amt') }),
  }),

  detail: (ask, sale, line): JewelleryDetailLine => {
    const { JewelleryStock, Category, SubCategory } = jewelleryRecord(ask, line.item);
    return {
      id: line.id,
      status: lineStatus(ask.shop.goods, sale, line),
      price: money(line.price),
      JewelleryStock,
      Category,
      SubCategory,
      gallery: ask.shop.gallery.images(line.item.gallery, ask.address),
    };
  },

  form: (ask, sale, line): JewellerySaleFormLine => ({
    ...jewelleryRecord(ask, line.item),
    JewellerySaleItem: {
      id: line.id,
      status: lineStatus(ask.shop.goods, sale, line),
      price: line.price,
      sales_amt: soldFor(line),
      discount_amt: money(line.price - soldFor(line)),
    },
  }),

  columns: ['Stock No.', 'Description', 'Gross g', 'Net g', 'Price'],
  row: ({ shop: { masters } }, { item, price }) => {
    const { number, attributes, stock } = item;
    const name = `${titleOf(masters, attributes)}, ${metalOf(masters, attributes).alias_name}`;
    return [number, name, stock.gross_wt, stock.net_wt, money(price)];
  },
});

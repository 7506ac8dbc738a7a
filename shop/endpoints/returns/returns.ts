import type { Ask, Endpoints } from '../../http/ask';
import { isFound, pageOf } from '../../http/lists';
import { linesTotal, type ShopDocument } from '../../model/documents';
import type { JewelleryItem, SilverItem } from '../../model/items';
import { currencyList, documentHeader, partiesOf } from '../../records/documents';
import { documentEndpoints } from '../documents/endpoints';
import type { DocumentKind, ItemLine } from '../documents/kind';
import { returnable, type Returnable } from './returnable';
import { saveReturn } from './save';

type JewelsBusiness = ItemLine<JewelleryItem | SilverItem>;

interface ReturnsKind<L extends JewelsBusiness> extends DocumentKind<L> {
  /** The list of what a customer can return: its address, what it is asked with, its answer. */
  sold: {
    path: string;
    search: string;
    leftOut: string;
    answer: string;
    designNo: (item: L['item']) => string | null | undefined;
    row: (ask: Ask, first: Returnable<L>, all: Returnable<L>[]) => object;
  };
}

/** The sales returns of jewellery or silver. */
export function returnEndpoints<L extends JewelsBusiness>(own: ReturnsKind<L>): Endpoints {
  const { at, model, item, sold } = own;
  const record = (document: ShopDocument) => ({
    [model]: {
      ...documentHeader(document),
      sales_return_amount: linesTotal(document.lines),
      total_items: document.lines.length,
    },
    ...partiesOf(document),
  });

  return {
    ...documentEndpoints(own, {
      kind: 'return',
      list: page => ({ sales_return_invoices: page.map(record) }),
      view: (_ask, document, lines) => ({
        sales_return_invoice_data: { ...record(document), [item]: lines },
      }),
      form: ({ shop, token }, document, stock_data) => {
        shop.openReturns.set(token, document.id);
        return { sales_return_issue_data: record(document), stock_data };
      },
      blank: ({ shop, token }, default_invoice_no) => {
        shop.openReturns.delete(token);
        return { currency_list: currencyList, default_invoice_no };
      },
      save: ask => {
        const saved = saveReturn(ask, own);
        ask.shop.openReturns.delete(ask.token);
        return saved;
      },
    }),

    [`GET ${at}/${sold.path}`]: ask => {
      const { shop, query } = ask;
      const leftOut = query.ids(sold.leftOut);
      const found = returnable(ask, own).filter(({ first, all }) => {
        const { id, number, barcode, attributes } = first.line.item;
        const category = shop.masters.name(attributes.category);
        const invoices = all.map(({ sale }) => sale.number);
        const texts = [number, barcode, sold.designNo(first.line.item), category, ...invoices];
        return !leftOut.includes(id) && isFound(query.text(sold.search), ...texts);
      });
      const { rows, paging } = pageOf(found, query, 10);
      return {
        [sold.answer]: rows.map(({ first, all }) => sold.row(ask, first, all)),
        paging_option: paging,
      };
    },
  };
}

/*
 * Builds the endpoints for returns of jewellery and silver from what each business has of its own.
 * The common document endpoints do most of the work; added here are the list of goods that a
 * customer can bring back and the record of which return each login has open. Opening a return's
 * form sets that record, while a blank form or a successful save clears it. `returnable` reads it
 * to offer the goods on the open return as well.
 */
import type { Ask, Endpoints } from '../../http/ask';
import { isFound, pageOf } from '../../http/lists';
import { linesTotal, type ShopDocument } from '../../model/documents';
import type { JewelleryItem, SilverItem } from '../../model/items';
import { currencyList, documentHeader } from '../../records/documents';
import { documentEndpoints } from '../documents/endpoints';
import type { DocumentKind, ItemLine } from '../documents/kind';
import { returnable, type Returnables } from './returnable';
import { saveReturn } from './save';

type JewelsBusiness = ItemLine<JewelleryItem | SilverItem>;

/** The requests of a business that bring returns. `A` has their answers, as the app reads them. */
type Requests = Record<
  | 'getSalesReturnInvoices'
  | 'getSalesReturnInvoiceDetail'
  | 'getReturnInvoiceDataForEdit'
  | 'getSoldItemsList',
  object
>;

/**
 * Ties each answer of a business to the request it belongs to, so a wrong shape in `list`, `view`
 * or `form` fails to compile.
 */
interface ReturnsKind<L extends JewelsBusiness, A extends Requests> extends DocumentKind<
  L,
  {
    list: A['getSalesReturnInvoices'];
    view: A['getSalesReturnInvoiceDetail'];
    form: A['getReturnInvoiceDataForEdit'];
  }
> {
  /** The list of what a customer can return: its address, what it is asked with, its answer. */
  sold: {
    path: string;
    search: string;
    leftOut: string;
    designNo: (item: L['item']) => string | null | undefined;
    list: (ask: Ask, page: Returnables<L>[]) => A['getSoldItemsList'];
  };
}

export const listedReturn = (document: ShopDocument) => ({
  ...documentHeader(document),
  sales_return_amount: linesTotal(document.lines),
  total_items: document.lines.length,
});

/** The sales returns of jewellery or silver. */
export function returnEndpoints<L extends JewelsBusiness, A extends Requests>(
  own: ReturnsKind<L, A>,
): Endpoints {
  const { at, sold } = own;
  const documents: typeof own = {
    ...own,
    // Wraps the form of the business to note the open return first. Without this, goods on the
    // return would be missing from the sold list and couldn't be unticked there.
    form: (ask, document, lines) => {
      ask.shop.openReturns.set(ask.token, document.id);
      return own.form(ask, document, lines);
    },
  };

  return {
    ...documentEndpoints(documents, {
      kind: 'return',
      blank: ({ shop, token }, default_invoice_no) => {
        // A blank form begins another return. If the old one stayed noted, its goods would still
        // be offered.
        shop.openReturns.delete(token);
        return { currency_list: currencyList, default_invoice_no };
      },
      save: ask => {
        // The order matters: when `saveReturn` throws, the return stays open, and the user can
        // correct the form with the same goods on offer.
        const saved = saveReturn(ask, own);
        ask.shop.openReturns.delete(ask.token);
        return saved;
      },
    }),

    [`GET ${at}/${sold.path}`]: ask => {
      const { shop, query } = ask;
      const leftOut = query.ids(sold.leftOut);
      // Filtering comes before paging, so pages are cut from the matches alone.
      const found = returnable(ask, own).filter(({ first, all }) => {
        const { id, number, barcode, attributes } = first.line.item;
        const category = shop.masters.name(attributes.category);
        // Numbers of all the item's sales are searched, not just the first one's, so silver bought
        // in parts is found by any of its invoices.
        const invoices = all.map(({ sale }) => sale.number);
        const texts = [number, barcode, sold.designNo(first.line.item), category, ...invoices];
        return !leftOut.includes(id) && isFound(query.text(sold.search), ...texts);
      });
      const { rows, paging } = pageOf(found, query, 10);
      return { ...sold.list(ask, rows), paging_option: paging };
    },
  };
}

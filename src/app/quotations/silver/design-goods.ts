/*
 * Supplies a silver quotation with designs found by number, scanned or brought from the cart. Each
 * way in ends in a design or a stock item that carries one, which `takenIn` or `fromCart` then
 * makes into a line.
 */
import { inject } from '@angular/core';
import { map } from 'rxjs';
import type { SilverRecord } from '../../api/silver/records';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { Navigation } from '../../core/pages/navigation';
import { LoginUserSessionProvider } from '../../core/session/session';
import type { FormGoods } from '../../documents/picking/form-goods';
import { isAtHand } from '../../documents/picking/jewels-goods';
import { MyCartProvider } from '../../goods/cart/carts';
import { pages } from '../../pages';
import { fromCart, takenIn, type DesignLine, type Quotable } from './design-lines';
import { designIn } from './designs/design-facts';

/** Whether an item can be quoted: its design will do, since what is sold out can be made again. */
function isQuotable({ Design, SilverStock }: SilverRecord): boolean {
  // An item without a design is judged by its stock status alone.
  return isAtHand(Design?.status) || isAtHand(SilverStock.status);
}

/** How designs get onto the quotation. Scanner and cart bring items, each with its design. */
export function designsToQuote(): FormGoods<DesignLine, Quotable> {
  // `inject` needs an injection context, so call this while a page is being constructed.
  const api = inject(SilverApiServiceProvider);
  const cart = inject(MyCartProvider).silver;
  const navigation = inject(Navigation);
  const session = inject(LoginUserSessionProvider);
  return {
    stockField: {
      hint: 'Find by design no.',
      heading: 'Design No. List',
      searchHint: 'Search Design No.',
      none: 'Stock No. not found!',
    },
    numbers: (page, text, form) =>
      api.getQuotationDesignNo_List(page, text, form.selected_StockIds),
    // An id here is a design's, so the server is asked by `design_id`, and the record comes from
    // the answer's designs. Other kinds find a stock item, which counts as found if it has a
    // design; otherwise `record` is undefined.
    item: (value, kind) =>
      api.getQuotationItemDetail(value, kind === 'id' ? 'design_id' : kind).pipe(
        map(answer => {
          const { silver_stock_data: item } = answer;
          return { ...answer, record: kind === 'id' ? designIn(answer) : item?.Design && item };
        }),
      ),
    pickPage: pages.SilverQuotationItemDetailPage,
    // What was picked is a design already and needs no unwrapping.
    itemDetail: design => design,
    advanceSearch: ({ selected_StockIds }) =>
      navigation.push(pages.SilverDesignStockPage, { selected_StockIds, invoiceFilter: true }),
    takenIn,
    // The session is asked at each call, so a changed barcode type takes effect at once.
    codeOf: ({ Design }) =>
      session.getJewelsBarcodeType() === 'auto_generated' ? Design.design_no : Design.barcode,
    scanTexts: { added: 'Added into Invoice.', unknown: 'Not available in active stock.' },
    cartLines: () => cart.items.filter(isQuotable).map(fromCart),
    emptyCart: () => {
      cart.items = [];
    },
  };
}

/*
 * Sets up the shared cart page for silver: its pages, its words, the three documents a cart can
 * become, and how an entry is valued. `complete` turns an entry, on which pieces, weights or price
 * may still be open, into one with every cart field worked out from the stock.
 */
import { Component } from '@angular/core';
import type { SilverRecord } from '../../api/silver/records';
import { priceUnitOf } from '../../goods/quantity/price-unit';
import { leftOf } from '../../goods/quantity/silver';
import { pages } from '../../pages';
import { silverEntryTotal } from '../cart/cart-amounts';
import { cartParts, StockCartPage, type CartKind } from '../cart/stock-cart';
import { CartEntry } from './cart-entry';
import { SILVER_STOCK } from './silver-stock';

@Component({
  selector: 'cart-page',
  templateUrl: '../cart/stock-cart.html',
  imports: [CartEntry, cartParts],
  host: { 'data-twin': 'ActiveSilverStockCartPage' },
})
export class ActiveSilverStockCartPage extends StockCartPage<SilverRecord> {
  protected readonly cartKind: CartKind<SilverRecord> = {
    stock: SILVER_STOCK,
    home: pages.SilverHomePage,
    pictures: 'assets/imgs/home_jewels/',
    documents: [
      { kind: 'quotation', text: 'CREATE QUOTATION (ALL)', form: pages.SilverQuotationAddPage },
      { kind: 'approval', text: 'CREATE APPROVAL', form: pages.SilverPendingAddPage },
      { kind: 'sale', text: 'CREATE SALES INVOICE', form: pages.SilverSalesAddPage },
    ],
    words: { item: 'ITEM', items: 'ITEMS', total: 'Total Amount', deleteTitle: 'DELETED!' },
    deletedFor: 3000,
    // Values the entry as it stands, whereas `complete` first fills in the gaps and then totals.
    valueOf: ({ SilverStock }) => silverEntryTotal(SilverStock),
    complete,
  };
}

/** Fills in what is not chosen yet: a document takes all that is left in stock, at its price. */
function complete(entry: SilverRecord): SilverRecord {
  // Works on copies, so the entry in the cart keeps its open fields open.
  const { SilverStock: stock } = entry;
  const left = leftOf(entry);
  // Only null and undefined are filled in. With 5 pieces left, an unset `cart_pcs` becomes 5,
  // while an entered 0 stays 0.
  const wanted = {
    ...stock,
    price_unit: priceUnitOf(stock.price_unit),
    cart_pcs: stock.cart_pcs ?? left.pcs,
    cart_gwt: stock.cart_gwt ?? left.gwt,
    cart_nwt: stock.cart_nwt ?? left.nwt,
    cart_price_pr_unit: stock.cart_price_pr_unit ?? stock.selling_per_unit,
  };
  // Has to be counted from `wanted`, not from `stock`, or the amounts just filled in would be
  // missing from the total.
  const total_price_per_item = String(silverEntryTotal(wanted));
  return { ...entry, SilverStock: { ...wanted, total_price_per_item } };
}

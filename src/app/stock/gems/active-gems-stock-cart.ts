import { Component } from '@angular/core';
import type { GemsRecord } from '../../api/gems/records';
import { amountOf } from '../../core/values/numbers';
import { pages } from '../../pages';
import { gemsEntryValue } from '../cart/cart-amounts';
import { cartParts, StockCartPage, type CartKind } from '../cart/stock-cart';
import { CartEntry } from './cart-entry';
import { GEMS_STOCK } from './gems-stock';

@Component({
  selector: 'cart-page',
  templateUrl: '../cart/stock-cart.html',
  imports: [CartEntry, cartParts],
  host: { 'data-twin': 'ActiveGemsStockCartPage' },
})
export class ActiveGemsStockCartPage extends StockCartPage<GemsRecord> {
  protected readonly cartKind: CartKind<GemsRecord> = {
    stock: GEMS_STOCK,
    home: pages.GemsHomePage,
    pictures: 'assets/imgs/home_gems/',
    documents: [
      { kind: 'quotation', text: 'Create Quotation (All)', form: pages.GemsQuotationAddPage },
      { kind: 'approval', text: 'Create Approval', form: pages.MemoOutAddPage },
      { kind: 'sale', text: 'Create Sales Invoice', form: pages.GemsSalesAddPage },
    ],
    words: { item: 'item', items: 'items', total: 'Total', deleteTitle: 'DELETE!' },
    deletedFor: 3000,
    valueOf: ({ GemsStock }) => gemsEntryValue(GemsStock),
    complete,
  };
}

/**
 * Fills in what is not chosen yet: a document takes all that is in stock, at its price. Carats and
 * prices are stored as numbers, pieces as typed.
 */
function complete(entry: GemsRecord): GemsRecord {
  const { GemsStock: stock } = entry;
  const wanted = {
    cart_pcs: stock.cart_pcs ?? stock.stock_pcs,
    cart_wt: amountOf(stock.cart_wt ?? stock.stock_wt),
    cart_price_pr_cts: amountOf(stock.cart_price_pr_cts ?? stock.selling_price_per_cts),
  };
  return { ...entry, GemsStock: { ...stock, ...wanted } };
}

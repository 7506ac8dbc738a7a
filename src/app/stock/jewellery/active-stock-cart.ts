import { Component } from '@angular/core';
import type { JewelleryRecord } from '../../api/jewellery/records';
import { STOCK_STATUS } from '../../api/status';
import { amountOf } from '../../core/values/numbers';
import { pages } from '../../pages';
import { countByStatus } from '../cart/cart-amounts';
import { cartParts, StockCartPage, type CartKind } from '../cart/stock-cart';
import { CartEntry } from './cart-entry';
import { JEWELLERY_STOCK } from './jewellery-stock';

const { active, onApproval } = STOCK_STATUS;

@Component({
  selector: 'cart-page',
  templateUrl: '../cart/stock-cart.html',
  imports: [CartEntry, cartParts],
  host: { 'data-twin': 'ActiveStockCartPage' },
})
export class ActiveStockCartPage extends StockCartPage<JewelleryRecord> {
  protected readonly cartKind: CartKind<JewelleryRecord> = {
    stock: JEWELLERY_STOCK,
    home: pages.HomePage,
    pictures: 'assets/imgs/home_jewels/',
    documents: [
      {
        kind: 'quotation',
        text: 'Create Quotation (All)',
        form: pages.QuotationAddPage,
      },
      {
        kind: 'approval',
        text: 'Create Approval',
        form: pages.PendingAddPage,
        taken: {
          count: entries => countByStatus(entries, active),
          none: 'Please add ative items for Approval.',
        },
      },
      {
        kind: 'sale',
        text: 'Create Sales Invoice',
        form: pages.SalesAddPage,
        taken: {
          count: entries => countByStatus(entries, active, onApproval),
          none: 'Please add active or approval items for Invoice.',
        },
      },
    ],
    words: { item: 'item', items: 'items', total: 'Total', deleteTitle: 'DELETE!' },
    deletedFor: 2000,
    valueOf: ({ JewelleryStock }) => amountOf(JewelleryStock.selling_price),
  };
}

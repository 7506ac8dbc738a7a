/*
 * Fills the shared home for jewellery: the constants shared with silver, plus its own name, pages
 * and stock check.
 */
import { Component } from '@angular/core';
import { pages } from '../../pages';
import { BusinessHome, homeParts, type HomeKind } from '../business-home';
import { JEWELS } from '../jewels';

@Component({
  selector: 'page-home',
  templateUrl: '../business-home.html',
  imports: homeParts,
  host: { 'data-twin': 'HomePage' },
})
export class HomePage extends BusinessHome {
  protected readonly kind: HomeKind = {
    ...JEWELS,
    name: 'Jewellery',
    // Runs on the tap, not while the field is set. The shared constants can't hold it, since it
    // needs the page's own `navigation`.
    stockCheck: () => this.navigation.push(pages.StockCheckNamePage),
    pages: {
      addStock: pages.AddStockPage,
      addSales: pages.SalesAddPage,
      addApproval: pages.PendingAddPage,
      addQuotation: pages.QuotationAddPage,
      stock: pages.ActiveStockPage,
      approvalReturn: pages.PendingStockPage,
      lists: pages.ListingPage,
      reports: pages.ReportCategoryPage,
    },
  };
}

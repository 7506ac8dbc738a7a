/*
 * Fills the shared home for silver, which differs from jewellery in its name and pages and has no
 * stock check.
 */
import { Component } from '@angular/core';
import { pages } from '../../pages';
import { BusinessHome, homeParts, type HomeKind } from '../business-home';
import { JEWELS } from '../jewels';

@Component({
  selector: 'page-home',
  templateUrl: '../business-home.html',
  imports: homeParts,
  host: { 'data-twin': 'SilverHomePage' },
})
export class SilverHomePage extends BusinessHome {
  /**
   * The reminder kinds and count fields come from `JEWELS`, so silver shows the same counts as
   * jewellery for the same answer.
   */
  protected readonly kind: HomeKind = {
    ...JEWELS,
    name: 'Silver',
    pages: {
      addStock: pages.AddSilverStockPage,
      addSales: pages.SilverSalesAddPage,
      addApproval: pages.SilverPendingAddPage,
      addQuotation: pages.SilverQuotationAddPage,
      stock: pages.ActiveSilverStockPage,
      approvalReturn: pages.SilverPendingReturnPage,
      lists: pages.SilverListingPage,
      reports: pages.SilverReportCategoryPage,
    },
  };
}

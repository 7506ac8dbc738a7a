/*
 * Fills the shared home with what is particular to gems: its pages, pictures, reminder kinds and
 * the fields of the answer that hold its counts. The base class does the loading and the opening.
 */
import { Component, inject } from '@angular/core';
import { GlobalCustomLib } from '../../core/messages/global-custom-lib';
import { pages } from '../../pages';
import { BusinessHome, homeParts, type HomeKind } from '../business-home';

@Component({
  selector: 'page-home',
  templateUrl: '../business-home.html',
  imports: homeParts,
  host: { 'data-twin': 'GemsHomePage' },
})
export class GemsHomePage extends BusinessHome {
  private readonly lib = inject(GlobalCustomLib);
  /**
   * The keys of `lists` are handed to the lists page as parameters. There is none for sales
   * returns, which fits the 3 in `figures`.
   */
  protected readonly kind: HomeKind = {
    name: 'Gems',
    pictures: 'assets/imgs/home_gems/',
    module: 'gems',
    reminders: { salescount: 36, memocount: 41 },
    lists: {
      sales_count: 'gems_sales_count',
      pending_count: 'gems_pending_count',
      quotation_count: 'gems_quotation_count',
    },
    addStock: 'ADD PACKET',
    figures: { lists: 3, reports: 6 },
    // Calls the notice instead of opening a page, so gems has a stock check to tap that pushes
    // nothing.
    stockCheck: () => {
      this.lib.commingSoon();
    },
    pages: {
      addStock: pages.AddPacketStockPage,
      addSales: pages.GemsSalesAddPage,
      addApproval: pages.MemoOutAddPage,
      addQuotation: pages.GemsQuotationAddPage,
      stock: pages.ActiveGemsStockPage,
      approvalReturn: pages.GemsPendingReturnPage,
      lists: pages.GemsListingPage,
      reports: pages.GemsReportCategoryPage,
    },
  };
}

import { Component, inject } from '@angular/core';
import { GlobalCustomLib } from '../../core/global-custom-lib';
import { pages } from '../../pages';
import { homeParts, LineHomePage, type LineHome } from '../line-home';

@Component({
  selector: 'page-home',
  templateUrl: '../line-home.html',
  imports: homeParts,
  host: { 'data-twin': 'GemsHomePage' },
})
export class GemsHomePage extends LineHomePage {
  private readonly lib = inject(GlobalCustomLib);
  protected readonly line: LineHome = {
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

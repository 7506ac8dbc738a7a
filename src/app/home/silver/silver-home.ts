import { Component } from '@angular/core';
import { pages } from '../../pages';
import { JEWELS } from '../jewels';
import { homeParts, LineHomePage, type LineHome } from '../line-home';

@Component({
  selector: 'page-home',
  templateUrl: '../line-home.html',
  imports: homeParts,
  host: { 'data-twin': 'SilverHomePage' },
})
export class SilverHomePage extends LineHomePage {
  protected readonly line: LineHome = {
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

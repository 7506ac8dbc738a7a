import { Component } from '@angular/core';
import { pages } from '../../pages';
import { JEWELS } from '../jewels';
import { homeParts, LineHomePage, type LineHome } from '../line-home';

@Component({
  selector: 'page-home',
  templateUrl: '../line-home.html',
  imports: homeParts,
  host: { 'data-twin': 'HomePage' },
})
export class HomePage extends LineHomePage {
  protected readonly line: LineHome = {
    ...JEWELS,
    name: 'Jewellery',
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

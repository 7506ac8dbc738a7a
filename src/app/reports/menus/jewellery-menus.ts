/*
 * Fills in the two jewellery menus, reports and listings, by naming the pages to which their cards
 * lead. The base classes build the cards from them.
 */
import { Component } from '@angular/core';
import { pages } from '../../pages';
import { parts } from '../../ui/parts';
import { ListingMenuPage, type ListingKind } from './listing-menu';
import { ReportMenuPage, type ReportMenuKind } from './report-menu';

@Component({
  selector: 'page-report-category',
  templateUrl: './menu.html',
  imports: parts,
  host: { 'data-twin': 'ReportCategoryPage' },
})
export class ReportCategoryPage extends ReportMenuPage {
  /**
   * There is no evaluation here, so the menu ends with the stock summary.
   */
  protected readonly reports: ReportMenuKind = {
    daily: pages.DailySalesPage,
    monthly: pages.MonthlySalesPage,
    range: { title: 'CATEGORY WISE SALES', page: pages.CategoryWiseSalesPage },
    stock: pages.StockReportPage,
  };
}

@Component({
  selector: 'page-listing',
  templateUrl: './menu.html',
  imports: parts,
  host: { 'data-twin': 'ListingPage' },
})
export class ListingPage extends ListingMenuPage {
  /**
   * Approvals lead to the pending list; with returns set, the menu has all four cards.
   */
  protected readonly lists: ListingKind = {
    sales: pages.SalesListPage,
    approvals: pages.PendingListPage,
    quotations: pages.QuotationListPage,
    returns: pages.SalesReturnListPage,
  };
}

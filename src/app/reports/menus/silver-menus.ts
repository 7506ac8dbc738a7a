/*
 * Fills in the two silver menus, reports and listings, by naming the pages to which their cards
 * lead. The base classes turn them into cards when the menu is initialised.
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
  host: { 'data-twin': 'SilverReportCategoryPage' },
})
export class SilverReportCategoryPage extends ReportMenuPage {
  /**
   * With no evaluation set, the stock evaluation card is left out.
   */
  protected readonly reports: ReportMenuKind = {
    daily: pages.SilverDailySalesPage,
    monthly: pages.SilverMonthlySalesPage,
    range: { title: 'CATEGORY WISE SALES', page: pages.SilverCategoryWiseSalesPage },
    stock: pages.SilverStockReportPage,
  };
}

@Component({
  selector: 'page-listing',
  templateUrl: './menu.html',
  imports: parts,
  host: { 'data-twin': 'SilverListingPage' },
})
export class SilverListingPage extends ListingMenuPage {
  /**
   * Each page is silver's own; a page of another business here would compile just as well, so the
   * menu tests check the names.
   */
  protected readonly lists: ListingKind = {
    sales: pages.SilverSalesListPage,
    approvals: pages.SilverPendingListPage,
    quotations: pages.SilverQuotationListPage,
    returns: pages.SilverSalesReturnListPage,
  };
}

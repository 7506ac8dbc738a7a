/*
 * Fills in the two gems menus, reports and listings, by naming the pages to which their cards
 * lead. The base classes turn these names into cards when the menu is initialised.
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
  host: { 'data-twin': 'GemsReportCategoryPage' },
})
export class GemsReportCategoryPage extends ReportMenuPage {
  /**
   * Setting evaluation is what adds the stock evaluation card at the end of the menu.
   */
  protected readonly reports: ReportMenuKind = {
    daily: pages.GemsDailySalesPage,
    monthly: pages.GemsMonthlySalesPage,
    range: { title: 'STONE WISE SALES', page: pages.GemsStoneWiseSalesPage },
    stock: pages.GemsStockReportPage,
    evaluation: pages.GemsStockEvaluationPage,
  };
}

@Component({
  selector: 'page-listing',
  templateUrl: './menu.html',
  imports: parts,
  host: { 'data-twin': 'GemsListingPage' },
})
export class GemsListingPage extends ListingMenuPage {
  /**
   * Leaving out returns means that this menu has no sales return card.
   */
  protected readonly lists: ListingKind = {
    sales: pages.GemsSalesListPage,
    approvals: pages.MemoOutListPage,
    quotations: pages.GemsQuotationListPage,
  };
}

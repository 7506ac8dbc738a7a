/*
 * Turns a business's report pages into menu cards. A subclass names its pages in reports, and
 * MenuPage calls offered on initialisation to build the cards from them. The customers balance
 * card is added here for every business, so it needs no entry in a subclass.
 */
import { Directive } from '@angular/core';
import type { PageRef } from '../../core/pages/navigation';
import type { TextKey } from '../../core/texts';
import { pages } from '../../pages';
import { MenuPage, type MenuCard } from './menu';

/** The reports that a business has of its own. */
export interface ReportMenuKind {
  daily: PageRef;
  monthly: PageRef;
  /**
   * Carries its own title because the grouping differs: stones for gems, categories for the
   * others.
   */
  range: { title: TextKey; page: PageRef };
  stock: PageRef;
  /**
   * Optional, and the card appears for those that set it.
   */
  evaluation?: PageRef;
}

/** The way to a business's reports, and to the balances that all businesses share. */
@Directive()
export abstract class ReportMenuPage extends MenuPage {
  protected readonly title = 'REPORTS';
  protected readonly name = 'ReportCategoryPage';
  protected abstract readonly reports: ReportMenuKind;

  protected offered(): MenuCard[] {
    const { daily, monthly, range, stock, evaluation } = this.reports;
    // Gives an array of one card or none, so a missing page simply adds nothing when spread below.
    const card = (title: TextKey, picture: string, page?: PageRef): MenuCard[] =>
      page ? [{ title, picture: `assets/imgs/report_jewels/${picture}`, page }] : [];
    // The order here is the order of the cards, and the menu tests compare it exactly.
    return [
      ...card('DAILY SALES', 'dailysales.png', daily),
      ...card('MONTHLY SALES', 'monthlysales.png', monthly),
      ...card(range.title, 'categorywisesales.png', range.page),
      ...card('CUSTOMERS BALANCE', 'customerbalance-sheet.png', pages.CustomerBalanceSheetPage),
      ...card('STOCK SUMMARY', 'stock_summary.png', stock),
      ...card('STOCK EVALUATION', 'monthlysales.png', evaluation),
    ];
  }
}

import { Component } from '@angular/core';
import { IonMenuButton } from '@ionic/angular/ion-menu-button';
import { pages } from '../../pages';
import { parts } from '../../ui/parts';
import { JEWELS } from '../jewels';
import { LineHomePage, type LineHome } from '../line-home';

@Component({
  selector: 'page-home',
  templateUrl: '../line-home.html',
  imports: [IonMenuButton, parts],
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

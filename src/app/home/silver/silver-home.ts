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

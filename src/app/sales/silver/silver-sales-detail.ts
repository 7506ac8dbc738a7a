/*
 * Shows one silver sale on the shared sales detail page. SalesDetail supplies the frame, and this
 * class the theme name, the captions and the request. The answer comes back through saleOf, which
 * turns the silver field names into the common header, dues, taxes and lines.
 */
import { Component, inject } from '@angular/core';
import type { SilverDetailLine, SilverSale } from '../../api/silver/documents';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import {
  shownSilver,
  SilverDetailCard,
  type ShownSilver,
} from '../../documents/silver/silver-detail-card';
import { SalesDetail, salesDetailParts } from '../detail/invoice-detail';
import { JEWELS_CAPTIONS, type SaleCaptions } from '../detail/sales-info';

type Sale = SilverSale & { SilverJewellerySoldItem?: SilverDetailLine[] };

@Component({
  selector: 'invoice-detail',
  templateUrl: '../detail/invoice-detail.html',
  imports: [salesDetailParts, SilverDetailCard],
  host: { 'data-twin': 'SilverSalesDetailPage' },
})
export class SilverSalesDetailPage extends SalesDetail<Sale, SilverDetailLine & ShownSilver> {
  protected readonly activeThemeName = 'silver';
  /**
   * The spread comes first, so the two captions below it replace those of JEWELS_CAPTIONS.
   */
  protected readonly captions: SaleCaptions = {
    ...JEWELS_CAPTIONS,
    payable: 'Total Amount',
    itemsTotal: 'Total Amount',
  };
  protected readonly detailApi = inject(SilverApiServiceProvider).getSalesDetail;

  protected saleOf(sale: Sale) {
    const { SilverJewellerySaleDue: dues, SilverJewellerySaleTax: taxes } = sale;
    // A sale without sold items gives undefined lines, not an empty list.
    const lines = sale.SilverJewellerySoldItem?.map(shownSilver);
    return { header: sale.SilverJewellerySale, dues, taxes, lines };
  }
}

/*
 * Shows one jewellery invoice on the shared detail page: `SalesDetail` gets the request, the
 * captions and, from `saleOf`, the parts of the answer under common names.
 */
import { Component, inject } from '@angular/core';
import type { JewelleryDetailLine, JewellerySale } from '../../api/jewellery/documents';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { JewelleryDetailCard } from '../../documents/jewellery/jewellery-detail-card';
import { SalesDetail, salesDetailParts } from '../detail/invoice-detail';
import { JEWELS_CAPTIONS } from '../detail/sales-info';

type Sale = JewellerySale & { JewellerySaleItem?: JewelleryDetailLine[] };

@Component({
  selector: 'invoice-detail',
  templateUrl: '../detail/invoice-detail.html',
  imports: [JewelleryDetailCard, salesDetailParts],
  host: { 'data-twin': 'SalesDetailPage' },
})
export class SalesDetailPage extends SalesDetail<Sale, JewelleryDetailLine> {
  protected readonly activeThemeName = 'jewellery';
  protected readonly captions = JEWELS_CAPTIONS;
  protected readonly detailApi = inject(ApiServiceProvider).getSalesDetail;

  protected saleOf(sale: Sale) {
    const { JewellerySale: header, JewellerySaleDue: dues, JewellerySaleTax: taxes } = sale;
    // The pieces are optional in the type, so `lines` can be undefined here and isn't replaced by
    // an empty list.
    return { header, dues, taxes, lines: sale.JewellerySaleItem };
  }
}

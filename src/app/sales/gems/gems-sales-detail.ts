/*
 * Shows one gem invoice on the shared detail page. `SalesDetail` is the base that does the work;
 * the class gives it the request, the captions and `saleOf`, which sorts an answer into header,
 * dues, taxes and lines.
 */
import { Component, inject } from '@angular/core';
import type { GemsDetailLine, GemsSale } from '../../api/gems/documents';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { GemsDetailCard } from '../../documents/gems/gems-detail-card';
import { SalesDetail, salesDetailParts } from '../detail/invoice-detail';
import type { SaleCaptions } from '../detail/sales-info';

type Sale = GemsSale & { GemsSoldItem?: GemsDetailLine[] };

@Component({
  selector: 'invoice-detail',
  templateUrl: '../detail/invoice-detail.html',
  imports: [GemsDetailCard, salesDetailParts],
  host: { 'data-twin': 'GemsSalesDetailPage' },
})
export class GemsSalesDetailPage extends SalesDetail<Sale, GemsDetailLine> {
  protected readonly activeThemeName = 'gems';
  protected readonly captions: SaleCaptions = {
    payable: 'Payable Amount',
    itemsTotal: 'Items Total Amount',
    discountPercent: 'Discount(In %)',
    discount: 'Discount(In',
    afterDiscount: 'Balance Afte Discount',
    tax: 'Tax Amount(In',
    shipping: 'Shipping Amount(In',
    days: 'Terms (days)',
    amount: 'Amount(In',
    paid: 'Paid(In',
  };
  protected readonly detailApi = inject(GemsApiServiceProvider).getSalesDetail;

  /**
   * Brings the parts of the answer under the common names. `lines` is undefined when the answer
   * has no `GemsSoldItem`, which its type allows.
   */
  protected saleOf({ GemsSale: header, GemsSaleDue: dues, GemsSaleTax: taxes, ...sale }: Sale) {
    return { header, dues, taxes, lines: sale.GemsSoldItem };
  }
}

/*
 * Adds and edits jewellery invoices through `SalesForm`. The constructor hands over the settings,
 * the goods and the pricing rules; picked records become lines priced by `JEWELLERY_SALE_RULES`,
 * and `save` posts them beside the header. An invoice to be edited takes the way back through
 * `stored`, with `storedLine` for its pieces.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { JewelleryRecord } from '../../api/jewellery/records';
import { documentFormParts } from '../../documents/form/document-form-parts';
import { storedLines } from '../../documents/form/stored-lines';
import { firstPiece, jewelleryGoods } from '../../documents/jewellery/jewellery-goods';
import { JewelleryLineCard } from '../../documents/jewellery/jewellery-line-card';
import type { PieceLine } from '../../documents/jewellery/piece-lines';
import { pages } from '../../pages';
import { FOR_SALE, JEWELS_SALES, jewelsForSale, jewelsRequests } from '../form/jewels-sales';
import { SalesForm } from '../form/sales-form';
import type { SalesRequests, StoredSale } from '../form/sales-form-kind';
import { JEWELLERY_SALE_RULES, storedLine } from './jewellery-sale-lines';

@Component({
  selector: 'invoice-add',
  templateUrl: '../../documents/form/document-form.html',
  imports: [documentFormParts, JewelleryLineCard],
  host: { 'data-twin': 'SalesAddPage' },
})
export class SalesAddPage extends SalesForm<PieceLine, JewelleryRecord> {
  private readonly api = inject(ApiServiceProvider);

  /**
   * Set only after `super` returns, so the base constructor can't read it; `api` must stay
   * declared above it.
   */
  protected readonly requests: SalesRequests<PieceLine> = {
    ...jewelsRequests(this.api),
    save: (header, { lines, terms, taxes }) =>
      this.api.saveNewSales({
        ...header,
        JewellerySaleItem: lines,
        JewellerySaleDue: terms,
        JewellerySaleTax: taxes,
      }),
  };

  constructor() {
    // Injected again because `this.api` can't be read before `super` has run.
    const api = inject(ApiServiceProvider);
    super(
      { ...JEWELS_SALES, list: pages.SalesListPage, fixesCustomer: false },
      {
        ...jewelleryGoods(FOR_SALE),
        ...jewelsForSale(api),
        // Comes after both spreads, so it replaces any `item` they bring.
        item: (value, kind) => api.getSalesItemDetail(value, kind).pipe(map(firstPiece)),
      },
      JEWELLERY_SALE_RULES,
    );
  }

  /**
   * Without `sale_issue_data` there is no stored sale to return. Missing `stock_data` counts as no
   * pieces, and the whole answer goes along as `options`.
   */
  protected stored(
    answer: JewelleryAnswers['getInoiceDataForEdit'],
  ): StoredSale<PieceLine> | undefined {
    const { sale_issue_data: sale, stock_data: rows = [] } = answer;
    return (
      sale && {
        header: sale.JewellerySale,
        customer: sale.Customer,
        currency: sale.Currency,
        dues: sale.JewellerySaleDue,
        taxes: sale.JewellerySaleTax,
        options: answer,
        ...storedLines(rows, ['JewellerySaleItem', 'JewelleryStock'], storedLine),
      }
    );
  }
}

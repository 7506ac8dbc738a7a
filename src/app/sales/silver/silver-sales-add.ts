/*
 * Sets up the shared sales form for silver: where items come from, which requests are sent, and
 * how a stored sale becomes lines. An item that is picked passes through `takenIn`, one of a
 * stored sale through `storedLine`, and both end as lines of the same type. On saving, the lines,
 * terms and taxes go out under the names used in silver requests. A save can also be announced to
 * the rest of the app.
 */
import { Component, inject, Input } from '@angular/core';
import { map } from 'rxjs';
import type { SilverAnswers } from '../../api/silver/answers';
import type { SilverRecord } from '../../api/silver/records';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { AppEvents } from '../../core/events';
import { documentFormParts } from '../../documents/form/document-form-parts';
import { storedLines } from '../../documents/form/stored-lines';
import type { FormGoods } from '../../documents/picking/form-goods';
import { ISSUED_RULES } from '../../documents/silver/issued-lines';
import { silverGoods } from '../../documents/silver/silver-goods';
import { pages } from '../../pages';
import { FOR_SALE, JEWELS_SALES, jewelsForSale, jewelsRequests } from '../form/jewels-sales';
import { SalesForm } from '../form/sales-form';
import type { SalesRequests, StoredSale } from '../form/sales-form-kind';
import { SilverSaleCard } from './silver-sale-card';
import { storedLine, takenIn, type SilverSaleLine } from './silver-sale-lines';

/**
 * Calls `inject`, so it has to run while the page is being built, as it does in the constructor.
 */
function silverForSale(): FormGoods<SilverSaleLine, SilverRecord> {
  const api = inject(SilverApiServiceProvider);
  return {
    ...silverGoods(takenIn, FOR_SALE),
    ...jewelsForSale(api),
    // Comes after both spreads, so it replaces an `item` that either of them may bring.
    item: (value, kind, form) =>
      api.getSalesItemDetail(value, kind, form.customer_id).pipe(
        map(({ stock_data = [], ...answer }) => {
          // The first record counts. With an empty `stock_data` there is none, and `record` stays
          // undefined instead of becoming an object that holds just a gallery. The thumbnails
          // serve where there is no gallery data.
          const [record] = stock_data;
          return {
            ...answer,
            record: record && { ...record, gallery: record.gallery_data ?? record.image_thumbs },
          };
        }),
      ),
  };
}

@Component({
  selector: 'invoice-add',
  templateUrl: '../../documents/form/document-form.html',
  imports: [documentFormParts, SilverSaleCard],
  host: { 'data-twin': 'SilverSalesAddPage' },
})
export class SilverSalesAddPage extends SalesForm<SilverSaleLine, SilverRecord> {
  private readonly api = inject(SilverApiServiceProvider);
  private readonly events = inject(AppEvents);

  /** Opens the form as `isEdit` does; besides, the list is told when the invoice is saved. */
  @Input() isEditFromDetail = false;

  /**
   * Reads `this.api` at once, so it must stay below that field.
   */
  protected readonly requests: SalesRequests<SilverSaleLine> = {
    ...jewelsRequests(this.api),
    save: (header, { lines, terms, taxes }) =>
      this.api.saveNewSales({
        ...header,
        SilverJewellerySaleItem: lines,
        SilverJewellerySaleDue: terms,
        SilverJewellerySaleTax: taxes,
      }),
  };

  constructor() {
    const list = pages.SilverSalesListPage;
    // The page's own fields don't exist before `super` returns, so `silverForSale` gets the API by
    // itself.
    super({ ...JEWELS_SALES, list, fixesCustomer: true }, silverForSale(), ISSUED_RULES);
  }

  override ngOnInit(): void {
    // Done before the base class starts, so that it finds `isEdit` already set. An `isEdit` that
    // is true stays so.
    this.isEdit ||= this.isEditFromDetail;
    super.ngOnInit();
  }

  /**
   * Gives undefined when the answer has no sale. Missing rows count as none, so a sale without
   * lines still opens with its header.
   */
  protected stored(
    answer: SilverAnswers['getInoiceDataForEdit'],
  ): StoredSale<SilverSaleLine> | undefined {
    const { sale_issue_data: sale, stock_data: rows = [] } = answer;
    return (
      sale && {
        header: sale.SilverJewellerySale,
        customer: sale.Customer,
        currency: sale.Currency,
        dues: sale.SilverJewellerySaleDue,
        taxes: sale.SilverJewellerySaleTax,
        options: answer,
        ...storedLines(rows, ['SilverJewellerySoldItem', 'SilverStock'], storedLine),
      }
    );
  }

  protected override saved(): void {
    super.saved();
    // Both conditions must hold: a form that was opened with `isEdit` alone publishes nothing
    // here.
    if (this.parent === 'detail' && this.isEditFromDetail) {
      this.events.publish('editFromDetail', true);
    }
  }
}

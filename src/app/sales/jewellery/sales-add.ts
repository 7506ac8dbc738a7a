import { Component, inject } from '@angular/core';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { JewelleryRecord } from '../../api/jewellery/records';
import { StockPicker } from '../../documents/form/stock-picker';
import { pages } from '../../pages';
import { JEWELS_SALES, JewelsSalesForm } from '../form/jewels-sales-form';
import { salesFormParts } from '../form/sales-form';
import type { SalesRequests, StoredSale } from '../form/sales-kind';
import { JewellerySaleCard } from './jewellery-sale-card';
import {
  JEWELLERY_SALE_RULES,
  storedLine,
  takenIn,
  type JewellerySaleLine,
} from './jewellery-sale-lines';

@Component({
  selector: 'invoice-add',
  templateUrl: '../form/sales-form.html',
  imports: [JewellerySaleCard, salesFormParts],
})
export class SalesAddPage extends JewelsSalesForm<JewellerySaleLine, JewelleryRecord> {
  private readonly api = inject(ApiServiceProvider);
  protected readonly stockList = pages.ActiveStockPage;
  protected readonly takenIn = takenIn;

  protected readonly requests: SalesRequests<JewellerySaleLine> = {
    ...this.asked(this.api),
    save: (header, { lines, terms, taxes }) =>
      this.api.saveNewSales({
        ...header,
        JewellerySaleItem: lines,
        JewellerySaleDue: terms,
        JewellerySaleTax: taxes,
      }),
  };

  protected readonly picker = new StockPicker<JewelleryRecord>({
    pickPage: pages.ActiveStockItemDetailPage,
    item: this.api.getSalesItemDetail,
    found: answer => {
      const [record] = (answer as JewelleryAnswers['getSalesItemDetail']).stock_data ?? [];
      return record ? { ...record, gallery: record.image_thumbs } : null;
    },
    takeIn: records => {
      this.sale.takeIn(records.map(takenIn));
    },
    texts: { added: 'Added into Invoice.', unknown: 'Not available in stock.' },
  });

  constructor() {
    const list = pages.SalesListPage;
    super({ ...JEWELS_SALES, list, mayDivide: true, isCustomerFixed: false }, JEWELLERY_SALE_RULES);
  }

  protected stockOf({ JewelleryStock }: JewelleryRecord | JewellerySaleLine) {
    return JewelleryStock;
  }

  protected stored({
    sale_issue_data: sale,
    stock_data: rows = [],
  }: JewelleryAnswers['getInoiceDataForEdit']): StoredSale<JewellerySaleLine> | undefined {
    return (
      sale && {
        header: sale.JewellerySale,
        customer: sale.Customer,
        currency: sale.Currency,
        dues: sale.JewellerySaleDue,
        taxes: sale.JewellerySaleTax,
        lines: money => rows.map(row => storedLine(row, money)),
      }
    );
  }
}

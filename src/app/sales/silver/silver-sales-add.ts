import { Component, inject, Input } from '@angular/core';
import type { SilverAnswers } from '../../api/silver/answers';
import type { SilverRecord } from '../../api/silver/records';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { AppEvents } from '../../core/events';
import type { PageRef } from '../../core/navigation';
import { StockPicker } from '../../documents/form/stock-picker';
import { pages } from '../../pages';
import { JEWELS_SALES, JewelsSalesForm } from '../form/jewels-sales-form';
import { salesFormParts } from '../form/sales-form';
import type { SalesRequests, StoredSale } from '../form/sales-kind';
import { SilverSaleCard } from './silver-sale-card';
import { faultOf } from './silver-sale-faults';
import { SILVER_SALE_RULES, storedLine, takenIn, type SilverSaleLine } from './silver-sale-lines';

@Component({
  selector: 'invoice-add',
  templateUrl: '../form/sales-form.html',
  imports: [salesFormParts, SilverSaleCard],
})
export class SilverSalesAddPage extends JewelsSalesForm<SilverSaleLine, SilverRecord> {
  private readonly api = inject(SilverApiServiceProvider);
  private readonly events = inject(AppEvents);

  /** As `isEdit`, and the list is told when the invoice is saved. */
  @Input() isEditFromDetail = false;

  protected readonly stockList = pages.ActiveSilverStockPage;
  protected readonly takenIn = takenIn;

  protected readonly requests: SalesRequests<SilverSaleLine> = {
    ...this.asked(this.api),
    save: (header, { lines, terms, taxes }) =>
      this.api.saveNewSales({
        ...header,
        SilverJewellerySaleItem: lines,
        SilverJewellerySaleDue: terms,
        SilverJewellerySaleTax: taxes,
      }),
  };

  protected readonly picker = new StockPicker<SilverRecord>({
    pickPage: pages.ActiveSilverStockItemDetailPage,
    item: (value, kind) => this.api.getSalesItemDetail(value, kind, this.customerId),
    found: answer => {
      const [record] = (answer as SilverAnswers['getSalesItemDetail']).stock_data ?? [];
      return record ? { ...record, gallery: record.gallery_data ?? record.image_thumbs } : null;
    },
    takeIn: records => {
      this.sale.takeIn(records.map(takenIn));
    },
    texts: { added: 'Added into Invoice.', unknown: 'Not available in stock.' },
  });

  constructor() {
    const list = pages.SilverSalesListPage;
    super({ ...JEWELS_SALES, list, mayDivide: false, isCustomerFixed: true }, SILVER_SALE_RULES);
  }

  override ngOnInit(): void {
    this.isEdit ||= this.isEditFromDetail;
    super.ngOnInit();
  }

  protected stockOf({ SilverStock }: SilverRecord | SilverSaleLine) {
    return SilverStock;
  }

  protected stored({
    sale_issue_data: sale,
    stock_data: rows = [],
  }: SilverAnswers['getInoiceDataForEdit']): StoredSale<SilverSaleLine> | undefined {
    return (
      sale && {
        header: sale.SilverJewellerySale,
        customer: sale.Customer,
        currency: sale.Currency,
        dues: sale.SilverJewellerySaleDue,
        taxes: sale.SilverJewellerySaleTax,
        lines: money => rows.map(row => storedLine(row, money)),
      }
    );
  }

  protected override itemsValidation(): string | undefined {
    const fault = faultOf(this.sale.lines.receptItemsList);
    return fault
      ? `${this.texts._translateLang(fault.text)}${fault.line.SilverStock.stock_no})`
      : super.itemsValidation();
  }

  protected override async leave(list: PageRef): Promise<void> {
    if (this.parent !== 'detail') {
      await super.leave(list);
      return;
    }
    if (this.isEditFromDetail) {
      this.events.publish('editFromDetail', true);
    }
    await this.navigation.pop();
  }
}

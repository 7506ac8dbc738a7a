import { Component, inject } from '@angular/core';
import type { JewelleryAnswers } from '../../api/jewellery-answers';
import { ApiServiceProvider } from '../../api/jewellery-api-service';
import type { JewelleryRecord } from '../../api/jewellery-records';
import { MyCartProvider } from '../../core/carts';
import { sameKey } from '../../core/keys';
import { StockPicker } from '../../documents/stock-picker';
import { pages } from '../../pages';
import { SalesForm, salesFormParts } from '../sales-form';
import type { SalesKind, SalesRequests, StoredSale } from '../sales-kind';
import { JewellerySaleCard } from './jewellery-sale-card';
import {
  JEWELLERY_SALE_RULES,
  storedLine,
  takenIn,
  type JewellerySaleLine,
} from './jewellery-sale-lines';

const JEWELLERY_SALES: SalesKind = {
  list: pages.SalesListPage,
  money: { paidFollows: 'stored rows', newTermPaid: '0', spreadsOnlyAboveZero: true },
  mayDivide: true,
  isCustomerFixed: false,
  isNewCustomerOffered: true,
  stockField: {
    hint: 'Find by stock no.',
    heading: 'Stock List',
    searchHint: 'Search Stock No.',
    none: 'Stock No. not found!',
  },
  shippingFollows: false,
  payableCaption: 'Amount Payable(In',
};

@Component({
  selector: 'invoice-add',
  templateUrl: '../sales-form.html',
  imports: [JewellerySaleCard, salesFormParts],
})
export class SalesAddPage extends SalesForm<JewellerySaleLine> {
  private readonly api = inject(ApiServiceProvider);
  private readonly carts = inject(MyCartProvider);

  protected readonly requests: SalesRequests<JewellerySaleLine> = {
    newSale: this.api.getBasicDetalForNewSales,
    storedSale: this.api.getInoiceDataForEdit,
    customers: (page, text) => this.api.getCustomerList(page, text, 'yes'),
    terms: this.api.getCustomerTerms,
    stockNumbers: (page, text) =>
      this.api.getSalesStockNo_List(page, text, this.sale.lines.selected_StockIds, this.customerId),
    save: (header, { lines, terms, taxes }) =>
      this.api.saveNewSales({
        ...header,
        JewellerySaleItem: lines,
        JewellerySaleDue: terms,
        JewellerySaleTax: taxes,
      }),
  };

  protected readonly picker = new StockPicker<JewellerySaleLine>({
    pickPage: pages.ActiveStockItemDetailPage,
    item: this.api.getSalesItemDetail,
    found: answer => {
      const [record] = (answer as JewelleryAnswers['getSalesItemDetail']).stock_data ?? [];
      return record ? takenIn({ ...record, gallery: record.image_thumbs }) : null;
    },
    takeIn: lines => {
      this.sale.takeIn(lines.map(takenIn));
    },
    texts: { added: 'Added into Invoice.', unknown: 'Not available in stock.' },
  });

  constructor() {
    super(JEWELLERY_SALES, JEWELLERY_SALE_RULES);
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

  /** Active pieces and those on approval. */
  protected cartLines(): JewellerySaleLine[] {
    const pieces = this.carts.getCartItems_JS() as JewelleryRecord[];
    return pieces.filter(({ JewelleryStock: { status } }) => [1, 3].includes(status)).map(takenIn);
  }

  protected emptyCart(): void {
    this.carts.removeAllJSCartItems();
  }

  protected advanceSearch(): void {
    void this.navigation.push(pages.ActiveStockPage, {
      selected_StockIds: this.sale.lines.selected_StockIds,
      invoiceFilter: true,
      stockTypeForInvoice: 'activeNSelectCustomerPending',
      customer_id: this.customerId,
    });
  }

  protected openQrScanner(): void {
    const isStockNo = this.session.getJewelsBarcodeType() === 'auto_generated';
    void this.picker.openQrScanner({
      lineWith: code =>
        this.sale.lines.receptItemsList.findLast(({ JewelleryStock: stock }) =>
          sameKey(isStockNo ? stock.stock_no : stock.barcode, code),
        ),
      remove: line => {
        this.sale.remove(line);
      },
    });
  }
}

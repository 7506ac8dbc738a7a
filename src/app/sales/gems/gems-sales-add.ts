import { Component, inject, ViewChildren, type QueryList } from '@angular/core';
import { GlobalApiService } from '../../api/company/global-api-service';
import type { GemsAnswers } from '../../api/gems/answers';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { StockPicker } from '../../documents/form/stock-picker';
import { lookedUp, type PickedPacket } from '../../documents/gems/picked-packet';
import { MyCartProvider } from '../../goods/carts';
import { pages } from '../../pages';
import { SalesForm, salesFormParts } from '../form/sales-form';
import type { SalesKind, SalesRequests, StoredSale } from '../form/sales-kind';
import { GemsSaleCard } from './gems-sale-card';
import {
  faultOf,
  fromCart,
  GEMS_SALE_RULES,
  storedLine,
  takenIn,
  type GemsSaleLine,
} from './gems-sale-lines';

const GEMS_SALES: SalesKind = {
  list: pages.GemsSalesListPage,
  money: { paidFollows: 'every row', newTermPaid: '', spreadsOnlyAboveZero: false },
  mayDivide: false,
  isCustomerFixed: true,
  isNewCustomerOffered: true,
  customerQuestion: ' Do you want to change customer?',
  stockField: {
    hint: 'Find by sku no.',
    heading: 'SKU List',
    searchHint: 'Select SKU No.',
    none: 'SKU No. not found!',
  },
  shippingFollows: true,
  rateLength: 6,
  payableCaption: 'Amount Payable (In',
};

const REFUSALS = { wt: 'Next save Message', selling_price: 'Next save2 Message' } as const;

@Component({
  selector: 'invoice-add',
  templateUrl: '../form/sales-form.html',
  imports: [GemsSaleCard, salesFormParts],
})
export class GemsSalesAddPage extends SalesForm<GemsSaleLine, PickedPacket> {
  private readonly api = inject(GemsApiServiceProvider);
  private readonly carts = inject(MyCartProvider);
  private readonly global = inject(GlobalApiService);

  @ViewChildren(GemsSaleCard) private readonly cards!: QueryList<GemsSaleCard>;

  protected readonly requests: SalesRequests<GemsSaleLine> = {
    newSale: this.api.getBasicDetalForNewSales,
    storedSale: this.api.getInoiceDataForEdit,
    customers: (page, text) => this.global.getCustomerList(page, text, 'no'),
    terms: this.global.getCustomerTerms,
    stockNumbers: (page, text) => this.api.getSalesSKUno(page, text, 'yes', this.customerId),
    save: (header, { lines, terms, taxes }) => {
      const { payable_amount, total_amount_paid, total_amount_due, remarks, id, ...first } = header;
      return this.api.saveNewSales({
        ...first,
        total_price: payable_amount,
        payable_amount,
        total_amount_paid,
        total_amount_due,
        remarks,
        id,
        ...(this.isEdit && { invoice_no: this.invoice_no }),
        GemsSoldItem: lines,
        GemsSaleDue: terms,
        GemsSaleTax: taxes,
      });
    },
  };

  protected readonly picker = new StockPicker<PickedPacket>({
    pickPage: pages.ActiveGemsStockDetailPage,
    item: (value, kind) => this.api.getStockItemDetailForSale(value, this.customerId, kind),
    found: answer => {
      const [record] = (answer as GemsAnswers['getStockItemDetailForSale']).stock_data ?? [];
      return record ? lookedUp(record) : null;
    },
    takeIn: packets => {
      this.sale.takeIn(packets.map(takenIn));
    },
    texts: { added: 'Add into Invoice.', unknown: 'Not in stock/on approval.' },
    notFound: () => {
      void this.dialogs.toast('Not in stock/on approval.', { duration: 1000, position: 'middle' });
    },
  });

  constructor() {
    super(GEMS_SALES, GEMS_SALE_RULES);
  }

  protected stored({
    sale_issue_data: sale,
    stock_data: rows = [],
  }: GemsAnswers['getInoiceDataForEdit']): StoredSale<GemsSaleLine> | undefined {
    return (
      sale && {
        header: sale.GemsSale,
        customer: sale.Customer,
        currency: sale.Currency,
        dues: sale.GemsSaleDue,
        taxes: sale.GemsSaleTax,
        lines: money => rows.map(row => storedLine(row, money)),
      }
    );
  }

  protected cartLines(): GemsSaleLine[] {
    return this.carts.getCartItems_Gems().map(fromCart).reverse();
  }

  protected emptyCart(): void {
    this.carts.removeAllGemsCartItems();
  }

  protected advanceSearch(): void {
    void this.navigation.push(pages.GemsStockForSalesPage, { customer_id: this.customerId });
  }

  protected codeOf({ GemsStock: { sku_no, barcode } }: GemsSaleLine): string | null {
    return this.session.getGemsBarcodeType() === 'auto_generated' ? sku_no : barcode;
  }

  /** The card itself shows what is missing. */
  protected override nextAndSave(): void {
    const fault = this.openStep === 2 && faultOf(this.sale.lines.receptItemsList);
    if (!fault) {
      super.nextAndSave();
      return;
    }
    const { line, missing } = fault;
    void this.cards.find(card => card.line === line)?.showFocus(missing);
    const words = this.texts.message(REFUSALS[missing], line.GemsStock.sku_no ?? '');
    void this.dialogs.toast(
      { words },
      { duration: 3000, position: 'middle', cssClass: 'custome_toast_theme_3' },
    );
  }
}

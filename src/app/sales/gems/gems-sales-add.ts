/*
 * Adds and edits gem invoices by handing `SalesForm` its settings, the goods that can be picked
 * and the rules of the lines. A packet is looked up, picked or taken from the cart, becomes a
 * `PacketLine` and is posted by `requests.save`. An invoice to be edited comes back through
 * `stored`, which brings the answer into the form's common shape.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import { GlobalApiService } from '../../api/company/global-api-service';
import type { GemsAnswers } from '../../api/gems/answers';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { Navigation } from '../../core/pages/navigation';
import { documentFormParts } from '../../documents/form/document-form-parts';
import { storedLines } from '../../documents/form/stored-lines';
import { BY_SKU_NO, gemsGoods } from '../../documents/gems/gems-goods';
import {
  fromCart,
  packetRules,
  storedPacket,
  takenIn,
  type PacketLine,
} from '../../documents/gems/packet-lines';
import { lookedUp, type PickedPacket } from '../../documents/gems/picked-packet';
import type { FormGoods } from '../../documents/picking/form-goods';
import { pages } from '../../pages';
import { SalesForm } from '../form/sales-form';
import {
  SALES,
  type SalesFormKind,
  type SalesRequests,
  type StoredSale,
} from '../form/sales-form-kind';
import { GemsSaleCard } from './gems-sale-card';

const GEMS_SALES: SalesFormKind = {
  ...SALES,
  list: pages.GemsSalesListPage,
  newTermPaid: '',
  fixesCustomer: true,
  linesGoWithCustomer: { question: ' Do you want to change customer?' },
  payableCaption: 'Amount Payable (In',
};

/**
 * Must be called where `inject` works, as in the constructor of the page. The number search, the
 * lookup and the stock page get the form's `customer_id` as it is when they are called.
 */
function gemsForSale(): FormGoods<PacketLine, PickedPacket> {
  const api = inject(GemsApiServiceProvider);
  const navigation = inject(Navigation);
  return {
    ...gemsGoods(fromCart),
    stockField: { ...BY_SKU_NO, searchHint: 'Select SKU No.' },
    numbers: (page, text, form) => api.getSalesSKUno(page, text, 'yes', form.customer_id),
    item: (value, kind, form) =>
      api.getStockItemDetailForSale(value, form.customer_id, kind).pipe(
        map(({ stock_data = [], ...answer }) => {
          // Only the first record counts. Without one, `record` stays undefined while the rest of
          // the answer still reaches the form.
          const [record] = stock_data;
          return { ...answer, record: record && lookedUp(record) };
        }),
      ),
    takenIn,
    advanceSearch: ({ customer_id }) =>
      navigation.push(pages.GemsStockForSalesPage, { customer_id }),
    scanTexts: { added: 'Add into Invoice.', unknown: 'Not in stock/on approval.' },
  };
}

@Component({
  selector: 'invoice-add',
  templateUrl: '../../documents/form/document-form.html',
  imports: [documentFormParts, GemsSaleCard],
  host: { 'data-twin': 'GemsSalesAddPage' },
})
export class GemsSalesAddPage extends SalesForm<PacketLine, PickedPacket> {
  private readonly api = inject(GemsApiServiceProvider);
  private readonly global = inject(GlobalApiService);

  /**
   * `api` and `global` must be declared above, since they are read while this field is set. That
   * happens after `super` returns, so the base constructor can't use the requests yet.
   */
  protected readonly requests: SalesRequests<PacketLine> = {
    blank: this.api.getBasicDetalForNewSales,
    stored: this.api.getInoiceDataForEdit,
    customers: (page, text) => this.global.getCustomerList(page, text, 'no'),
    terms: this.global.getCustomerTerms,
    save: (header, { lines, terms, taxes }) => {
      // `total_price` repeats the payable amount, and would replace one in `first` because it
      // comes later. A new invoice is posted without `invoice_no`, as spreading `false` adds
      // nothing.
      const { payable_amount, total_amount_paid, total_amount_due, remarks, id, ...first } = header;
      return this.api.saveNewSales({
        ...first,
        total_price: payable_amount,
        payable_amount,
        total_amount_paid,
        total_amount_due,
        remarks,
        id,
        ...(this.isEdit && { invoice_no: this.info.invoice_no }),
        GemsSoldItem: lines,
        GemsSaleDue: terms,
        GemsSaleTax: taxes,
      });
    },
  };

  constructor() {
    super(GEMS_SALES, gemsForSale(), packetRules('Next save Message'));
  }

  /**
   * Without `sale_issue_data` there is no stored sale to return; missing rows count as an empty
   * list. The whole answer goes along as `options`, and each packet is taken in with the `money`
   * handed to the callback.
   */
  protected stored(
    answer: GemsAnswers['getInoiceDataForEdit'],
  ): StoredSale<PacketLine> | undefined {
    const { sale_issue_data: sale, stock_data: rows = [] } = answer;
    return (
      sale && {
        header: sale.GemsSale,
        customer: sale.Customer,
        currency: sale.Currency,
        dues: sale.GemsSaleDue,
        taxes: sale.GemsSaleTax,
        options: answer,
        ...storedLines(rows, ['GemsSoldItem', 'GemsStock'], (row, money) =>
          storedPacket(row, row.GemsSoldItem, money),
        ),
      }
    );
  }
}

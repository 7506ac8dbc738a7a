/*
 * Fits the shared document form to gems quotations, both new ones and stored ones opened for
 * editing. The constructor hands the base class the fixed texts and flags, the goods that can be
 * picked and the rules for lines. For its data the form has `requests`; `stored` turns the answer
 * for editing into header, parties and lines, and `post` sends header and lines back in one
 * request. Whether an existing quotation is replaced depends on `isEdit`.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import { GlobalApiService } from '../../api/company/global-api-service';
import type { NewDocumentAnswer } from '../../api/document-records';
import type { GemsAnswers } from '../../api/gems/answers';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import type { GemsRecord } from '../../api/gems/records';
import { Navigation } from '../../core/pages/navigation';
import { DocumentForm } from '../../documents/form/document-form';
import { documentFormParts } from '../../documents/form/document-form-parts';
import type { FormKind, FormRequests, StoredDocument } from '../../documents/form/form-kind';
import { storedLines } from '../../documents/form/stored-lines';
import { gemsGoods } from '../../documents/gems/gems-goods';
import type { FormGoods } from '../../documents/picking/form-goods';
import { pages } from '../../pages';
import { postedHeader, QUOTATION_FORM } from '../form/quotation-kind';
import { QuotedPacketCard } from './quoted-packet-card';
import { QUOTED_PACKET_RULES, storedLine, takenIn, type QuotedPacket } from './quoted-packets';

const GEMS_FORM: FormKind = {
  ...QUOTATION_FORM,
  list: pages.GemsQuotationListPage,
  mayBeEmpty: true,
};

/**
 * Calls `inject`, so it may run only where Angular allows that, as it does within the
 * constructor's call to `super`.
 */
function packetsToQuote(): FormGoods<QuotedPacket, GemsRecord> {
  const api = inject(GemsApiServiceProvider);
  const navigation = inject(Navigation);
  // The spread of the common gems goods must stay first, so that the entries after it win over any
  // of the same name.
  return {
    ...gemsGoods(takenIn),
    // The ids already on the form go with every search, read from the form at that moment.
    numbers: (page, text, form) => api.getQuotationSKUno(page, text, form.selected_StockIds),
    // Takes `stock_data` out of the answer and gives it back as `record`, which is undefined when
    // there is no `GemsStock` in it. The rest of the answer passes through unchanged.
    item: (value, kind) =>
      api.getStockItemDetail(value, kind).pipe(
        map(({ stock_data, ...answer }) => ({
          ...answer,
          // For an unknown code the server sends an empty record.
          record: stock_data?.GemsStock && stock_data,
        })),
      ),
    takenIn,
    advanceSearch: ({ selected_StockIds }) =>
      navigation.push(pages.ActiveGemsStockPage, {
        selected_StockIds,
        invoiceFilter: true,
        parent: 'quotationForm',
      }),
    scanTexts: { added: 'Add into Invoice.', unknown: 'Not in stock.' },
  };
}

@Component({
  selector: 'invoice-add',
  templateUrl: '../../documents/form/document-form.html',
  imports: [documentFormParts, QuotedPacketCard],
  host: { 'data-twin': 'GemsQuotationAddPage' },
})
export class GemsQuotationAddPage extends DocumentForm<
  QuotedPacket,
  GemsRecord,
  NewDocumentAnswer
> {
  /**
   * Must stand above `requests`: fields are set in order, and `stored` there reads `this.api` at
   * once.
   */
  private readonly api = inject(GemsApiServiceProvider);
  private readonly global = inject(GlobalApiService);

  /**
   * A blank form expects its number as `default_invoice_no`, so the answer's `invoice_no` is
   * copied to that name. The method for `stored` is handed over without its object and must not
   * depend on being called on the service.
   */
  protected readonly requests: FormRequests<NewDocumentAnswer> = {
    blank: () =>
      this.api
        .getBasicDetalForNewQuotation()
        .pipe(map(answer => ({ ...answer, default_invoice_no: answer.invoice_no }))),
    stored: this.api.getQuotatoinDataForEdit,
    customers: (page, text) => this.global.getCustomerList(page, text, 'no'),
  };

  constructor() {
    super(GEMS_FORM, packetsToQuote(), QUOTED_PACKET_RULES);
  }

  /**
   * Gives undefined when the answer holds no quotation. Missing rows count as none, so a quotation
   * without lines still opens.
   */
  protected stored({
    quotation_data: quotation,
    stock_data: rows = [],
  }: GemsAnswers['getQuotatoinDataForEdit']): StoredDocument<QuotedPacket> | undefined {
    return (
      quotation && {
        header: quotation.GemsQuotation,
        customer: quotation.Customer,
        currency: quotation.Currency,
        ...storedLines(rows, ['GemsQuotationItem', 'GemsStock'], storedLine),
      }
    );
  }

  /**
   * A new quotation goes out with an empty `id` and no `invoice_no`; an edited one carries both.
   * Spreading `false` adds no key at all.
   */
  protected post() {
    return this.api.saveNewQuotation({
      ...postedHeader(this.info),
      gemsQuotationItem: this.lines.receptItemsList,
      id: this.isEdit ? this.invoiceId : '',
      ...(this.isEdit && { invoice_no: this.info.invoice_no }),
    });
  }
}

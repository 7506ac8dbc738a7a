/*
 * Sets up the page on which a jewellery quotation is written or edited. The constructor hands
 * `DocumentForm` the quotation's settings, the source of pieces and the rules for a line;
 * `requests` names the calls that fill the form. `stored` turns the answer for an existing
 * quotation into a header and lines, and `post` sends the form's contents back through one request
 * for both new and edited quotations.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import type { NewDocumentAnswer } from '../../api/document-records';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { JewelleryRecord } from '../../api/jewellery/records';
import { DocumentForm } from '../../documents/form/document-form';
import { documentFormParts } from '../../documents/form/document-form-parts';
import type { FormRequests, StoredDocument } from '../../documents/form/form-kind';
import { storedLines } from '../../documents/form/stored-lines';
import { firstPiece, jewelleryGoods } from '../../documents/jewellery/jewellery-goods';
import { JewelleryLineCard } from '../../documents/jewellery/jewellery-line-card';
import {
  PIECE_RULES,
  storedPiece,
  takenIn,
  type PieceLine,
} from '../../documents/jewellery/piece-lines';
import type { FormGoods } from '../../documents/picking/form-goods';
import { BY_STOCK_NO } from '../../documents/picking/jewels-goods';
import { MyCartProvider } from '../../goods/cart/carts';
import { pages } from '../../pages';
import { postedHeader, QUOTATION_FORM } from '../form/quotation-kind';

/**
 * Uses `inject`, so it must be called in an injection context; the page does so while it is being
 * constructed.
 */
function piecesToQuote(): FormGoods<PieceLine, JewelleryRecord> {
  const api = inject(ApiServiceProvider);
  const cart = inject(MyCartProvider).jewellery;
  // The spread comes first so that the entries below replace any of the same name from
  // `jewelleryGoods`.
  return {
    ...jewelleryGoods({ type: 'active,pending,onStockCheck' }),
    stockField: { ...BY_STOCK_NO, none: 'SKU No. not found!' },
    // `selected_StockIds` is read from the form at each call, so the request goes out with the
    // selection of that moment.
    numbers: (page, text, form) => api.getQuotationStockNo_List(page, text, form.selected_StockIds),
    item: (value, kind) => api.getQuotationItemDetail(value, kind).pipe(map(firstPiece)),
    scanTexts: { added: 'Added into Invoice.', unknown: 'Not available in stock.' },
    // Pieces count wherever they are now; the oldest stands on top.
    cartLines: () => cart.items.map(takenIn).reverse(),
  };
}

@Component({
  selector: 'invoice-add',
  templateUrl: '../../documents/form/document-form.html',
  imports: [documentFormParts, JewelleryLineCard],
  host: { 'data-twin': 'QuotationAddPage' },
})
export class QuotationAddPage extends DocumentForm<PieceLine, JewelleryRecord, NewDocumentAnswer> {
  /**
   * Must stay above `requests`, whose initialiser reads it. Both are set after `super` returns, so
   * the base constructor cannot count on them.
   */
  private readonly api = inject(ApiServiceProvider);

  /**
   * `blank` and `stored` are handed over as bare functions, so they must work without the provider
   * as their `this`.
   */
  protected readonly requests: FormRequests<NewDocumentAnswer> = {
    blank: this.api.getBasicDetalForNewQuotation,
    stored: this.api.getQuotatoinDataForEdit,
    customers: (page, text) => this.api.getCustomerList(page, text, 'no'),
  };

  constructor() {
    super({ ...QUOTATION_FORM, list: pages.QuotationListPage }, piecesToQuote(), PIECE_RULES);
  }

  /**
   * An answer without `stock_data` opens with no lines; one without a quotation gives undefined
   * instead of a document.
   */
  protected stored({
    quotation_issue_data: quotation,
    stock_data: rows = [],
  }: JewelleryAnswers['getQuotatoinDataForEdit']): StoredDocument<PieceLine> | undefined {
    return (
      quotation && {
        header: quotation.JewelleryQuotation,
        customer: quotation.Customer,
        currency: quotation.Currency,
        ...storedLines(rows, ['JewelleryQuotationItem', 'JewelleryStock'], (row, money) =>
          storedPiece(row, row.JewelleryQuotationItem, money),
        ),
      }
    );
  }

  /**
   * An empty `id` goes with a new quotation and the existing one's id with an edit, which is how
   * the two differ in the request.
   */
  protected post() {
    return this.api.saveNewQuotation({
      ...postedHeader(this.info),
      JewellerySaleItem: this.lines.receptItemsList,
      id: this.isEdit ? this.invoiceId : '',
    });
  }
}

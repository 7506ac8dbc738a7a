/*
 * Fits the shared document form to silver quotations, both new and stored ones. The form's base
 * class gets its kind, goods and line rules through the constructor, and its data through
 * `requests`. For an edit, stored() reshapes the server's answer into the header, customer,
 * currency and lines of the form; post() goes the other way and builds the record to save from the
 * form's current state.
 */
import { Component, inject } from '@angular/core';
import type { NewDocumentAnswer } from '../../api/document-records';
import type { SilverAnswers } from '../../api/silver/answers';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { DocumentForm } from '../../documents/form/document-form';
import { documentFormParts } from '../../documents/form/document-form-parts';
import type { FormKind, FormRequests, StoredDocument } from '../../documents/form/form-kind';
import { storedLines } from '../../documents/form/stored-lines';
import { pages } from '../../pages';
import { postedHeader, QUOTATION_FORM } from '../form/quotation-kind';
import { DesignCard } from './design-card';
import { designsToQuote } from './design-goods';
import { DESIGN_RULES, storedLine, type DesignLine, type Quotable } from './design-lines';

/** The phone number may stay blank. */
const SILVER_FORM: FormKind = { ...QUOTATION_FORM, list: pages.SilverQuotationListPage, phone: {} };

@Component({
  selector: 'invoice-add',
  templateUrl: '../../documents/form/document-form.html',
  imports: [DesignCard, documentFormParts],
  host: { 'data-twin': 'SilverQuotationAddPage' },
})
export class SilverQuotationAddPage extends DocumentForm<DesignLine, Quotable, NewDocumentAnswer> {
  private readonly api = inject(SilverApiServiceProvider);

  /**
   * The first two requests are handed over as bare functions, so they must work without being
   * called on the service itself.
   */
  protected readonly requests: FormRequests<NewDocumentAnswer> = {
    blank: this.api.getBasicDetalForNewQuotation,
    stored: this.api.getQuotatoinDataForEdit,
    customers: (page, text) => this.api.getCustomerList(page, text, 'no'),
  };

  constructor() {
    super(SILVER_FORM, designsToQuote(), DESIGN_RULES);
  }

  protected stored({
    quotation_issue_data: quotation,
    design_data: rows = [],
  }: SilverAnswers['getQuotatoinDataForEdit']): StoredDocument<DesignLine> | undefined {
    // Without the quotation the result is undefined and not a half-filled form. Missing design
    // rows, by contrast, only make a quotation without lines.
    return (
      quotation && {
        header: quotation.SilverJewelleryQuotation,
        customer: quotation.Customer,
        currency: quotation.Currency,
        ...storedLines(rows, ['SilverJewelleryQuotationItem', 'Design'], storedLine),
      }
    );
  }

  protected post() {
    const { info, isEdit } = this;
    // The id depends on `storedId`, while number and location depend on `isEdit`: a new quotation
    // sends both of these blank, and an edit sends the number it has and the location of the
    // session.
    return this.api.saveNewQuotation({
      ...postedHeader(info),
      DesignItems: this.lines.receptItemsList,
      id: info.storedId ?? '',
      invoice_no: isEdit ? info.invoice_no : '',
      location_id: isEdit ? this.session.getLoctionId() : '',
    });
  }
}

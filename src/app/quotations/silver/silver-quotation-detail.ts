/*
 * Shows one silver quotation on the shared detail page and opens the designs of its lines.
 * documentOf turns the fetched answer into the total, the category counts and lines ready for
 * display, and gives each line an `open` that leads to viewItemDetail. This looks the design up
 * and shows it with both flags for picking off, so that it can only be looked at.
 */
import { Component, inject } from '@angular/core';
import type { SilverAnswers } from '../../api/silver/answers';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { thousands_separators } from '../../core/values/numbers';
import { categoryCounter } from '../../documents/detail/category-table';
import { DocumentDetailPage, documentDetailParts } from '../../documents/detail/document-detail';
import { itemised, stateOf, type ItemisedDocument } from '../../documents/detail/shown-document';
import { SilverDetailCard, type ShownSilver } from '../../documents/silver/silver-detail-card';
import { pages } from '../../pages';
import { QUOTATION_DETAIL } from '../quotation-detail-kind';
import { designIn } from './designs/design-facts';

type Answer = SilverAnswers['getQuotationDetail'];

@Component({
  selector: 'invoice-detail',
  templateUrl: '../../documents/detail/document-detail.html',
  imports: [documentDetailParts, SilverDetailCard],
  host: { 'data-twin': 'SilverQuotationDetailPage' },
})
export class SilverQuotationDetailPage extends DocumentDetailPage<
  Answer,
  ItemisedDocument<ShownSilver>
> {
  private readonly api = inject(SilverApiServiceProvider);
  protected readonly kind = QUOTATION_DETAIL;
  /**
   * Handed over as a function, not called here. Fields are set from top to bottom, so `api` has to
   * stay above this one.
   */
  protected readonly detailApi = this.api.getQuotationDetail;

  protected documentOf({ quotation_invoice_data: quotation }: Answer) {
    if (!quotation) {
      return undefined;
    }
    // A quotation without lines gets an empty list, so counting and mapping below still work; only
    // a missing quotation means that there is no document.
    const { SilverJewelleryQuotation: header, SilverJewelleryQuotationItem: lines = [] } =
      quotation;
    // What stands after a spread wins over it: the total comes from the header, and the fields
    // made for display replace any of the same name in a line.
    return {
      ...itemised(quotation, header),
      total: header.total_price,
      categories: categoryCounter(lines, 'Item Summary'),
      lines: lines.map(line => ({
        ...line,
        number: line.Design?.design_no,
        amount: thousands_separators(line.total_price),
        state: stateOf(line.status, line.status_text),
        // A line without a design has no id to look up, so opening it does nothing.
        open: () => line.Design && this.viewItemDetail(line.Design.id),
      })),
    };
  }

  /** Looks the design up first, since a line knows little of it. One that is gone opens nothing. */
  private async viewItemDetail(designId: number): Promise<void> {
    const request = this.api.getQuotationItemDetail(designId, 'design_id');
    const { answer } = await this.newest.load(request, 'alert');
    // A load without an answer and an answer without the design both end here, with the quotation
    // left as it is.
    const itemDetail = answer && designIn(answer);
    if (itemDetail) {
      const params = { itemDetail, receiptItemDetail: false, isForAddEdit: false };
      await this.navigation.modal(pages.SilverQuotationItemDetailPage, params);
    }
  }
}

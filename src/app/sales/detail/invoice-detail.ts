/*
 * Holds what the sale pages of the businesses have in common, while a subclass supplies its
 * captions, its theme name and `saleOf`. An answer goes through `documentOf`, which gets the parts
 * under common names from `saleOf` and has `saleFigures` work out the amounts. A payment made in
 * the modal loads the page again, so the figures come from a new answer.
 */
import { Directive } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { cashOutline } from 'ionicons/icons';
import type { Parties, SaleDetailAnswer, SaleHeader } from '../../api/document-records';
import type { Figure } from '../../api/records';
import { DOCUMENT_STATUS, hasStatus, LINE_STATUS } from '../../api/status';
import { detailFrameParts, DocumentDetailPage } from '../../documents/detail/document-detail';
import { shownParties, type DocumentDetailKind } from '../../documents/detail/shown-document';
import { pages } from '../../pages';
import type { PaidLine } from '../payments/invoice-payment-lines';
import { saleFigures, type SaleDetail, type SaleFigures } from './sale-figures';
import { SalesInfo, type SaleCaptions } from './sales-info';

/** What the template is made of, but for the business's own `detail-line`. */
export const salesDetailParts = [
  detailFrameParts,
  FormsModule,
  IonIcon,
  IonSegment,
  IonSegmentButton,
  SalesInfo,
];

/** The invoice of every business: what is sold on one tab, what it comes to on the other. */
@Directive()
export abstract class SalesDetail<
  S extends Parties,
  L extends { id: number; status?: Figure },
> extends DocumentDetailPage<SaleDetailAnswer<S>, SaleDetail<L> & { figures: SaleFigures }> {
  protected abstract readonly activeThemeName: PaidLine;
  protected abstract readonly captions: SaleCaptions;
  protected readonly kind: DocumentDetailKind = {
    heading: 'SALES',
    // The sale may be missing here, and its status is then undefined.
    isEditable: sale => hasStatus(sale?.header.status, DOCUMENT_STATUS.active),
    hasContact: true,
  };
  protected readonly cash = cashOutline;
  protected tabName: 'items' | 'info' = 'items';

  /**
   * Translates a business's own names into the common ones. Only the header is required: a list
   * that is left out becomes an empty one in `documentOf`.
   */
  protected abstract saleOf(
    sale: S,
  ): Pick<SaleDetail<L>, 'header'> & Partial<Pick<SaleDetail<L>, 'dues' | 'taxes' | 'lines'>>;

  protected documentOf({ sale_invoice_data: sale, tax_headings = [] }: SaleDetailAnswer<S>) {
    if (!sale) {
      return undefined;
    }
    const { header, dues = [], taxes = [], lines = [] } = this.saleOf(sale);
    // `Object.values` gives an array of headings whether they come as an array or as an object
    // with keys.
    const figures = saleFigures(header, taxes, Object.values(tax_headings));
    return { header, dues, taxes, lines, ...shownParties(sale), figures };
  }

  protected isReturned({ status }: L): boolean {
    return hasStatus(status, LINE_STATUS.returned);
  }

  protected async open_ModelPayment(header: SaleHeader): Promise<void> {
    const params = { invoiceNo: header.invoice_no, activeThemeName: this.activeThemeName };
    // Nothing but exactly `true` loads the page again; any other result of the modal leaves it as
    // it is.
    if ((await this.navigation.modal(pages.InvoicePaymentPage, params)) === true) {
      await this.initPage();
    }
  }
}

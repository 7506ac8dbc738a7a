/*
 * Fits the shared return form to jewellery by translating between the server's names and those of
 * `ReturnKind`. The form asks `stored` when it edits a return, `sold` for the customer's pieces
 * and `save` once its checks have passed.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { LoginUserSessionProvider } from '../../core/session/session';
import { storedLines } from '../../documents/form/stored-lines';
import { pages } from '../../pages';
import { ReturnForm } from '../form/return-form';
import { returnFormParts } from '../form/return-form-parts';
import type { ReturnKind } from '../form/return-kind';
import { ReturnSelection } from '../form/return-selection';
import { JewelleryReturnCard } from './jewellery-return-card';
import {
  JEWELLERY_RETURN_RULES,
  soldLines,
  storedLine,
  type JewelleryReturnLine,
} from './jewellery-return-lines';

@Component({
  selector: 'invoice-add',
  templateUrl: '../form/return-form.html',
  imports: [JewelleryReturnCard, returnFormParts],
  host: { 'data-twin': 'SalesReturnPage' },
})
export class SalesReturnPage extends ReturnForm<JewelleryReturnLine> {
  private readonly api = inject(ApiServiceProvider);
  /**
   * Read once, when the page is made: if true, a piece with price 900 and sales_amt 600 counts as
   * sold for 600.
   */
  private readonly divides = inject(LoginUserSessionProvider).permission_dsc_ele_theme() === 1;

  /**
   * The jewellery rules have no `saleOf`, so the stock id alone ties a sold row to its line.
   */
  protected readonly selection = new ReturnSelection(JEWELLERY_RETURN_RULES);
  protected readonly kind: ReturnKind<JewelleryReturnLine> = {
    home: pages.HomePage,
    api: this.api,
    // Without data `stored` stays undefined, and the rest of the answer is passed on either way.
    stored: invoiceNo =>
      this.api.getReturnInvoiceDataForEdit(invoiceNo).pipe(
        map(({ sales_return_issue_data: data, stock_data = [], ...answer }) => ({
          ...answer,
          stored: data && {
            header: data.JewellerySalesReturn,
            customer: data.Customer,
            ...storedLines(stock_data, ['JewellerySalesReturnItem', 'JewelleryStock'], storedLine),
          },
        })),
      ),
    // A row whose sale isn't told yields no line, so a page can list fewer pieces than the server
    // sent.
    sold: (page, filter) =>
      this.api.getSoldItemsList(page, filter).pipe(
        map(({ jewellery_stock = [], ...answer }) => ({
          ...answer,
          rows: jewellery_stock.flatMap(row => soldLines(row, this.divides)),
        })),
      ),
    // Of the header the phone number is left out here.
    save: ({ date, remarks, customer_id, id }, JewellerySoldItem) =>
      this.api.saveRetrunInvoice({ date, remarks, customer_id, JewellerySoldItem, id }),
  };
}

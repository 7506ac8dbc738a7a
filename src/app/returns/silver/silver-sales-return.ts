/*
 * Makes the form for a sales return of silver out of the shared return form. `kind` holds the
 * requests and brings both sources to the same shape of line: `storedLine` for a return that is
 * edited, `soldLines` for sold items. `selection` works with the rules for such lines.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { storedLines } from '../../documents/form/stored-lines';
import { pages } from '../../pages';
import { ReturnForm } from '../form/return-form';
import { returnFormParts } from '../form/return-form-parts';
import type { ReturnKind } from '../form/return-kind';
import { ReturnSelection } from '../form/return-selection';
import { SilverReturnCard } from './silver-return-card';
import {
  SILVER_RETURN_RULES,
  soldLines,
  storedLine,
  type SilverReturnLine,
} from './silver-return-lines';

@Component({
  selector: 'invoice-add',
  templateUrl: '../form/return-form.html',
  imports: [returnFormParts, SilverReturnCard],
  host: { 'data-twin': 'SilverSalesReturnPage' },
})
export class SilverSalesReturnPage extends ReturnForm<SilverReturnLine> {
  private readonly api = inject(SilverApiServiceProvider);

  protected readonly selection = new ReturnSelection(SILVER_RETURN_RULES);
  protected readonly kind: ReturnKind<SilverReturnLine> = {
    home: pages.SilverHomePage,
    api: this.api,
    // When the answer has no return, `stored` is as empty as `data`, and the other fields of the
    // answer still get through.
    stored: invoiceNo =>
      this.api.getReturnInvoiceDataForEdit(invoiceNo).pipe(
        map(({ sales_return_issue_data: data, stock_data = [], ...answer }) => ({
          ...answer,
          stored: data && {
            header: data.SilverSalesReturn,
            customer: data.Customer,
            ...storedLines(stock_data, ['SilverSalesReturnItem', 'SilverStock'], storedLine),
          },
        })),
      ),
    // `flatMap` is needed because a sold item gives one line for each invoice, or none.
    sold: (page, filter) =>
      this.api.getSoldItemsList(page, filter).pipe(
        map(({ silver_stock = [], ...answer }) => ({
          ...answer,
          rows: silver_stock.flatMap(soldLines),
        })),
      ),
    // The name of the second parameter is also the key under which the lines are posted, so
    // renaming it would change the request.
    save: (header, SilverJewellerySoldItem) =>
      this.api.saveRetrunInvoice({ ...header, SilverJewellerySoldItem }),
  };
}

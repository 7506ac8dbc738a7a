/*
 * Puts together the page on which a piece of jewellery is entered or updated. EntryForm does the
 * work common to entries, and this class gives it the draft, the fields, the images and the two
 * requests.
 */
import { Component, inject } from '@angular/core';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { LoginUserSessionProvider } from '../../core/session/session';
import { EntryForm, entryFormParts } from '../entry-form';
import type { EntryRequests } from '../entry-kind';
import { StockImages } from '../images/stock-images';
import { JewelleryDraft, type JewelleryValues, type StoredPiece } from './jewellery-draft';
import { JEWELLERY_ENTRY, jewelleryFields } from './jewellery-fields';
import { JewelleryRows } from './jewellery-rows';

@Component({
  selector: 'stock-form-page',
  templateUrl: '../entry-form.html',
  imports: [entryFormParts, JewelleryRows],
  host: { 'data-twin': 'AddStockPage' },
})
export class AddStockPage extends EntryForm<JewelleryValues, StoredPiece> {
  /**
   * Has to stay above `fields` and `images`: initialisers run from top to bottom, and both use it.
   */
  private readonly api = inject(ApiServiceProvider);
  private readonly barcodeType = inject(LoginUserSessionProvider).getJewelsBarcodeType();

  protected readonly draft = new JewelleryDraft();
  protected readonly fields = jewelleryFields(this.api, this.barcodeType === 'by_customer');
  protected readonly images = new StockImages(this.api);
  protected readonly requests: EntryRequests<StoredPiece> = {
    stored: stock_no => this.api.getStockDataByIdForUpdate(String(stock_no)),
    // The rows travel beside the record, since the draft's posted() leaves them out.
    save: record =>
      this.api.uploadProduct(record, this.draft.item_stonesArray, this.draft.item_gemsstonesArray),
  };

  constructor() {
    // The fields above are set only after this call returns, so the constructor of EntryForm
    // cannot read them.
    super(JEWELLERY_ENTRY);
  }
}

import { Component, inject } from '@angular/core';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { EntryForm, entryFormParts } from '../entry-form';
import type { EntryRequests } from '../entry-kind';
import { StockImages } from '../images/stock-images';
import { DesignFill } from './design-fill';
import { SilverDraft, type SilverValues, type StoredSilver } from './silver-draft';
import { SILVER_ENTRY, silverFields } from './silver-fields';
import { SilverRows } from './silver-rows';

@Component({
  selector: 'stock-form-page',
  templateUrl: '../entry-form.html',
  imports: [entryFormParts, SilverRows],
  host: { 'data-twin': 'AddSilverStockPage' },
})
export class AddSilverStockPage extends EntryForm<SilverValues, StoredSilver> {
  private readonly api = inject(SilverApiServiceProvider);

  protected readonly draft = new SilverDraft();
  protected readonly images = new StockImages(this.api);
  private readonly design = new DesignFill(this.api, this.draft, this.images);
  protected readonly fields = silverFields(this.api, {
    picked: design_no => void this.design.tapped(design_no),
    entered: ({ design_no }) => void this.design.typed(design_no),
    isTaken: design_no => this.draft.isFilledFrom(design_no),
  });
  protected override readonly settled = (): Promise<boolean> => this.design.settled();
  protected readonly requests: EntryRequests<StoredSilver> = {
    stored: stock_no => this.api.getStockDataByIdForUpdate(String(stock_no)),
    save: record => this.api.uploadProduct(record, this.draft.item_stonesArray),
  };

  constructor() {
    super(SILVER_ENTRY);
  }
}

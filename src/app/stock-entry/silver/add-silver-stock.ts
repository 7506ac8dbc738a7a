import { Component, inject } from '@angular/core';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { EntryForm, entryFormParts } from '../entry-form';
import type { EntryRequests } from '../entry-kind';
import { StockImages } from '../images/stock-images';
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
  protected readonly fields = silverFields(this.api, {
    picked: design_no => void this.getStockDataByDesingno(design_no),
    // Typing the number again must not undo what was changed since.
    matched: design_no => {
      if (!this.draft.isFilledFrom(design_no)) {
        void this.getStockDataByDesingno(design_no);
      }
    },
    unchecked: design_no => {
      if (!this.draft.isFilledFrom(design_no)) {
        void this.getStockDataByDesingno(design_no, { mayBeNew: true });
      }
    },
    isTaken: design_no => this.draft.isFilledFrom(design_no),
  });
  protected readonly requests: EntryRequests<StoredSilver> = {
    stored: stock_no => this.api.getStockDataByIdForUpdate(String(stock_no)),
    save: record => this.api.uploadProduct(record, this.draft.item_stonesArray),
  };
  private question = 0;

  constructor() {
    super(SILVER_ENTRY);
  }

  /**
   * Fills the form from a design; of several, from the one asked for last. A number that may be new
   * is silently taken for that, where there is no such design.
   */
  private async getStockDataByDesingno(
    design_no: string,
    { mayBeNew = false } = {},
  ): Promise<void> {
    const question = ++this.question;
    const { answer } = await this.answers.load(this.api.getStockDataByDesing_no(design_no), {
      refused: mayBeNew ? 'nowhere' : 'alert',
      others: 'alert',
    });
    const isWanted = question === this.question && design_no === this.draft.addStockForm.design_no;
    if (!answer || !isWanted) {
      return;
    }
    if (this.draft.fillFrom(answer)) {
      this.images.addStored(answer.gallery_data);
    } else if (!mayBeNew) {
      this.pro.tellNoAnswer();
    }
  }
}

import { Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import type { Outcome } from '../../api/outcome';
import type { SilverAnswers } from '../../api/silver/answers';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { leaveField } from '../../ui/fields/leave-field';
import { EntryForm, entryFormParts } from '../entry-form';
import type { EntryRequests } from '../entry-kind';
import { StockImages } from '../images/stock-images';
import { SilverDraft, type SilverValues, type StoredSilver } from './silver-draft';
import { SILVER_ENTRY, silverFields } from './silver-fields';
import { SilverRows } from './silver-rows';

type DesignAnswer = SilverAnswers['getStockDataByDesing_no'];

/** Who gets no answer types on, and fills the form by hand. */
const WHILE_TYPING = { failed: 'nowhere', others: 'alert' } as const;
/** A number that the shop doesn't know is a new design's. */
const GOING_ON = { refused: 'nowhere', others: 'alert' } as const;

@Component({
  selector: 'stock-form-page',
  templateUrl: '../entry-form.html',
  imports: [entryFormParts, SilverRows],
  host: { 'data-twin': 'AddSilverStockPage' },
})
export class AddSilverStockPage extends EntryForm<SilverValues, StoredSilver> {
  private readonly api = inject(SilverApiServiceProvider);
  private readonly life = inject(DestroyRef);

  protected readonly draft = new SilverDraft();
  protected readonly images = new StockImages(this.api);
  protected readonly fields = silverFields(this.api, {
    written: () => {
      this.draft.numberWritten();
    },
    picked: design_no =>
      void this.fill(design_no, this.answers.load(this.design(design_no), 'alert')),
    matched: design_no => {
      // The item's own design would undo what was changed since.
      if (!this.draft.isFilledFrom(design_no)) {
        void this.fill(design_no, this.answers.ask(this.design(design_no), WHILE_TYPING));
      }
    },
  });
  protected readonly requests: EntryRequests<StoredSilver> = {
    stored: stock_no => this.api.getStockDataByIdForUpdate(String(stock_no)),
    save: record => this.api.uploadProduct(record, this.draft.item_stonesArray),
  };

  constructor() {
    super(SILVER_ENTRY);
  }

  /** Whoever corrects the number goes on with that design's weights and prices, not with the old one's. */
  protected override nextAndSave(): void {
    leaveField();
    if (this.steps.open === 1 && this.draft.isFilledFromOther) {
      void this.fillAndGoOn(this.draft.addStockForm.design_no);
    } else {
      super.nextAndSave();
    }
  }

  private async fillAndGoOn(design_no: string): Promise<void> {
    if (await this.fill(design_no, this.answers.load(this.design(design_no), GOING_ON))) {
      super.nextAndSave();
    }
  }

  private design(design_no: string): Observable<DesignAnswer> {
    return this.api.getStockDataByDesing_no(design_no).pipe(takeUntilDestroyed(this.life));
  }

  /**
   * Fills the form from a design, unless the user has typed another number or gone on to the prices.
   * False where that is so, and where the shop has said nothing of the number.
   */
  private async fill(design_no: string, asked: Promise<Outcome<DesignAnswer>>): Promise<boolean> {
    const { answer, dealtWith } = await asked;
    const { design_no: named } = this.draft.addStockForm;
    const isWanted = this.steps.open === 1 && design_no.toLowerCase() === named.toLowerCase();
    if (answer && isWanted && this.draft.fillFrom(answer)) {
      this.images.addStored(answer.gallery_data);
    }
    return isWanted && !dealtWith;
  }
}

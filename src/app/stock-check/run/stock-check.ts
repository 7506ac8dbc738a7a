/*
 * Leads through one run: the pieces still to be found are listed, ticked by hand or by scan, and
 * posted in batches. UncheckedPieces holds the list, the ticks, the filter and the count of
 * checked pieces, while the page asks the questions and opens and closes pages. A confirmed batch
 * goes through saveCheckedItems to the server, and its ids return to the pieces once they are
 * saved. Finishing the run or changing its name removes the page.
 */
import { Component, ElementRef, inject, Input, ViewChild, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { Answers } from '../../api/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { Figure, Id } from '../../api/records';
import { AppEvents } from '../../core/events';
import { Dialogs, type Question } from '../../core/messages/dialogs';
import { Navigation } from '../../core/pages/navigation';
import { singly } from '../../core/pages/singly';
import type { TextKey } from '../../core/texts';
import { amountOf } from '../../core/values/numbers';
import { pages } from '../../pages';
import { ListFrame } from '../../ui/list/list-frame';
import { LoadPanel } from '../../ui/list/load-panel';
import { Row } from '../../ui/list/row';
import { SearchBar } from '../../ui/list/search-bar';
import { parts } from '../../ui/parts';
import { ScanButton } from '../../ui/scan-button';
import { Steps } from '../../ui/steps';
import { StepsArrow } from '../../ui/steps-arrow';
import { Finishing } from '../finishing';
import { PieceCard } from './piece-card';
import { UncheckedPieces } from './unchecked-pieces';

const SAVE: Question = {
  title: 'SAVE!',
  message: 'Are you sure you want to save selected stock items?',
  yes: 'yes',
  backdropDismiss: false,
};

/** A run: the user ticks or scans what is on the shelves, and saves it batch by batch. */
@Component({
  selector: 'page-stock-check',
  templateUrl: './stock-check.html',
  imports: [
    IonFooter,
    ListFrame,
    LoadPanel,
    parts,
    PieceCard,
    Row,
    ScanButton,
    SearchBar,
    StepsArrow,
  ],
})
export class StockCheckPage implements OnInit {
  private readonly answers = inject(Answers);
  private readonly api = inject(ApiServiceProvider);
  private readonly dialogs = inject(Dialogs);
  private readonly events = inject(AppEvents);
  private readonly finishing = inject(Finishing);
  private readonly navigation = inject(Navigation);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  @Input() selectedStockCheckId: Id = '';
  @Input() selectedStockCheckName = '';
  /** How many pieces were checked before this visit. */
  @Input() totalCheckedStock?: Figure;

  @ViewChild(IonContent) private readonly content?: IonContent;
  /** A run has one step: every way back asks. */
  protected readonly way = new Steps({ question: 'Are you sure you want to cancel stock check?' });
  /**
   * Takes a function because the input is not set yet when the fields are initialized; the plain
   * value would stay at the default.
   */
  protected readonly pieces = new UncheckedPieces(() => this.selectedStockCheckId);
  protected readonly list = this.pieces.list;

  ngOnInit(): void {
    // The figure may come as text: '4' becomes 4, and a saved batch of three then makes it 7.
    this.pieces.begin(Math.trunc(amountOf(this.totalCheckedStock)));
  }

  /**
   * A filter or a search may hide pieces that are still to be found, so only without both does the
   * text say that no stock is left.
   */
  protected get nothingLeft(): TextKey {
    return this.pieces.isFilterSelected || this.pieces.searchQuery
      ? 'Searching stock not found! Please change searching keyword or filter.'
      : 'There is no more stock for selected check name.';
  }

  /** "Retry" leads out after a refusal; a list that just did not come is asked for again. */
  protected readonly retry = () => (this.pieces.isRefused ? this.way.cancel() : this.list.reload());

  protected async stockFilter(): Promise<void> {
    const { isFilterSelected, restriction } = this.pieces;
    const now = { isFilterSelected, filterObject: restriction };
    const selected = await this.navigation.modal(pages.StockCheckFilterPage, now);
    // A modal closed without a selection leaves the present filter in force.
    if (selected) {
      this.pieces.restrict(selected.filter);
    }
  }

  protected readonly saveCheckedStockEvent = singly(async () => {
    if (await this.dialogs.ask(SAVE)) {
      // A copy, so that what is ticked while the save runs is neither posted nor cleared with this
      // batch.
      await this.saveCheckedItems([...this.pieces.ticked]);
    }
  });

  protected readonly finish_Select_Stock = singly(async () => {
    if (await this.finishing.finish(this.selectedStockCheckId, 'FINISH!')) {
      await this.navigation.remove(this.page);
    }
  });

  protected readonly editStockCheckName = singly(async () => {
    // Published while this page still stands, so the picker of the page of names is asked for
    // before this one goes.
    this.events.publish('edit-stock-check-name', undefined);
    await this.navigation.remove(this.page);
  });

  protected stockCheckedItem(): void {
    const params = {
      stockcheckName_id: this.selectedStockCheckId,
      totalItems: this.pieces.checkedCount,
    };
    void this.navigation.push(pages.CheckedStockItemsPage, params);
  }

  private async saveCheckedItems(ids: number[]): Promise<void> {
    const request = this.api.saveCheckedStock(this.selectedStockCheckId, ids);
    const shows = { failed: 'nowhere', others: this.pieces.refusal } as const;
    const { answer, dealtWith } = await this.answers.load(request, shows);
    if (answer) {
      // Comes before the message, so the list and the count don't wait for the user to close it.
      this.pieces.saved(ids);
      await this.dialogs.success({ words: answer.message ?? '' });
    } else if (dealtWith) {
      // The refusal already shows through `refusal`, so the list's own panel is cleared, and the
      // page scrolls up.
      this.list.panel.clear();
      await this.content?.scrollToTop();
    } else {
      // The request failed and was told to show that nowhere, so the toast is the only word of it.
      // The ticks stay for another try.
      await this.dialogs.toast('Failed! Please try again.', { duration: 1500 });
    }
  }
}

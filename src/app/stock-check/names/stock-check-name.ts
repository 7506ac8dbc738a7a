/*
 * Lets the user pick a run and hands it to the run page. Entering the page clears the choice and
 * loads the names; the picker, the modal for a new name and the finishing of a run then work on
 * that one list. Of the choice only the id is kept, and the run is found by it when needed, so a
 * new list can't leave an outdated entry chosen. The run page publishes 'edit-stock-check-name'
 * just before it goes, which opens the picker here.
 */
import { Component, ElementRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonFooter } from '@ionic/angular/ion-footer';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { NewestAnswer } from '../../api/newest-answer';
import type { Id, SuggestionEntry } from '../../api/records';
import { AppEvents } from '../../core/events';
import { Dialogs } from '../../core/messages/dialogs';
import { LoaderProvider } from '../../core/messages/loader';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import { singly } from '../../core/pages/singly';
import { LoginUserSessionProvider } from '../../core/session/session';
import { sameKey } from '../../core/values/same-key';
import { pages } from '../../pages';
import { parts } from '../../ui/parts';
import { Finishing } from '../finishing';

/** How long, in milliseconds, names that load anew may keep the user from the open picker. */
const COVERED = 1000;

/** The way into the stock check: the user chooses a run, begins one or finishes one. */
@Component({
  selector: 'page-stock-check',
  templateUrl: './stock-check-name.html',
  imports: [IonFooter, parts],
})
export class StockCheckNamePage {
  private readonly api = inject(ApiServiceProvider);
  private readonly dialogs = inject(Dialogs);
  private readonly finishing = inject(Finishing);
  private readonly loader = inject(LoaderProvider);
  private readonly navigation = inject(Navigation);
  private readonly newest = new NewestAnswer();
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly pro = inject(ProSpecificLib);
  private readonly session = inject(LoginUserSessionProvider);

  private stockCheckNameList: SuggestionEntry[] = [];
  private selectedStockCheckId: Id = '';
  /**
   * Its signal goes with the picker's offer, so that getNameList can call the picker off. An
   * aborted controller stays aborted, so abort belongs only where the page goes for good.
   */
  private readonly leaving = new AbortController();

  constructor() {
    inject(AppEvents)
      .on('edit-stock-check-name')
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        // Not awaited, so the time below counts from the opening of the picker and not from the
        // user's choice.
        void this.onClickToStockCheckName();
        setTimeout(() => {
          this.loader.stopLoader();
        }, COVERED);
      });
  }

  /** Looked up each time: the names and their counts are loaded anew, also below the open picker. */
  protected get chosen(): SuggestionEntry | undefined {
    return this.stockCheckNameList.find(({ id }) => sameKey(id, this.selectedStockCheckId));
  }

  /**
   * Ionic calls this on each entry, also on the way back from a run, so the counts are asked for
   * anew and the earlier choice is dropped.
   */
  ionViewWillEnter(): void {
    this.selectedStockCheckId = '';
    void this.getNameList();
  }

  protected readonly onClickToStockCheckName = singly(async () => {
    const entries = this.stockCheckNameList.map(({ id, data_element }) => ({
      text: { words: data_element },
      value: id,
    }));
    if (entries.length === 0) {
      this.pro.tell('No any name created. Please add new name.');
      return;
    }
    const offer = { title: 'Select Stock Check', entries, signal: this.leaving.signal } as const;
    const id = await this.dialogs.choose(offer, this.chosen?.id);
    // A picker that brings no id leaves the earlier choice in place.
    this.selectedStockCheckId = id ?? this.selectedStockCheckId;
  });

  protected async addNewStockName(): Promise<void> {
    const added = await this.navigation.modal(pages.AddStockCheckNamePage);
    if (added?.newStockCheckName) {
      const { id, check_name } = added.newStockCheckName.JewelleryStockCheck;
      // The new run has to be in the list too, since `chosen` finds nothing by the id alone.
      this.stockCheckNameList.push({ id, data_element: check_name, checked_count: 0 });
      this.selectedStockCheckId = id;
    }
  }

  protected nextToList(): void {
    const run = this.chosen;
    if (run) {
      void this.navigation.push(pages.StockCheckPage, {
        totalCheckedStock: run.checked_count,
        selectedStockCheckName: run.data_element,
        selectedStockCheckId: run.id,
      });
    } else {
      this.pro.tell('Please select stock check name.');
    }
  }

  protected readonly finish_Select_Stock = singly(async (run: SuggestionEntry) => {
    if (await this.finishing.finish(run.id, 'ALERT!')) {
      // With the finished run gone from the list, `chosen` no longer finds it, and going on asks
      // for a choice again.
      this.stockCheckNameList = this.stockCheckNameList.filter(({ id }) => id !== run.id);
    }
  });

  /** Loads the names. Without them the page closes; a user who is logged out leaves anyway. */
  private async getNameList(): Promise<void> {
    const { answer } = await this.newest.load(this.api.getStockCheckNamesList(), 'alert');
    if (answer) {
      this.stockCheckNameList = answer.results ?? [];
    } else if (this.session.getUserAuthToken()) {
      // The picker may still lie open above the page, so it is called off before the page is
      // removed.
      this.leaving.abort();
      await this.navigation.remove(this.page);
    }
  }
}

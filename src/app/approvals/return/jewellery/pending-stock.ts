/*
 * Lists pieces on approval in a grid and keeps the ticked ones in a map apart from the grid's
 * rows. The ticked pieces go to a dialog, whose answer decides what follows: a return starts the
 * page anew, a cancel only clears the ticks, and no answer leaves them. A PendingReturn event
 * unticks a single piece and reloads the grid.
 */
import { Component, inject, Input, ViewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonBadge } from '@ionic/angular/ion-badge';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import type { JewelleryAnswers } from '../../../api/jewellery/answers';
import { ApiServiceProvider } from '../../../api/jewellery/jewellery-api-service';
import type { JewelleryRecord } from '../../../api/jewellery/records';
import { Panel } from '../../../api/panel';
import type { JewelleryStockFilter } from '../../../api/queries';
import { AppEvents } from '../../../core/events';
import { Navigation } from '../../../core/pages/navigation';
import { emptyJewelleryFilter } from '../../../goods/filter/stock-filter-record';
import { StockCard } from '../../../goods/grid/stock-card';
import { StockGrid } from '../../../goods/grid/stock-grid';
import { firstPhoto } from '../../../goods/thumbnail';
import { pages } from '../../../pages';
import { ListBar } from '../../../ui/list/list-bar';
import { ListFrame } from '../../../ui/list/list-frame';
import { Row } from '../../../ui/list/row';
import { parts } from '../../../ui/parts';
import { ReturnActions } from '../return-actions';

/** The pieces that are out on approval, to tick those that a customer brings back. */
@Component({
  selector: 'stock-list',
  templateUrl: './pending-stock.html',
  imports: [IonBadge, IonFooter, ListBar, ListFrame, parts, ReturnActions, Row, StockCard],
})
export class PendingStockPage {
  private readonly api = inject(ApiServiceProvider);
  private readonly navigation = inject(Navigation);

  /** The page that has opened this one, which is the same for all openers. */
  @Input() navigateFrom = '';
  @ViewChild(IonContent) private readonly content?: IonContent;
  /** The ticked pieces by id, in the order of ticking. They outlast search, filter and paging. */
  protected readonly ticked = new Map<number, JewelleryRecord>();
  /**
   * A template reaches only members of its class, so the imported function is made one.
   */
  protected readonly firstPhoto = firstPhoto;
  protected readonly grid = new StockGrid<
    JewelleryRecord,
    JewelleryStockFilter,
    JewelleryAnswers['getStockList']
  >({
    api: this.api,
    filter: { ...emptyJewelleryFilter(), customer_id: '' },
    searchKey: 'universal_search',
    panel: new Panel('list'),
    request: (page, filter) => this.api.getStockList(page, filter, 'pending'),
    rows: answer => answer.jewellery_stock,
    openFilter: (now, first) =>
      this.navigation.modal(pages.PendingStockFilterPage, {
        ...now,
        max_price: first?.max_selling_price,
      }),
  });

  constructor() {
    // Subscribed in the constructor because takeUntilDestroyed() without an argument needs an
    // injection context. It ends the subscription with the page.
    inject(AppEvents)
      .on('PendingReturn')
      .pipe(takeUntilDestroyed())
      .subscribe(({ id }) => {
        // A map compares keys strictly, so the tick goes only if the event's id has the same type
        // as JewelleryStock.id.
        this.ticked.delete(id);
        void this.grid.list.reload({ keepItems: true });
      });
  }

  /**
   * Ionic calls this on every entry, also on the way back from a pushed page such as the item
   * detail. Closing a modal doesn't count as an entry, so showSelectedStockForReturn() calls
   * onPageEnter() itself.
   */
  ionViewWillEnter(): void {
    this.onPageEnter();
  }

  /** Begins anew: of all that the user has done only the filter stays. */
  private onPageEnter(): void {
    this.ticked.clear();
    void this.grid.open({ emptiesSearch: true });
  }

  /**
   * A piece with stock_no 'A12' and design_no 'D7' reads 'A12 / D7', and one with no design or an
   * empty one just 'A12'.
   */
  protected numbers({ JewelleryStock: { stock_no, design_no } }: JewelleryRecord): string {
    return design_no ? `${stock_no} / ${design_no}` : stock_no;
  }

  protected toggle(piece: JewelleryRecord): void {
    const { id } = piece.JewelleryStock;
    // delete() tells whether the id was there, so one call both unticks and finds out whether to
    // tick. Ticking 4, 7 and 4 again leaves 7; ticking 4 once more puts it last: 7, 4.
    if (!this.ticked.delete(id)) {
      this.ticked.set(id, piece);
    }
  }

  protected cancelReturn(): void {
    this.ticked.clear();
    void this.content?.scrollToTop();
  }

  protected async showSelectedStockForReturn(): Promise<void> {
    // The dialog gets a new array in the order of ticking, so what it takes off its own list
    // leaves the map alone.
    const answer = await this.navigation.modal(
      pages.StockForReturnPage,
      { stock: [...this.ticked.values()] },
      { cssClass: 'stock-for-return' },
    );
    // isReturned also comes when a return got no answer from the server; only loading anew shows
    // what is still out. Where the dialog closes with neither flag, the ticks stay for another
    // try.
    if (answer?.isReturned) {
      this.onPageEnter();
    } else if (answer?.isCancel) {
      this.cancelReturn();
    }
  }

  protected itemDetail({ JewelleryStock }: JewelleryRecord): void {
    void this.navigation.push(pages.ActiveStockItemDetailPage, {
      itemIdParam: JewelleryStock.stock_no,
      parent: 'Pending',
      stockType: 'onApproval',
    });
  }
}

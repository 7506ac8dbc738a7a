import { Component, inject, Input, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonFooter } from '@ionic/angular/ion-footer';
import { Answers } from '../../../api/answers';
import { ApiServiceProvider } from '../../../api/jewellery/jewellery-api-service';
import type { JewelleryRecord } from '../../../api/jewellery/records';
import { needed } from '../../../api/needed';
import { AppEvents } from '../../../core/events';
import { Dialogs } from '../../../core/messages/dialogs';
import { LoaderProvider } from '../../../core/messages/loader';
import { ProSpecificLib } from '../../../core/messages/pro-specific-lib';
import { takeBackButton } from '../../../core/pages/back-button';
import { closesWith, Navigation } from '../../../core/pages/navigation';
import { Presence } from '../../../core/pages/presence';
import { RunningSaves } from '../../../core/pages/running-saves';
import { singly } from '../../../core/pages/singly';
import { sameKey } from '../../../core/values/same-key';
import { emptyJewelleryFilter } from '../../../goods/filter/stock-filter-record';
import { StockCard } from '../../../goods/grid/stock-card';
import { isSameLoan } from '../../../goods/lent';
import { firstPhoto } from '../../../goods/thumbnail';
import { pages } from '../../../pages';
import { CloseButton } from '../../../ui/close-button';
import { hasNextPage } from '../../../ui/list/paged-list';
import { Row } from '../../../ui/list/row';
import { parts } from '../../../ui/parts';
import { LEFT_TOO_SOON } from '../../../ui/save-doubts';
import { missingFrom } from '../missing-from';
import { CHANGED } from '../still-out-list';

/** How the page was closed. With neither, the list below keeps its ticks. */
interface Ending {
  isReturned?: true;
  isCancel?: true;
}

/** The ticked pieces once more, before they are all taken back with one request. */
@Component({
  selector: 'stock-list',
  templateUrl: './stock-for-return.html',
  imports: [CloseButton, IonFooter, parts, Row, StockCard],
})
export class StockForReturnPage implements OnInit {
  private readonly answers = inject(Answers);
  private readonly api = inject(ApiServiceProvider);
  private readonly dialogs = inject(Dialogs);
  private readonly events = inject(AppEvents);
  private readonly loader = inject(LoaderProvider);
  private readonly navigation = inject(Navigation);
  private readonly presence = new Presence();
  private readonly pro = inject(ProSpecificLib);
  private readonly running = inject(RunningSaves);
  readonly close = closesWith<Ending>();

  @Input() stock: readonly JewelleryRecord[] = [];
  /** The pieces to take back. One that is taken off here stays ticked on the page below. */
  protected readonly stocksList = { items: [] as JewelleryRecord[] };
  protected readonly firstPhoto = firstPhoto;

  constructor() {
    // Taken, so that a press closes "SUCCESS!" first, and the list hears of the return.
    takeBackButton(() => this.close());
    this.events
      .on('PendingReturn')
      .pipe(takeUntilDestroyed())
      .subscribe(({ id }) => {
        this.drop(id, { isReturned: true });
      });
  }

  ngOnInit(): void {
    this.stocksList.items = [...this.stock];
  }

  protected removToReturnList({ JewelleryStock }: JewelleryRecord): void {
    this.drop(JewelleryStock.id, { isCancel: true });
  }

  protected itemDetail({ JewelleryStock }: JewelleryRecord): void {
    void this.navigation.push(pages.ActiveStockItemDetailPage, {
      itemIdParam: JewelleryStock.stock_no,
      parent: 'PendingReturn',
    });
  }

  protected readonly eventHandlerToreturnStock = singly(async () => {
    const message = 'Are you sure you want to return selected approval?';
    const pieces = [...this.stocksList.items];
    const concerns = pieces.map(({ JewelleryStock: { id } }) => `lent piece ${id}`);
    const earlier = this.running.isAny(concerns) ? this.running.ended(concerns) : undefined;
    if (!(await this.dialogs.ask({ title: 'ALERT!', message }))) {
      return;
    }
    if (earlier && !(await this.areStillOut(pieces, earlier))) {
      return;
    }
    const request = this.api.returnPendingItems([], pieces, 'usingStock');
    const { answer } = await this.running.add(this.answers.load(request, 'alert'), concerns);
    if (answer) {
      // The list below hears of the return even if this page was left meanwhile.
      this.events.publish(
        'backInStock',
        pieces.map(({ JewelleryStock }) => JewelleryStock.id),
      );
      if (!this.presence.isHere) {
        this.events.publish('savedLate', undefined);
      }
      await this.dialogs.success({ words: answer.message ?? '' });
      await this.close({ isReturned: true });
    } else {
      await this.dropReturned(pieces);
    }
  });

  /** Waits for an earlier return of the same pieces, which the user has left, and looks again. */
  private async areStillOut(
    pieces: readonly JewelleryRecord[],
    earlier: Promise<unknown>,
  ): Promise<boolean> {
    this.loader.startLoader();
    await earlier;
    this.loader.stopLoader();
    const isAnyGone = await this.dropReturned(pieces);
    if (!this.presence.isHere) {
      void this.dialogs.toast(LEFT_TOO_SOON, { duration: 4000 });
    }
    return !isAnyGone && this.presence.isHere;
  }

  /** Takes off what is back all the same, by this request or a colleague: the others can follow. */
  private async dropReturned(pieces: readonly JewelleryRecord[]): Promise<boolean> {
    const ids = pieces.map(({ JewelleryStock }) => JewelleryStock.id);
    const gone = await missingFrom(ids, async page => {
      const request = needed(this.api.getStockList(page, emptyJewelleryFilter(), 'pending'));
      const { answer } = await this.answers.load(request, 'nowhere');
      const rows = answer?.jewellery_stock ?? [];
      const items = rows
        .filter(row => pieces.some(piece => isSameLoan(piece, row)))
        .map(({ JewelleryStock }) => JewelleryStock.id);
      return answer && { items, hasMore: hasNextPage(rows, answer.paging_option) };
    });
    if (gone?.size) {
      this.events.publish('backInStock', [...gone]);
      await this.pro.alertClosed();
      if (this.presence.isHere) {
        await this.dialogs.failure(CHANGED);
      }
      gone.forEach(id => {
        this.drop(id, { isReturned: true });
      });
    }
    return !!gone?.size;
  }

  /** Takes a piece off the list. With the last one the page closes. */
  private drop(id: number, ending: Ending): void {
    const { items } = this.stocksList;
    const index = items.findIndex(({ JewelleryStock }) => sameKey(JewelleryStock.id, id));
    if (index >= 0) {
      items.splice(index, 1);
    }
    if (items.length === 0) {
      void this.close(ending);
    }
  }
}

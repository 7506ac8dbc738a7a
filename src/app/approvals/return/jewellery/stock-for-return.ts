import { Component, inject, Input, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonFooter } from '@ionic/angular/ion-footer';
import { ApiServiceProvider } from '../../../api/jewellery/jewellery-api-service';
import type { JewelleryRecord } from '../../../api/jewellery/records';
import { AppEvents } from '../../../core/events';
import { Dialogs } from '../../../core/messages/dialogs';
import { takeBackButton } from '../../../core/pages/back-button';
import { closesWith, Navigation } from '../../../core/pages/navigation';
import { sameKey } from '../../../core/values/same-key';
import { StockCard } from '../../../goods/grid/stock-card';
import { firstPhoto } from '../../../goods/thumbnail';
import { pages } from '../../../pages';
import { CloseButton } from '../../../ui/close-button';
import { Row } from '../../../ui/list/row';
import { parts } from '../../../ui/parts';
import { Saving } from '../../../ui/saving';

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
  private readonly api = inject(ApiServiceProvider);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly saving = new Saving();
  readonly close = closesWith<Ending>();

  @Input() stock: readonly JewelleryRecord[] = [];
  /** The pieces to take back. One that is taken off here stays ticked on the page below. */
  protected readonly stocksList = { items: [] as JewelleryRecord[] };
  protected readonly firstPhoto = firstPhoto;

  constructor() {
    inject(AppEvents)
      .on('PendingReturn')
      .pipe(takeUntilDestroyed())
      .subscribe(({ id }) => {
        this.drop(id, { isReturned: true });
      });
    // The ticks below stay as they are, unless a return may have been done.
    takeBackButton(() => this.close(this.saving.isInDoubt ? { isReturned: true } : undefined));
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

  /** After a return that got no answer the list below loads anew. */
  protected cancel(): Promise<unknown> {
    return this.close(this.saving.isInDoubt ? { isReturned: true } : { isCancel: true });
  }

  protected eventHandlerToreturnStock(): Promise<void> {
    return this.saving.run({
      question: {
        title: 'ALERT!',
        message: 'Are you sure you want to return selected approval?',
      },
      post: () => this.api.returnPendingItems([], this.stocksList.items, 'usingStock'),
      shows: 'alert',
      ends: async ({ message = '' }) => {
        await this.dialogs.success({ words: message });
        await this.close({ isReturned: true });
      },
    });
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

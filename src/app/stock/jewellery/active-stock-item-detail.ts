import { Component, inject } from '@angular/core';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { JewelleryRecord } from '../../api/jewellery/records';
import { AppEvents } from '../../core/events';
import { isOn } from '../../core/values/records';
import { jewelleryFacts } from '../../goods/jewellery/jewellery-facts';
import { photosOf, type StockFacts } from '../../goods/sheet/stock-facts';
import { pages } from '../../pages';
import { Saving } from '../../ui/saving';
import { detailParts, StockDetailPage, type DetailAction } from '../detail/stock-detail';
import { JEWELLERY_STOCK } from './jewellery-stock';

type Answer = JewelleryAnswers['getStockItemDetail'];

/** A piece of the stock, or one on approval, which can be taken back. Its status can be changed. */
@Component({
  selector: 'stock-detail',
  templateUrl: '../detail/stock-detail.html',
  imports: detailParts,
  host: { 'data-twin': 'ActiveStockItemDetailPage' },
})
export class ActiveStockItemDetailPage extends StockDetailPage<JewelleryRecord, Answer> {
  private readonly api = inject(ApiServiceProvider);
  private readonly events = inject(AppEvents);
  private readonly saving = new Saving();
  protected readonly kind = JEWELLERY_STOCK;
  protected override readonly viewHasPageBar = true;

  protected getStockItemDetailApi() {
    return this.api.getStockItemDetail(String(this.itemIdParam));
  }

  protected factsOf(record: JewelleryRecord, answer?: Answer): StockFacts {
    const { JewelleryStock: stock } = record;
    stock.status_text ??= answer?.status_des?.[stock.status];
    const holder = this.isOnApproval ? answer?.memo_item_data?.Customer?.customer_name : undefined;
    const stones = answer?.jewellery_stones ?? record.jewellery_stones ?? [];
    return {
      photos: answer?.gallery_data ?? photosOf(record.gallery),
      facts: jewelleryFacts(record, holder),
      stones: stones.map(({ JewelleryStone: { wt, pcs, is_certified }, Stone }) => ({
        name: Stone?.stone ?? '',
        wt,
        pcs,
        isCertified: isOn(is_certified),
      })),
    };
  }

  protected readonly showHistroyOfItem = ({ JewelleryStock: { stock_no } }: JewelleryRecord) =>
    this.navigation.modal(pages.ActiveItemHistroyPage, { stock_no });

  protected override get tools(): DetailAction<JewelleryRecord>[] {
    const { isOnApproval, stockType, isForAddEdit, updateStatus_Event: run } = this;
    return isOnApproval || stockType !== 'all' || isForAddEdit
      ? super.tools
      : [
          { text: 'Update Status', picture: 'assets/imgs/update_status_icon.png', run },
          ...super.tools,
        ];
  }

  protected override get footAction(): DetailAction<JewelleryRecord> | undefined {
    return this.isOnApproval
      ? {
          text: 'Return Stock',
          picture: 'assets/imgs/home_jewels/approvel-return.png',
          run: this.returnStock,
        }
      : super.footAction;
  }

  private get isOnApproval(): boolean {
    return this.parent === 'Pending' || this.parent === 'PendingReturn';
  }

  /** Changes the status. A lost piece leaves the cart, and one that is found again can go into it. */
  private readonly updateStatus_Event = async (record: JewelleryRecord): Promise<void> => {
    const { JewelleryStock: stock } = record;
    const { stock_no } = stock;
    const change = await this.navigation.modal(pages.UpdateStockStatusPage, { stock_no });
    if (!change || !this.item) {
      return;
    }
    stock.status_text = change.statusList.find(({ key }) => key === change.statusId)?.value;
    stock.status = Number(change.statusId);
    this.item = { ...this.item, facts: jewelleryFacts(record) };
    if (this.kind.isLost(record)) {
      this.cart.remove(stock.id);
      this.showCartTotal();
    }
  };

  private readonly returnStock = (record: JewelleryRecord): Promise<void> => {
    const { id } = record.JewelleryStock;
    return this.saving.run({
      question: {
        title: 'ALERT!',
        message: 'Are you sure you want to return approval item?',
        no: 'Cancel',
      },
      post: () => this.api.returnPendingItems([], [record], 'usingStock'),
      shows: 'alert',
      ends: async ({ message = '' }) => {
        await this.dialogs.success({ words: message });
        if (this.parent === 'PendingReturn') {
          this.events.publish('PendingReturn', { status: 'returned', id });
        }
        await this.mayBeLetter();
      },
    });
  };
}

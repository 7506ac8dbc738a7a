import { Component, inject } from '@angular/core';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { JewelleryRecord } from '../../api/jewellery/records';
import { AppEvents } from '../../core/events';
import { Presence } from '../../core/pages/presence';
import { singly } from '../../core/pages/singly';
import { isOn } from '../../core/values/records';
import { sameKey } from '../../core/values/same-key';
import { jewelleryFacts } from '../../goods/jewellery/jewellery-facts';
import { isSameLoan } from '../../goods/lent';
import { photosOf, type StockFacts } from '../../goods/sheet/stock-facts';
import { pages } from '../../pages';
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
  private readonly presence = new Presence();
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

  /** Changes the status. A lost piece can't be put into the cart, and one found again can. */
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
    this.showCartTotal();
  };

  private readonly returnStock = singly(async (record: JewelleryRecord) => {
    const { id } = record.JewelleryStock;
    const isSure = await this.dialogs.ask({
      title: 'ALERT!',
      message: 'Are you sure you want to return approval item?',
      no: 'Cancel',
    });
    if (!isSure) {
      return;
    }
    const request = this.api.returnPendingItems([], [record], 'usingStock');
    const { answer, failed } = await this.answers.load(request, 'alert');
    if (!answer && !(await this.hasMoved(record))) {
      return;
    }
    this.events.publish('backInStock', [id]);
    if (!this.presence.isHere) {
      this.events.publish('savedLate', undefined);
    }
    await (answer
      ? this.dialogs.success({ words: answer.message ?? '' })
      : this.tellIsBack(failed));
    if (this.parent === 'PendingReturn') {
      this.events.publish('PendingReturn', { status: 'returned', id });
    }
    await this.mayBeLetter();
  });

  /** Whether the piece is back all the same, by a request without an answer or by a colleague. */
  private async hasMoved(before: JewelleryRecord): Promise<boolean> {
    const { answer } = await this.answers.load(this.getStockItemDetailApi(), 'nowhere');
    const now = answer?.stock_data;
    const isSame = now && sameKey(now.JewelleryStock.status, before.JewelleryStock.status);
    return now !== undefined && !(isSame && isSameLoan(before, now));
  }

  /** A refusal has said so itself. */
  private async tellIsBack(isUntold = false): Promise<void> {
    await this.pro.alertClosed();
    if (isUntold && this.presence.isHere) {
      await this.dialogs.failure('This item is no longer on approval.');
    }
  }
}

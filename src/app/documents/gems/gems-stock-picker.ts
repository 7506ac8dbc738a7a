import { Directive, inject, Input } from '@angular/core';
import type { GemsAnswers } from '../../api/gems/answers';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import type { GemsRecord } from '../../api/gems/records';
import { Panel } from '../../api/panel';
import type { GemsListType, GemsStockFilter } from '../../api/queries';
import type { Id } from '../../api/records';
import { Dialogs, TOAST } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import { LoginUserSessionProvider } from '../../core/session/session';
import { Texts, type MessageKey } from '../../core/texts';
import { currencySymbol } from '../../core/values/currency';
import { emptyGemsFilter } from '../../goods/filter/stock-filter-record';
import { StockGrid } from '../../goods/grid/stock-grid';
import { firstPhoto } from '../../goods/thumbnail';
import { pages } from '../../pages';
import { leaveField } from '../../ui/fields/leave-field';
import { ListBar } from '../../ui/list/list-bar';
import { ListFrame } from '../../ui/list/list-frame';
import { Row } from '../../ui/list/row';
import { parts } from '../../ui/parts';
import { PacketHead } from './packet-head';
import { PacketQuantity, VALIDATION_TOAST, type QuantityWay } from './packet-quantity';
import { missingOf, type PickedPacket } from './picked-packet';

/** What the template is made of. */
export const gemsPickerParts = [ListBar, ListFrame, PacketHead, PacketQuantity, parts, Row];

/** What a document has of its own when packets are picked for it. */
export interface GemsPicking {
  /** The packets that the server lists. */
  type: GemsListType;
  /** The packet with what is proposed to be taken. */
  packetOf: (record: GemsRecord) => PickedPacket;
  quantity: QuantityWay;
  /** Says which packet was picked. */
  added: MessageKey;
  /** The list says that nothing is found when its last packet is picked. */
  tellsEnd: boolean;
}

const REFUSALS = { wt: 'Add in List Message', selling_price: 'Add in List2 Message' } as const;

/** Packets for a document form, each with its quantity and price, before the form takes them in. */
@Directive()
export abstract class GemsStockPickerPage {
  private readonly api = inject(GemsApiServiceProvider);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly pro = inject(ProSpecificLib);
  private readonly texts = inject(Texts);

  /** The packets that this customer has on memo are listed too. */
  @Input({ required: true }) customer_id!: Id;

  protected abstract readonly picking: GemsPicking;
  protected readonly symbol = currencySymbol(inject(LoginUserSessionProvider).baseCurrency.unicode);
  protected readonly grid = new StockGrid<
    PickedPacket,
    GemsStockFilter,
    GemsAnswers['getGemsStockList']
  >({
    api: this.api,
    filter: { ...emptyGemsFilter(), in_type: 'Stock' },
    searchKey: 'general_search',
    isSearchAFilter: true,
    panel: new Panel('list'),
    request: (page, filter) =>
      this.api.getGemsStockList(
        page,
        { ...filter, customer_id: String(this.customer_id) },
        this.picking.type,
      ),
    rows: answer =>
      answer.stock_data?.map(record => ({
        ...this.picking.packetOf(record),
        thumbnail: firstPhoto(record.gallery_data)?.medium_url,
      })),
    openFilter: (now, first) =>
      this.navigation.modal(pages.ActiveGemsStockFilterPage, {
        ...now,
        max_price: first?.max_selling_price,
      }),
  });

  ionViewWillEnter(): void {
    void this.grid.open();
  }

  /** A second tap can come before the card has gone. */
  protected addInList(packet: PickedPacket, quantity: PacketQuantity): void {
    if (!this.grid.list.items.includes(packet)) {
      return;
    }
    leaveField();
    const number = packet.GemsStock.sku_no ?? '';
    const missing = missingOf(packet);
    if (missing) {
      void quantity.showFocus(missing);
      const words = this.texts.message(REFUSALS[missing], number);
      void this.dialogs.toast({ words }, VALIDATION_TOAST);
      return;
    }
    this.pro.currentAddedIvoiceItems.push(packet);
    this.remove(packet);
    const words = this.texts.message(this.picking.added, number);
    const look = { duration: 1000, position: 'middle', cssClass: TOAST.added } as const;
    void this.dialogs.toast({ words }, look);
  }

  /** Takes a packet off the list, which loads its next page when its end is near. */
  private remove(packet: PickedPacket): void {
    const { list } = this.grid;
    list.items.splice(list.items.indexOf(packet), 1);
    list.nothingFound = this.picking.tellsEnd && list.items.length === 0 && !list.hasMore;
  }
}

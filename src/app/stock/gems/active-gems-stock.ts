import { Component, inject, Input } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { GemsAnswers } from '../../api/gems/answers';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import type { GemsRecord } from '../../api/gems/records';
import { Panel } from '../../api/panel';
import type { GemsListType, GemsStockFilter } from '../../api/queries';
import type { Id } from '../../api/records';
import type { TextKey } from '../../core/texts';
import { emptyGemsFilter } from '../../goods/filter/stock-filter-record';
import { PacketCard } from '../../goods/gems/packet-card';
import { StockGrid } from '../../goods/grid/stock-grid';
import { pages } from '../../pages';
import { ListBar } from '../../ui/list/list-bar';
import { ListFrame } from '../../ui/list/list-frame';
import { Row } from '../../ui/list/row';
import { parts } from '../../ui/parts';
import { StockBrowserPage } from '../browser/stock-browser';
import { CartButton } from '../cart/cart-button';
import { GEMS_STOCK } from './gems-stock';

/** An answer with one packet, or a list of one; without parts when there is none. */
type Found = GemsAnswers[
  'getStockItemDetail' | 'getStockItemDetailForSale' | 'getStockItemDetailForPending'];

type Form = 'quotationForm' | 'salesForm' | 'approvalForm';

/** What the page is for: to browse what is in stock, to look at all packets, to pick for a form. */
const MODES: Record<'active' | 'home' | Form, { heading: TextKey; type: GemsListType }> = {
  active: { heading: 'ACTIVE STOCK', type: 'in_stock' },
  home: { heading: 'ALL STOCK', type: 'all_active' },
  quotationForm: { heading: 'ALL STOCK', type: 'all_active' },
  salesForm: { heading: 'ACTIVE STOCK & ON APPROVAL', type: 'in_stock_n_pending' },
  approvalForm: { heading: 'ACTIVE STOCK', type: 'in_stock' },
};

@Component({
  selector: 'stock-list',
  templateUrl: './active-gems-stock.html',
  imports: [CartButton, ListBar, ListFrame, PacketCard, parts, Row],
})
export class ActiveGemsStockPage extends StockBrowserPage<GemsRecord> {
  private readonly api = inject(GemsApiServiceProvider);

  @Input() parent?: 'home' | Form;
  @Input() customer_id?: Id;

  protected readonly kind = GEMS_STOCK;
  protected readonly grid = new StockGrid<
    GemsRecord,
    GemsStockFilter,
    GemsAnswers['getGemsStockList']
  >({
    api: this.api,
    filter: emptyGemsFilter(),
    searchKey: 'general_search',
    isSearchAFilter: true,
    panel: new Panel('list'),
    request: (page, filter) => this.api.getGemsStockList(page, filter, this.recordListType),
    rows: answer => answer.stock_data,
    takeIn: this.mark,
    openFilter: (now, first) =>
      this.navigation.modal(pages.ActiveGemsStockFilterPage, {
        ...now,
        max_price: first?.max_selling_price,
      }),
  });

  override ngOnInit(): void {
    super.ngOnInit();
    const { filter } = this.grid.source;
    filter.in_type = this.mode === 'home' ? '' : 'Stock';
    filter.customer_id = String(this.customer_id ?? '');
  }

  protected get mode(): keyof typeof MODES {
    return this.parent ?? (this.allStock ? 'home' : 'active');
  }

  protected get heading(): TextKey {
    return MODES[this.mode].heading;
  }

  protected get recordListType(): GemsListType {
    return MODES[this.mode].type;
  }

  protected lookUp({ GemsStock: { id } }: GemsRecord) {
    const asking: Observable<Found> =
      this.mode === 'salesForm'
        ? this.api.getStockItemDetailForSale(id, this.customer_id, 'id')
        : this.mode === 'approvalForm'
          ? this.api.getStockItemDetailForPending(id, this.customer_id, 'id')
          : this.api.getStockItemDetail(id, 'id');
    return asking.pipe(
      map(({ stock_data, ...answer }) => {
        const record = stock_data instanceof Array ? stock_data[0] : stock_data;
        return { ...answer, record };
      }),
    );
  }
}

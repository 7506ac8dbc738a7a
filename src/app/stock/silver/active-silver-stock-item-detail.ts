/*
 * Shows one silver item by turning its record into the facts that the shared detail page displays.
 * The record is either loaded through `getStockItemDetailApi` or handed over as it is, and
 * `factsOf` handles both: with an answer it prefers what came along with it, without one it uses
 * what the record carries.
 */
import { Component, inject } from '@angular/core';
import type { SilverAnswers } from '../../api/silver/answers';
import type { SilverRecord } from '../../api/silver/records';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { LoginUserSessionProvider } from '../../core/session/session';
import { photosOf, type StockFacts, type StoneFact } from '../../goods/sheet/stock-facts';
import { namedStones, silverFacts, silverPlaces } from '../../goods/silver/silver-facts';
import { pages } from '../../pages';
import { detailParts, StockDetailPage } from '../detail/stock-detail';
import { SILVER_STOCK } from './silver-stock';

type Answer = SilverAnswers['getStockItemDetail'];

@Component({
  selector: 'stock-detail',
  templateUrl: '../detail/stock-detail.html',
  imports: detailParts,
  host: { 'data-twin': 'ActiveSilverStockItemDetailPage' },
})
export class ActiveSilverStockItemDetailPage extends StockDetailPage<SilverRecord, Answer> {
  private readonly api = inject(SilverApiServiceProvider);
  /**
   * Read once per page, for the times in `silverPlaces`.
   */
  private readonly zone = inject(LoginUserSessionProvider).getTimeZone();
  protected readonly kind = SILVER_STOCK;

  protected getStockItemDetailApi() {
    return this.api.getStockItemDetail(String(this.itemIdParam));
  }

  /**
   * Photos fall back to the record only if the answer has no `gallery_data`; an empty gallery
   * counts as an answer. Stones never fall back once there is an answer.
   */
  protected factsOf(record: SilverRecord, answer?: Answer): StockFacts {
    const { SilverStock: stock } = record;
    // Writes to the record itself, but leaves a text that is already there.
    stock.status_text ??= answer?.status_des?.[stock.status];
    const logs = answer?.jewellery_stock_logs?.map(({ SilverStockLog }) => SilverStockLog);
    return {
      photos: answer?.gallery_data ?? photosOf(record.gallery ?? record.gallery_data),
      facts: silverFacts(record, this.isForAddEdit),
      places: silverPlaces(logs ?? [], this.zone),
      stones: answer
        ? loadedStones(answer)
        : namedStones(record.SilverStockStone, record.used_stones),
    };
  }

  /**
   * The history needs both: the number to show and the id to load by.
   */
  protected readonly showHistroyOfItem = ({ SilverStock: { stock_no, id } }: SilverRecord) =>
    this.navigation.modal(pages.ActiveSilverItemHistroyPage, { stock_no, stock_id: id });
}

/**
 * An answer without stones gives an empty list, and a stone without a name an empty one, so its
 * weight and pieces still show.
 */
const loadedStones = ({ jewellery_stones = [] }: Answer): StoneFact[] =>
  jewellery_stones.map(({ SilverStockStone: { wt, pcs }, Stone }) => ({
    name: Stone?.stone ?? '',
    wt,
    pcs,
  }));

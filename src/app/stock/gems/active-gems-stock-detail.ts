import { Component, inject } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { GemsAnswers } from '../../api/gems/answers';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import type { GemsRecord } from '../../api/gems/records';
import { certificateFacts, gemsFacts } from '../../goods/gems/gems-facts';
import { photosOf, type StockFacts } from '../../goods/sheet/stock-facts';
import { pages } from '../../pages';
import { detailParts, StockDetailPage } from '../detail/stock-detail';
import { GEMS_STOCK } from './gems-stock';

type Answer = GemsAnswers['getStockItemDetail'];

@Component({
  selector: 'stock-detail',
  templateUrl: '../detail/stock-detail.html',
  imports: detailParts,
  host: { 'data-twin': 'ActiveGemsStockDetailPage' },
})
export class ActiveGemsStockDetailPage extends StockDetailPage<GemsRecord, Answer> {
  private readonly api = inject(GemsApiServiceProvider);
  protected readonly kind = GEMS_STOCK;
  protected override readonly showsSkeletonAgain = true;

  /** Loads the packet; for a document form, with what can be sold or lent of it. */
  protected getStockItemDetailApi(): Observable<Answer> {
    const isPicking = this.parent === 'Active' && this.isForAddEdit;
    if (isPicking && this.stockType === 'in_stock_n_pending') {
      return this.api.getStockItemDetailForSale(this.itemIdParam, '', 'id').pipe(map(firstRow));
    }
    if (isPicking && this.stockType === 'in_stock') {
      return this.api.getStockItemDetailForPending(this.itemIdParam, '', 'id').pipe(map(firstRow));
    }
    return this.api.getStockItemDetail(this.itemIdParam);
  }

  protected factsOf(record: GemsRecord): StockFacts {
    return {
      photos: photosOf(record.gallery_data),
      facts: gemsFacts(record),
      certificates: (record.certificate_details ?? []).map(certificateFacts),
    };
  }

  protected readonly showHistroyOfItem = ({ GemsStock: { id } }: GemsRecord) =>
    this.navigation.modal(pages.ActiveGemsItemHistroyPage, { stock_Id: id });

  protected override get pickToast(): number {
    return 2000;
  }
}

const firstRow = (
  answer: GemsAnswers['getStockItemDetailForSale' | 'getStockItemDetailForPending'],
): Answer => ({
  ...answer,
  stock_data: answer.stock_data?.[0],
});

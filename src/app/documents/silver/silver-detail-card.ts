import { Component, inject, Input } from '@angular/core';
import type { Category, Figure, GalleryImage } from '../../api/records';
import type { SilverDetailLine } from '../../api/silver/documents';
import { Navigation } from '../../core/pages/navigation';
import { TextPipe, type TextKey } from '../../core/texts';
import { viewStockItem } from '../../goods/sheet/view-stock-item';
import { Thumb } from '../../goods/thumb';
import { pages } from '../../pages';
import { JoinedPipe, MoneyPipe } from '../../ui/pipes';

/** A stock item or a design as its card shows it. Figures stand there as they are given. */
export interface ShownSilver extends Record<
  'pcs' | 'gwt' | 'nwt' | 'price_per_unit' | 'amount',
  Figure
> {
  number?: string;
  Design?: { design_no: string };
  Category?: Category;
  subcategory?: string;
  gallery?: GalleryImage[];
  price_unit: string;
  /** The word for the unit, in place of `price_unit`. */
  unitWord?: TextKey;
  /** What a tap does, where it doesn't show the stock item of that number. */
  open?: () => unknown;
}

/** A line of a sale or an approval, as its card shows it. */
export function shownSilver(line: SilverDetailLine): SilverDetailLine & ShownSilver {
  return { ...line, number: line.SilverStock?.stock_no, amount: line.value };
}

/** Silver on any document. Each business has a `detail-line` of its own. */
@Component({
  selector: 'detail-line',
  templateUrl: './silver-detail-card.html',
  imports: [JoinedPipe, MoneyPipe, TextPipe, Thumb],
})
export class SilverDetailCard {
  private readonly navigation = inject(Navigation);

  @Input({ required: true }) line!: ShownSilver;
  @Input({ required: true }) unicode!: string;
  /** What has become of the silver. */
  @Input() state = '';

  protected viewItemDetail(): void {
    const { number, open } = this.line;
    if (open) {
      open();
    } else {
      viewStockItem(this.navigation, pages.ActiveSilverStockItemDetailPage, number);
    }
  }
}

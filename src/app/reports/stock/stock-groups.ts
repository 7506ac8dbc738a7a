import { Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { TextPipe, type TextKey } from '../../core/texts';
import { Icon } from '../../ui/icon';
import { MoneyPipe } from '../../ui/pipes';
import type { StockGroup } from './stock-sums';

/** Categories or stones, of which one at a time unfolds into its figures. */
@Component({
  selector: 'stock-groups',
  templateUrl: './stock-groups.html',
  imports: [FormsModule, Icon, IonSegment, IonSegmentButton, MoneyPipe, TextPipe],
})
export class StockGroups {
  @Input({ required: true }) groups!: readonly StockGroup[];

  protected readonly tabs: TextKey[] = ['In Stock', 'On Approval', 'Sold', 'Total'];
  protected tab = 0;
  protected open?: StockGroup;
  /** The group that was just closed, whose figures stay until they have faded. */
  protected closing?: StockGroup;

  protected toggle(group: StockGroup): void {
    if (group === this.open) {
      this.closing = group;
      this.open = undefined;
    } else {
      this.closing = undefined;
      this.open = group;
      this.tab = 0;
    }
  }
}

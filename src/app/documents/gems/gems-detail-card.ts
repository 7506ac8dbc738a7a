import { Component, Input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { eyeOffOutline, eyeOutline } from 'ionicons/icons';
import type { GemsDetailLine } from '../../api/gems/documents';
import type { Figure } from '../../api/records';
import { TextPipe, type TextKey } from '../../core/texts';
import { Thumb } from '../../goods/thumb';
import { Formatted } from '../../ui/formatted';
import { MoneyPipe } from '../../ui/pipes';

/** What is known of a stone, by itself or from its certificate with this ordinal. */
export interface Particulars {
  certificate?: number;
  facts: { label: TextKey; text: string }[];
}

export interface ShownPacket extends GemsDetailLine {
  returned?: { pcs: Figure; wt: Figure };
  /** Shown in place of the line's description, and offered even when there are none. */
  particulars?: Particulars[];
}

/** Gems on a document. Each business has a `detail-line` of its own. */
@Component({
  selector: 'detail-line',
  templateUrl: './gems-detail-card.html',
  imports: [Formatted, IonIcon, MoneyPipe, TextPipe, Thumb],
})
export class GemsDetailCard {
  protected readonly eye = eyeOutline;
  protected readonly eyeOff = eyeOffOutline;

  @Input({ required: true }) line!: ShownPacket;
  @Input({ required: true }) unicode!: string;
  /** What has become of the gems. */
  @Input() state = '';
  protected isDescriptionOpen = false;

  /** The server writes some empty descriptions as "null". */
  protected get hasDescription(): boolean {
    return Boolean(this.line.description) && this.line.description !== 'null';
  }
}

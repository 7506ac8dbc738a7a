import { Component, Input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { eyeOffOutline, eyeOutline } from 'ionicons/icons';
import type { GemsDetailLine } from '../../api/gems/documents';
import { TextPipe } from '../../core/texts';
import { MoneyPipe } from '../../ui/pipes';

/** Gems on a document. Each line of business has a `detail-line` of its own. */
@Component({
  selector: 'detail-line',
  templateUrl: './gems-detail-card.html',
  imports: [IonIcon, MoneyPipe, TextPipe],
})
export class GemsDetailCard {
  protected readonly eye = eyeOutline;
  protected readonly eyeOff = eyeOffOutline;

  @Input({ required: true }) line!: GemsDetailLine;
  @Input({ required: true }) unicode!: string;
  /** What has become of them. */
  @Input() state = '';
  protected isDescriptionOpen = false;

  /** The server writes some empty ones as "null". */
  protected get hasDescription(): boolean {
    return Boolean(this.line.description) && this.line.description !== 'null';
  }
}

/*
 * Gives the card of a silver line its captions and the two functions that follow a change of the
 * pieces or of the "Sale It" box. The line is changed in place, so the card and the form's list go
 * on sharing one object.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { TextPipe } from '../../core/texts';
import { LineCard } from '../../documents/form/line-card';
import { IssuedHead } from '../../documents/silver/issued-head';
import { SilverFields, type SilverCaptions } from '../../documents/silver/silver-fields';
import { onChangeCheckbox_SaleIt, validatePcs, type SilverSaleLine } from './silver-sale-lines';

/** Silver on the invoice: how much of it is sold, out of what, and at which price. */
@Component({
  selector: 'line-card',
  templateUrl: './silver-sale-card.html',
  imports: [FormsModule, IonCheckbox, IssuedHead, SilverFields, TextPipe],
})
export class SilverSaleCard extends LineCard<SilverSaleLine> {
  protected readonly captions: SilverCaptions = {
    heading: 'Sale Qty (Wt In Gms)',
    net: 'N.Wt',
    hints: { pcs: 'Sale Pcs', gross: 'Sale G.Wt.', net: 'Sale  N.Wt' },
  };
  /**
   * A template reaches members of its class, not imports, so both functions are put on it.
   */
  protected readonly onChangeCheckbox_SaleIt = onChangeCheckbox_SaleIt;
  protected readonly validatePcs = validatePcs;
}

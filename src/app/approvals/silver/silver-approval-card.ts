/*
 * Draws one silver line of an approval and lets the user change pieces, weights and price. The
 * fields write straight into the line's SilverStock, and typed pieces pass through validatePcs,
 * which adjusts the weights. Typing and removal are only reported, for the form around the card to
 * act on. Any lock object locks the fields, even one without a label.
 */
import { Component } from '@angular/core';
import { LineCard } from '../../documents/form/line-card';
import { IssuedHead } from '../../documents/silver/issued-head';
import type { IssuedLine } from '../../documents/silver/issued-lines';
import { SilverFields, type SilverCaptions } from '../../documents/silver/silver-fields';
import { validatePcs } from './silver-approval-lines';

/** Silver on the approval: how much of it is lent, and at which price. */
@Component({
  selector: 'line-card',
  template: `
    <issued-head [decimals]="3" [line]="line" (removed)="removed.emit()" />
    <silver-fields
      [(gross)]="line.SilverStock.issued_gw_per_pcs"
      [(net)]="line.SilverStock.issued_nw_per_pcs"
      [captions]="captions"
      [isLocked]="!!line.lock"
      [priced]="line.SilverStock"
      [unicode]="unicode"
      (piecesTyped)="validatePcs(line)"
      (typed)="typed.emit()"
    />
  `,
  imports: [IssuedHead, SilverFields],
})
export class SilverApprovalCard extends LineCard<IssuedLine> {
  protected readonly captions: SilverCaptions = {
    heading: 'Issue Qty (Wt In Gms)',
    net: 'N.Wt.',
    hints: { pcs: 'Issue Pcs', gross: 'Issue G.Wt.', net: 'Issue N.Wt.' },
  };
  /**
   * A template reaches only the members of its class, so the imported function is made one.
   */
  protected readonly validatePcs = validatePcs;
}

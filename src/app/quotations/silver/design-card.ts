/*
 * Draws one design line of a silver quotation. The head shows the weights of a single piece, while
 * the fields below are bound both ways to the issued weights, so typing changes the line itself.
 * Typed pieces go through `validatePcs`, which makes them whole and works out both weights again;
 * `typed` and `removed` are passed on to whoever holds the card.
 */
import { Component } from '@angular/core';
import { TextPipe } from '../../core/texts';
import { LineCard } from '../../documents/form/line-card';
import { LineHead } from '../../documents/form/line-head';
import { SilverFields, type SilverCaptions } from '../../documents/silver/silver-fields';
import { JoinedPipe } from '../../ui/pipes';
import { validatePcs, type DesignLine } from './design-lines';

/** A design on the quotation: what a piece weighs, how many are quoted, and at which price. */
@Component({
  selector: 'line-card',
  template: `
    @let design = line.Design;
    <line-head [line]="line" (removed)="removed.emit()">
      <b>{{ [design.design_no, line.Category?.category_name] | joined }}</b>
      <small class="facts">
        <span>{{ 'G.Wt.' | text }} {{ design.gwt }}&nbsp;{{ 'gms' | text }}</span>
        <span>{{ 'N.Wt' | text }} {{ design.nwt }}&nbsp;{{ 'gms' | text }}</span>
      </small>
    </line-head>
    <silver-fields
      [(gross)]="line.Design.issued_gwt"
      [(net)]="line.Design.issued_nwt"
      [captions]="captions"
      [priced]="design"
      [unicode]="unicode"
      (piecesTyped)="validatePcs(line)"
      (typed)="typed.emit()"
    />
  `,
  imports: [JoinedPipe, LineHead, SilverFields, TextPipe],
})
export class DesignCard extends LineCard<DesignLine> {
  protected readonly captions: SilverCaptions = {
    heading: 'Issue Qty (Wt In Gms)',
    net: 'N.Wt',
    hints: { pcs: 'Issue Pcs', gross: 'Issue G.Wt.', net: 'Issue N.Wt.' },
    namesCurrency: true,
  };
  /**
   * A template can reach members of its class but not imports, hence this field.
   */
  protected readonly validatePcs = validatePcs;
}

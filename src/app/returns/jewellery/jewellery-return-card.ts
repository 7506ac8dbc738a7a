import { Component } from '@angular/core';
import { ReturnCard, returnCardParts } from '../form/return-card';
import type { JewelleryReturnLine } from './jewellery-return-lines';

/** A piece with what it was sold for, and what is refunded. */
@Component({
  selector: 'return-card',
  templateUrl: './jewellery-return-card.html',
  imports: returnCardParts,
})
export class JewelleryReturnCard extends ReturnCard<JewelleryReturnLine> {}

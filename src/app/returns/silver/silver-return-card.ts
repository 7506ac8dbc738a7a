import { Component } from '@angular/core';
import { ReturnCard, returnCardParts } from '../form/return-card';
import { changePricePerUnit, type SilverReturnLine } from './silver-return-lines';

/** A sold line of silver, with its price per piece or gram and the amount that follows. */
@Component({
  selector: 'return-card',
  templateUrl: './silver-return-card.html',
  imports: returnCardParts,
})
export class SilverReturnCard extends ReturnCard<SilverReturnLine> {
  protected readonly changePricePerUnit = changePricePerUnit;
}

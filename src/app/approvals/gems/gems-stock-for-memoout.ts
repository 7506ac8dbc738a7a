/*
 * Lets the user pick packets in stock for an approval, on the shared gems picker. Each record
 * loses its memo quantities before it is listed, and the quantity follows the same rules as on the
 * form.
 */
import { Component } from '@angular/core';
import {
  gemsPickerParts,
  GemsStockPickerPage,
  type GemsPicking,
} from '../../documents/gems/gems-stock-picker';
import { listed } from '../../documents/gems/picked-packet';
import { inStockOnly, TO_MEMO } from './memo-lines';

@Component({
  selector: 'stock-list',
  templateUrl: '../../documents/gems/gems-stock-picker.html',
  imports: gemsPickerParts,
  host: { 'data-twin': 'GemsStockForMemooutPage' },
})
export class GemsStockForMemooutPage extends GemsStockPickerPage {
  protected readonly picking: GemsPicking = {
    type: 'in_stock',
    packetOf: record => listed(inStockOnly(record)),
    quantity: TO_MEMO,
    added: 'Add in List3 Message',
    tellsEnd: false,
  };
}

/*
 * Picks gem packets from stock for a sale: the shared picker is the base, and `picking` sets the
 * kind of stock, the captions and `listed`, which makes a packet of a record.
 */
import { Component } from '@angular/core';
import {
  gemsPickerParts,
  GemsStockPickerPage,
  type GemsPicking,
} from '../../documents/gems/gems-stock-picker';
import { listed } from '../../documents/gems/picked-packet';

@Component({
  selector: 'stock-list',
  templateUrl: '../../documents/gems/gems-stock-picker.html',
  imports: gemsPickerParts,
  host: { 'data-twin': 'GemsStockForSalesPage' },
})
export class GemsStockForSalesPage extends GemsStockPickerPage {
  protected readonly picking: GemsPicking = {
    type: 'in_stock_n_pending',
    packetOf: listed,
    quantity: {
      stock: 'In Stock',
      stockWeight: 'Wt(In cts):',
      heading: 'To Sale (Wt. Qty in cts)',
    },
    added: 'Stock Added Message',
    tellsEnd: true,
  };
}

import { Component } from '@angular/core';
import {
  gemsPickerParts,
  GemsStockPickerPage,
  type GemsPicking,
} from '../../documents/gems/gems-stock-picker';

@Component({
  selector: 'stock-list',
  templateUrl: '../../documents/gems/gems-stock-picker.html',
  imports: gemsPickerParts,
})
export class GemsStockForSalesPage extends GemsStockPickerPage {
  protected readonly picking: GemsPicking = {
    type: 'in_stock_n_pending',
    quantity: 'To Sale (Wt. Qty in cts)',
    added: 'Stock Added Message',
  };
}

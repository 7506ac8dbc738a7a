import { Component } from '@angular/core';
import { statusParts, UpdateStockStatusPage } from '../jewellery/update-stock-status';

/** The change of status for a piece that gems are set in, whose opener wants no answer. */
@Component({
  selector: 'page-update-stock-status',
  templateUrl: '../jewellery/update-stock-status.html',
  imports: statusParts,
  host: { 'data-twin': 'UpdateGemsStockStatusPage' },
})
export class UpdateGemsStockStatusPage extends UpdateStockStatusPage {
  protected override get currentStatus(): string {
    return this.previousStatus;
  }

  protected override closeSaved(): Promise<unknown> {
    return this.close();
  }
}

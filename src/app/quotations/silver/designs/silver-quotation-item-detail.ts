/*
 * Shows one silver design, handed in already loaded, and can take it into a quotation. The record
 * is first turned into the facts that the sheet displays. Adding, offered only when both flags are
 * set, puts a copy of the record on a list held by ProSpecificLib and closes the page with true,
 * by which the opener tells an addition from a mere look.
 */
import { Component, inject, Input, type OnInit } from '@angular/core';
import type { DesignRecord } from '../../../api/silver/records';
import { ProSpecificLib } from '../../../core/messages/pro-specific-lib';
import { closesWith } from '../../../core/pages/navigation';
import { singly } from '../../../core/pages/singly';
import { ItemDetailBar } from '../../../goods/sheet/item-detail-bar';
import type { StockFacts } from '../../../goods/sheet/stock-facts';
import { StockSheet } from '../../../goods/sheet/stock-sheet';
import { parts } from '../../../ui/parts';
import { designFacts } from './design-facts';

/** A design that its opener has looked up: to look at, or to take into the quotation. */
@Component({
  selector: 'stock-detail',
  template: `
    <ion-header>
      <item-detail-bar
        [canAdd]="receiptItemDetail && isForAddEdit"
        (added)="addItemToInvoice()"
        (closed)="close()"
      />
    </ion-header>
    <ion-content><stock-sheet [item]="item" /></ion-content>
  `,
  imports: [ItemDetailBar, parts, StockSheet],
})
export class SilverQuotationItemDetailPage implements OnInit {
  private readonly pro = inject(ProSpecificLib);
  readonly close = closesWith<true>();

  @Input({ required: true }) itemDetail!: DesignRecord;
  /** With this and `isForAddEdit`, the design can be picked. */
  @Input() receiptItemDetail = false;
  @Input() isForAddEdit = false;

  protected item!: StockFacts;

  ngOnInit(): void {
    // The input is not yet set in the constructor, so the facts can be made here at the earliest.
    this.item = designFacts(this.itemDetail);
  }

  protected readonly addItemToInvoice = singly(async () => {
    // The push comes before the close, so the design is on the list by the time the opener hears
    // true. In the copy `gallery` is the first photograph alone, or undefined if there is none.
    this.pro.currentAddedIvoiceItems.push({ ...this.itemDetail, gallery: this.item.photos[0] });
    await this.close(true);
  });
}

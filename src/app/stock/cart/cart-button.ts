import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonBadge } from '@ionic/angular/ion-badge';
import { parts } from '../../ui/parts';

/** Leads to the cart. Its number turns once for each new `badge`, and away when it is 0. */
@Component({
  selector: 'cart-button',
  template: `
    <ion-button [attr.aria-label]="'Cart' | text" (click)="opened.emit()">
      <img class="icon" slot="icon-only" alt="" src="assets/imgs/cart-icon.png" />
      @for (shown of [badge]; track shown) {
        @if (shown) {
          <ion-badge [class.empty]="shown.count === 0">{{ shown.count }}</ion-badge>
        }
      }
    </ion-button>
  `,
  imports: [IonBadge, parts],
})
export class CartButton {
  @Input({ required: true }) badge?: { count: number };
  @Output() readonly opened = new EventEmitter<void>();
}

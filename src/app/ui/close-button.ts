import { Component } from '@angular/core';
import { parts } from './parts';

/** The cross in the bar of a modal, in place of `ion-back-button`. The page hears its `click`. */
@Component({
  selector: 'close-button',
  template: `
    <ion-button [attr.aria-label]="'Close' | text">
      <img class="icon" slot="icon-only" alt="" src="assets/imgs/cancel-white.png" />
    </ion-button>
  `,
  imports: parts,
})
export class CloseButton {}

import { Component, Input } from '@angular/core';
import { parts } from './parts';
import type { Steps } from './steps';

/** The way back in the bar of a page with steps, in place of `ion-back-button`. */
@Component({
  selector: 'steps-arrow',
  template: `
    <ion-button [attr.aria-label]="'Back' | text" (click)="steps.back()">
      <img class="icon" slot="icon-only" alt="" src="assets/imgs/back.png" />
    </ion-button>
  `,
  imports: [parts],
})
export class StepsArrow {
  @Input({ required: true }) steps!: Steps;
}

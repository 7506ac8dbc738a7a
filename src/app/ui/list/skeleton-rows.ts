import { Component, Input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';

/** Stands for rows that are on their way; with the class "cards" for cards with photographs. */
@Component({
  selector: 'skeleton-rows',
  template: `
    @for (row of rows; track row) {
      <div class="card"><ion-skeleton-text animated /><ion-skeleton-text animated /></div>
    }
  `,
  imports: [IonSkeletonText],
})
export class SkeletonRows {
  @Input({ required: true, transform: (count: number) => [...Array(count).keys()] })
  rows!: number[];
}

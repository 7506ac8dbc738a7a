/*
 * Draws nothing until the panel has a reason, then a picture, a text that depends on the reason,
 * and a button. It loads nothing itself: a click only emits `retry`, and the parent has to ask
 * again and clear the panel.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import type { Panel } from '../../api/panel';
import { TextPipe } from '../../core/texts';

/** Stands in for data that could not be loaded, and says why. */
@Component({
  selector: 'load-panel',
  template: `
    @if (panel.reason) {
      <img [src]="pictures[panel.reason]" alt="" />
      @if (panel.reason === 'internet') {
        <h2>{{ 'NO INTERNET CONNECTION' | text }}{{ panel.mark }}</h2>
        <p>{{ 'Please check your internet connection and try again.' | text }}</p>
      } @else if (panel.message) {
        <p>{{ panel.message }}</p>
      }
      <ion-button (click)="retry.emit()" fill="outline">
        {{ 'Retry' | text }}{{ panel.reason === 'internet' ? panel.mark : '' }}
      </ion-button>
    }
  `,
  imports: [IonButton, TextPipe],
})
export class LoadPanel {
  /**
   * The template looks the picture up by `panel.reason`, so a new reason needs an entry here.
   */
  protected readonly pictures = {
    internet: 'assets/imgs/no_net.png',
    message: 'assets/imgs/auth-invalid.png',
    error: 'assets/imgs/auth-invalid.png',
  };

  @Input({ required: true }) panel!: Panel;
  @Output() readonly retry = new EventEmitter<void>();
}

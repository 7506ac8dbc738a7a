import { Component } from '@angular/core';
import { defineCustomElement } from '@ionic/core/components/ion-back-button.js';

/** The way back in a page's bar. Ionic's own wrapper for Angular brings a whole router along. */
@Component({ selector: 'ion-back-button', template: '' })
export class BackArrow {
  constructor() {
    defineCustomElement();
  }
}

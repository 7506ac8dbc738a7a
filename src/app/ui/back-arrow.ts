import { Component, ElementRef, inject } from '@angular/core';
import { defineCustomElement } from '@ionic/core/components/ion-back-button.js';
import { Texts } from '../core/texts';

/** The way back in a page's bar. Ionic's own wrapper for Angular brings a whole router along. */
@Component({ selector: 'ion-back-button', template: '' })
export class BackArrow {
  constructor() {
    // The back button reads its name once, before any binding has run.
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    nativeElement.setAttribute('aria-label', inject(Texts)._translateLang('Back'));
    defineCustomElement();
  }
}

/*
 * Makes a page class on demand that shows little more than its name, with a menu button on a home
 * page and a back button on others. Each call returns a class of its own, which keeps `name` and
 * `isHome` from that call. When the page lies in a modal, it offers a button to close it as well.
 */
import { Component, ElementRef, inject, type OnInit, type Type } from '@angular/core';
import { IonMenuButton } from '@ionic/angular/ion-menu-button';
import { MenuController } from '@ionic/angular/menu-controller';
import { LoaderProvider } from '../core/loader';
import { closesWith } from '../core/navigation';
import { parts } from './parts';

/** The page class that stands in for one that is still to be built. */
export function placeholder(name: string, isHome: boolean): Type<unknown> {
  @Component({
    selector: 'page-placeholder',
    template: `
      <ion-header>
        <ion-toolbar>
          <ion-buttons slot="start">
            @if (isHome) {
              <ion-menu-button />
            } @else {
              <ion-back-button />
            }
          </ion-buttons>
          <ion-title>{{ name }}</ion-title>
          @if (isModal) {
            <ion-buttons slot="end">
              <ion-button (click)="close()">{{ 'Close' | text }}</ion-button>
            </ion-buttons>
          }
        </ion-toolbar>
      </ion-header>
      <ion-content class="ion-padding" />
    `,
    imports: [IonMenuButton, parts],
  })
  class PlaceholderPage implements OnInit {
    /**
     * Copied to fields because the template can't see the arguments of the function around it.
     */
    protected readonly name = name;
    protected readonly isHome = isHome;
    protected readonly close = closesWith();
    private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    protected isModal = false;

    constructor() {
      inject(LoaderProvider).stopLoader(); // As a form does that a cart has opened.
      if (isHome) {
        void inject(MenuController).enable(true);
      }
    }

    ngOnInit(): void {
      // `closest` finds only what the element already lies in, so this is not asked in the
      // constructor, where it may not have its place yet.
      this.isModal = this.host.closest('ion-modal') !== null;
    }
  }
  return PlaceholderPage;
}

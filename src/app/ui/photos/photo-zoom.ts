/*
 * Opens one picture in a modal and lets it be enlarged and moved there. `zoomPhoto` hands the
 * address to `Navigation`, which gets the component through `page`. Once the view stands,
 * `makeZoomable` listens on the frame and writes the transform to the picture itself, so no
 * binding takes part in a gesture.
 */
import {
  Component,
  ElementRef,
  inject,
  Input,
  NgZone,
  ViewChild,
  type AfterViewInit,
} from '@angular/core';
import { closesWith, ONLY_SHOWS, type Navigation, type PageRef } from '../../core/pages/navigation';
import { parts } from '../parts';
import { makeZoomable } from './zoom';

@Component({
  selector: 'photo-zoom',
  template: `
    <ion-content [scrollY]="false">
      <div class="frame" #frame>
        <img #picture [alt]="'Photo' | text" [src]="src" draggable="false" />
      </div>
      <ion-button [attr.aria-label]="'Close' | text" (click)="close()">
        <img class="icon" alt="" src="assets/imgs/cancel-white.png" />
      </ion-button>
    </ion-content>
  `,
  imports: [parts],
})
export class PhotoZoom implements AfterViewInit {
  private readonly zone = inject(NgZone);

  @Input({ required: true }) src!: string;
  @ViewChild('frame') private readonly frame!: ElementRef<HTMLElement>;
  @ViewChild('picture') private readonly picture!: ElementRef<HTMLElement>;
  readonly close = closesWith();

  /**
   * The earliest hook that suits: `frame` and `picture` are queried from the view and are not set
   * in the constructor.
   */
  ngAfterViewInit(): void {
    // Outside the zone, or every move of a finger would check all pages that lie below.
    this.zone.runOutsideAngular(() => {
      makeZoomable(this.frame.nativeElement, this.picture.nativeElement);
    });
  }
}

const page: PageRef<PhotoZoom> = () => Promise.resolve(PhotoZoom);

/** Shows a photograph on the whole screen, where it can be enlarged. */
export function zoomPhoto(navigation: Navigation, src: string): void {
  // The key `src` has to match the input of `PhotoZoom`. Nothing waits for the modal, hence
  // `void`.
  void navigation.modal(page, { src }, { ...ONLY_SHOWS, cssClass: 'photo-modal' });
}

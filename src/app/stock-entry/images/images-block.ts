/*
 * Shows the photographs of a StockImages object that the surrounding page owns; the list and its
 * uploads stay in that object, and this component keeps no copy.
 */
import { Component, inject, Input } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { Navigation } from '../../core/pages/navigation';
import { TextPipe } from '../../core/texts';
import { Icon } from '../../ui/icon';
import { Photo } from '../../ui/photos/photo';
import { zoomPhoto } from '../../ui/photos/photo-zoom';
import type { StockImageEntry, StockImages } from './stock-images';

/** The photographs of an item, and the three ways to more of them. */
@Component({
  selector: 'images-block',
  templateUrl: './images-block.html',
  imports: [Icon, IonSpinner, Photo, TextPipe],
})
export class ImagesBlock {
  private readonly navigation = inject(Navigation);

  @Input({ required: true }) images!: StockImages;

  /**
   * Passes its own Navigation along, as zoomPhoto is a plain function.
   */
  protected zoomImg({ image_path }: StockImageEntry): void {
    zoomPhoto(this.navigation, image_path);
  }
}

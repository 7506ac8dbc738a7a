import { Component, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { ImageCropperComponent } from 'ngx-image-cropper';
import { closesWith } from '../pages/navigation';
import { TextPipe } from '../texts';

/** The user chooses the part of a photograph that counts. Closes with it as a data address. */
@Component({
  selector: 'crop-page',
  templateUrl: './crop-page.html',
  imports: [
    ImageCropperComponent,
    IonButton,
    IonButtons,
    IonContent,
    IonFooter,
    IonHeader,
    IonTitle,
    IonToolbar,
    TextPipe,
  ],
})
export class CropPage {
  @Input({ required: true }) photo!: File;
  /** Pictures from the camera all have one size; others keep the shape that the user gives them. */
  @Input() isSquare = true;

  readonly close = closesWith<string>();
  /**
   * The longest side, in pixels: sharp on a phone, also enlarged. With this quality, which the eye
   * can't tell from a better one, a picture has some 0.5 MB and is sent in 5 s on a slow line.
   */
  protected readonly longestSide = 1600;
  protected isReady = false;
  protected quarterTurns = 0;

  protected use(cropper: ImageCropperComponent): void {
    const picture = cropper.crop('base64')?.base64;
    // The shop's server wants a file's ending, and that is "jpg".
    void this.close(picture?.replace('image/jpeg', 'image/jpg'));
  }
}

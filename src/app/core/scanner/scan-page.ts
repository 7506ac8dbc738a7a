import { Component, HostListener, ViewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonInput } from '@ionic/angular/ion-input';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { closesWith } from '../pages/navigation';
import { TextPipe } from '../texts';
import { plainText } from '../values/typed';
import { CodeCamera } from './code-camera';

/**
 * Reads a code in a browser: from the camera where the browser can, and always from the field.
 * Closes with the code.
 */
@Component({
  selector: 'scan-page',
  templateUrl: './scan-page.html',
  imports: [
    CodeCamera,
    IonButton,
    IonContent,
    IonFooter,
    IonHeader,
    IonInput,
    IonTitle,
    IonToolbar,
    TextPipe,
  ],
})
export class ScanPage {
  @ViewChild(IonInput) private readonly field!: IonInput;

  readonly close = closesWith<string>();
  /** Until the field is tapped, no phone's keyboard covers the camera's picture. */
  protected isTyping = false;

  @HostListener('document:ionModalDidPresent')
  protected async begin(): Promise<void> {
    await Promise.resolve(); // The dialog takes no focus until everybody has heard that it is there.
    await this.field.setFocus();
  }

  protected enter(): void {
    const code = plainText(String(this.field.value ?? '')).trim();
    if (code) {
      void this.close(code);
    }
  }
}

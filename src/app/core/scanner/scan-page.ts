import { Component, ElementRef, HostListener, inject, ViewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonInput } from '@ionic/angular/ion-input';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { fromEvent } from 'rxjs';
import { isInField } from '../messages/typing';
import { closesWith } from '../pages/navigation';
import { TextPipe } from '../texts';
import { plainText } from '../values/typed';
import { CodeCamera } from './code-camera';
import { beginsText } from './code-in-field';
import { ReadAhead } from './read-ahead';

/**
 * Reads a code in a browser: from the camera where the browser can, and always from the field,
 * since a hand scanner types what it reads and presses Enter. Closes with the code.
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
  private readonly ahead = inject(ReadAhead);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  @ViewChild(IonInput) private readonly field!: IonInput;

  readonly close = closesWith<string>();
  /** An untapped field waits for a hand scanner, which needs no keyboard on the screen. */
  protected isTyping = false;
  private isReady = false;

  constructor() {
    // Before anybody else hears the key, which then goes into the field.
    fromEvent<KeyboardEvent>(window, 'keydown', { capture: true })
      .pipe(takeUntilDestroyed())
      .subscribe(event => {
        this.takeFocus(event);
      });
  }

  @HostListener('document:ionModalDidPresent')
  protected async listen(): Promise<void> {
    await Promise.resolve(); // The dialog takes no focus until everybody has heard that it is there.
    await this.field.setFocus();
    this.isReady = true;
    const read = this.ahead.take();
    if (read) {
      this.field.value = read.trimEnd() + String(this.field.value ?? '');
    }
    if (read.endsWith('\n')) {
      this.enter();
    }
  }

  protected enter(): void {
    const code = plainText(String(this.field.value ?? '')).trim();
    if (code) {
      this.isReady = false; // The next code is none for this field.
      (document.activeElement as HTMLElement).blur();
      void this.close(code);
    }
  }

  /** A tap beside the field has taken the focus away, and a hand scanner types without it. */
  private takeFocus(event: KeyboardEvent): void {
    if (this.isReady && beginsText(event) && !isInField(event.target)) {
      this.page.querySelector('input')?.focus();
    }
  }
}

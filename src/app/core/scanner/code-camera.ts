import {
  Component,
  EventEmitter,
  inject,
  NgZone,
  Output,
  type OnDestroy,
  type OnInit,
} from '@angular/core';
import { TextPipe } from '../texts';
import { beep } from './beep';
import { firstCode } from './first-code';

/** The light beside the lens. Only browsers on Android know it. */
interface Light {
  torch?: boolean;
}

/** Shows what the camera sees and reads the first code in it. Without a camera there is nothing. */
@Component({
  selector: 'code-camera',
  template: `
    @if (isAvailable) {
      <figure [class.read]="code">
        @if (stream) {
          <video
            #picture
            [muted]="true"
            [srcObject]="stream"
            (loadeddata)="read(stream, picture)"
            autoplay
            playsinline
          ></video>
          @if (light) {
            <button [attr.aria-pressed]="isLit" (click)="switchLight(light)" type="button">
              {{ 'Light' | text }}
            </button>
          }
        }
        <figcaption>{{ code || ('Place a barcode inside the scan area' | text) }}</figcaption>
      </figure>
    }
  `,
  imports: [TextPipe],
})
export class CodeCamera implements OnDestroy, OnInit {
  @Output() readonly codeRead = new EventEmitter<string>();
  private readonly zone = inject(NgZone);

  protected isAvailable = 'BarcodeDetector' in window && 'mediaDevices' in navigator;
  protected stream?: MediaStream;
  protected light?: MediaStreamTrack;
  protected isLit = false;
  /** What was read; shown for a moment before the dialog closes. */
  protected code = '';
  private isGone = false;

  ngOnInit(): void {
    if (this.isAvailable) {
      void this.start();
    }
  }

  ngOnDestroy(): void {
    this.isGone = true;
    this.stop();
  }

  protected async read(stream: MediaStream, picture: HTMLVideoElement): Promise<void> {
    try {
      // Outside the zone, since the pages need no check for every picture.
      this.code = await this.zone.runOutsideAngular(() => firstCode(stream, picture));
    } catch {
      this.stop(); // The browser only pretends that it can read codes.
    }
    if (this.code) {
      setTimeout(() => {
        this.codeRead.emit(this.code);
      }, 500);
      beep();
    }
  }

  protected async switchLight(light: MediaStreamTrack): Promise<void> {
    const advanced: (MediaTrackConstraintSet & Light)[] = [{ torch: !this.isLit }];
    await light.applyConstraints({ advanced });
    this.isLit = !this.isLit;
  }

  private async start(): Promise<void> {
    try {
      const video = { facingMode: 'environment' };
      this.stream = await navigator.mediaDevices.getUserMedia({ video });
      this.light = this.stream
        .getVideoTracks()
        .find(track => (track.getCapabilities() as Light).torch);
    } catch {
      this.stop(); // There is no camera, or the user doesn't allow it.
    }
    if (this.isGone) {
      this.stop();
    }
  }

  private stop(): void {
    for (const track of this.stream?.getTracks() ?? []) {
      track.stop();
    }
    this.stream = undefined;
    this.isAvailable = false;
  }
}

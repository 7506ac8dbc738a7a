import {
  Component,
  ElementRef,
  inject,
  Input,
  NgZone,
  ViewChild,
  type AfterViewInit,
} from '@angular/core';
import type { GalleryImage } from '../../api/records';
import { Navigation } from '../../core/pages/navigation';
import { TextPipe } from '../../core/texts';
import { isOn } from '../../core/values/records';
import { Photo } from './photo';
import { zoomPhoto } from './photo-zoom';

/** The photographs of an item, one beside the other; a tap shows one on the whole screen. */
@Component({
  selector: 'photo-strip',
  templateUrl: './photo-strip.html',
  imports: [Photo, TextPipe],
})
export class PhotoStrip implements AfterViewInit {
  private readonly navigation = inject(Navigation);
  private readonly zone = inject(NgZone);

  @Input({ required: true }) photos!: readonly GalleryImage[];
  @ViewChild('slides') private readonly slides!: ElementRef<HTMLElement>;
  protected shown = 0;

  /** An item without a photograph has one entry, with a picture that says so. */
  protected get hasThumbnails(): boolean {
    return !(this.photos.length === 1 && isOn(this.photos[0]?.is_no_image));
  }

  ngAfterViewInit(): void {
    const slides = this.slides.nativeElement;
    // Outside the zone, or each step of a swipe would check all pages that lie below.
    this.zone.runOutsideAngular(() => {
      slides.addEventListener('scroll', () => {
        const shown = Math.round(slides.scrollLeft / slides.clientWidth);
        if (shown !== this.shown) {
          this.zone.run(() => (this.shown = shown));
        }
      });
    });
  }

  protected show(index: number): void {
    const slides = this.slides.nativeElement;
    slides.scrollTo({ left: index * slides.clientWidth, behavior: 'smooth' });
  }

  protected zoom({ main_url }: GalleryImage): void {
    zoomPhoto(this.navigation, main_url);
  }
}

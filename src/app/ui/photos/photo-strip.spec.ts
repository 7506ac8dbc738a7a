/*
 * Renders the strip in a test bed and looks at the elements it yields: which photograph a tap
 * hands on, and when the row of thumbnails is left out.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import type { GalleryImage } from '../../api/records';
import { Navigation } from '../../core/pages/navigation';
import { providers } from '../../providers';
import { PhotoStrip } from './photo-strip';

const photo = (id: number, is_no_image = false): GalleryImage => ({
  id,
  small_url: `small-${id}`,
  medium_url: '',
  main_url: `main-${id}`,
  is_no_image,
});

function show(photos: GalleryImage[]): HTMLElement {
  TestBed.configureTestingModule({ providers });
  // `photos` is a required input that the template reads, so it has to be set before the first
  // `detectChanges`.
  const fixture = TestBed.createComponent(PhotoStrip);
  fixture.componentRef.setInput('photos', photos);
  fixture.detectChanges();
  return fixture.nativeElement as HTMLElement;
}

it('enlarges the photograph that is tapped', () => {
  const strip = show([photo(1), photo(2)]);
  const modal = vi.spyOn(TestBed.inject(Navigation), 'modal').mockResolvedValue(undefined);
  strip.querySelectorAll<HTMLElement>('.slides button')[1]?.click();
  // The second argument of `modal` holds the inputs of the page: the button at index 1 belongs to
  // photo 2, and its `main_url` is passed, not the small one.
  expect(modal.mock.calls[0]?.[1]).toEqual({ src: 'main-2' });
  expect(strip.querySelectorAll('.thumbs img')).toHaveLength(2);
});

it('has nothing to choose from where there is no photograph', () => {
  const strip = show([photo(1, true)]);
  expect(strip.querySelectorAll('.slides img')).toHaveLength(1);
  expect(strip.querySelector('.thumbs')).toBeNull();
});

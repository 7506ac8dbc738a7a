/*
 * Checks that the list of StockImages stays right when uploads end late, out of order or without
 * an id, and when stored or picked images come in. Camera and navigation are mocks. An upload is a
 * Subject kept in `uploads`, so a test decides when it ends and with what answer.
 */
import { ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import type { GalleryImage } from '../../api/records';
import { Navigation } from '../../core/pages/navigation';
import { ImagePickerService } from '../../core/photos/image-picker-service';
import { providers } from '../../providers';
import { StockImages } from './stock-images';

let images: StockImages;
let uploads: Subject<object>[];
const openCamera = vi.fn<() => Promise<string>>();
const navigation = { modal: vi.fn() };

/** Resolves once the upload runs, with a function that ends it. */
async function photograph(): Promise<(gallery_id?: number) => Promise<void>> {
  // Read before the camera opens: this is the index that the next upload will get.
  const n = uploads.length;
  const taken = images.openCamera();
  // The upload starts only after the picker's promise has resolved, so its Subject is not there at
  // once.
  await expect.poll(() => uploads[n]).toBeDefined();
  return gallery_id => {
    // Without a gallery_id the upload counts as failed, even though the response says success.
    uploads[n]?.next({
      response: 'success',
      gallery_id,
      url: [{ small_url: `/${String(gallery_id)}` }],
    });
    return taken;
  };
}

beforeEach(() => {
  openCamera.mockResolvedValue('data:image/jpeg;base64,AA==');
  TestBed.configureTestingModule({
    providers: [
      providers,
      { provide: ImagePickerService, useValue: { openCamera } },
      { provide: Navigation, useValue: navigation },
      { provide: ElementRef, useValue: new ElementRef(document.body) },
    ],
  });
  uploads = [];
  // The assignment both appends the Subject and returns it.
  const uploadImageOnCloud = () => (uploads[uploads.length] = new Subject());
  // StockImages calls inject() in its field initialisers, which throws outside an injection
  // context.
  images = TestBed.runInInjectionContext(() => new StockImages({ uploadImageOnCloud }));
});

it('keeps photographs in the order of taking, whichever upload ends first and however', async () => {
  // The awaits run one after another, so the uploads are numbered 0, 1 and 2 and are all still
  // open afterwards.
  const [first, second, third] = [await photograph(), await photograph(), await photograph()];
  await third(7);
  await second(undefined);
  await first(31);
  expect(images.item_imagesArray).toMatchObject([
    { image_path: '/31' },
    { retry: expect.any(Function) as unknown },
    { image_path: '/7' },
  ]);
  expect(images.areAllThere).toBe(false);
  images.item_imagesArray.slice(1, 2).forEach(failed => {
    images.deleteAttachment(failed);
  });
  expect([images.ids, images.areAllThere]).toEqual([[31, 7], true]);
});

it('a photograph whose upload failed is sent again', async () => {
  const failed = await photograph();
  await failed();
  // Not awaited yet: `retry` must be gone while the second upload is running.
  const again = images.item_imagesArray[0]?.retry?.();
  expect(images.item_imagesArray[0]?.retry).toBeUndefined();
  uploads[1]?.next({ response: 'success', gallery_id: 31 });
  await again;
  expect([images.ids, images.areAllThere]).toEqual([[31], true]);
});

it('lists nothing when the user comes back without a photograph', async () => {
  openCamera.mockResolvedValue('false');
  await images.openCamera();
  expect(images.ids).toEqual([]);
});

it('is replaced by a pick from the gallery, which a late upload does not change', async () => {
  const late = await photograph();
  navigation.modal.mockResolvedValueOnce(undefined);
  await images.openCloudGallery();
  // Closing the gallery without a pick keeps the waiting photograph, whose id is still blank.
  expect(images.ids).toEqual(['']);
  navigation.modal.mockResolvedValueOnce({ selectedImgs: [5, 9].map(id => ({ Gallery: { id } })) });
  await images.openCloudGallery();
  await late(31);
  expect(images.ids).toEqual([5, 9]);
});

it('takes stored photographs once, and no stand-in', () => {
  // The ids run from 1 to 5. Marks 0 and false mean a photograph; 1, true and no mark at all are
  // passed over.
  const marks = [0, false, 1, true, undefined];
  const stored = marks.map((is_no_image, id) => ({ id: id + 1, is_no_image }) as GalleryImage);
  images.addStored(stored);
  images.addStored(stored);
  expect(images.ids).toEqual([1, 2]);
});

import { inject } from '@angular/core';
import { Answers } from '../../api/answers';
import type { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { GalleryImage, Id } from '../../api/records';
import { Navigation } from '../../core/pages/navigation';
import { ImagePickerService } from '../../core/photos/image-picker-service';
import { isBlank, isOn } from '../../core/values/records';
import { sameKey } from '../../core/values/same-key';
import { pages } from '../../pages';
import { NO_PHOTO } from '../../ui/photos/photo';

/** A photograph of the item. Until the gallery has it, there is neither address nor id. */
export interface StockImageEntry {
  image_path: string;
  gallery_id: Id;
  view_status: boolean;
  /** Sends the photograph again, once it has failed. */
  retry?: () => Promise<void>;
}

/** A failure shows in the entry. Only a refusal has more to tell. */
const SHOWS = { failed: 'nowhere', others: 'alert' } as const;

const inGallery = (gallery_id: Id, image_path: string | undefined): StockImageEntry => ({
  image_path: image_path ?? NO_PHOTO,
  gallery_id,
  view_status: true,
});

/**
 * The photographs of an item. Each goes to the server's gallery as soon as it is taken, so that
 * the item's post only names them. Made as a field of the page: uploads end on any step.
 */
export class StockImages {
  private readonly answers = inject(Answers);
  private readonly navigation = inject(Navigation);
  private readonly picker = inject(ImagePickerService);

  item_imagesArray: StockImageEntry[] = [];

  constructor(private readonly api: Pick<ApiServiceProvider, 'uploadImageOnCloud'>) {}

  get ids(): Id[] {
    return this.item_imagesArray.map(({ gallery_id }) => gallery_id);
  }

  /** Whether the gallery has them all. */
  get areAllThere(): boolean {
    return this.item_imagesArray.every(({ view_status }) => view_status);
  }

  /** Adds the photographs of a stored item or a design, unless they are in the list. */
  addStored(images: readonly GalleryImage[] = []): void {
    for (const { id, small_url, is_no_image } of images) {
      const isPhotograph = is_no_image !== undefined && !isOn(is_no_image);
      if (isPhotograph && !this.ids.some(listed => sameKey(listed, id))) {
        this.item_imagesArray.push(inGallery(id, small_url));
      }
    }
  }

  async openCamera(): Promise<void> {
    await this.add(await this.picker.openCamera());
  }

  async openGallery(): Promise<void> {
    await this.add(await this.picker.opneGallery());
  }

  /** Opens the gallery. What is ticked there takes the place of the whole list. */
  async openCloudGallery(): Promise<void> {
    const picked = await this.navigation.modal(pages.CloudGalleryPage, { selectedIds: this.ids });
    if (picked) {
      this.item_imagesArray = picked.selectedImgs.map(({ Gallery }) =>
        inGallery(Gallery.id, Gallery.small),
      );
    }
  }

  deleteAttachment(entry: StockImageEntry): void {
    this.item_imagesArray = this.item_imagesArray.filter(other => other !== entry);
  }

  private async add(photograph: string): Promise<void> {
    if (photograph !== 'false') {
      const entry: StockImageEntry = { image_path: '', gallery_id: '', view_status: false };
      this.item_imagesArray.push(entry);
      await this.putImageOnCloud(photograph, entry);
    }
  }

  /** Uploads a photograph. Nobody sees the answer if the entry has left the list meanwhile. */
  private async putImageOnCloud(photograph: string, entry: StockImageEntry): Promise<void> {
    entry.retry = undefined;
    const { answer } = await this.answers.ask(this.api.uploadImageOnCloud(photograph), SHOWS);
    const id = answer?.gallery_id ?? '';
    if (isBlank(id)) {
      entry.retry = () => this.putImageOnCloud(photograph, entry);
    } else {
      Object.assign(entry, inGallery(id, answer?.url?.[0]?.small_url));
    }
  }
}

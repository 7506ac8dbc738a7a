import type { GalleryImage } from '../../src/app/api/records';
import type { Drawing } from '../pictures/drawing';

/** A photograph as it came from the app, or a picture that is drawn when it is asked for. */
export interface Picture {
  id: number;
  title: string;
  content: Drawing | { type: string; body: Buffer };
}

export class Gallery {
  private readonly pictures = new Map<number, Picture>();

  constructor(private readonly newId: () => number) {}

  /** Newest first. */
  get all(): Picture[] {
    return [...this.pictures.values()].reverse();
  }

  find(id: number): Picture | undefined {
    return this.pictures.get(id);
  }

  add(title: string, content: Picture['content']): Picture {
    const picture = { id: this.newId(), title, content };
    this.pictures.set(picture.id, picture);
    return picture;
  }

  /** The photographs of an item, as the app reads them. One without any has a stand-in. */
  images(ids: readonly number[], address: string): GalleryImage[] {
    const image = (id: number | 'none') => ({
      id: Number(id) || 0,
      small_url: `${address}/pictures/${id}/small`,
      medium_url: `${address}/pictures/${id}/medium`,
      main_url: `${address}/pictures/${id}/main`,
      is_no_image: id === 'none',
    });
    return ids.length > 0 ? ids.map(image) : [image('none')];
  }
}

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
  /** The first of the drawn pictures that look alike, by what they show. */
  private readonly alike = new Map<string, number>();

  constructor(private readonly newId: () => number) {}

  /** All photographs, newest first. */
  get all(): Picture[] {
    return [...this.pictures.values()].reverse();
  }

  find(id: number): Picture | undefined {
    return this.pictures.get(id);
  }

  add(title: string, content: Picture['content']): Picture {
    const picture = { id: this.newId(), title, content };
    this.pictures.set(picture.id, picture);
    if (!('body' in content)) {
      const shown = JSON.stringify(content);
      this.alike.set(shown, this.alike.get(shown) ?? picture.id);
    }
    return picture;
  }

  /**
   * The photographs of an item, as the app reads them. One without any has a stand-in. Those that
   * look alike share an address, so that a browser fetches and draws them once.
   */
  images(ids: readonly number[], address: string): GalleryImage[] {
    const image = (id: number | 'none') => {
      const at = `${address}/pictures/${this.firstAlike(id)}`;
      return {
        id: Number(id) || 0,
        small_url: `${at}/small`,
        medium_url: `${at}/medium`,
        main_url: `${at}/main`,
        is_no_image: id === 'none',
      };
    };
    return ids.length > 0 ? ids.map(image) : [image('none')];
  }

  private firstAlike(id: number | 'none'): number | 'none' {
    const content = this.pictures.get(Number(id))?.content;
    return content && !('body' in content) ? (this.alike.get(JSON.stringify(content)) ?? id) : id;
  }
}

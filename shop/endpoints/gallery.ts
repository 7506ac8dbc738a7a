import type { Endpoints } from '../http/ask';
import { isFound, pageOf } from '../http/lists';
import { Refusal } from '../model/refusal';

/** What a browser shows as a picture and nothing else. */
const PHOTOGRAPH = /^data:image\/(png|jpe?g|webp|gif);base64,([\w+/=\s]+)$/;

export const gallery: Endpoints = {
  'POST /gallery/uploadGallaryBase64.json': ({ shop, form, address }) => {
    const [, type, content] = PHOTOGRAPH.exec(form.text('file')) ?? [];
    if (!type || !content) {
      throw new Refusal('This is not a photograph.');
    }
    const { id } = shop.gallery.add('Photograph', {
      type: `image/${type === 'jpg' ? 'jpeg' : type}`,
      body: Buffer.from(content, 'base64'),
    });
    return { gallery_id: id, url: shop.gallery.images([id], address) };
  },

  'GET /gallery/gallerySelectionRecords.json': ({ shop, query, address }) => {
    const chosen = query.ids('previous_checked').flatMap(id => shop.gallery.find(id) ?? []);
    const typed = query.text('search_value');
    const found = shop.gallery.all.filter(({ title }) => isFound(typed, title));
    // Ticked pictures become the item's photographs, so those it has stand first, in their order
    // and in every search.
    const { rows, paging } = pageOf([...new Set([...chosen, ...found])], query);
    return {
      data: rows.map(({ id }) => ({
        Gallery: { id, small: shop.gallery.images([id], address)[0]?.small_url },
      })),
      paging_option: paging,
    };
  },
};

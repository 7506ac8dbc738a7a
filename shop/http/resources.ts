import type { Shop } from '../model/shop';
import { draw } from '../pictures/draw';
import { logo } from '../pictures/logo';
import { webPages } from './web-pages';

/** A thing that has an address of its own and is there for whoever knows it. */
export interface Resource {
  type: string;
  body: string | Buffer | Promise<Buffer>;
}

const SIZES: Record<string, number> = { small: 160, medium: 400, main: 1200 };
const SVG = 'image/svg+xml';

export const isResource = (path: string) => /^\/(help$|contact$|pictures\/|files\/)/.test(path);

/** Finds "/help", a picture as "/pictures/812/small", or a file as "/files/S-118.pdf". */
export function findResource(path: string, shop: Shop): Resource | undefined {
  if (webPages[path]) {
    return { type: 'text/html; charset=utf-8', body: webPages[path] };
  }
  const [, folder, name = '', size = ''] = path.split('/');
  if (folder === 'files') {
    return shop.files.get(name);
  }
  if (name === 'logo') {
    return { type: SVG, body: logo };
  }
  const content = shop.gallery.find(Number(name))?.content;
  if (content && 'body' in content) {
    return content;
  }
  return { type: SVG, body: draw(content, SIZES[size] ?? 400) };
}

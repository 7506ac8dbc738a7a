import { logo } from '../pictures/logo';

/** A picture or a file, for whoever has its address. */
export interface Resource {
  type: string;
  body: string | Buffer;
}

/** Finds what an address such as "/pictures/logo.svg" stands for. */
export function findResource(path: string): Resource | undefined {
  return path === '/pictures/logo.svg' ? { type: 'image/svg+xml', body: logo } : undefined;
}

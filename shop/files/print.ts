import type { Ask } from '../http/ask';
import type { Paper } from './paper';

/** The writers are heavy, and many a shop never prints: each is loaded for its first file. */
const KINDS = {
  pdf: {
    write: async (paper: Paper) => (await import('./pdf')).pdf(paper),
    type: 'application/pdf',
  },
  xlsx: {
    write: async (paper: Paper) => (await import('./xlsx')).xlsx(paper),
    type: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  },
};

/** Writes a file, as "S-118" or "daily sales", and answers where it is. Who fetches it waits for it. */
export function print(
  { shop, address }: Pick<Ask, 'shop' | 'address'>,
  kind: keyof typeof KINDS,
  name: string,
  paper: Paper,
): { file_full_http_path: string } {
  const { write, type } = KINDS[kind];
  // The name has nothing that a browser or a phone would have to escape.
  const file = `${name.replace(/[^\w-]+/g, '-')}.${kind}`;
  const body = write(paper);
  // A file that nobody fetches must not end the shop by failing.
  body.catch((error: unknown) => {
    console.error(`${file} could not be written.`, error);
  });
  shop.files.set(file, { type, body });
  return { file_full_http_path: `${address}/files/${file}` };
}

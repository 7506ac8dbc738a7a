import type { Ask } from '../http/ask';
import type { Paper } from './paper';
import { pdf } from './pdf';
import { xlsx } from './xlsx';

const KINDS = {
  pdf: { write: pdf, type: 'application/pdf' },
  xlsx: {
    write: xlsx,
    type: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  },
};

/** Writes a file, as "S-118" or "daily sales", and answers where it is. */
export function print(
  { shop, address }: Pick<Ask, 'shop' | 'address'>,
  kind: keyof typeof KINDS,
  name: string,
  paper: Paper,
): { file_full_http_path: string } {
  const { write, type } = KINDS[kind];
  // Nothing that a browser or a phone would have to escape.
  const file = `${name.replace(/[^\w-]+/g, '-')}.${kind}`;
  shop.files.set(file, { type, body: write(paper) });
  return { file_full_http_path: `${address}/files/${file}` };
}

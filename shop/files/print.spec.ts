import { expect, test } from '../testing';
import { print } from './print';

const paper = {
  title: 'Invoice S-118',
  facts: [['Customer', 'Zoë (Kochi) & Co.']] as [string, string][],
  columns: ['Stock No.', 'Price'],
  rows: Array.from({ length: 90 }, (_, n) => [`<J${n}>`, 1200.5 * n]),
};

test('files are there as soon as they are written, and no others', async ({ running }) => {
  const ask = { shop: running.shop, address: `${running.address}/api` };
  const pdf = print(ask, 'pdf', 'S-118 ../50%', paper).file_full_http_path;
  expect(pdf).toBe(`${running.address}/api/files/S-118-50-.pdf`);
  const file = await (await fetch(pdf)).text();
  const start = Number(/startxref\n(\d+)/.exec(file)?.[1]);
  // Three pages, and every object where the table of contents says.
  const offsets = [...file.slice(start).matchAll(/(\d{10}) 00000 n/g)].map(([, at]) => Number(at));
  expect(offsets).toHaveLength(10);
  offsets.forEach((at, n) => {
    expect(file.slice(at).startsWith(`${n + 1} 0 obj`)).toBe(true);
  });

  const xlsx = print(ask, 'xlsx', 'daily sales', paper).file_full_http_path;
  const sheet = await (await fetch(xlsx)).text();
  expect(sheet).toContain('<t>&lt;J2&gt;</t></is></c><c><v>2401</v></c>');
  expect((await fetch(`${running.address}/api/files/other.pdf`)).status).toBe(404);
});

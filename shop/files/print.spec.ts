/*
 * Prints papers through a running shop, fetches each file from the address that `print` answers,
 * and checks what a reader finds in it. One sample paper serves as the base, and a test that needs
 * other rows or columns spreads it and replaces just those. Its figures depend on each other: the
 * 90 prices add up to 1200.5 * 4005 = 4808002.5, the amount in the summary, so the two must change
 * together.
 */
import type { RunningShop } from '../server';
import { expect, test } from '../testing';
import type { Paper } from './paper';
import { print } from './print';
import { readPdf, readXlsx } from './read';

const paper: Paper = {
  title: 'Invoice S-118',
  facts: [['Customer', 'Zoë’s 山田 & Co.']],
  summary: { columns: ['Items', 'Amount'], rows: [[90, 4808002.5]] },
  columns: ['Stock No.', 'Remarks', 'Price'],
  rows: Array.from({ length: 90 }, (_, n) => [
    `<J${n}>`,
    n === 2 ? '=1+1 ₹ €\u0007' : '',
    1200.5 * n,
  ]),
  totals: [['Due', 1500]],
};

/**
 * The name is awkward on purpose: each run of characters other than letters, digits, "_" and "-"
 * becomes one "-", which gives "S-118-50-". `print` answers before the file is written, so it is
 * the fetch that waits.
 */
const printed = ({ shop, address }: RunningShop, kind: 'pdf' | 'xlsx', what = paper) =>
  print({ shop, address: `${address}/api` }, kind, 'S-118 ../50%', what).file_full_http_path;

test('a PDF has every letter, and headings and a number on every page', async ({ running }) => {
  const address = printed(running, 'pdf');
  expect(address).toBe(`${running.address}/api/files/S-118-50-.pdf`);
  const pages = await readPdf(address);
  expect(pages).toHaveLength(3);
  pages.forEach((page, n) => {
    expect(page).toContain('Stock No. Remarks Price');
    expect(page).toContain(`Page ${n + 1} of 3`);
  });
  expect(pages[0]).toContain('Zoë’s 山田 & Co.');
  expect(pages[0]).toContain('90 48,08,002.50');
  expect(pages[0]).toContain('<J2> =1+1 ₹ € 2,401.00');
  // The totals have to follow the last row directly, on the same page. Thousands are grouped the
  // Indian way, so 1200.5 * 89 reads 1,06,844.50.
  expect(pages[2]).toContain('<J89> 1,06,844.50\nDue 1,500.00');
});

test('an endless word pushes no column off the page', async ({ running }) => {
  const rows = [['J1', 'W'.repeat(500), 77.25]];
  const [page = ''] = await readPdf(printed(running, 'pdf', { ...paper, rows }));
  expect(page).toContain('77.25');
  expect(page.match(/W/g)).toHaveLength(500);
});

test('a heading of one word is not broken, however short the figures below it', async ({
  running,
}) => {
  // Long texts leave the other columns no more than they need.
  const texts = ['Given', 'Made', 'Seen', 'Said', 'Remarks'];
  // A text column of 30 letters or more needs 30 * 5.2 + 8 = 164 points. Five of them need 820,
  // more than the 762 of a page lying across, so they share what "Amount" leaves.
  const columns = [...texts, 'Amount'];
  const rows = [[...texts.map(() => 'Strung by hand, '.repeat(9)), 1]];
  const [page] = await readPdf(printed(running, 'pdf', { ...paper, columns, rows }));
  expect(page).toContain('Remarks Amount\n');
});

test('a workbook has real numbers, and texts that stay texts', async ({ running }) => {
  const { summary, details } = await readXlsx(printed(running, 'xlsx'));
  expect(summary).toContainEqual(['Customer', 'Zoë’s 山田 & Co.']);
  expect(summary).toContainEqual([90, 4808002.5]);
  expect(summary).toContainEqual(['Due', 1500]);
  // The headings and 90 rows make 91, so the row with n = 2 is found at index 3.
  expect(details).toHaveLength(91);
  expect(details[0]).toEqual(paper.columns);
  expect(details[3]).toEqual(['<J2>', '=1+1 ₹ €', 2401]);
});

test('the days in a workbook are real ones, where there is such a day', async ({ running }) => {
  const rows = [['2024-02-29', '2023-02-29', 1]];
  const { details } = await readXlsx(printed(running, 'xlsx', { ...paper, rows }));
  expect(details[1]).toEqual([new Date('2024-02-29'), '2023-02-29', 1]);
});

test('a file that is not written, or could not be, is not there', async ({ running }) => {
  const body = Promise.reject(new Error('No ink.'));
  // Without a handler the rejection would count as unhandled and could end the run before the file
  // is asked for.
  body.catch(() => undefined);
  running.shop.files.set('failed.pdf', { type: 'application/pdf', body });
  expect((await fetch(`${running.address}/api/files/failed.pdf`)).status).toBe(404);
  expect((await fetch(`${running.address}/api/files/other.pdf`)).status).toBe(404);
});

/*
 * Lays a paper out as an A4 PDF and resolves to its bytes. The needs of the long table's columns
 * are summed first, and that sum decides whether the page stands upright or lies across; the same
 * room then sets the column widths of both the summary and the long table. Texts from the paper
 * pass through `runs`, which picks a font for each part, so a new cell must do the same or its
 * Japanese would be set in the Latin font. Fonts and access rules are set once, when the module
 * loads.
 */
import { createRequire } from 'node:module';
import pdfmake from 'pdfmake';
import type { Content, ContentTable, CustomTableLayout, TableCell } from 'pdfmake/interfaces';
import { COMPANY } from '../model/company';
import { columnsOf, JAPANESE, written, type Column } from './columns';
import { TOTAL, type Paper, type Table } from './paper';

/**
 * An ES module has no `require` of its own, so one is made here to find the font files inside the
 * installed packages, wherever these lie.
 */
const installed = createRequire(import.meta.url).resolve;
const LATIN = {
  normal: installed('dejavu-fonts-ttf/ttf/DejaVuSansCondensed.ttf'),
  bold: installed('dejavu-fonts-ttf/ttf/DejaVuSansCondensed-Bold.ttf'),
};
const NOTO = installed('@fontsource/noto-sans-jp/files/noto-sans-jp-japanese-400-normal.woff');

// Two fonts, since neither has both the currency signs and Japanese.
pdfmake.setFonts({ latin: LATIN, japanese: { normal: NOTO, bold: NOTO } });
pdfmake.setUrlAccessPolicy(() => false);
// A font added above must be listed here as well, since a path is let through only if it equals
// one of these three.
pdfmake.setLocalAccessPolicy(path => [LATIN.normal, LATIN.bold, NOTO].includes(path));

const [INK, GREY, LINE, GROUND] = ['#171f2b', '#66727f', '#d9e0e6', '#f1f4f7'];
const MARGIN = 40;
/** Lengths in points: the room between the margins, a cell's padding, a letter or digit in bold. */
const [UPRIGHT, ACROSS, PADDING, LETTER] = [595 - 2 * MARGIN, 842 - 2 * MARGIN, 8, 5.2];

const RULED: CustomTableLayout = {
  hLineWidth: line => (line === 0 ? 0 : 0.5),
  hLineColor: () => LINE,
  vLineWidth: () => 0,
  fillColor: row => (row === 0 ? GROUND : null),
  paddingTop: () => 4,
  paddingBottom: () => 4,
};

/** A4 pages, each with the table's headings and its number. */
export function pdf(paper: Paper): Promise<Buffer> {
  const { title, facts, summary, totals = [] } = paper;
  const columns = columnsOf(paper);
  // The long table alone decides, and a summary takes the room that results. A need of 600 points
  // is over the 515 upright, so the page turns and gives 762.
  const room = needed(columns) > UPRIGHT ? ACROSS : UPRIGHT;
  const { company_title, address, zip, phone, tin } = COMPANY;
  const sender = `${address} ${zip}\n${phone} · TIN ${tin}`;
  const content: Content[] = [
    {
      columns: [
        { text: runs(title), fontSize: 17, bold: true },
        {
          text: [{ text: `${company_title}\n`, bold: true, color: INK }, sender],
          width: 'auto',
          alignment: 'right',
          color: GREY,
        },
      ],
    },
    pairs(
      facts.map(([label, value]) => [label, { text: runs(value) }]),
      [80, '*'],
    ),
    summary ? table(summary, columnsOf(summary), room) : [],
    table(paper, columns, room),
    pairs(
      totals.map(([label, value]) => [label, { text: written(value, 2), bold: true }]),
      ['*', 90],
      'right',
    ),
  ];
  return pdfmake
    .createPdf({
      info: { title, author: company_title },
      pageSize: 'A4',
      pageOrientation: room === ACROSS ? 'landscape' : 'portrait',
      pageMargins: [MARGIN, MARGIN, MARGIN, 50],
      defaultStyle: { font: 'latin', fontSize: 8.5, color: INK },
      content,
      footer: (page, pages) => ({
        columns: [
          { text: runs(`${company_title} · ${title}`) },
          { text: `Page ${page} of ${pages}`, width: 'auto' },
        ],
        margin: [MARGIN, 16],
        color: GREY,
      }),
    })
    .getBuffer();
}

const wraps = ({ length, decimals }: Column) => length > 12 && decimals === undefined;
/** Headings have wider letters than figures: "Amount" needs the room of seven. */
const need = ({ length, heading }: Column) =>
  Math.max(Math.min(length, 30), Math.min(heading.length + 1, 12)) * LETTER + PADDING;
const needed = (columns: Column[]) => columns.reduce((sum, column) => sum + need(column), 0);

/** Columns share the room by their needs. Where it is short, long texts give way and wrap. */
function widthsOf(columns: Column[], room: number): (number | '*')[] {
  const scale = room / needed(columns);
  // A width leaves out the padding, which pdfmake adds to it. Needs of 60 and 40 in a room of 515
  // give a scale of 5.15, so widths of 301 and 198; with 8 of padding each they fill the 515.
  return columns.map(column =>
    scale < 1 && wraps(column) ? '*' : need(column) * Math.max(scale, 1) - PADDING,
  );
}

function table({ rows }: Table, columns: Column[], room: number): ContentTable {
  const side = ({ decimals }: Column) => (decimals === undefined ? 'left' : 'right');
  const headings = columns.map((column): TableCell => ({
    text: runs(column.heading),
    alignment: side(column),
    bold: true,
    color: GREY,
  }));
  // A row shorter than the columns is filled up with empty cells, because pdfmake wants as many in
  // each row as there are columns.
  const body = rows.map(row =>
    columns.map((column, n): TableCell => ({
      text: runs(written(row[n] ?? '', column.decimals)),
      alignment: side(column),
      noWrap: !wraps(column),
      bold: row.includes(TOTAL),
    })),
  );
  return {
    table: {
      headerRows: 1,
      dontBreakRows: true,
      widths: widthsOf(columns, room),
      body: [headings, ...body],
    },
    layout: RULED,
    marginTop: 14,
  };
}

function pairs(
  rows: [label: string, value: TableCell][],
  widths: (number | '*')[],
  alignment?: 'right',
): Content {
  const body = rows.map(([label, value]) => [{ text: runs(label), color: GREY }, value]);
  return body.length === 0
    ? []
    : {
        table: { widths, body },
        layout: 'noBorders',
        alignment,
        unbreakable: true,
        margin: [0, 10, 4, 0],
      };
}

/** A text with each part in the font that has its letters. An endless word may break, or it would widen the page. */
function runs(text: string): Content[] {
  // Splitting by a pattern with one capturing group puts the matches at the odd places, so this
  // relies on JAPANESE having exactly one. A word of 25 letters gets an invisible break after the
  // 20th, while one of 24 stays whole.
  return text
    .replace(/[^\P{Cc}\n]/gu, ' ')
    .split(JAPANESE)
    .map((run, n) =>
      n % 2 === 1 ? { text: run, font: 'japanese' } : run.replace(/\S{20}(?=\S{5})/gu, '$&\u200b'),
    );
}

import type { Blob } from 'node:buffer';
import type { Stream } from 'node:stream';
import writeExcelFile, { type CellObject, type Feature, type Row } from 'write-excel-file/node';
import { COMPANY } from '../model/company';
import { columnsOf } from './columns';
import { TOTAL, type Paper, type Table } from './paper';

/** Widths in letters. */
const [WIDEST, FRONT_COLUMN] = [60, 18];
/** The height of a line, in points. */
const LINE_HEIGHT = 15;
const DAY = /^\d{4}-\d\d-\d\d$/;
const BOLD = { fontWeight: 'bold' } as const;

/** Two sheets: what the paper is and adds up to, and its long table alone, to sort and to reckon with. */
export function xlsx(paper: Paper): Promise<Buffer> {
  const { title, facts, summary, totals = [] } = paper;
  const front: Row[] = [
    [{ value: title, fontSize: 14, ...BOLD }],
    [COMPANY.company_title],
    [],
    ...facts.map(factRow),
    [],
    ...(summary ? [...tableRows(summary), []] : []),
    ...totals.map(([label, value]) => [{ value: label, ...BOLD }, cell(value, 2)]),
  ];
  return writeExcelFile(
    [
      {
        sheet: 'Summary',
        data: front,
        columns: widths(summary ?? { columns: ['', '', '', ''], rows: [] }, FRONT_COLUMN),
        orientation: 'landscape',
      },
      {
        sheet: 'Details',
        data: tableRows(paper),
        columns: widths(paper, 8),
        stickyRowsCount: 1,
        orientation: 'landscape',
      },
    ],
    { fontFamily: 'Arial', fontSize: 10, features: [PRINTABLE] },
  ).toBuffer();
}

/** The settings for print: a sheet is one page wide, and every page has the headings. */
const PRINTABLE: Feature<Stream | Buffer | Blob> = {
  files: {
    transform: {
      'xl/worksheets/sheet{id}.xml': {
        transform: xml =>
          xml
            .replace(/<worksheet [^>]*>/, '$&<sheetPr><pageSetUpPr fitToPage="1"/></sheetPr>')
            .replace('<pageSetup ', '$&fitToWidth="1" fitToHeight="0" '),
      },
      'xl/workbook.xml': {
        transform: xml =>
          xml.replace(
            '<definedNames/>',
            () =>
              '<definedNames><definedName name="_xlnm.Print_Titles" localSheetId="1">' +
              'Details!$1:$1</definedName></definedNames>',
          ),
      },
    },
  },
};

const widths = (table: Table, least: number) =>
  columnsOf(table).map(({ heading, length }) => ({
    width: Math.min(Math.max(heading.length + 3, length + 3, least), WIDEST),
  }));

/** Numbers and days become real ones. A text stays a text, and never becomes a formula. */
function cell(value: string | number, decimals = 0): CellObject {
  if (typeof value === 'number') {
    return {
      value,
      type: Number,
      format: decimals > 0 ? `#,##0.${'0'.repeat(decimals)}` : '#,##0',
    };
  }
  const day = new Date(DAY.test(value) ? value : NaN);
  // A remark may look like a day that there isn't.
  return day.toJSON() === `${value}T00:00:00.000Z`
    ? { value: day, type: Date, format: 'yyyy-mm-dd' }
    : { value, type: String };
}

/** A remark wraps over three columns. Joined cells don't grow by themselves, so its lines are counted. */
function factRow([label, value]: Paper['facts'][number]): Row {
  const lines = value
    .split('\n')
    .reduce((sum, line) => sum + Math.max(Math.ceil(line.length / (3 * FRONT_COLUMN)), 1), 0);
  const look = { align: 'left', alignVertical: 'top', height: lines * LINE_HEIGHT } as const;
  return [
    { value: label, ...look, ...BOLD },
    { ...cell(value), ...look, columnSpan: 3, wrap: true },
    null,
    null,
  ];
}

function tableRows(table: Table): Row[] {
  const columns = columnsOf(table);
  // A text keeps its distance from the numbers before it.
  const sides = columns.map(({ decimals }, n): CellObject =>
    decimals === undefined
      ? { align: 'left', indent: columns[n - 1]?.decimals === undefined ? 0 : 1 }
      : { align: 'right' },
  );
  return [
    columns.map(({ heading }, n) => ({
      value: heading,
      ...sides[n],
      backgroundColor: '#f1f4f7',
      ...BOLD,
    })),
    ...table.rows.map((row): Row =>
      columns.map(({ decimals, length }, n) => ({
        ...cell(row[n] ?? '', decimals),
        ...sides[n],
        wrap: length + 3 > WIDEST,
        ...(row.includes(TOTAL) && BOLD),
      })),
    ),
  ];
}

import writeExcelFile, { type Row } from 'write-excel-file/node';
import { COMPANY } from '../model/company';
import { columnsOf } from './columns';
import type { Paper, Table } from './paper';

const WIDEST = 60;

/** Two sheets: what the paper is and adds up to, and its rows alone, ready to be sorted and summed. */
export function xlsx(paper: Paper): Promise<Buffer> {
  const { title, facts, summary, totals = [] } = paper;
  const label = (value: string) => ({ value, fontWeight: 'bold' as const });
  const front: Row[] = [
    [{ ...label(title), fontSize: 14 }],
    [COMPANY.company_title],
    [],
    ...facts.map(([name, value]) => [label(name), value]),
    [],
    ...(summary ? [...sheetRows(summary), []] : []),
    ...totals.map(([name, value]) => [label(name), { value, format: formatOf(2) }]),
  ];
  return writeExcelFile([
    {
      sheet: 'Summary',
      data: front,
      columns: widths(summary ?? { columns: ['', ''], rows: [] }, 18),
    },
    {
      sheet: 'Details',
      data: sheetRows(paper),
      columns: widths(paper, 8),
      stickyRowsCount: 1,
      orientation: 'landscape',
    },
  ]).toBuffer();
}

const formatOf = (decimals: number) => (decimals > 0 ? `#,##0.${'0'.repeat(decimals)}` : '#,##0');

const widths = (table: Table, least: number) =>
  columnsOf(table).map(({ heading, length }) => ({
    width: Math.min(Math.max(heading.length + 3, length + 3, least), WIDEST),
  }));

/** A text is a text, whatever it begins with: no cell becomes a formula. */
function sheetRows(table: Table): Row[] {
  const columns = columnsOf(table);
  const side = (decimals?: number) => (decimals === undefined ? 'left' : 'right');
  return [
    columns.map(({ heading, decimals }) => ({
      value: heading,
      align: side(decimals),
      fontWeight: 'bold',
      backgroundColor: '#f1f4f7',
    })),
    ...table.rows.map((row): Row =>
      columns.map(({ decimals, length }, n) => {
        const value = row[n] ?? '';
        return typeof value === 'number'
          ? { value, type: Number, format: formatOf(decimals ?? 0) }
          : { value, type: String, align: side(decimals), wrap: length + 3 > WIDEST };
      }),
    ),
  ];
}

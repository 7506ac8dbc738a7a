import { COMPANY } from '../model/company';
import type { Paper } from './paper';

/** A4, in points. */
const [WIDTH, HEIGHT, MARGIN, LINE] = [595, 842, 48, 18];
const GREY = '0.45 0.5 0.55 rg';
const BLACK = '0.09 0.12 0.17 rg';

/** A printed list, on as many pages as it needs. */
export function pdf({ title, facts, columns, rows, totals = [] }: Paper): Buffer {
  const edges = columnEdges([columns, ...rows.map(row => row.map(written))]);
  const head = columns.map((name, n) => {
    const isNumber = typeof rows[0]?.[n] === 'number';
    return text(name, edges[n] ?? 0, isNumber ? edges[n + 1] : undefined, `/B 8 Tf ${GREY}`);
  });
  const lines = [
    [text(COMPANY.company_title, MARGIN, undefined, `/B 9 Tf ${GREY}`)],
    [text(title, MARGIN, undefined, `/B 17 Tf ${BLACK}`)],
    [],
    ...facts.map(([label, value]) => [
      text(label, MARGIN, undefined, `/R 9 Tf ${GREY}`),
      text(value, MARGIN + 110, undefined, `/R 9 Tf ${BLACK}`),
    ]),
    [],
    [...head, `0.85 0.88 0.9 RG ${MARGIN} -5 m ${WIDTH - MARGIN} -5 l S`],
    ...rows.map(row =>
      row.map((value, n) => {
        const end = typeof value === 'number' ? edges[n + 1] : undefined;
        return text(written(value), edges[n] ?? 0, end, `/R 9 Tf ${BLACK}`);
      }),
    ),
    [],
    ...totals.map(([label, value]) => [
      text(label, WIDTH - MARGIN - 220, undefined, `/R 9 Tf ${GREY}`),
      text(written(value), 0, WIDTH - MARGIN, `/B 10 Tf ${BLACK}`),
    ]),
  ];
  const perPage = Math.floor((HEIGHT - 2 * MARGIN) / LINE);
  const pages: string[] = [];
  for (let start = 0; start < lines.length; start += perPage) {
    const drawn = lines.slice(start, start + perPage).map((line, n) => {
      const y = HEIGHT - MARGIN - LINE * (n + 0.7);
      return `q 1 0 0 1 0 ${y.toFixed(1)} cm ${line.join(' ')} Q`;
    });
    pages.push(drawn.join('\n'));
  }
  return assembled(pages);
}

const written = (value: string | number) =>
  typeof value === 'number'
    ? value.toLocaleString('en-IN', {
        minimumFractionDigits: Number.isInteger(value) ? 0 : 2,
        maximumFractionDigits: 3,
      })
    : value;

/** A column is as wide as its longest text asks for, its share of the page. */
function columnEdges(rows: string[][]): number[] {
  const longest = (rows[0] ?? []).map((_, n) =>
    Math.max(...rows.map(row => Math.min(row[n]?.length ?? 0, 34)), 4),
  );
  const share = (WIDTH - 2 * MARGIN) / longest.reduce((sum, length) => sum + length, 0);
  const edges = [MARGIN];
  for (const length of longest) {
    edges.push((edges.at(-1) ?? 0) + length * share);
  }
  return edges;
}

/** From `x` on or, with an `end`, up to there: the widths fit digits, and texts nearly. */
function text(value: string, x: number, end: number | undefined, style: string): string {
  const size = Number(/ (\d+) Tf/.exec(style)?.[1]);
  const wide = value.replace(/[^\w-]/g, '').length;
  const width = 0.556 * wide + 0.278 * (value.length - wide);
  const place = end === undefined ? x : end - 4 - width * size;
  const escaped = value.replace(/[\\()]/g, '\\$&').replace(/[^\x20-\xff]/g, '?');
  return `BT ${style} ${place.toFixed(1)} 0 Td (${escaped}) Tj ET`;
}

function assembled(pages: string[]): Buffer {
  const font = (name: string) =>
    `<</Type/Font/Subtype/Type1/BaseFont/${name}/Encoding/WinAnsiEncoding>>`;
  const kids = pages.map((_, n) => `${5 + 2 * n} 0 R`).join(' ');
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    `<</Type/Pages/Count ${pages.length}/Kids[${kids}]/MediaBox[0 0 ${WIDTH} ${HEIGHT}]/Resources<</Font<</R 3 0 R/B 4 0 R>>>>>>`,
    font('Helvetica'),
    font('Helvetica-Bold'),
    ...pages.flatMap((page, n) => [
      `<</Type/Page/Parent 2 0 R/Contents ${6 + 2 * n} 0 R>>`,
      `<</Length ${page.length}>>stream\n${page}\nendstream`,
    ]),
  ];
  let file = '%PDF-1.4\n';
  const offsets = objects.map((object, n) => {
    const offset = file.length;
    file += `${n + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join('')}`;
  const trailer = `trailer\n<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${file.length}`;
  return Buffer.from(`${file}${table}${trailer}\n%%EOF\n`, 'latin1');
}

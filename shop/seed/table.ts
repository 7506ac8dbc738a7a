/** Reads a table that is written as text, a row in a line, with the names of its columns. */
export function table<C extends string>(columns: C[], text: string): Record<C, string>[] {
  return text
    .trim()
    .split('\n')
    .map(line => {
      const cells = line.split('|').map(cell => cell.trim());
      return Object.fromEntries(columns.map((name, i) => [name, cells[i] ?? ''])) as Record<
        C,
        string
      >;
    });
}

/**
 * Some rows, in the order in which the goods came in: the first of the table last. When the table
 * is too short it begins again; `round` counts how often.
 */
export function arrivals<R>(rows: R[], count: number): { row: R; round: number }[] {
  return Array.from({ length: Math.ceil(count / rows.length) }, (_, round) =>
    rows.map(row => ({ row, round })),
  )
    .flat()
    .slice(0, count)
    .reverse();
}

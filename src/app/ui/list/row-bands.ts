/** A line of a list as it was last laid out: one row, or a few cards side by side. */
export interface Line {
  rows: number;
  height: number;
}

/** The rows from `from` to before `to`, and how high those before and after them are together. */
export interface Stretch {
  from: number;
  to: number;
  before: number;
  after: number;
}

/** Groups rows by where they begin. The last line ends at `bottom`, without the gap below it. */
export function linesOf(tops: readonly number[], bottom: number): Line[] {
  const begins = [...new Set(tops)];
  return begins.map((begin, index) => ({
    rows: tops.filter(top => top === begin).length,
    height: (begins[index + 1] ?? bottom) - begin,
  }));
}

/** The lines that reach between the two heights; rows that were never laid out belong to the end. */
export function stretchBetween(lines: readonly Line[], top: number, bottom: number): Stretch {
  const stretch = { from: 0, to: 0, before: 0, after: 0 };
  let end = 0;
  for (const { rows, height } of lines) {
    end += height;
    if (end <= top) {
      stretch.from += rows;
      stretch.before = end;
    }
    if (end - height < bottom) {
      stretch.to += rows;
    } else {
      stretch.after += height;
    }
  }
  return stretch.after > 0 ? stretch : { ...stretch, to: Infinity };
}

/** Puts the lines as they are laid out now in the place of those that held the same rows. */
export function updated(lines: readonly Line[], from: number, now: readonly Line[]): Line[] {
  const to = now.reduce((rows, line) => rows + line.rows, from);
  let begin = 0;
  const others = lines.map(line => {
    begin += line.rows;
    return { line, begin: begin - line.rows };
  });
  return [
    ...others.filter(other => other.begin < from).map(({ line }) => line),
    ...now,
    ...others.filter(other => other.begin >= to).map(({ line }) => line),
  ];
}

/** A band of a list as it was last laid out: one row, or a few cards side by side. */
export interface Band {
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

/** Groups rows by where they begin. The last band ends at `bottom`, without the gap below it. */
export function bandsOf(tops: readonly number[], bottom: number): Band[] {
  const begins = [...new Set(tops)];
  return begins.map((begin, index) => ({
    rows: tops.filter(top => top === begin).length,
    height: (begins[index + 1] ?? bottom) - begin,
  }));
}

/** The bands that reach between the two heights; rows that were never laid out belong to the end. */
export function stretchBetween(bands: readonly Band[], top: number, bottom: number): Stretch {
  const stretch = { from: 0, to: 0, before: 0, after: 0 };
  let end = 0;
  for (const { rows, height } of bands) {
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

/** Puts the bands as they are laid out now in the place of those that held the same rows. */
export function updated(bands: readonly Band[], from: number, now: readonly Band[]): Band[] {
  const to = now.reduce((rows, band) => rows + band.rows, from);
  let begin = 0;
  const others = bands.map(band => {
    begin += band.rows;
    return { band, begin: begin - band.rows };
  });
  return [
    ...others.filter(other => other.begin < from).map(({ band }) => band),
    ...now,
    ...others.filter(other => other.begin >= to).map(({ band }) => band),
  ];
}

/** The bands of `rows` rows of which only the first are laid out: the others count as like them. */
export function guessed(first: readonly Band[], rows: number): Band[] {
  const whole = first.length > 1 ? first.slice(0, -1) : first; // The last band lacks its gap.
  const sum = (key: keyof Band): number => whole.reduce((total, band) => total + band[key], 0);
  const like = { rows: whole[0]?.rows ?? 1, height: sum('height') / whole.length };
  const length = Math.ceil((rows - sum('rows')) / like.rows);
  return [...whole, ...Array.from({ length }, () => like)];
}

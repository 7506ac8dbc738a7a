import type { Category, Figure } from '../../api/records';
import type { TextKey } from '../../core/texts';
import { convertObjectToArray } from '../../core/values/records';

/** The lines of a document, summed up by category. */
export interface CategoryTable {
  heading: TextKey;
  /** The columns after the category's name. */
  columns: TextKey[];
  rows: { name: string; figures: Figure[] }[];
  total?: Figure[];
}

/** The lines of each category, in the order in which the categories first occur. */
export function byCategory<L extends { Category?: Category }>(
  lines: readonly L[],
): Map<string, L[]> {
  const groups = new Map<string, L[]>();
  for (const line of lines) {
    const name = (line.Category?.category_name as string | null | undefined) ?? '';
    groups.set(name, [...(groups.get(name) ?? []), line]);
  }
  return groups;
}

/** How many lines each category has. Names that are whole numbers, such as 925, come first. */
export function categoryCounter(
  lines: readonly { Category?: Category }[],
  heading: TextKey = 'CATEGORY WISE ITEM COUNT',
): CategoryTable {
  const groups = convertObjectToArray(Object.fromEntries(byCategory(lines)));
  const rows = groups.map(({ key, value }) => ({ name: key, figures: [value.length] }));
  return { heading, columns: ['Count'], rows };
}

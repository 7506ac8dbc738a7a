import type { Paper } from '../../files/paper';
import { print } from '../../files/print';
import type { Ask } from '../../http/ask';
import type { Business, Item } from '../../model/items';
import type { Masters } from '../../model/masters';
import { BASE_CURRENCY } from '../../model/money';

const FILES: Partial<Record<string, 'pdf' | 'xlsx'>> = {
  'pdf:download': 'pdf',
  'excel:download': 'xlsx',
};

export const BUSINESS_NAMES: Record<Business, string> = {
  jewellery: 'Jewellery',
  silver: 'Silver',
  gems: 'Gems',
};

/**
 * The answer when a file is asked for, and nothing for the screen. A phone replaces a file of the
 * same name, so the name is the title with all that the report is narrowed to.
 */
export function fileOf(ask: Ask, write: () => Paper): { file_full_http_path: string } | undefined {
  const kind = FILES[ask.query.text('type')];
  if (!kind) {
    return undefined;
  }
  const paper = write();
  const name = [paper.title, ...paper.facts.map(([, value]) => value)].join(' ');
  const facts: Paper['facts'] = [...paper.facts, ['Currency', BASE_CURRENCY]];
  return print(ask, kind, name, { ...paper, facts });
}

/** Named amounts and quantities. */
export type Figures<F extends string> = Record<F, number>;

/** The figures that a report has, each with its heading on paper. */
export type Headings<F extends string> = Record<F, string>;

const namesOf = <F extends string>(headings: Headings<F>) => Object.keys(headings) as F[];

/** No figure has more than three decimals: rounding after every step keeps sums exact. */
export function added<F extends string>(headings: Headings<F>, parts: Figures<F>[]): Figures<F> {
  const sum = (name: F) => parts.reduce((all, part) => Number((all + part[name]).toFixed(3)), 0);
  return Object.fromEntries(namesOf(headings).map(name => [name, sum(name)])) as Figures<F>;
}

/** The figures in the order of their headings. */
export const cells = <F extends string>(headings: Headings<F>, figures: Figures<F>) =>
  namesOf(headings).map(name => figures[name]);

/** The names by which a business tells its goods apart in its reports. */
export interface Grouping {
  by: 'category' | 'stone';
  heading: string;
  /** A group as the app reads it. */
  record: (group: Group) => object;
  /** The name under which a stock summary lists the groups. */
  listed: string;
}

export const CATEGORIES: Grouping = {
  by: 'category',
  heading: 'Category',
  record: ({ id, name }) => ({ Category: { id, category_name: name } }),
  listed: 'available_categories',
};

export const STONES: Grouping = {
  by: 'stone',
  heading: 'Stone',
  record: ({ id, name }) => ({ Stone: { id, stone: name } }),
  listed: 'available_stones',
};

export interface Group {
  id: number;
  name: string;
}

/** The groups that have something, by name. */
export function grouped<T extends { item: Item }>(
  masters: Masters,
  { by }: Grouping,
  things: T[],
): (Group & { members: T[] })[] {
  return [...masters.list(by), { id: 0, name: 'Other' }]
    .map(group => ({
      ...group,
      members: things.filter(({ item }) => (item.attributes[by] ?? 0) === group.id),
    }))
    .filter(({ members }) => members.length > 0);
}

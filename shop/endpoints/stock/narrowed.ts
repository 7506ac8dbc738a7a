import type { Ask } from '../../http/ask';
import { isFound } from '../../http/lists';
import type { Fields } from '../../http/sent';
import type { Described } from '../../model/items';
import type { Attributes, MasterName } from '../../model/masters';

/** Whether an item has the typed text in one of these texts, or as its barcode. */
export const isItemFound = (
  { barcode }: Pick<Described, 'barcode'>,
  typed: string,
  texts: (string | null | undefined)[],
): boolean => typed === barcode || isFound(typed, ...texts);

/**
 * Tells whether an item has one of the chosen metals, stones and so on, is not left out because it
 * is picked already, and is found by the typed text. The ids of a metal come as "metal_id".
 * Attributes may also stand on the certificates of an item.
 */
export function narrowed(query: Fields, masters: MasterName[], typed: string) {
  const choices = masters
    .map(master => ({ master, ids: new Set(query.ids(`${master}_id`)) }))
    .filter(({ ids }) => ids.size > 0);
  const leftOut = new Set(query.ids('not_in_ids'));
  return (
    item: Described,
    texts: (string | null | undefined)[],
    certificates: { attributes: Attributes }[] = [],
  ): boolean => {
    const { id, attributes } = item;
    const all = [attributes, ...certificates.map(certificate => certificate.attributes)];
    return (
      !leftOut.has(id) &&
      choices.every(({ master, ids }) => all.some(some => ids.has(some[master] ?? 0))) &&
      isItemFound(item, typed, texts)
    );
  };
}

const JEWELS: MasterName[] = [
  'metal',
  'metal_color',
  'metal_purity',
  'category',
  'sub_category',
  'certificate_type',
];

/** Tells the same of jewellery, silver and its designs, which are searched alike. */
export function narrowedJewels({ shop: { masters }, query }: Ask) {
  const isWanted = narrowed(query, JEWELS, query.text('universal_search'));
  return (item: Described, design_no?: string | null): boolean => {
    const { category, sub_category } = item.attributes;
    const kinds = [masters.name(category), masters.name(sub_category)];
    return isWanted(item, [item.number, design_no, ...kinds]);
  };
}

/** The top of a price scale. Reckoned from the whole list, or it would shrink with that. */
export const highest = (prices: number[]) => prices.reduce((a, b) => Math.max(a, b), 0);

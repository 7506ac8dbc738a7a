import type { Category } from '../../src/app/api/records';
import type { Attributes, Masters } from '../model/masters';

/** The categories of an item. One that it doesn't have is no part of its record. */
export function categories(
  masters: Masters,
  { category, sub_category }: Attributes,
): { Category?: Category; SubCategory?: Category } {
  const part = (id: number) => ({ id, category_name: masters.name(id) ?? '' });
  return {
    ...(category && { Category: part(category) }),
    ...(sub_category && { SubCategory: part(sub_category) }),
  };
}

/** The metal of an item. Its alias is what a salesperson calls it: "18K Gold". */
export function metalOf(masters: Masters, { metal, metal_purity }: Attributes) {
  const metal_name = masters.name(metal) ?? '';
  const purity = masters.name(metal_purity);
  return { metal_name, alias_name: purity ? `${purity} ${metal_name}` : metal_name };
}

/** The title of an item on paper: "Halo Ring". */
export function titleOf(masters: Masters, { category, sub_category }: Attributes): string {
  const [kind, name] = [masters.name(sub_category) ?? '', masters.name(category) ?? ''];
  return kind.endsWith(name) ? kind : `${kind} ${name}`.trim();
}

/** The title of a packet on paper: "Ruby, Oval, 8x6 mm". */
export function packetTitle(masters: Masters, { stone, shape, size }: Attributes): string {
  return [stone, shape, size].flatMap(id => masters.name(id) ?? []).join(', ');
}

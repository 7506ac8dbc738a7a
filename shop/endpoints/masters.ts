/*
 * Answers the selection fields with names to pick from. Most paths are generated from MASTERS, and
 * `namesOf` cuts each list down to what goods of the user's house carry. Designs and currencies
 * come from lists of their own.
 */
import type { SuggestionEntry } from '../../src/app/api/records';
import type { Ask, Endpoints } from '../http/ask';
import { pickList } from '../http/lists';
import { MASTERS, type MasterName } from '../model/masters';
import { CURRENCIES } from '../model/money';

/** What the selection fields offer. */
export const masters: Endpoints = {
  ...Object.fromEntries(
    MASTERS.map(master => [
      `GET /${master}/select2List.json`,
      ask => pickList(namesOf(ask, master), ask.query),
    ]),
  ),

  'GET /category/select2List.json': ask => {
    // One path serves both levels. It stands after the generated ones, so it wins over one with
    // the same path.
    const isSub = ask.query.text('type') === 'SubCategory';
    return pickList(namesOf(ask, isSub ? 'sub_category' : 'category'), ask.query);
  },

  'GET /design/select2List.json': ({ shop, query }) =>
    pickList(
      shop.designs.all.map(({ id, number }) => ({ id, data_element: number })).reverse(),
      query,
    ),

  'GET /currency/select2List.json': () => ({ results: CURRENCIES }),
};

/** Names that goods of this house carry: who sells silver has no gold to choose. */
function namesOf({ shop, user }: Ask, master: MasterName): SuggestionEntry[] {
  const { masters, gems, designs } = shop;
  const jewels =
    user.jewelleryType === 'silver' ? [...shop.silver.all, ...designs.all] : shop.jewellery.all;
  // Ids of the wanted master, without duplicates. Stones set in jewels count too, so a stone that
  // no loose lot has can still be chosen.
  const carried = new Set([
    ...[...jewels, ...gems.all].map(({ attributes }) => attributes[master]),
    ...gems.all.flatMap(({ certificates }) =>
      certificates.map(({ attributes }) => attributes[master]),
    ),
    ...(master === 'stone' ? jewels.flatMap(({ stones }) => stones.map(({ stone }) => stone)) : []),
  ]);
  // Going through the master list keeps its order and gives each entry once.
  return masters
    .list(master)
    .filter(({ id }) => carried.has(id))
    .map(({ id, name }) => ({ id, data_element: name }));
}

import type { Endpoints } from '../http/api';
import { pickList } from '../http/lists';
import { MASTERS, type MasterName } from '../model/masters';
import { CURRENCIES } from '../model/money';
import type { Shop } from '../model/shop';

/** What the selection fields offer. */
export const masters: Endpoints = {
  ...Object.fromEntries(
    MASTERS.map(master => [
      `GET /${master}/select2List.json`,
      ({ shop, query }) => pickList(namesOf(shop, master), query),
    ]),
  ),

  'GET /category/select2List.json': ({ shop, query }) => {
    const isSub = query.text('type') === 'SubCategory';
    return pickList(namesOf(shop, isSub ? 'sub_category' : 'category'), query);
  },

  'GET /design/select2List.json': ({ shop, query }) =>
    pickList(
      shop.designs.all.map(({ id, number }) => ({ id, data_element: number })).reverse(),
      query,
    ),

  'GET /currency/select2List.json': () => ({ results: CURRENCIES }),
};

function namesOf({ masters }: Shop, master: MasterName) {
  return masters.list(master).map(({ id, name }) => ({ id, data_element: name }));
}

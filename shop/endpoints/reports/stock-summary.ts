import { TOTAL } from '../../files/paper';
import type { Endpoints } from '../../http/ask';
import { isAny, type Place } from '../../model/goods';
import type { Item } from '../../model/items';
import type { Quantity } from '../../model/quantity';
import {
  added,
  BUSINESS_NAMES,
  cells,
  fileOf,
  grouped,
  type Figures,
  type Grouping,
  type Headings,
} from './report';

/** Where the goods are that a summary counts; lost and broken ones it leaves out. */
const PLACES = { stock: 'In stock', customer: 'On approval', sold: 'Sold' } satisfies Partial<
  Record<Place, string>
>;
type Counted = keyof typeof PLACES;
const places = Object.keys(PLACES) as Counted[];

/** What the stock summary of a business has of its own. */
export interface StockSummaryKind<I extends Item, F extends string> {
  business: I['business'];
  /** The beginning of its address. */
  at: string;
  grouping: Grouping;
  /** The app's names of the places. */
  names: Record<Counted, string>;
  headings: Headings<F>;
  /** The figures of so much of an item, at the prices on its tag. */
  figures: (item: I, quantity: Quantity) => Figures<F>;
  /** The figure that counts items: one that lies in several places is still one in the total. */
  count?: { figure: NoInfer<F>; name: string };
}

/** How much of each category or stone is in stock, on approval and sold. */
export function stockSummary<I extends Item, F extends string>(
  kind: StockSummaryKind<I, F>,
): Endpoints {
  const { business, at, grouping, names, headings, figures, count } = kind;
  interface Held {
    item: I;
    place: Counted;
    quantity: Quantity;
  }
  const sum = (held: Held[]) =>
    added(
      headings,
      held.map(({ item, quantity }) => figures(item, quantity)),
    );
  const inPlace = (held: Held[], place: Counted) => sum(held.filter(part => part.place === place));
  const counted = (held: Held[]) =>
    count && { [count.figure]: new Set(held.map(({ item }) => item)).size };
  const printed = (held: Held[], ...before: string[]) => [
    ...places.map(place => [...before, PLACES[place], ...cells(headings, inPlace(held, place))]),
    [...before, TOTAL, ...cells(headings, { ...sum(held), ...counted(held) })],
  ];

  return {
    [`GET ${at}/stockSummary.json`]: ask => {
      const { shop } = ask;
      const held = (shop[business].all as I[])
        .flatMap(item =>
          places.map(place => ({ item, place, quantity: shop.goods.at(item, place) })),
        )
        .filter(({ item, quantity }) => isAny(item, quantity));
      const groups = grouped(shop.masters, grouping, held);
      const columns = ['Where', ...Object.values<string>(headings)];
      const entry = (members: Held[]) => ({
        ...Object.fromEntries(places.map(place => [names[place], inPlace(members, place)])),
        ...(count && { [count.name]: counted(members) }),
      });
      return (
        fileOf(ask, () => ({
          title: `${BUSINESS_NAMES[business]} stock summary`,
          facts: [['Date', shop.clock.today]],
          summary: { columns, rows: printed(held) },
          columns: [grouping.heading, ...columns],
          rows: groups.flatMap(({ name, members }) => printed(members, name)),
        })) ?? {
          [grouping.listed]: groups.map(grouping.record),
          stock_summary_data: Object.fromEntries(
            groups.map(({ id, members }) => [id, entry(members)]),
          ),
        }
      );
    },
  };
}

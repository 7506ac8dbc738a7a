import { TOTAL, type Paper } from '../../files/paper';
import type { Ask, Endpoints } from '../../http/ask';
import { isAmong, isWithin, pageOf } from '../../http/lists';
import type { Item } from '../../model/items';
import { refuse } from '../../model/refusal';
import { soldGoods, type Sold } from '../../model/sold';
import { partiesOf } from '../../records/documents';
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

/** What the sales reports of a business have of their own. */
export interface SalesReportKind<I extends Item, F extends string> {
  business: I['business'];
  /** The beginning of their addresses. */
  at: string;
  grouping: Grouping;
  /** The name under which an answer tells whether there is more. */
  paging: 'paging_option' | 'paginator';
  /** The figures that a sold item adds to the summary, in the base currency. */
  headings: Headings<F>;
  figures: (sold: Sold<I>) => Figures<F>;
  /** A sold item as the app reads it, but for its group, photographs, customer and currency. */
  card: (sold: Sold<I>) => object;
  /** The headings on paper, after date, invoice, customer and group. */
  columns: string[];
  row: (sold: Sold<I>) => (string | number)[];
}

/** What a report is narrowed to. */
interface Filter {
  name: string;
  facts: Paper['facts'];
  from: string;
  to: string;
  groups?: number[];
  /** The summary of a day is one row on the screen, not one for each group. */
  isDay?: boolean;
}

/** The sales of a day, a month and a range. */
export function salesReports<I extends Item, F extends string>(
  kind: SalesReportKind<I, F>,
): Endpoints {
  const { at, grouping } = kind;
  return {
    [`GET ${at}/dailySales.json`]: ask => {
      const day = ask.query.day('date');
      refuse(!day && 'Please choose a date.');
      const facts: Paper['facts'] = [['Date', day]];
      return report(ask, kind, { name: 'daily', facts, from: day, to: day, isDay: true });
    },

    [`GET ${at}/monthlySales.json`]: ask => {
      const month = ask.query.text('month');
      refuse(!/^\d{4}-(0[1-9]|1[0-2])$/.test(month) && `month: "${month}" is not a month.`);
      const [from, to] = [`${month}-01`, `${month}-31`];
      return report(ask, kind, { name: 'monthly', facts: [['Month', month]], from, to });
    },

    [`GET ${at}/${grouping.by}WiseSales.json`]: ask => {
      const { shop, query } = ask;
      const [from, to] = [query.day('start_date'), query.day('end_date')];
      const groups = query.ids(`${grouping.by}_id`);
      const period = [from && `from ${from}`, to && `until ${to}`].filter(Boolean).join(' ');
      const facts: Paper['facts'] = [
        ['Period', period || 'all time'],
        [grouping.heading, groups.map(id => shop.masters.name(id) ?? 'Other').join(', ') || 'All'],
      ];
      return report(ask, kind, { name: `${grouping.by}-wise`, facts, from, to, groups });
    },
  };
}

function report<I extends Item, F extends string>(
  ask: Ask,
  kind: SalesReportKind<I, F>,
  { name, facts, from, to, groups = [], isDay }: Filter,
): object {
  const { shop, query, address } = ask;
  const { business, grouping, headings } = kind;
  const groupOf = ({ item }: Sold<I>) => {
    const id = item.attributes[grouping.by] ?? 0;
    return { id, name: shop.masters.name(id) ?? 'Other' };
  };
  const sum = (sold: Sold<I>[]) => added(headings, sold.map(kind.figures));
  const inPeriod = soldGoods<I>(shop, business).filter(({ sale }) => isWithin(sale.date, from, to));
  const chosen = inPeriod.filter(sold => isAmong(groups, groupOf(sold).id));

  const file = fileOf(ask, () => ({
    title: `${BUSINESS_NAMES[business]} ${name} sales`,
    facts,
    summary: {
      columns: [grouping.heading, ...Object.values<string>(headings)],
      rows: [...grouped(shop.masters, grouping, chosen), { name: TOTAL, members: chosen }].map(
        group => [group.name, ...cells(headings, sum(group.members))],
      ),
    },
    columns: ['Date', 'Invoice', 'Customer', grouping.heading, ...kind.columns],
    rows: chosen.map(sold => {
      const { date, number, customer } = sold.sale;
      return [date, number, customer.customer_name, groupOf(sold).name, ...kind.row(sold)];
    }),
  }));
  if (file) {
    return file;
  }

  // Every group is listed, whichever is chosen: the app offers these to choose from.
  const byGroup = grouped(shop.masters, grouping, inPeriod).map(group => ({
    ...grouping.record(group),
    0: sum(group.members),
  }));
  const { rows, paging } = pageOf(chosen, query);
  return {
    summary_report: isDay && chosen.length > 0 ? [sum(chosen)] : byGroup,
    sales_items: rows.map(sold => ({
      ...kind.card(sold),
      ...grouping.record(groupOf(sold)),
      ...partiesOf(sold.sale),
      image_thumbs: shop.gallery.images(sold.item.gallery, address),
    })),
    [kind.paging]: paging,
  };
}

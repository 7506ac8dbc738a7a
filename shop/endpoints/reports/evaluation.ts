/*
 * Reports for each packet of gems what it cost, where its stones are now and how much of the cost
 * has come back. The packets asked for are filtered first, and `evaluated` joins them with their
 * sales and quantities. The result goes either to `record`, one page at a time for the screen, or
 * to `paper`, which puts all packets in a file. Both take their figures from the same `Evaluated`,
 * so they cannot disagree on what was earned.
 */
import type { GemsAnswers } from '../../../src/app/api/gems/answers';
import type { GemsEvaluationRow } from '../../../src/app/api/gems/records';
import type { Paper } from '../../files/paper';
import type { Ask, Endpoints } from '../../http/ask';
import { isAmong, isFound, pageOf } from '../../http/lists';
import type { GemsItem } from '../../model/items';
import { money } from '../../model/money';
import { plus, type Quantity } from '../../model/quantity';
import type { Shop } from '../../model/shop';
import { inBase, soldGoods } from '../../model/sold';
import { packetTitle } from '../../records/attributes';
import { gemsRecord } from '../../records/gems';
import { fileOf } from './report';

/**
 * A packet with what has become of it, and what that has brought in the base currency. Stones that
 * are set in jewellery count as sold to it, at their cost.
 */
interface Evaluated extends Record<'left' | 'lent' | 'sold', Quantity> {
  item: GemsItem;
  earned: number;
}

/** How much of each packet's cost its sales have covered. */
export const gemsEvaluation: Endpoints = {
  'GET /gems_stock/stockEvaluation.json': (ask): GemsAnswers['getStockEvaluationReport'] => {
    const { shop, query } = ask;
    // No stones chosen means all of them, as the file says in its facts. A packet without a stone
    // is compared as id 0.
    const [stones, typed] = [query.ids('stone_id'), query.text('universal_search')];
    const packets = evaluated(
      shop,
      shop.gems.all
        .filter(({ attributes }) => isAmong(stones, attributes.stone ?? 0))
        .filter(({ number, stock }) => isFound(typed, number, stock.lot_no)),
    );
    const { rows, paging } = pageOf(packets, query);
    return (
      fileOf(ask, () => paper(shop, packets, stones, typed)) ?? {
        gems_stocks_data: rows.map(packet => record(ask, packet)),
        paginator: paging,
      }
    );
  },
};

/**
 * The sales are gone through once and summed by packet, so the work does not grow with packets
 * times sales. A packet sold in several parts has one sum, rounded after each part.
 */
function evaluated(shop: Shop, items: GemsItem[]): Evaluated[] {
  const earnings = new Map<number, number>();
  for (const sold of soldGoods<GemsItem>(shop, 'gems')) {
    const { id } = sold.item;
    earnings.set(id, money((earnings.get(id) ?? 0) + inBase(sold)));
  }
  return items.map(item => {
    // Stones set in jewellery bring in their share of the cost by weight: of a packet of 10 ct
    // that cost 1,000, 2 ct set add 200 to what was earned. The same quantity is added to `sold`,
    // so weight and money stay in step.
    const set = shop.goods.at(item, 'set');
    return {
      item,
      left: shop.goods.at(item, 'stock'),
      lent: shop.goods.at(item, 'customer'),
      sold: plus(shop.goods.at(item, 'sold'), set),
      earned: money((earnings.get(item.id) ?? 0) + costOf(item) * (set.wt / item.stock.wt)),
    };
  });
}

function record(ask: Ask, { item, left, lent, sold, earned }: Evaluated): GemsEvaluationRow {
  const { Stone, Shape, Size } = gemsRecord(ask, item);
  // These are the figures of the packet as bought, while `left`, `lent` and `sold` say where its
  // stones are now.
  const { lot_no, cost_price_total, pcs, wt } = item.stock;
  return {
    GemsStock: {
      sku_no: item.number,
      lot_no: lot_no ?? '',
      cost_price_total,
      purchase_n_merged_pcs: pcs,
      purchase_n_merged_wt: wt,
      stock_pcs: left.pcs,
      stock_wt: left.wt,
      on_memo_pcs: lent.pcs,
      on_memo_wt: lent.wt,
    },
    StockWiseTotalSale: { sold_pcs: sold.pcs, sold_wt: sold.wt, total_sold_amt: earned },
    Stone,
    Shape,
    Size,
  };
}

function paper(
  { masters, clock }: Shop,
  packets: Evaluated[],
  stones: number[],
  typed: string,
): Paper {
  const sum = (of: (packet: Evaluated) => number) =>
    packets.reduce((all, packet) => money(all + of(packet)), 0);
  // A fact without a value is dropped from the file, so an empty search leaves no line. The stone
  // says `All` instead and is always there.
  const facts: Paper['facts'] = [
    ['Date', clock.today],
    ['Stone', stones.map(id => masters.name(id)).join(', ') || 'All'],
    ['SKU or lot', typed],
  ];
  return {
    title: 'Gems stock evaluation',
    facts: facts.filter(([, value]) => value),
    summary: {
      columns: ['Packets', 'Cost', 'Sold for', 'Not yet covered'],
      rows: [
        [
          packets.length,
          sum(({ item }) => costOf(item)),
          sum(({ earned }) => earned),
          sum(uncovered),
        ],
      ],
    },
    columns: [
      'SKU No.',
      'Lot No.',
      'Stone',
      'Bought ct',
      'Cost',
      'Sold ct',
      'Sold for',
      'In stock ct',
      'On approval ct',
      'Not yet covered',
      'Needed per ct',
    ],
    rows: packets.map(packet => {
      const { item, left, lent, sold, earned } = packet;
      const name = packetTitle(masters, item.attributes);
      // Stones out on approval can still be sold, so they help to carry the rest of the cost. With
      // 300 uncovered, 3 ct in stock and 2 ct lent, each carat must bring 60.
      const [carats, rest] = [left.wt + lent.wt, uncovered(packet)];
      // The cells follow the eleven columns above in order. A packet with no carats left has an
      // empty last cell, as there is nothing to divide by.
      return [
        ...[item.number, item.stock.lot_no ?? '', name],
        ...[item.stock.wt, costOf(item), sold.wt, earned, left.wt, lent.wt, rest],
        carats > 0 ? money(rest / carats) : '',
      ];
    }),
  };
}

/**
 * A packet without a known cost counts as 0, so nothing of it is ever left to cover.
 */
const costOf = ({ stock }: GemsItem) => stock.cost_price_total ?? 0;
/**
 * Never below 0, so the gain on one packet does not hide the gap of another. Two packets that cost
 * 100 each and earned 150 and 40 leave 60 uncovered in the summary, not 10.
 */
const uncovered = ({ item, earned }: Evaluated) => Math.max(money(costOf(item) - earned), 0);

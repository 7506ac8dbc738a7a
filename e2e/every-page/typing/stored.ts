// What the forms change. Its figures are such as other programs store: with a third decimal, at a
// rate that is not the list's, and not always what one would reckon.
import type { DocumentLine, Kind, SaleAmounts, ShopDocument } from '../../../shop/model/documents';
import type { Business, Item } from '../../../shop/model/items';
import { money } from '../../../shop/model/money';
import { ONE_PIECE } from '../../../shop/model/quantity';
import type { Shop } from '../../../shop/model/shop';
import { present } from '../../taps';

function lineOf(shop: Shop, business: Business, kind: Kind): DocumentLine {
  const items: Item[] = shop[business].all;
  const least = business === 'jewellery' ? 1 : 5;
  const item = present(items.find(of => shop.goods.at(of, 'stock').pcs >= least));
  const { pcs, wt } = shop.goods.at(item, 'stock');
  switch (business) {
    case 'jewellery':
      return { id: 0, item, quantity: ONE_PIECE, price: 1500.125 };
    case 'silver': {
      const goods = kind === 'quotation' ? { design: shop.designs.all[0] } : { item };
      const quantity = { pcs: pcs - 1, wt: 400, nwt: 390.125 };
      return { id: 0, ...goods, quantity, price_unit: 'gwt', price_per_unit: 0.875, price: 350 };
    }
    case 'gems': {
      const quantity = { pcs: pcs - 1, wt: Number((wt * 0.8).toFixed(3)), nwt: 0 };
      const price = money(66.6666 * quantity.wt);
      return { id: 0, item, quantity, price_per_unit: 66.667, price };
    }
  }
}

/** The customer was let off the last 1.25. */
function amounts(shop: Shop, total: number): SaleAmounts {
  const discount_amt = money(total * 0.05);
  const grand_total = money(total - discount_amt + 12.5);
  const payable = money(grand_total - 1.25);
  const first = money(payable * 0.4);
  const term = { payment_method: 'cash', customer_terms_id: null };
  return {
    discount_per: 5,
    discount_amt,
    shipping_amt: 12.5,
    grand_total,
    payable_amount: payable,
    taxes: [],
    terms: [
      { ...term, id: shop.newId(), term_days: 0, terms_per: 40, amount: first },
      { ...term, id: shop.newId(), term_days: 30, terms_per: 60, amount: money(payable - first) },
    ],
  };
}

/** Writes a document in dollars for Priya Nair. An invoice is paid in part. */
export function writeDocument(shop: Shop, business: Business, kind: Kind): void {
  const customer = shop.customers.named('Priya Nair');
  const currency_code = 'USD';
  const sold = lineOf(shop, business, kind);
  const document = shop.trade.save(shop.users.all[0], {
    id: 0,
    business,
    kind,
    date: shop.clock.today,
    due_date: shop.clock.today,
    customer,
    phone_no: customer.phone_no,
    currency_code,
    rate: 0.0125,
    remarks: '',
    lines: [sold],
    ...(kind === 'sale' && { sale: amounts(shop, sold.price) }),
  });
  if (business === 'gems') {
    // The packet was counted anew since: there is less than the document says.
    document.lines.forEach(({ quantity }) => (quantity.wt *= 2));
  }
  if (kind === 'sale') {
    shop.payments.add({
      invoice: document.id,
      customer,
      payment_type: 'cr',
      payment_method: 'cash',
      description: '',
      currency_code,
      exchange_rate: 1,
      amount_in_currency: 100,
      amount_in_base: 100,
    });
  }
}

/** The figures of a document, by the ids of its lines, whose order may change. */
export function documentFigures({ rate, lines, sale }: ShopDocument): object {
  const figures = lines.map(
    ({ id, quantity, price, price_per_unit }) => [id, { quantity, price, price_per_unit }] as const,
  );
  return structuredClone({ rate, lines: new Map(figures), sale });
}

/** A piece with stones of a packet, or else the last one in the list. */
export function storedItem(shop: Shop, business: Business): Item {
  const items: Item[] = shop[business].all;
  const isIt = (item: Item) =>
    item.business === 'jewellery'
      ? item.stones.some(({ packet }) => packet)
      : shop.goods.has(item, 'stock');
  return present(items.findLast(isIt));
}

export const itemFigures = (item: Item): object =>
  structuredClone({ stock: item.stock, stones: 'stones' in item && item.stones });

/** Gives an item totals that are no longer its pieces or carats times what stands beside them. */
export function roughenItem(shop: Shop, item: Item): void {
  const { business, stock } = item;
  switch (business) {
    case 'jewellery':
      // A stone that only has a name, beside those of a packet.
      item.stones.push({ ...present(item.stones[0]), id: shop.newId(), packet: undefined });
      stock.gross_wt += 0.125;
      stock.net_wt = stock.gross_wt / 4; // A lower gross weight is taken as well.
      stock.cost_price = null;
      break;
    case 'silver':
      stock.total_gw += 0.125;
      stock.total_nw += 0.125;
      stock.selling_total += 1;
      stock.cost_total = null;
      break;
    case 'gems':
      stock.selling_price_total += 1;
      stock.cost_price_total = null;
  }
}

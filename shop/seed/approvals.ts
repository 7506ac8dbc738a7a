import { daysAfter } from '../model/clock';
import type { DocumentLine, ShopDocument } from '../model/documents';
import type { Business, Item } from '../model/items';
import { money } from '../model/money';
import { inParts, regular, type Deal, type Lately } from './lately';
import type { OldStock } from './old-stock';
import { sellerOf } from './past';

const BUSINESSES: Business[] = ['jewellery', 'silver', 'gems'];

/** More than a page of approvals and of lines still out, with one of every sort on top. */
export function addApprovals(lately: Lately, old: OldStock): void {
  for (const business of BUSINESSES) {
    const lend = (count: number) => lately.lines(old.take(business, count), 4);
    const plain = inParts(lend(26), 2).map((lines, n): Deal => ({ customer: regular(n), lines }));
    const deals: Deal[] = [
      ...plain,
      { customer: 'Yash Patel', lines: lend(1) },
      {
        customer: 'Maison Perle',
        lines: lend(2).map(finelyWeighed),
        remarks: 'For the spring show in Geneva. Insured by the customer until it is back.',
      },
      { customer: 'Sunita Choudhary', lines: lend(business === 'jewellery' ? 3 : 5) },
    ];
    const [cancelled, , mixed] = lately.series(business, 'approval', due(lately, deals)).slice(-3);
    if (cancelled && mixed) {
      lately.cancel(cancelled);
      lately.afterwards(() => {
        settleSome(lately, mixed);
      });
    }
  }
}

/** Two thousand lines out in each business, to measure with. */
export function addManyApprovals(lately: Lately): void {
  for (const business of BUSINESSES) {
    const items: Item[] = lately.shop[business].all.slice(2700, 4700);
    const deals = inParts(lately.lines(items, 1), 5).map((lines, n) => ({
      customer: regular(n),
      lines,
    }));
    lately.series(business, 'approval', due(lately, deals));
  }
}

const due = ({ today }: Lately, deals: Deal[]): Deal[] =>
  deals.map((deal, n) => ({ ...deal, due_date: daysAfter(today, 3 + ((n * 4) % 19)) }));

/** A parcel of gems is weighed to the thousandth of a carat, and described with some care. */
function finelyWeighed(line: DocumentLine): DocumentLine {
  const { item, quantity, price_per_unit = 0, description = '' } = line;
  if (item?.business !== 'gems') {
    return line;
  }
  const wt = Number((quantity.wt - 0.004).toFixed(3));
  return {
    ...line,
    quantity: { ...quantity, wt },
    price: money(price_per_unit * wt),
    description: `<b>${description}</b><br>Matched for colour, <i>not to be parted</i>`,
  };
}

/** The first line stays out, the second comes back, the third is sold; then one of each in part. */
function settleSome(lately: Lately, { business, lines, customer }: ShopDocument): void {
  const { shop, deals } = lately;
  const [, returned, sold, partlyReturned, partlySold] = lines;
  const part = (lent?: DocumentLine) =>
    lent?.item && { ...lent, ...deals.part(lent.item, 1), id: lent.id };
  for (const back of [returned, part(partlyReturned)]) {
    if (back?.item) {
      shop.trade.takeBack(
        sellerOf(shop, business),
        { id: back.id, item: back.item },
        back.quantity,
      );
    }
  }
  const kept = [sold, part(partlySold)].flatMap(lent =>
    lent ? [{ ...lent, id: 0, takes: [lent.id] }] : [],
  );
  lately.write(business, 'sale', { customer: customer.customer_name, lines: kept });
}

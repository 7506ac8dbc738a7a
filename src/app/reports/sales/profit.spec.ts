/*
 * Runs the profit functions of jewellery, gems and silver over tables of cost, rate and sale,
 * where the last column is the expected result. Each item holds just the fields that the sum
 * needs. Sign and size are checked together, because a loss can round to 0 and must still count as
 * a loss.
 */
import { expect, it } from 'vitest';
import { gemsProfit } from '../gems/gems-profit';
import { jewelleryProfit } from '../jewellery/jewellery-profit';
import { silverProfit } from '../silver/silver-profit';
import type { Profit } from './sold-item';

const signed = (profit?: Profit) => profit && `${profit.isLoss ? '-' : '+'}${profit.size}`;

// Cost times rate is taken from the sale: 100 at 1.5 is 150, so 149.6 loses 0.4, shown as "-0".
// Halves round away from zero (19.5 to 20, -0.5 to -1), a rate of 0 counts as 1, and a cost that
// is null or negative gives "+0".
it.each([
  [1000, 1, 1250, '+250'],
  [1000, 1, '900.00', '-100'],
  [1000, 1, 1000, '+0'],
  [null, 1, 1000, '+0'],
  [-5, 1, 1000, '+0'],
  [100.5, 1, 120, '+20'],
  [100.5, 1, 100, '-1'],
  [100, 1.5, 149.6, '-0'],
  [200.25, 0.5, 100.128, '-0'], // The cost is rounded first, to 100.13.
  [1000, 0, 900, '-100'],
])(
  'jewellery that cost %s, at a rate of %s, sold for %s: %s',
  (cost_price, rate, sales_amt, is) => {
    const item = {
      JewelleryStock: { cost_price },
      JewellerySale: { rate },
      JewellerySaleItem: { sales_amt },
    };
    expect(signed(jewelleryProfit(item))).toBe(is);
  },
);

// The sale is first turned into the base currency: 8000 / 80 is 100 per carat, less 90 is 10,
// times 2.5 carats is 25. For INR, the base here, the rate is ignored.
it.each([
  [150, 'INR', 80, 120, 0.5, '-15'],
  [90, 'USD', 80, 8000, 2.5, '+25'],
  [30, 'USD', 3, 100, 100, '+333'], // A carat is rounded first, to 33.33.
  [100, 'INR', 1, 110, 1.25, '+12.5'],
  [100, 'INR', 1, 100, 2, '+0'],
  [null, 'INR', 1, 100, 2, '+0'],
  [90, 'USD', 0, 100, 2, '+20'],
])(
  'gems that cost %s, in %s at %s, sold at %s for %s carats: %s',
  (cost_price_per_cts, currency_code, rate, sales_amt, wt, is) => {
    const item = {
      GemsStock: { cost_price_per_cts },
      GemsSale: { currency_code, rate },
      GemsSoldItem: { sales_amt, wt },
    };
    expect(signed(gemsProfit(item, 'INR'))).toBe(is);
  },
);

// Cost per unit times weight or pieces is taken from the converted sale: 1200 / 2 - 65 * 10 = -50.
// At cost, 110 * 1.1 comes out slightly above 121 in floating point, which must not become a loss.
// Differing units give no profit at all.
it.each([
  ['by the gram', 'gwt', 60, { gwt: 10, pcs: 1 }, 750, 'INR', 5, 0, '+150'],
  ['by the piece', 'pcs', 500, { gwt: 10, pcs: 3 }, 1200, 'INR', 1, 0, '-300'],
  ['in another currency', 'pcs', 65, { pcs: 10 }, 1200, 'USD', 2, 2, '-50'],
  ['at a rate of 0', 'pcs', 65, { pcs: 10 }, 1200, 'USD', 0, 2, '+550'],
  ['without a cost', 'pcs', null, { pcs: 2 }, 123.456, 'INR', 1, 2, '+123.46'],
  ['to a half', 'pcs', 10, { pcs: 1 }, 7.5, 'INR', 1, 0, '-3'],
  ['at cost', 'gwt', 110, { gwt: 1.1 }, 121, 'INR', 1, 2, '+0'],
  ['without a weight', 'gwt', 60, { gwt: 0, pcs: 1 }, 750, 'INR', 1, 2, '-0'],
  ['by the other unit', 'gwt', 60, { gwt: 1, price_unit: 'pcs' }, 75, 'INR', 1, 2, undefined],
] as const)(
  'silver sold %s',
  (_, price_unit, cost_per_unit, sold, value_after_discount, currency_code, rate, decimals, is) => {
    const item = {
      SilverStock: { price_unit, cost_per_unit },
      SilverJewellerySale: { currency_code, rate },
      SilverJewellerySoldItem: { price_unit, value_after_discount, ...sold },
    };
    expect(signed(silverProfit(item, 'INR', decimals))).toBe(is);
  },
);

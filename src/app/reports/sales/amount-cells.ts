import type { Sent } from '../../api/records';
import { amountOf, twoDecimals } from '../../core/values/numbers';
import { priced } from '../figures';
import { cell, type Cell } from '../frame/summary-table';

interface Amounts {
  total_payable_amt?: Sent;
  profit?: Sent;
}

const isAmount = (value: Sent): boolean => Number.isFinite(parseFloat(String(value)));

/** An amount with two decimals. A row without its amount has no cells, and is left out. */
export function amountCell({ total_payable_amt }: Amounts, unicode: string): Cell | undefined {
  return isAmount(total_payable_amt)
    ? cell(priced(unicode, twoDecimals(amountOf(total_payable_amt))))
    : undefined;
}

/** The profit of a day, marked only where that has lost something. */
export function dayProfitCell({ profit }: Amounts, unicode: string): Cell | undefined {
  return profitCell(profit, unicode, amountOf(profit) < 0 ? 'bad' : undefined);
}

/** The profit of a category or stone, which counts as a loss if it gained nothing. */
export function groupProfitCell({ profit }: Amounts, unicode: string): Cell | undefined {
  return profitCell(profit, unicode, amountOf(profit) > 0 ? 'good' : 'bad');
}

function profitCell(profit: Sent, unicode: string, look: Cell['look']): Cell | undefined {
  const size = priced(unicode, twoDecimals(Math.abs(amountOf(profit))));
  return isAmount(profit) ? { lines: [look === 'bad' ? `-${size}` : size], look } : undefined;
}

import type { PaymentTermRow } from '../../api/document-forms';
import type { SaleDue } from '../../api/document-records';
import type { CustomerTerm, Figure } from '../../api/records';
import { amountOf, rounded, twoDecimals, wholeOrTwoDecimals } from '../../core/values/numbers';
import { converted, type InCurrency } from '../../documents/form/document-currency';
import { entered, type Entered } from './entered';

/** A term of payment on the form: a number of days and a share of what is payable. */
export interface TermRow extends PaymentTermRow {
  /** What was paid, whatever the row can show of it. */
  paid?: Entered;
  /** The days of a row that shows none, since those before it make up 100 %. */
  daysBehind?: Figure;
  /** The stored amount holds for this payable amount and this percentage. */
  stored?: { payable: number; percnt: Figure; amt: Figure };
}

export function newTerm(paidAmt: Figure): TermRow {
  return { days: '', percnt: '0', amt: '0', paidAmt, customer_terms_id: '', payment_method: '' };
}

export function termOfCustomer({ id, term_days, amt_percent }: CustomerTerm): TermRow {
  return { days: term_days, percnt: amt_percent, amt: 0, paidAmt: '', customer_terms_id: id };
}

export function termOfInvoice(due: SaleDue, paidIn: InCurrency): TermRow {
  return {
    days: due.term_days,
    percnt: due.terms_per,
    amt: due.amount,
    paidAmt: due.paid_amount,
    customer_terms_id: '',
    payment_method: due.payment_method,
    id: due.id,
    paid: { amount: due.paid_amount, in: paidIn, shown: due.paid_amount },
  };
}

/** Of a stored invoice: they hold for its payable amount. */
export function keepAmounts(rows: readonly TermRow[], payable: number): void {
  for (const row of rows) {
    row.stored = { payable, percnt: row.percnt, amt: row.amt };
  }
}

/** Lowers a percentage that takes the sum above 100, and says whether it did. */
export function capPercent(rows: readonly TermRow[], edited: TermRow): boolean {
  const others = rows.reduce((sum, row) => sum + (row === edited ? 0 : amountOf(row.percnt)), 0);
  const isAbove = others + Math.max(0, amountOf(edited.percnt)) > 100;
  if (isAbove) {
    edited.percnt = wholeOrTwoDecimals(rounded(Math.max(0, 100 - others)));
  }
  return isAbove;
}

/** How a business treats what was paid when the invoice changes its currency. */
export type PaidFollows = 'stored rows' | 'every row';

/** Gives each row its share of the payable amount; rows behind the point of 100 % become 0. */
export function spread(
  rows: readonly TermRow[],
  payable: number,
  to: InCurrency,
  follows: PaidFollows,
): void {
  let percent = 0;
  for (const row of rows) {
    const { stored } = row;
    const isStored =
      stored?.payable === payable && amountOf(stored.percnt) === amountOf(row.percnt);
    if (percent >= 100 && !isStored) {
      row.paid = { ...keepPaid(row, to, follows), shown: 0 };
      putBehind(row);
      continue;
    }
    bringBack(row);
    const share = amountOf(row.percnt);
    percent += share;
    if (share >= 0) {
      const amount = (payable * share) / 100;
      row.amt = isStored ? stored.amt : wholeOrTwoDecimals(rounded(amount));
      showPaid(row, isStored ? Infinity : amount, to, follows);
    }
  }
}

function putBehind(row: TermRow): void {
  row.daysBehind = amountOf(row.days) ? row.days : row.daysBehind;
  Object.assign(row, { days: 0, percnt: 0, amt: 0, paidAmt: 0 });
}

function bringBack(row: TermRow): void {
  row.days = amountOf(row.days) ? row.days : (row.daysBehind ?? row.days);
  delete row.daysBehind;
}

/** What stands in the row's field is what was paid, unless the form has put it there. */
export function keepPaid(row: TermRow, now: InCurrency, follows: PaidFollows): Entered {
  row.paid = entered(row.paidAmt, row.paid, follows === 'every row' ? now : undefined);
  return row.paid;
}

/** In the invoice's currency. */
function showPaid(row: TermRow, limit: number, to: InCurrency, follows: PaidFollows): void {
  const { amount, in: from } = keepPaid(row, to, follows);
  const hasMoved = follows === 'every row' ? from?.rate !== to.rate : from?.code !== to.code;
  if (!from || !hasMoved) {
    row.paidAmt = amount;
  } else if (to.rate > 0) {
    row.paidAmt = twoDecimals(converted(amountOf(amount), from, to));
  }
  if (amountOf(row.paidAmt) > limit) {
    row.paidAmt = row.amt;
  }
  row.paid = { amount, in: from, shown: row.paidAmt };
}

/** Lowers a paid amount that is above the row's own, and says whether it did. */
export function capPaid(row: TermRow): boolean {
  const isAbove = amountOf(row.paidAmt) > amountOf(row.amt);
  if (isAbove) {
    row.paidAmt = row.amt;
  }
  return isAbove;
}

export function paidAndDue(
  rows: readonly TermRow[],
  payable: number,
): { paidAmt: number; dueAmt: number } {
  const paid = rows.reduce((sum, { paidAmt }) => sum + Math.max(0, amountOf(paidAmt)), 0);
  return { paidAmt: rounded(paid), dueAmt: rounded(payable - paid) };
}

/** The number, counted from 1, of the first new row that is paid without saying how. */
export function firstPaidWithoutMethod(rows: readonly TermRow[]): number | undefined {
  const index = rows.findIndex(
    ({ id, paidAmt, payment_method }) => !id && amountOf(paidAmt) > 0 && !payment_method,
  );
  return index < 0 ? undefined : index + 1;
}

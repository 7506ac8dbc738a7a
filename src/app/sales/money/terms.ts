import type { PaymentTermRow } from '../../api/document-forms';
import type { SaleDue } from '../../api/document-records';
import type { CustomerTerm, Figure } from '../../api/records';
import { amountOf, rounded, twoDecimals, wholeOrTwoDecimals } from '../../core/numbers';
import { converted, type InCurrency } from '../../documents/form/document-currency';

/** A term of payment on the form: a number of days and a share of what is payable. */
export interface TermRow extends PaymentTermRow {
  /** The currency in which the paid amount is, once that is known. */
  paidIn?: InCurrency;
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
    paidIn,
  };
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

/** How a line treats what was paid when the invoice changes its currency. */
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
    if (percent >= 100) {
      Object.assign(row, { days: 0, percnt: 0, amt: 0, paidAmt: 0 });
      continue;
    }
    const share = amountOf(row.percnt);
    percent += share;
    if (share >= 0) {
      carryPaid(row, to, follows);
      const amount = (payable * share) / 100;
      row.amt = wholeOrTwoDecimals(rounded(amount));
      if (amountOf(row.paidAmt) > amount) {
        row.paidAmt = row.amt;
      }
    }
  }
}

function carryPaid(row: TermRow, to: InCurrency, follows: PaidFollows): void {
  const { paidIn } = row;
  const hasMoved = follows === 'every row' ? paidIn?.rate !== to.rate : paidIn?.code !== to.code;
  if (paidIn && hasMoved) {
    row.paidAmt = twoDecimals(converted(amountOf(row.paidAmt), paidIn, to));
  }
  if (paidIn || follows === 'every row') {
    row.paidIn = hasMoved ? { ...to } : paidIn;
  }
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

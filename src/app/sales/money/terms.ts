import type { PaymentTermRow } from '../../api/document-forms';
import type { SaleDue } from '../../api/document-records';
import type { CustomerTerm, Figure } from '../../api/records';
import { amountOf, rounded, wholeOrTwoDecimals } from '../../core/values/numbers';

export function newTerm(paidAmt: Figure): PaymentTermRow {
  return { days: '', percnt: '0', amt: '0', paidAmt, customer_terms_id: '', payment_method: '' };
}

export function termOfCustomer({ id, term_days, amt_percent }: CustomerTerm): PaymentTermRow {
  return { days: term_days, percnt: amt_percent, amt: 0, paidAmt: '', customer_terms_id: id };
}

export function termOfInvoice(due: SaleDue): PaymentTermRow {
  return {
    days: due.term_days,
    percnt: due.terms_per,
    amt: due.amount,
    paidAmt: due.paid_amount,
    customer_terms_id: '',
    payment_method: due.payment_method,
    id: due.id,
  };
}

/** Lowers a percentage that takes the sum above 100, and says whether it did. */
export function capPercent(rows: readonly PaymentTermRow[], edited: PaymentTermRow): boolean {
  const others = rows.filter(row => row !== edited);
  const left = rounded(100 - others.reduce((sum, { percnt }) => sum + amountOf(percnt), 0));
  const isAbove = amountOf(edited.percnt) > left;
  if (isAbove) {
    edited.percnt = wholeOrTwoDecimals(left);
  }
  return isAbove;
}

/**
 * Gives each row its share of the payable amount, up to 100 % in all. The row that makes that up takes
 * what the others have left, so that no cent is missing. Unless it `isReceived` already, no more is
 * paid of a row than its share.
 */
export function spread(
  rows: readonly PaymentTermRow[],
  payable: number,
  isReceived: boolean,
): void {
  let [percent, rest] = [100, payable];
  for (const row of rows) {
    if (percent === 0) {
      row.days = 0;
    }
    if (amountOf(row.percnt) > percent) {
      row.percnt = wholeOrTwoDecimals(percent);
    }
    percent = rounded(percent - amountOf(row.percnt));
    const amount = rounded(percent === 0 ? rest : (payable * amountOf(row.percnt)) / 100);
    rest -= amount;
    row.amt = wholeOrTwoDecimals(amount);
    if (!isReceived && amountOf(row.paidAmt) > amount) {
      row.paidAmt = row.amt;
    }
  }
}

/** The number, counted from 1, of the first new row that is paid without saying how. */
export function firstPaidWithoutMethod(rows: readonly PaymentTermRow[]): number | undefined {
  const index = rows.findIndex(
    ({ id, paidAmt, payment_method }) => !id && amountOf(paidAmt) > 0 && !payment_method,
  );
  return index < 0 ? undefined : index + 1;
}

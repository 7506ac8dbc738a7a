import type { PaymentTermRow } from '../../api/document-forms';
import type { SaleDue } from '../../api/document-records';
import type { CustomerTerm, Figure } from '../../api/records';
import { amountOf, rounded, wholeOrTwoDecimals } from '../../core/values/numbers';
import { sameKey } from '../../core/values/same-key';
import type { InCurrency } from '../../documents/form/document-currency';
import { entered, paidIn, type Entered } from './entered';

/** A term of payment on the form: a number of days and a share of what is payable. */
export interface TermRow extends PaymentTermRow {
  /** What was paid, whatever the row can show of it. */
  paid?: Entered;
  /** The days of a row that shows none, since those before it make up 100 %. */
  daysBehind?: Figure;
  /** The stored amount, which holds for this payable amount and this percentage. */
  stored?: { payable: number; percnt: Figure; amt: Figure };
}

/** What the terms share, in the invoice's currency. */
export interface Payable {
  amount: number;
  now: InCurrency;
  /** A stored invoice's payments have been received: no share is a limit to them. */
  isReceived: boolean;
}

export function newTerm(paidAmt: Figure): TermRow {
  return { days: '', percnt: '0', amt: '0', paidAmt, customer_terms_id: '', payment_method: '' };
}

/** The terms that are agreed with a customer. No more than 100 % of an invoice is ever due. */
export function termsOfCustomer(terms: readonly CustomerTerm[]): TermRow[] {
  const rows: TermRow[] = [];
  for (const { id, term_days, amt_percent } of terms) {
    const row = {
      days: term_days,
      percnt: amt_percent,
      amt: 0,
      paidAmt: '',
      customer_terms_id: id,
    };
    capPercent(rows, row);
    rows.push(row);
  }
  return rows;
}

/** A term of a stored invoice, whose amount holds for the `payable` one, paid in currency `in`. */
export function termOfInvoice(
  due: SaleDue,
  { payable, in: own }: { payable: number; in: InCurrency },
): TermRow {
  return {
    days: due.term_days,
    percnt: due.terms_per,
    amt: due.amount,
    paidAmt: due.paid_amount,
    customer_terms_id: '',
    payment_method: due.payment_method,
    id: due.id,
    paid: { amount: due.paid_amount, in: own, shown: due.paid_amount },
    stored: { payable, percnt: due.terms_per, amt: due.amount },
  };
}

/** Percentages have few decimals: what is beyond them comes from adding up. */
const percentage = (sum: number): number => rounded(sum, 6);

/** Lowers a percentage that takes the sum above 100, and says whether it did. */
export function capPercent(rows: readonly TermRow[], edited: TermRow): boolean {
  const others = rows.reduce((sum, row) => sum + (row === edited ? 0 : amountOf(row.percnt)), 0);
  const isAbove = percentage(others + Math.max(0, amountOf(edited.percnt))) > 100;
  if (isAbove) {
    edited.percnt = wholeOrTwoDecimals(rounded(Math.max(0, 100 - others)));
  }
  return isAbove;
}

/**
 * Gives each row its share of the payable amount. The one that makes up 100 % takes what the others
 * have left, so that no cent is missing; rows behind it become 0.
 */
export function spread(rows: readonly TermRow[], to: Payable): void {
  const { amount: payable } = to;
  let percent = 0;
  let rest = payable;
  let isStored = true;
  for (const row of rows) {
    const { stored } = row;
    const isKept = stored?.payable === payable && amountOf(stored.percnt) === amountOf(row.percnt);
    isStored &&= isKept;
    const isBehind = percent >= 100 && !isKept;
    if (isBehind) {
      putBehind(row);
    } else {
      bringBack(row);
      const share = amountOf(row.percnt);
      percent = percentage(percent + share);
      if (isKept && (isStored || percent !== 100)) {
        row.amt = stored.amt;
      } else if (share >= 0) {
        row.amt = wholeOrTwoDecimals(rounded(percent === 100 ? rest : (payable * share) / 100));
      }
      rest -= amountOf(row.amt);
    }
    showPaid(row, to, isBehind);
  }
}

function putBehind(row: TermRow): void {
  row.daysBehind = amountOf(row.days) ? row.days : row.daysBehind;
  Object.assign(row, { days: 0, percnt: 0, amt: 0 });
}

function bringBack(row: TermRow): void {
  row.days = amountOf(row.days) ? row.days : (row.daysBehind ?? row.days);
  delete row.daysBehind;
}

/** Shows what was paid. Whatever the form hasn't put into the field was typed by the user. */
function showPaid(row: TermRow, to: Payable, isBehind: boolean): void {
  row.paid = entered(row.paidAmt, row.paid, to.now);
  row.paidAmt = isBehind && !to.isReceived ? 0 : paidIn(row.paid, to.now);
  capPaid(row, to);
  row.paid.shown = row.paidAmt;
}

/**
 * Takes a paid amount that was typed. One above the row's own is lowered, and says so; it comes back only
 * where the row has no share yet.
 */
export function takePaid(row: TermRow, to: Payable): boolean {
  const { paidAmt: typed } = row;
  const isCapped = capPaid(row, to);
  const { paidAmt: shown } = row;
  const amount = amountOf(row.percnt) === 0 ? typed : shown;
  row.paid = { amount, in: { ...to.now }, shown };
  return isCapped;
}

function capPaid(row: TermRow, { amount, isReceived }: Payable): boolean {
  // Where nothing is payable, or nothing yet, what was entered as paid isn't lost for that.
  const isLimited = !isReceived && (amount > 0 || amountOf(row.percnt) === 0);
  const isAbove = isLimited && amountOf(row.paidAmt) > amountOf(row.amt);
  if (isAbove) {
    row.paidAmt = row.amt;
  }
  return isAbove;
}

/** Money that was received on removed terms goes to the heir, `from` the invoice's own currency. */
export function handOver(
  gone: readonly TermRow[],
  heir: TermRow,
  [from, now]: readonly [InCurrency, InCurrency],
): void {
  const amount = total([...gone, heir].map(({ paid }) => paid?.amount ?? 0));
  if (amount > 0) {
    const paid = { amount, in: from, shown: heir.paidAmt };
    heir.paidAmt = paidIn(paid, now);
    heir.paid = { ...paid, shown: heir.paidAmt };
  }
}

/** Takes in what is paid of a stored invoice by now. What was paid on removed terms is the first's. */
export function receive(
  rows: readonly TermRow[],
  dues: readonly SaleDue[],
  from: InCurrency,
): void {
  const places = dues.map(({ id }) => rows.findIndex(row => sameKey(row.id, id)));
  for (const [n, row] of rows.entries()) {
    const own = dues.filter((_, due) => Math.max(0, places[due] ?? 0) === n);
    const [paid] = own;
    if (paid) {
      const amount = own.length > 1 ? total(own.map(due => due.paid_amount)) : paid.paid_amount;
      row.paid = { amount, in: { ...from }, shown: row.paidAmt };
    }
  }
}

export function paidOf(rows: readonly TermRow[]): number {
  return total(rows.map(({ paidAmt }) => paidAmt));
}

function total(amounts: readonly Figure[]): number {
  return rounded(amounts.reduce<number>((sum, paid) => sum + Math.max(0, amountOf(paid)), 0));
}

/** The number, counted from 1, of the first new row that is paid without saying how. */
export function firstPaidWithoutMethod(rows: readonly TermRow[]): number | undefined {
  const index = rows.findIndex(
    ({ id, paidAmt, payment_method }) => !id && amountOf(paidAmt) > 0 && !payment_method,
  );
  return index < 0 ? undefined : index + 1;
}

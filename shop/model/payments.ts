import type { Clock } from './clock';
import type { Customer } from './customers';
import type { ShopDocument } from './documents';
import { money } from './money';

export interface Payment {
  id: number;
  created: string;
  customer: Customer;
  /** The id of the invoice that is paid; unset when the money goes to the customer's account. */
  invoice?: number;
  /** The instalment that is paid; other payments go to the earliest that is open. */
  term?: number;
  /** A credit lowers what the customer owes, a debit raises it. */
  payment_type: 'cr' | 'dr';
  payment_method: string;
  description: string;
  currency_code: string;
  exchange_rate: number;
  amount_in_currency: number;
  /** The amount in the base currency or, on an invoice, in the invoice's. */
  amount_in_base: number;
}

export class Payments {
  private readonly all: Payment[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly newId: () => number,
  ) {}

  add(payment: Omit<Payment, 'id' | 'created'>): void {
    this.all.push({ ...payment, id: this.newId(), created: this.clock.now });
  }

  /** The payments of an invoice, oldest first. */
  of(invoice: ShopDocument): Payment[] {
    return this.all.filter(payment => payment.invoice === invoice.id);
  }

  /** The payments of a customer, oldest first, on invoices and on the account. */
  by(customer: Customer): Payment[] {
    return this.all.filter(payment => payment.customer.id === customer.id);
  }

  paid(invoice: ShopDocument): number {
    return sum(this.of(invoice));
  }

  /** What is due, or below zero what can go back. A cancelled invoice asks for nothing. */
  due(invoice: ShopDocument): number {
    const asked = invoice.isCancelled ? 0 : (invoice.sale?.payable_amount ?? 0);
    return money(asked - this.paid(invoice));
  }

  /**
   * What is paid of each instalment of an invoice, in their order. What was too much for one, and
   * all that came with none, pays the earliest that lack something. The last holds what is left.
   */
  paidByTerm(invoice: ShopDocument): number[] {
    const terms = invoice.sale?.terms ?? [];
    const payments = this.of(invoice);
    const own = terms.map(({ id, amount }) =>
      Math.min(sum(payments.filter(({ term }) => term === id)), amount),
    );
    let rest = money(sum(payments) - own.reduce((a, b) => a + b, 0));
    return terms.map(({ amount }, n) => {
      const paid = own[n] ?? 0;
      // Money that went back is missing from the first instalment that has some.
      const room = n === terms.length - 1 ? rest : Math.max(amount - paid, 0);
      const more = rest > 0 ? Math.min(rest, room) : Math.max(rest, -paid);
      rest = money(rest - more);
      return money(paid + more);
    });
  }

  /** Keeps payments with an invoice that is written anew for another customer or currency. */
  follow(before: ShopDocument, { customer, currency_code, rate }: ShopDocument): void {
    const factor = currency_code === before.currency_code ? 1 : rate / before.rate;
    for (const payment of this.of(before)) {
      payment.customer = customer;
      payment.amount_in_base = money(payment.amount_in_base * factor);
      payment.exchange_rate /= factor;
    }
  }
}

const sum = (payments: Payment[]) =>
  payments.reduce(
    (total, { payment_type, amount_in_base }) =>
      money(payment_type === 'cr' ? total + amount_in_base : total - amount_in_base),
    0,
  );

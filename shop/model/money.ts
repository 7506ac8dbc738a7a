import type { Clock } from './clock';
import type { Customer } from './customers';
import type { ShopDocument } from './documents';

/** `rate` is what one unit of the first, the base currency, is worth. */
export const CURRENCIES = [
  { currency_code: 'INR', currency_name: 'Indian Rupee', unicode: '&#8377;', rate: 1 },
  { currency_code: 'USD', currency_name: 'US Dollar', unicode: '&#36;', rate: 0.012 },
  { currency_code: 'EUR', currency_name: 'Euro', unicode: '&#8364;', rate: 0.011 },
  { currency_code: 'GBP', currency_name: 'Pound Sterling', unicode: '&#163;', rate: 0.0095 },
  { currency_code: 'AED', currency_name: 'UAE Dirham', unicode: 'AED', rate: 0.044 },
  { currency_code: 'JPY', currency_name: 'Japanese Yen', unicode: '&#165;', rate: 1.8 },
] as const;

export const BASE_CURRENCY = CURRENCIES[0].currency_code;

export const isCurrency = (code: string) =>
  CURRENCIES.some(({ currency_code }) => currency_code === code);

export const PAYMENT_METHODS: Partial<Record<string, string>> = {
  cash: 'Cash',
  card: 'Card',
  upi: 'UPI',
  bank_transfer: 'Bank Transfer',
  cheque: 'Cheque',
};

export const isPaymentMethod = (key: string) => Object.hasOwn(PAYMENT_METHODS, key);

export const TAXES = [
  { id: 1, tax: 'CGST', tax_per: 1.5 },
  { id: 2, tax: 'SGST', tax_per: 1.5 },
  { id: 3, tax: 'IGST', tax_per: 3 },
] as const;

/** Amounts have two decimals. Rounding after every step keeps sums exact. */
export const money = (amount: number) => Number(amount.toFixed(2));

export interface Payment {
  id: number;
  created: string;
  customer: Customer;
  /** The id of the invoice that it pays; unset when it goes to the customer's account. */
  invoice?: number;
  /** The instalment with which it came; others go to the earliest that is not paid. */
  term?: number;
  /** A credit lowers what the customer owes, a debit raises it. */
  payment_type: 'cr' | 'dr';
  payment_method: string;
  description: string;
  currency_code: string;
  exchange_rate: number;
  amount_in_currency: number;
  /** Of an invoice: in the invoice's currency. */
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

  /** Oldest first. */
  of(invoice: ShopDocument): Payment[] {
    return this.all.filter(payment => payment.invoice === invoice.id);
  }

  /** Oldest first, on invoices and on the account. */
  by(customer: Customer): Payment[] {
    return this.all.filter(payment => payment.customer.id === customer.id);
  }

  paid(invoice: ShopDocument): number {
    return sum(this.of(invoice));
  }

  due(invoice: ShopDocument): number {
    return money((invoice.sale?.payable_amount ?? 0) - this.paid(invoice));
  }

  /** What is paid of each instalment of an invoice, in their order. */
  paidByTerm(invoice: ShopDocument): number[] {
    const terms = invoice.sale?.terms ?? [];
    const payments = this.of(invoice);
    const own = terms.map(({ id }) => sum(payments.filter(({ term }) => term === id)));
    let rest = money(sum(payments) - own.reduce((a, b) => a + b, 0));
    return terms.map(({ amount }, n) => {
      const paid = own[n] ?? 0;
      // Money that went back is missing from the first that has some.
      const more = rest > 0 ? Math.min(rest, Math.max(amount - paid, 0)) : Math.max(rest, -paid);
      rest = money(rest - more);
      return money(paid + more);
    });
  }

  /** Payments stay with an invoice that is written anew for another customer or in another currency. */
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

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

export const PAYMENT_METHODS = {
  cash: 'Cash',
  card: 'Card',
  upi: 'UPI',
  bank_transfer: 'Bank Transfer',
  cheque: 'Cheque',
} as const;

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

  paid(invoice: ShopDocument): number {
    return this.of(invoice).reduce(
      (sum, { payment_type, amount_in_base }) =>
        money(payment_type === 'cr' ? sum + amount_in_base : sum - amount_in_base),
      0,
    );
  }

  due(invoice: ShopDocument): number {
    return money((invoice.sale?.payable_amount ?? 0) - this.paid(invoice));
  }
}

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

export const currencyOf = (code: string) =>
  CURRENCIES.find(({ currency_code }) => currency_code === code);

export const isCurrency = (code: string) => currencyOf(code) !== undefined;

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

/** Rounds an amount to two decimals. Doing so after every step keeps sums exact. */
export const money = (amount: number) => Number(amount.toFixed(2));

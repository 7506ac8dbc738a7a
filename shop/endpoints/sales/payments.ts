/*
 * Offers the routes that show and take the money on one invoice. Both find the invoice with
 * askedSale. The GET answers its header, the payments so far and the choices for the form; the
 * POST checks the sent fields and adds one payment to the shop's payments. The invoice itself is
 * not written here, so a later GET builds its header anew.
 */
import type { PaymentRecord } from '../../../src/app/api/document-records';
import type { Endpoints } from '../../http/ask';
import { dayOf } from '../../model/clock';
import type { Business } from '../../model/items';
import { CURRENCIES, isCurrency, isPaymentMethod, money, PAYMENT_METHODS } from '../../model/money';
import type { Payment } from '../../model/payments';
import { refuse } from '../../model/refusal';
import { currencyRecord, partiesOf } from '../../records/documents';
import { saleHeader } from '../../records/sales';
import { askedSale } from './asked';

/** What is paid on an invoice. To a payment the invoice's own currency is the base. */
export function paymentEndpoints(kind: {
  business: Business;
  /**
   * Start of both paths, such as '/gems_sales'.
   */
  at: string;
  /**
   * Key under which the GET answers the invoice header, such as 'GemsSale'.
   */
  model: string;
}): Endpoints {
  return {
    [`GET ${kind.at}/receivePayment.json`]: ask => {
      const invoice = askedSale(ask, kind);
      return {
        invoice_data: {
          [kind.model]: saleHeader(ask.shop, invoice),
          Currency: partiesOf(invoice).Currency,
          SalesPayment: ask.shop.payments.of(invoice).map(paymentRecord),
        },
        currency_data: CURRENCIES.map(Currency => ({ Currency })),
        payment_methods: PAYMENT_METHODS,
      };
    },

    [`POST ${kind.at}/receivePayment.json`]: ask => {
      const { shop, form } = ask;
      const invoice = askedSale(ask, kind);
      const sent = form.record('SalesPayment');
      const payment_method = sent.text('payment_method');
      const exchange_rate = sent.number('exchange_rate');
      const amount_in_currency = money(sent.number('amount_in_currency'));
      const currency_code = sent.text('currency_code');
      // The four checks are evaluated before refuse is called, so one answer can name several
      // faults. Refusing a rate of zero or less also protects the division below.
      refuse(
        !isCurrency(currency_code) && 'Please choose a currency.',
        exchange_rate <= 0 && 'Please enter exchange rate!',
        !isPaymentMethod(payment_method) && 'Please select payment method!',
        amount_in_currency === 0 && 'Please enter right payment!',
      );
      // A type other than 'dr' is stored as 'cr'. A base amount that is sent and not zero wins;
      // otherwise it is divided out: 500 at a rate of 20 gives 25.
      shop.payments.add({
        customer: invoice.customer,
        invoice: invoice.id,
        payment_type: sent.text('payment_type') === 'dr' ? 'dr' : 'cr',
        payment_method,
        description: sent.text('description'),
        currency_code,
        exchange_rate,
        amount_in_currency,
        amount_in_base: money(sent.number('amount_in_base') || amount_in_currency / exchange_rate),
      });
      return { message: `The payment on ${invoice.number} is saved.` };
    },
  };
}

/**
 * A method that has no entry in PAYMENT_METHODS is shown as it is stored.
 */
const paymentRecord = (payment: Payment): PaymentRecord => ({
  created: dayOf(payment.created),
  amount_in_currency: payment.amount_in_currency,
  amount_in_base: payment.amount_in_base,
  payment_type: payment.payment_type,
  payment_method: PAYMENT_METHODS[payment.payment_method] ?? payment.payment_method,
  description: payment.description,
  Currency: currencyRecord(payment.currency_code, payment.exchange_rate),
});

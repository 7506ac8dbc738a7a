/*
 * Lets one payment page serve three businesses whose APIs differ in the names of their methods and
 * of the keys in their answers. The page picks an entry by its line, hands over its injector, and
 * gets a loader, a saver and the name of the id field. The loader also puts the header under
 * `sale`, so that the page needn't know the key it came under.
 */
import type { Injector } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { SalesPayment } from '../../api/document-forms';
import type { PaymentAnswer, SaleHeader } from '../../api/document-records';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { AnswerEnvelope } from '../../api/records';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';

export type PaidLine = 'jewellery' | 'silver' | 'gems';

type PaidSale = Pick<SaleHeader, 'id' | 'payable_amount' | 'total_amount_due'>;
type InvoiceData = Pick<
  NonNullable<PaymentAnswer<never>['invoice_data']>,
  'Currency' | 'SalesPayment'
>;

/** The answer with the invoice's header under one name in all businesses. */
export interface PaidInvoice extends Omit<PaymentAnswer<never>, 'invoice_data'> {
  invoice_data?: InvoiceData;
  /**
   * Undefined when the answer brings no invoice data, or no header under the key of its business.
   */
  sale?: PaidSale;
}

/** How the invoices of a business are paid. */
interface PaymentRequests {
  load: (invoiceNo: string) => Observable<PaidInvoice>;
  save: (invoiceNo: string, payment: SalesPayment) => Observable<AnswerEnvelope>;
  /** The field in which a payment holds the id of its invoice. */
  id: 'jewellery_sale_id' | 'silver_jewellery_sale_id' | 'gems_sale_id';
}

/**
 * A silver answer with `invoice_data.SilverJewellerySale` gets the same object as `sale`. The rest
 * of the answer is passed on as it came.
 */
const loadOf =
  <M extends string>(model: M, ask: (invoiceNo: string) => Observable<PaymentAnswer<M>>) =>
  (invoiceNo: string): Observable<PaidInvoice> =>
    ask(invoiceNo).pipe(map(answer => ({ ...answer, sale: answer.invoice_data?.[model] })));

/**
 * The entries are functions, so a service is taken from the injector when its line is asked for.
 */
export const paymentRequests: Record<PaidLine, (injector: Injector) => PaymentRequests> = {
  jewellery: injector => {
    const api = injector.get(ApiServiceProvider);
    const load = loadOf('JewellerySale', api.getPaymentInfo);
    // The API's methods are handed over without their service, so they mustn't rely on being
    // called on it.
    return { load, save: api.sendPaymentInfo, id: 'jewellery_sale_id' };
  },
  silver: injector => {
    const api = injector.get(SilverApiServiceProvider);
    const load = loadOf('SilverJewellerySale', api.getPaymentInfo);
    return { load, save: api.sendPaymentInfo, id: 'silver_jewellery_sale_id' };
  },
  gems: injector => {
    const api = injector.get(GemsApiServiceProvider);
    const load = loadOf('GemsSale', api.getPaymentInfo_Gems);
    return { load, save: api.sendPaymentInfo_Gems, id: 'gems_sale_id' };
  },
};

import type { PostedSale } from '../../api/document-forms';
import type { DocumentCurrency } from '../../documents/form/document-currency';
import type { SaleMoney } from '../money/sale-money';

type Basics = Pick<PostedSale, 'date' | 'customer_id' | 'remarks' | 'id'>;

/** The invoice as it is posted, in this order. Its lines, terms and taxes stand beside it. */
export function saleRecord(
  { date, customer_id, remarks, id }: Basics,
  currency: DocumentCurrency,
  money: SaleMoney,
): PostedSale {
  return {
    date,
    customer_id,
    currency_code: currency.selectedCurrencyCode,
    rate: currency.currencyRate,
    discount_per: money.disShipObj.disPer,
    discount_amt: money.disShipObj.disAmt,
    shipping_amt: money.disShipObj.ship,
    grand_total: money.grandTotal,
    payable_amount: money.payableAmt,
    total_amount_paid: money.paidAmt,
    total_amount_due: money.dueAmt,
    remarks,
    id,
  };
}

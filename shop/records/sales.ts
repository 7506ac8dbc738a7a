import type { SaleDue, SaleHeader } from '../../src/app/api/document-records';
import type { Paper } from '../files/paper';
import type { DocumentLine, Sale } from '../model/documents';
import { money, TAXES } from '../model/money';
import type { Shop } from '../model/shop';
import { documentHeader, documentPaper, itemsTotal } from './documents';

/** What an invoice comes to and what is paid of it, in its own currency. */
export function saleHeader({ payments }: Shop, invoice: Sale): SaleHeader {
  const { discount_per, discount_amt, shipping_amt, grand_total, payable_amount } = invoice.sale;
  return {
    ...documentHeader(invoice),
    items_total: itemsTotal(invoice),
    discount_per,
    discount_amt,
    shipping_amt,
    grand_total,
    payable_amount,
    total_amount_paid: payments.paid(invoice),
    total_amount_due: payments.due(invoice),
  };
}

/** The price of a sold line less its share of the invoice's discount, in the invoice's currency. */
export function valueAfterDiscount(invoice: Sale, { price }: DocumentLine): number {
  const total = itemsTotal(invoice);
  return money(total > 0 ? price - (invoice.sale.discount_amt * price) / total : price);
}

export function saleDues({ payments }: Shop, invoice: Sale): SaleDue[] {
  const paid = payments.paidByTerm(invoice);
  return invoice.sale.terms.map((term, n) => ({ ...term, paid_amount: paid[n] ?? 0 }));
}

/** An invoice as it is printed, around the table of its lines. */
export function salePaper(
  shop: Shop,
  invoice: Sale,
  table: Pick<Paper, 'columns' | 'rows'>,
): Paper {
  const { sale } = invoice;
  const header = saleHeader(shop, invoice);
  const taxes = sale.taxes.map(({ tax_id, tax_per, tax_amt }): [string, number] => {
    const name = TAXES.find(({ id }) => id === tax_id)?.tax ?? 'Tax';
    return [`${name} ${tax_per} %`, tax_amt];
  });
  const totals: [string, number][] = [
    ['Items', itemsTotal(invoice)],
    ['Discount', -sale.discount_amt],
    ...taxes,
    ['Shipping', sale.shipping_amt],
    ['Payable amount', sale.payable_amount],
    ['Paid', Number(header.total_amount_paid)],
    ['Due', Number(header.total_amount_due)],
  ];
  return {
    ...documentPaper(invoice, table),
    totals: totals.filter(([label, amount]) => amount !== 0 || label === 'Due'),
  };
}

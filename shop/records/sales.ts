import type { SaleDue, SaleHeader } from '../../src/app/api/document-records';
import type { Paper } from '../files/paper';
import { linesTotal, type Sale } from '../model/documents';
import { money, TAXES } from '../model/money';
import type { Shop } from '../model/shop';
import { documentHeader, documentPaper } from './documents';

/** What a list tells of an invoice. */
export const listedSale = (invoice: Sale) => ({
  ...documentHeader(invoice),
  payable_amount: invoice.sale.payable_amount,
});

/** What an invoice comes to and what is paid of it, in its own currency. */
export function saleHeader({ payments }: Shop, invoice: Sale): SaleHeader {
  const { discount_per, discount_amt, shipping_amt, grand_total, payable_amount } = invoice.sale;
  return {
    ...documentHeader(invoice),
    items_total: linesTotal(invoice.lines),
    discount_per,
    discount_amt,
    shipping_amt,
    grand_total,
    payable_amount,
    total_amount_paid: payments.paid(invoice),
    total_amount_due: payments.due(invoice),
  };
}

export function saleDues({ payments }: Shop, invoice: Sale): SaleDue[] {
  const paid = payments.paidByTerm(invoice);
  return invoice.sale.terms.map((term, n) => ({ ...term, paid_amount: paid[n] ?? 0 }));
}

/** An invoice as it is printed, around the table of its lines. */
export function salePaper(
  { payments }: Shop,
  invoice: Sale,
  table: Pick<Paper, 'columns' | 'rows'>,
): Paper {
  const { sale } = invoice;
  const taxes = sale.taxes.map(({ tax_id, tax_per, tax_amt }): [string, number] => {
    const name = TAXES.find(({ id }) => id === tax_id)?.tax ?? 'Tax';
    return [`${name} ${tax_per} %`, tax_amt];
  });
  const totals: [string, number][] = [
    ['Items', linesTotal(invoice.lines)],
    ['Discount', -sale.discount_amt],
    ...taxes,
    ['Shipping', sale.shipping_amt],
    // The form lets the salesperson ask for another amount than all this comes to.
    ['Adjustment', money(sale.payable_amount - sale.grand_total)],
    ['Payable amount', sale.payable_amount],
    ['Paid', payments.paid(invoice)],
    ['Due', payments.due(invoice)],
  ];
  return {
    ...documentPaper(invoice, table),
    totals: totals.filter(([label, amount]) => amount !== 0 || label === 'Due'),
  };
}

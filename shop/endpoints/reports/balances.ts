/*
 * Shows what each customer owes or has to the good, lists the entries behind it, and takes in
 * payments that belong to no invoice. Balances are not stored: they are added up from the model's
 * ledger at each request, so a payment counts as soon as it is added. Amounts carry their side in
 * the sign, credit above zero and debit below, until they are shown as a figure with a side next
 * to it.
 */
import type { BalanceSheetAnswer } from '../../../src/app/api/company/global-api-service';
import type { CustomerBalance } from '../../../src/app/api/company/records';
import { escaped } from '../../files/markup';
import type { Paper } from '../../files/paper';
import type { Endpoints } from '../../http/ask';
import { isFound, pageOf } from '../../http/lists';
import type { Customer } from '../../model/customers';
import { balanceOf, ledger, type Entry } from '../../model/ledger';
import { isCurrency, money } from '../../model/money';
import { refuse } from '../../model/refusal';
import { customerRecord } from '../../records/customer';
import { BUSINESS_NAMES, fileOf } from './report';

/** The accounts of the customers, and money that goes on no particular invoice. */
export const balances: Endpoints = {
  'GET /customer/customerBalanceIndex.json': ({ shop, user, query }) => {
    const found = shop.customers.all.filter(({ customer_name, phone_no, email }) =>
      isFound(query.text('general_search'), customer_name, phone_no, email),
    );
    // The customers are paged before their balances are reckoned, so a ledger is built only for
    // those on the page.
    const { rows, paging } = pageOf(found, query);
    return {
      quotation_invoices: rows.map((customer): CustomerBalance => ({
        Customer: {
          ...customerRecord(customer),
          total_bal: balanceOf(ledger(shop, user, customer)),
        },
      })),
      paging_option: paging,
    };
  },

  'GET /customer/customerBalance.json': (ask): BalanceSheetAnswer => {
    const { shop, user, query } = ask;
    const customer = shop.customers.withId(query.number('customer_id'));
    const start = query.day('start_date');
    const entries = since(start, ledger(shop, user, customer));
    const { rows, paging } = pageOf(entries, query);
    const title = `${BUSINESS_NAMES[user.jewelleryType]} and gems ledger`;
    // When no file is asked for, `fileOf` gives nothing and the answer for the screen is used. The
    // file gets all entries and the screen one page, but the balance in the summary is that of all
    // entries in both.
    return (
      fileOf(ask, () => paper(title, customer, start, entries)) ?? {
        summary_report: {
          0: { balance_amount: balanceOf(entries) },
          Customer: { customer_name: customer.customer_name, phone_no: customer.phone_no },
        },
        balance_sheet_data: rows.map(({ day, amount, title, remarks }) => ({
          created: day,
          type: amount > 0 ? 'CR' : 'DR',
          amount_in_base: Math.abs(amount),
          title_of_particular: title,
          particular: escaped(remarks),
        })),
        paging_option: paging,
      }
    );
  },

  'POST /customer/addPayment.json': ({ shop, form }) => {
    const sent = form.record('CustomerBalanceSheet');
    const customer = shop.customers.withId(sent.number('customer_id'));
    const [currency_code, type] = [sent.text('currency_code'), sent.text('type')];
    // Rate and amount come as they were typed, so the user is told in the words of the form.
    const [rate, amount] = [
      Number(sent.text('rate')),
      money(Number(sent.text('amount_in_currency'))),
    ];
    // An amount is rounded before it is checked, so one that rounds to 0 is refused as well. These
    // checks must come before the division below, which needs a proper rate.
    refuse(
      !isCurrency(currency_code) && 'Please choose a currency.',
      !isAboveZero(rate) && 'The currency rate must be a number above 0.',
      !['CR', 'DR'].includes(type) && 'Please choose credit or debit.',
      !isAboveZero(amount) && 'The amount must be a number above 0.',
    );
    // The rate is the currency's amount for one unit of the base, so 50 at 0.01 is 5,000. The
    // result is checked again because two proper figures can still give one that is infinite or
    // rounds to 0.
    const amount_in_base = money(amount / rate);
    refuse(!isAboveZero(amount_in_base) && 'Please check the amount and the currency rate.');
    shop.payments.add({
      customer,
      payment_type: type === 'CR' ? 'cr' : 'dr',
      payment_method: '',
      description: sent.text('remarks'),
      currency_code,
      exchange_rate: rate,
      amount_in_currency: amount,
      amount_in_base,
    });
    return { message: `The payment of ${customer.customer_name} is saved.` };
  },
};

/**
 * Text that is no number has become `NaN` by now, which is refused here along with `Infinity`.
 */
const isAboveZero = (figure: number) => Number.isFinite(figure) && figure > 0;

/** The entries from a day on, after one that stands for all earlier ones. */
function since(start: string, entries: Entry[]): Entry[] {
  // Entries before the start are drawn together and those of the day itself stay, so the balance
  // at the end does not depend on the start. With 60,000 from before and 10,000 on the day, two
  // entries come to 70,000.
  const amount = balanceOf(entries.filter(({ day }) => day < start));
  const opening = { id: 0, day: start, title: 'Opening balance', remarks: '', amount };
  // When the earlier entries cancel out, or there are none, no opening line is added.
  return [...(amount === 0 ? [] : [opening]), ...entries.filter(({ day }) => day >= start)];
}

function paper(title: string, customer: Customer, start: string, entries: Entry[]): Paper {
  const sided = (balance: number) => [Math.abs(balance), balance > 0 ? 'Cr' : 'Dr'];
  // An opening balance is an entry like the others and so counts towards the credits or debits, by
  // its sign.
  const credits = balanceOf(entries.filter(({ amount }) => amount > 0));
  const debits = Math.abs(balanceOf(entries.filter(({ amount }) => amount < 0)));
  // Carried from row to row by the callback below, so the rows must be made once and in the order
  // of the ledger.
  let balance = 0;
  return {
    title,
    facts: [
      ['Customer', customer.customer_name],
      ['Customer No.', String(customer.id)],
      ['Period', start ? `from ${start}` : 'all time'],
    ],
    summary: {
      columns: ['Credit', 'Debit', 'Balance', 'Cr/Dr'],
      rows: [[credits, debits, ...sided(balanceOf(entries))]],
    },
    columns: ['Date', 'Particular', 'Remarks', 'Credit', 'Debit', 'Balance', 'Cr/Dr'],
    rows: entries.map(({ day, title, remarks, amount }) => {
      // Rounded at each step, so that small errors of floating point do not build up. After -200
      // and then 150 the rows end in `200 Dr` and `50 Dr`, and the last row agrees with the
      // summary.
      balance = money(balance + amount);
      const sides = amount > 0 ? [amount, ''] : ['', Math.abs(amount)];
      return [day, title, remarks, ...sides, ...sided(balance)];
    }),
  };
}

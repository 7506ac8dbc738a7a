/*
 * Checks the running balance, first in `runningBalance` alone and then through the detail page,
 * where a `Request` takes the place of the server call. The page cases answer or fail each request
 * by hand and compare the text on screen. Together they cover rounding, the carry from page to
 * page, the restart on another day, and markup in a remark.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { beforeEach, expect, it } from 'vitest';
import { GlobalApiService } from '../../api/company/global-api-service';
import { openPage } from '../../testing';
import { reportApp, Request } from '../testing';
import { CustomerBalanceDetailPage } from './customer-balance-detail';
import { runningBalance } from './ledger';

/**
 * The sign chooses the type and the amount itself is sent positive: -400 becomes a 'DR' of 400.
 */
const entries = (...amounts: number[]) =>
  amounts.map(amount => ({
    type: amount < 0 ? ('DR' as const) : ('CR' as const),
    amount_in_base: Math.abs(amount),
    created: '2020-11-09',
    title_of_particular: 'payment',
    particular: '',
  }));

let request: Request;

beforeEach(() => {
  reportApp();
  request = new Request();
  // Set before a page opens; the page looks the method up on the service each time it asks.
  TestBed.inject(GlobalApiService).getCustomerBalanceReport = request.send;
});

// 1000 - 400 - 600 is 0, which counts as Dr. In floating point 0.1 + 0.2 - 0.3 leaves a tiny rest
// above zero, which must not turn into Cr. Twice 0.004 makes 0.008 and shows 0.01, which would
// stay 0.00 if each step were rounded before adding.
it.each([
  [
    [1000, -400, -600, -250],
    ['1000.00 Cr', '600.00 Cr', '0.00 Dr', '250.00 Dr'],
  ],
  [
    [0.1, 0.2, -0.3],
    ['0.10 Cr', '0.30 Cr', '0.00 Dr'],
  ],
  [
    [0.004, 0.004],
    ['0.00 Cr', '0.01 Cr'],
  ],
])('the balance runs through %j', (amounts, balances) => {
  const shown = runningBalance(entries(...amounts), '');
  expect(shown.map(({ balanceAmt, cr_dr }) => `${balanceAmt} ${cr_dr}`)).toEqual(balances);
});

it.each([
  [-1200.5, 'Priya ₹ 1200.5 (Dr)'],
  [null, 'Priya ₹ 0'],
])('the summary of a balance of %s', async (balance_amount, row) => {
  const report = await openPage(CustomerBalanceDetailPage);
  const Customer = { customer_name: 'Priya', phone_no: null };
  request.answer({ summary_report: { 0: { balance_amount }, Customer } });
  // The selector also catches the "nothing found" text, so a null balance must give a row and not
  // that notice.
  expect(await report.read('tbody tr, .nothing-found')).toEqual([row]);
});

// An unknown word counts as empty on page 1 only. On page 2 it has to fail like a lost answer, or
// entries would go missing unnoticed.
it.each([
  ['failed', undefined],
  ['brought an unknown word', { response: 'maybe' }],
])('goes on over a page that %s at first, and from 0 on another day', async (_, answer) => {
  const report = await openPage(CustomerBalanceDetailPage, { id: 7 });
  const trigger = (selector: string, event: string, value?: string) => {
    report.fixture.debugElement.query(By.css(selector)).triggerEventHandler(event, value);
  };
  request.answer({ balance_sheet_data: entries(300) });
  await report.press('View Report List');
  // Reaching the end of the list asks for page 2.
  trigger('.list-end > i', 'seen');
  if (answer) {
    request.answer(answer);
  } else {
    request.fail();
  }
  // "Retry" asks for page 2 again and keeps the first entry: 300 - 500.5 gives -200.5, shown as
  // 200.50 (Dr).
  await report.press('Retry');
  request.answer({ balance_sheet_data: entries(-500.5) });
  expect(await report.read('article')).toEqual([
    'payment 09/Nov/2020 Credit ₹300 Debit 0 Balance ₹300.00 (Cr)',
    'payment 09/Nov/2020 Credit 0 Debit ₹500.5 Balance ₹200.50 (Dr)',
  ]);

  // Another day starts at page 1 with a balance of 0, so the 5 stands alone and nothing is carried
  // over from -200.5.
  trigger('date-button', 'valueChange', '2020-1-01');
  request.answer({ balance_sheet_data: entries(5) });
  expect(await report.read('dl > :last-child')).toEqual(['Balance ₹5.00 (Cr)']);
  expect(request.asked.map(([, page]) => page)).toEqual([1, 2, 2, 1]);
  expect(request.asked.at(-1)?.[0]).toEqual({ date: '2020-1-01', customer_id: 7, type: 'view' });
});

it('shows the formatting of a remark, and runs nothing of it', async () => {
  const report = await openPage(CustomerBalanceDetailPage);
  const particular = '<b>Cash</b><img src="x" onerror="alert(1)"><script>alert(2)</script>';
  request.answer({ balance_sheet_data: [{ particular }] });
  await report.press('View Report List');
  // The bold text must survive as an element, while neither the script nor the `onerror` attribute
  // may reach the page.
  expect(await report.read('article > div b')).toEqual(['Cash']);
  expect(report.all('[onerror], script')).toEqual([]);
});

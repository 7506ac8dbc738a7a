// What the pages of invoices, approvals, quotations and returns ask.
import type { Business, Item } from '../../../shop/model/items';
import type { TextKey } from '../../../src/app/core/texts';
import {
  chooseCustomer,
  inTurn,
  openChoices,
  openTicked,
  takeChoice,
  takeOther,
  tap,
  tapFirst,
  toItems,
  type,
  type Step,
} from '../../steps';
import type { PageName } from '../pages/page-classes';
import { ways } from '../pages/ways';
import type { Ask, Asks } from './ask';
import {
  after,
  also,
  choose,
  editing,
  load,
  nextPage,
  save,
  searching,
  typeNew,
} from './common-asks';

const remark = typeNew('Remark if any...', 'To be wrapped ');
const customers = load('customers', openChoices);

/** Every list to choose from is searched and read on in the same way. */
export const numbers = after(inTurn(toItems, openChoices), searching, nextPage);

/** The look-up of an item. Only gems tell that there is no network for it. */
export const lookUp = (page: PageName): Partial<Ask> => ({
  silentOn: ways[page].business === 'gems' ? [] : ['offline'],
});

/** The phone's scanner reads the code of an item that is in stock, and is closed the next time. */
const scan =
  (business: Business): Step =>
  async user => {
    const items: Item[] = user.shop[business].all;
    const item = items.find(of => user.shop.goods.at(of, 'stock').pcs > 0);
    await user.page.evaluate(ScanResult => {
      const readings = [{ ScanResult }];
      Object.defineProperty(window.phone.answers, 'CapacitorBarcodeScanner.scanBarcode', {
        get: () => readings.pop(),
        configurable: true,
      });
    }, item?.number);
    await user.tap('Scan');
  };

export const scanning = (list: PageName): Ask =>
  load('scanning', scan(ways[list].business), { ready: toItems, ...lookUp(list) });

function form(list: PageName, name: 'Invoice' | 'Approval' | 'Quotation'): Asks {
  const further: TextKey[] = name === 'Invoice' ? ['Payment Info'] : [];
  const pick = inTurn(openChoices, takeChoice(), tap('Add Item'));
  const edit = inTurn(tap('EDIT'), remark, tap('Items', ...further));
  return {
    opening: {},
    others: [
      customers,
      load('numbers', openChoices, { ready: toItems }),
      load('item', takeChoice(), {
        ready: toItems,
        lead: openChoices,
        steps: ['Add Item', ...further],
        ...lookUp(list),
      }),
      save('saving', inTurn(remark, toItems, pick, tap(...further)), tap(`Generate ${name}`, 'Ok')),
      editing(list, 'EDIT', ['Items', ...further]),
      save('saving a change', edit, tap(`Update ${name}`, 'Ok'), { on: list }),
    ],
  };
}

export function salesForm(list: PageName): Asks {
  // The terms of a customer. One without any is no fault: the form begins with its own. The same
  // customer again asks for none.
  const terms = load('terms', takeChoice(), {
    ready: inTurn(openChoices, takeChoice()),
    lead: inTurn(openChoices, takeOther, openChoices),
    silentOn: ['offline', 'failed', 'refused', 'wrongKey', 'empty'],
  });
  return also(form(list, 'Invoice'), terms, scanning(list));
}

export const approvalForm = (list: PageName) => form(list, 'Approval');
export const quotationForm = (list: PageName) => form(list, 'Quotation');

const customer = chooseCustomer('Shreya Banerjee');
export const soldItems = after(inTurn(customer, tap('Items')), searching, nextPage);

/** `loads` come before the saves, each of which makes the list of sold items shorter. */
export function returnForm(list: PageName, ...loads: Ask[]): Asks {
  const ticked = inTurn(
    customer,
    remark,
    tap('Items'),
    tapFirst('list-frame [type=checkbox]'),
    tap('Selected Items'),
  );
  return {
    opening: {},
    others: [
      customers,
      load('sold items', tap('Items'), { ready: customer }),
      ...loads,
      save('saving', ticked, tap('Save Return', 'Yes')),
      editing(list, 'EDIT', ['Filter', 'Edit Info']),
      save(
        'saving a change',
        inTurn(tap('EDIT', 'Filter', 'Edit Info'), remark, openTicked),
        tap('Update Return', 'Yes'),
        { on: list },
      ),
    ],
  };
}

/** `file`: what is chosen where the list offers more than a PDF. */
export const sharing = (file?: string): Ask =>
  save(
    `sharing ${file ?? 'Pdf'}`,
    undefined,
    async user => {
      await user.tap('SHARE', ...(file ? [user.first('button', file)] : []));
    },
    { request: /download/, bringsData: true, isHarmless: true },
  );

let toCancel = '';

/** Whatever the list shows by then, a second tap is for the same one. */
export const cancelling = save(
  'cancelling',
  async user => {
    toCancel = await user.first('article:not(.canceled) small').innerText();
  },
  user => user.tap(user.button('CANCEL', user.first('article', toCancel)), 'Yes'),
  { request: /deactivate/ },
);

export const contact = load('contact', tapFirst('document-summary > button'));

const info = tapFirst('ion-segment-button', 'Info');

/** The payments. All businesses have one page for them, and ask in different ways. */
export const payments = load('payments', tap('Payment'), { ready: info });

export const paying = (detail: PageName): Ask =>
  save(
    'paying',
    inTurn(info, tap('Payment'), choose('Payment Method', 'Cash'), type('Enter amount', '10')),
    tap('Save'),
    { on: detail },
  );

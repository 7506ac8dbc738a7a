// What the reports ask.
import { tap, tapFirst } from '../../steps';
import type { Ask, Asks } from './ask';
import { after, also, load, nextPage, save, searching, suggestions } from './common-asks';
import { longLedger } from './second-pages';

const download = (kind: 'PDF' | 'Excel'): Ask =>
  save(
    `download of ${kind}`,
    undefined,
    user => user.tap(user.top.getByLabel(`Download ${kind}`)),
    {
      request: /download/,
      isHarmless: true,
      silentOn: ['empty'], // An answer without an address has nothing to fetch, and nothing to say.
    },
  );

const ofReport = (...asks: Ask[]): Ask[] => asks.map(ask => ({ ...ask, isUnknownEmpty: true }));
const readingOn = after(tap('View Report List'), nextPage);

export const salesReport: Asks = {
  opening: { steps: ['View Report List'], panelBehind: 'View Report List', isUnknownEmpty: true },
  others: [download('PDF')],
};

export const categoryReport = also(
  salesReport,
  ...readingOn,
  ...ofReport(load('one category', tapFirst('summary-table button'))),
);

export const ledger: Asks = { ...also(salesReport, ...readingOn), given: longLedger };

/** A summary of the stock. Without categories it has nothing to add up, and shows that. */
export const stockReport: Asks = {
  opening: { steps: ['View Summary List'], isUnknownEmpty: true, silentOn: ['empty'] },
  others: [download('PDF')],
};

export const evaluation: Asks = {
  opening: { isUnknownEmpty: true },
  others: [
    download('Excel'),
    suggestions('Ex. Diamond, Ruby', 'a'),
    ...ofReport(searching),
    nextPage,
  ],
};

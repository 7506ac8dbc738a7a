/*
 * Checks the rows that jewellery, silver and gems show on their sheets. Records are turned into
 * facts, and `read` renders these through the real `FactRows`, so that labels, units and the marks
 * for missing values are compared as finished text. Places of silver are compared as plain data
 * instead. Some tests change their record between two readings, so the order of their steps
 * matters.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import type { GemsRecord } from '../../api/gems/records';
import type { JewelleryRecord } from '../../api/jewellery/records';
import type { SilverRecord, SilverStockLog } from '../../api/silver/records';
import { certificateFacts, gemsFacts } from '../gems/gems-facts';
import { jewelleryFacts } from '../jewellery/jewellery-facts';
import { silverFacts, silverPlaces } from '../silver/silver-facts';
import { FactRows } from './fact-rows';
import type { Fact } from './stock-facts';

/** The rows as the user reads them, a no-break space as any other. */
function read(facts: Fact[]): string[] {
  // The input is set before the first change detection, since the template needs its required
  // facts by then.
  const fixture = TestBed.createComponent(FactRows);
  fixture.componentRef.setInput('facts', facts);
  fixture.detectChanges();
  // Each row becomes its cells joined by a bar, so a label with nothing after it ends in one:
  // "Selling Code|". `\s` matches the no-break space too.
  return [...(fixture.nativeElement as HTMLElement).querySelectorAll('dl > div')].map(row =>
    [...row.children].map(({ textContent }) => textContent.replace(/\s/g, ' ').trim()).join('|'),
  );
}

// The first record has no design number at all and keeps the bare label; an empty text, set
// further down, removes the row.
it('jewellery shows what is known, and a blank design number not at all', () => {
  const stock = { stock_no: 'J1', net_wt: 4.8, gross_wt: 5.25, selling_price: 1500.5 };
  const piece = { JewelleryStock: { ...stock, selling_code: null } } as JewelleryRecord;
  expect(read(jewelleryFacts(piece))).toEqual([
    'Stock No.|J1',
    'Design No.|',
    'Net Wt.|4.8 Gms.',
    'Gross Wt.|5.25 Gms.',
    'Selling Price|1500.5',
    'Selling Code|',
  ]);
  Object.assign(piece.JewelleryStock, { design_no: '', status_text: 'Lost', remarks: 'Old' });
  piece.Metal = { metal_name: 'Gold', alias_name: '18K' };
  // The alias is expected in place of the metal's name. `arrayContaining` leaves the order and the
  // other rows open.
  expect(read(jewelleryFacts(piece, 'Priya Nair'))).toEqual(
    expect.arrayContaining(['Status|Lost', 'Customer|Priya Nair', 'Metal|18K', 'Remarks|Old']),
  );
  // The record still holds the empty design number from above. Joined into one text, the rows can
  // be searched for the label.
  expect(read(jewelleryFacts(piece)).join()).not.toContain('Design No.');
});

/**
 * Two price units on purpose: the one in the stock goes with cost and selling price, 142/gwt, and
 * the record's own with the average price on approval, 150/pcs. The empty size gives no row.
 */
const anklet = {
  SilverStock: {
    stock_no: 'S1',
    size: '',
    metal_alias: '925',
    pcs: 10,
    nw_per_pcs: 38.5,
    gw_per_pcs: 40,
    total_nw: 385,
    total_gw: 400,
    price_unit: 'gwt',
    cost_per_unit: 99,
    cost_code: '',
    selling_per_unit: 142,
    selling_code: '',
    labor: null,
    labor_remarks: null,
  },
  memo_pcs: 0,
  memo_price_per_unit: 150,
  price_unit: 'pcs',
} as SilverRecord;

it('silver is priced by the piece or the gram; its cost is not for customers', () => {
  const rows = read(silverFacts(anklet, false));
  // Cost and labour are told by how their labels begin; what remains must equal the customer's
  // rows, in the same order.
  const cost = rows.filter(row => /^(Cost|Labor)/.test(row));
  const picked = rows.filter(row => !cost.includes(row));
  // An empty code shows as dashes, whereas missing labour leaves its label bare.
  expect(cost).toEqual(['Cost Price|99/gwt', 'Cost Code|---', 'Labor|', 'Labor Remarks|']);
  expect(read(silverFacts(anklet, true))).toEqual(picked);
  expect(picked).toEqual([
    'StockNo.|S1',
    'Design No.|',
    'Metal Alias|925',
    'Pcs Pair|10',
    'Nwt.|38.5 Gms / gwt',
    'Total Nwt.|385 GMS',
    'Gwt.|40 GMS / gwt',
    'Total Gwt.|400 GMS',
    'On Approval Pcs|0',
    'Average price Approval|150/pcs',
    'Selling Price|142/gwt',
    'Selling Code|---',
  ]);
});

// Of the two stock entries only the later one, 2.25, is kept, and it moves behind the memos, which
// keep their order. Net weights become texts with three decimals and a missing one stays null,
// while the gross weight passes as it is.
it('of silver, what is in stock stands last and once', () => {
  const log = (type: 'Stock' | 'Memo', nwt: number | null) =>
    ({ type, pcs: 1, nwt, gwt: 2, created: '', modified: '2019-03-04 18:05:00' }) as SilverStockLog;
  const logs = [log('Stock', 1), log('Memo', 1.5), log('Stock', 2.25), log('Memo', null)];
  // The time comes from `modified`, read as UTC: 18:05 is 23:35 in Kolkata, five and a half hours
  // ahead.
  const created = 'Mar 4th 2019, 23:35';
  expect(silverPlaces(logs, 'Asia/Kolkata')).toEqual([
    { type: 'On Memo', pcs: 1, nwt: '1.500', gwt: 2, created },
    { type: 'On Memo', pcs: 1, nwt: null, gwt: 2, created },
    { type: 'Stock', pcs: 1, nwt: '2.250', gwt: 2, created },
  ]);
});

// A count of 0 is a value and shows as 0. Missing values mostly show as N/A, but the SKU number
// and the cost code keep a bare label.
it('gems mark what is missing, and show cut and colour where no certificate does', () => {
  const packet = {
    GemsStock: {
      lot_no: '',
      sku_no: null,
      stock_pcs: 0,
      stock_wt: null as number | null,
      selling_price_per_cts: 1500,
      cost_price_per_cts: null,
      cost_code: '',
      certification_type: 'certified',
    },
    Stone: { stone: 'Ruby' },
    Shape: { shape: null },
    Size: { size: '2 mm' },
    Cut: { cut: 'Oval' },
    Color: { color: null },
    Quality: { quality: null },
    Origin: { origin: null },
    memo_wt: 0,
  } as GemsRecord;
  const rows = read(gemsFacts(packet));
  expect(rows).toEqual([
    'Stone Name|Ruby',
    'Lot No.|N/A',
    'SKU No.|',
    'Shape|N/A',
    'Size|2 mm',
    'Stock Pcs|0',
    'Stock Wt|N/A Cts.',
    'Cost Price|N/A Cts',
    'Cost Code|',
    'Selling Price|1500/Cts',
    'Selling Code|N/A',
    'Purchase Pcs|N/A',
    'Purchase Wt|N/A Cts.',
    'On Approval Wt|0 Cts.',
    'Description|N/A',
  ]);
  // An undefined number must read like null, and a price that comes as text like the same number,
  // so the rows don't change.
  Object.assign(packet.GemsStock, { sku_no: undefined, selling_price_per_cts: '1500' });
  expect(read(gemsFacts(packet))).toEqual(rows);
  // Without a certificate the four attributes are added after the same rows, and those unknown are
  // marked N/A.
  packet.GemsStock.certification_type = 'non_certified';
  const attributes = ['Cut|Oval', 'Color|N/A', 'Quality|N/A', 'Origin|N/A'];
  expect(read(gemsFacts(packet))).toEqual([...rows, ...attributes]);

  const certificate = {
    ...packet,
    CertificateDetail: { id: 1, cert_no: '77', description: null },
    Lab: { lab: '' },
    Fluorescence: { fluorescence: null },
    Treatment: { treatment: null },
  };
  // Unknown colour, fluorescence and treatment give no row here, unlike the N/A above, but an
  // empty lab and a missing description keep their labels.
  expect(read(certificateFacts(certificate))).toEqual([
    'Lab:|',
    'Certificate No:|77',
    'Cut:|Oval',
    'Description:|',
  ]);
});

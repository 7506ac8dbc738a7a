/*
 * Drives the quotation endpoints of all three businesses through a running app, posting what the
 * client's own form functions build. Results are checked in later answers or directly in the
 * `shop` behind the app. Numbers such as J1122 or SD-101 and their prices belong to the seeded
 * goods, so a change to the seed can upset these expectations.
 */
import type { PostedQuotation } from '../../../src/app/api/document-forms';
import type { GemsAnswers } from '../../../src/app/api/gems/answers';
import { quotationForm as gemsForm } from '../../../src/app/api/gems/forms';
import { quotationForm as jewelleryForm } from '../../../src/app/api/jewellery/forms';
import type { Figure, FileAnswer, Id } from '../../../src/app/api/records';
import type { Values } from '../../../src/app/api/request-fields';
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import { quotationForm as silverForm } from '../../../src/app/api/silver/forms';
import { ONE_PIECE } from '../../model/quantity';
import { expect, lend, newest, test } from '../../testing';

/**
 * The blank id makes a save add a quotation; the tests put a stored id over it to change one.
 */
const HEADER: PostedQuotation = {
  date: '2024-3-05',
  customer_name: 'Priya Nair',
  phone_no: '12345',
  currency_code: 'USD',
  rate: 0.012,
  remarks: 'Until Friday',
  id: '',
};

test('a piece on approval can be quoted and stays where it is; a sold one cannot', async ({
  app,
  running: { shop },
}) => {
  const at = '/jewellery_quotation';
  const ring = shop.jewellery.withNumber('J1122');
  // Puts the ring on approval, which must not keep it from being quoted.
  lend(shop, ring, ONE_PIECE);
  const sold = shop.jewellery.all.find(item => shop.goods.at(item, 'sold').pcs > 0);
  const found = async (stock_id?: Id) =>
    (await app.get<{ stock_data: unknown[] }>(`${at}/stockDetail.json`, { stock_id })).stock_data;
  // One answer for the lent ring, none for the sold piece.
  expect([(await found(ring.id)).length, (await found(sold?.id)).length]).toEqual([1, 0]);

  // The price goes out as text, as a form field would, and is expected back below as the number
  // 1234.5.
  const JewellerySaleItem = [{ JewelleryStock: { id: ring.id, selling_price: '1234.50' } }];
  const save = (id: Id) =>
    app.post(`${at}/add.json`, jewelleryForm({ ...HEADER, id, JewellerySaleItem }));
  await save('');
  const { id, number: invoice_no } = newest(shop, 'jewellery', 'quotation');
  await app.get(`${at}/deactivate.json`, { invoice_no });
  // Neither quoting nor cancelling moves the ring: its history has no more than two entries after
  // both.
  expect(shop.goods.history(ring)).toHaveLength(2);
  expect(await app.get(`${at}/index.json`, { general_search: invoice_no })).toMatchObject({
    quotation_invoices: [
      { JewelleryQuotation: { status: 2, quotation_amount: 1234.5, total_items: 1 } },
    ],
  });
  // The same form with the id of the cancelled quotation is a change, and that is refused.
  expect(await save(id)).toMatchObject({ errors: [`${invoice_no} is cancelled.`] });

  for (const [path, ending] of [
    ['pdfView', '.pdf'],
    ['excelQuotation', '.xlsx'],
  ] as const) {
    const file = await app.get<FileAnswer>(`${at}/${path}.json`, { invoice_no });
    expect(file.file_full_http_path).toContain(invoice_no + ending);
    // The link has to lead to a file that can really be fetched, not just carry the right name.
    expect((await fetch(file.file_full_http_path ?? '')).ok).toBe(true);
  }
});

test('designs are quoted, and a stored line that is not sent again is dropped', async ({
  app,
  running: { shop },
}) => {
  const at = '/sj/quotation';
  // A number that no design has falls back to id 1, which lets the test send a line for an unknown
  // item.
  const line = (number: string, issued_pcs: Figure, id?: Id) => ({
    id,
    Design: {
      id: shop.designs.scanned(number)?.id ?? 1,
      issued_pcs,
      issued_gwt: 8.6,
      issued_nwt: 7.64,
      price_unit: 'pcs' as const,
      selling_per_unit: '22.68',
      selling_total: '45.36',
    },
  });
  const save = (id: Id, ...DesignItems: ReturnType<typeof line>[]) =>
    app.post(`${at}/add.json`, silverForm({ ...HEADER, id, DesignItems }));
  // No pieces means no quantity, even though the line carries weights.
  expect(await save('', line('SD-105', 0))).toMatchObject({
    errors: ['SD-105: please enter a quantity.'],
  });
  expect(await save('', line('none', 2))).toMatchObject({ errors: ['This item is not known.'] });

  await save('', line('SD-105', 2), line('SD-101', 2));
  const { id, number: invoice_no, lines } = newest(shop, 'silver', 'quotation');
  // The second save sends the SD-105 line with its stored id and leaves SD-101 out, which has to
  // drop that line.
  await save(id, line('SD-105', 2, lines[0]?.id));
  // The total is 45.36, so the dropped line no longer counts; with both it would be 90.72. The
  // design keeps its own price of 1890 while the line has 22.68, which is 1890 at the rate of
  // 0.012.
  expect(await app.get(`${at}/add.json`, { invoice_no })).toMatchObject({
    quotation_issue_data: { SilverJewelleryQuotation: { phone_no: '12345', total_price: 45.36 } },
    design_data: [
      {
        Design: { design_no: 'SD-105', selling_per_unit: 1890 },
        SilverJewelleryQuotationItem: { id: lines[0]?.id, pcs: 2, gwt: 8.6, price_per_unit: 22.68 },
      },
    ],
  });
});

test('designs are found by code, text and price', async ({ app, running: { shop } }) => {
  const design = shop.designs.withNumber('SD-101');
  const scanned = async (barcode_value: string) =>
    (
      await app.get<SilverAnswers['getQuotationItemDetail']>('/sj/quotation/scanBarcode.json', {
        barcode_value,
      })
    ).silver_stock_data?.Design;
  const found = { design_no: 'SD-101', barcode: design.barcode, status: 1 };
  expect(await scanned(design.barcode)).toMatchObject(found);
  // The number of a silver item leads to the design that it was made from, just as the design's
  // own barcode does.
  expect(await scanned('S1076')).toMatchObject(found);
  expect(await scanned('nothing')).toBeUndefined();

  const listed = async (query: Values) => {
    const { designs_data, max_selling_price } = await app.get<
      SilverAnswers['getDesignList_ForQuotation']
    >('/sj/quotation/getStockListFiltered.json', query);
    return [max_selling_price, designs_data?.map(({ Design }) => Design.design_no)];
  };
  // The highest price stays at 4890 in all three searches: it belongs to the text searched for,
  // and neither a lowest price nor a left-out design changes it.
  expect(await listed({ universal_search: 'anklet' })).toEqual([4890, ['SD-116', 'SD-101']]);
  expect(await listed({ universal_search: 'anklet', selling_price_from: 140 })).toEqual([
    4890,
    ['SD-101'],
  ]);
  expect(await listed({ universal_search: 'anklet', not_in_ids: design.id })).toEqual([
    4890,
    ['SD-116'],
  ]);
});

test('gems are quoted beyond the stock, under the names of their line', async ({
  app,
  running: { shop },
}) => {
  const at = '/gems_quotation';
  const ruby = shop.gems.withNumber('G1076');
  const save = (stock_wt_input: Figure, selling_price_total: Figure) => {
    // The nine pieces stay the same in each save, so the refusal of a weight of 0 shows that for
    // gems the weight is the quantity.
    const GemsStock = {
      id: ruby.id,
      stock_pcs_input: 9,
      stock_wt_input,
      selling_price_per_cts: 14.81,
      selling_price_total,
    };
    return app.post(`${at}/add.json`, gemsForm({ ...HEADER, gemsQuotationItem: [{ GemsStock }] }));
  };
  expect(await save(0, 0)).toMatchObject({ errors: ['G1076: please enter a quantity.'] });
  expect(await save(1, -5)).toMatchObject({ errors: ['G1076: no figure can be below 0.'] });
  // The blank form announces the number that the next save will take, and the quotation is looked
  // up by it afterwards.
  const { invoice_no } = await app.get<GemsAnswers['getBasicDetalForNewQuotation']>(
    `${at}/add.json`,
  );
  // 100 times 14.81 would be 1481.00; the 1481.47 expected below shows that the total sent is kept
  // and not worked out again.
  await save(100, '1481.47');
  expect(await app.get(`${at}/view.json`, { invoice_no })).toMatchObject({
    quotation_data: {
      GemsQuotation: { total_price: 1481.47, remarks: 'Until Friday' },
      GemsQuotationItem: [
        { wt: 100, Shape: { shape: 'Oval' }, certificate_details: [{ Lab: { lab: 'GIA' } }] },
      ],
    },
  });
});

test('the amount of a seeded design is its price times its quantity', ({ running: { shop } }) => {
  const lines = shop.documents.list('silver', 'quotation').flatMap(quotation => quotation.lines);
  for (const { price, price_per_unit = 0, price_unit, quantity } of lines) {
    // The unit decides what the price is multiplied by: a price of 20 for 3 pieces weighing 12
    // makes 60 by pcs and 240 by weight.
    const units = price_unit === 'pcs' ? quantity.pcs : quantity.wt;
    // Both sides are rounded to two places, so that tiny errors of floating-point multiplication
    // don't fail the test.
    expect(price.toFixed(2)).toBe((price_per_unit * units).toFixed(2));
  }
});

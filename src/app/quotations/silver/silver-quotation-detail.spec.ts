/*
 * Opens the page of a silver quotation on canned answers, taps its only line and looks at what
 * reaches the design's page. tapLine does the shared part and returns the spy on the modal, with
 * the rows of the design lookup as its one variable. With a row the modal has to open, and without
 * rows nothing may happen.
 */
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import { pages } from '../../pages';
import { providers } from '../../providers';
import { openPage } from '../../testing';
import { SilverQuotationDetailPage } from './silver-quotation-detail';

const Design = { id: 12, design_no: 'SD-12' };
const image_thumbs = [{ small_url: 'anklet.jpg' }];
const used_stones = { 4: 'Ruby' };
const line = { Design, Category: { category_name: 'Anklet' }, total_price: 100000, status: 1 };
const quotation_invoice_data = {
  SilverJewelleryQuotation: { invoice_no: 'SQ-7', total_price: null },
  SilverJewelleryQuotationItem: [line],
  Customer: {},
  Currency: { unicode: '$' },
};

async function tapLine(design_data?: object[]) {
  TestBed.configureTestingModule({ providers });
  const modal = vi.spyOn(TestBed.inject(Navigation), 'modal').mockResolvedValue(undefined);
  const getQuotationItemDetail = vi.fn(() => of({ response: 'success', design_data, used_stones }));
  const getQuotationDetail = () => of({ response: 'success', quotation_invoice_data });
  const api = TestBed.inject(SilverApiServiceProvider);
  // The methods have to be replaced before the page is created, since the page reads
  // getQuotationDetail while its fields are being set.
  Object.assign(api, { getQuotationDetail, getQuotationItemDetail });
  const { element, all, click } = await openPage(SilverQuotationDetailPage);
  // The header's total of null has to show as 0, and the line's 100000 with Indian grouping as
  // 1,00,000. The s flag lets the pattern run across line breaks.
  expect(element.textContent).toMatch(/\(1Items\).*\$\s0.*\$\s1,00,000/s);
  await click(all('detail-line button')[0]);
  expect(getQuotationItemDetail).toHaveBeenCalledExactlyOnceWith(12, 'design_id');
  return modal;
}

it('a line opens its design to look at, with its photographs and stones', async () => {
  // The thumbnails are expected a second time as `gallery`, and the stones, which stand beside the
  // rows in the answer, inside the design.
  expect(await tapLine([{ Design, image_thumbs }])).toHaveBeenCalledExactlyOnceWith(
    pages.SilverQuotationItemDetailPage,
    expect.objectContaining({
      itemDetail: { Design, image_thumbs, gallery: image_thumbs, used_stones },
      isForAddEdit: false,
    }),
  );
});

it('a design that is no longer there opens nothing', async () => {
  const told = vi.spyOn(ProSpecificLib.prototype, 'showAlert');
  expect(await tapLine()).not.toHaveBeenCalled();
  // The lookup succeeds and merely has no rows, so it must not raise an alert either.
  expect(told).not.toHaveBeenCalled();
});

/*
 * Checks on the jewellery, silver and gems list pages that a quotation lacking its header is
 * dropped without taking its neighbours along.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { expect, it } from 'vitest';
import { GemsApiServiceProvider } from '../api/gems/gems-api-service';
import { ApiServiceProvider } from '../api/jewellery/jewellery-api-service';
import { SilverApiServiceProvider } from '../api/silver/silver-api-service';
import { providers } from '../providers';
import { openPage } from '../testing';
import { GemsQuotationListPage } from './gems/gems-quotation-list';
import { QuotationListPage } from './jewellery/quotation-list';
import { SilverQuotationListPage } from './silver/silver-quotation-list';

it.each<[string, Type<unknown>, Type<object>]>([
  ['JewelleryQuotation', QuotationListPage, ApiServiceProvider],
  ['SilverJewelleryQuotation', SilverQuotationListPage, SilverApiServiceProvider],
  ['GemsQuotation', GemsQuotationListPage, GemsApiServiceProvider],
])('a row without its %s is left out, and the others show', async (model, type, service) => {
  TestBed.configureTestingModule({ providers });
  const Customer = { customer_name: 'Priya Nair' };
  // The first row has a customer and nothing else; the second has its header under the name that
  // this business uses.
  const rows = [{ Customer }, { Customer, [model]: { id: 7, invoice_no: 'Q-7', status: 1 } }];
  // Must happen before the page opens, because the list's settings pick up `getQuotationList`
  // while the page is being built.
  Object.assign(TestBed.inject(service), {
    getQuotationList: () => of({ response: 'success', quotation_invoices: rows }),
  });
  const list = await openPage(type);
  // Comparing with an array of one also fails if an empty card is drawn for the first row.
  expect(await list.read('.card')).toEqual([expect.stringContaining('Q-7')]);
});

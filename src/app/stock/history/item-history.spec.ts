import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { expect, it } from 'vitest';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { pages } from '../../pages';
import { providers } from '../../providers';
import { openPage } from '../../testing';

it.each([
  [pages.ActiveItemHistroyPage, ApiServiceProvider, 'getJewelItemHistory'],
  [pages.ActiveSilverItemHistroyPage, SilverApiServiceProvider, 'getJewelItemHistory'],
  [pages.ActiveGemsItemHistroyPage, GemsApiServiceProvider, 'getItemHistory'],
] as const)(
  '%o tells when something happened, not since when its user is one',
  async (page, service, request) => {
    TestBed.configureTestingModule({ providers });
    const happened = { created: '2019-03-04 18:05:00', title_of_particular: 'Sold' };
    const user = { first_name: 'Asha', created: '2001-01-01 00:00:00' };
    const entry = {
      JewelleryStockHistory: happened,
      SilverStockHistory: happened,
      GemsStockHistory: happened,
      Created: user,
      CreatedBy: user,
    };
    const api = TestBed.inject<Record<string, unknown>>(service as never);
    api[request] = () => of({ response: 'success', history: [entry] });
    const { read } = await openPage<unknown>(await page());
    expect((await read('.card > small')).join()).toMatch(/Asha\s+Monday Mar 04 2019/);
  },
);

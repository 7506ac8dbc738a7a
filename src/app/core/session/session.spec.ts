import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { LoginUserSessionProvider, type SessionRecord } from './session';

const record: SessionRecord = {
  auth_token: 'token',
  user_data: { User: { username: 'Priya' }, Location: { id: 3, time_zone: 'Asia/Kolkata' } },
  currency_data: {
    Currency: { currency_code: 'INR', currency_name: 'Rupee', unicode: '&#8377;', code: '₹' },
  },
  prmissionData: {
    jewellery_type: 'silver',
    jewellery_sales_add_form: 'deltd',
    jewellery_catalogue_view_fields: 'stock_no,design_no',
  },
  site_info: {},
};
let session: LoginUserSessionProvider;

beforeEach(() => {
  session = TestBed.inject(LoginUserSessionProvider);
});

afterEach(() => {
  localStorage.clear();
});

it('keeps a login until it is removed, and the carts end with it', () => {
  expect(session.isUserLogedIn()).toBe(false);
  expect(session.getUserSessionData()).toBeNull();
  session.setUserSessionData(record);
  expect(session.getUserSessionData()).toEqual(record);
  localStorage.setItem('cartItems_JS', '[{}]');
  localStorage.setItem('authUrl', 'https://shop.example');
  session.removeUserSession();
  expect(Object.fromEntries(Object.entries(localStorage))).toEqual({
    cartItems_Gems: '[]',
    cartItems_JS: '[]',
    authUrl: 'https://shop.example',
  });
});

it('answers what the pages ask', () => {
  session.setUserSessionData(record);
  expect(session.getTimeZone()).toBe('Asia/Kolkata');
  expect(session.getLoctionId()).toBe(3);
  expect(session.permission_dsc_ele_theme()).toBe(1);
  expect(session.permsn_jwlry_catlog_flds()).toEqual(['stock_no', 'design_no']);

  const Location = { id: null, time_zone: null };
  session.setUserSessionData({
    ...record,
    user_data: { ...record.user_data, Location },
    prmissionData: { jewellery_sales_add_form: '', jewellery_catalogue_view_fields: null },
  });
  expect(session.getTimeZone()).toBe('');
  expect(session.getLoctionId()).toBe('');
  expect(session.permission_dsc_ele_theme()).toBe(0);
  expect(session.permsn_jwlry_catlog_flds()).toEqual([]);
});

it('a session that was stored without the details of the shop has none', () => {
  localStorage.setItem('logedInUserData', JSON.stringify({ ...record, site_info: undefined }));
  TestBed.resetTestingModule();
  expect(TestBed.inject(LoginUserSessionProvider).getUserSessionData()?.site_info).toEqual({});
});

it.each(['{', 'null', '{}', '{"user_data":{"User":{}}}'])(
  'takes a stored %s for no session',
  stored => {
    localStorage.setItem('logedInUserData', stored);
    TestBed.resetTestingModule();
    expect(TestBed.inject(LoginUserSessionProvider).isUserLogedIn()).toBe(false);
  },
);

import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { providers } from '../../providers';
import { settings } from '../settings';
import { ProSpecificLib } from './pro-specific-lib';

const alerts = () => [...document.querySelectorAll('ion-alert')];

it('shows one alert at a time, and the next one however the last was closed', async () => {
  TestBed.configureTestingModule({ providers });
  const pro = TestBed.inject(ProSpecificLib);
  pro.showAlert('ALERT!', 'first');
  pro.onInternetDisconnect({ response: 'internet' });
  await expect.poll(() => alerts().map(alert => alert.message)).toEqual(['first']);

  await alerts()[0]?.dismiss();
  pro.onInternetDisconnect({ response: 'error' });
  pro.onInternetDisconnect({ response: 'internet' });
  await expect.poll(() => alerts().map(alert => alert.message)).toEqual([pro.noInternetMsg]);
  await alerts()[0]?.dismiss();
});

it('asks the server that the build names, whichever was stored before', () => {
  const made = () => {
    TestBed.resetTestingModule().configureTestingModule({ providers });
    return TestBed.inject(ProSpecificLib).getAuthenticateURL();
  };
  localStorage.setItem('authUrl', 'https://old.example/api');
  expect(made()).toBe('https://old.example/api');
  vi.spyOn(settings, 'shopServer', 'get').mockReturnValue('https://new.example/api');
  expect(made()).toBe('https://new.example/api');
  vi.restoreAllMocks();
  localStorage.clear();
});

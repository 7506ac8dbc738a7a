import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, it } from 'vitest';
import { providers } from '../../providers';
import { LoaderProvider } from './loader';

let loader: LoaderProvider;
const shown = () => [...document.querySelectorAll('ion-loading')].map(({ message }) => message);

beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  loader = TestBed.inject(LoaderProvider);
});

it('shows one indicator, whoever starts and stops it', async () => {
  loader.startLoader('Please wait...');
  loader.startLoader('Processing for logout...');
  await expect.poll(shown).toEqual(['Please wait...']);
  loader.stopLoader();
  await expect.poll(shown).toEqual([]);
});

it('leaves nothing behind when it is stopped in the moment it starts', async () => {
  loader.startLoader('first');
  loader.stopLoader();
  loader.startLoader('second');
  await expect.poll(shown).toEqual(['second']);
  loader.stopLoader();
  await expect.poll(shown).toEqual([]);
});

it('shows itself again for the next wait after the back button has closed it', async () => {
  loader.startLoader('first');
  await expect.poll(shown).toEqual(['first']);
  await document.querySelector('ion-loading')?.dismiss();
  loader.startLoader('second');
  await expect.poll(shown).toEqual(['second']);
  loader.stopLoader();
  await expect.poll(shown).toEqual([]);
});

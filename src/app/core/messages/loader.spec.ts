import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, it } from 'vitest';
import { providers } from '../../providers';
import { LoaderProvider } from './loader';

let loader: LoaderProvider;
const shown = () => [...document.querySelectorAll('ion-loading')].map(({ message }) => message);
const close = () => document.querySelector('ion-loading')?.dismiss();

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

it('once the user has closed it, the next wait has its own, which a late end leaves alone', async () => {
  const endFirst = loader.wait('first');
  await expect.poll(shown).toEqual(['first']);
  await close();
  expect(loader.isLoaderShowing).toBe(false);
  const endSecond = loader.wait('second');
  await expect.poll(shown).toEqual(['second']);
  endFirst();
  expect(loader.isLoaderShowing).toBe(true);
  endSecond();
  await expect.poll(shown).toEqual([]);
});

it('a tap on what still runs brings it back, until that ends', async () => {
  const end = loader.wait('first');
  await expect.poll(shown).toHaveLength(1);
  await close();
  await expect.poll(shown).toEqual([]);
  loader.showAgain('again');
  await expect.poll(shown).toHaveLength(1);
  end();
  await expect.poll(shown).toEqual([]);
  loader.showAgain();
  expect(loader.isLoaderShowing).toBe(false);
});

/*
 * Sends a full-width text through one labelled field of a page, as an input method would, and
 * checks what stands there once the composition ends. One row expects the text back unchanged, the
 * others expect plain letters.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import type { PageRef } from '../../core/pages/navigation';
import { pages } from '../../pages';
import { providers } from '../../providers';
import { openPage } from '../../testing';

it.each<[string, string, PageRef]>([
  ['Design No.', 'D-32', pages.AddStockPage],
  ['Size', 'Ｄ－３２', pages.AddStockPage],
  ['Lot No.', 'D-32', pages.AddPacketStockPage],
  ['Email', 'D-32', pages.AddNewCustomerPage],
])('"%s" composed as Ｄ－３２ is %s', async (label, expected, page) => {
  TestBed.configureTestingModule({ providers });
  const { all } = await openPage(await page());
  const field = all<HTMLIonInputElement>('ion-input').find(input => input.label === label);
  const input = (await field?.getInputElement()) ?? expect.fail();
  input.value = 'Ｄ－３２';
  input.dispatchEvent(new InputEvent('input', { bubbles: true, isComposing: true }));
  input.dispatchEvent(new CompositionEvent('compositionend', { bubbles: true }));
  // Nothing is awaited after the events, so the conversion has to be finished within their
  // handlers.
  expect(input.value).toBe(expected);
});

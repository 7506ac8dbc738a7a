/*
 * Drives `Dialogs` through Ionic's real overlays in the document: a test opens one, taps buttons
 * by their text and checks the answer. Since overlays fade in and out, the tests wait for buttons
 * to appear, and some check what is still on the screen at the moment of the answer.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, it, vi } from 'vitest';
import { providers } from '../../providers';
import { Dialogs } from './dialogs';
import { ProSpecificLib } from './pro-specific-lib';

const offer = {
  title: { words: 'Share (Q7)' },
  entries: [
    { text: { words: 'Pdf' }, value: 'pdf' },
    { text: { words: '<b>Sheet</b>' }, value: 'sheet' },
  ],
};

let dialogs: Dialogs;
/**
 * An alert that is created but not yet presented is left out; one that is fading still counts.
 */
const shown = () => [
  ...document.querySelectorAll<HTMLIonAlertElement>('ion-alert:not(.overlay-hidden)'),
];

async function tap(text: string): Promise<void> {
  const button = await vi.waitUntil(
    () =>
      [
        ...document.querySelectorAll<HTMLElement>('[id^=ion-overlay]:not(.overlay-hidden) button'),
      ].find(({ textContent }) => textContent === text),
    { timeout: 9000 },
  );
  button.click();
}

beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  dialogs = TestBed.inject(Dialogs);
});

it.each([
  ['Pdf', 'pdf'],
  ['<b>Sheet</b>', 'sheet'],
  ['Cancel', undefined],
])('a sheet answers a tap on %s', async (text, value) => {
  const answer = dialogs.sheet(offer);
  await tap(text);
  expect(await answer).toBe(value);
});

// The answer is looked up by the place of the marked entry. With none marked, "Ok" brings no
// place, and the lookup at -1 gives undefined.
it.each([
  [['Ok'], 'sheet', 'sheet'],
  [['Pdf', 'Ok'], 'sheet', 'pdf'],
  [['Pdf', 'Cancel'], 'sheet', undefined],
  [['Ok'], undefined, undefined],
])('a choice answers %o, with %s marked', async (taps, marked, value) => {
  const answer = dialogs.choose(offer, marked);
  for (const text of taps) {
    await tap(text);
  }
  expect(await answer).toBe(value);
});

it.each([
  [{}, false],
  [{ backdropDismiss: false }, true],
])('a tap beside a question with %o', async (option, isYes) => {
  const answer = dialogs.ask({ title: 'ALERT!', message: { words: 'Save?' }, ...option });
  const backdrop = await vi.waitUntil(() => shown()[0]?.querySelector('ion-backdrop'));
  backdrop.click();
  // In the first case the tap on the backdrop has already decided the answer, so this one must not
  // change it. In the second the backdrop does nothing.
  await tap('Yes');
  expect(await answer).toBe(isYes);
});

it.each([
  ['Yes', () => dialogs.ask({ title: 'ALERT!', message: { words: 'Save?' } }), true],
  ['No', () => dialogs.ask({ title: 'ALERT!', message: { words: 'Save?' } }), false],
  ['Ok', () => dialogs.success({ words: 'Saved.' }), undefined],
])('what follows "%s" comes before the alert has faded', async (button, open, expected) => {
  const answer = open();
  await tap(button);
  expect(await answer).toBe(expected);
  // The answer comes as the alert begins to close, so it is still in the document.
  expect(shown()).toHaveLength(1);
});

it('a question hides no message: it comes once that is closed', async () => {
  TestBed.inject(ProSpecificLib).showAlert('ALERT!', 'The discount is 100 % now.');
  const answer = dialogs.ask({ title: 'SAVE!', message: { words: 'Save?' } });
  await tap('Close');
  // The question isn't even created until the message is gone.
  expect(shown().map(({ message }) => message)).toEqual(['The discount is 100 % now.']);
  await tap('Yes');
  expect(await answer).toBe(true);
});

it('a double tap asks once, and another tap later asks anew', async () => {
  const ask = () => dialogs.ask({ title: 'DELETE!', message: { words: 'Delete?' } });
  const answers = [ask(), ask()];
  await tap('Yes');
  // The second call finds the same words among the open questions and is answered false without an
  // alert.
  expect(await Promise.all(answers)).toEqual([true, false]);
  // Until the old alert is gone, the next tap could hit its "Yes" button.
  await expect.poll(() => shown().length).toBe(0);
  const later = ask();
  await tap('Yes');
  expect(await later).toBe(true);
});

/*
 * Types into a real ion-input that carries NumberField and ngModel, and checks the text, the
 * selection, the model and the entered event. The tests play the browser's part: they set the
 * inner input's value and send the events that typing, composing, tapping and leaving would cause.
 * Selection is settled only after the directive has waited for the zone, so those tests wait
 * before they look.
 */
import { Component, ViewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormsModule, NgModel } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { expect, it, vi } from 'vitest';
import { painted } from '../../core/pages/pauses';
import { providers } from '../../providers';
import { NumberField } from './number-field';

/**
 * The price is noted at the moment of entered, which also shows that the model has the new figure
 * by then.
 */
@Component({
  template: `<ion-input [(ngModel)]="price" (entered)="entered.push(price)" number="decimal" />`,
  imports: [FormsModule, IonInput, NumberField],
})
class Price {
  price = '';
  readonly entered: string[] = [];
  @ViewChild(NgModel) readonly model!: NgModel;
}

/**
 * ngModel writes its first value a microtask late, hence the wait for a stable fixture before the
 * inner input is used.
 */
async function open(price: string) {
  TestBed.configureTestingModule({ providers });
  const fixture = TestBed.createComponent(Price);
  fixture.componentInstance.price = price;
  fixture.autoDetectChanges();
  await fixture.whenStable();
  const field = (fixture.nativeElement as HTMLElement).querySelector('ion-input') ?? expect.fail();
  const input = await field.getInputElement();
  const heard: string[] = [];
  // The directive's listener captures on the host and so runs first: what is noted here has
  // already been put right, and an event that it stops is missing.
  input.addEventListener('input', () => heard.push(input.value));
  return { input, heard, fixture, price: fixture.componentInstance };
}

/** Changes the text as a browser does, and tells. */
function type(input: HTMLInputElement, text: string, isComposing = false): void {
  input.value = text;
  input.dispatchEvent(new InputEvent('input', { bubbles: true, isComposing }));
}

const selectedIn = (input: HTMLInputElement): string =>
  input.value.slice(input.selectionStart ?? 0, input.selectionEnd ?? 0);

it('marks what is no number', async () => {
  const { control } = (await open('12.50')).price.model;
  expect(control.valid).toBe(true);
  control.setValue('12.');
  expect(control.valid).toBe(false);
});

it('takes a comma for the point where the device does, and leaves the cursor behind it', async () => {
  // Makes the device look like one that writes a decimal comma, whatever the machine running the
  // test uses.
  vi.spyOn(Number.prototype, 'toLocaleString').mockReturnValue('1,5');
  const { input, heard } = await open('525');
  // The cursor stands behind "5,", which is rewritten as "5.", also two characters long, so it
  // belongs at 2 again.
  input.value = '5,25';
  input.setSelectionRange(2, 2);
  input.dispatchEvent(new InputEvent('input', { bubbles: true }));
  expect([heard, input.selectionStart, input.selectionEnd]).toEqual([['5.25'], 2, 2]);
});

it('leaves a text alone while it is composed, and takes the figure that it comes to', async () => {
  const { input, heard, price } = await open('');
  input.dispatchEvent(new CompositionEvent('compositionstart', { bubbles: true }));
  for (const text of ['１', '１２', '１２。５']) {
    type(input, text, true);
    expect(input.value).toBe(text);
  }
  // Each input event so far was stopped at the host, since the full-width text differs from its
  // figure.
  expect(heard).toEqual([]);
  // The end of the composition makes the directive send one more input event, which is no longer
  // held back.
  input.dispatchEvent(new CompositionEvent('compositionend', { bubbles: true }));
  expect([input.value, price.price, heard]).toEqual(['12.5', '12.5', ['12.5']]);
});

it('offers what the page writes into a field that the next key has led to', async () => {
  const { input, price, fixture } = await open('12.50');
  const before = document.body.appendChild(document.createElement('input'));
  before.focus();
  input.focus();
  // Written after the focus has arrived but before the zone is stable, as when a page reckons a
  // price on leaving the field before.
  price.price = '8333.33';
  fixture.changeDetectorRef.markForCheck();
  await expect.poll(() => selectedIn(input)).toBe('8333.33');
  before.remove();
});

it.each([
  ['0.00', '0.00'],
  ['12.50', ''],
])('where %j stands, a tap selects %j', async (standing, selected) => {
  const { input } = await open(standing);
  input.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
  input.focus();
  // Focus given by code places no cursor as a tap does, so the test places it.
  input.setSelectionRange(1, 1);
  await painted();
  await painted();
  expect(selectedIn(input)).toBe(selected);
});

// No mousedown and no field left behind: neither the tap nor the next key explains this focus, and
// 125 is not 0, so nothing is selected.
it('who comes back from an alert or another app goes on typing', async () => {
  const { input } = await open('125');
  input.focus();
  input.setSelectionRange(3, 3);
  await painted();
  await painted();
  expect(selectedIn(input)).toBe('');
});

it('tells that it is left only where another figure stands than before', async () => {
  const { fixture, input, price } = await open('12.50');
  // Nothing typed, then typed back to the same text, then a new figure: only the last may be told.
  for (const typed of [[], ['12.5', '12.50'], ['7']]) {
    input.focus();
    for (const text of typed) {
      type(input, text);
    }
    input.blur();
  }
  expect(price.entered).toEqual(['7']);
  input.focus();
  type(input, '8');
  // Nothing blurs the field here: ngOnDestroy itself has to tell of the 8.
  fixture.destroy(); // As when its row is scrolled away.
  expect(price.entered).toEqual(['7', '8']);
});

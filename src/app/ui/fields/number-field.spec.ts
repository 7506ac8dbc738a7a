import { Component, ViewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormsModule, NgModel } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { expect, it, vi } from 'vitest';
import { providers } from '../../providers';
import { NumberField } from './number-field';

@Component({
  template: `<ion-input [(ngModel)]="price" (entered)="price ||= usual" number="decimal" />`,
  imports: [FormsModule, IonInput, NumberField],
})
class Price {
  price = '';
  /** Takes the place of an emptied price. */
  usual = '';
  @ViewChild(NgModel) readonly model!: NgModel;
  @ViewChild(NumberField) readonly field!: NumberField;
}

async function open(price: string) {
  TestBed.configureTestingModule({ providers });
  const fixture = TestBed.createComponent(Price);
  fixture.componentInstance.price = price;
  fixture.autoDetectChanges();
  await fixture.whenStable();
  const field = (fixture.nativeElement as HTMLElement).querySelector('ion-input') ?? expect.fail();
  const input = await field.getInputElement();
  const heard: string[] = [];
  input.addEventListener('input', () => heard.push(input.value));
  return { input, heard, fixture, price: fixture.componentInstance };
}

/** The device writes numbers as this language does. */
const writtenAs = (language: string) =>
  vi
    .spyOn(Number.prototype, 'toLocaleString')
    .mockReturnValue(new Intl.NumberFormat(language).format(1.5));

it('marks what is no number', async () => {
  const { control } = (await open('12.50')).price.model;
  expect(control.valid).toBe(true);
  control.setValue('12.');
  expect(control.valid).toBe(false);
});

it.each([
  ['en', ['5', '.', '1.5', '1,234.5', '1.234,5', '1,234,500']],
  ['de', ['5', '.', '1.5', ',', '5,25', '1,234.5', '1.234,5', '1,234,500']],
])('in "%s", lets in %j', async (language, expected) => {
  writtenAs(language);
  const { input } = await open('');
  const typed = ['5', '.', '1.5', ',', '5,25', 'e', '1,234.5', '1.234,5', '1,234,500', '1..5'];
  const isTaken = (data: string): boolean =>
    input.dispatchEvent(
      new InputEvent('beforeinput', { data, bubbles: true, cancelable: true, composed: true }),
    );
  expect(typed.filter(isTaken)).toEqual(expected);
});

/** Types as a browser does: asks, changes the text and tells. `|` is the cursor in `standing`. */
function put(input: HTMLInputElement, standing: string, data: string): void {
  const place = standing.indexOf('|');
  input.value = standing.replace('|', '');
  input.setSelectionRange(place, place);
  const event = { data, bubbles: true, cancelable: true };
  if (input.dispatchEvent(new InputEvent('beforeinput', event))) {
    input.setRangeText(data, place, place, 'end');
    input.dispatchEvent(new InputEvent('input', event));
  }
}

it.each([
  ['de', '5|25', ',', '5.|25'],
  ['en', '5|25', ',', '5|25'],
  ['en', '5|2.5', '.', '5|2.5'],
  ['en', '|', '₹ 1,25,000.00', '125000.00|'],
  ['en', '7|', '１２', '712|'],
])('in "%s", %s with "%s" becomes %s before anybody hears of it', async (...given) => {
  const [language, standing, data, expected] = given;
  writtenAs(language);
  const { input, heard } = await open('');
  put(input, standing, data);
  const caret = input.selectionStart ?? 0;
  expect(`${input.value.slice(0, caret)}|${input.value.slice(caret)}`).toBe(expected);
  expect(heard.filter(text => !/^[\d.]*$/.test(text))).toEqual([]);
});

it('leaves a text alone while it is composed, and takes the figure that it comes to', async () => {
  const { input, heard, price } = await open('');
  input.dispatchEvent(new CompositionEvent('compositionstart', { bubbles: true }));
  for (const text of ['１', '１，', '１，２５０']) {
    input.value = text;
    input.dispatchEvent(new InputEvent('input', { bubbles: true }));
    expect(input.value).toBe(text);
  }
  expect(heard).toEqual([]);
  input.dispatchEvent(new CompositionEvent('compositionend', { bubbles: true }));
  expect([input.value, price.price, heard]).toEqual(['1250', '1250', ['1250']]);
});

it.each([
  ['12.', '12'],
  ['.', ''],
  ['-', ''],
  ['-12.50', '-12.50'],
])('%s is %j once its field is left, but not while another window is', async (typed, left) => {
  const { input, price } = await open('7');
  input.focus();
  put(input, '|', typed);
  input.dispatchEvent(new FocusEvent('blur'));
  expect([input.value, price.price]).toEqual([typed, typed]);
  input.blur();
  expect([input.value, price.price]).toEqual([left, left]);
});

const selectedIn = (input: HTMLInputElement): string =>
  input.value.slice(input.selectionStart ?? 0, input.selectionEnd ?? 0);

it('offers what stands in a field that the page leads to', async () => {
  const { input, price } = await open('0.00');
  await price.field.setFocus();
  expect(selectedIn(input)).toBe('0.00');
});

it('offers what the page writes into a field that the next key has led to', async () => {
  const { input, price, fixture } = await open('12.50');
  const other = document.createElement('input');
  const selected = () => selectedIn(input);
  const write = async (text: string): Promise<void> => {
    price.price = text;
    fixture.detectChanges();
    await fixture.whenStable();
  };
  input.dispatchEvent(new FocusEvent('focusin', { bubbles: true, relatedTarget: other }));
  expect(selected()).toBe('12.50');
  await write('8333.33');
  expect(selected()).toBe('8333.33');

  input.dispatchEvent(new KeyboardEvent('keydown', { bubbles: true, key: 'ArrowRight' }));
  input.setSelectionRange(2, 2);
  await write('9.00');
  expect(selected()).toBe('');
});

it.each([
  ['175550', '175550'],
  ['', ''],
])('an emptied field where %j stands after an alert offers %j', async (written, offered) => {
  const { input, price, fixture } = await open('12.50');
  input.focus();
  put(input, '|', '');
  input.blur();
  price.price = written;
  fixture.detectChanges();
  await fixture.whenStable();
  input.focus();
  expect(selectedIn(input)).toBe(offered);
});

it('shows what takes the place of a deleted figure at once', async () => {
  const { input, price } = await open('1450');
  price.usual = '1450';
  input.focus();
  input.value = '';
  input.dispatchEvent(new InputEvent('input', { bubbles: true }));
  input.blur();
  await expect.poll(() => input.value).toBe('1450');
});

it('leaves what is put in without a key as it is, so that the next key adds to it', async () => {
  const { input } = await open('');
  for (const type of ['mousedown', 'click']) {
    input.dispatchEvent(new MouseEvent(type, { bubbles: true }));
  }
  put(input, '|', '1250');
  expect(selectedIn(input)).toBe('');
});

it('offers its text to the next key after the mouse was let go beside it', async () => {
  const { input } = await open('12.50');
  input.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
  input.focus();
  input.blur();
  const relatedTarget = document.createElement('input');
  input.dispatchEvent(new FocusEvent('focusin', { bubbles: true, relatedTarget }));
  expect(selectedIn(input)).toBe('12.50');
});

it.each([
  ['0.00', '', '0.00'],
  ['', '0.0', ''], // It may become 0.05.
])('where %j stands and %j was typed, a tap selects %j', async (standing, typed, selected) => {
  const { input } = await open(standing);
  input.focus();
  if (typed) {
    put(input, '|', typed);
  }
  for (const type of ['mousedown', 'click']) {
    input.dispatchEvent(new MouseEvent(type, { bubbles: true }));
  }
  expect(selectedIn(input)).toBe(selected);
});

it('offers the figure that the page has put into an emptied field to one tap, not to a second', async () => {
  const { input, price, fixture } = await open('12.50');
  const tap = (): string => {
    input.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
    input.focus();
    input.setSelectionRange(3, 3);
    input.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    return selectedIn(input);
  };
  expect(tap()).toBe('');
  put(input, '|', '');
  input.blur();
  price.price = '175550';
  fixture.detectChanges();
  await fixture.whenStable();
  expect([tap(), tap()]).toEqual(['175550', '']);
});

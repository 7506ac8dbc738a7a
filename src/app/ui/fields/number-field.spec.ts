import { Component, ViewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormsModule, NgModel } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { expect, it, vi } from 'vitest';
import { providers } from '../../providers';
import { NumberField } from './number-field';

@Component({
  template: `<ion-input [(ngModel)]="price" number="decimal" />`,
  imports: [FormsModule, IonInput, NumberField],
})
class Price {
  price = '12.50';
  @ViewChild(NgModel) readonly model!: NgModel;
}

async function open() {
  TestBed.configureTestingModule({ providers });
  const fixture = TestBed.createComponent(Price);
  fixture.autoDetectChanges();
  await fixture.whenStable();
  const field = (fixture.nativeElement as HTMLElement).querySelector('ion-input') ?? expect.fail();
  return { field, price: fixture.componentInstance };
}

/** The device writes numbers as this language does. */
const writtenAs = (language: string) =>
  vi
    .spyOn(Number.prototype, 'toLocaleString')
    .mockReturnValue(new Intl.NumberFormat(language).format(1.5));

it('marks what is no number', async () => {
  const { control } = (await open()).price.model;
  expect(control.valid).toBe(true);
  control.setValue('12.');
  expect(control.valid).toBe(false);
});

it.each([
  ['en', ['5', '.', '-', '1.5']],
  ['de', ['5', '.', '-', '1.5', ',', '5,25']],
])('in "%s", lets in %j', async (language, expected) => {
  writtenAs(language);
  const { field } = await open();
  const typed = ['5', '.', '-', '1.5', ',', '5,25', 'e', '1,234.5', '1.234,5', '1,234,500'];
  const isTaken = (data: string): boolean =>
    field.dispatchEvent(new InputEvent('beforeinput', { data, cancelable: true }));
  expect(typed.filter(isTaken)).toEqual(expected);
});

it.each([
  ['de', '5,|25', '5.|25'],
  ['en', '5,|25', '5|25'],
])('in "%s", %s becomes %s before anybody hears of it', async (language, typed, expected) => {
  writtenAs(language);
  const { field } = await open();
  const input = await field.getInputElement();
  const heard: string[] = [];
  input.addEventListener('input', () => heard.push(input.value));
  input.value = typed.replace('|', '');
  input.setSelectionRange(typed.indexOf('|'), typed.indexOf('|'));
  input.dispatchEvent(new InputEvent('input', { bubbles: true }));
  expect(heard).toEqual([expected.replace('|', '')]);
  expect([input.selectionStart, input.selectionEnd]).toEqual(Array(2).fill(expected.indexOf('|')));
});

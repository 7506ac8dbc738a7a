import { Component, ViewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormsModule, NgModel } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { expect, it } from 'vitest';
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

it('marks what is no number, and keeps out what would be misread', async () => {
  TestBed.configureTestingModule({ providers });
  const fixture = TestBed.createComponent(Price);
  fixture.autoDetectChanges();
  await fixture.whenStable();
  const { control } = fixture.componentInstance.model;
  expect(control.valid).toBe(true);
  control.setValue('12.');
  expect(control.valid).toBe(false);
  const field = (fixture.nativeElement as HTMLElement).querySelector('ion-input');
  const isTaken = (data: string): boolean | undefined =>
    field?.dispatchEvent(new InputEvent('beforeinput', { data, cancelable: true }));
  expect([',', 'e', '5', '.', '-'].map(isTaken)).toEqual([false, false, true, true, true]);
});

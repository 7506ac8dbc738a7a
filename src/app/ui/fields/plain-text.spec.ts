/*
 * Composes a full-width phone number in an ion-input with PlainText and checks when it becomes
 * plain. While the input event says that it is composing, the text must stay as it is; at
 * compositionend both the field and the model get "098-200".
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { expect, it } from 'vitest';
import { providers } from '../../providers';
import { PlainText } from './plain-text';

@Component({
  template: `<ion-input [(ngModel)]="phone" type="tel" />`,
  imports: [FormsModule, IonInput, PlainText],
})
class Phone {
  phone = '';
}

it('takes a composed phone number in plain digits, once it is composed', async () => {
  TestBed.configureTestingModule({ providers });
  const fixture = TestBed.createComponent(Phone);
  fixture.autoDetectChanges();
  await fixture.whenStable();
  const field = (fixture.nativeElement as HTMLElement).querySelector('ion-input') ?? expect.fail();
  const input = await field.getInputElement();
  input.value = '０９８－２００';
  input.dispatchEvent(new InputEvent('input', { bubbles: true, isComposing: true }));
  expect(input.value).toBe('０９８－２００');
  // No input event follows from the test: the directive sends its own, at once, so the model can
  // be checked without waiting.
  input.dispatchEvent(new CompositionEvent('compositionend', { bubbles: true }));
  expect([input.value, fixture.componentInstance.phone]).toEqual(['098-200', '098-200']);
});

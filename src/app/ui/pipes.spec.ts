/*
 * Renders the three pipes in a small component, alone and chained, and compares the whole text at
 * once.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { LoginUserSessionProvider, type SessionRecord } from '../core/session/session';
import { GroupedPipe, MoneyPipe, SymbolPipe } from './pipes';

@Component({
  template: `{{ 1234567.5 | grouped | money }} {{ '9.50' | money: euro }} {{ markup | symbol }}`,
  imports: [GroupedPipe, MoneyPipe, SymbolPipe],
})
class Amounts {
  protected readonly euro = '&euro;';
  protected readonly markup = 'Rs<img src=x>';
}

it('shows amounts with the symbol of their currency, and markup in it as nothing', () => {
  // Has to come before the component is created, since `MoneyPipe` reads the base currency once,
  // when it is made.
  TestBed.inject(LoginUserSessionProvider).setUserSessionData({
    currency_data: { Currency: { unicode: '&#8377;' } },
  } as SessionRecord);
  const shown = TestBed.createComponent(Amounts);
  shown.detectChanges();
  const element = shown.nativeElement as HTMLElement;
  // '9.50' keeps its zero because `money` writes the amount as it is given.
  expect(element.textContent.trim()).toBe('₹\u00a012,34,567.5 €\u00a09.50 Rs');
});

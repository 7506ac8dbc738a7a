import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { CustomerContactInfoPage } from './customer-contact-info';

it.each([
  [{ phone_no: '+91 98470-55012 #7', email: '' }, 'tel:+91%2098470-55012%20%237', false],
  [{ phone_no: null, email: 'priya@mail.example' }, undefined, false],
  [{ phone_no: '', email: null }, undefined, true],
])('%o', (reachedBy, address, isUnknown) => {
  const card = TestBed.createComponent(CustomerContactInfoPage);
  const Customer = { customer_name: 'Priya Nair', ...reachedBy };
  card.componentRef.setInput('customerContactInfo', { Customer });
  card.detectChanges();
  const element = card.nativeElement as HTMLElement;
  expect(element.querySelector('a')?.href).toBe(address);
  expect(element.textContent.includes('Contact information not available.')).toBe(isUnknown);
});

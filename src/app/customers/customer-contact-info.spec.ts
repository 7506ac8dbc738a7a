/*
 * Opens the page for customers with a phone number, with only an email and with neither, and
 * checks the dialer link and the notice.
 */
import { expect, it } from 'vitest';
import { openPage } from '../testing';
import { CustomerContactInfoPage } from './customer-contact-info';

// An undefined address means that no link is drawn. The "#" needs its own replacement because
// encodeURI leaves it alone.
it.each([
  [{ phone_no: '+91 98470-55012 #7', email: '' }, 'tel:+91%2098470-55012%20%237', false],
  [{ phone_no: null, email: 'priya@mail.example' }, undefined, false],
  [{ phone_no: '', email: null }, undefined, true],
])('%o', async (reachedBy, address, isUnknown) => {
  const Customer = { customer_name: 'Priya Nair', ...reachedBy };
  const { element } = await openPage(CustomerContactInfoPage, {
    customerContactInfo: { Customer },
  });
  expect(element.querySelector('a')?.href).toBe(address);
  expect(element.textContent.includes('Contact information not available.')).toBe(isUnknown);
});

/*
 * Answers the app's requests about customers: a list to pick from, the details and payment terms
 * of one customer, and adding a new one. All work on shop.customers, and each answer is wrapped in
 * the record names the app reads, such as Customer and CustomerTerm.
 */
import type { CustomerInfo } from '../../src/app/api/company/global-api-service';
import type { Endpoints } from '../http/ask';
import { pickList } from '../http/lists';
import type { Fields } from '../http/sent';

export const customers: Endpoints = {
  'GET /customer/select2List.json': ({ shop, query }) =>
    pickList(
      shop.customers.all.map(({ id, customer_name, phone_no }) => ({
        id,
        data_element: customer_name,
        phone_no,
      })),
      query,
    ),

  'GET /customer/customerInfo.json': ({ shop, query }): { customer_detail: CustomerInfo } => {
    // Only these few fields go out; tax id, contacts and terms stay behind.
    const customer = shop.customers.withId(query.number('customer_id'));
    const { customer_name, phone_no, email, location } = customer;
    return {
      customer_detail: {
        Customer: { customer_name, phone_no, email },
        Location: { location_name: location },
      },
    };
  },

  'GET /customer/customerTerms.json': ({ shop, query }) => ({
    terms: shop.customers
      .withId(query.number('customer_id'))
      .terms.map(CustomerTerm => ({ CustomerTerm })),
  }),

  'POST /customer/add.json': ({ shop, form }) => {
    // The customer's own fields come as one record, contacts and terms as rows of their own. Blank
    // rows are dropped before the mapping, so no new id is spent on an empty term.
    const sent = form.record('Customer');
    const { id, customer_name, phone_no, email } = shop.customers.add({
      customer_name: sent.text('customer_name'),
      phone_no: sent.text('phone_no'),
      email: sent.text('email'),
      address: sent.text('address'),
      location: sent.text('address'),
      tax_id: sent.text('tax_id'),
      contacts: filled(form.lines('ContactPerson')).map(person => ({
        person_name: person.text('person_name'),
        email_id: person.text('email_id'),
        phone_no: person.text('phone_no'),
      })),
      terms: filled(form.lines('CustomerTerm')).map(term => ({
        id: shop.newId(),
        term_days: term.number('term_days'),
        amt_percent: term.number('amt_percent'),
      })),
    });
    return { customer_data: { Customer: { id, customer_name, phone_no, email } } };
  },
};

/**
 * Keeps the rows with something in them, in the order sent; if all are blank, the customer is
 * added with an empty list.
 */
const filled = (rows: Fields[]) => rows.filter(row => row.isFilled);

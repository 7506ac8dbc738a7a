/*
 * Keeps the customers in one list sorted by name, with ids from the function given to the
 * constructor. Lookups and additions that fail throw a `Refusal`, so a caller gets either a
 * customer or an exception.
 */
import type { CustomerTerm } from '../../src/app/api/records';
import type { InNumbers } from './items';
import { Refusal } from './refusal';

export interface Customer {
  id: number;
  customer_name: string;
  phone_no: string;
  email: string;
  address: string;
  tax_id: string;
  location: string;
  contacts: { person_name: string; email_id: string; phone_no: string }[];
  terms: InNumbers<CustomerTerm>[];
}

export class Customers {
  /** All customers, by name. */
  readonly all: Customer[] = [];

  constructor(private readonly newId: () => number) {}

  withId(id: number): Customer {
    return this.found(this.all.find(customer => customer.id === id));
  }

  /** The customer of an approval or a quotation, which only has the name. */
  named(name: string): Customer {
    return this.found(this.all.find(customer => isSameName(customer.customer_name, name)));
  }

  /** Adds a customer, unless another one has the same name. */
  add(customer: Omit<Customer, 'id'>): Customer {
    if (!customer.customer_name) {
      throw new Refusal('Customer name required.');
    }
    // Case and outer spaces don't make a name new: with "Asha" in the list, " asha " is refused.
    // `named` takes the first match and relies on this.
    if (this.all.some(other => isSameName(other.customer_name, customer.customer_name))) {
      throw new Refusal(`${customer.customer_name} is already a customer.`);
    }
    // The id comes last, so it replaces one that the passed object may still carry.
    const added = { ...customer, id: this.newId() };
    this.all.push(added);
    this.all.sort((a, b) => a.customer_name.localeCompare(b.customer_name));
    return added;
  }

  private found(customer: Customer | undefined): Customer {
    if (!customer) {
      throw new Refusal('Please choose a customer.');
    }
    return customer;
  }
}

/**
 * Only `b` is trimmed, so the stored name goes first and the one to compare second.
 */
const isSameName = (a: string, b: string) => a.toLowerCase() === b.trim().toLowerCase();

/*
 * Gathers a customer's details, contact persons and terms, posts them together and closes with the
 * customer that the server answers. The three form objects hold the page's whole state, and
 * addCustomer hands them to Saving along with a check, a request and an ending.
 */
import { Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonInput } from '@ionic/angular/ion-input';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import type { ContactPersonRow, CustomerTermRow, NewCustomer } from '../api/company/records';
import { ApiServiceProvider } from '../api/jewellery/jewellery-api-service';
import type { Customer } from '../api/records';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { closesWith } from '../core/pages/navigation';
import { mobileNoPattern } from '../core/values/patterns';
import { CloseButton } from '../ui/close-button';
import { NumberField } from '../ui/fields/number-field';
import { PlainText } from '../ui/fields/plain-text';
import { parts } from '../ui/parts';
import { Saving } from '../ui/saving';

/** What the page closes with once the customer is saved. */
interface AddedCustomer {
  customer_data: { Customer: Customer };
  status: true;
}

/** A new customer, entered while a document is written. */
@Component({
  selector: 'page-add-new-customer',
  templateUrl: 'add-new-customer.html',
  imports: [
    CloseButton,
    FormsModule,
    IonFooter,
    IonInput,
    IonTextarea,
    NumberField,
    parts,
    PlainText,
  ],
})
export class AddNewCustomerPage {
  private readonly api = inject(ApiServiceProvider);
  private readonly pro = inject(ProSpecificLib);
  private readonly saving = new Saving();
  readonly close = closesWith<AddedCustomer>();

  /**
   * The bare text of the expression, without its slashes and flags.
   */
  protected readonly mobileNoPattern = mobileNoPattern.source;

  /** The new customer, sent in this order. */
  protected readonly customer: NewCustomer = {
    customer_name: '',
    email: '',
    phone_no: '',
    tax_id: '',
    address: '',
  };
  protected readonly contactPersons: ContactPersonRow[] = [emptyPerson()];
  /**
   * The first term starts at 100 percent; rows from addTerm start blank and leave the shares
   * already entered as they are.
   */
  protected readonly terms: CustomerTermRow[] = [{ days: '', percent: '100' }];

  protected addcontactPerson(): void {
    this.contactPersons.push(emptyPerson());
  }

  protected addTerm(): void {
    this.terms.push({ days: '', percent: '' });
  }

  protected addCustomer(): Promise<void> {
    return this.saving.run({
      passes: () => this.passes(),
      post: () => this.api.addNewCustomer(this.customer, this.contactPersons, this.terms),
      // An answer without customer_data closes the page with that empty value, so the opener must
      // not count on a customer.
      ends: ({ customer_data }) => this.close(customer_data && { customer_data, status: true }),
    });
  }

  private passes(): boolean {
    // The name is looked at first, so when both are missing only the name is told. Blanks count as
    // missing, and the result is false once both are there.
    const missing = !this.customer.customer_name.trim()
      ? 'Customer name required.'
      : !this.customer.phone_no.trim() && 'Phone no. required.';
    if (missing) {
      this.pro.tell(missing, 'REQUIRED!');
    }
    return !missing;
  }
}

/**
 * Gives a new object on each call, since rows sharing one would show each other's typing. It may
 * stand below the class, as it is first called when a page is created.
 */
const emptyPerson = (): ContactPersonRow => ({ name: '', email_id: '', phone_no: '' });

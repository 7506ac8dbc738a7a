import { Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonInput } from '@ionic/angular/ion-input';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { Answers } from '../api/answers';
import type { ContactPersonRow, CustomerTermRow, NewCustomer } from '../api/company/records';
import { ApiServiceProvider } from '../api/jewellery/jewellery-api-service';
import type { Customer } from '../api/records';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { closesWith } from '../core/pages/navigation';
import { singly } from '../core/singly';
import { mobileNoPattern } from '../core/values/patterns';
import { CloseButton } from '../ui/close-button';
import { NumberField } from '../ui/fields/number-field';
import { parts } from '../ui/parts';

/** What the page closes with once the customer is saved. */
interface AddedCustomer {
  customer_data: { Customer: Customer };
  status: true;
}

/** A new customer, entered while a document is written. */
@Component({
  selector: 'page-add-new-customer',
  templateUrl: 'add-new-customer.html',
  imports: [CloseButton, FormsModule, IonFooter, IonInput, IonTextarea, NumberField, parts],
})
export class AddNewCustomerPage {
  private readonly answers = inject(Answers);
  private readonly api = inject(ApiServiceProvider);
  private readonly pro = inject(ProSpecificLib);
  readonly close = closesWith<AddedCustomer>();

  protected readonly mobileNoPattern = mobileNoPattern.source;

  /** Sent in this order. */
  protected readonly customer: NewCustomer = {
    customer_name: '',
    email: '',
    phone_no: '',
    tax_id: '',
    address: '',
  };
  protected readonly contactPersons: ContactPersonRow[] = [emptyPerson()];
  protected readonly terms: CustomerTermRow[] = [{ days: '', percent: '100' }];

  protected addcontactPerson(): void {
    this.contactPersons.push(emptyPerson());
  }

  protected addTerm(): void {
    this.terms.push({ days: '', percent: '' });
  }

  protected readonly addCustomer = singly(async () => {
    if (!this.customer.customer_name.trim()) {
      this.pro.tell('Customer name required.', 'REQUIRED!');
    } else if (!this.customer.phone_no.trim()) {
      this.pro.tell('Phone no. required.', 'REQUIRED!');
    } else {
      await this.addNewCustomerApi();
    }
  });

  private async addNewCustomerApi(): Promise<void> {
    const request = this.api.addNewCustomer(this.customer, this.contactPersons, this.terms);
    const { answer } = await this.answers.load(request, 'list');
    if (answer) {
      const { customer_data } = answer;
      await this.close(customer_data && { customer_data, status: true });
    }
  }
}

const emptyPerson = (): ContactPersonRow => ({ name: '', email_id: '', phone_no: '' });

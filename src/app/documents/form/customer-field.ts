import { Component, EventEmitter, inject, Input, Output, ViewChild } from '@angular/core';
import type { Observable } from 'rxjs';
import type { SuggestionAnswer, SuggestionEntry } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { Navigation } from '../../core/pages/navigation';
import { Texts, type TextKey } from '../../core/texts';
import { pages } from '../../pages';
import { SelectField } from '../../ui/fields/select-field';
import { parts } from '../../ui/parts';
import { entryOf } from './customer-entry';

/** The button for a new customer works, only says that it doesn't, or isn't there. */
export type NewCustomerButton = 'offered' | 'refused' | 'absent';

/** Who the document is for: somebody from the list, or a customer who is new. */
@Component({
  selector: 'customer-field',
  template: `
    <select-field
      [(value)]="customer"
      [disabled]="isFixed"
      [required]="true"
      [source]="source"
      (click)="isFixed && fixedTapped.emit()"
      (closed)="left()"
      (opened)="warn()"
      caption="Customer"
      heading="Customers List"
      hint="Select Customer Name"
      none="Customer not found!"
      searchHint="Search Customer Name"
    />
    @if (newCustomer !== 'absent') {
      <button
        class="new"
        [attr.aria-label]="'ADD NEW CUSTOMER' | text"
        (click)="addNewCustomer()"
        type="button"
      >
        <img class="icon" alt="" src="assets/imgs/add_white.png" />
        {{ 'Customer' | text }}
      </button>
    }
  `,
  imports: [parts, SelectField],
})
export class CustomerField {
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly texts = inject(Texts);

  @Input({ required: true }) source!: (page: number, text: string) => Observable<SuggestionAnswer>;
  @Input() isFixed = false;
  /** A new customer takes the place of a fixed one too, where the button is offered. */
  @Input() newCustomer: NewCustomerButton = 'offered';
  /** The items are for this customer: another one begins without them. */
  @Input() hasLines = false;
  /** The question that ends the warning before the items go. */
  @Input() question?: TextKey;
  @Input() customer?: SuggestionEntry;
  @Output() readonly customerChange = new EventEmitter<SuggestionEntry | undefined>();
  /** The user said that the lines may go. */
  @Output() readonly linesDropped = new EventEmitter<void>();
  @Output() readonly fixedTapped = new EventEmitter<void>();
  @ViewChild(SelectField) private readonly field!: SelectField;

  /** The same customer chosen again counts too: what depends on the customer may not have come. */
  protected left(): void {
    if (this.customer) {
      this.customerChange.emit(this.customer);
    }
  }

  /** Asks before the items go with their customer. The list loads behind the question. */
  protected async warn(): Promise<void> {
    if (!this.hasLines || !this.customer) {
      return;
    }
    const texts = [
      'If you change to customer. Your invoice items will remove.',
      this.question,
    ] as const;
    const words = texts.map(key => (key ? this.texts._translateLang(key) : '')).join('');
    const message = { words };
    if (await this.dialogs.ask({ title: 'Attention Please!', message, yes: 'Ok' })) {
      this.customer = undefined;
      this.linesDropped.emit();
      this.customerChange.emit(undefined);
    } else {
      this.field.close();
    }
  }

  protected async addNewCustomer(): Promise<void> {
    if (this.newCustomer === 'refused') {
      await this.dialogs.toast('Not editable.', { duration: 1500, position: 'middle' });
      return;
    }
    const created = await this.navigation.modal(pages.AddNewCustomerPage);
    if (created) {
      this.customer = entryOf(created.customer_data.Customer);
      this.customerChange.emit(this.customer);
      void this.dialogs.toast('New customer created successfully.', { position: 'middle' });
    }
  }
}

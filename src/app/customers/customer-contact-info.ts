import { Component, Input } from '@angular/core';
import type { CustomerInfo } from '../api/company/global-api-service';
import { closesWith } from '../core/pages/navigation';
import { TextPipe } from '../core/texts';
import { Icon } from '../ui/icon';

/** How to reach a customer, above one of their documents. */
@Component({
  selector: 'page-customer-contact-info',
  templateUrl: 'customer-contact-info.html',
  imports: [Icon, TextPipe],
})
export class CustomerContactInfoPage {
  protected readonly closePopover = closesWith();

  @Input({ required: true }) customerContactInfo!: CustomerInfo;

  /** Opens the phone's dialer. A "#" would end the address. */
  protected get call(): string {
    return `tel:${encodeURI(this.customerContactInfo.Customer.phone_no ?? '').replaceAll('#', '%23')}`;
  }
}

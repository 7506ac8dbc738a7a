/*
 * Draws the payments it is handed as cards, in the order in which they come, or a sentence when
 * there are none. It asks no server and sorts nothing: whoever loads the list decides on its order
 * and on when it is replaced.
 */
import { Component, Input } from '@angular/core';
import type { PaymentRecord } from '../../api/document-records';
import { TextPipe } from '../../core/texts';
import { shownDate } from '../../core/values/dates';
import { GroupedPipe, MoneyPipe } from '../../ui/pipes';

/** The payments that were made on an invoice. */
@Component({
  selector: 'payment-history',
  template: `
    @for (payment of payments; track payment) {
      <article class="card" [class.dr]="payment.payment_type === 'dr'">
        <div class="row">
          <b class="grow">
            {{ payment.amount_in_currency | grouped | money: payment.Currency?.unicode ?? '' }}
            ({{ payment.payment_type }}.)
          </b>
          <time>{{ shownDay(payment) }}</time>
        </div>
        <div class="row">
          <small class="grow">
            {{ '(In' | text }} {{ currencyCode }}) {{ payment.amount_in_base }}
          </small>
          <small>{{ payment.payment_method }}</small>
        </div>
        @if (payment.description) {
          <p>{{ 'Description:' | text }} {{ payment.description }}</p>
        }
      </article>
    } @empty {
      <p class="nothing-found">{{ 'No any payment yet!' | text }}</p>
    }
  `,
  imports: [GroupedPipe, MoneyPipe, TextPipe],
})
export class PaymentHistory {
  /**
   * Cards are tracked by the identity of their payment, so a list that is loaded anew, with new
   * objects, gets new cards.
   */
  @Input({ required: true }) payments!: readonly PaymentRecord[];
  /** The currency of the invoice. */
  @Input({ required: true }) currencyCode!: string;

  /** The day as "05 Mar 2019". */
  protected shownDay({ created }: PaymentRecord): string {
    // A plain `replace` with a string would change the first slash alone: "05/Mar/2019" would
    // become "05 Mar/2019".
    return shownDate(created).replaceAll('/', ' ');
  }
}

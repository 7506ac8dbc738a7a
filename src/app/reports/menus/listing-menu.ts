/*
 * Turns a business's list pages and the counts passed in as inputs into menu cards. A subclass
 * supplies lists, and MenuPage calls offered once on initialisation, so the cards hold the counts
 * as they stood then.
 */
import { Directive, Input } from '@angular/core';
import type { Figure } from '../../api/records';
import type { PageRef } from '../../core/pages/navigation';
import type { TextKey } from '../../core/texts';
import { MenuPage, type MenuCard } from './menu';

/** The lists of a business's documents. */
export interface ListingKind {
  sales: PageRef;
  approvals: PageRef;
  quotations: PageRef;
  /**
   * Optional, as a business without such a list gets no card for it.
   */
  returns?: PageRef;
}

/** The way to a business's documents, with how many there are as its home knows it. */
@Directive()
export abstract class ListingMenuPage extends MenuPage {
  @Input() sales_count?: Figure;
  @Input() pending_count?: Figure;
  @Input() quotation_count?: Figure;
  @Input() salesreturn_count?: Figure;

  protected readonly title = 'LISTING';
  protected readonly name = 'ListingPage';
  protected abstract readonly lists: ListingKind;

  protected offered(): MenuCard[] {
    const { sales, approvals, quotations, returns } = this.lists;
    // Gives an array of one card or none, so that spreading it below leaves no gap for a missing
    // page. The count object is set even when total is undefined, which keeps a list with an
    // unknown number apart from a card that has no count.
    const card = (title: TextKey, picture: string, page?: PageRef, total?: Figure): MenuCard[] =>
      page
        ? [{ title, picture: `assets/imgs/listing_jewels/${picture}`, page, count: { total } }]
        : [];
    return [
      ...card('SALES INVOICE', 'sales-list.png', sales, this.sales_count),
      ...card('APPROVAL INVOICE', 'pending-list.png', approvals, this.pending_count),
      ...card('QUOTATION INVOICE', 'quotation-list.png', quotations, this.quotation_count),
      ...card('SALES RETURN', 'sales-return.png', returns, this.salesreturn_count),
    ];
  }
}

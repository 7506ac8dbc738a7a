import { Directive, inject, Input } from '@angular/core';
import { Answers } from '../../api/answers';
import { GlobalApiService } from '../../api/company/global-api-service';
import type { Figure } from '../../api/records';
import type { PageRef } from '../../core/pages/navigation';
import type { TextKey } from '../../core/texts';
import { MenuPage, type MenuCard } from './menu';

/** The lists of a business's documents. */
export interface ListingKind {
  sales: PageRef;
  approvals: PageRef;
  quotations: PageRef;
  returns?: PageRef;
  /** The server counts silver as jewellery. */
  countedAs: 'jewellery' | 'gems';
}

/** The way to a business's documents, with how many there are: at first as its home knew it. */
@Directive()
export abstract class ListingMenuPage extends MenuPage {
  @Input() sales_count?: Figure;
  @Input() pending_count?: Figure;
  @Input() quotation_count?: Figure;
  @Input() salesreturn_count?: Figure;

  private readonly answers = inject(Answers);
  private readonly api = inject(GlobalApiService);
  protected readonly title = 'LISTING';
  protected readonly name = 'ListingPage';
  protected abstract readonly lists: ListingKind;

  /** Counts anew, also on the way back from a list in which something was added. */
  async ionViewWillEnter(): Promise<void> {
    const { answer } = await this.answers.ask(this.api.reminderCount(), 'nowhere');
    if (answer) {
      const { countedAs } = this.lists;
      this.sales_count = answer[`${countedAs}_sales_count`];
      this.pending_count = answer[`${countedAs}_pending_count`];
      this.quotation_count = answer[`${countedAs}_quotation_count`];
      this.salesreturn_count = answer.jewellery_sales_return_count;
      this.cards = this.offered();
    }
  }

  protected offered(): MenuCard[] {
    const { sales, approvals, quotations, returns } = this.lists;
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

import { Directive, inject, Input, type OnInit } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { Answers } from '../../api/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { DocumentListFilter } from '../../api/queries';
import { postedDate } from '../../core/dates';
import { ProSpecificLib } from '../../core/pro-specific-lib';
import { Texts, type TextKey } from '../../core/texts';
import { DateButton } from '../../ui/fields/date-button';
import { FacetPane } from '../../ui/filter/facet-pane';
import { clearFacet, joinedIds, newFacet, takeOptions } from '../../ui/filter/facets';
import { FilterFrame, type FilterPart } from '../../ui/filter/filter-frame';
import { FilterPage } from '../../ui/filter/filter-page';
import { parts } from '../../ui/parts';
import { dateRefusal, type DateRange } from './date-range';

/** What the template is made of. */
export const customerDateFilterParts = [DateButton, FacetPane, FilterFrame, IonFooter, parts];

/** Ids joined by commas, and days. An empty text restricts nothing. */
export interface CustomerDateSelection {
  customer_id: string;
  date_from: string;
  date_to: string;
}

/** Narrows a list of documents to some customers and to a range of days. */
@Directive()
export abstract class CustomerDateFilterPage
  extends FilterPage<CustomerDateSelection>
  implements OnInit
{
  private readonly answers = inject(Answers);
  private readonly api = inject(ApiServiceProvider);
  private readonly pro = inject(ProSpecificLib);
  private readonly texts = inject(Texts);

  /** All filters are told. Here what the list is asked with says enough. */
  @Input() isFilterSelected = false;
  /** What the list is asked with now. */
  @Input() filterObject?: DocumentListFilter;

  protected readonly dateName: TextKey = 'Creation Date';
  /** The last day that can be chosen: nothing is made in the future. */
  protected readonly lastDay?: string = postedDate(new Date());
  protected customers = newFacet();
  protected dates: DateRange = { from: '', to: '' };
  protected parts: FilterPart[] = [];
  protected open = 0;

  ngOnInit(): void {
    const { customer_id = '', start_date = '', end_date = '' } = this.filterObject ?? {};
    this.customers = newFacet(customer_id);
    this.dates = { from: start_date, to: end_date };
    this.parts = [{ name: 'Customer', facet: this.customers }, { name: this.dateName }];
    void this.getCustomersList();
  }

  private async getCustomersList(): Promise<void> {
    const { answer } = await this.answers.ask(this.api.getCustomerList(1, '', 'no'), 'nowhere');
    takeOptions(this.customers, answer?.results ?? []);
  }

  /** A day that is refused leaves the bound as it was; the empty text takes it away. */
  protected setDate(bound: keyof DateRange, day: string): void {
    const refusal = day && dateRefusal(this.dates, bound, day, this.lastDay);
    if (refusal) {
      this.pro.showAlert('ALERT!', this.texts._translateLang(refusal.text) + refusal.day);
    } else {
      this.dates[bound] = day;
    }
  }

  protected clear(): void {
    clearFacet(this.customers);
    this.dates = { from: '', to: '' };
  }

  protected selection(): CustomerDateSelection {
    const { customers, dates } = this;
    return { customer_id: joinedIds(customers), date_from: dates.from, date_to: dates.to };
  }
}

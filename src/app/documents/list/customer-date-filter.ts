import { Directive, inject, Input, type OnInit } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { today } from '../../core/dates';
import { ProSpecificLib } from '../../core/pro-specific-lib';
import { Texts, type TextKey } from '../../core/texts';
import { CloseButton } from '../../ui/close-button';
import { DateButton } from '../../ui/fields/date-button';
import { FacetPane } from '../../ui/filter/facet-pane';
import { clearFacet, joinedIds, type Facet } from '../../ui/filter/facets';
import { FilterFrame, type FilterPart } from '../../ui/filter/filter-frame';
import { FilterPage, type Options } from '../../ui/filter/filter-page';
import { parts } from '../../ui/parts';
import { dateRefusal, type DateRange } from './date-range';
import { BY_CREATION_DATE, type FilterKind } from './filter-kinds';

/** What the template is made of. */
export const customerDateFilterParts = [
  CloseButton,
  DateButton,
  FacetPane,
  FilterFrame,
  IonFooter,
  parts,
];

/** Ids joined by commas, and days. An empty text restricts nothing. */
export interface CustomerDateSelection {
  customer_id: string;
  date_from: string;
  date_to: string;
}

/** Something to tick. The list calls its ids `key`, when it asks and when it is answered. */
export interface FacetKind<Key extends string> {
  name: TextKey;
  key: Key;
  searchHint: TextKey;
  /** Shown when the search finds nothing. */
  none: TextKey;
  options: Options;
}

/** Narrows a list to some customers and to a range of days. `More`: the keys of further facets. */
@Directive()
export abstract class CustomerDateFilterPage<More extends string = never>
  extends FilterPage<CustomerDateSelection & Record<More, string>>
  implements OnInit
{
  private readonly api = inject(ApiServiceProvider);
  private readonly pro = inject(ProSpecificLib);
  private readonly texts = inject(Texts);

  /** The list is narrowed already. */
  @Input() isFilterSelected = false;
  /** What the list is asked with now. */
  @Input() filterObject?: object;

  protected readonly kind: FilterKind = BY_CREATION_DATE;
  /** They stand between the customers and the days. */
  protected readonly furtherFacets: FacetKind<More>[] = [];
  protected facets: (FacetKind<string> & { facet: Facet })[] = [];
  protected dates: DateRange = { from: '', to: '' };
  protected parts: FilterPart[] = [];
  protected open = 0;

  ngOnInit(): void {
    const { customerSearch, dateName, keys } = this.kind;
    const customers: FacetKind<string> = {
      name: 'Customer',
      key: 'customer_id',
      options: this.api.getCustomerList,
      ...customerSearch,
    };
    this.facets = [customers, ...this.furtherFacets].map(kind => ({
      ...kind,
      facet: this.loadFacet(this.stored(kind.key), kind.options),
    }));
    this.dates = { from: this.stored(keys.from), to: this.stored(keys.to) };
    this.parts = [...this.facets, { name: dateName }];
  }

  /** A day that is refused leaves the bound as it was; the empty text takes it away. */
  protected setDate(bound: keyof DateRange, day: string): void {
    const { isOrdered, endsToday } = this.kind;
    const lastDay = endsToday ? today() : undefined;
    const refusal = day && isOrdered && dateRefusal(this.dates, bound, day, lastDay);
    if (refusal) {
      this.pro.showAlert('ALERT!', this.texts._translateLang(refusal.text) + refusal.day);
    } else {
      this.dates[bound] = day;
    }
  }

  protected clear(): void {
    for (const { facet } of this.facets) {
      clearFacet(facet);
    }
    this.dates = { from: '', to: '' };
  }

  protected selection(): CustomerDateSelection & Record<More, string> {
    const ids = this.facets.map(({ key, facet }) => [key, joinedIds(facet)]);
    const ticked = Object.fromEntries(ids) as Record<More | 'customer_id', string>;
    return { ...ticked, date_from: this.dates.from, date_to: this.dates.to };
  }

  private stored(key: string): string {
    const filter = this.filterObject as Partial<Record<string, string>> | undefined;
    return (this.isFilterSelected || this.kind.restoresAlways ? filter?.[key] : '') ?? '';
  }
}

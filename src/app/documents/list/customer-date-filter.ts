import { Directive, inject, type OnInit } from '@angular/core';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { TextKey } from '../../core/texts';
import { clearFacet, joinedIds, type Facet } from '../../ui/filter/facets';
import { FilterPage, type Options } from '../../ui/filter/filter-page';
import { inset } from '../../ui/inset';
import { DatePane } from './date-pane';
import type { DateBounds } from './date-range';
import { BY_CREATION_DATE, type FilterKind } from './filter-kinds';

/** What was chosen: ids joined by commas, and days. An empty text restricts nothing. */
export interface CustomerDateSelection {
  customer_id: string;
  date_from: string;
  date_to: string;
}

/** A further list to tick. `key` names its ids in the filter's request and answer. */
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

  protected readonly kind: FilterKind = BY_CREATION_DATE;
  /** Further lists to tick, between the customers and the days. */
  protected readonly furtherFacets: FacetKind<More>[] = [];
  private facets: (FacetKind<string> & { facet: Facet })[] = [];
  private readonly dates: DateBounds = { from: '', to: '' };

  ngOnInit(): void {
    const { kind, dates } = this;
    const { customerSearch, dateName, keys } = kind;
    const customers: FacetKind<string> = {
      name: 'Customer',
      key: 'customer_id',
      options: this.api.getCustomerList,
      ...customerSearch,
    };
    this.facets = [customers, ...this.furtherFacets].map(part => ({
      ...part,
      facet: this.loadFacet(this.stored(part.key), part.options),
    }));
    dates.from = this.stored(keys.from);
    dates.to = this.stored(keys.to);
    this.parts = [...this.facets, { name: dateName, pane: inset(DatePane, { kind, dates }) }];
  }

  protected clear(): void {
    for (const { facet } of this.facets) {
      clearFacet(facet);
    }
    Object.assign(this.dates, { from: '', to: '' });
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

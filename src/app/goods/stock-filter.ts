import { Directive, Input, type OnInit } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import type { Figure } from '../api/records';
import type { TextKey } from '../core/texts';
import { CloseButton } from '../ui/close-button';
import { FacetPane } from '../ui/filter/facet-pane';
import { clearFacet, joinedIds } from '../ui/filter/facets';
import { FilterFrame, type FilterPart } from '../ui/filter/filter-frame';
import { FilterPage, type Options } from '../ui/filter/filter-page';
import { PricePane } from '../ui/filter/price-pane';
import { boundsOf, restoreRange, type PriceRange } from '../ui/filter/price-range';
import { parts } from '../ui/parts';

/** What the template is made of. */
export const filterParts = [CloseButton, FacetPane, FilterFrame, IonFooter, parts, PricePane];

/** One of these, or none. */
interface Choice {
  key: string;
  options: readonly { value: string; name: TextKey }[];
  none: string;
  value: string;
}

interface Price {
  /** With this begin the names of its bounds. */
  prefix: '' | 'pcs_wise_' | 'wt_wise_';
  max?: Figure;
  range: PriceRange;
  /** Shown only while this is chosen beside it. */
  unit?: string;
}

/** A facet, or a pane with a choice, prices or both. */
export interface StockFilterPart extends FilterPart {
  /** What the list calls the ids of the facet. */
  key?: string;
  /** With it the options can be searched, and `none` shows when nothing is found. */
  searchHint?: TextKey;
  none?: TextKey;
  choice?: Choice;
  prices?: Price[];
}

/** The stock filter of all lines: `F` is what the list is asked with, `S` what is handed back. */
@Directive()
export abstract class StockFilterPage<F extends object, S extends object>
  extends FilterPage<S>
  implements OnInit
{
  /** The list is narrowed already: its choices are there again. */
  @Input() isFilterSelected = false;
  @Input() filterObject?: F;
  /** From this part on, counted from 0, "Select All" stands there before the options, too. */
  protected readonly alwaysAllFrom: number = 1;
  protected parts: StockFilterPart[] = [];
  protected open = 0;

  ngOnInit(): void {
    this.parts = this.makeParts();
  }

  /** What the line's stock can be narrowed by; made once the page has its parameters. */
  protected abstract makeParts(): StockFilterPart[];

  protected facet(name: TextKey, key: keyof F & string, options: Options): StockFilterPart {
    return { name, key, facet: this.loadFacet(String(this.stored(key)), options) };
  }

  protected choice(key: keyof F & string, options: Choice['options'], none: string): Choice {
    return { key, options, none, value: String(this.stored(key) || none) };
  }

  protected price(prefix: Price['prefix'], max?: Figure, unit?: string): Price {
    const from = this.stored(`${prefix}selling_price_from`);
    const to = this.stored(`${prefix}selling_price_to`);
    return { prefix, max, range: restoreRange(from, to, max), unit };
  }

  protected clear(): void {
    for (const { facet, choice, prices = [] } of this.parts) {
      if (facet) {
        clearFacet(facet);
      }
      if (choice) {
        choice.value = choice.none;
      }
      for (const price of prices) {
        price.range = restoreRange('', '', price.max);
      }
    }
  }

  protected selection(): S {
    const chosen: Record<string, Figure> = {};
    for (const { key, facet, choice, prices = [] } of this.parts) {
      if (key && facet) {
        chosen[key] = joinedIds(facet);
      }
      if (choice) {
        chosen[choice.key] = choice.value;
      }
      for (const { prefix, range, max } of prices) {
        const { lower, upper } = boundsOf(range, max);
        chosen[`${prefix}price_lower`] = lower;
        chosen[`${prefix}price_upper`] = upper;
      }
    }
    return chosen as S;
  }

  private stored(key: string): Figure {
    const filter = this.filterObject as Partial<Record<string, Figure | null>> | undefined;
    return (this.isFilterSelected ? filter?.[key] : null) ?? '';
  }
}

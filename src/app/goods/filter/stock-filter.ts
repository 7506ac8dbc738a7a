import { Directive, type OnInit } from '@angular/core';
import type { Figure } from '../../api/records';
import type { TextKey } from '../../core/texts';
import { clearFacet, joinedIds } from '../../ui/filter/facets';
import type { FilterPart } from '../../ui/filter/filter-frame';
import { FilterPage, type Options } from '../../ui/filter/filter-page';
import { boundsOf, restoreRange } from '../../ui/filter/price-range';
import { inset } from '../../ui/inset';
import { ChoicePane, type Choice, type PriceFilter } from './choice-pane';

/** A facet, or a pane with a choice, prices or both. */
export interface StockFilterPart extends FilterPart {
  /** The name under which the list asks with the ids of the facet. */
  key?: string;
  choice?: Choice;
  prices?: PriceFilter[];
}

/** The stock filter of all businesses: `F` is what the list is asked with, `S` what is handed back. */
@Directive()
export abstract class StockFilterPage<F extends object, S extends object>
  extends FilterPage<S, F>
  implements OnInit
{
  protected override readonly alwaysAllFrom: number = 1;
  protected override parts: StockFilterPart[] = [];

  ngOnInit(): void {
    this.parts = this.makeParts().map(part => {
      const { facet, choice, prices } = part;
      return facet ? part : { ...part, pane: inset(ChoicePane, { choice, prices }) };
    });
  }

  /** What the business's stock can be narrowed by; made once the page has its parameters. */
  protected abstract makeParts(): StockFilterPart[];

  protected facet(name: TextKey, key: keyof F & string, options: Options): StockFilterPart {
    return { name, key, facet: this.loadFacet(String(this.stored(key)), options) };
  }

  protected choice(key: keyof F & string, options: Choice['options'], none: string): Choice {
    return { key, options, none, value: String(this.stored(key) || none) };
  }

  protected price(prefix: PriceFilter['prefix'], max?: Figure, unit?: string): PriceFilter {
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

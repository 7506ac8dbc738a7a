import { Directive, Input } from '@angular/core';
import type { Category, Id } from '../../api/records';
import type { TextKey } from '../../core/texts';
import { showsCategory, StockCard } from '../../goods/grid/stock-card';
import { ListBar } from '../../ui/list/list-bar';
import { ListFrame } from '../../ui/list/list-frame';
import { Row } from '../../ui/list/row';
import { parts } from '../../ui/parts';
import { CartButton } from '../cart/cart-button';
import { StockBrowserPage, type Marks } from './stock-browser';

/** What the template is made of. */
export const jewelsParts = [CartButton, ListBar, ListFrame, parts, Row, StockCard];

interface Jewel extends Marks {
  Category?: Category;
}

const HEADINGS: Partial<Record<string, TextKey>> = {
  active: 'ACTIVE STOCK',
  activeNSelectCustomerPending: 'ACTIVE STOCK & ON APPROVAL',
};

/** Jewellery and silver, shown by their photographs. `T` names the kinds of list. */
@Directive()
export abstract class JewelsBrowserPage<
  R extends Jewel,
  T extends string,
> extends StockBrowserPage<R> {
  @Input() stockTypeForInvoice?: T | 'active';
  /** The customer of a sale, who may buy what they have on approval. */
  @Input() customer_id?: Id;

  protected abstract readonly allTypes: T;
  protected abstract readonly hint: TextKey;
  protected abstract readonly none: TextKey;
  protected readonly opensInPicker: boolean = true;
  /** Tells where a piece is, in a list of all stock. */
  protected readonly status: (row: R) => { picture: string; text?: string } | undefined = () =>
    undefined;
  protected readonly category_visiblity = showsCategory();

  protected get recordListType(): T | 'active' {
    return this.stockTypeForInvoice ?? (this.allStock ? this.allTypes : 'active');
  }

  protected get heading(): TextKey {
    return HEADINGS[this.recordListType] ?? 'ALL STOCK';
  }

  /** The numbers under which a piece is known. */
  protected numbers(row: R): string {
    return [this.kind.numberOf(row), this.designNo(row)].filter(Boolean).join(' / ');
  }

  protected abstract designNo(row: R): string | null | undefined;
}

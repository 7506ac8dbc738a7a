import { Directive, inject, type OnInit } from '@angular/core';
import type { Figure } from '../../api/records';
import { Navigation, type PageRef } from '../../core/pages/navigation';
import type { TextKey } from '../../core/texts';

export interface MenuCard {
  title: TextKey;
  picture: string;
  page: PageRef;
  /** The number of documents in a list; `total` is unset while the home has not been told. */
  count?: { total?: Figure };
}

/** Cards that each lead to a page. */
@Directive()
export abstract class MenuPage implements OnInit {
  protected readonly navigation = inject(Navigation);

  protected abstract readonly title: TextKey;
  /** What the menus of all businesses call themselves in the console. */
  protected abstract readonly name: string;
  protected cards: MenuCard[] = [];

  ngOnInit(): void {
    this.cards = this.offered();
    console.debug('Opened', this.name);
  }

  protected abstract offered(): MenuCard[];
}

import { NgComponentOutlet } from '@angular/common';
import { Directive, inject, Input, type OnDestroy } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import type { Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import { Panel } from '../../api/panel';
import type { SuggestionAnswer } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { takeBackButton } from '../../core/pages/back-button';
import { closesWith } from '../../core/pages/navigation';
import { SideMenu } from '../../core/pages/side-menu';
import { singly } from '../../core/pages/singly';
import type { TextKey } from '../../core/texts';
import { CloseButton } from '../close-button';
import { leaveField } from '../fields/leave-field';
import { parts } from '../parts';
import { FacetPane } from './facet-pane';
import { newFacet, takeOptions, type Facet } from './facets';
import { FilterFrame, type FilterPart } from './filter-frame';

/** What filter-page.html is made of. */
export const filterParts = [
  CloseButton,
  FacetPane,
  FilterFrame,
  IonFooter,
  NgComponentOutlet,
  parts,
];

/** Asks the server for the options of a facet. */
export type Options = (page: number, text: string, paging: 'no') => Observable<SuggestionAnswer>;

/**
 * What all filters have in common: a modal that hands back a selection only on "Apply". The page
 * keeps the side menu closed and takes the back button. `F` is what the list is asked with.
 */
@Directive()
export abstract class FilterPage<S, F extends object = object> implements OnDestroy {
  private readonly answers = inject(Answers);
  private readonly dialogs = inject(Dialogs);
  private readonly sideMenu = inject(SideMenu);
  readonly close = closesWith<{ filter: S }>();

  /** The list is narrowed already: its choices are there again. */
  @Input() isFilterSelected = false;
  @Input() filterObject?: F;

  protected parts: FilterPart[] = [];
  protected open = 0;
  /** The first part, counted from 0, that shows "Select All" before its options have come, too. */
  protected readonly alwaysAllFrom: number = Infinity;

  protected readonly clearQuestion: TextKey = 'Are you sure you want clear All filters?';
  /** Said to a user who leaves after "Clear". */
  protected readonly reminder: TextKey = 'Please apply. Because you have cleared filter.';
  /** The user has cleared something that the list still goes by. */
  private notApplyAfterCler = false;

  constructor() {
    this.sideMenu.isEnabled = false;
    takeBackButton(() => this.back());
  }

  ngOnDestroy(): void {
    this.sideMenu.isEnabled = true;
  }

  /** Takes back every choice on the page. */
  protected abstract clear(): void;
  /** The choices, as the list takes them. */
  protected abstract selection(): S;

  /** A facet whose options are asked for at once. */
  protected loadFacet(storedIds: string, options: Options): Facet {
    const facet = newFacet(storedIds);
    void this.fill(facet, options);
    return facet;
  }

  protected async clearFilter(): Promise<void> {
    if (await this.dialogs.ask({ title: 'ALERT!', message: this.clearQuestion })) {
      this.notApplyAfterCler = true;
      this.clear();
      void this.dialogs.toast('Clear successfully', { position: 'middle' });
    }
  }

  protected async Apply(): Promise<void> {
    leaveField(); // A price in use may correct the other one.
    await this.close({ filter: this.selection() });
  }

  /** Leaves the page, by the close button or the phone's own. */
  protected readonly back = singly(async () => {
    if (!this.notApplyAfterCler) {
      await this.close();
    } else if (await this.remind()) {
      await this.Apply();
    }
  });

  private async fill(facet: Facet, options: Options): Promise<void> {
    const panel = new Panel();
    facet.isWaiting = true;
    facet.trouble = undefined;
    const { answer } = await this.answers.ask(options(1, '', 'no'), panel);
    facet.trouble = answer ? undefined : { panel, retry: () => void this.fill(facet, options) };
    takeOptions(facet, answer?.results ?? []);
  }

  private remind(): Promise<boolean> {
    const message = this.reminder;
    return this.dialogs.ask({ title: 'ALERT!', message, yes: 'Apply', no: 'Not Now' });
  }
}

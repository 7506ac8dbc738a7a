import { Directive, inject, Input, ViewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { Id, SuggestionEntry } from '../../api/records';
import { takeBackButton } from '../../core/back-button';
import { postedDate } from '../../core/dates';
import { Dialogs } from '../../core/dialogs';
import { Navigation, type PageRef } from '../../core/navigation';
import { ProSpecificLib } from '../../core/pro-specific-lib';
import { DocumentCurrency } from './document-currency';

/**
 * A document that is made or changed in steps. One number says how far the user has come: the
 * steps before it are passed, those after it have to be passed again.
 */
@Directive()
export abstract class DocumentForm {
  protected readonly dialogs = inject(Dialogs);
  protected readonly navigation = inject(Navigation);
  protected readonly pro = inject(ProSpecificLib);

  /** The items of the line's cart become the first lines. */
  @Input() isFromCart = false;
  @Input() isEdit = false;
  /** Of the document to change: its number, and the id under which it is saved. */
  @Input() inoviceNo = '';
  @Input() invoiceId: Id = '';
  /** "dashboard" when the home opened the form. */
  @Input() parent = '';

  @ViewChild(IonContent) private readonly content?: IonContent;
  protected openStep = 1;
  protected invoice_no = '';
  protected currentDate = postedDate(new Date());
  protected readonly currency = new DocumentCurrency();
  protected selectedCustomerObj?: SuggestionEntry;
  protected remark = '';

  constructor() {
    this.pro.currentAddedIvoiceItems = [];
    takeBackButton(() => {
      this.cancel(false);
    });
  }

  protected showStep(step: number): void {
    this.openStep = step;
    void this.content?.scrollToTop();
  }

  /** Back by a step; on the first one, or with `force`, out of the form after a question. */
  protected cancel(force: boolean): void {
    if (force || this.openStep === 1) {
      void this.askToLeave();
    } else {
      this.showStep(this.openStep - 1);
    }
  }

  /** After a save: from the home and the cart to the list, else back to where the form came from. */
  protected async leave(list: PageRef): Promise<void> {
    if (this.parent === 'dashboard' || this.isFromCart) {
      await this.navigation.replaceSelf(list);
    } else {
      await this.navigation.pop();
    }
  }

  private async askToLeave(): Promise<void> {
    const message = 'Are you sure you want to cancel invoice?';
    if (await this.dialogs.ask({ title: 'CANCELLATION!', message })) {
      await this.navigation.pop();
    }
  }
}

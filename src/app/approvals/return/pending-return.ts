import { Directive, inject, Input, ViewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import type { PagedAnswer } from '../../api/records';
import { Dialogs, type Question } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Texts } from '../../core/texts';
import { ListBar } from '../../ui/list/list-bar';
import { ListFrame } from '../../ui/list/list-frame';
import { LoadPanel } from '../../ui/list/load-panel';
import { Row } from '../../ui/list/row';
import { parts } from '../../ui/parts';
import { Saving } from '../../ui/saving';
import { LentCard } from './lent-card';
import { ReturnActions } from './return-actions';
import type { StillOutList } from './still-out-list';

/** What the template is made of. */
export const pendingReturnParts = [
  IonFooter,
  LentCard,
  ListBar,
  ListFrame,
  LoadPanel,
  parts,
  ReturnActions,
  Row,
];

const RETURN: Question = {
  title: 'ALERT!',
  message: 'Are you sure you want to return selected items?',
};

/** Takes silver or gems back from approval, in any part and from several approvals at once. */
@Directive()
export abstract class PendingReturnPage<Unit extends string, A extends PagedAnswer> {
  private readonly dialogs = inject(Dialogs);
  private readonly pro = inject(ProSpecificLib);
  private readonly saving = new Saving();
  private readonly texts = inject(Texts);

  /** The page that has opened this one, which is the same for all openers. */
  @Input() navigateFrom = '';
  @ViewChild(IonContent) private readonly content?: IonContent;
  protected abstract readonly out: StillOutList<Unit, A>;

  ionViewWillEnter(): void {
    this.out.generalSearch();
  }

  protected cancelReturn(): void {
    this.out.untickAll();
    void this.content?.scrollToTop();
  }

  /** A return that fails leaves all that is ticked and typed. */
  protected async returnEeventHandler(): Promise<void> {
    const { kind, selection, refusal } = this.out;
    await this.saving.run({
      passes: () => this.passes(),
      question: RETURN,
      post: () => {
        refusal.clear();
        return kind.post(selection.lines);
      },
      shows: { blank: refusal, wrongKey: refusal, others: 'list' },
      ends: async ({ message = '' }) => {
        this.out.reset();
        await this.dialogs.success({ words: message });
      },
    });
    const { isInDoubt } = this.saving;
    if (isInDoubt) {
      void this.out.list.reload({ keepItems: true }); // What is still out tells whether it was done.
    }
    if (isInDoubt || refusal.reason) {
      void this.content?.scrollToTop();
    }
  }

  private passes(): boolean {
    const { kind, selection } = this.out;
    const fault = kind.faultIn?.(selection.lines);
    if (fault) {
      const { number = '', invoice_no = '' } = fault.line;
      this.pro.showAlert(
        'REQUIRED!',
        `${this.texts.message(fault.message, number)}${invoice_no}).`,
      );
    }
    return !fault;
  }
}

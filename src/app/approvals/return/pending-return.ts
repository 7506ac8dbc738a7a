import { Directive, ElementRef, inject, Input, ViewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { Answers } from '../../api/answers';
import type { PagedAnswer } from '../../api/records';
import { AppEvents } from '../../core/events';
import { Dialogs } from '../../core/messages/dialogs';
import { LoaderProvider } from '../../core/messages/loader';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Presence, showLateSaves } from '../../core/pages/presence';
import { RunningSaves } from '../../core/pages/running-saves';
import { singly } from '../../core/pages/singly';
import { Texts } from '../../core/texts';
import { lentNames } from '../../goods/lent';
import { leaveField } from '../../ui/fields/leave-field';
import { ListBar } from '../../ui/list/list-bar';
import { ListFrame } from '../../ui/list/list-frame';
import { LoadPanel } from '../../ui/list/load-panel';
import { Row } from '../../ui/list/row';
import { parts } from '../../ui/parts';
import { LEFT_TOO_SOON, MAYBE_SAVED } from '../../ui/save-doubts';
import { shield } from '../../ui/shield';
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

const concernsOf = (lines: readonly { id: number }[]) => lentNames(lines.map(({ id }) => id));

/** Takes silver or gems back from approval, in any part and from several approvals at once. */
@Directive()
export abstract class PendingReturnPage<Unit extends string, A extends PagedAnswer> {
  private readonly answers = inject(Answers);
  private readonly dialogs = inject(Dialogs);
  private readonly events = inject(AppEvents);
  private readonly loader = inject(LoaderProvider);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly presence = new Presence();
  private readonly pro = inject(ProSpecificLib);
  private readonly running = inject(RunningSaves);
  private readonly texts = inject(Texts);

  /** The page that has opened this one, which is the same for all openers. */
  @Input() navigateFrom = '';
  @ViewChild(IonContent) private readonly content?: IonContent;
  protected abstract readonly out: StillOutList<Unit, A>;
  /** The last return got no answer, and the shop may be at work on it, though its goods are still out. */
  private isInDoubt = false;

  constructor() {
    showLateSaves(() => {
      this.out.renew();
    });
  }

  ionViewWillEnter(): void {
    this.out.generalSearch();
  }

  protected cancelReturn(): void {
    this.out.untickAll();
    void this.content?.scrollToTop();
  }

  /** A return that fails leaves what is ticked and typed, as far as it is still out. */
  protected readonly returnEeventHandler = singly(async () => {
    const { kind, selection, refusal } = this.out;
    const message = 'Are you sure you want to return selected items?';
    if (!this.passes()) {
      return;
    }
    const concerns = concernsOf(selection.lines);
    // One that ends while the user is asked can only tell of it afterwards.
    const earlier = this.running.isAny(concerns) ? this.running.ended(concerns) : undefined;
    if (!(await this.dialogs.ask({ title: 'ALERT!', message }))) {
      return;
    }
    refusal.clear();
    if (!(await this.isStillOut(earlier))) {
      return;
    }
    this.isInDoubt = false;
    const { lines } = selection;
    const returned = this.out.whenReturned(lines);
    const { answer, dealtWith, failed } = await this.running.add(
      this.answers.load(kind.post(lines), { blank: refusal, wrongKey: refusal, others: 'list' }),
      concernsOf(lines),
    );
    if (!this.presence.isHere) {
      this.events.publish('savedLate', undefined);
    }
    if (answer) {
      returned();
      await this.dialogs.success({ words: answer.message ?? '' });
      return;
    }
    if (this.presence.isHere && (failed || (dealtWith && !refusal.reason))) {
      // The return may be done all the same, or was refused for what others have done.
      this.isInDoubt = (await this.out.recheck()) !== false && failed === true;
    }
    if (refusal.reason) {
      void this.content?.scrollToTop();
    }
  });

  /**
   * Others may have taken back some of the goods since they were listed, and so may an earlier return
   * that the user has left, or that got no answer.
   */
  private async isStillOut(earlier?: Promise<boolean | undefined>): Promise<boolean> {
    this.loader.startLoader();
    // What is ticked from now on would go along, though nobody was asked about it.
    const release = shield(this.page, () => {
      this.loader.startLoader();
    });
    const isPerhapsDone = earlier !== undefined && (await earlier) !== false;
    const isOut = this.presence.isHere && (await this.out.recheck());
    this.loader.stopLoader();
    release();
    if (!this.presence.isHere) {
      void this.dialogs.toast(LEFT_TOO_SOON, { duration: 4000 });
      return false;
    }
    if (isOut === false || this.out.selection.count === 0) {
      return false;
    }
    const isUnclear = this.isInDoubt || isPerhapsDone;
    const isAgreed =
      !isUnclear || (await this.dialogs.ask({ title: 'ALERT!', message: MAYBE_SAVED }));
    return isAgreed && this.passes();
  }

  private passes(): boolean {
    const { kind, selection } = this.out;
    leaveField();
    // The field of a card that was scrolled away has never been left.
    for (const line of selection.lines) {
      kind.tidy?.(line);
    }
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

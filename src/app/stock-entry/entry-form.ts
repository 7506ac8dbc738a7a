import { Directive, inject, Input, type OnInit } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { Answers } from '../api/answers';
import type { Id } from '../api/records';
import { GlobalCustomLib } from '../core/messages/global-custom-lib';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { Presence } from '../core/pages/presence';
import { singly } from '../core/pages/singly';
import { LoginUserSessionProvider } from '../core/session/session';
import { Texts } from '../core/texts';
import { currencySymbol } from '../core/values/currency';
import { thousands_separators } from '../core/values/numbers';
import { Beginning } from '../ui/beginning';
import { leaveField } from '../ui/fields/leave-field';
import { parts } from '../ui/parts';
import { saveQuestion, Saving } from '../ui/saving';
import { StepHeaders } from '../ui/step-headers';
import { Steps } from '../ui/steps';
import { StepsArrow } from '../ui/steps-arrow';
import type { Draft, EditAnswer, EntryRequests, EntrySteps, EntryTexts } from './entry-kind';
import { numberIn } from './fields/entered';
import type { Say } from './fields/entry-field';
import { EntryFields } from './fields/entry-fields';
import { ImagesBlock } from './images/images-block';
import type { StockImages } from './images/stock-images';

/** What the template needs, besides the `entry-rows` of the business. */
export const entryFormParts = [EntryFields, ImagesBlock, IonFooter, parts, StepHeaders, StepsArrow];

/**
 * The form that adds an item to the stock or changes one. Values, rows and images belong to the
 * page, not to a step: nothing is lost by a step back or a refused save.
 */
@Directive()
export abstract class EntryForm<R extends object, A extends EditAnswer> implements OnInit {
  protected readonly answers = inject(Answers);
  private readonly lib = inject(GlobalCustomLib);
  protected readonly pro = inject(ProSpecificLib);
  private readonly presence = new Presence();
  private readonly texts = inject(Texts);

  @Input() isEdit = false;
  /** The stock number of the item to change; of a packet, its id. */
  @Input() stock_no: Id = '';

  protected abstract readonly draft: Draft<R, A>;
  protected abstract readonly fields: EntrySteps<R>;
  protected abstract readonly images: StockImages;
  protected abstract readonly requests: EntryRequests<A>;
  /** Reads a code, from the bar of every step, where the business has one to read. */
  protected readonly scan?: () => Promise<void>;
  /** Whether all that is looked up for a step is there. Where it isn't, the user was told why. */
  protected readonly settled?: () => Promise<boolean>;
  protected readonly steps: Steps;
  /** The item to change. */
  protected readonly stored = new Beginning<A>({
    read: () => this.requests.stored(this.stock_no),
    takeIn: answer => this.takeIn(answer),
  });
  private readonly saving = new Saving();
  private readonly say: Say = key => this.texts._translateLang(key);
  private readonly baseSymbol = currencySymbol(
    inject(LoginUserSessionProvider).baseCurrency.unicode,
  );

  protected constructor(protected readonly entryTexts: EntryTexts) {
    this.steps = new Steps({ question: entryTexts.question });
  }

  ngOnInit(): void {
    if (this.isEdit) {
      this.steps.open = this.entryTexts.steps.length;
      void this.stored.load();
    }
  }

  protected get isLastStep(): boolean {
    return this.steps.open === this.entryTexts.steps.length;
  }

  protected get summaries(): string[] {
    return this.draft.summaries(this.say, amount =>
      numberIn(amount) > 0 ? `${this.baseSymbol} ${thousands_separators(amount)}` : '',
    );
  }

  protected nextAndSave(): void {
    if (!this.isLastStep) {
      void this.next();
    } else if (this.isEdit && !this.stored.hasCome) {
      void this.stored.load(); // A post without the id would make a second item.
    } else {
      void this.uloadFormData();
    }
  }

  private readonly next = singly(async () => {
    const { open } = this.steps;
    leaveField();
    const isSettled = (await this.settled?.()) ?? true;
    // A user who has closed the busy indicator and goes back stays where they are.
    if (isSettled && this.presence.isHere && this.steps.open === open) {
      this.steps.next(() => this.stepPasses());
    }
  });

  private takeIn(answer: A): boolean {
    this.draft.takeIn(answer);
    if (this.draft.stock_id === '') {
      this.pro.tellNoAnswer();
      return false;
    }
    this.images.addStored(answer.gallery_data);
    return true;
  }

  private stepPasses(): boolean {
    const faults = this.draft.faults(this.steps.open).map(this.say);
    if (faults.length > 0) {
      void this.lib.showErrorAlert(faults);
    }
    return faults.length === 0;
  }

  private savePasses(): boolean {
    const fault = this.images.fault ?? this.draft.rowFault?.();
    if (fault) {
      this.pro.tell(fault);
    }
    return !fault;
  }

  private uloadFormData(): Promise<void> {
    return this.saving.run({
      passes: () => this.savePasses(),
      question: saveQuestion(this.isEdit),
      post: () => this.requests.save({ ...this.draft.posted(), gallery_ids: this.images.ids }),
    });
  }
}

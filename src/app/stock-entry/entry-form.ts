import { Directive, ElementRef, inject, Input, type OnInit } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { Answers } from '../api/answers';
import type { Id } from '../api/records';
import { AppEvents } from '../core/events';
import { GlobalCustomLib } from '../core/messages/global-custom-lib';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { Navigation } from '../core/pages/navigation';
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
@Directive({ host: { '(click)': 'tapped($event)' } })
export abstract class EntryForm<R extends object, A extends EditAnswer> implements OnInit {
  protected readonly answers = inject(Answers);
  private readonly events = inject(AppEvents);
  private readonly lib = inject(GlobalCustomLib);
  private readonly navigation = inject(Navigation);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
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
    part: answer => {
      const item = this.draft.written(answer);
      return item && [item, answer.gallery_data?.map(({ id }) => id)];
    },
    takeIn: answer => this.takeIn(answer),
    renew: answer => this.draft.recognise?.(answer),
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

  /** Asks for a missing item as the button does: until it comes a tap goes through the fields. */
  protected tapped({ target, currentTarget }: Event): void {
    if (this.isEdit && !this.stored.hasCome && target === currentTarget) {
      void this.stored.load();
    }
  }

  private takeIn(answer: A): boolean {
    if (this.draft.isGone?.(answer)) {
      this.pro.tell('Not available in active stock.');
      this.events.publish('savedLate', undefined); // The pages below still show it.
      void this.navigation.remove(this.page);
      return false;
    }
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
      original: this.isEdit ? this.stored.original : undefined,
      isNew: !this.isEdit,
      concerns: [`item ${this.isEdit ? this.stock_no : this.summaries.join()}`],
      post: () => this.requests.save({ ...this.draft.posted(), gallery_ids: this.images.ids }),
    });
  }
}

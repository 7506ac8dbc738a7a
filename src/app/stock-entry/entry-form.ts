import { Directive, inject, Input, type OnInit } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { of, switchMap, type Observable } from 'rxjs';
import { Answers } from '../api/answers';
import type { AnswerEnvelope, Id } from '../api/records';
import { GlobalCustomLib } from '../core/messages/global-custom-lib';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { Texts } from '../core/texts';
import { Beginning } from '../ui/beginning';
import { parts } from '../ui/parts';
import { saveQuestion, Saving } from '../ui/saving';
import { StepHeaders } from '../ui/step-headers';
import { Steps } from '../ui/steps';
import { StepsArrow } from '../ui/steps-arrow';
import type { Draft, EditAnswer, EntryRequests, EntrySteps, EntryTexts } from './entry-kind';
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
  private readonly pro = inject(ProSpecificLib);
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
  protected readonly steps: Steps;
  /** The item to change. */
  protected readonly stored = new Beginning<A>({
    read: () => this.requests.stored(this.stock_no),
    takeIn: answer => this.takeIn(answer),
  });
  private readonly saving = new Saving();

  protected constructor(protected readonly entryTexts: EntryTexts) {
    this.steps = new Steps({ question: entryTexts.question });
  }

  ngOnInit(): void {
    if (this.isEdit) {
      this.steps.open = this.entryTexts.steps.length;
      void this.stored.load();
    }
  }

  /** The stored item hasn't come, and would overwrite what is typed. */
  protected get isAwaited(): boolean {
    return this.isEdit && !this.stored.hasCome;
  }

  protected get isLastStep(): boolean {
    return this.steps.open === this.entryTexts.steps.length;
  }

  protected nextAndSave(): void {
    if (this.isAwaited) {
      void this.stored.load(); // A post without the id would make a second item.
    } else if (!this.isLastStep) {
      this.steps.next(() => this.stepPasses());
    } else {
      void this.uloadFormData();
    }
  }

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
    const faults = this.draft
      .faults(this.steps.open)
      .map(fault => this.texts._translateLang(fault));
    if (faults.length > 0) {
      void this.lib.showErrorAlert(faults);
    }
    return faults.length === 0;
  }

  private savePasses(): boolean {
    const fault = this.images.areAllThere
      ? this.draft.rowFault?.()
      : 'Images are uploading. Either delete or Wait for upload.';
    if (fault) {
      this.pro.tell(fault);
    }
    return !fault;
  }

  private uloadFormData(): Promise<void> {
    return this.saving.run({
      passes: () => this.savePasses(),
      question: saveQuestion(this.isEdit),
      post: () => this.post(),
    });
  }

  /** An update without an answer may have added the new rows already: those go, as they come again. */
  private post(): Observable<AnswerEnvelope> {
    const { draft, images, requests } = this;
    const save = () => requests.save({ ...draft.posted(), gallery_ids: images.ids });
    if (!this.isEdit || !this.saving.isInDoubt || !draft.removeUnknown) {
      return save();
    }
    return requests.stored(this.stock_no).pipe(
      switchMap(answer => {
        if (answer.response !== 'success') {
          return of(answer);
        }
        draft.removeUnknown?.(answer);
        return save();
      }),
    );
  }
}

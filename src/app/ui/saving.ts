import { ElementRef, inject } from '@angular/core';
import { fromEvent, type Observable } from 'rxjs';
import { Answers, type Shows } from '../api/answers';
import type { AnswerEnvelope } from '../api/records';
import { Dialogs, type Question } from '../core/messages/dialogs';
import { LoaderProvider } from '../core/messages/loader';
import { Navigation, type PageRef } from '../core/pages/navigation';
import { singly } from '../core/pages/singly';
import type { TextKey } from '../core/texts';
import { leaveField } from './fields/leave-field';

export interface Save<A extends AnswerEnvelope = AnswerEnvelope> {
  /** Whether the form can be saved. Where it can't, the check tells the user why. */
  passes?: () => boolean;
  question?: Question;
  /** The request, made once the user has agreed. */
  post: () => Observable<A>;
  /** Where a refusal is told: in a list of its errors, unless the page has another place. */
  shows?: Shows;
  /** Called as soon as the server has saved. */
  saved?: () => void;
  /** What follows in place of "SUCCESS!" and the way out. */
  ends?: (answer: A) => unknown;
  /** The page that takes the form's place. Without one the user is back where they came from. */
  successor?: PageRef;
}

/** The question that most forms ask before they save. */
export function saveQuestion(isEdit: boolean, yes: TextKey = 'Yes'): Question {
  return isEdit
    ? { title: 'UPDATE!', message: 'Do you want to update?', yes }
    : { title: 'SAVE!', message: 'Do you want to save?', yes };
}

/** Asked in place of the form's own question after a save that got no answer, with its buttons. */
const AGAIN = {
  title: 'ALERT!',
  message: 'This may have been saved already. Do you want to save it again?',
} as const;

/**
 * The end of a form: check, question, post, "SUCCESS!", way out. One save runs at a time, a refused
 * one leaves the form as it is, and no page but the form is ever closed. Made as a field of the page.
 */
export class Saving {
  private readonly answers = inject(Answers);
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(LoaderProvider);
  private readonly navigation = inject(Navigation);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly once = singly((save: () => Promise<void>) => save());

  /** A save has got no answer, or none yet: the server may have done it. */
  isInDoubt = false;
  /** A save is on its way or done: what comes now is too late for it. */
  isSent = false;

  run<A extends AnswerEnvelope>(save: Save<A>): Promise<void> {
    return this.once(() => this.save(save));
  }

  private async save<A extends AnswerEnvelope>(save: Save<A>): Promise<void> {
    const { passes, post, shows = 'list', saved, ends, successor } = save;
    const question = this.isInDoubt ? { ...save.question, ...AGAIN } : save.question;
    leaveField();
    if (passes?.() === false || (question && !(await this.dialogs.ask(question)))) {
      return;
    }
    const request = post();
    const wasInDoubt = this.isInDoubt;
    this.isInDoubt = this.isSent = true;
    const taps = fromEvent(this.page, 'click', { capture: true }).subscribe(this.refuse);
    const { answer, isUnclear = false } = await this.answers.load(request, shows);
    taps.unsubscribe();
    this.isSent = !!answer;
    this.isInDoubt = !answer && (wasInDoubt || isUnclear);
    if (!answer) {
      return;
    }
    saved?.();
    if (ends) {
      await ends(answer);
    } else {
      await this.dialogs.success({ words: answer.message ?? '' });
      await this.navigation.remove(this.page, successor);
    }
  }

  /**
   * The back button has taken the busy indicator away while the save still runs. What is changed now
   * wouldn't be saved, so the tap only brings the indicator back.
   */
  private readonly refuse = (tap: Event): void => {
    tap.preventDefault();
    tap.stopPropagation();
    leaveField();
    this.loader.startLoader();
  };
}

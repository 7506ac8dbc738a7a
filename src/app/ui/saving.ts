import { ElementRef, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { Answers } from '../api/answers';
import type { AnswerEnvelope } from '../api/records';
import { Dialogs, type Question } from '../core/messages/dialogs';
import { Navigation, type PageRef } from '../core/pages/navigation';
import { singly } from '../core/singly';
import type { TextKey } from '../core/texts';
import { leaveField } from './fields/leave-field';

export interface Save {
  /** Tells the user why not, where it says no. */
  passes?: () => boolean;
  question?: Question;
  /** Called once the user has agreed. */
  post: () => Observable<AnswerEnvelope>;
  /** As soon as the server has it, also when the user has left meanwhile. */
  saved?: () => void;
  /** The page that takes the form's place. Without one the user is back where they came from. */
  successor?: PageRef;
}

/** What most forms ask before they save. */
export function saveQuestion(isEdit: boolean, yes: TextKey = 'Yes'): Question {
  return isEdit
    ? { title: 'UPDATE!', message: 'Do you want to update?', yes }
    : { title: 'SAVE!', message: 'Do you want to save?', yes };
}

/**
 * The end of a form: check, question, post, "SUCCESS!", way out. One save runs at a time, a refused
 * one leaves the form as it is, and no page but the form is ever closed. Made as a field of the page.
 */
export class Saving {
  private readonly answers = inject(Answers);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly run = singly(async ({ passes, question, post, saved, successor }: Save) => {
    leaveField();
    if (passes?.() === false || (question && !(await this.dialogs.ask(question)))) {
      return;
    }
    const { answer } = await this.answers.load(post(), 'list');
    if (answer) {
      saved?.();
      await this.dialogs.success({ words: answer.message ?? '' });
      await this.navigation.remove(this.page, successor);
    }
  });
}

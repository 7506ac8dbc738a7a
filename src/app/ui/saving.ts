import { DestroyRef, ElementRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { defer, EMPTY, map, of, switchMap, tap, type Observable } from 'rxjs';
import { Answers } from '../api/answers';
import type { AnswerEnvelope } from '../api/records';
import { AppEvents } from '../core/events';
import { Dialogs, type Question } from '../core/messages/dialogs';
import { LoaderProvider } from '../core/messages/loader';
import { Navigation, type PageRef } from '../core/pages/navigation';
import { Presence } from '../core/pages/presence';
import { anyOf, RunningSaves } from '../core/pages/running-saves';
import { singly } from '../core/pages/singly';
import type { TextKey } from '../core/texts';
import { leaveField } from './fields/leave-field';
import type { Original } from './original';
import {
  LEFT_REFUSED,
  LEFT_TOO_SOON,
  MAYBE_ENTERED,
  MAYBE_SAVED,
  NEXT,
  OVERWRITE,
  TOLD,
  type Before,
  type Found,
  type Next,
} from './save-doubts';
import { shield } from './shield';

export interface Save<A extends AnswerEnvelope = AnswerEnvelope> {
  /** Whether the form can be saved. Where it can't, the check tells the user why. */
  passes?: () => boolean;
  question?: Question;
  /** What is read again before the post. Where others have changed it, the user decides anew. */
  original?: Pick<Original, 'hasChanged'>;
  /**
   * The document is new, so others can't have changed it. What is read tells only whether a save
   * was done whose answer was lost, as the next free number does.
   */
  isNew?: boolean;
  /**
   * Each save adds something to what is there, as a payment does. One that ended while this one waited
   * for it may be the same.
   */
  isAddition?: boolean;
  /**
   * What the save is of, by names of the page's own: the number of a document, or an item and who is
   * to have it. Another save of the same that still runs is waited for, since this may be its repeat.
   */
  concerns?: readonly string[];
  /** The request, made once the user has agreed. */
  post: () => Observable<A>;
  /** Called as soon as the server has saved, also when the user has left meanwhile. */
  saved?: () => void;
  /**
   * The message to who leaves the form while no answer has said whether the server has saved. Without
   * one, who has entered something new is asked to look before they enter it again.
   */
  leftInDoubt?: () => TextKey | undefined;
  /** What follows in place of "SUCCESS!" and the way out. */
  ends?: (answer: A) => Promise<unknown>;
  /** The page that takes the form's place. Without one the user is back where they came from. */
  successor?: PageRef;
}

/** A save as far as it doesn't matter what the server answers. */
type AnySave = Omit<Save, 'ends'>;

/** The question that most forms ask before they save. */
export function saveQuestion(isEdit: boolean, yes: TextKey = 'Yes'): Question {
  return isEdit
    ? { title: 'UPDATE!', message: 'Do you want to update?', yes }
    : { title: 'SAVE!', message: 'Do you want to save?', yes };
}

/**
 * The end of a form: check, question, post, "SUCCESS!", way out. One save runs at a time, and the
 * form can't be changed meanwhile. A refused save leaves the form as it is, and no other page is
 * ever closed. Made as a field of the page.
 */
export class Saving {
  private readonly answers = inject(Answers);
  private readonly destroyed = inject(DestroyRef);
  private readonly dialogs = inject(Dialogs);
  private readonly events = inject(AppEvents);
  private readonly loader = inject(LoaderProvider);
  private readonly navigation = inject(Navigation);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly presence = new Presence();
  private readonly running = inject(RunningSaves);

  /** The last save got no answer, but the server may have done it. */
  isInDoubt = false;
  /** The last save was refused, or overtaken: others have changed what the pages below show. */
  private isBehind = false;
  /** What the user is asked next, in place of the form's own question. */
  private doubt?: TextKey;
  private leftInDoubt?: () => TextKey | undefined;

  private readonly once = singly((save: () => Promise<void>) => save());

  constructor() {
    this.destroyed.onDestroy(() => void this.leave());
  }

  run<A extends AnswerEnvelope>(save: Save<A>): Promise<void> {
    return this.once(() => this.save(save));
  }

  /** Lets the page that the user goes back to show what may have changed, and warns of a doubt. */
  private async leave(): Promise<void> {
    if (this.isInDoubt || this.isBehind) {
      this.events.publish('savedLate', undefined);
    }
    const message = this.isInDoubt && this.leftInDoubt?.();
    if (message) {
      await this.dialogs.failure(message);
    }
  }

  private async save<A extends AnswerEnvelope>(save: Save<A>): Promise<void> {
    const { passes, saved, ends, successor } = save;
    const question =
      save.question ?? (this.doubt === MAYBE_SAVED ? saveQuestion(false) : undefined);
    leaveField();
    if (passes?.() === false) {
      return;
    }
    // One that ends while the user is asked can only tell of it afterwards.
    const earlier = this.running.isAny(save.concerns)
      ? this.running.ended(save.concerns)
      : undefined;
    // While the user is asked, a photograph can come that isn't sent yet.
    if (question && (!(await this.isAgreed(question)) || passes?.() === false)) {
      return;
    }
    const answer = await this.send(save, earlier);
    if (answer) {
      this.isInDoubt = false;
      this.doubt = undefined;
      saved?.();
      if (!this.presence.isHere) {
        this.events.publish('savedLate', undefined);
      }
      await (ends?.(answer) ?? this.succeed(answer, successor));
    }
  }

  private isAgreed(question: Question): Promise<boolean> {
    return this.dialogs.ask({ ...question, message: this.doubt ?? question.message });
  }

  /** Reads and posts under one busy indicator. */
  private async send<A extends AnswerEnvelope>(
    save: Save<A>,
    earlier?: Promise<boolean | undefined>,
  ): Promise<A | undefined> {
    const { concerns = [], post } = save;
    const isAnyRunning = earlier !== undefined || this.running.isAny(concerns);
    const before = this.isInDoubt ? 'unanswered' : isAnyRunning ? 'running' : 'nothing';
    // What was decided, and the word of the answer, which is empty until the post has one.
    const state: { next?: Next; said?: string } = {};
    const posting = defer(() => {
      state.said = '';
      return post();
    }).pipe(tap(({ response = '' }) => (state.said = response)));
    const request = this.find(save, earlier).pipe(
      takeUntilDestroyed(this.destroyed), // A user who leaves before the post doesn't want it.
      switchMap(found => {
        const next = NEXT[before][found];
        // Who has agreed in spite of a doubt isn't asked once more.
        state.next = next === 'ask' && this.doubt ? 'post' : next;
        return state.next === 'post' ? posting : EMPTY;
      }),
    );
    const release = shield(this.page, () => {
      this.loader.startLoader();
    });
    const { answer, failed } = await this.running.add(
      this.answers.load(request, 'list'),
      concerns,
      () => state.said === 'success' || (state.said === '' ? undefined : false),
    );
    release();
    const { next, said } = state;
    this.isBehind = said === 'error' || next === 'tell';
    if (said !== undefined) {
      await this.posted(save, failed ? '' : said);
    } else if (this.destroyed.destroyed) {
      // Once it is sent, a save goes on when its form is left: nobody can tell that this one wasn't.
      void this.dialogs.toast(LEFT_TOO_SOON, { duration: 4000 });
    } else if (next === 'tell') {
      await this.overtaken(save, before);
    } else if (next === 'ask') {
      this.doubt = MAYBE_SAVED;
      return (await this.isAgreed(save.question ?? saveQuestion(false)))
        ? this.send(save)
        : undefined;
    }
    return answer;
  }

  /** Waits for earlier saves of the same, and reads whether anything has changed. */
  private find(save: AnySave, earlier?: Promise<boolean | undefined>): Observable<Found> {
    const { original, isNew, isAddition, concerns } = save;
    // A new document may have got its number once the earlier one was there.
    const source = isNew && !this.isInDoubt ? undefined : original;
    return defer(() => Promise.all([this.running.ended(concerns), earlier ?? false])).pipe(
      map(anyOf),
      switchMap(isDone =>
        source
          ? source.hasChanged().pipe(map(is => (isAddition ? anyOf([is, isDone]) : is)))
          : of(isDone),
      ),
      map(is => (is === undefined ? 'unread' : is ? 'changed' : 'same')),
    );
  }

  /** Nothing was posted, since there is something new: the user looks, and decides again. */
  private async overtaken(save: AnySave, before: Before): Promise<void> {
    if (save.isNew || (save.isAddition && before !== 'nothing')) {
      this.doubt = MAYBE_SAVED;
    } else {
      // What a colleague has added, such as a payment, takes nothing from what is added now.
      this.doubt = save.isAddition ? undefined : OVERWRITE;
    }
    this.leftInDoubt = save.leftInDoubt; // To look is asked here, not once more on leaving.
    await this.dialogs.failure(TOLD[before]);
  }

  /** What a post leaves behind that was refused, or has no answer. */
  private async posted(save: AnySave, said: string): Promise<void> {
    const hasLeft = this.destroyed.destroyed;
    if (said === '') {
      const { original, isNew, isAddition, leftInDoubt } = save;
      this.isInDoubt = true;
      this.doubt = original ? undefined : MAYBE_SAVED;
      this.leftInDoubt = () => leftInDoubt?.() ?? (isNew || isAddition ? MAYBE_ENTERED : undefined);
      if (hasLeft) {
        void this.leave(); // The answer was lost only now.
      }
    } else if (said === 'error' && hasLeft) {
      this.events.publish('savedLate', undefined); // It was refused only now.
      await this.dialogs.failure(LEFT_REFUSED);
    }
  }

  private async succeed({ message = '' }: AnswerEnvelope, successor?: PageRef): Promise<void> {
    await this.dialogs.success({ words: message });
    await this.navigation.remove(this.page, successor);
  }
}

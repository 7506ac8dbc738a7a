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
import { RunningSaves } from '../core/pages/running-saves';
import { singly } from '../core/pages/singly';
import type { TextKey } from '../core/texts';
import { leaveField } from './fields/leave-field';
import type { Original } from './original';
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

/** The question that most forms ask before they save. */
export function saveQuestion(isEdit: boolean, yes: TextKey = 'Yes'): Question {
  return isEdit
    ? { title: 'UPDATE!', message: 'Do you want to update?', yes }
    : { title: 'SAVE!', message: 'Do you want to save?', yes };
}

const OVERTAKEN: TextKey =
  'Somebody else has changed this since you opened it. Nothing was saved, and what you have entered is still here.';
const SAVED_OR_CHANGED: TextKey =
  'Your last save got no answer, but it may have been done: there is something new in the shop. Please look before you save again.';
const SAVED_EARLIER: TextKey =
  'An earlier save of yours has ended meanwhile, and there is something new. Please look before you save again.';
const OVERWRITE: TextKey =
  'This has changed since you opened it. Do you want to save yours in its place?';
const MAYBE_ENTERED: TextKey =
  'Your last save got no answer, but it may have been done. Please look before you enter it again.';
/** Said of a save that had to wait, and had not begun when its page was left. */
export const LEFT_TOO_SOON: TextKey = 'This was not saved, since you left too soon.';
/** Said after the reasons why a save was refused whose page was left. */
const LEFT_REFUSED: TextKey = 'So what you left before, while it was being saved, is not saved.';
/** Asked before a save is sent again that got no answer. */
export const MAYBE_SAVED: TextKey =
  'This may have been saved already. Do you want to save it again?';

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
    earlier?: Promise<boolean>,
  ): Promise<A | undefined> {
    const { original, isNew, isAddition, concerns = [], post } = save;
    const state = { isOvertaken: false, isUnclear: false, isPosted: false, said: '' };
    const posting = defer(() => {
      state.isPosted = true;
      return post();
    }).pipe(tap(({ response = '' }) => (state.said = response)));
    const isAnyRunning = earlier !== undefined || this.running.isAny(concerns);
    const isRepeated = this.isInDoubt || isAnyRunning;
    const reading =
      isAnyRunning || (original && (isRepeated || !isNew))
        ? defer(async () => (await this.running.ended(concerns)) || (await earlier) === true).pipe(
            // A new document may have got its number once the earlier one was there.
            switchMap(isPerhapsDone =>
              !original || (isNew && !this.isInDoubt)
                ? of(isPerhapsDone)
                : original
                    .hasChanged()
                    .pipe(map(hasChanged => (isAddition && isPerhapsDone ? true : hasChanged))),
            ),
          )
        : of(false);
    const request = reading.pipe(
      takeUntilDestroyed(this.destroyed), // A user who leaves before the post doesn't want it.
      tap(hasChanged => {
        state.isOvertaken = hasChanged === true;
        // The server may still be at work on a save that has changed nothing yet.
        const mayFollow = hasChanged === false && this.isInDoubt && !this.doubt;
        const isUnread = hasChanged === undefined && isRepeated && this.doubt !== MAYBE_SAVED;
        state.isUnclear = mayFollow || isUnread;
      }),
      switchMap(() => (state.isOvertaken || state.isUnclear ? EMPTY : posting)),
    );
    const release = shield(this.page, () => {
      this.loader.showAgain();
    });
    const { answer, failed } = await this.running.add(
      this.answers.load(request, 'list'),
      concerns,
      () => state.isPosted && ['success', ''].includes(state.said),
    );
    this.isBehind = state.isOvertaken || state.said === 'error';
    release();
    if (this.destroyed.destroyed && !state.isPosted) {
      // Once it is sent, a save goes on when its form is left: nobody can tell that this one wasn't.
      void this.dialogs.toast(LEFT_TOO_SOON, { duration: 4000 });
    } else if (state.isOvertaken) {
      // What a colleague has added, such as a payment, takes nothing from what is added now.
      const isPerhapsSame = isNew ?? (isAddition && isRepeated);
      this.doubt = isPerhapsSame ? MAYBE_SAVED : isAddition ? undefined : OVERWRITE;
      this.leftInDoubt = save.leftInDoubt; // To look is asked here, not once more on leaving.
      await this.dialogs.failure(
        this.isInDoubt ? SAVED_OR_CHANGED : isRepeated ? SAVED_EARLIER : OVERTAKEN,
      );
    } else if (state.isUnclear) {
      this.doubt = MAYBE_SAVED;
      return (await this.isAgreed(save.question ?? saveQuestion(false)))
        ? this.send(save)
        : undefined;
    } else if (state.isPosted && (failed || !state.said)) {
      this.isInDoubt = true;
      this.doubt = original ? undefined : MAYBE_SAVED;
      this.leftInDoubt = () =>
        save.leftInDoubt?.() ?? (isNew || isAddition ? MAYBE_ENTERED : undefined);
      if (this.destroyed.destroyed) {
        void this.leave(); // The answer was lost only now.
      }
    } else if (this.isBehind && this.destroyed.destroyed) {
      this.events.publish('savedLate', undefined); // It was refused only now.
      await this.dialogs.failure(LEFT_REFUSED);
    }
    return answer;
  }

  private async succeed({ message = '' }: AnswerEnvelope, successor?: PageRef): Promise<void> {
    await this.dialogs.success({ words: message });
    await this.navigation.remove(this.page, successor);
  }
}

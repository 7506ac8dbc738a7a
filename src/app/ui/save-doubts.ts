/** Saves that may have been done already, or that somebody else was before: what follows, in what words. */

import type { TextKey } from '../core/texts';

/**
 * What has gone before a save: nothing, another one of the same that was still running, perhaps from
 * a form that was left, or one of this form that got no answer.
 */
export type Before = 'nothing' | 'running' | 'unanswered';
/** What there is just before the post, which others or an earlier save may have changed. */
export type Found = 'same' | 'changed' | 'unread';
/** The save is posted, or the user is asked first, or told of what is new in place of it. */
export type Next = 'post' | 'ask' | 'tell';

export const NEXT: Record<Before, Record<Found, Next>> = {
  nothing: { same: 'post', changed: 'tell', unread: 'post' },
  running: { same: 'post', changed: 'tell', unread: 'ask' },
  // The server may still be at work on what has changed nothing yet.
  unanswered: { same: 'ask', changed: 'tell', unread: 'ask' },
};

export const TOLD: Record<Before, TextKey> = {
  nothing:
    'Somebody else has changed this since you opened it. Nothing was saved, and what you have entered is still here.',
  running:
    'An earlier save of yours has ended meanwhile, and there is something new. Please look before you save again.',
  unanswered:
    'Your last save got no answer, but it may have been done: there is something new in the shop. Please look before you save again.',
};
export const OVERWRITE: TextKey =
  'This has changed since you opened it. Do you want to save yours in its place?';
export const MAYBE_ENTERED: TextKey =
  'Your last save got no answer, but it may have been done. Please look before you enter it again.';
/** Said of a save that had to wait, and had not begun when its page was left. */
export const LEFT_TOO_SOON: TextKey = 'This was not saved, since you left too soon.';
/** Said after the reasons why a save was refused whose page was left. */
export const LEFT_REFUSED: TextKey =
  'So what you left before, while it was being saved, is not saved.';
/** Asked before a save is sent again that got no answer. */
export const MAYBE_SAVED: TextKey =
  'This may have been saved already. Do you want to save it again?';
